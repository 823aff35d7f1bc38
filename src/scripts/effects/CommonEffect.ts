import { Component, type Puppet } from '@engine';

export interface CommonEffectData {
  AnimName: string;
  /** The pool that the node belongs to. */
  Key?: string;
  IsLoop?: boolean;
}

/** Sits on every effect of a pool: plays an animation and calls back when it has ended. */
export class CommonEffect extends Component {
  m_model!: Puppet;
  Key = '';
  AnimName = '';

  /** Makes the node ready for another use. `onDone` is called when the animation has ended for the first time. */
  Init({ AnimName, Key = this.Key, IsLoop = false }: CommonEffectData, onDone?: () => void): void {
    const { node, m_model: model } = this;
    node.scale = 1;
    node.angle = 0;
    node.color = 0xffffff;
    this.Key = Key;
    this.AnimName = AnimName;
    model.reset();
    model.paused = false;
    model.timeScale = 1;
    this.Play(AnimName, IsLoop, onDone);
  }

  /** Dyes the effect until the next `Init`. */
  SetColor(color: number): void {
    this.node.color = color;
  }

  Play(animation: string, loops: boolean, onDone?: () => void): void {
    const { m_model: model } = this;
    model.onFinished = () => {
      model.onFinished = undefined;
      onDone?.();
    };
    model.play(animation, loops);
  }
}
