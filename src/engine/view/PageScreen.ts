// Masks of pictures need them.
import 'pixi.js/filters';
// Lets Pixi work on pages whose policy forbids to make code out of texts.
import 'pixi.js/unsafe-eval';
import { CanvasTextMetrics, Container, type TextureSource, Ticker, WebGLRenderer } from 'pixi.js';
import { DESIGN_WIDTH, director, type Screen } from '../core/Director';
import type { Rect } from '../core/spaces';
import { touchInput } from '../input/touch';
import { WordPages } from '../text/WordPages';
import { GraphicsMemory } from './GraphicsMemory';

/** Tablets and desktops get borders at the sides, and very tall devices above and below. */
const LEAST_HEIGHT = 1200;
const GREATEST_HEIGHT = 1800;
/** Pixels for a design unit; more can't be told apart. */
const SHARPEST = 2;
/** Seconds. After a longer frame the page was asleep, and the frame counts as a usual one, unless all are so long. */
const LONGEST_FRAME = 0.25;

/** Rounds a length of the page down to whole pixels of the monitor. */
const wholePixels = (length: number): number => Math.floor(length * devicePixelRatio) / devicePixelRatio;

/** Shows the game in the page: sizes the canvas, draws, passes touches on and runs the frames. */
export class PageScreen implements Screen {
  private readonly root = new Container();
  private scale = 1;
  private left = 0;
  private top = 0;
  private lastTime = 0;
  /** The monitor's pixels for each pixel of the page when the game was last fitted to it. */
  private monitorSharpness = 1;
  private request = 0;
  /** @internal */
  readonly memory: GraphicsMemory;

  private constructor(
    private readonly renderer: WebGLRenderer,
    readonly canvas: HTMLCanvasElement,
    private readonly safeInsets: () => { top: number; right: number; bottom: number; left: number },
  ) {
    this.root.addChild(director.stage.container);
    this.memory = new GraphicsMemory(renderer);
  }

  static async create(
    parent: HTMLElement,
    safeInsets = () => ({ top: 0, right: 0, bottom: 0, left: 0 }),
  ): Promise<PageScreen> {
    // Pixi cleans up in frames of its own. The game's frames do that too.
    Ticker.system.autoStart = false;
    const renderer = new WebGLRenderer();
    await renderer.init({
      backgroundAlpha: 1,
      backgroundColor: 0x2b1613,
      antialias: false,
      // Pixi's own touch handling would be loaded in the middle of the start, and the game doesn't use it.
      skipExtensionImports: true,
    });
    // Pixi keeps an entry for every text that it has ever drawn; those of texts that are gone have to be removed.
    renderer.gc.addCollection(renderer.canvasText, '_activeTextures', 'hash');
    // Pixi measures words apart from the page, where a sign that the game's fonts lack may come from another font than on
    // the canvas that it is drawn on: the words would stand beside their place.
    Object.assign(CanvasTextMetrics, { __canvas: document.createElement('canvas') });
    WordPages.use(renderer);
    const { canvas } = renderer;
    canvas.style.cssText = 'position:absolute;touch-action:none;user-select:none;-webkit-user-select:none;';
    canvas.setAttribute('role', 'img');
    canvas.setAttribute('aria-label', document.title);
    // The page's own messages are out of date.
    parent.replaceChildren(canvas);
    const screen = new PageScreen(renderer, canvas, safeInsets);
    screen.listen();
    screen.fit();
    director.screen = screen;
    return screen;
  }

  /** Lets the browser's frames drive the game. */
  start(): void {
    this.lastTime = 0;
    let wasLong = false;
    const frame = (time: number) => {
      this.request = requestAnimationFrame(frame);
      const elapsed = this.lastTime ? (time - this.lastTime) / 1000 : 1 / 60;
      this.lastTime = time;
      // A window that is dragged to a sharper monitor keeps its size, so no `resize` event comes.
      if (devicePixelRatio !== this.monitorSharpness) this.fit();
      const isLong = elapsed > LONGEST_FRAME;
      director.step(isLong && !wasLong ? 1 / 60 : Math.min(elapsed, LONGEST_FRAME));
      wasLong = isLong;
    };
    this.request = requestAnimationFrame(frame);
  }

  stop(): void {
    cancelAnimationFrame(this.request);
  }

  draw(): void {
    Ticker.system.update();
    this.renderer.render(this.root);
    this.memory.tidyUp();
  }

  paint(content: Container, page: TextureSource): void {
    this.renderer.render({ container: content, target: page, clear: false });
  }

  unpack(page: TextureSource): void {
    this.memory.keep(page);
  }

  letGo(page: TextureSource): void {
    this.memory.letGo(page);
  }

  placeOverPage(element: HTMLElement, rect: Rect, fontSize: number): void {
    const { style } = element;
    style.left = `${this.left + rect.x * this.scale}px`;
    style.top = `${this.top + (director.visibleHeight - rect.y - rect.height) * this.scale}px`;
    style.width = `${rect.width * this.scale}px`;
    style.height = `${rect.height * this.scale}px`;
    // Phones zoom into fields with smaller letters than 16 px.
    style.fontSize = `${Math.max(fontSize * this.scale, 16)}px`;
    // Moving it within the page would take the keyboard away.
    if (!element.isConnected) this.canvas.parentElement!.append(element);
  }

  /** Fits the game to the page, after turning or resizing it too. */
  fit(): void {
    const page = this.canvas.parentElement!.getBoundingClientRect();
    // Some browsers give a hidden page no size.
    if (!page.width || !page.height) return;
    const wanted = (page.height / page.width) * DESIGN_WIDTH;
    this.monitorSharpness = devicePixelRatio;
    const fitted = Math.min(Math.max(wanted, LEAST_HEIGHT), GREATEST_HEIGHT);
    const room = Math.min(page.width, (page.height / fitted) * DESIGN_WIDTH);
    // Between borders the width is whole pixels, as bars that cover half of the last pixel would let it shine through.
    const width = room < page.width ? wholePixels(room) : room;
    this.scale = width / DESIGN_WIDTH;
    const height = Math.min(page.height / this.scale, GREATEST_HEIGHT);
    this.left = wholePixels((page.width - width) / 2);
    this.top = (page.height - height * this.scale) / 2;
    const sharpness = Math.min(this.scale * (devicePixelRatio || 1), SHARPEST);
    this.renderer.resize(DESIGN_WIDTH, height, sharpness);
    const { style } = this.canvas;
    style.left = `${this.left}px`;
    style.top = `${this.top}px`;
    style.width = `${DESIGN_WIDTH * this.scale}px`;
    style.height = `${height * this.scale}px`;
    director.stage.container.position.set(0, height);
    const insets = this.safeInsets();
    const inset = (pixels: number, border: number) => Math.max(pixels - border, 0) / this.scale;
    const left = inset(insets.left, this.left);
    const bottom = inset(insets.bottom, this.top);
    director.resize(DESIGN_WIDTH, height, {
      x: left,
      y: bottom,
      width: DESIGN_WIDTH - left - inset(insets.right, this.left),
      height: height - bottom - inset(insets.top, this.top),
    });
  }

  private listen(): void {
    const { canvas } = this;
    const at = (event: MouseEvent) => {
      const box = canvas.getBoundingClientRect();
      return {
        x: (event.clientX - box.left) / this.scale,
        y: director.visibleHeight - (event.clientY - box.top) / this.scale,
      };
    };
    canvas.addEventListener('pointerdown', (event) => {
      if (event.button > 0) return;
      // The first finger of a new touch: a finger that is still known has left without an event.
      if (event.isPrimary) touchInput.cancelAll();
      // A touch on the game ends the typing in a field.
      (document.activeElement as HTMLElement | null)?.blur();
      try {
        canvas.setPointerCapture(event.pointerId);
      } catch {
        // A finger that is gone already can't be held.
      }
      const { x, y } = at(event);
      touchInput.start(event.pointerId, x, y);
    });
    canvas.addEventListener('pointermove', (event) => {
      const { x, y } = at(event);
      const isHovering = event.pointerType === 'mouse' && !event.buttons;
      if (isHovering) canvas.style.cursor = touchInput.point(x, y) ? 'pointer' : '';
      touchInput.move(event.pointerId, x, y);
    });
    canvas.addEventListener('pointerup', (event) => {
      const { x, y } = at(event);
      touchInput.end(event.pointerId, x, y);
    });
    canvas.addEventListener('pointercancel', (event) => touchInput.cancel(event.pointerId));
    canvas.addEventListener('pointerleave', () => touchInput.point(-1, -1));
    addEventListener('keydown', ({ key }) => {
      // A question of the page itself comes before everything that the game shows.
      const isInFront = document.elementFromPoint(innerWidth / 2, innerHeight / 2) === canvas;
      if (key === 'Escape' && isInFront) director.events.emit('escaped');
    });
    // Browsers send mouse events after a touch, which would take the keyboard from a field that was just opened.
    canvas.addEventListener('mousedown', (event) => event.preventDefault());
    canvas.addEventListener('contextmenu', (event) => event.preventDefault());
    canvas.addEventListener(
      'wheel',
      (event) => {
        event.preventDefault();
        const { x, y } = at(event);
        const line = event.deltaMode ? 30 : 1;
        touchInput.wheel(x, y, event.deltaY * line, event.deltaX * line);
      },
      { passive: false },
    );
    addEventListener('blur', () => touchInput.cancelAll());
    document.addEventListener('visibilitychange', () => {
      if (document.hidden) touchInput.cancelAll();
      this.lastTime = 0;
    });
    addEventListener('resize', () => this.fit());
    canvas.addEventListener('webglcontextlost', () => director.events.emit('lost'));
    canvas.addEventListener('webglcontextrestored', () => {
      // Pixi has forgotten what lies in the card's first 16 places for pictures, but takes those in further ones for there.
      this.renderer.texture.resetState();
      director.events.emit('restored');
    });
  }
}
