import { Component } from './Component';
import { reportError } from './report';

/** The components with an `update` or a `start` to call, in the order in which they became active. */
class FrameLoop {
  private running: (Component | undefined)[] = [];
  private starting: Component[] = [];
  private hasGaps = false;

  add(component: Component): void {
    const { prototype } = Component;
    if (component.lifeStage === 'loaded' && component.start !== prototype.start) this.starting.push(component);
    else component.lifeStage = 'started';
    if (component.update !== prototype.update) this.running.push(component);
  }

  remove(component: Component): void {
    const index = this.running.indexOf(component);
    if (index >= 0) {
      this.running[index] = undefined;
      this.hasGaps = true;
    }
  }

  step(seconds: number): void {
    this.startNewOnes();
    const count = this.running.length;
    for (let index = 0; index < count; index++) {
      const component = this.running[index];
      // Components that were enabled during this frame get their `start` in the next one.
      if (component?.lifeStage !== 'started') continue;
      try {
        const rate = component.node.pace?.rate ?? 1;
        if (rate > 0) component.update(seconds * rate);
      } catch (error) {
        reportError(error, `update of ${component.constructor.name}`);
      }
    }
    if (this.hasGaps) {
      this.running = this.running.filter((component) => component !== undefined);
      this.hasGaps = false;
    }
  }

  private startNewOnes(): void {
    const waiting = this.starting;
    this.starting = [];
    for (const component of waiting) {
      if (component.lifeStage === 'started' || !component.isValid) continue;
      // Hidden again before its first frame: `start` is called when it is shown again.
      if (!component.isRunning) continue;
      component.lifeStage = 'started';
      try {
        component.start();
      } catch (error) {
        reportError(error, `start of ${component.constructor.name}`);
      }
    }
  }
}

export const frameLoop = new FrameLoop();
