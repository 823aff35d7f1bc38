import { ImageSource, TextureSource } from 'pixi.js';
import { download, persist } from './download';
import type { Manifest, TextureEntry } from './Manifest';

/** Where the files of the bundles come from: a server in the page, thin air in tests. */
export interface FileSource {
  manifest(bundle: string): Promise<Manifest>;
  json(bundle: string, file: string): Promise<unknown>;
  /** A picture, or the one that stands in a part of a file. */
  page(bundle: string, file: string, resolution: number, part?: TextureEntry['part']): Promise<TextureSource>;
  /** Makes a font known to the browser. */
  font(bundle: string, file: string, family: string, weight: number): Promise<void>;
  bytes(bundle: string, file: string): Promise<ArrayBuffer>;
  url(bundle: string, file: string): string;
}

const fetchFile = (url: string): Promise<Blob> => persist(() => download(url));

/** A picture from any address, as a page of its own. */
export async function loadPage(url: string, resolution: number, file = fetchFile(url)): Promise<TextureSource> {
  const bitmap = await createImageBitmap(await file);
  return new ImageSource({ resource: bitmap, resolution, label: url, autoGenerateMipmaps: false });
}

/** The files beside the page, under `assets/`. */
export class ServerFiles implements FileSource {
  /** The shared file of which a part was wanted last: the other parts are wanted soon. */
  private shared: { url: string; content: Promise<Blob> } | undefined;

  constructor(private readonly root = 'assets') {}

  url(bundle: string, file: string): string {
    return `${this.root}/${bundle}/${file}`;
  }
  manifest(bundle: string): Promise<Manifest> {
    return this.json(bundle, 'manifest.json') as Promise<Manifest>;
  }
  async json(bundle: string, file: string): Promise<unknown> {
    return JSON.parse(await (await fetchFile(this.url(bundle, file))).text());
  }
  page(bundle: string, file: string, resolution: number, part?: TextureEntry['part']): Promise<TextureSource> {
    const url = this.url(bundle, file);
    return loadPage(url, resolution, part && this.partOf(url, part));
  }
  async bytes(bundle: string, file: string): Promise<ArrayBuffer> {
    return (await fetchFile(this.url(bundle, file))).arrayBuffer();
  }
  async font(bundle: string, file: string, family: string, weight: number): Promise<void> {
    const face = new FontFace(family, await this.bytes(bundle, file), { weight: String(weight) });
    document.fonts.add(await face.load());
  }

  private async partOf(url: string, [from, to]: [number, number]): Promise<Blob> {
    if (this.shared?.url !== url) this.shared = { url, content: fetchFile(url) };
    const { shared } = this;
    try {
      return (await shared.content).slice(from, to);
    } catch (error) {
      // The next one who wants a part tries again.
      if (this.shared === shared) this.shared = undefined;
      throw error;
    }
  }
}

/**
 * Answers for every file without having any: pictures are blank, tables come from the test. `missing` names what has to
 * fail.
 */
export class StandInFiles implements FileSource {
  readonly missing = new Set<string>();

  constructor(
    private readonly manifests: Record<string, Manifest> = {},
    private readonly tables: Record<string, unknown> = {},
  ) {}

  url(bundle: string, file: string): string {
    return `${bundle}/${file}`;
  }
  async manifest(bundle: string): Promise<Manifest> {
    if (this.missing.has(bundle)) throw new Error(`no bundle ${bundle}`);
    return this.manifests[bundle] ?? {};
  }
  async json(_bundle: string, file: string): Promise<unknown> {
    if (this.missing.has(file) || !(file in this.tables)) throw new Error(`no file ${file}`);
    return this.tables[file];
  }
  async page(_bundle: string, file: string, resolution: number): Promise<TextureSource> {
    if (this.missing.has(file)) throw new Error(`no file ${file}`);
    return new TextureSource({ width: 2048, height: 2048, resolution, label: file });
  }
  async bytes(_bundle: string, file: string): Promise<ArrayBuffer> {
    if (this.missing.has(file)) throw new Error(`no file ${file}`);
    return new ArrayBuffer(0);
  }
  async font(): Promise<void> {}
}
