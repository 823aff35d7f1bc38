import type { Span, TextLook } from './layout';

const TAG = /<(\/?)([a-z]*)([^<>]*?)(\/?)>/gi;
const KNOWN = new Set(['color', 'size', 'outline', 'br', 'img', 'c', 'b']);

/** The value of an attribute such as `width=3`, with or without quotes. */
function attribute(text: string, name: string): string | undefined {
  return new RegExp(`${name}\\s*=\\s*['"]?([^'"\\s]+)`, 'i').exec(text)?.[1];
}

const withHash = (color: string) => (color.startsWith('#') ? color : `#${color}`);

/**
 * Reads the game's text markup: `<color=#RRGGBB>`, `<size=N>`, `<outline color=… width=N>`, `<b>`, `<br/>` and
 * `<img src='name'/>`. Spans nest; any closing tag, whatever its name, ends the one opened last, and one left open lasts
 * to the end. What is no known tag shows as it is written.
 */
export function parseMarkup(text: string, base: TextLook): Span[] {
  const spans: Span[] = [];
  const looks: TextLook[] = [base];
  const look = () => looks[looks.length - 1];
  const add = (piece: string) => {
    if (piece) spans.push({ text: piece, look: look() });
  };
  let end = 0;
  for (const match of text.matchAll(TAG)) {
    const [whole, slash, name, rest] = match;
    const tag = name.toLowerCase();
    if (!KNOWN.has(tag)) continue;
    const attributes = rest.replaceAll('\u00a0', ' ');
    const value = /^\s*=\s*['"]?([^'"\s]+)/.exec(attributes)?.[1];
    if (!slash && (tag === 'color' || tag === 'size') && value === undefined) continue;
    if (!slash && tag === 'c') continue;
    add(text.slice(end, match.index));
    end = match.index + whole.length;
    if (slash) {
      if (looks.length > 1) looks.pop();
    } else if (tag === 'br') add('\n');
    else if (tag === 'img') spans.push({ text: '', look: look(), image: attribute(attributes, 'src') ?? '' });
    else if (tag === 'color') looks.push({ ...look(), color: withHash(value!) });
    else if (tag === 'size') looks.push({ ...look(), size: Number(value) || look().size });
    else if (tag === 'b') looks.push({ ...look(), bold: true });
    else {
      const outline = {
        color: withHash(attribute(attributes, 'color') ?? '#000000'),
        width: Number(attribute(attributes, 'width') ?? 1),
      };
      looks.push({ ...look(), outline });
    }
  }
  add(text.slice(end));
  return spans;
}

/** Makes a player's or a table's words safe to stand inside marked-up text. */
export function escapeMarkup(text: string): string {
  return text.replaceAll('<', '<\u200b');
}
