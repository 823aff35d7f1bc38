/*
 * Turns a source into files of the bundle and entries of the manifest. `bake` chooses a way by the
 * kind of source; each way asks the cache, and only a miss makes the crew paint or the source make
 * its content. Cached content goes to `store` on a hit as well as on a miss, and the name that
 * comes back goes into the entry. Whatever shapes a cached result has to show in its key, since a
 * hit is not compared with anything else.
 */
import type {
  AtlasEntry,
  FrameEntry,
  Manifest,
  ManifestEntry,
  PuppetEntry,
  TextureEntry,
} from '@engine/assets/Manifest';
import sharp from 'sharp';
import { restartIds } from '../svg';
import type { Cache } from './Cache';
import type { Crew } from './Crew';
import { letteringFonts } from './lettering';
import { pack } from './pack';
import type { Painting, PaintOrder } from './painter';
import type { AtlasSource, Drawing, FileSource, FolderSource, PuppetSource, Source, TextureSource } from './source';

/** Part of every cache key. Raise it when pictures have to be painted anew although their drawings are the same. */
const EDITION = 3;
/**
 * Atlases and textures that name no resolution use this one. It goes into their keys, so changing
 * it has them painted anew.
 */
const RESOLUTION = 1.5;

/** Writes a file into the bundle. Returns the name under which the game finds it. */
export type Store = (path: string, ending: string, content: Uint8Array) => Promise<string>;

export interface Workshop {
  painters: Crew<PaintOrder, Painting>;
  cache: Cache;
  store: Store;
}

/** Makes the files of a source and returns their entries in the manifest. */
export async function bake(source: Source, workshop: Workshop): Promise<Manifest> {
  switch (source.kind) {
    case 'atlas':
      return { [source.path]: await bakeAtlas(source, workshop) };
    case 'texture':
      return { [source.path]: await bakeTexture(source, workshop) };
    case 'puppet':
      return { [source.path]: await bakePuppet(source, workshop) };
    case 'file':
      return { [splitEnding(source.path)[0]]: await takeFile(source, workshop) };
    case 'folder':
      return bakeFolder(source, workshop);
  }
}

/** Draws with fresh ids, so that the same drawing has the same text in every run. */
function draw(make: () => Drawing): Drawing {
  // Drawings become part of the cache keys as text, so ids that went on counting would turn hits
  // into misses.
  restartIds();
  return make();
}

const orderFor = ({ svg, width, height, bleed = 0 }: Drawing, resolution: number, trim: boolean): PaintOrder => ({
  svg,
  width,
  height,
  resolution,
  trim,
  bleed,
  fontFiles: svg.includes('<text') ? letteringFonts : [],
});

const toJson = (value: unknown): Uint8Array => new TextEncoder().encode(JSON.stringify(value));
/**
 * The type is only asserted, not checked, so callers have to read back what `toJson` wrote for the
 * same key.
 */
const fromJson = <T>(content: Uint8Array): T => JSON.parse(new TextDecoder().decode(content)) as T;

function toWebp(pixels: Uint8Array, width: number, height: number, opaque = false): Promise<Buffer> {
  const picture = sharp(pixels, { raw: { width, height, channels: 4 } });
  return (opaque ? picture.removeAlpha() : picture)
    .webp({ quality: 82, alphaQuality: 82, smartSubsample: true, effort: 5 })
    .toBuffer();
}

/**
 * Readers depend on the order of the numbers. A slice follows as a ninth element; without one the
 * entry has eight.
 */
function frameEntry(painting: Painting, place: { x: number; y: number }, slice: Drawing['slice']): FrameEntry {
  const { width, height, trimLeft, trimTop, fullWidth, fullHeight } = painting;
  const entry: FrameEntry = [place.x, place.y, width, height, trimLeft, trimTop, fullWidth, fullHeight];
  if (slice) entry.push(slice);
  return entry;
}

async function bakeAtlas(
  source: Pick<AtlasSource, 'path' | 'frames' | 'resolution'>,
  { painters, cache, store }: Workshop,
): Promise<AtlasEntry> {
  const resolution = source.resolution ?? RESOLUTION;
  const drawings = Object.entries(source.frames).map(([name, make]) => [name, draw(make)] as const);
  // The names are in the key too, so renaming a frame makes a new page and a new table.
  const key = JSON.stringify([EDITION, 'atlas', resolution, drawings]);
  let frames: Record<string, FrameEntry> = {};
  const page = await cache.get(`${key} page`, async () => {
    // A picture that goes by several names lies on the page once.
    const different = [...new Map(drawings.map(([, drawing]) => [JSON.stringify(drawing), drawing])).entries()];
    const paintings = await Promise.all(
      different.map(([, drawing]) => painters.do(orderFor(drawing, resolution, drawing.slice === undefined))),
    );
    const { pixels, width, height, places } = pack(paintings);
    // `different`, `paintings` and `places` have the same order, so one index joins a drawing with
    // its picture and its place.
    const entries = new Map(
      different.map(([text, { slice }], index) => [text, frameEntry(paintings[index]!, places[index]!, slice)]),
    );
    // Back from different drawings to names: two names with equal drawings get the same frame.
    frames = Object.fromEntries(drawings.map(([name, drawing]) => [name, entries.get(JSON.stringify(drawing))!]));
    // The table first: a page in the cache always has its table.
    await cache.get(`${key} frames`, async () => toJson(frames));
    return toWebp(pixels, width, height);
  });
  // After a miss this returns the table stored a moment ago, after a hit the one from an earlier
  // run. It can't be worked out from a finished page, so the maker given here only fails. Asking
  // for it also marks it as used, which keeps `tidy` from removing it.
  frames = fromJson(
    await cache.get(`${key} frames`, () => Promise.reject(new Error('the table of its frames is lost'))),
  );
  return { kind: 'atlas', file: await store(source.path, 'webp', page), resolution, frames };
}

async function bakeTexture(source: TextureSource, { painters, cache, store }: Workshop): Promise<TextureEntry> {
  const resolution = source.resolution ?? RESOLUTION;
  const drawing = draw(source.draw);
  const { width, height, slice } = drawing;
  // `opaque` changes the encoded file but not the drawing, so it needs its own place in the key.
  const key = JSON.stringify([EDITION, 'texture', resolution, source.opaque, drawing]);
  const page = await cache.get(key, async () => {
    // Without trimming, since a texture's entry has no fields for trimmed edges.
    const painting = await painters.do(orderFor(drawing, resolution, false));
    return toWebp(painting.pixels, painting.width, painting.height, source.opaque);
  });
  // Width and height are those of the drawing, not the pixel counts of the painting.
  const entry: TextureEntry = {
    kind: 'texture',
    file: await store(source.path, 'webp', page),
    resolution,
    width,
    height,
  };
  return slice ? { ...entry, slice } : entry;
}

async function bakePuppet(source: PuppetSource, workshop: Workshop): Promise<PuppetEntry> {
  const atlas = await bakeAtlas(source, workshop);
  // The atlas page and this data share the path of the source and differ by their endings, `webp`
  // and `json`. The data is made in every run, without the cache.
  return { kind: 'puppet', file: await workshop.store(source.path, 'json', toJson(source.data())), atlas };
}

async function takeFile(source: FileSource, { cache, store }: Workshop): Promise<ManifestEntry> {
  // Everything `make` depends on has to show in `source.key()`; `EDITION` is not part of this key.
  const content = await cache.get(`${source.path} ${source.key()}`, async () => source.make());
  const [path, ending] = splitEnding(source.path);
  // `info` works on the content itself, so it gives its answer for cached files too.
  return describe(path, ending, await store(path, ending, content), content, source.info?.(content));
}

/** Folders with more assets than this get a list of their own, beside the bundle's. */
const FEW = 20;

/** Makes the files of a folder together; each becomes an asset of its own. */
async function bakeFolder(source: FolderSource, { cache, store }: Workshop): Promise<Manifest> {
  const key = `${source.path} ${source.key()}`;
  let files: Promise<Record<string, Uint8Array>> | undefined;
  // Several entries can miss the cache, but `source.make()` runs at most once, because later calls
  // share its promise. It doesn't run at all when the names and every file are cached.
  const make = () => {
    files ??= source.make();
    return files;
  };
  // The names have an entry of their own, because without them a later run could not tell which
  // files to ask for.
  const names = fromJson<string[]>(await cache.get(`${key} names`, async () => toJson(Object.keys(await make()))));
  const contents = new Map<string, Uint8Array>();
  for (const name of names) contents.set(name, await cache.get(`${key} ${name}`, async () => (await make())[name]!));
  const { parts, file: shared } = await storeTogether(source, contents, store);
  const manifest: Manifest = {};
  for (const [name, content] of contents) {
    const [path, ending] = splitEnding(`${source.path}/${name}`);
    const part = parts.get(name);
    // A file with a part lies in the shared file already and is not stored a second time.
    const file = part ? shared : await store(path, ending, content);
    manifest[path] = await describe(path, ending, file, content, part && { part });
  }
  if (names.length <= FEW) return manifest;
  // With 21 names the bundle's manifest gets this one entry, and the others move into the stored
  // list; with 20 they all stay in the manifest.
  return { [source.path]: { kind: 'folder', file: await store(source.path, 'json', toJson(manifest)) } };
}

/** Joins pictures that are always loaded together in one file. `parts` tells where in it each of them is. */
async function storeTogether({ path, together }: FolderSource, contents: Map<string, Uint8Array>, store: Store) {
  const parts = new Map<string, TextureEntry['part']>();
  const files: Uint8Array[] = [];
  let end = 0;
  for (const [name, content] of contents) {
    if (!name.startsWith(`${together}/`)) continue;
    // Start and end in bytes, the end not included: files of 100 and 50 bytes get [0, 100] and
    // [100, 150]. This holds because `files` is joined in the same order.
    parts.set(name, [end, end + content.length]);
    end += content.length;
    files.push(content);
  }
  return { parts, file: files.length > 0 ? await store(`${path}/${together}`, 'bin', Buffer.concat(files)) : '' };
}

/** A path without its ending, which is how the game asks for it, and the ending. */
function splitEnding(file: string): [path: string, ending: string] {
  // The last dot counts, so `a/b.min.json` becomes `a/b.min` and `json`. The path has to have an
  // ending.
  const dot = file.lastIndexOf('.');
  return [file.slice(0, dot), file.slice(dot + 1)];
}

/**
 * Chooses the kind of entry by the ending alone. `info` is spread last, so its fields win over
 * those worked out here.
 */
async function describe(
  path: string,
  ending: string,
  file: string,
  content: Uint8Array,
  info: Record<string, unknown> = {},
): Promise<ManifestEntry> {
  switch (ending) {
    case 'json':
      return { kind: 'json', file, ...info };
    case 'mp3':
    case 'ogg':
    case 'm4a':
    case 'wav':
      return { kind: 'sound', file, ...info };
    case 'woff2':
      return { kind: 'font', file, family: path.slice(path.lastIndexOf('/') + 1), ...info };
    case 'webp':
    case 'png':
    case 'jpg': {
      const { width, height } = await sharp(content).metadata();
      const resolution = Number(info.resolution ?? 1);
      // Pixels are turned into the size at resolution 1: a picture 300 pixels wide with resolution
      // 1.5 gets the width 200.
      return { kind: 'texture', file, width: width / resolution, height: height / resolution, resolution, ...info };
    }
    default:
      throw new Error(`nobody knows what to do with a file of the kind "${ending}"`);
  }
}
