import { type Action, director, motion, type Point, run, sineInOut, system, tween, wait } from '@engine';
import { BattleManager } from '@game/Fight/BattleManager';
import { FIELD, middleOfPlaces } from '@game/Fight/field';
import { Camp } from '@game/rules/FightUtils';
import type { FightFigure } from './FightFigure';
import { asideOf, between, type FieldView, landIn, viewOf } from './fieldView';
import type { UIFightScene } from './UIFightScene';

/** The height of the battlefield's picture. */
const PICTURE_HEIGHT = 1624;
/** The round buttons stand out so far over the tray with the cards. */
const DISCS = 40;
/** How much nearer the last blow is seen, and the scale of the field at which that ends. */
const CLOSE = { by: 1.3, most: 2 };
/** Seconds in which the view follows when somebody has fallen or come, and by how much it has to become nearer for that. */
const FOLLOW = { seconds: 0.8, least: 0.1 };
/** The height of a fighter's middle over his feet. */
export const HEART = 75;
/** While no more than these are left on a side, its back row comes in. */
const FEW = 3;

/** The player's eye: it sees everybody who stands on the field, from as near as that allows. */
export class PlayersEye {
  view: FieldView = { scale: 1, x: 0, y: 0 };
  /** What other windows cover of the screen: from above, and from below before the fight and in it. */
  covered = { top: 0, choosing: 0, fighting: 0 };
  /** Before a fight the free places can be seen, too. */
  isChoosing = true;

  constructor(private readonly scene: UIFightScene) {}

  /** Looks at once: the screen or what covers it has changed, or the line-up. */
  fitToScreen(): void {
    this.scene.m_field.stopActions();
    if (this.isChoosing) this.look(this.bestView);
    else this.turn(0);
  }

  /** The view that shows everybody who stands here, and before a fight also the places that are free. */
  get bestView(): FieldView {
    const { isChoosing, scene } = this;
    const { top, choosing, fighting } = this.covered;
    const edge = director.visibleHeight / 2;
    const room = { bottom: (isChoosing ? choosing + DISCS : fighting) - edge, top: edge - top };
    const feet = isChoosing
      ? [...scene.standing.map(({ actor }) => actor.StandPos), ...scene.FightPosMap.OpenPlaces]
      : scene.standing.map((figure) => figure.postOf(this.isFew(figure)));
    return viewOf(feet.length ? feet : [middleOfPlaces(Camp.Hero), middleOfPlaces(Camp.Monster)], room, !isChoosing);
  }

  /** Whether few are left on the side of this one. */
  private isFew({ actor: { Camp } }: FightFigure): boolean {
    return this.scene.standing.filter(({ actor }) => actor.Camp === Camp).length <= FEW;
  }

  private look(view: FieldView): void {
    const { m_field: field, m_land: land } = this.scene;
    this.view = view;
    field.scale = view.scale;
    field.setPosition(view.x, view.y);
    const { scale, x, y } = landIn(view);
    const size = scale * Math.max(director.visibleHeight / PICTURE_HEIGHT, 1);
    // Its upper edge is never seen; the lower one is covered before a fight.
    const spare = (PICTURE_HEIGHT * size - director.visibleHeight) / 2;
    const height = Math.min(Math.max(y, -spare), spare + (this.isChoosing ? this.covered.choosing : 0));
    land.scale = size / view.scale;
    land.setPosition((x - view.x) / view.scale, (height - view.y) / view.scale);
  }

  private turnTo(view: FieldView, seconds: number): Action {
    const begin = () => {
      const from = this.view;
      return (share: number) => this.look(between(from, view, share));
    };
    return motion(system.glide(seconds), begin, sineInOut);
  }

  /** The view comes nearer when few are left, and goes back as soon as more stand there. */
  follow(): void {
    if (this.isChoosing || !BattleManager.Instance.GetFightLogic()?.IsOn) return;
    const view = this.bestView;
    const gain = view.scale / this.view.scale - 1;
    if (gain < 0 || gain > FOLLOW.least) this.turn(FOLLOW.seconds, view);
  }

  turn(seconds: number, view = this.bestView): void {
    const { m_field: field, standing } = this.scene;
    field.stopActions();
    run(field, this.turnTo(view, seconds));
    const ways = standing.map((figure) => figure.wayToPost(this.isFew(figure)));
    const go = (share: number) => {
      for (const way of ways) way(share);
    };
    run(field, tween(system.glide(seconds), go, sineInOut));
  }

  /** The player's eye goes to whom the last blow has felled, and comes back for the cheering. */
  closeIn({ x, y }: Point): void {
    const { view: home } = this;
    const { m_field: field } = this.scene;
    const scale = Math.max(home.scale, Math.min(home.scale * CLOSE.by, CLOSE.most));
    const near = { scale, x: asideOf(x, scale), y: home.y - (y + HEART) * (scale - home.scale) };
    field.stopActions();
    run(field, this.turnTo(near, 0.1), wait(0.4), this.turnTo(home, 0.3));
  }

  /** The edges of the screen, as points of the field. */
  get edges(): { left: number; right: number } {
    const { scale, x } = this.view;
    const half = FIELD.width / 2;
    return { left: (-half - x) / scale, right: (half - x) / scale };
  }
}
