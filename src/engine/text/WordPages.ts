import {
  CanvasTextGenerator,
  type CanvasTextOptions,
  Rectangle,
  type TextStyle,
  Texture,
  TextureSource,
  type WebGLRenderer,
} from 'pixi.js';
import { PageRows, type Place } from './PageRows';

/** Pixels. */
const PAGE = 1024;
/** Free pixels on each side of words, which keep neighbouring and former words from showing at their edge. */
const MARGIN = 1;

interface Page {
  source: TextureSource;
  rows: PageRows;
}

interface Spot {
  page: Page;
  place: Place;
}

/** Draws texts on shared pages, so that all of them are drawn in one go; by itself Pixi gives a page to each. */
export class WordPages {
  private readonly pages = new Set<Page>();
  private readonly spots = new Map<Texture, Spot>();

  private constructor(private readonly renderer: WebGLRenderer) {}

  /** Makes a renderer draw its texts this way. */
  static use(renderer: WebGLRenderer): void {
    // Older cards can't copy a part of a canvas.
    if (renderer.context.webGLVersion < 2) return;
    const pages = new WordPages(renderer);
    const { canvasText } = renderer;
    const writeAlone = canvasText.getTexture.bind(canvasText);
    const eraseAlone = canvasText.returnTexture.bind(canvasText);
    Object.assign(canvasText, {
      getTexture: (words: CanvasTextOptions) => pages.write(words) ?? writeAlone(words),
      returnTexture: (texture: Texture) => pages.erase(texture) || eraseAlone(texture),
    });
  }

  /** Null when no page is large enough. */
  private write({ text, style, resolution = this.renderer.resolution }: CanvasTextOptions): Texture | null {
    const written = CanvasTextGenerator.getCanvasAndContext({
      text: String(text),
      style: style as TextStyle,
      resolution,
    });
    const { width, height } = written.frame;
    const spot = this.find(width + 2 * MARGIN, height + 2 * MARGIN);
    if (spot) this.copy(written.canvasAndContext.canvas as unknown as HTMLCanvasElement, spot, width, height);
    CanvasTextGenerator.returnCanvasAndContext(written.canvasAndContext);
    if (!spot) return null;
    const texture = new Texture({
      source: spot.page.source,
      frame: new Rectangle(spot.place.x + MARGIN, spot.place.y + MARGIN, width, height),
      orig: new Rectangle(0, 0, width / resolution, height / resolution),
    });
    this.spots.set(texture, spot);
    return texture;
  }

  /** Frees the place of words; false for words that have a page of their own. */
  private erase(texture: Texture): boolean {
    const spot = this.spots.get(texture);
    if (!spot) return false;
    this.spots.delete(texture);
    texture.destroy();
    const { page, place } = spot;
    page.rows.giveBack(place);
    if (page.rows.isEmpty) {
      this.pages.delete(page);
      page.source.destroy();
    }
    return true;
  }

  private find(width: number, height: number): Spot | null {
    for (const page of this.pages) {
      const place = page.rows.take(width, height);
      if (place) return { page, place };
    }
    const rows = new PageRows(PAGE);
    const place = rows.take(width, height);
    if (!place) return null;
    const page = { rows, source: new TextureSource({ width: PAGE, height: PAGE, label: 'words' }) };
    this.pages.add(page);
    return { page, place };
  }

  /** Copies words to their place, over the rest of former ones. */
  private copy(words: HTMLCanvasElement, { page, place }: Spot, width: number, height: number): void {
    const gl = this.renderer.gl as WebGL2RenderingContext;
    // The texture that is bound may be the last one of the last frame instead of this page.
    this.renderer.texture.unbind(page.source);
    this.renderer.texture.bindSource(page.source, 0);
    const { x, y } = place;
    const blank = new Uint8Array(place.width * place.height * 4);
    gl.texSubImage2D(gl.TEXTURE_2D, 0, x, y, place.width, place.height, gl.RGBA, gl.UNSIGNED_BYTE, blank);
    const wasPremultiplied = gl.getParameter(gl.UNPACK_PREMULTIPLY_ALPHA_WEBGL) as boolean;
    gl.pixelStorei(gl.UNPACK_PREMULTIPLY_ALPHA_WEBGL, true);
    gl.texSubImage2D(gl.TEXTURE_2D, 0, x + MARGIN, y + MARGIN, width, height, gl.RGBA, gl.UNSIGNED_BYTE, words);
    gl.pixelStorei(gl.UNPACK_PREMULTIPLY_ALPHA_WEBGL, wasPremultiplied);
  }
}
