import { fadeTo, run } from '@engine';
import type { FightFigure } from './FightFigure';
import type { UIFightScene } from './UIFightScene';

const VEIL = 130;

/**
 * Where arts take turns, a veil lies over the field. Only the one whose turn it is stands in the light, and those whom
 * his art reaches: so one sees who does what to whom.
 */
export class Limelight {
  private master: FightFigure | null = null;

  constructor(private readonly scene: UIFightScene) {}

  begin(master: FightFigure): void {
    this.master = master;
    this.reach(master);
    master.comeForward();
    this.drawVeil(VEIL);
  }

  /** Something happens to a fighter; where no art has its turn, he stands in the light of day. */
  reach({ node }: FightFigure): void {
    const { m_light: light, ndActorPool: field } = this.scene;
    if (this.master && node.parent === field) light.addChild(node);
  }

  end(): void {
    const { m_light: light, ndActorPool: field } = this.scene;
    for (const node of [...light.children]) field.addChild(node);
    this.master?.moveOn();
    this.master = null;
    this.drawVeil(0);
  }

  private drawVeil(opacity: number): void {
    const { m_veil: veil } = this.scene;
    veil.stopActions();
    run(veil, fadeTo(0.15, opacity));
  }
}
