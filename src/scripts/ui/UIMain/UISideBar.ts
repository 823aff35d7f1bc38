/*
 * Slides a drawer in from the left and out again, and marks it with a red point while a sign-in
 * gift waits. expand and collapse both go through setOpen, which stops a running slide and swaps
 * the show button for the collider, so just one of the two is active after either call.
 */
import { type Button, call, moveTo, type Node, run, sequence } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { UIType } from '@game/Common/UIEnums';
import { UIBase } from '../common/UIBase';
import { TesterDoor } from '../UIGM/TesterDoor';
import { hasSignInGift } from './featureButtons';

/**
 * How long the slide takes, the same in both directions.
 */
const SLIDE = 0.1;

/** A drawer at the left edge with the small things: settings, sign-in, gift codes. The app has them elsewhere. */
export class UISideBar extends UIBase {
  override UIType = UIType.Fixed;

  m_showBtn!: Button;
  /** Everything beside the open drawer; a tap there closes it. */
  m_colliderBtn!: Button;
  m_container!: Node;
  m_redNode!: Node;
  m_cloudNode!: Button;

  /**
   * Gets the taps on m_cloudNode; Show and expand tell it to forget the earlier ones.
   */
  private readonly door = new TesterDoor();

  get Container(): Node {
    return this.m_container;
  }
  get ShowBtn(): Node {
    return this.m_showBtn.node;
  }

  override onLoad(): void {
    this.m_showBtn.onClick(this.expand, this);
    this.m_colliderBtn.onClick(this.collapse, this);
    this.m_cloudNode.onClick(() => this.door.knock());
    EventDispacher.Instance.Register(GEvent.Sign, this.updateRedPoint, this);
  }

  override Show(data?: unknown): void {
    this.door.forget();
    super.Show(data);
    this.updateRedPoint();
  }

  private updateRedPoint(): void {
    this.m_redNode.active = hasSignInGift();
  }

  private expand(): void {
    this.PlayClickAudio();
    this.door.forget();
    this.setOpen(true);
    this.m_container.active = true;
    // Each opening starts fully outside: a drawer 300 wide moves from -300 to 0.
    this.m_container.x = -this.m_container.width;
    run(this.m_container, moveTo(SLIDE, 0, this.m_container.y));
  }

  private collapse(): void {
    this.PlayClickAudio();
    this.setOpen(false);
    // The drawer is hidden only once it has slid out; hiding it first would cut the slide short.
    const hide = call(() => {
      this.m_container.active = false;
    });
    run(this.m_container, sequence(moveTo(SLIDE, -this.m_container.width, this.m_container.y), hide));
  }

  private setOpen(isOpen: boolean): void {
    // This also drops a pending hide. Without it, a drawer reopened during collapse would vanish
    // when the old sequence ended.
    this.m_container.stopActions();
    this.m_colliderBtn.node.active = isOpen;
    this.m_showBtn.node.active = !isOpen;
  }
}
