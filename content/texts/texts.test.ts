/*
 * Checks the text tables in two ways. The first group flattens `allTexts` into rows and compares
 * each language with the Chinese text by placeholders, marks and line count, against lists of
 * accepted exceptions. The second starts the lookup with one language's table and reads texts
 * through `t`.
 */
import { init, t } from '@game/Common/i18n';
import { beforeEach, describe, expect, it } from 'vitest';
import { allTexts, LANGUAGE_CODES, textTable } from './index';
import type { Text } from './language';

const rows = Object.entries(allTexts).flatMap(([name, texts]) =>
  Object.entries(texts as Record<string, Text>).map(([key, text]) => ({ key: `${name}.${key}`, text })),
);

/**
 * A text without placeholders gives an empty list: `match` then returns null, and a Set made from
 * null is empty.
 */
const places = (text: string) => [...new Set(text.match(/%\{\w+\}/g))].sort();
/** The marks of a text in the order of their names; how a span is closed makes no difference. */
const marks = (text: string) =>
  (text.match(/<[^>]+>/g) ?? []).map((mark) => (mark.startsWith('</') ? '</>' : mark.replaceAll('\u00a0', ' '))).sort();
const lines = (text: string) => text.split('\n').length;

/** Texts whose languages are marked up or broken into lines in their own way. */
const OWN_MARKS = ['fight.vipTips', 'treasury.richText'];
const OWN_LINES = ['common.remarkTips', 'shop.monthLabel', 'limitGift.luckyDesc', 'limitGift.luckyTime2'];

/** The keys of all texts that differ from the Chinese one in what `trait` gives. */
const differing = (trait: (text: string) => unknown) =>
  rows
    .filter(({ text }) => LANGUAGE_CODES.some((code) => `${trait(text[code])}` !== `${trait(text.zh)}`))
    .map(({ key }) => key);

describe('the texts', () => {
  it('are written in every language', () => {
    const empty = rows.filter(({ text }) => LANGUAGE_CODES.some((code) => !text[code]?.trim()));
    expect(empty.map(({ key }) => key)).toEqual(['Extra.privilege']);
  });

  it('take the same values in every language', () => expect(differing(places)).toEqual([]));

  // The comparison is exact and in the order of the rows, so an exception whose languages come to
  // agree has to leave its list as well.
  it('are marked up alike in every language', () => expect(differing(marks)).toEqual(OWN_MARKS));

  it('have the same lines in every language', () => expect(differing(lines)).toEqual(OWN_LINES));
});

describe('looking up a text', () => {
  // The language set by `init` outlasts a test, so each one starts from English again.
  beforeEach(() => init('en', textTable('en')));

  // Unknown keys come back as they are, even where an object inherits such a name. A gap without a
  // value stays, `$&` goes in literally, and 1e21 is written out where String would give 1e+21.
  it.each([
    ['loading.loadingResources', { progress: 42 }, 'Resources loading 42%'],
    ['Extra.dayIndex', { num: 2 }, 'Day 2'],
    ['Extra.reward', {}, 'Reward'],
    ['Extra.reward:', {}, 'Reward:'],
    ['Extra.privilege', {}, ''],
    ['inviteGift.shareConditionTips', { maxCount: 5, curCount: '$&' }, expect.stringMatching(/5 times.*\(\$&\/5\)/)],
    ['Get items', {}, 'Get items'],
    ['Extra.constructor', {}, 'Extra.constructor'],
    ['constructor.name', {}, 'constructor.name'],
    ['Open shops: %{Schedule} of %{param1}', { Schedule: 2 }, 'Open shops: 2 of %{param1}'],
    ['%{coins} coins', { coins: 1e21 }, '1000000000000000000000 coins'],
  ])('%s with %o', (key, params, text) => expect(t(key, params)).toEqual(text));

  it('does not compile with a misspelt key', () => {
    // @ts-expect-error
    expect(t('Extra.rewrd')).toBe('Extra.rewrd');
  });

  it('follows the language of the last start', () => {
    init('jp', textTable('jp'));
    expect(t('setting.english')).toBe('English');
    expect(t('Extra.cancel')).toBe('やめる');
  });
});
