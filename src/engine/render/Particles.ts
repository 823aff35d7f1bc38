import { Sprite as PixiSprite } from 'pixi.js';
import type { SpriteFrame } from '../assets/SpriteFrame';
import { Component } from '../core/Component';
import { random } from '../core/random';

type Range = readonly [from: number, to: number];

interface Particle {
  view: PixiSprite;
  age: number;
  life: number;
  speedX: number;
  speedY: number;
  spin: number;
  scale: number;
}

const within = ([from, to]: Range) => from + (to - from) * random.next();

/** Many small pictures that fly off and fade: petals, sparks, dust. Angles are counter-clockwise from the right. */
export class Particles extends Component {
  frames: readonly SpriteFrame[] = [];
  /** Born each second; 0 when only `burst` makes them. */
  rate = 0;
  limit = 60;
  life: Range = [0.6, 1.2];
  speed: Range = [60, 160];
  direction: Range = [0, 360];
  spin: Range = [-90, 90];
  /** Sizes at birth; they shrink to `endScale` of it. */
  size: Range = [0.6, 1];
  endScale = 0.4;
  gravity = 0;
  /** They are born anywhere in a box of this size round the node. */
  spreadX = 0;
  spreadY = 0;

  private particles: Particle[] = [];
  private owed = 0;

  get count(): number {
    return this.particles.length;
  }

  burst(count: number): void {
    for (let index = 0; index < count; index++) this.add();
  }

  override update(seconds: number): void {
    this.owed += this.rate * seconds;
    for (; this.owed >= 1; this.owed--) this.add();
    for (const particle of this.particles) this.move(particle, seconds);
    const dead = this.particles.filter((particle) => particle.age >= particle.life);
    if (!dead.length) return;
    for (const { view } of dead) view.destroy();
    this.particles = this.particles.filter((particle) => particle.age < particle.life);
  }

  private add(): void {
    if (!this.frames.length || this.particles.length >= this.limit) return;
    const frame = this.frames[Math.floor(random.next() * this.frames.length)];
    const view = new PixiSprite({ texture: frame.texture, anchor: 0.5 });
    const angle = (within(this.direction) * Math.PI) / 180;
    const speed = within(this.speed);
    view.position.set((random.next() - 0.5) * this.spreadX, (random.next() - 0.5) * this.spreadY);
    this.node.container.addChildAt(view, 0);
    this.particles.push({
      view,
      age: 0,
      life: within(this.life),
      speedX: Math.cos(angle) * speed,
      speedY: -Math.sin(angle) * speed,
      spin: (within(this.spin) * Math.PI) / 180,
      scale: within(this.size),
    });
  }

  private move(particle: Particle, seconds: number): void {
    const { view } = particle;
    particle.age += seconds;
    particle.speedY += this.gravity * seconds;
    view.x += particle.speedX * seconds;
    view.y += particle.speedY * seconds;
    view.rotation += particle.spin * seconds;
    const share = Math.min(particle.age / particle.life, 1);
    view.alpha = 1 - share ** 3;
    view.scale.set(particle.scale * (1 + (this.endScale - 1) * share));
  }
}
