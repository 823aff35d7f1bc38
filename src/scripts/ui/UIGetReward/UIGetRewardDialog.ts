import type { KitFrame } from '@art/ui/kit-sizes';
import type { ActionButton, PartPicture } from '@assets/basic/Prefabs/kit';
import { TreasureType } from '@content/kinds/goods';
import { HeroQuality } from '@content/kinds/heroes';
import { EnumAudio } from '@content/kinds/sounds';
import {
  type Button,
  backOut,
  call,
  type Label,
  type Layout,
  moveTo,
  Node,
  type Prefab,
  type Puppet,
  rotateTo,
  run,
  type Sprite,
  scaleTo,
  sequence,
  together,
  wait,
} from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { miniGame } from '@game/Common/miniGame';
import { UIAnimType, UIType, WindowID } from '@game/Common/UIEnums';
import type { DrawnHero } from '@game/deeds/draws';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { ADManager } from '@game/Managers/ADManager';
import { AdType } from '@game/Managers/AdType';
import { AppPlatformManager } from '@game/Managers/AppPlatformManager';
import { AudioManager } from '@game/Managers/AudioManager';
import { UIManager } from '@game/Managers/UIManager';
import { BannerBelow } from '../common/BannerBelow';
import type { RecordButton } from '../common/RecordButton';
import { UIBase } from '../common/UIBase';
import { HeroUtils } from '../UIHero/HeroUtils';
import type { UIHeroItem } from '../UIHero/UIHeroItem';
import type { DrawnHeroes } from './DrawnHeroes';
import { showDealtHero } from './dealtCard';
import type { GroupPhoto } from './GroupPhoto';

export interface GetRewardData {
  /** The heroes from the chest, in order. They are the player's already: the window only shows them. */
  RewardItems: readonly DrawnHero[];
  IsDrawTen: boolean;
  TreasureType: TreasureType;
}

enum OpenBoxState {
  None,
  /** The chest lands. */
  OpenFirst,
  /** A card flies out. */
  OpenAgain,
  /** A tap brings the next card. */
  OpenLoop,
  /** That was the last card; a tap goes on to the result. */
  OpenDone,
  /** The chest makes room for the result. */
  MoveBox,
  /** All heroes are shown together; now the window can be closed. */
  ShowResult,
}

const CHEST_ON_GROUND = -350;
const CHEST_OVER_RESULT = 240;
/** The scale of the chest in the picture of all heroes, where it makes room for them. */
const CHEST_IN_PHOTO = 0.8;
const LANDING = 1.2;
const REVEALING = 0.5;
/** The last card can be looked at so long. */
const LAST_LOOK = 2;
/** The way out comes a moment after the result, so that quick taps don't close it unseen. */
const BUTTONS_LATER = 1;

const RIBBONS: Partial<Record<HeroQuality, KitFrame>> = {
  [HeroQuality.Rare]: 'ribbon_indigo',
  [HeroQuality.Epic]: 'ribbon_plum',
};

const CARD_PLACE = { x: 0, y: 70 };

/** Seconds for which a good card keeps its secret; its back has told already how good it is. */
const HOPE: Partial<Record<HeroQuality, number>> = { [HeroQuality.Epic]: 0.3, [HeroQuality.Legend]: 0.8 };
const FLIGHT = 0.3;
const TURN = 0.1;
const SHIVER = 0.05;

const CHESTS: Partial<Record<TreasureType, string>> = { [TreasureType.Supreme]: 'Effects/Chest_supreme' };

/** Opens a chest and deals the heroes out of it, one card at a time. */
export class UIGetRewardDialog extends UIBase<GetRewardData> {
  override UIType = UIType.Dialog;

  m_chest!: Puppet;
  /** The chest with its shadow; this is what moves. */
  m_chestPlace!: Node;
  /** On the chest's lock: how many cards are still in it. */
  m_countLabel!: Label;
  /** Glitters in the light. */
  m_cardHolder!: Node;
  /** The card with its two sides. */
  m_turning!: Node;
  m_face!: Node;
  m_back!: Sprite;
  m_card!: UIHeroItem;
  m_newBadge!: Node;
  /** What is said about the card: quality, and how many of this hero the player has. */
  m_heroInfo!: Node;
  m_ribbon!: PartPicture;
  m_qualityLabel!: Label;
  m_numLabel!: Label;
  /** The cards that a great draw has shown already. */
  m_drawn!: DrawnHeroes;
  /** The picture of all heroes from the chest. */
  m_photo!: GroupPhoto;
  m_result!: Node;
  m_resultItems!: Layout;
  m_itemPrefab!: Prefab<UIHeroItem>;
  m_areaBtn!: Button;
  m_areaLabel!: Label;
  m_buttons!: Layout;
  m_closeBtn!: ActionButton;
  m_adAgainBtn!: ActionButton;

  m_recorder!: RecordButton;

  private m_openBoxState = OpenBoxState.None;
  private m_showIdx = -1;
  private m_isADRecieve = false;
  private data: GetRewardData = { RewardItems: [], IsDrawTen: false, TreasureType: TreasureType.None };

  /** Guides point at it. */
  get CloseBtn(): Node {
    return this.m_closeBtn.node;
  }

  private get canDrawAgain(): boolean {
    const { IsDrawTen, RewardItems } = this.data;
    return !AppUtils.isAppOrTestBuild() && !IsDrawTen && RewardItems.length === 1 && !this.m_isADRecieve;
  }

  override onLoad(): void {
    // On short screens the banner would lie on the buttons.
    if (miniGame()?.hasBannersBelowRewards && AppPlatformManager.Instance.IsBigScreenHeight)
      this.node.addComponent(BannerBelow);
    this.OpenUIAnimType = UIAnimType.Pop;
    this.CloseUIAnimType = UIAnimType.Pop;
    this.mask_opacity = 255;
    this.m_chest.attach(this.m_countLabel.node, 'Num');
    this.m_areaBtn.onClick(this.OnClickArea, this);
    this.m_closeBtn.onClick(this.OnClickCloseBtn, this);
    this.m_adAgainBtn.onClick(this.OnClickADAgainBtn, this);
  }

  override Show(data?: GetRewardData): void {
    if (data) this.data = data;
    this.m_chest.path = CHESTS[this.data.TreasureType] ?? 'Effects/Chest';
    super.Show(data);
    this.m_recorder.Begin();
    this.PlayDraw();
  }

  /** The chest falls from above, with all heroes in it. */
  private PlayDraw(): void {
    AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Chest_Open);
    this.unscheduleAll();
    this.m_openBoxState = OpenBoxState.OpenFirst;
    this.m_showIdx = 0;
    this.m_result.active = false;
    this.m_buttons.node.active = false;
    this.putCardAway();
    const { IsDrawTen, RewardItems } = this.data;
    this.m_drawn.Init(IsDrawTen);
    this.m_photo.Prepare(IsDrawTen ? RewardItems.map(({ ItemID }) => ItemID) : []);
    this.m_countLabel.text = '';
    this.m_areaBtn.node.active = true;
    this.m_areaLabel.node.active = false;
    this.m_chestPlace.stopActions();
    this.m_chestPlace.y = CHEST_ON_GROUND;
    this.m_chestPlace.scale = 1;
    this.m_chest.onEvent = undefined;
    this.m_chest.play('Open1');
    this.scheduleOnce(() => this.GetAgain(), LANDING);
  }

  /** The next card flies out. */
  private GetAgain(): void {
    const { IsDrawTen, RewardItems } = this.data;
    const hero = RewardItems[this.m_showIdx];
    if (!hero) {
      this.ShowMoveBoxAnim(0);
      return;
    }
    this.m_openBoxState = OpenBoxState.OpenAgain;
    this.m_areaLabel.node.active = false;
    this.m_countLabel.text = IsDrawTen ? String(RewardItems.length - this.m_showIdx) : '';
    this.putCardAway();
    if (this.m_showIdx > 0) this.m_drawn.Add(RewardItems[this.m_showIdx - 1].ItemID);
    const heroes = GameDataManager.Instance.HeroData;
    const isNew = heroes.IsNewHero(hero.ItemID);
    heroes.ClearNewHero(hero.ItemID);
    const show = () => {
      if (!this.m_cardHolder.active) this.CardItemToBox(hero, isNew);
    };
    this.m_chest.onEvent = show;
    this.m_chest.play(IsDrawTen ? 'Open2' : 'Open3');
    // The chest's looks may still be on their way.
    this.scheduleOnce(show, FLIGHT);
    const hope = HOPE[heroes.GetHeroQualiyByID(hero.ItemID)] ?? 0;
    this.scheduleOnce(() => {
      if (isNew) this.welcome(hero, () => this.finishCard());
      else this.finishCard();
    }, REVEALING + hope);
  }

  private finishCard(): void {
    if (!this.isValid || this.m_openBoxState !== OpenBoxState.OpenAgain) return;
    this.m_chest.onEvent = undefined;
    this.m_showIdx += 1;
    this.m_areaLabel.node.active = true;
    if (this.m_showIdx < this.data.RewardItems.length) {
      this.m_openBoxState = OpenBoxState.OpenLoop;
      this.m_chest.play('Open_Loop', true);
      return;
    }
    this.m_openBoxState = OpenBoxState.OpenDone;
    this.m_chest.play('Open_Last', true);
    this.m_countLabel.text = '';
    this.ShowMoveBoxAnim(LAST_LOOK);
  }

  private CardItemToBox({ ItemID }: DrawnHero, isNew: boolean): void {
    const heroes = GameDataManager.Instance.HeroData;
    const quality = heroes.GetHeroQualiyByID(ItemID);
    showDealtHero(this.m_card, ItemID);
    this.m_newBadge.active = isNew;
    this.showQuality(quality);
    this.turnCard(HOPE[quality] ?? 0);
    // Copies that are still in the chest are the player's already, but he hasn't seen them.
    const hidden = this.data.RewardItems.slice(this.m_showIdx + 1).filter((later) => later.ItemID === ItemID).length;
    this.m_numLabel.text = `${t('Extra.youHave')} X${heroes.GetHeroNumByID(ItemID) - hidden}`;
    const holder = this.m_cardHolder;
    holder.active = true;
    holder.setPosition(this.m_chestPlace.x, this.m_chestPlace.y);
    holder.scale = 0;
    run(holder, together(moveTo(FLIGHT, CARD_PLACE.x, CARD_PLACE.y), scaleTo(FLIGHT, 1, backOut)));
    this.m_heroInfo.active = true;
    this.m_heroInfo.scale = 0;
    run(this.m_heroInfo, sequence(wait(0.2), scaleTo(0.2, 1, backOut)));
  }

  /** The card comes with its back to the player, shivers as long as there is hope, and shows its face. */
  private turnCard(hope: number): void {
    const card = this.m_turning;
    const showSide = (isFace: boolean) => {
      this.m_face.active = isFace;
      this.m_back.node.active = !isFace;
    };
    showSide(false);
    card.stopActions();
    card.scale = 1;
    const shivers = Array.from({ length: Math.round(hope / SHIVER) }, (_, index) =>
      rotateTo(SHIVER, index % 2 ? 2.5 : -2.5),
    );
    run(
      card,
      sequence(
        wait(FLIGHT / 2),
        ...shivers,
        together(scaleTo(TURN, [0, 1]), rotateTo(TURN, 0)),
        call(() => {
          showSide(true);
          if (hope) AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Hero_StarUp);
        }),
        scaleTo(TURN, 1),
      ),
    );
  }

  private showQuality(quality: HeroQuality): void {
    this.m_back.picture = `shop:card_back_${Math.max(quality, HeroQuality.Rare)}`;
    this.m_ribbon.setPart(RIBBONS[quality] ?? 'ribbon_cinnabar');
    this.m_qualityLabel.text = t('caption.heroOfQuality', { quality: HeroUtils.GetQualityNameByType(quality) ?? '' });
  }

  private putCardAway(): void {
    this.m_cardHolder.stopActions();
    this.m_cardHolder.active = false;
    this.m_heroInfo.stopActions();
    this.m_heroInfo.active = false;
  }

  /** An epic or legendary hero who is new to the player gets a screen of his own. */
  private welcome({ ItemID }: DrawnHero, onDone: () => void): void {
    if (GameDataManager.Instance.HeroData.GetHeroQualiyByID(ItemID) <= HeroQuality.Rare) {
      onDone();
      return;
    }
    const listen = (window: UIBase) => {
      window.OnClose = onDone;
    };
    UIManager.Instance.ShowWindow(WindowID.UIHeroUnlock, { ItemID }, listen, onDone);
  }

  private ShowMoveBoxAnim(delay: number): void {
    if (this.m_openBoxState >= OpenBoxState.MoveBox) return;
    const place = this.m_chestPlace;
    const leave = () => {
      this.m_openBoxState = OpenBoxState.MoveBox;
      this.putCardAway();
      this.m_drawn.Init(false);
    };
    place.stopActions();
    const rise = together(
      moveTo(0.3, place.x, CHEST_OVER_RESULT),
      scaleTo(0.3, this.data.IsDrawTen ? CHEST_IN_PHOTO : 1),
    );
    run(
      place,
      sequence(
        wait(delay),
        call(leave),
        rise,
        call(() => this.ShowResultReward()),
      ),
    );
  }

  private ShowResultReward(): void {
    this.m_openBoxState = OpenBoxState.ShowResult;
    const { IsDrawTen, RewardItems } = this.data;
    this.m_result.active = true;
    if (IsDrawTen) this.m_photo.Take();
    const items = this.m_resultItems.node;
    items.destroyAllChildren();
    const scale = IsDrawTen ? 0.7 : 1.6;
    for (const [index, { ItemID }] of RewardItems.entries()) {
      const card = this.m_itemPrefab.make();
      const place = new Node('place');
      place.setSize(card.node.width * scale, card.node.height * scale);
      place.addChild(card.node);
      items.addChild(place);
      showDealtHero(card, ItemID);
      card.node.scale = 0;
      run(card.node, sequence(wait(index * 0.04), scaleTo(0.25, scale, backOut)));
    }
    this.m_resultItems.layoutNow();
    this.m_areaBtn.node.active = false;
    this.m_areaLabel.node.active = false;
    this.scheduleOnce(() => {
      this.m_areaBtn.node.active = IsDrawTen;
      this.m_areaLabel.node.active = IsDrawTen;
      this.m_buttons.node.active = !IsDrawTen;
      this.m_adAgainBtn.node.active = this.canDrawAgain;
      this.m_buttons.layoutNow();
      EventDispacher.Instance.Dispach(GEvent.Guide_Recruit);
    }, BUTTONS_LATER);
  }

  OnClickArea(): void {
    if (ADManager.Instance.IsWatchAd) return;
    if (this.m_openBoxState === OpenBoxState.ShowResult) this.leave();
    else if (this.m_openBoxState === OpenBoxState.OpenFirst) {
      this.unscheduleAll();
      this.GetAgain();
    } else if (this.m_openBoxState === OpenBoxState.OpenLoop) {
      this.PlayClickAudio();
      this.GetAgain();
    } else if (this.m_openBoxState === OpenBoxState.OpenDone) {
      this.PlayClickAudio();
      this.ShowMoveBoxAnim(0);
    }
  }

  OnClickCloseBtn(): void {
    if (ADManager.Instance.IsWatchAd) return;
    if (this.m_openBoxState === OpenBoxState.ShowResult) this.leave();
    EventDispacher.Instance.Dispach(GEvent.Guide_Recruit);
  }

  /** For a video the same hero comes once more. */
  OnClickADAgainBtn(): void {
    this.PlayClickAudio();
    if (ADManager.Instance.IsWatchAd || !this.canDrawAgain) return;
    const { TreasureType: chest, RewardItems } = this.data;
    const place = chest === TreasureType.Gold ? AdType.Shop_GoldChestDrawAgain : AdType.Shop_ExtremeChestDrawAgain;
    const draw = (isWatched: boolean) => {
      if (!isWatched) return;
      this.m_isADRecieve = true;
      for (const { ItemType, ItemNum, ItemID } of RewardItems) {
        GameDataManager.Instance.AddItem(ItemType, ItemNum, ItemID);
      }
      EventDispacher.Instance.Dispach(GEvent.DrawHeros, RewardItems);
      if (this.isValid) this.PlayDraw();
    };
    ADManager.Instance.ShowVideo(place, null, draw, () => {});
  }

  private leave(): void {
    if (this.IsClosing) return;
    this.unscheduleAll();
    this.PlayClickAudio();
    this.RemoveSelf();
    this.m_recorder.Offer();
  }
}
