import { type Font, isWide, measureText } from './measure';

export interface Outline {
  color: string;
  width: number;
}

/** How a piece of text looks. */
export interface TextLook extends Font {
  color: string;
  outline?: Outline;
}

/** A piece of text in one look, or a picture between words. */
export interface Span {
  text: string;
  look: TextLook;
  /** The name of a picture that stands here instead of text. */
  image?: string;
}

export interface Segment extends Span {
  /** From the start of the line. */
  x: number;
  width: number;
}

export interface Line {
  segments: Segment[];
  width: number;
  height: number;
}

/** Signs that may not begin a line. */
const CLOSING = '，。、！？；：）」』】》”’…,.!?;:)]}%％·～ー々っゃゅょッャュョぁぃぅぇぉァィゥェォ';
/** Signs that may not end one. */
const OPENING = '（「『【《“‘([{$¥';

/** The narrow blank and the wide one, which stay behind when a line ends. */
const BLANKS = [' ', '\u3000'];

const HIRAGANA = /[ぁ-ゖ]/;
const KANA = /[ぁ-ゖァ-ヺ]/;
/** "お" and "ご" before a word make it polite and never leave it. */
const POLITE_BEGINNING = /(^|[^ぁ-ゖ]|[のにをはがもとでたて])[おご]$/;
/** The small words that end most phrases. */
const PARTICLE = /[はをがにでもの]/;
/** Signs that end a phrase. */
const PAUSE = /[ \u3000、。，！？：…!?:]/;

const WITHOUT_BLANKS = /[぀-ヿ㐀-鿿]/;

/** Splits Chinese and Japanese into words. It is slow to create, so that waits for the first such text. */
let dictionary: Intl.Segmenter | undefined;

/** The words of a text that is written without blanks; old browsers know none. */
function wordsWithoutBlanks(text: string): Intl.SegmentData[] {
  if (!Intl.Segmenter || !WITHOUT_BLANKS.test(text)) return [];
  dictionary ??= new Intl.Segmenter('zh', { granularity: 'word' });
  return Array.from(dictionary.segment(text));
}

/** Texts are measured again and again until they fit. */
const partsKnown = new Map<string, readonly string[]>();
const MOST_KNOWN = 500;

/** Cuts Japanese into its phrases. */
type PhraseCutter = (text: string) => readonly string[];
let cutPhrases: PhraseCutter | undefined;

/** Sets a better cutter for Japanese than the rules here; without one a phrase ends where its hiragana do. */
export function breakPhrasesWith(cutter?: PhraseCutter): void {
  cutPhrases = cutter;
  partsKnown.clear();
}

function startsOf(parts: readonly string[]): Set<number> {
  const starts = new Set<number>();
  let place = 0;
  for (const part of parts) {
    starts.add(place);
    place += part.length;
  }
  return starts;
}

/** Chinese words of one sign that lean on the word before them, and those that lean on the next one. */
const LEANING_BACK = [...'的了着著过過们們里裡值吗嗎呢吧'];
const LEANING_ON = [...'小更最很太又此把被从從在每第这這并並'];
/** A count never leaves what it counts: "3分钟", "17.3K点", "一格". */
const FIGURES = /\d[A-Z]*$/;
const NUMERAL = /[一二两兩三四五六七八九十百千半几幾]$/;
/** Korean writes a blank between a count and what it counts, "십 년", and after "not", "안 와요": no line ends there. */
const KOREAN_LEANING =
  /(^|[ “‘(])([\d.,]+[A-Z]*|(열|스물|서른|마흔|쉰|예순|일흔|여든|아흔)?(한|두|세|네|다섯|여섯|일곱|여덟|아홉)|열|스무|서른|마흔|쉰|예순|일흔|여든|아흔|[일이삼사오육칠팔구]?[십백천]|몇|안|못) $/;
/** So many words of one sign stay together: often they are one that the dictionary doesn't know. */
const MOST_TOGETHER = 3;

/** Where the lines of a Chinese text may begin: with a word that leans on none before it. */
function startsInChinese(text: string): Set<number> {
  const starts = new Set<number>();
  let before = '';
  let together = 0;
  for (const { segment, index } of wordsWithoutBlanks(text)) {
    const isShort = segment.length === 1 && !CLOSING.includes(segment);
    const leans =
      LEANING_BACK.includes(segment) ||
      LEANING_ON.includes(before) ||
      FIGURES.test(before) ||
      (isShort && NUMERAL.test(before)) ||
      (isShort && together > 0 && together < MOST_TOGETHER);
    if (!leans) starts.add(index);
    together = isShort ? 1 + (leans ? together : 0) : 0;
    before = segment;
  }
  return starts;
}

/** Signs without a word, such as "……" or "「……", which belong to what is said next. */
const isSilent = (part: string): boolean => [...part].every((sign) => CLOSING.includes(sign) || OPENING.includes(sign));

/**
 * Cuts a text into the parts between which a line may break: words with their blanks and signs, in Japanese whole
 * phrases.
 */
export function breakable(text: string): readonly string[] {
  const known = partsKnown.get(text);
  if (known) return known;
  const parts: string[] = [];
  const isJapanese = KANA.test(text);
  const wordStarts = isJapanese ? new Set(wordsWithoutBlanks(text).map(({ index }) => index)) : startsInChinese(text);
  const phraseStarts = isJapanese && cutPhrases ? startsOf(cutPhrases(text)) : undefined;
  let joinsNext = false;
  let lastIsWide = false;
  let place = 0;
  for (const sign of text) {
    const wide = isWide(sign) && !isHangul(sign);
    const last = parts.length - 1;
    const isClosing = CLOSING.includes(sign);
    const isWithinWord =
      (wide && (lastIsWide || !isJapanese) && wordStarts.size > 0 && !wordStarts.has(place)) ||
      (isJapanese
        ? !beginsPhrase(sign, parts[last] ?? '', phraseStarts?.has(place))
        : !wide &&
          !lastIsWide &&
          (!parts[last]?.endsWith(' ') || (isHangul(sign) && KOREAN_LEANING.test(parts[last]))));
    const follows = last >= 0 && (joinsNext || isClosing || isWithinWord || isSilent(parts[last]));
    const isBlankAfterWord = BLANKS.includes(sign) && last >= 0;
    if (follows || isBlankAfterWord) parts[last] += sign;
    else parts.push(sign);
    joinsNext = OPENING.includes(sign);
    lastIsWide = wide || (isClosing && lastIsWide);
    place += sign.length;
  }
  const [end] = parts.slice(-1);
  if (parts.length > 1 && isLonely(end)) parts.splice(-2, 2, parts[parts.length - 2] + end);
  if (partsKnown.size >= MOST_KNOWN) partsKnown.clear();
  partsKnown.set(text, parts);
  return parts;
}

/** A part of one sign and its full stop, which would look lost on a line of its own. */
const isLonely = (part: string): boolean => {
  const signs = [...part].filter((sign) => !CLOSING.includes(sign));
  return signs.length === 1 && isWide(signs[0]);
};

/** Japanese has no blanks, but the small words and endings that close a phrase are written in hiragana. */
function beginsPhrase(sign: string, before: string, isKnownStart?: boolean): boolean {
  const last = before.at(-1) ?? '';
  if (PAUSE.test(last)) return true;
  if (isKnownStart === false || !HIRAGANA.test(last) || POLITE_BEGINNING.test(before)) return false;
  return !HIRAGANA.test(sign) || (isKnownStart === true && PARTICLE.test(last));
}

/** Cuts a Japanese phrase that is too long for a line into words; endings and polite beginnings stay with theirs. */
function wordsOf(phrase: string): string[] {
  if (!KANA.test(phrase)) return [phrase];
  const words: string[] = [];
  let joinsNext = false;
  for (const { segment } of wordsWithoutBlanks(phrase)) {
    const isPolite = segment === 'お' || segment === 'ご';
    const isEnding = !isPolite && /^[ぁ-ゖ]$/.test(segment);
    if (words.length && (joinsNext || isEnding || CLOSING.includes(segment[0]))) words[words.length - 1] += segment;
    else words.push(segment);
    joinsNext = isPolite || isSilent(segment);
  }
  return words.length ? words : [phrase];
}

/** Korean breaks between words, as Latin scripts do. */
function isHangul(sign: string): boolean {
  const code = sign.codePointAt(0) ?? 0;
  return code >= 0xac00 && code <= 0xd7a3;
}

/** A part of a text in one look. */
type Piece = Pick<Span, 'text'> & { span: Span };

/**
 * The parts of spans between which a line may break, each with its pieces of different looks: a number in red stays with
 * the words round it. The end of a line is a part of its own.
 */
function* partsOf(spans: readonly Span[], cutText = breakable): Generator<readonly Piece[]> {
  let pieces: Piece[] = [];
  function* cut(): Generator<Piece[]> {
    if (!pieces.length) return;
    for (const part of cutText(pieces.map(({ text }) => text).join(''))) {
      const cutOut: Piece[] = [];
      for (let left = part.length; left > 0; ) {
        const [{ text, span }, ...others] = pieces;
        cutOut.push({ text: text.slice(0, left), span });
        pieces = left < text.length ? [{ text: text.slice(left), span }, ...others] : others;
        left -= text.length;
      }
      yield cutOut;
    }
  }
  for (const span of spans) {
    if (span.image) {
      yield* cut();
      yield [{ text: '', span }];
      continue;
    }
    for (const [index, text] of span.text.split('\n').entries()) {
      if (index) {
        yield* cut();
        yield [{ text: '\n', span }];
      }
      if (text) pieces.push({ text, span });
    }
  }
  yield* cut();
}

const uncut = (text: string): readonly string[] => [text];

const pieceWidth = ({ text, span }: Piece): number =>
  span.image ? span.look.size * 1.2 : measureText(text, span.look);

/** How wide a part is when its line ends with it, so that the blank behind it doesn't count. */
const partWidth = (part: readonly Piece[]): number =>
  part.reduce((sum, piece, place) => {
    const isLast = place === part.length - 1;
    return sum + pieceWidth(isLast ? { ...piece, text: piece.text.trimEnd() } : piece);
  }, 0);

/**
 * Sets spans into lines. A line ends at "\n" or, with a width, where the next part would go beyond it; a phrase that is
 * longer than a line breaks between its words, and a word anywhere.
 */
export function layOutText(spans: readonly Span[], maxWidth: number, lineHeight = 0): Line[] {
  const lines: Line[] = [];
  let line: Line = { segments: [], width: 0, height: 0 };

  const endLine = (look: TextLook) => {
    line.height = Math.max(line.height, lineHeight || look.size * 1.25);
    const last = line.segments.at(-1);
    if (last && BLANKS.includes(last.text.slice(-1)) && maxWidth < Infinity) {
      last.text = last.text.trimEnd();
      last.width = measureText(last.text, last.look);
      line.width = last.x + last.width;
    }
    lines.push(line);
    line = { segments: [], width: 0, height: 0 };
  };

  const put = (piece: Piece) => {
    const { text, span } = piece;
    const last = line.segments.at(-1);
    if (last && last.look === span.look && !last.image && !span.image) {
      last.text += text;
      last.width = measureText(last.text, span.look);
      line.width = last.x + last.width;
    } else {
      const width = pieceWidth(piece);
      line.segments.push({ ...span, text, x: line.width, width });
      line.width += width;
    }
    line.height = Math.max(line.height, lineHeight || span.look.size * 1.25);
  };

  // Without a width no line breaks, and no dictionary is needed.
  for (const part of partsOf(spans, maxWidth === Infinity ? uncut : breakable)) {
    const [{ text, span }] = part;
    if (text === '\n') {
      endLine(span.look);
      continue;
    }
    const width = partWidth(part);
    if (line.segments.length && line.width + width > maxWidth + 0.01) endLine(span.look);
    if (width <= maxWidth) {
      for (const piece of part) put(piece);
      continue;
    }
    for (const { text, span } of part) {
      const words = wordsOf(text).flatMap((word) => (measureText(word, span.look) <= maxWidth ? word : [...word]));
      for (const word of words) {
        const piece = { text: word, span };
        if (line.segments.length && line.width + pieceWidth(piece) > maxWidth) endLine(span.look);
        put(piece);
      }
    }
  }
  const { look } = spans.at(-1) ?? { look: { size: 0 } as TextLook };
  endLine(look);
  return lines;
}

/** The same words in larger or smaller letters. */
export function resized(spans: readonly Span[], share: number): Span[] {
  const looks = new Map<TextLook, TextLook>();
  return spans.map((span) => {
    const look = looks.get(span.look) ?? { ...span.look, size: span.look.size * share };
    looks.set(span.look, look);
    return { ...span, look };
  });
}

/** Longer texts are read as paragraphs; only short ones look better with even lines. */
const MOST_EVEN_LINES = 4;

/** Where a text pauses, with what closes behind the sign. */
const REST = /(?:[，。、！？；：…]+|[,.!?;:](?= ))[」』）”’]*[ \u3000]?/g;
/** Two lines may part at a pause when the shorter one is at least so long, as a share of the other. */
const EVEN_ENOUGH = 0.55;

/** Sets a text into two lines that part where it pauses; undefined when that is nowhere near its middle. */
function partAtRest(spans: readonly Span[], maxWidth: number, lineHeight: number): Line[] | undefined {
  let best: Line[] | undefined;
  let mostEven = EVEN_ENOUGH;
  for (const span of spans) {
    for (const { 0: rest, index: place } of span.text.matchAll(REST)) {
      const end = place + rest.length;
      const text = `${span.text.slice(0, end).trimEnd()}\n${span.text.slice(end)}`;
      const lines = layOutText(
        spans.map((one) => (one === span ? { ...span, text } : one)),
        maxWidth,
        lineHeight,
      );
      const widths = lines.map(({ width }) => width);
      const evenness = Math.min(...widths) / Math.max(...widths);
      if (lines.length !== 2 || evenness < mostEven) continue;
      best = lines;
      mostEven = evenness;
    }
  }
  return best;
}

/** Sets a short text into as few lines as a width asks for, but of even length, so that no sign is left alone. */
export function layOutEvenly(spans: readonly Span[], maxWidth: number, lineHeight = 0): Line[] {
  let lines = layOutText(spans, maxWidth, lineHeight);
  const count = lines.length;
  if (count < 2 || count > MOST_EVEN_LINES || maxWidth === Infinity) return lines;
  const parted =
    count === 2 && !spans.some(({ text }) => text.includes('\n')) && partAtRest(spans, maxWidth, lineHeight);
  if (parted) return parted;
  let enough = widthOf(lines);
  let tooLittle = Math.max(enough / count, longestPartOf(spans));
  while (enough - tooLittle > 4) {
    const width = (enough + tooLittle) / 2;
    const narrower = layOutText(spans, width, lineHeight);
    if (narrower.length > count) tooLittle = width;
    else {
      lines = narrower;
      enough = width;
    }
  }
  return lines;
}

/** A last line that fills less of the width than this looks forgotten. */
const SHORTEST_END = 0.25;

/**
 * Fills one line after the other, for texts that begin at an edge; but the last one of a paragraph never holds only a
 * sign or two.
 */
export function layOutFromEdge(spans: readonly Span[], maxWidth: number, lineHeight = 0): Line[] {
  return paragraphsOf(spans).flatMap((paragraph) => {
    const lines = layOutText(paragraph, maxWidth, lineHeight);
    const isEndShort = (set: Line[]) => set[set.length - 1].width < maxWidth * SHORTEST_END;
    if (lines.length < 2 || !isEndShort(lines)) return lines;
    // A little less room for each line brings more words to the last one.
    for (let share = 0.96; share > 0.5; share -= 0.04) {
      const narrower = layOutText(paragraph, maxWidth * share, lineHeight);
      if (narrower.length > lines.length) break;
      if (!isEndShort(narrower)) return narrower;
    }
    return lines;
  });
}

function paragraphsOf(spans: readonly Span[]): Span[][] {
  const paragraphs: Span[][] = [[]];
  for (const span of spans) {
    for (const [index, text] of span.text.split('\n').entries()) {
      if (index) paragraphs.push([]);
      paragraphs[paragraphs.length - 1].push({ ...span, text });
    }
  }
  return paragraphs;
}

/** The width of the longest part that no line may break: a phrase or, where there is little room, a word. */
export const longestPartOf = (spans: readonly Span[], isTight = false): number => {
  const wordWidths = ({ text, span }: Piece) => wordsOf(text).map((word) => pieceWidth({ text: word.trimEnd(), span }));
  const parts = [...partsOf(spans)];
  return Math.max(...(isTight ? parts.flat().flatMap(wordWidths) : parts.map(partWidth)), 0);
};

export const widthOf = (lines: readonly Line[]): number => Math.max(...lines.map((line) => line.width), 0);
export const heightOf = (lines: readonly Line[]): number => lines.reduce((sum, line) => sum + line.height, 0);
