import { ImageSource, TextureSource } from 'pixi.js';
import type { Manifest } from './Manifest';

/** Where the files of the bundles come from: a server in the page, thin air in tests. */
export interface FileSource {
  manifest(bundle: string): Promise<Manifest>;
  json(bundle: string, file: string): Promise<unknown>;
  page(bundle: string, file: string, resolution: number): Promise<TextureSource>;
  /** Makes a font known to the browser. */
  font(bundle: string, file: string, family: string, weight: number): Promise<void>;
  bytes(bundle: string, file: string): Promise<ArrayBuffer>;
  url(bundle: string, file: string): string;
}

/** Fetches a file, again after a short pause when the line fails. */
async function fetchFile(url: string, retries = 2): Promise<Response> {
  for (let attempt = 0; ; attempt++) {
    try {
      const response = await fetch(url);
      if (response.ok) return response;
      throw new Error(`${response.status} for ${url}`);
    } catch (error) {
      if (attempt >= retries) throw error;
      await new Promise((done) => setTimeout(done, 300 * (attempt + 1)));
    }
  }
}

/** A picture from any address, as a page of its own. */
export async function loadPage(url: string, resolution: number): Promise<TextureSource> {
  const blob = await (await fetchFile(url)).blob();
  const bitmap = await createImageBitmap(blob);
  return new ImageSource({ resource: bitmap, resolution, label: url, autoGenerateMipmaps: false });
}

/** The files beside the page, under `assets/`. */
export class ServerFiles implements FileSource {
  constructor(private readonly root = 'assets') {}

  url(bundle: string, file: string): string {
    return `${this.root}/${bundle}/${file}`;
  }
  async manifest(bundle: string): Promise<Manifest> {
    return (await fetchFile(this.url(bundle, 'manifest.json'))).json();
  }
  async json(bundle: string, file: string): Promise<unknown> {
    return (await fetchFile(this.url(bundle, file))).json();
  }
  page(bundle: string, file: string, resolution: number): Promise<TextureSource> {
    return loadPage(this.url(bundle, file), resolution);
  }
  async bytes(bundle: string, file: string): Promise<ArrayBuffer> {
    return (await fetchFile(this.url(bundle, file))).arrayBuffer();
  }
  async font(bundle: string, file: string, family: string, weight: number): Promise<void> {
    const face = new FontFace(family, `url("${this.url(bundle, file)}")`, { weight: String(weight) });
    document.fonts.add(await face.load());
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
