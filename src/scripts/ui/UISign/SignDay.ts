import type { PartPicture } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import { ItemGoodsType } from '@content/kinds/goods';
import { Button, Component, type Label, type Node, type Sprite } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { t } from '@game/Common/i18n';
import { StringUtils } from '@game/Common/StringUtils';
import { introduce } from '../UIHero/promisedHeroes';

/** How a day of the calendar stands. */
export type DayState = 'coming' | 'today' | 'taken' | 'missed';

const GROUNDS = { coming: 'card', today: 'card_lit', taken: 'card', missed: 'card' } as const;
/** From the middle of a day's card to the guest beside the gift. */
const GUEST_ROOM = 17;
/** How much of a day can still be seen that is over, out of 255. */
const PAST = 130;

/** One day of a sign-in calendar: its number, what it brings and how it stands. */
export class SignDay extends Component {
  m_ground!: PartPicture;
  m_titleLabel!: Label;
  /** What is given on every such day, and the guest who comes on some. */
  m_gift!: Node;
  item_icon!: Sprite;
  itemNum_label!: Label;
  m_guest!: Sprite;
  /** The stamp on what was taken, and the call to fetch what was not. */
  m_receivedTips!: Node;
  m_waitSignBtn!: Node;

  private guestID: string | number = 0;
  /** A tap on a day with a guest introduces him. */
  private readonly door = new Button();

  override onAttach(): void {
    this.node.addComponent(this.door);
    this.door.onClick(() => introduce({ ItemID: this.guestID }));
  }

  show(id: number, title: string, state: DayState): void {
    const row = ConfigManager.Instance.GetConfigByType(ConfigType.CheckinReward, id);
    if (!row) return;
    this.m_ground.setPart(GROUNDS[state]);
    this.m_titleLabel.text = title;
    const item = ConfigManager.Instance.GetConfigByType(ConfigType.Item, row.Reward1ID);
    if (item) this.item_icon.picture = `${item.IconAtlas}:${item.IconPath1}`;
    const isTime = row.Reward1Type === ItemGoodsType.token;
    this.itemNum_label.text = isTime
      ? t('sign.hour', { num: StringUtils.NumberFormatter(Number(row.Reward1Num) / 60, 1) })
      : `X${StringUtils.NumberFormatter(row.Reward1Num, 0)}`;
    const guest =
      row.Reward2Type === ItemGoodsType.Hero && ConfigManager.Instance.GetConfigByType(ConfigType.Hero, row.Reward2ID);
    this.m_guest.node.active = Boolean(guest);
    this.guestID = row.Reward2ID;
    this.door.interactable = Boolean(guest);
    // The guest stands beside what he brings.
    this.item_icon.node.x = guest ? -GUEST_ROOM : 0;
    this.item_icon.node.scale = guest ? 0.72 : 1;
    if (guest) this.m_guest.picture = `heroIcon:${guest.mapIcon}`;
    this.m_gift.opacity = state === 'taken' || state === 'missed' ? PAST : 255;
    this.m_receivedTips.active = state === 'taken';
    this.m_waitSignBtn.active = state === 'missed';
  }
}
