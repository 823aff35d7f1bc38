/*
 * Parses short marked-up texts and writes each span as one string, its words followed by whatever
 * differs from the base look, so that a case shows at once which look reached which words.
 */
import { expect, it } from 'vitest';
import { escapeMarkup, parseMarkup } from './markup';

const base = { size: 20, color: '#000000', family: '', bold: true };

/** Each piece of text with what differs from the base look. */
const read = (text: string) =>
  parseMarkup(text, base).map(({ text: words, look, image }) => {
    const { size, color, outline } = look;
    const signs = [
      image && `[${image}]`,
      color !== base.color && color,
      size !== base.size && size,
      outline && `${outline.color}/${outline.width}`,
    ];
    return [words, ...signs.filter(Boolean)].join(' ');
  });

// A closing tag ends the look opened last, whatever its name: "</size>" takes the colour from "c"
// and leaves size 32. With nothing open, "</c>" still cuts the text in two. The blank that
// escaping puts behind "<" leaves the tag without a known name.
it.each([
  ['<color=#9F5309>a</c>b', ['a #9F5309', 'b']],
  ['<color=0E8AF5>a</color>', ['a #0E8AF5']],
  ['<color=#727272>grey <color=#ff3c3c>3</c> grey</c>', ['grey  #727272', '3 #ff3c3c', ' grey #727272']],
  [
    '<color=#1C86A9>9</c><color=#5D480F>of <color=#CF931F>Lin<color=#5D480F>!',
    ['9 #1C86A9', 'of  #5D480F', 'Lin #CF931F', '! #5D480F'],
  ],
  ['<size=32>a<color=#fff>b</size>c</c>d', ['a 32', 'b #fff 32', 'c 32', 'd']],
  ['<outline color=5d480f  width=3>a</outline>', ['a #5d480f/3']],
  ['<color\u00a0=#fff>a</c>', ['a #fff']],
  ["x<br/>y<img src='1f929'/>", ['x', '\n', 'y', ' [1f929]']],
  ['a</c>b', ['a', 'b']],
  ['<script>1 < 2</script>', ['<script>1 < 2</script>']],
  [escapeMarkup('<color=red>'), ['<\u200bcolor=red>']],
])('reads "%s"', (text, pieces) => {
  expect(read(text)).toEqual(pieces);
});
