import { ConfigType } from '@content/ConfigType';
import { ChessType } from '@content/kinds/goods';
import {
  Component,
  call,
  fadeTo,
  type Label,
  moveTo,
  type Node,
  run,
  type Sprite,
  scaleTo,
  sequence,
  together,
} from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import type { ChessReward } from '@game/GameData/Items/SaveData_JumpingChess';

/** Words on the stakes that lead on, forward and back. */
const WAYS = { forward: '#2f6f45', back: '#9c2a1c' };
/** How far a stake goes down when the piece jumps on it. */
const DIP = 9;

/** A stake in the pond, with what lies on it. */
export class UIJumpingChessItem extends Component {
  m_stake!: Sprite;
  m_load!: Node;
  m_icon!: Sprite;
  m_label!: Label;
  m_ripple!: Node;

  Init({ Type, itemID, itemNum }: ChessReward): void {
    const steps = Type === ChessType.Step ? Number(itemNum) : 0;
    this.m_stake.picture = `JumpingChess:${steps ? `stake_${steps > 0 ? 'green' : 'red'}` : 'stake'}`;
    this.m_label.text = steps > 0 ? `+${steps}` : steps ? String(steps) : '';
    this.m_label.color = steps > 0 ? WAYS.forward : WAYS.back;
    this.m_icon.node.active = Type !== ChessType.Step;
    if (steps) return;
    const sheet = Type === ChessType.Dice ? ConfigType.Item : ConfigType.ItemGoods;
    const goods = ConfigManager.Instance.GetConfigByType(sheet, itemID);
    if (goods) this.m_icon.picture = `${goods.IconAtlas}:${goods.IconPath1}`;
  }

  /** The piece stands here, and hides what lies on the stake. */
  set isTaken(isTaken: boolean) {
    this.m_load.active = !isTaken;
  }

  /** The stake gives way under the piece that has just jumped on it. */
  Dip(): void {
    const { node } = this.m_stake;
    node.stopActions();
    run(node, sequence(moveTo(0.08, 0, -DIP), moveTo(0.2, 0, 0)));
    const ripple = this.m_ripple;
    ripple.stopActions();
    ripple.scale = 0.8;
    ripple.opacity = 230;
    run(
      ripple,
      sequence(
        together(scaleTo(0.6, 1.5), fadeTo(0.6, 0)),
        call(() => {
          ripple.scale = 1;
          ripple.opacity = 190;
        }),
      ),
    );
  }
}
