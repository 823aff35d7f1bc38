import { forever, Node, type Point, rotateTo, run, sineInOut, type TouchEvent } from '@engine';
import { WindowID } from '@game/Common/UIEnums';
import { EmbattleManager } from '@game/deeds/EmbattleManager';
import { UIManager } from '@game/Managers/UIManager';
import type { FightFigure } from './FightFigure';

/** A finger that has moved less was a tap. */
const TAP = 10;
const PALE = 150;

/** The finger on a hero who stands on the field: a tap sends him home, a drag onto another hero swaps the two. */
export class DragBehavior_JoinFight {
  private twin: Node | null = null;
  private start: Point = { x: 0, y: 0 };

  constructor(
    private readonly node: Node,
    private readonly pid: number,
    private readonly figure: FightFigure,
  ) {
    node.on('touchstart', this.TouchTargetStart, this);
    node.on('touchmove', this.TouchTargetMove, this);
    node.on('touchend', this.TouchTargetEnd, this);
    node.on('touchcancel', this.letGo, this);
    node.on('mouseover', this.comeNearer, this);
    node.on('mouseout', this.stepBack, this);
  }

  Clear(): void {
    this.letGo();
    this.stepBack();
    for (const event of ['touchstart', 'touchmove', 'touchend', 'touchcancel', 'mouseover', 'mouseout'] as const) {
      this.node.off(event, undefined, this);
    }
  }

  TouchTargetStart(event: TouchEvent): void {
    this.start = { x: event.x, y: event.y };
  }

  /** The hero hangs from the finger by his collar, and a pale copy keeps his place. */
  TouchTargetMove(event: TouchEvent): void {
    if (!this.twin && Math.hypot(event.x - this.start.x, event.y - this.start.y) >= TAP) this.lift();
    if (!this.twin) return;
    const { x, y } = this.twin.parent!.fromWorld(event.x, event.y);
    this.twin.setPosition(x, y);
  }

  TouchTargetEnd(event: TouchEvent): void {
    const isTap = Math.hypot(event.x - this.start.x, event.y - this.start.y) < TAP;
    this.letGo();
    if (isTap) {
      if (event.finger.isMeant) EmbattleManager.Instance.SetHeroExitFightByPID(this.pid);
      return;
    }
    const other = UIManager.Instance.FindWindow(WindowID.UIFightScene)?.FindHeroAt(event);
    if (other) EmbattleManager.Instance.SwapFightHeroPos(this.pid, other.PID);
  }

  private comeNearer(): void {
    this.figure.m_recoil.scale = 1.05;
  }

  private stepBack(): void {
    this.figure.m_recoil.scale = 1;
  }

  private lift(): void {
    const layer = UIManager.Instance.FindWindow(WindowID.UIFightHUD)?.DragUIContainer;
    const field = UIManager.Instance.FindWindow(WindowID.UIFightScene)?.m_field;
    const { m_model: model, height } = this.figure;
    if (!layer || !field) return;
    const twin = model.makeTwin();
    twin.y = -height * 0.92;
    this.twin = new Node('carried');
    this.twin.addChild(twin);
    this.twin.scale = field.scale;
    layer.addChild(this.twin);
    this.twin.angle = 7;
    run(this.twin, forever(rotateTo(0.3, -7, sineInOut), rotateTo(0.3, 7, sineInOut)));
    model.node.opacity = PALE;
  }

  private letGo(): void {
    this.twin?.destroy();
    this.twin = null;
    this.figure.m_model.node.opacity = 255;
  }
}
