import { ImageSource, TextureSource } from 'pixi.js';
import { download, persist } from './download';
import { noteFailure, noteSuccess } from './line';
import type { Manifest, TextureEntry } from './Manifest';
import { listOf } from './release';

/** The source of the bundles' files: a server in the page, or stand-ins in tests. */
export interface FileSource {
  manifest(bundle: string): Promise<Manifest>;
  json(bundle: string, file: string): Promise<unknown>;
  /** A picture, or the one that stands in a part of a file. */
  page(bundle: string, file: string, resolution: number, part?: TextureEntry['part']): Promise<TextureSource>;
  /** Makes a font known to the browser. */
  font(bundle: string, file: string, family: string, weight: number): Promise<void>;
  bytes<Content>(bundle: string, file: string, read: (content: ArrayBuffer) => Promise<Content>): Promise<Content>;
  url(bundle: string, file: string): string;
}

/** Makes a few attempts at a file that this page can't do without. */
async function insistOn<Content>(url: string, attempt: (tries: number) => Promise<Content>): Promise<Content> {
  try {
    const content = await persist(attempt);
    noteSuccess(url);
    return content;
  } catch (error) {
    void noteFailure(url);
    throw error;
  }
}

/**
 * Fetches a file whose name tells what is in it. What the browser has kept is good for ever, whatever the server says
 * about it; only a copy that could not be read is fetched anew.
 */
const downloadKept = (url: string, tries: number): Promise<Blob> =>
  download(url, undefined, { cache: tries === 1 ? 'force-cache' : 'reload' });

const fetchKept = <Content>(url: string, read: (file: Blob) => Content | Promise<Content>): Promise<Content> =>
  insistOn(url, async (tries) => read(await downloadKept(url, tries)));

async function pageOf(file: Blob, label: string, resolution: number): Promise<TextureSource> {
  const resource = await createImageBitmap(file);
  return new ImageSource({ resource, resolution, label, autoGenerateMipmaps: false });
}

/** A picture from any address, as a page of its own. */
export const loadPage = (url: string, resolution: number): Promise<TextureSource> =>
  persist(async (tries) => {
    const cache = tries === 1 ? 'default' : 'reload';
    return pageOf(await download(url, undefined, { cache }), url, resolution);
  });

const parse = async (file: Blob): Promise<unknown> => JSON.parse(await file.text());

/** The files beside the page, under `assets/`. They carry a hash in their names; the lists do so in a release. */
export class ServerFiles implements FileSource {
  /** The shared file of which a part was wanted last: the other parts are wanted soon. */
  private shared: { url: string; content: Promise<Blob> } | undefined;

  constructor(private readonly root = 'assets') {}

  url(bundle: string, file: string): string {
    return `${this.root}/${bundle}/${file}`;
  }
  manifest(bundle: string): Promise<Manifest> {
    const { file, isLasting } = listOf(bundle);
    const url = this.url(bundle, file);
    if (isLasting) return fetchKept(url, parse) as Promise<Manifest>;
    // Only the server knows whether there is a newer list.
    return persist(async () => (await parse(await download(url, undefined, { cache: 'no-cache' }))) as Manifest);
  }
  json(bundle: string, file: string): Promise<unknown> {
    return fetchKept(this.url(bundle, file), parse);
  }
  async page(bundle: string, file: string, resolution: number, part?: TextureEntry['part']): Promise<TextureSource> {
    const url = this.url(bundle, file);
    if (part) return this.pageOfPart(url, part, resolution);
    return fetchKept(url, (picture) => pageOf(picture, url, resolution));
  }
  bytes<Content>(bundle: string, file: string, read: (content: ArrayBuffer) => Promise<Content>): Promise<Content> {
    return fetchKept(this.url(bundle, file), async (content) => read(await content.arrayBuffer()));
  }
  font(bundle: string, file: string, family: string, weight: number): Promise<void> {
    return fetchKept(this.url(bundle, file), async (content) => {
      const face = new FontFace(family, await content.arrayBuffer(), { weight: String(weight) });
      document.fonts.add(await face.load());
    });
  }

  private pageOfPart(url: string, [from, to]: [number, number], resolution: number): Promise<TextureSource> {
    let used: typeof this.shared;
    return insistOn(url, async (tries) => {
      // A part that can't be read has the shared file fetched anew, unless another part has already done so.
      if (this.shared?.url !== url || this.shared === used) this.shared = { url, content: downloadKept(url, tries) };
      used = this.shared;
      return pageOf((await used.content).slice(from, to), url, resolution);
    });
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
  async bytes<Content>(
    _bundle: string,
    file: string,
    read: (content: ArrayBuffer) => Promise<Content>,
  ): Promise<Content> {
    if (this.missing.has(file)) throw new Error(`no file ${file}`);
    return read(new ArrayBuffer(0));
  }
  async font(): Promise<void> {}
}
