import { Component, call, moveTo, type Node, type Puppet, run, sequence } from '@engine';
import { figureOf } from '../UIHero/HeroHead';

/** Beyond the left edge, where the heroes come from. */
const HOME = -460;
/** Pixels a second: the heroes run. */
const PACE = 900;

/** Where a team gathers before the cave: footprints mark the places that are still free. */
export class MeetingPlace extends Component {
  readonly m_footprints: Node[] = [];
  readonly m_heroes: Puppet[] = [];

  /** The id of the hero at each place. */
  private who: (string | undefined)[] = [];
  private size = 0.5;

  /** @param places The size of the team. */
  Open(places: number): void {
    this.who = Array.from({ length: places }, () => undefined);
    this.size = places > 3 ? 0.44 : 0.54;
    this.m_footprints.forEach((footprint, place) => {
      footprint.active = place < places;
      footprint.x = this.spotOf(place);
      footprint.scale = 2 * this.size;
    });
    for (const hero of this.m_heroes) hero.node.active = false;
  }

  private spotOf(place: number): number {
    const { length } = this.who;
    return -300 + ((place + 0.5) * 420) / length;
  }

  Gather(team: readonly string[]): void {
    this.who.forEach((heroID, place) => {
      if (heroID && !team.includes(heroID)) this.leave(place);
    });
    for (const heroID of team) {
      const place = this.who.indexOf(undefined);
      if (!this.who.includes(heroID) && place >= 0) this.come(heroID, place);
    }
  }

  private come(heroID: string, place: number): void {
    this.who[place] = heroID;
    const hero = this.m_heroes[place];
    hero.node.active = true;
    hero.path = figureOf(heroID);
    hero.node.setPosition(HOME, 0);
    this.walk(hero, this.spotOf(place), () => hero.play('idle', true));
  }

  private leave(place: number): void {
    this.who[place] = undefined;
    const hero = this.m_heroes[place];
    this.walk(hero, HOME, () => {
      hero.node.active = false;
    });
  }

  /** Lets a hero walk to x, turned towards it. */
  private walk(hero: Puppet, x: number, onThere: () => void): void {
    const { node } = hero;
    const distance = x - node.x;
    node.stopActions();
    node.setScale(distance > 0 ? -this.size : this.size, this.size);
    hero.play('walk', true);
    run(node, sequence(moveTo(Math.abs(distance) / PACE, x, 0), call(onThere)));
  }
}
