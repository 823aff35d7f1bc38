import { Component, Puppet, type Timer, whim } from '@engine';

/** The animations of a figure beside its breathing. */
export type Trick = 'attack' | 'win' | 'hurt' | 'walk';

/** Gives life to a figure that stands somewhere in a picture: now and then it does what it is known for. */
export class Inhabitant extends Component {
  private timer: Timer | undefined;

  constructor(
    private readonly trick?: Trick,
    /** Seconds between two tricks, more or less. */
    private readonly rest = 6,
  ) {
    super();
  }

  override onEnable(): void {
    const figure = this.getComponent(Puppet)!;
    figure.onFinished = () => figure.play('idle', true);
    this.timer?.cancel();
    this.wait(0.5);
  }

  override onDisable(): void {
    this.timer?.cancel();
  }

  private wait(share = 1): void {
    if (!this.trick) return;
    this.timer = this.scheduleOnce(() => this.perform(), this.rest * share * (0.7 + 0.6 * whim.next()));
  }

  private perform(): void {
    this.getComponent(Puppet)!.play(this.trick!);
    this.wait();
  }
}
