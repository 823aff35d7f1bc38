import { director, fadeTo, type Node, type Point, run, scaleTo } from '@engine';
import { FIELD } from '@game/Fight/field';
import type { BaseSkill } from '@game/Fight/Skill/BaseSkill';
import { Camp } from '@game/rules/FightUtils';
import type { FightFigure } from './FightFigure';
import type { PlayersEye } from './PlayersEye';

/** The size of the cat, how far before the foremost feet she sits at most, and how far over the cards and their tags. */
const CAT = { scale: 0.62, before: 110, over: 40 };
/** How far gifts reach to both sides, and over whose feet they are so high that they would hide faces. */
const GIFT = { reach: 130, height: 130 };
/** From the feet of a fighter who steps forward to his hand. */
const ARM = 100;

/** Great arts that strike nobody show what they give on the ground that everybody can see. */
export const isGift = ({ tracks, row }: BaseSkill): boolean => !tracks.length && Number(row.CutInTime) > 0;

/** The ground before the fighters' feet: a cat watches from there, and announced gifts play before her. */
export class FreeGround {
  private gift: BaseSkill | null = null;

  constructor(
    private readonly cat: Node,
    private readonly eye: PlayersEye,
    private readonly standing: () => readonly FightFigure[],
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

  /** Seen from nearby, gifts are drawn smaller: they would hide faces. */
  get sizeOfGifts(): number {
    return 1 / Math.max(1, this.eye.bestView.scale);
  }

  /** Where a cast plays that strikes nobody itself. There is room for one announced gift: the one before has to go. */
  stageOf(cast: BaseSkill, end: (gift: BaseSkill) => void): Point {
    const { x, y } = this.cat;
    if (!isGift(cast)) return { x, y };
    if (this.gift) end(this.gift);
    this.gift = cast;
    return { x: this.middle, y };
  }

  /** The middle of the ground, or as far beside it as somebody stands there alone in front. */
  private get middle(): number {
    const size = this.sizeOfGifts;
    const { x, y } = this.cat;
    const inFront = this.standing().filter(({ node }) => node.y < y + GIFT.height * size);
    const room = ARM + GIFT.reach * size;
    const besides = (camp: Camp, way: number) =>
      inFront.filter(({ actor }) => actor.Camp === camp).map(({ node }) => node.x + way * room);
    const right = Math.max(x, ...besides(Camp.Hero, 1));
    const left = Math.min(x, ...besides(Camp.Monster, -1));
    // Where both sides have come forward, no other place is better.
    if (left < x && right > x) return x;
    return left < x ? left : right;
  }
}
