/*
 * Packs pictures made in memory into the atlases and looks at which page each one is drawn from
 * afterwards. The grid is tried alone, in cells; the other tests go through the one shared
 * manager, whose atlases are emptied before each test so that places and refusals don't carry
 * over.
 */
import { SpriteFrame } from '@engine';
import { TextureSource } from 'pixi.js';
import { beforeEach, expect, it, vi } from 'vitest';
import { AtlasGrid } from './AtlasGrid';
import { DynamicAtlasManager as atlases } from './DynamicAtlasManager';

/**
 * Each call makes a new texture source, so two pictures of the same size still count as two pages
 * and get two places.
 */
const picture = (width: number, height: number) =>
  SpriteFrame.fromTexture('picture', new TextureSource({ width, height }), {
    kind: 'texture',
    file: '',
    resolution: 1,
    width,
    height,
  });

beforeEach(() => {
  atlases.resetAll();
  // The spy also forgets earlier calls, as a later test counts the messages exactly.
  vi.spyOn(console, 'debug').mockReset();
});

it('finds the first free block, from the top and from the left', () => {
  const grid = new AtlasGrid(8, 4);
  expect(grid.addRect(7, 2)).toEqual({ x: 0, y: 0 });
  // Rows 0 and 1 have one free cell left, too few for a width of 2, so the search goes on to row
  // 2.
  expect(grid.addRect(2, 1)).toEqual({ x: 0, y: 2 });
  expect(grid.addRect(1, 4)).toEqual({ x: 7, y: 0 });
  expect(grid.addRect(5, 2)).toEqual({ x: 2, y: 2 });
  expect(grid.addRect(3, 1)).toBeNull();
  expect(grid.addRect(2, 1)).toEqual({ x: 0, y: 3 });
});

it('takes pictures of 9 to 1024 pixels, each once until it is emptied', () => {
  const accepts = (width: number, height: number) => atlases.insertFrame('Hero', picture(width, height)) !== null;
  expect([accepts(1024, 1024), accepts(1025, 10), accepts(8, 100), accepts(9, 9)]).toEqual([true, false, false, true]);
  const frame = picture(100, 30);
  expect(atlases.insertFrame('Hero', frame)).toBe(frame);
  // A frame that lies in one atlas is turned down by all of them until it is taken out.
  expect(atlases.insertFrame('mainMap1', frame)).toBeNull();
  atlases.resetAll();
  expect(atlases.insertFrame('mainMap1', frame)).toBe(frame);
});

it('draws small pictures side by side from one page, and each from its own when the page is gone', () => {
  const frames = [picture(100, 30), picture(100, 30)];
  const own = frames.map(({ texture }) => texture.source);
  for (const frame of frames) atlases.insertFrame('Hero', frame);
  expect(new Set(frames.map(({ texture }) => texture.source)).size).toBe(1);
  // A width of 100 takes ceil(102 / 16) = 7 cells, so the second picture starts at 7 * 16 + 2 =
  // 114.
  expect(frames.map(({ texture: { frame } }) => [frame.x, frame.y, frame.width, frame.height])).toEqual([
    [2, 2, 100, 30],
    [114, 2, 100, 30],
  ]);
  atlases.resetAll();
  expect(frames.map(({ texture }) => texture.source)).toEqual(own);
});

it('goes on in the second atlas when the first is full, and accepts what fits in neither', () => {
  const large = () => picture(1000, 1000);
  // A side of 1000 takes 63 of the 128 cells, so two by two fill the page.
  for (let count = 0; count < 4; count++) atlases.insertFrame('mainMap1', large());
  const next = large();
  expect(atlases.insertFrameImmediate('mainMap1', next)).toBe(false);
  // The second refusal is remembered by the atlas and logs nothing, hence the single message
  // below.
  expect(atlases.insertFrameImmediate('mainMap1', next)).toBe(false);
  expect(console.debug).toHaveBeenCalledExactlyOnceWith('no space for Texture', next.page.label);
  expect(atlases.insertFrame('mainMap1', next, 'mainMap3')).toBe(next);
  expect(atlases.insertFrame('mainMap2', next)).toBeNull();
  const unplaced = large();
  expect(atlases.insertFrame('mainMap1', unplaced)).toBe(unplaced);
  // The frame came back above without lying in any atlas, so another one can still take it.
  expect(atlases.insertFrame('mainMap2', unplaced)).toBe(unplaced);
});

it('takes a picture out with those of its page, and leaves the others', () => {
  const [one, other] = [picture(100, 30), picture(100, 30)];
  expect(atlases.insertAtlas('Hero', { one, other })).toEqual({ one, other });
  expect(atlases.insertAtlas('Hero', { small: picture(5, 5) })).toBeNull();
  const shared = other.texture.source;
  atlases.deleteFromDynamicAtlas(one);
  expect([one.texture.source, other.texture.source]).toEqual([one.page, shared]);
  expect(atlases.insertFrame('mainMap1', one)).toBe(one);
  atlases.reset('mainMap1');
  expect(one.texture.source).toBe(one.page);
  expect(other.texture.source).toBe(shared);
});
