import { ConfigType } from '@content/ConfigType';
import { backOut, Component, fadeOut, Node, Puppet, run, scaleTo, sequence, show, wait } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { Inhabitant } from '../UIJianghu/Inhabitant';

/** Where a hero stands in the picture, and how large he is there. */
type Seat = [x: number, y: number, size: number];

const ON_THE_GOLD: Seat = [0, 262, 0.84];
/** By turns left and right of the chest; heroes behind it stand on the far edge of the carpet. */
const BESIDE_THE_CHEST: Seat[] = [
  [106, 226, 0.68],
  [158, 124, 0.72],
  [186, 222, 0.67],
  [242, 116, 0.72],
  [262, 216, 0.66],
].flatMap(([x, y, size]): Seat[] => [
  [-x, y, size],
  [x, y, size],
]);
/** Heroes who stand lower than this are drawn in front of the chest. */
const FRONT = 180;

/** All heroes of a chest in one picture. The greatest of them stands on the gold. */
export class GroupPhoto extends Component {
  /** On both sides of the chest in depth. */
  m_behind!: Node;
  m_front!: Node;
  m_flash!: Node;

  /** Loads the heroes out of sight, so that none is missing when the picture is shown. */
  Prepare(heroes: readonly (string | number)[]): void {
    this.Clear();
    const rows = [...new Set(heroes.map(String))].flatMap(
      (id) => ConfigManager.Instance.GetConfigByType(ConfigType.Hero, id) ?? [],
    );
    rows.sort((one, other) => other.Quality - one.Quality);
    const seats = [ON_THE_GOLD, ...BESIDE_THE_CHEST].slice(0, rows.length);
    const group = rows.map(({ Model }, index) => ({ Model, seat: seats[index] })).filter(({ seat }) => seat);
    for (const { Model, seat } of group.reverse()) {
      const [x, y, size] = seat;
      const hero = new Node(Model);
      hero.addComponent(Puppet).path = `Actors/${Model}`;
      hero.addComponent(new Inhabitant('win', 7));
      hero.setPosition(x, y);
      hero.setScale(x < 0 ? -size : size, size);
      const isInFront = y < FRONT || seat === ON_THE_GOLD;
      (isInFront ? this.m_front : this.m_behind).addChild(hero);
    }
  }

  Take(): void {
    for (const place of [this.node, this.m_front, this.m_flash]) place.active = true;
    this.node.setScale(0.94);
    run(this.node, scaleTo(0.25, 1, backOut));
    this.m_flash.opacity = 255;
    run(this.m_flash, sequence(show(), wait(0.08), fadeOut(0.45)));
  }

  Clear(): void {
    for (const place of [this.m_behind, this.m_front]) place.destroyAllChildren();
    for (const place of [this.node, this.m_front, this.m_flash]) place.active = false;
  }
}
