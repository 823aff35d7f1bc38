/*
 * Compares whole lists of lines or parts, so that a break which moves by one sign fails. The
 * phrase cutter and the remembered parts belong to the layout module, so a case that sets a cutter
 * must take it away again.
 */
import { expect, it } from 'vitest';
import { breakable, breakPhrasesWith, layOutEvenly, layOutFromEdge, layOutText, type TextLook } from './layout';

const look: TextLook = { size: 20, color: '#000', family: '', bold: true };
const read = (set: typeof layOutText, text: string, width: number) =>
  set([{ text, look }], width).map(({ segments }) => segments.map((segment) => segment.text).join(''));

// Nine signs of 20 px need 180, more than 170. A pause parts two lines only when the shorter is at
// least 0.55 of the other: 120 / 160 is 0.75, but behind "来，" 220 would remain for a width of 200.
it.each([
  ['把面馆交给一位大侠', 170, ['把面馆交给一位', '大侠'], ['把面馆交给', '一位大侠']],
  ['客栈重新开张', 170, ['客栈重新开张'], ['客栈重新开张']],
  ['一二\n三', 170, ['一二', '三'], ['一二', '三']],
  ['骰子掷一下，点数落在范围里。', 200, ['骰子掷一下，点数落在', '范围里。'], ['骰子掷一下，', '点数落在范围里。']],
  ['烏が！　髪の毛だよ', 140, ['烏が！', '髪の毛だよ'], ['烏が！', '髪の毛だよ']],
  ['来，点数落在指针的范围里。', 200, ['来，点数落在指针的', '范围里。'], ['来，点数落在', '指针的范围里。']],
])('parts "%s" near its middle, and where it pauses', (text, width, plain, even) => {
  expect(read(layOutText, text, width)).toEqual(plain);
  expect(read(layOutEvenly, text, width)).toEqual(even);
});

// A last line below a quarter of 300, which is 75, narrows the lines above it. "天天看守" is 80 wide
// and stays; "好" is a paragraph of its own.
it.each([
  ['把面馆交给一位大侠以后不用再看守', ['把面馆交给一位大侠以后', '不用再看守']],
  ['把面馆交给一位大侠以后不用再天天看守', ['把面馆交给一位大侠以后不用再', '天天看守']],
  ['把面馆交给一位大侠以后不用再看守\n好', ['把面馆交给一位大侠以后', '不用再看守', '好']],
])('begins "%s" at an edge, and ends with more than a word', (text, lines) => {
  expect(read(layOutFromEdge, text, 300)).toEqual(lines);
});

it.each([
  ['薬草園を開けなおす', ['薬草園を', '開けなおす']],
  ['【内功】の建物だけを任せられます', ['【内功】の', '建物だけを', '任せられます']],
  ['先に、茶館をLv.32に', ['先に、', '茶館を', 'Lv.32に']],
  ['お楽しみが別のものに入れ替わります', ['お楽しみが', '別のものに', '入れ替わります']],
  ['生命值不會在戰鬥之間恢復。', ['生命值', '不會', '在戰鬥', '之間', '恢復。']],
  ['就拿哪一格的獎勵，再等10分鐘', ['就拿', '哪一格的', '獎勵，', '再等', '10分鐘']],
  ['有兩排身高線。', ['有', '兩排', '身高線。']],
  ['烏が動いた！　髪の毛だ', ['烏が', '動いた！　', '髪の毛だ']],
  ['握手はご遠慮ください', ['握手はご遠慮ください']],
  ['……あ、もう青い', ['……あ、', 'もう', '青い']],
  ['십 년째 손님은 마흔 개나 안 샀어요.', ['십 년째 ', '손님은 ', '마흔 개나 ', '안 샀어요.']],
  ['집 3 채와 귀한 열쇠', ['집 ', '3 채와 ', '귀한 ', '열쇠']],
  ['「……我在這裡」', ['「……我在', '這裡」']],
])('breaks "%s" between words', (text, phrases) => {
  expect(breakable(text)).toEqual(phrases);
});

it('breaks Japanese as its phrase cutter does, but never leaves a polite beginning behind', () => {
  const text = '受け取ったご注文の品は';
  expect(breakable(text)).toEqual(['受け', '取ったご注文の', '品は']);
  // Setting a cutter also forgets the parts found above. Its start at "ご" doesn't count because
  // "た" is no particle, nor the one behind "ご", which is polite.
  breakPhrasesWith(() => ['受け取った', 'ご', '注文の', '品は']);
  expect(breakable(text)).toEqual(['受け取ったご注文の', '品は']);
  breakPhrasesWith();
});

it('keeps a number in another colour with the words round it', () => {
  const red = { ...look, color: '#f00' };
  const spans = [
    { text: '英雄等级将被重置为', look },
    { text: '1', look: red },
    { text: '级，并返还英雄令', look },
  ];
  // "1级，" is one part of 51, and 180 + 51 is beyond 200, so the number moves down with its word.
  const lines = layOutText(spans, 200).map(({ segments }) => segments.map(({ text }) => text));
  expect(lines).toEqual([['英雄等级将被重置为'], ['1', '级，并返还英雄令']]);
});
