import { BuffTimeType, EffectAttachPoint } from '@content/kinds/fights';
import {
  Component,
  call,
  change,
  clock,
  fadeOut,
  moveTo,
  type Node,
  type Point,
  type ProgressBar,
  type Puppet,
  quintOut,
  run,
  type SignRow,
  type Sprite,
  scaleTo,
  sequence,
  wait,
} from '@engine';
import type { Actor } from '@game/Fight/Actor/Actor';
import type { BaseBuff } from '@game/Fight/Buff/BaseBuff';
import { FIELD } from '@game/Fight/field';
import { PoolManager } from '@game/Managers/PoolManager';
import { Camp } from '@game/rules/FightUtils';
import { UIEffect } from '../../effects/UIEffect';
import { fieldTime, playersTime, timeOfArt } from './fieldTime';
import type { Standing } from './fieldView';
import { amountText, showNumerals } from './numerals';
import { BUFF_ICON, UIBuffIcon } from './UIBuffIcon';

/** The scale of a figure, by its place in the line-up: fighters further back are smaller. */
const DEPTH = [0.46, 0.49, 0.44, 0.47, 0.5];
/** Steps towards the enemy: for a blow, and for a great art. */
const STEP = 25;
const GREAT_STEP = 50;
/** How far a fighter may come in from the edge: further, and he would stand behind the front row. */
const FURTHEST_IN = 40;
/** Fighters from this place on stand in the back row. While few fight there is room for them to come in so far. */
const BACK_ROW = { from: 2, inwards: 60 };
/** How far a blow pushes a fighter back. */
const RECOIL = 30;
/** Below this share of health a fighter breathes fast and sweats. */
const NEARLY_BEATEN = 0.3;
const BUFF_STEP = 30;
/** Numbers so close to each other, in milliseconds, would cover each other. */
const AT_ONCE = 100;
const ASIDE = { x: 24, y: 36 };
/** Milliseconds before a fighter may freeze again. */
const THAWED = 400;

interface Sign {
  buff: BaseBuff;
  icon: Node | null;
  effect: UIEffect | null;
  /** The effect still plays; it is only seen when it is the latest one. */
  hangs: boolean;
}

/** How a fighter looks on the field: his figure with its shadow, his health bar, and the signs of his buffs. */
export class FightFigure extends Component {
  m_shadow!: Node;
  /** Pushed by blows and squashed by them, in the player's own time. */
  m_recoil!: Node;
  /** Steps out and back, in the time of the fight. */
  m_step!: Node;
  m_model!: Puppet;
  /** Over the fighter's head: his health bar and the signs of his buffs. */
  m_over!: Node;
  m_hpBar!: ProgressBar;
  m_hpNode!: Node;
  m_hpFill!: Sprite;
  m_hpNumber!: SignRow;
  m_skillIcons!: Node;
  m_sweat!: Node;

  /** Called when the figure's pictures have loaded: only now one knows how high it is and where it stands. */
  onDressed: (() => void) | undefined;

  private fighter: Actor | undefined;
  private signs: Sign[] = [];
  private isSwinging = false;
  private isDown = false;
  // Milliseconds
  private frozenAt = 0;
  private numberAt = 0;
  private isAside = false;
  /** How far his back reaches behind his feet, with all that he carries there. */
  private behind = 0;

  override onLoad(): void {
    this.m_recoil.pace = playersTime;
    this.m_model.node.on(
      'resized',
      () => {
        this.fitOver();
        // How far the figure reaches is only known when it has been drawn.
        this.scheduleOnce(() => {
          if (!this.m_hpNode.active) this.standAtPlace();
          this.onDressed?.();
        });
      },
      this,
    );
  }

  get actor(): Actor {
    return this.fighter!;
  }

  Init(actor: Actor): void {
    this.fighter = actor;
    this.isSwinging = false;
    this.isDown = false;
    const { node, m_recoil: recoil, m_step: step, m_model: model } = this;
    for (const part of [node, recoil, step]) part.stopActions();
    recoil.setPosition(0, 0);
    recoil.setScale(1);
    recoil.opacity = 255;
    step.setPosition(0, 0);
    this.m_shadow.opacity = 255;
    this.m_over.active = true;
    this.m_hpFill.picture = actor.Camp === Camp.Hero ? 'fight:life_friend' : 'fight:life_foe';
    model.reset();
    model.timeScale = 1;
    this.waitForFight();
    if (model.path !== this.modelPath) {
      model.figure = null;
      model.path = this.modelPath;
    }
    this.standAtPlace();
    // Neighbours don't breathe in step.
    run(
      step,
      wait(0.37 * actor.PID),
      call(() => this.stand()),
    );
  }

  private waitForFight(): void {
    this.m_step.pace = fieldTime;
    this.m_hpNode.active = false;
    this.m_sweat.active = false;
    this.m_recoil.stopActions();
    this.m_model.onFinished = () => {
      if (!this.isDown) this.stand();
    };
  }

  /** One fight is over and the next has not begun. */
  relax(): void {
    this.waitForFight();
    this.stand();
    this.standAtPlace();
  }

  private get modelPath(): string {
    return `Actors/${this.actor.row.Model}`;
  }

  /** Before a fight: moves the figure to the place that the rules have given the fighter. */
  standAtPlace(): void {
    // Figures are drawn looking to the left.
    this.behind = this.m_model.reach * this.size;
    const { x, y } = this.postOf(false);
    this.node.setPosition(x, y);
    this.node.zIndex = FIELD.height - y;
    this.m_shadow.scale = this.size / DEPTH[0];
    this.face();
    this.fitOver();
  }

  private get size(): number {
    return DEPTH[this.actor.PID] * this.actor.ModeScale;
  }

  /** Turns the figure towards the enemies, or back to its own side. */
  private face(isAway = false): void {
    const { size } = this;
    this.m_model.node.stopActions();
    this.m_model.node.setScale((isAway ? -1 : 1) * this.actor.DirScale * size, size);
  }

  get height(): number {
    return this.m_model.node.height * this.m_model.node.scaleY;
  }

  get width(): number {
    return this.m_model.node.width * this.m_model.node.scaleY;
  }

  /** How far the figure stands from the place that the rules have given the fighter. */
  get aside(): number {
    return this.node.x - this.actor.StandPos.x;
  }

  /** How much shorter the drawn figure is than the fighter's body in the rules. */
  get lack(): number {
    return this.height ? Math.max(0, this.actor.BoxCollider.height - this.height) : 0;
  }

  private fitOver(): void {
    this.m_over.y = (this.height || 160) + 14;
  }

  // What the fighter does

  private stand(): void {
    const { Hp, MaxHp } = this.actor;
    this.rest();
    this.m_model.timeScale = Hp < MaxHp * NEARLY_BEATEN ? 1.5 : 1;
    this.m_model.play('idle', true);
  }

  private get forward(): number {
    return -this.actor.DirScale;
  }

  /** Steps forward with the swing; the blow leaves when it is through. */
  windUp(seconds: number, distance = STEP): void {
    this.isSwinging = true;
    this.face();
    this.m_step.stopActions();
    this.m_model.timeScale = 1;
    this.m_model.play('attack');
    run(this.m_step, moveTo(seconds, this.forward * distance, 0, quintOut));
  }

  stepBack(): void {
    this.m_step.stopActions();
    const done = call(() => {
      this.isSwinging = false;
      this.rest();
    });
    run(this.m_step, moveTo(0.5, 0, 0, quintOut), done);
  }

  /** The fighter steps forward while his great art is announced, and the field stands still. */
  comeForward(): void {
    this.m_step.pace = playersTime;
    this.windUp(0.25, GREAT_STEP);
  }

  /** He moves with the field again, or with the art that has its turn: whom it reaches doesn't stand still. */
  moveOn(): void {
    this.m_step.pace = timeOfArt();
  }

  /** When he has moved to the end, he stands still with the field. */
  private rest(): void {
    if (this.m_step.pace !== playersTime) this.m_step.pace = fieldTime;
  }

  cheer(delay: number): void {
    if (this.isDown) return;
    this.m_model.onFinished = undefined;
    run(
      this.m_recoil,
      wait(delay),
      call(() => this.m_model.play('win', true)),
    );
  }

  // What is done to the fighter

  showLife(): void {
    const { Hp, MaxHp } = this.actor;
    this.m_hpBar.progress = MaxHp > 0 ? Hp / MaxHp : 0;
    // Rounded up: a fighter who still stands never shows 0.
    showNumerals(this.m_hpNumber, amountText(Math.ceil(Hp)), 'life');
    this.m_sweat.active = this.m_hpNode.active && Hp > 0 && Hp < MaxHp * NEARLY_BEATEN;
  }

  /**
   * Where the figure stands on the screen. Whoever carries something long on his back comes a little further in than the
   * rules have him, or the screen's edge would cut it off. While few fight the whole back row does, to be seen from
   * nearer.
   */
  postOf(isFew: boolean): Standing {
    const { StandPos, PID } = this.actor;
    const { x, y } = StandPos;
    const missing = this.behind - Math.min(x, FIELD.width - x);
    const inwards = Math.max(isFew && PID >= BACK_ROW.from ? BACK_ROW.inwards : 0, Math.min(missing, FURTHEST_IN));
    return { x: x + this.forward * inwards, y, behind: this.behind };
  }

  /** The way there from where the figure stands now, by the share that it has gone. */
  wayToPost(isFew: boolean): (share: number) => void {
    const { node } = this;
    const from = node.x;
    const { x } = this.postOf(isFew);
    return (share) => {
      node.x = from + (x - from) * share;
    };
  }

  /** The health bar comes up over the fighter's head. */
  ShowHpBar(): void {
    this.m_hpNode.active = true;
    this.showLife();
    this.m_over.scale = 0;
    run(this.m_over, scaleTo(0.2, 1));
  }

  /** The bar goes before the result is shown, or its number would shine through. */
  HideHpBar(delay: number): void {
    run(this.m_over, wait(delay), scaleTo(0.1, 0));
  }

  /** Where the next number rises, from the figure's middle: of two at once the second stands higher and aside. */
  roomForNumber(): Point {
    const now = clock.now();
    const isCrowded = now - this.numberAt < AT_ONCE;
    this.numberAt = now;
    this.isAside = isCrowded && !this.isAside;
    return this.isAside ? ASIDE : { x: 0, y: 0 };
  }

  /** The fighter dodges: he leans back, and the blow goes past him. */
  lean(): void {
    if (this.isDown) return;
    this.moveOn();
    this.m_recoil.stopActions();
    run(this.m_recoil, moveTo(0.08, -this.forward * RECOIL, 0), wait(0.1), moveTo(0.12, 0, 0));
  }

  /** The fighter looks round at what happened beside him. */
  lookRound(): void {
    if (this.isDown || this.isSwinging) return;
    this.face(true);
    run(
      this.m_model.node,
      wait(0.4),
      call(() => this.face()),
    );
  }

  /** The last blow of a fight takes its time. */
  slowDown(seconds: number): void {
    const { m_model: model } = this;
    model.timeScale = 1 / 3;
    run(
      this.node,
      wait(seconds),
      change(() => {
        model.timeScale = 1;
      }),
    );
  }

  /**
   * @param weight The share of his height by which the blow presses the fighter together.
   * @param stop Seconds for which he freezes under it.
   */
  takeBlow(weight: number, stop: number): void {
    const { m_recoil: recoil, m_model: model } = this;
    if (this.isDown) return;
    this.moveOn();
    if (!this.isSwinging) {
      model.timeScale = 1;
      model.play('hurt');
    }
    if (stop > 0 && clock.now() - this.frozenAt > THAWED) {
      this.frozenAt = clock.now();
      model.timeScale = 0;
      run(
        this.node,
        wait(stop),
        change(() => {
          model.timeScale = 1;
        }),
      );
    }
    recoil.stopActions();
    const squash = [1, -0.45, 0.5, 0].map((swing) => scaleTo(0.05, [1 + weight * swing, 1 - weight * swing]));
    run(recoil, ...squash);
    if (!this.isSwinging) run(recoil, wait(0.08), moveTo(0.05, -this.forward * RECOIL, 0), moveTo(0.1, 0, 0));
    else recoil.setPosition(0, 0);
  }

  /** Lies down, fades and is gone. */
  fall(onGone: () => void): void {
    this.isDown = true;
    this.moveOn();
    this.m_over.active = false;
    this.m_model.timeScale = 1;
    this.m_model.play('die');
    this.m_recoil.stopActions();
    run(this.m_shadow, fadeOut(0.8));
    run(this.m_recoil, sequence(wait(0.35), fadeOut(0.65), call(onGone)));
  }

  // The signs of the fighter's buffs

  addBuff(buff: BaseBuff): void {
    const { row } = buff;
    const sign: Sign = { buff, icon: null, effect: null, hangs: false };
    if (row.BuffTimeType === BuffTimeType.Duration && row.Icon) {
      sign.icon = PoolManager.Instance.CreateItemByKey(BUFF_ICON);
      sign.icon?.getComponent(UIBuffIcon)?.Init({ BuffID: buff.BuffID, BuffUID: buff.UID });
      if (sign.icon) this.m_skillIcons.addChild(sign.icon);
    }
    if (row.ResPath) this.hangUp(sign);
    this.signs.push(sign);
    this.arrangeSigns();
  }

  /** Plays a buff's effect. Healing ones repeat it; of the others only the icon stays when it has played once. */
  private hangUp(sign: Sign): void {
    const { row } = sign.buff;
    const isRepeated = row.AnimationLoop === 1;
    for (const other of this.signs) other.hangs &&= other.buff.row.AnimationLoop === 1;
    const effect = new UIEffect();
    // Behind the bar, so that one can still read it.
    this.m_step.addChild(effect, this.m_step.children.indexOf(this.m_over));
    effect.Init(row.ResPath);
    effect.pace = timeOfArt();
    effect.y = Number(row.ResMount) === EffectAttachPoint.Head ? this.m_over.y : this.height / 2;
    effect.PlayAnimation(row.AnimationName, isRepeated);
    Object.assign(sign, { effect, hangs: effect.isValid });
    if (isRepeated) return;
    effect.SetCompleteCb(() => {
      sign.hangs = false;
      this.arrangeSigns();
    });
  }

  removeBuff(buff: BaseBuff): void {
    const sign = this.signs.find((one) => one.buff === buff);
    if (!sign) return;
    this.signs.splice(this.signs.indexOf(sign), 1);
    this.putAway(sign);
    this.arrangeSigns();
  }

  private putAway({ icon, effect }: Sign): void {
    if (icon) PoolManager.Instance.RemoveItemByKey(BUFF_ICON, icon);
    if (effect?.isValid) effect.RemoveSelf();
  }

  /** One effect at a time over a head: that of the latest buff hides the others, and the icons. */
  private arrangeSigns(): void {
    const latest = this.signs.findLast(({ hangs }) => hangs);
    for (const sign of this.signs) if (sign.effect?.isValid) sign.effect.active = sign === latest;
    this.m_skillIcons.active = !latest;
    const icons = this.signs.flatMap(({ icon }) => icon ?? []);
    for (const [index, icon] of icons.entries()) icon.setPosition((index - (icons.length - 1) / 2) * BUFF_STEP, 0);
  }

  /** Gives back what was borrowed, before the figure goes back to its pool. */
  Clear(): void {
    for (const sign of this.signs.splice(0)) this.putAway(sign);
    this.m_model.onFinished = undefined;
    this.onDressed = undefined;
    const parts = [this.node, this.m_recoil, this.m_step, this.m_over, this.m_model.node];
    for (const part of parts) part.stopActions();
  }
}
