import { tones } from '@art/palette';
import { backOut, Node, type Prefab, run, Shape, Sprite, scaleTo } from '@engine';
import { ActorUtils } from '@game/GameData/ActorUtils';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { UIHeroState } from '@game/rules/heroes';
import type { UIHeroItem } from './UIHeroItem';

const CARD_SCALE = 1.17;
const HAZE = 95;
/** Where the faces on cards have their middle. */
const FACE = { x: 2, y: 17 };

/** A hero's place on the page. His card is hidden while the place is out of view. */
export class HeroPlace {
  readonly node = new Node('place');
  readonly quality: number;
  /** The hero's picture has been painted on. */
  isScribbledOn = false;
  /** The card has never been seen: the first time its texts are written and its pictures unpacked. */
  isNew = true;

  private card: UIHeroItem | undefined;

  constructor(
    readonly heroID: string,
    private readonly prefab: Prefab<UIHeroItem>,
    size: { width: number; height: number },
  ) {
    this.node.setSize(size.width * CARD_SCALE, size.height * CARD_SCALE);
    this.quality = GameDataManager.Instance.HeroData.GetHeroQualiyByID(heroID);
  }

  get power(): number {
    const { HeroData } = GameDataManager.Instance;
    return ActorUtils.CalculateHeroFightPower(
      HeroData.GetHeroLevelByID(this.heroID),
      HeroData.GetHeroStarByID(this.heroID),
    );
  }

  get isSeen(): boolean {
    return this.card?.node.active === true;
  }
  set isSeen(value: boolean) {
    if (value) this.prepare();
    this.isNew &&= !value;
    if (this.card) this.card.node.active = value;
  }

  /** Makes the card before the place comes into view. */
  prepare(): void {
    if (this.card || !this.node.isValid) return;
    this.card = this.makeCard();
    this.card.node.active = false;
  }

  refresh(): void {
    this.card?.UpdateUI();
  }

  /** @param doodle The picture that is painted over the hero's face. */
  scribble(doodle: string): void {
    const paint = new Node('doodle');
    paint.addComponent(Sprite).picture = doodle;
    paint.setPosition(FACE.x, FACE.y);
    this.card?.node.addChild(paint);
    this.isScribbledOn = true;
    paint.scale = 0;
    run(paint, scaleTo(0.3, 1, backOut));
  }

  /** Cleans the hero's picture when he joins the player. */
  wipe(): void {
    for (const name of ['doodle', 'haze']) this.card?.node.find(name)?.destroy();
    this.isScribbledOn = false;
  }

  private makeCard(): UIHeroItem {
    const card = this.prefab.make();
    card.node.scale = CARD_SCALE;
    this.node.addChild(card.node);
    const HeroState: UIHeroState = GameDataManager.Instance.HeroData.GetHeroStateByID(this.heroID);
    card.Init({ ItemID: this.heroID, HeroState, IsShowWorking: true });
    if (HeroState === UIHeroState.Lock) card.node.addChild(this.makeHaze(card.node));
    return card;
  }

  /** The haze that makes a hero whom the player has yet to meet a pale sketch. */
  private makeHaze({ width, height }: Node): Node {
    const haze = new Node('haze');
    haze.setSize(width - 4, height - 4);
    haze.opacity = HAZE;
    const paper = haze.addComponent(Shape);
    paper.fill = tones.paper.base;
    paper.cornerRadius = 16;
    return haze;
  }
}
