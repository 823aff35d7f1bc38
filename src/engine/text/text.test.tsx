import { Label, Rich, RichText, Text } from '@engine';
import { expect, it } from 'vitest';

it.each([
  ['one long line', <Text width={100} height={40} text="Reopen the teahouse" size={30} />],
  ['letters of their own size', <Rich width={100} height={60} text="<size=60>Lan</size> <size=30>the keeper</c>" />],
  ['a word that is longer than the line', <Text width={60} height={30} text="Unverzeihlich" size={30} />],
  ['Chinese', <Text width={100} height={50} text="重新开张的老茶馆正在招人" size={30} />],
])('shrinks to its place: %s', (_name, node) => {
  const label = (node.getComponent(Label) ?? node.getComponent(RichText))!;
  expect(label.textWidth).toBeLessThanOrEqual(node.width + 0.5);
  expect(label.textWidth).toBeGreaterThan(node.width * 0.5);
});
