import type { Texture } from 'pixi.js';
import { assets } from '../assets/assets';
import type { SpriteFrame } from '../assets/SpriteFrame';
import type { Component } from '../core/Component';
import { whim } from '../core/random';
import { Collage } from './Collage';
import { Drawing } from './Drawing';

type Range = readonly [from: number, to: number];

interface Particle {
  texture: Texture;
  x: number;
  y: number;
  /** In radians, clockwise. */
  turn: number;
  age: number;
  life: number;
  speedX: number;
  speedY: number;
  spin: number;
  scale: number;
}

type Settings = Partial<Omit<Particles, keyof Component | 'count' | 'burst'>>;

const within = ([from, to]: Range) => whim.between(from, to);

/** Many small pictures that fly off and fade: petals, sparks, dust. Angles are counter-clockwise from the right. */
export class Particles extends Drawing {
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
  /** Whether they stay where they are when the node moves on, as a trail does. */
  staysBehind = false;

  protected override readonly view = new Collage();
  private particles: Particle[] = [];
  private owed = 0;

  constructor(settings: Settings = {}) {
    super();
    Object.assign(this, settings);
  }

  /** Their one picture, by its short name; they begin to fly when it has arrived. */
  set picture(name: string) {
    assets.whenFrame(name, (frame) => {
      this.frames = [frame];
    });
  }

  get count(): number {
    return this.particles.length;
  }

  burst(count: number): void {
    for (let index = 0; index < count; index++) this.add();
    this.show();
  }

  override update(seconds: number): void {
    this.owed += this.rate * seconds;
    for (; this.owed >= 1; this.owed--) this.add();
    if (!this.particles.length) return;
    for (const particle of this.particles) this.move(particle, seconds);
    this.particles = this.particles.filter((particle) => particle.age < particle.life);
    this.show();
  }

  /**
   * Clears the particles, so that a node taken from a pool starts empty. A node that is only moved to another parent
   * keeps them.
   */
  override onDisable(): void {
    this.scheduleOnce(() => {
      if (this.node.activeInTree) return;
      this.particles = [];
      this.owed = 0;
      this.show();
    });
  }

  private add(): void {
    if (!this.isValid || !this.frames.length || this.particles.length >= this.limit) return;
    const frame = whim.oneOf(this.frames)!;
    const angle = (within(this.direction) * Math.PI) / 180;
    const speed = within(this.speed);
    const x = whim.between(-0.5, 0.5) * this.spreadX;
    const y = whim.between(-0.5, 0.5) * this.spreadY;
    this.particles.push({
      texture: frame.texture,
      ...(this.staysBehind ? this.node.toWorld(x, y) : { x, y }),
      turn: 0,
      age: 0,
      life: within(this.life),
      speedX: Math.cos(angle) * speed,
      speedY: Math.sin(angle) * speed,
      spin: (within(this.spin) * Math.PI) / 180,
      scale: within(this.size),
    });
  }

  private move(particle: Particle, seconds: number): void {
    particle.age += seconds;
    particle.speedY -= this.gravity * seconds;
    particle.x += particle.speedX * seconds;
    particle.y += particle.speedY * seconds;
    particle.turn += particle.spin * seconds;
  }

  /** The oldest is drawn hindmost. Pieces of dead particles are kept for new ones. */
  private show(): void {
    const { particles, view } = this;
    if (!this.isValid) return;
    while (view.pieces.length < particles.length) view.addPiece(true);
    for (let index = 0; index < view.pieces.length; index++) {
      const piece = view.pieces[index]!;
      const particle = particles[index];
      piece.picture = particle?.texture;
      if (!particle) continue;
      const { x, y } = this.staysBehind ? this.node.fromWorld(particle.x, particle.y) : particle;
      const share = Math.min(particle.age / particle.life, 1);
      const scale = particle.scale * (1 + (this.endScale - 1) * share);
      const across = Math.cos(particle.turn) * scale;
      const down = Math.sin(particle.turn) * scale;
      piece.place.set(across, down, -down, across, x, -y);
      piece.opacity = 1 - share ** 3;
    }
    view.refresh();
  }
}
