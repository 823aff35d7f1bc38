import type { Container, TextureSource } from 'pixi.js';
import { fetchCode } from '../assets/code';
import { touchInput } from '../input/touch';
import { actions } from './actions/runner';
import { Emitter } from './Emitter';
import { frameLoop } from './frameLoop';
import { Node } from './Node';
import { paces } from './Pace';
import { guard, reportError } from './report';
import type { Rect } from './spaces';
import { spareTime } from './spareTime';
import { timers } from './timers';

/** Makes a scene's top-level nodes. Loaded when it is first wanted. */
export type SceneLoader = () => Promise<{ default: () => Node[] }>;

/** The drawing side, which draws after each frame. */
export interface Screen {
  draw(): void;
  /** Draws something onto a page of pictures, over what that holds. */
  paint?(content: Container, page: TextureSource): void;
  /** Uploads a page of pictures to the graphics card ahead of time, as that takes a while. It stays there until `letGo`. */
  unpack?(page: TextureSource): void;
  letGo?(page: TextureSource): void;
  /** Lays an element of the page over a rectangle of the world, with letters of a size in design units. */
  placeOverPage?(element: HTMLElement, rect: Rect, fontSize: number): void;
}

/** The width that all screens are designed for; the height follows the device between these two. */
export const DESIGN_WIDTH = 750;
export const DESIGN_HEIGHT = 1334;

/**
 * Runs the game: frames, scenes, and the size of what can be seen. `step` runs one frame; in the page the browser's
 * frames call it, in a test you do.
 */
class Director {
  /**
   * `lost`: the graphics card was taken away. `restored`: it has come back; what was painted on it is lost.
   * `escaped`: the Escape key, which leaves the window in front.
   */
  readonly events = new Emitter<{ resized: []; lost: []; restored: []; escaped: [] }>();
  /** Everything that can be seen hangs from here: the running scene, and in front of it what outlives scenes. */
  readonly stage = new Node('Stage');
  /** The running scene; its children are the scene's top-level nodes. */
  scene: Node | null = null;
  visibleWidth = DESIGN_WIDTH;
  visibleHeight = DESIGN_HEIGHT;
  /** The part of the visible rectangle that no notch and no home line covers. */
  safeArea: Rect = { x: 0, y: 0, width: DESIGN_WIDTH, height: DESIGN_HEIGHT };
  screen: Screen | undefined;

  private readonly sceneLoaders = new Map<string, SceneLoader>();
  private readonly layoutsDue = new Set<{ layoutNow(): void }>();
  /** Counts scene changes, so that a scene that arrives after a later request is dropped. */
  private sceneRequest = 0;

  constructor() {
    this.stage.isStage = true;
    this.stage.setAnchor(0, 0);
    this.stage.setSize(this.visibleWidth, this.visibleHeight);
    touchInput.attach(this.stage);
    this.stage.wake();
  }

  get sceneName(): string {
    return this.scene?.name ?? '';
  }

  /** One frame. */
  step(seconds: number): void {
    touchInput.step(seconds);
    timers.step(seconds);
    paces.step(seconds);
    frameLoop.step(seconds);
    actions.step(seconds);
    this.layOut();
    spareTime.step();
    if (this.screen) guard('drawing', () => this.screen!.draw());
  }

  /** Many frames in a row, for tests: `run(2)` lets two seconds pass. */
  run(seconds: number, frame = 1 / 60): void {
    for (let left = seconds; left > 1e-9; left -= frame) this.step(Math.min(frame, left));
  }

  resize(width: number, height: number, safeArea: Rect = { x: 0, y: 0, width, height }): void {
    this.visibleWidth = width;
    this.visibleHeight = height;
    this.safeArea = safeArea;
    this.stage.setSize(width, height);
    for (const node of this.scene?.children ?? []) this.fitToScreen(node);
    this.events.emit('resized');
  }

  registerScene(name: string, loader: SceneLoader): void {
    this.sceneLoaders.set(name, loader);
  }

  /** Fetches a scene's code so that `loadScene` has it at hand. */
  async preloadScene(name: string): Promise<void> {
    await fetchCode(this.sceneOf(name));
  }

  /** Replaces the running scene. Nodes given to `persist` stay, the rest of the old scene is destroyed. */
  async loadScene(name: string): Promise<Node> {
    const request = ++this.sceneRequest;
    const { default: build } = await fetchCode(this.sceneOf(name));
    if (request !== this.sceneRequest) throw new Error(`scene "${name}" was overtaken by another`);
    // The new scene is built first: when that fails, the old one is still there.
    const nodes = build();
    this.scene?.destroy();
    const scene = new Node(name);
    scene.zIndex = -1;
    scene.setAnchor(0, 0);
    this.scene = scene;
    for (const node of nodes) {
      this.fitToScreen(node);
      scene.addChild(node);
    }
    this.stage.addChild(scene);
    return scene;
  }

  /** Makes a node outlive scenes; it is drawn in front of them. */
  persist(node: Node): void {
    this.stage.addChild(node);
  }

  /** A node of the running scene or one that outlives scenes, by its path of names, or null. */
  find(path: string): Node | null {
    return this.scene?.find(path) ?? this.stage.find(path);
  }

  /** @internal Layouts whose content changed are put in order once, at the end of the frame. */
  requestLayout(layout: { layoutNow(): void }): void {
    this.layoutsDue.add(layout);
  }

  /** Lays out everything that changed in this frame. */
  layOut(): void {
    // A layout that resizes its node can change the one around it; a few rounds settle any sensible nesting.
    for (let round = 0; round < 8 && this.layoutsDue.size; round++) {
      const due = [...this.layoutsDue];
      this.layoutsDue.clear();
      for (const layout of due) {
        try {
          layout.layoutNow();
        } catch (error) {
          reportError(error, 'layout');
        }
      }
    }
  }

  private sceneOf(name: string): SceneLoader {
    const loader = this.sceneLoaders.get(name);
    if (!loader) throw new Error(`there is no scene "${name}"`);
    return loader;
  }

  /** The top-level node "Canvas" always covers the visible rectangle, with its anchor in the middle. */
  private fitToScreen(node: Node): void {
    if (node.name !== 'Canvas') return;
    node.setSize(this.visibleWidth, this.visibleHeight);
    node.setPosition(this.visibleWidth / 2, this.visibleHeight / 2);
  }
}

export const director = new Director();
