/**
 * The engine leans on insides of PixiJS, which may change with any version of it: package.json names one, and after an
 * update this list tells what is missing and who needs it.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { Batcher, CanvasTextMetrics, CanvasTextSystem, Container, GlTextureSystem, TextureSource } from 'pixi.js';
import { expect, it } from 'vitest';
import manifest from '../../package.json';
import { Collage } from './render/Collage';

const engine = fileURLToPath(new URL('.', import.meta.url));

/**
 * Each probe looks for its name as cheaply as it can: on a prototype, on a fresh object, or in the
 * source text of a method where the field is only assigned while batching.
 */
const INSIDES: [name: string, user: string, isThere: () => boolean][] = [
  ['_gcLastUsed', 'view/GraphicsMemory.ts', () => new TextureSource()._gcLastUsed === -1],
  ['managedTextures', 'view/GraphicsMemory.ts', () => 'managedTextures' in GlTextureSystem.prototype],
  ['resetState', 'view/PageScreen.ts', () => 'resetState' in GlTextureSystem.prototype],
  ['_activeTextures', 'view/PageScreen.ts', () => '_activeTextures' in new CanvasTextSystem({} as never)],
  ['__canvas', 'view/PageScreen.ts', isMeasuredOnOurs],
  ['getTexture', 'text/WordPages.ts', () => 'getTexture' in CanvasTextSystem.prototype],
  ['returnTexture', 'text/WordPages.ts', () => 'returnTexture' in CanvasTextSystem.prototype],
  ['parentRenderGroup', 'puppet/Puppet.ts', () => new Container().parentRenderGroup === null],
  ['_batcher', 'render/Collage.ts', tellsItsBatcher],
  ['_batch', 'render/Collage.ts', () => /\._batch = /.test(String(Batcher.prototype.break))],
  ['checkAndUpdateTexture', 'render/Collage.ts', () => 'checkAndUpdateTexture' in Batcher.prototype],
];

/** Pixi measures words on the canvas that it is given. */
function isMeasuredOnOurs(): boolean {
  // An empty object will do, as only its identity is compared. It is deleted again because the
  // class is shared and could not measure words on it.
  const ours = {};
  Object.assign(CanvasTextMetrics, { __canvas: ours });
  const measuring = Reflect.get(CanvasTextMetrics, '_canvas');
  Reflect.deleteProperty(CanvasTextMetrics, '__canvas');
  return measuring === ours;
}

function tellsItsBatcher(): boolean {
  const piece = new Collage().addPiece();
  // Holds just the two fields that add needs here, so no renderer has to be made.
  const batcher = { _elements: [], elementSize: 0 } as unknown as Batcher;
  Batcher.prototype.add.call(batcher, piece);
  return piece._batcher === batcher;
}

it.each(INSIDES)('PixiJS still has "%s", which %s needs', (name, user, isThere) => {
  // A row whose file no longer mentions the name fails as well, so the list cannot keep entries
  // that nobody needs.
  expect(readFileSync(engine + user, 'utf8')).toContain(name);
  expect(isThere()).toBe(true);
});

it('the list is whole, and the version exact', () => {
  const files = readdirSync(engine, { recursive: true, encoding: 'utf8' }).filter((file) =>
    /(?<!test)\.tsx?$/.test(file),
  );
  // Finds names with one leading underscore that are read from something other than this:
  // piece._batcher counts, this._batcher does not. Names without the underscore, such as
  // getTexture, are not found here and have to be listed by hand.
  const used = files.flatMap(
    (file) => readFileSync(engine + file, 'utf8').match(/(?<=\w(?<!\bthis)\??\.)_[a-z]\w+/gi) ?? [],
  );
  const named = INSIDES.map(([name]) => name);
  expect([...new Set(used)].filter((name) => !named.includes(name))).toEqual([]);
  // Three plain numbers such as 1.2.3 pass; a range such as ^1.2.3 fails, as it would let the
  // insides change unnoticed.
  expect(manifest.dependencies['pixi.js']).toMatch(/^\d+\.\d+\.\d+$/);
});
