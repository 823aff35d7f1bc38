/** The values with which the browser draws letters. */
export interface Font {
  family: string;
  size: number;
  bold: boolean;
}

/** The font of all labels that name none, and what stands behind every font for letters that it lacks. */
export const fontDefaults = {
  family: 'sans-serif',
  fallback: 'sans-serif',
  /** Fonts that the game knows by their part, such as that of all titles, with the family that plays it now. */
  roles: {} as Record<string, string>,
};

/** How often fonts have arrived. */
let arrivals = 0;

export function familiesOf(font: Pick<Font, 'family'>): string {
  const names = [fontDefaults.roles[font.family] || font.family, fontDefaults.family];
  const own = [...new Set(names)].filter((name) => name && name !== 'sans-serif').map((name) => `"${name}", `);
  // The last name belongs to no font. It makes Pixi draw words again that it has drawn before a font arrived.
  return `${own.join('')}${fontDefaults.fallback}, "arrival ${arrivals}"`;
}

const MEASURES_KEPT = 4000;
const widths = new Map<string, number>();
let context: CanvasRenderingContext2D | null | undefined;

/** Has to be called when a font arrives: texts were measured in another one until then. */
export function forgetMeasures(): void {
  arrivals++;
  widths.clear();
}

/**
 * The width of a line of text. Without a page it is estimated: a full square for Chinese signs, about half for letters.
 */
export function measureText(text: string, font: Font): number {
  if (!text) return 0;
  const key = `${font.family}|${font.size}|${font.bold}|${text}`;
  const known = widths.get(key);
  if (known !== undefined) return known;
  if (widths.size > MEASURES_KEPT) widths.clear();
  const width = measure(text, font);
  widths.set(key, width);
  return width;
}

function measure(text: string, font: Font): number {
  if (context === undefined) {
    context = typeof document === 'undefined' ? null : document.createElement('canvas').getContext('2d');
  }
  if (!context) {
    let units = 0;
    for (const sign of text) units += isWide(sign) ? 1 : 0.55;
    return units * font.size;
  }
  context.font = `${font.bold ? 'bold ' : ''}${font.size}px ${familiesOf(font)}`;
  return context.measureText(text).width;
}

/** Chinese, Japanese and Korean signs and their punctuation fill a whole square. */
export function isWide(sign: string): boolean {
  const code = sign.codePointAt(0) ?? 0;
  return (code >= 0x1100 && code <= 0x11ff) || (code >= 0x2e80 && code <= 0xffef) || code > 0x1f000;
}
