/** The scenes of the story, as the game plays them. */
import { PlotTriggerType } from '../kinds/story';
import { scenes } from '../story';
import type { Table } from '../written';

const lineId = (scene: number, index: number) => scene * 100 + index + 1;

export const PlotGroup: Table<'PlotGroup'> = Object.fromEntries(
  scenes.map((scene) => [
    scene.id,
    {
      TriggerType: PlotTriggerType[scene.starts],
      TriggerValue: scene.building || '',
      Group: scene.lines.map((_, index) => lineId(scene.id, index)).join(';'),
    },
  ]),
);

/** Inky and the notebook stand on the left, all others on the right. Speakers are drawn larger than on their cards. */
export const PlotItem: Table<'PlotItem'> = Object.fromEntries(
  scenes.flatMap((scene) =>
    scene.lines.map((line, index) => [
      lineId(scene.id, index),
      {
        Name: line.name,
        Talk: line.text,
        Icon: `${line.who}_${line.face || 'talk'}`,
        IsRight: line.who === 'ink' ? (0 as const) : (1 as const),
      },
    ]),
  ),
);
