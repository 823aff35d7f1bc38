import { expect, it } from 'vitest';
import { layOutEvenly, layOutText, type TextLook } from './layout';

const look: TextLook = { size: 20, color: '#000', family: '', bold: true };
const read = (set: typeof layOutText, text: string, width: number) =>
  set([{ text, look }], width).map(({ segments }) => segments.map((segment) => segment.text).join(''));

it.each([
  ['麺屋を英雄に任せる', 170, ['麺屋を英雄に任せ', 'る'], ['麺屋を英雄', 'に任せる']],
  ['客栈重新开张', 170, ['客栈重新开张'], ['客栈重新开张']],
  ['一二\n三', 170, ['一二', '三'], ['一二', '三']],
])('leaves no sign of "%s" alone', (text, width, plain, even) => {
  expect(read(layOutText, text, width)).toEqual(plain);
  expect(read(layOutEvenly, text, width)).toEqual(even);
});
