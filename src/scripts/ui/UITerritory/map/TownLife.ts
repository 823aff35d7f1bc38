import {
  type Action,
  Component,
  change,
  fadeTo,
  forever,
  moveBy,
  moveTo,
  Node,
  type Point,
  run,
  Sprite,
  scaleTo,
  sequence,
  sineInOut,
  together,
  wait,
  whim,
} from '@engine';
import { LoaderManager } from '@game/Common/LoaderManager';
import { GameBundles } from '@game/Common/ResUtils';
import type { MapElementsData } from './MapElements';

/** Clouds stay in the sky, the upper part of the map. */
const SKY = 0.8;
const CLOUDS = 3;
const FLOCK = 3;
/** Seconds that a flock needs from side to side. */
const FLIGHT = 16;

/** What moves in a town only because it is alive: light on the water, lanterns, clouds and cranes. */
export class TownLife extends Component {
  /** On the ground, under the feet of all figures. */
  m_ground!: Node;
  /** Over the roofs. */
  m_sky!: Node;

  Init({ ripples, lights }: MapElementsData, width: number, height: number): void {
    this.m_ground.destroyAllChildren();
    this.m_sky.destroyAllChildren();
    for (const place of ripples) this.addRipple(place);
    for (const place of lights) this.addLight(place);
    for (let index = 0; index < CLOUDS; index++) this.addCloud(index, width, height);
    for (let index = 0; index < FLOCK; index++) this.addCrane(index, width, height);
  }

  /** A streak of light that comes, drifts and goes. */
  private addRipple({ x, y }: Point): void {
    const ripple = this.add(this.m_ground, 'common:glow', { width: whim.between(60, 110), height: 14 });
    const appear = change((node) => node.setPosition(x + whim.between(-24, 24), y + whim.between(-14, 14)));
    const shine = sequence(fadeTo(0.7, 220), wait(0.4), fadeTo(0.9, 0));
    ripple.opacity = 0;
    run(
      ripple,
      wait(whim.between(0, 4)),
      forever(appear, together(moveBy(2, 22, 0), shine), wait(whim.between(0.5, 3))),
    );
  }

  private addLight({ x, y }: Point): void {
    const light = this.add(this.m_ground, 'common:glow', { width: 210, height: 190 });
    light.setPosition(x, y);
    light.color = '#ffc873';
    light.opacity = 70;
    const flicker = (opacity: number) => fadeTo(whim.between(0.8, 1.6), opacity, sineInOut);
    run(light, forever(flicker(130), flicker(80), flicker(110), flicker(60)));
  }

  private addCloud(index: number, width: number, height: number): void {
    const cloud = this.addPicture('Effects/yun1', GameBundles.basic, 2 - index * 0.35);
    const reach = 260;
    const y = height * (SKY + (0.16 * index) / CLOUDS);
    const speed = 16 + index * 6;
    cloud.setPosition(((index + 0.3) * width) / CLOUDS, y);
    cloud.opacity = 200;
    const drift = (from: number): Action => moveTo((width + reach - from) / speed, width + reach, y);
    const again = change((node) => node.setPosition(-reach, y));
    run(cloud, sequence(drift(cloud.x), forever(again, drift(-reach))));
  }

  /** Cranes cross the town together, from time to time. */
  private addCrane(index: number, width: number, height: number): void {
    const crane = this.addPicture('Map/MapCommon/crane', GameBundles.loadOnPlay, 1);
    const size = 0.62 - index * 0.07;
    const start = { x: -200 - index * 150, y: height * 0.62 + (index % 2 ? 90 : 0) };
    crane.setPosition(start.x, start.y);
    crane.setScale(size);
    const flap = sequence(scaleTo(0.32, [size, size * 0.5], sineInOut), scaleTo(0.32, [size, size], sineInOut));
    run(crane, wait(index * 0.1), forever(flap));
    const rise = height * 0.2;
    const back = change((node) => node.setPosition(start.x, start.y));
    run(crane, wait(6), forever(moveBy(FLIGHT, width + 900, rise), back, wait(20)));
  }

  private add(layer: Node, picture: string, { width, height }: { width: number; height: number }): Node {
    const node = new Node('life');
    node.setSize(width, height);
    node.addComponent(Sprite).picture = picture;
    return layer.addChild(node);
  }

  private addPicture(path: string, bundle: GameBundles, scale: number): Node {
    const node = this.m_sky.addChild(new Node('life'));
    const sprite = node.addComponent(Sprite);
    node.setScale(scale);
    const take = (frame: Sprite['frame']) => {
      if (node.isValid) sprite.frame = frame;
    };
    LoaderManager.Instance.LoadBundleAsset(path, bundle, take, 'frame');
    return node;
  }
}
