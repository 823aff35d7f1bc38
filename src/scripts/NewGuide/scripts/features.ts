import { ItemGoodsType } from '@content/kinds/goods';
import { UIMainBtnType } from '@content/kinds/story';
import { GEvent } from '@game/Common/GEvent';
import { WindowID } from '@game/Common/UIEnums';
import { held } from '@game/deeds/purse';
import { GameDataManager } from '@game/GameData/GameDataManager';
import type { UIShopPanel } from '@game/ui/UIShop/UIShopPanel';
import type { GuideAction, Target } from '../GuideData';
import { NewGuideType } from '../NewGuideUtils';
import { joinFight, startFight } from './fights';
import { goesThere } from './firstTowns';
import { inWindow, openTask, page } from './targets';

/** The main tasks that the lessons are about, and those after them. */
const [FIRST_WORK, AFTER_WORK] = ['8100203', '8100204'];
const [FIRST_CHEST, AFTER_CHEST, FIRST_TRAINING] = ['8100207', '8100208', '8100209'];

/** The height beside the hero, above his numbers and their buttons. */
const BESIDE_HERO = 720;

/** Lessons that begin on another page of the game, and wait until it is open. */
export const LESSONS_ELSEWHERE: Partial<Record<NewGuideType, UIMainBtnType>> = {
  [NewGuideType.Recruit]: UIMainBtnType.Shop,
  [NewGuideType.UpGradeHero]: UIMainBtnType.Hero,
  [NewGuideType.WorldChallenge]: UIMainBtnType.JiangHu,
};

/** A step with a text, after which the page of a task opens. The lesson counts as done as soon as it is read. */
const hearsOf = (lesson: NewGuideType, taskID: string, house?: string): GuideAction => ({
  house,
  onBegin: () => GameDataManager.Instance.GuideData.FinishGuide(lesson),
  onEnd: () => openTask(taskID),
});

/** Who trains a hero by many levels at once is asked first. */
const trains: Target = () =>
  inWindow(WindowID.UIHeroInfoTipsDialog, ({ YesBtn }) => YesBtn)() ??
  inWindow(WindowID.UIHeroInfoDialog, ({ UplvBtn }) => UplvBtn)();

const goldChest = ({ TreasureContainer }: Pick<UIShopPanel, 'TreasureContainer'>) => TreasureContainer.GoldBox.TokenBtn;
/** The chest in the shop of the app or in that of the hosts. */
const chestInShop: Target = () =>
  inWindow(WindowID.UIShopNewPanel, ({ Market }) => goldChest(Market))() ?? inWindow(WindowID.UIShopPanel, goldChest)();

const firstHero = inWindow(WindowID.UIGetRewardDialog, ({ CloseBtn }) => CloseBtn);

/** Back to the town. The lesson's gift is two keys: a player who has one left opens the chest again before. */
const homeWithoutKeys: Target = () => {
  const hasOneLeft = held({ kind: ItemGoodsType.SilverKey }).eq(1);
  return firstHero() ?? (hasOneLeft ? chestInShop() : null) ?? page(UIMainBtnType.Main)();
};

export const features: Partial<Record<NewGuideType, readonly GuideAction[]>> = {
  [NewGuideType.DisPatch]: [
    hearsOf(NewGuideType.DisPatch, FIRST_WORK, FIRST_WORK),
    goesThere,
    {
      target: inWindow(WindowID.UIBuildingLevelUp, ({ AddHeroBtn }) => AddHeroBtn),
      endsOn: GEvent.Guide_DisPatch,
    },
    {
      target: inWindow(WindowID.UIBuildingAssign, (list) => list.GetItem(0)?.AssignBtn),
      endsOn: GEvent.Guide_DisPatch,
      report: 'act_newbie_herobattle',
    },
  ],
  [NewGuideType.DisPatchTips]: [{ onEnd: () => openTask(AFTER_WORK) }],
  [NewGuideType.Recruit]: [
    hearsOf(NewGuideType.Recruit, FIRST_CHEST),
    goesThere,
    // This button already leads to the shop.
    { target: page(UIMainBtnType.Shop), endsOn: GEvent.Guide_ClickShop },
    { target: chestInShop, endsOn: GEvent.Guide_ReveiveShopBox, report: 'act_newbie_1stdraw' },
    // The player watches the chest open.
    { view: 'watch', endsOn: GEvent.Guide_Recruit },
    { target: firstHero, endsOn: GEvent.Guide_Recruit },
    { target: homeWithoutKeys, endsOn: GEvent.Guide_ClickMain },
  ],
  [NewGuideType.RecruitTips]: [{ onEnd: () => openTask(AFTER_CHEST) }],
  [NewGuideType.UpGradeHero]: [
    hearsOf(NewGuideType.UpGradeHero, FIRST_TRAINING),
    goesThere,
    {
      target: inWindow(WindowID.UIHeroPanel, ({ UnlockHeroItems }) => UnlockHeroItems[0]),
      endsOn: GEvent.Guide_ClickHeroInfo,
    },
    {
      skipHeight: BESIDE_HERO,
      target: trains,
      endsOn: GEvent.Guide_UpGradeHero,
    },
  ],
  [NewGuideType.WorldChallenge]: [
    { target: page(UIMainBtnType.JiangHu), endsOn: GEvent.Guide_WorldChallenge },
    {
      target: inWindow(WindowID.UIJianghuPanel, ({ UIHubiao }) => UIHubiao.NextLevelBtn),
      endsOn: GEvent.Guide_WorldChallenge,
    },
    {
      target: inWindow(WindowID.UIHubiaoPKDialog, ({ FightBtn }) => FightBtn),
      endsOn: GEvent.Guide_WorldChallenge,
    },
  ],
  [NewGuideType.HeroGoFight]: [joinFight, startFight],
};
