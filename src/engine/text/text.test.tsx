/*
 * Builds real nodes and looks at what they draw: the width of the text, the children of the
 * container and their styles. It covers what the components add to the plain layout, which is
 * shrinking to a place, pictures, looks and colours that suit the ground.
 */
import { Label, type Node, Rich, RichText, Text } from '@engine';
import type { AtlasEntry, FrameEntry } from '@engine/assets/Manifest';
import { Atlas } from '@engine/assets/SpriteFrame';
import { type Text as PixiText, Sprite, Texture } from 'pixi.js';
import { expect, it } from 'vitest';

it.each([
  ['one long line', <Text width={100} height={40} text="Reopen the teahouse" size={30} />],
  ['letters of their own size', <Rich width={100} height={60} text="<size=60>Lan</size> <size=30>the keeper</c>" />],
  ['a word that is longer than the line', <Text width={60} height={30} text="Unverzeihlich" size={30} />],
  ['Chinese', <Text width={100} height={50} text="重新开张的老茶馆正在招人" size={30} />],
])('shrinks to its place: %s', (_name, node) => {
  const label = (node.getComponent(Label) ?? node.getComponent(RichText))!;
  expect(label.textWidth).toBeLessThanOrEqual(node.width + 0.5);
  // The lower bound matters as much as the upper one: letters shrunk to almost nothing would fit
  // as well.
  expect(label.textWidth).toBeGreaterThan(node.width * 0.5);
});

it('puts pictures between the words, and takes them away with the text', () => {
  const node = <Rich text="ab<img src='smile'/>cd" size={20} />;
  const pictures = () => node.container.children.filter((child) => child instanceof Sprite).map(({ x }) => x);
  const smile = [0, 0, 1, 1, 0, 0, 1, 1] satisfies FrameEntry;
  const entry: AtlasEntry = { kind: 'atlas', file: '', resolution: 1, frames: { smile } };
  expect(pictures()).toEqual([]);
  // The atlas comes after the text here, and the picture has to appear without the text being set
  // again.
  node.getComponent(RichText)!.imageAtlas = new Atlas('faces', Texture.WHITE.source, entry);
  expect(pictures()).toEqual([0]);
  node.getComponent(RichText)!.text = '';
  expect(pictures()).toEqual([]);
});

// At an estimated 0.55 of 24 px a sign, the 19 signs are about 251 wide. A width of 240 asks for
// only 4% less, 150 for 40%. The last two cases share one place and differ only in how they are
// aligned.
it.each([
  ['there is room for two lines of larger letters', 150, 60, 'center', 2],
  ['two lines would be no larger', 150, 36, 'center', 1],
  ['it is a heading that hardly shrinks', 240, 90, 'center', 1],
  ['it is a paragraph', 240, 90, 'left', 2],
] as const)('breaks a line that is too long when %s', (_case, width, height, align, lines) => {
  const node = <Text width={width} height={height} align={align} text="Reopen: Herb Garden" size={24} />;
  expect(node.container.children).toHaveLength(lines);
});

// All seven signs in one line would allow 106 / 7, about 15 px; with five in the longer line it is
// about 21. "ご" goes down with the word that it makes polite.
it('rather breaks a Japanese phrase between its words than to make it tiny', () => {
  const node = <Text width={106} height={77} text="鍋のごあいさつ" size={23} />;
  expect(node.container.children.map((line) => (line as PixiText).text)).toEqual(['鍋の', 'ごあいさつ']);
});

it('draws equal words in the same look once, and others anew', () => {
  const keyOf = (node: Node) => (node.container.children[0] as PixiText).styleKey;
  const [one, same, red] = ['#111111', '#111111', '#ff0000'].map((ink) => <Text text="Lv.5" size={21} ink={ink} />);
  expect(keyOf(same)).toBe(keyOf(one));
  expect(keyOf(red)).not.toBe(keyOf(one));
  // Both labels had the same key until now, so a new colour for one must not reach the other.
  same.getComponent(Label)!.color = '#ff0000';
  expect([keyOf(same), keyOf(one)]).toEqual([keyOf(red), expect.not.stringMatching(keyOf(red))]);
});

it('darkens colours in a text that are too faint for its paper, but none that has an outline', () => {
  const text =
    '<color=#CF931F>gold</c> <color=#5D480F>brown</c> <outline color=#000000 width=2><color=#ffffff>snow</color></outline>';
  const inks = (node: Node) =>
    node.container.children.map((word) => String((word as PixiText).style.fill).toLowerCase());
  expect(inks(<Rich text={text} />)).toEqual(['#cf931f', '#5d480f', '#ffffff']);
  // Gold is darkened to 0.68 of each channel, so 207 becomes 141, or "8d". Brown has contrast
  // enough, and the white keeps its colour because of its outline.
  expect(inks(<Rich text={text} ground="#f6ecd8" />)).toEqual(['#8d6415', '#5d480f', '#ffffff']);
});
