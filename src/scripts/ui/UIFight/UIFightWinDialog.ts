import type { ActionButton, Amount, GoodsTile } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import { EnumAudio } from '@content/kinds/sounds';
import { UIMainBtnType } from '@content/kinds/story';
import type { Label, Node, Puppet, Sprite } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { ResUtils } from '@game/Common/ResUtils';
import { StringUtils } from '@game/Common/StringUtils';
import { UIType } from '@game/Common/UIEnums';
import { escortRate } from '@game/deeds/escort';
import { stagePrizes } from '@game/deeds/prizes';
import { ActorManager } from '@game/Fight/Actor/ActorManager';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { AudioManager } from '@game/Managers/AudioManager';
import { GameManager } from '@game/Managers/GameManager';
import { LevelManager } from '@game/Managers/LevelManager';
import { UIManager } from '@game/Managers/UIManager';
import { tellOfEscortPay } from '@game/NewGuide/fightLessons';
import { NewGuideManager } from '@game/NewGuide/NewGuideManager';
import { NewGuideType } from '@game/NewGuide/NewGuideUtils';
import { FightMode } from '@game/rules/FightMode';
import { ActorType } from '@game/rules/FightUtils';
import { HuBiaoUtils } from '@game/rules/HuBiaoUtils';
import { houseOn, houseText } from '@game/rules/houses';
import { UIBase } from '../common/UIBase';
import type { FightResultEnemyIcon } from './FightResultEnemyIcon';
import type { FightResultData } from './fightResult';
import { goToTown } from './leaveFight';
import type { ResultPeople } from './ResultPeople';

/** The house whose fight teaches how to bring a second hero. */
const HOUSE_OF_SECOND_HERO = 33005;

/** How large a won house stands in its frame; towers are smaller, so that the ribbon stays free. */
const HOUSE_SCALE = 0.54;
const HOUSE_ROOM = 262;

/** So much higher stand the prizes of an escort, with its raise below them. */
const ROOM_FOR_RAISE = 24;

/** Where the prizes of a stage stand. */
const STAGES = {
  [FightMode.Hubiao]: ConfigType.PVE1HuBiao,
  [FightMode.WulinDuplicate]: ConfigType.PVE2WuLin,
  [FightMode.Challenge]: ConfigType.PVE5TiaoZhan,
} as const;

/** A fight is won. Everything has been given already; this shows what, and leads on. */
export class UIFightWinDialog extends UIBase<FightResultData> {
  override UIType = UIType.Dialog;

  m_winEffect!: Puppet;
  m_people!: ResultPeople;
  m_ribbonLabel!: Label;
  m_buildingRewardGroup!: Node;
  m_buildingNameLabel!: Label;
  m_buildingModel!: Sprite;
  /** What the house brings from now on. */
  m_income!: Amount;
  m_itemRewardGroup!: Node;
  readonly m_items: GoodsTile[] = [];
  /** What an escort brings for good: more pay a minute. */
  m_raise!: Amount;
  readonly m_enemyIcons: FightResultEnemyIcon[] = [];
  m_confirmBtn!: ActionButton;

  get ConfirmBtn(): Node {
    return this.m_confirmBtn.node;
  }

  override onLoad(): void {
    this.m_confirmBtn.onClick(this.OnClickConfirm, this);
    this.OnClickMask(() => this.OnClickConfirm());
  }

  override Show(data: FightResultData): void {
    super.Show(data);
    AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Level_Win);
    const heroes = ActorManager.Instance.GetActorListByActorType(ActorType.Hero);
    this.m_people.Show(
      heroes.map(({ ItemID }) => ItemID),
      true,
    );
    this.showPrize(data);
    this.m_enemyIcons.forEach((icon, index) => {
      const enemy = data.frActorDataList[index];
      icon.node.active = enemy !== undefined;
      if (enemy) icon.Init(enemy);
    });
    this.m_winEffect.onFinished = () => {
      this.m_winEffect.onFinished = undefined;
      this.m_winEffect.play('Fnt_light', true);
    };
    this.m_winEffect.play('Fnt');
    // The strip that tells of a finished task would lie over the victory.
    UIManager.Instance.HideUITaskFinishedTips();
    this.finishLesson(data);
  }

  private showPrize({ fightMode, ItemID = 0 }: FightResultData): void {
    const isHouse = fightMode === FightMode.Occupy;
    this.m_ribbonLabel.text = t(isHouse ? 'building.fightOccupySuccess' : 'fight.victory');
    this.m_buildingRewardGroup.active = isHouse;
    this.m_itemRewardGroup.active = !isHouse;
    if (isHouse) this.showHouse(ItemID);
    else this.showGoods(fightMode, ItemID);
    this.showRaise(fightMode === FightMode.Hubiao ? ItemID : 0);
  }

  /** The last stage can be won again, and raises nothing. */
  private showRaise(stageID: number): void {
    const isRaised = stageID > 0 && stageID < HuBiaoUtils.MaxLevelID;
    this.m_raise.node.active = isRaised;
    this.m_itemRewardGroup.y = isRaised ? ROOM_FOR_RAISE : 0;
    if (!isRaised) return;
    const raise = escortRate(stageID + 1) - escortRate(stageID);
    this.m_raise.text = t('jianghu.escortRaise', { num: StringUtils.NumberFormatter(raise) });
  }

  private showHouse(levelBuildingID: number): void {
    const kind = houseOn(levelBuildingID);
    if (!kind) return;
    this.m_buildingNameLabel.text = houseText(levelBuildingID, 'Name');
    const { m_buildingModel: model } = this;
    // The house as the player gets it, not as it will be one day.
    model.picture = ResUtils.GetTerritoryBuildPath(`${kind.ResPath}_1`);
    model.node.scale = Math.min(HOUSE_SCALE, HOUSE_ROOM / model.node.height);
    const house = LevelManager.Instance.GetCurrentChapter().GetBuildingItemModelByID(levelBuildingID);
    const seconds = (house?.GetBuildingWorkTime() ?? 0) / 1000;
    this.m_income.text = `${StringUtils.NumberFormatter(house?.GetBuildingOutput() ?? 0)}/${t('building.seconds', { second: seconds })}`;
  }

  private showGoods(fightMode: FightMode, stageID: number): void {
    const config = ConfigManager.Instance;
    const sheet = STAGES[fightMode as keyof typeof STAGES];
    const stage = sheet === undefined ? null : config.GetConfigByType(sheet, stageID);
    const prizes = stage ? stagePrizes(stage) : [];
    this.m_items.forEach((tile, index) => {
      const prize = prizes[index];
      const item = prize && config.GetConfigByType(ConfigType.Item, prize.id);
      tile.node.active = !!item;
      tile.node.x = (index - (prizes.length - 1) / 2) * 160;
      if (item) tile.show(`${item.IconAtlas}:${item.IconPath2}`, StringUtils.NumberFormatter(prize.amount));
    });
  }

  /** A player who wins the first fight for two heroes needs no lesson about it any more. */
  private finishLesson({ fightMode, ItemID }: FightResultData): void {
    if (fightMode !== FightMode.Occupy || ItemID !== HOUSE_OF_SECOND_HERO) return;
    if (NewGuideManager.Instance.IsCompleteByType(NewGuideType.HeroGoFight)) return;
    GameDataManager.Instance.GuideData.FinishGuide(NewGuideType.HeroGoFight);
  }

  OnClickConfirm(): void {
    this.PlayClickAudio();
    const { fightMode, ItemID, exitFightCb } = this.ShowData ?? {};
    EventDispacher.Instance.Dispach(GEvent.Guide_FightResult);
    if (fightMode === FightMode.WulinDuplicate || fightMode === FightMode.Challenge) {
      this.RemoveSelf();
      exitFightCb?.();
    } else if (fightMode === FightMode.Hubiao) {
      GameManager.Instance.EnterMain(UIMainBtnType.JiangHu, () => tellOfEscortPay(ItemID ?? ''));
    } else goToTown(ItemID, exitFightCb);
  }
}
