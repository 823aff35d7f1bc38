import { Component, forever, type Node, rotateTo, run, type Sprite, scaleTo, sequence, sineInOut, wait } from '@engine';

/** The figures beside the tasks of the day: a panda asleep on the chest, and the sweeper with his leaves. */
export class DayGuests extends Component {
  m_panda!: Sprite;
  m_chest!: Node;
  /** The letters of the panda's snoring: one for each task that is missing before it wakes. */
  m_snores: Node[] = [];
  /** The sweeper's leaves: one goes with each task that was claimed. */
  m_leaves: Node[] = [];

  /** The panda's place on the chest and beside it. */
  places = { asleep: { x: 0, y: 0 }, awake: { x: 0, y: 0 } };

  /** @param missing Tasks before the chest can be opened. */
  show(missing: number, isChestReady: boolean): void {
    const isAsleep = missing > 0;
    const place = isAsleep ? this.places.asleep : this.places.awake;
    this.m_panda.picture = isAsleep ? 'dailyTask:panda_asleep' : 'dailyTask:panda_awake';
    this.m_panda.node.setPosition(place.x, place.y);
    this.m_snores.forEach((snore, index) => {
      snore.active = index < missing;
    });
    this.m_leaves.forEach((leaf, index) => {
      leaf.active = index < missing;
    });
    this.m_panda.node.stopActions();
    this.m_panda.node.scale = 1;
    if (isAsleep) run(this.m_panda.node, forever(scaleTo(1.6, 1.03, sineInOut), scaleTo(1.6, 1, sineInOut)));
    this.m_chest.stopActions();
    this.m_chest.angle = 0;
    if (!isChestReady) return;
    // The chest shakes when it can be opened.
    const shakes = [4, -4, 3, -3, 0].map((angle) => rotateTo(0.08, angle));
    run(this.m_chest, forever(sequence(...shakes), wait(1.4)));
  }
}
