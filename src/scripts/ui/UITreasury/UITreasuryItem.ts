/*
 * Dresses one card of the board from its slot and answers a tap with a tip naming what it holds.
 * Init sets the whole look and can be called again on the same card, which is how the window puts
 * a new day's slots on old cards. Between two Inits the window only moves the light and greys the
 * card that was won.
 */
import { ConfigType } from '@content/ConfigType';
import { Button, backOut, Component, fadeTo, type Label, type Node, repeat, run, type Sprite, scaleTo } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { t } from '@game/Common/i18n';
import { type TreasurySlot, TreasuryType } from '@game/GameData/Items/SaveData_Treasury';
import { UIManager } from '@game/Managers/UIManager';

/**
 * A type without an entry here gets the white ground in Init.
 */
const GROUNDS: Partial<Record<TreasuryType, string>> = {
  [TreasuryType.bule]: 'cell_blue',
  [TreasuryType.purple]: 'cell_purple',
  [TreasuryType.orange]: 'cell_orange',
};
/** Packs that are counted in hours. */
const HOURS = [420075, 420076];

const hoursText = (num: number): string => t('sign.hour', { num });

/** What a card holds, for the tips that name it. */
export function wordsOf({ rewardId, num }: TreasurySlot): { name: string; num: string } {
  const pack = ConfigManager.Instance.GetConfigByType(ConfigType.ItemGoods, rewardId);
  const name = ConfigManager.Instance.GetConfigNameByType(ConfigType.Item, pack?.ItemID ?? 0, 'Name');
  // Hour packs show their bare num. Others multiply it by the pack's size, so num 2 of a pack of
  // 10 reads "20"; a missing or zero size counts as 1.
  return { name, num: HOURS.includes(rewardId) ? hoursText(num) : String(num * (pack?.ItemNum || 1)) };
}

/** A card of the treasury's board. */
export class UITreasuryItem extends Component {
  m_bgCard!: Sprite;
  m_iconSpr!: Sprite;
  m_numLabel!: Label;
  m_bigRewardLabel!: Label;
  m_lightNode!: Node;
  m_getNode!: Node;
  m_content!: Node;

  private slot: TreasurySlot | null = null;

  override onLoad(): void {
    // The slot is read at the tap, so this one handler stays right after a later Init.
    this.node.addComponent(Button).onClick(() => {
      if (this.slot) UIManager.Instance.ShowTips(t('sign.signReward3', wordsOf(this.slot)));
    });
  }

  Init(slot: TreasurySlot): void {
    this.slot = slot;
    const { treasuryType = TreasuryType.write, rewardId, num, isDraw } = slot;
    const isGreat = treasuryType === TreasuryType.orange;
    const pack = ConfigManager.Instance.GetConfigByType(ConfigType.ItemGoods, rewardId);
    this.m_bgCard.picture = `treasury:${GROUNDS[treasuryType] ?? 'cell_white'}`;
    this.m_iconSpr.picture = `main:${pack?.IconPath1}`;
    this.m_iconSpr.node.scale = isGreat ? 1.2 : 1;
    this.m_numLabel.text = HOURS.includes(rewardId) ? hoursText(num) : `x${num * (pack?.ItemNum || 1)}`;
    // A great card shows its big label instead of the amount, which is then found only in the tip.
    this.m_numLabel.node.active = !isGreat;
    this.m_bigRewardLabel.node.active = isGreat;
    this.SetLight(false);
    this.SetIconGray(Boolean(isDraw));
  }

  SetLight(isOn: boolean): void {
    // Fades left over from Blink would go on changing the opacity set below.
    this.m_lightNode.stopActions();
    this.m_lightNode.opacity = 255;
    this.m_lightNode.active = isOn;
  }

  /** The light has stopped here. */
  Blink(): void {
    // This has to come first, since it stops the light's actions and would cut off the fades
    // started below.
    this.SetLight(true);
    run(this.m_lightNode, repeat(3, fadeTo(0.15, 40)), fadeTo(0.15, 255));
    run(this.node, scaleTo(0.12, 1.08), scaleTo(0.3, 1, backOut));
  }

  SetIconGray(isWon: boolean): void {
    this.m_content.opacity = isWon ? 110 : 255;
    this.m_bgCard.grey = isWon;
    this.m_getNode.active = isWon;
  }
}
