/** The lessons of the first two towns: a shop, its coins, its levels, the way on, and the first fight. */
import { timers } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import type { UIBuildingLevelUp } from '@game/ui/UITerritory/UIBuildingLevelUp';
import type { GuideAction } from '../GuideData';
import { NewGuideType } from '../NewGuideUtils';
import { inOpenFight, startFight, victory } from './fights';
import { card, house, inWindow, openTask, signOf } from './targets';

/** The main tasks that the lessons are about. */
const [FIRST_HOUSE, FIRST_COINS, FIRST_LEVELS, NEXT_HOUSE] = ['8100101', '8100102', '8100103', '8100104'];
const [FIRST_FIGHT, AFTER_FIGHT] = ['8100201', '8100202'];

/**
 * Returns a function, to be hung on a step's onBegin or onEnd. It writes the record while the
 * lesson still runs, so the steps after it are not needed for the lesson to count as learned.
 */
const learned = (lesson: NewGuideType) => () => GameDataManager.Instance.GuideData.FinishGuide(lesson);
/** A step with only a text to read and confirm. */
const reads: GuideAction = {};

const taps = (taskID: string): GuideAction => ({ target: card(taskID), endsOn: GEvent.Guide_ClickTaskInfo });
/**
 * Doesn't name a task: it presses the button of whichever task page is open, so a step before it
 * has to open the right one. The lessons in features.ts use it too.
 */
export const goesThere: GuideAction = {
  target: inWindow(WindowID.UIMainTaskInfo, ({ GotoBtn }) => GotoBtn),
  endsOn: GEvent.Guide_ClickTaskGoto,
};
/**
 * Works on the open task page like goesThere, and therefore follows a tap on the task's card.
 */
const takesReward: GuideAction = {
  target: inWindow(WindowID.UIMainTaskInfo, ({ ReceiveBtn }) => ReceiveBtn),
  endsOn: GEvent.Guide_ReceiveTaskReward,
};
/**
 * Takes the id of a task, not of a building. The building is looked up in the present town each
 * time the target is asked for.
 */
const asksFor = (taskID: string): GuideAction => ({
  target: signOf(taskID, ({ OccupyBtn }) => OccupyBtn),
  endsOn: GEvent.Guide_OccupyBuild,
});
const collects: GuideAction = {
  target: signOf(FIRST_HOUSE, ({ OpBubbleBtn }) => OpBubbleBtn),
  endsOn: GEvent.Guide_CollectionCoin,
};
/**
 * The type of UpGradeBtn stands for any button of the panel. All of them end on the same event, so
 * the order of the steps alone tells them apart.
 */
const onPanel = (find: (panel: UIBuildingLevelUp) => UIBuildingLevelUp['UpGradeBtn']): GuideAction => ({
  target: inWindow(WindowID.UIBuildingLevelUp, find),
  endsOn: GEvent.Guide_UpGradeBuild,
});
/** Hides the lantern in the sky, which would draw attention away. */
const clearSky = () => EventDispacher.Instance.Dispach(GEvent.Guide_HideFlyProp);
/** Closes the panel a little later, so that the player can see what he has bought. */
const closePanelSoon = () => {
  // The window is looked up when the time is over, not now. If the player has closed the panel by
  // then, nothing happens.
  timers.after(
    1,
    inWindow(WindowID.UIBuildingLevelUp, (panel) => void panel.OnCloseSelf()),
  );
};

/**
 * A step's place in its list is its number, and it pairs the step with a row of the guide table.
 * Whoever adds or removes a step here has to keep both in line. Where a shared step is spread, the
 * fields written after it add to it or replace its own.
 */
export const firstTowns: Partial<Record<NewGuideType, readonly GuideAction[]>> = {
  [NewGuideType.Level01]: [
    { house: FIRST_HOUSE, report: 'act_newbie_npctext' },
    reads,
    reads,
    reads,
    taps(FIRST_HOUSE),
    { ...goesThere, report: 'act_newbie_1sttasktake' },
    { ...asksFor(FIRST_HOUSE), report: 'act_newbie_1stbuilding' },
    {
      target: inWindow(WindowID.UIBuildingOccupy, ({ BuyBtn }) => BuyBtn),
      // Only a purchase ends the step, not a tap without enough coins.
      endsOn: GEvent.BuildingOccupyStart,
      // Task begins with the purchase and not after the repair, because its first step waits for
      // BuildingOccupyFinish and has to be there when that comes.
      onEnd: (teacher) => teacher.TriggerGuide(NewGuideType.Task),
    },
  ],
  [NewGuideType.Task]: [
    // The player watches the building being repaired.
    { view: 'watch', endsOn: GEvent.BuildingOccupyFinish },
    taps(FIRST_HOUSE),
    { ...takesReward, report: 'act_newbie_1streward' },
  ],
  [NewGuideType.CollectCoin]: [
    { house: FIRST_HOUSE, onBegin: clearSky },
    { ...collects, onEnd: learned(NewGuideType.CollectCoin) },
    { ...collects, report: 'act_newbie_1stgetcoins' },
    { ...taps(FIRST_COINS), report: 'act_newbie_2ndtaskfinish' },
    { ...takesReward, report: 'act_newbie_2ndreward' },
  ],
  [NewGuideType.UpGradeBuild]: [
    {
      house: FIRST_HOUSE,
      // This lesson is recorded as soon as it begins, while CollectCoin is recorded after the
      // first coins. Broken off at any step, it already counts as learned.
      onBegin: () => {
        clearSky();
        // The second pair of brackets does the work: learned alone only hands back a function.
        learned(NewGuideType.UpGradeBuild)();
      },
    },
    { target: house(FIRST_HOUSE), endsOn: GEvent.Guide_UpGradeBuild },
    { ...onPanel(({ UpGradeBtn }) => UpGradeBtn), report: 'act_newbie_upgrade1stbuild' },
    onPanel(({ LvPowerBtn }) => LvPowerBtn),
    { ...onPanel(({ UpGradeBtn }) => UpGradeBtn), report: 'act_newbie_maxupgrade' },
    { ...taps(FIRST_LEVELS), onBegin: closePanelSoon, report: 'act_newbie_3rdtaskfini' },
    { ...takesReward, report: 'act_newbie_3rdreward' },
    { onEnd: () => openTask(NEXT_HOUSE) },
  ],
  [NewGuideType.OpenNextLevel]: [
    reads,
    reads,
    {
      target: inWindow(WindowID.UIMain, ({ MapInfo }) => MapInfo.NextLevelBtn),
      endsOn: GEvent.Guide_OpenNextLevel,
    },
    {
      target: inWindow(WindowID.UINextLevelArea, ({ GotoBtn }) => GotoBtn),
      endsOn: GEvent.Guide_OpenNextLevel,
      onEnd: (teacher) => {
        // Set by the last step alone, so a lesson broken off before it leaves the flag as it was.
        teacher.IsClickNextLevel = true;
      },
    },
  ],
  [NewGuideType.Battle]: [
    { house: FIRST_FIGHT, onEnd: () => openTask(FIRST_FIGHT) },
    goesThere,
    asksFor(FIRST_FIGHT),
    {
      target: inWindow(WindowID.UIBuildingOccupy, ({ FightBtn }) => FightBtn),
      endsOn: GEvent.Guide_FightUnlock,
      report: 'act_newbie_stage2battle',
    },
    startFight,
    inOpenFight,
    { ...victory, onBegin: () => GameDataManager.Instance.GetDataByType(SaveDataType.Fight).ChooseSpeed(1) },
  ],
  [NewGuideType.BattleSuccess]: [
    { ...taps(FIRST_FIGHT), report: 'act_newbie_stage2_task1fini' },
    { ...takesReward, onEnd: learned(NewGuideType.BattleSuccess) },
    reads,
    { onEnd: () => openTask(AFTER_FIGHT) },
  ],
};
