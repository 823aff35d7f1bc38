/** Runs in the game's page and notes when a new player reaches something for the first time, and what he is told. */
import { clock } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { PlotManager } from '@game/Plot/PlotManager';

/** Seconds of the game from the first sight of the town. */
export type Milestones = Partial<Record<'house' | 'helper' | 'fight' | 'victory' | 'secondTown' | 'thirdTown', number>>;

const reached: Milestones = {};
const start = clock.now();

function note(milestone: keyof Milestones): void {
  reached[milestone] ??= Math.round((clock.now() - start) / 1000);
}

const events = EventDispacher.Instance;
events.Reside(GEvent.BuildingOccupyFinish, () => note('house'));
events.Reside(GEvent.BuildingAssignHero, (_name, { buildingID }) => {
  const house = GameDataManager.Instance.ChapterData.GetCurrentChapter().GetBuildingItemModelByID(buildingID);
  if (house?.IsAutoProduceCoins()) note('helper');
});
events.Reside(GEvent.StartFight, () => note('fight'));
events.Reside(GEvent.FinishFight, () => note('victory'));
events.Reside(GEvent.PassLevel, () => note(reached.secondTown === undefined ? 'secondTown' : 'thirdTown'));

const told = new Set<number>();
const listen = () => told.add(PlotManager.Instance.CurPlot?.ID ?? 0);
// The first scene begins with the first sight of the town.
if (PlotManager.Instance.IsPlaying) listen();
events.Reside(GEvent.ShowUI, (_name, id) => id === WindowID.UIPlot && listen());

export const milestones = (): Milestones => reached;

/** The scenes of the story in the order in which the player has heard them. */
export const scenes = (): number[] => [...told];
