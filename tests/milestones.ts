/** Runs in the game's page and notes when a new player reaches something for the first time. */
import { clock } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { GameDataManager } from '@game/GameData/GameDataManager';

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

export const milestones = (): Milestones => reached;
