import { director, fadeTo, type Node, type Point, run, scaleTo } from '@engine';
import { FIELD } from '@game/Fight/field';
import type { BaseSkill } from '@game/Fight/Skill/BaseSkill';
import type { PlayersEye } from './PlayersEye';

/** The size of the cat, how far before the foremost feet she sits at most, and how far over the cards and their tags. */
const CAT = { scale: 0.62, before: 110, over: 40 };
/** How far from her the gifts play that are given at once. */
const STAGES = [0, 125, -125];
/** Seen nearer than this, fighters leave room for a single one. */
const ROOMY = 1.15;

/** The ground before the fighters' feet: a cat watches from there, and gifts play beside her. */
export class FreeGround {
  /** The gift that each of the stages has shown last, and the stage of the latest. */
  private readonly gifts: BaseSkill[] = [];
  private latest = 0;

  constructor(
    private readonly cat: Node,
    private readonly eye: PlayersEye,
  ) {}

  /** She sits before the foremost feet, over the cards. In the middle of the field nobody stands. */
  seatCat(feet: number): void {
    const { covered, bestView } = this.eye;
    const cards = (covered.fighting + CAT.over - director.visibleHeight / 2 - bestView.y) / bestView.scale;
    this.cat.setPosition(FIELD.width / 2, Math.max(cards, feet - CAT.before));
    this.cat.scale = CAT.scale;
    run(this.cat, fadeTo(0.3, 255));
  }

  /** She ducks, and looks at who was hit. */
  startleCat({ x }: Point): void {
    const { cat } = this;
    const side = x < cat.x ? CAT.scale : -CAT.scale;
    cat.stopActions();
    cat.opacity = 255;
    cat.setScale(side, CAT.scale);
    const shapes = [
      [1.2, 0.7],
      [0.9, 1.12],
      [1, 1],
    ];
    run(cat, ...shapes.map(([wide, high]) => scaleTo(0.09, [side * wide, CAT.scale * high])));
  }

  /**
   * Where a cast plays that strikes nobody itself. Announced gifts that are given at once play beside each other; where
   * no room is left, the first has to go.
   */
  stageOf(cast: BaseSkill, isSeen: (gift: BaseSkill) => boolean, end: (gift: BaseSkill) => void): Point {
    const { x, y } = this.cat;
    if (cast.tracks.length || !cast.row.CutInTime) return { x, y };
    const room = this.eye.view.scale < ROOMY ? STAGES.length : 1;
    this.latest = this.gifts.some(isSeen) ? (this.latest + 1) % room : 0;
    const former = this.gifts[this.latest];
    if (former) end(former);
    this.gifts[this.latest] = cast;
    return { x: x + STAGES[this.latest], y };
  }
}
