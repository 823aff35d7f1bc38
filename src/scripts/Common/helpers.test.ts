/*
 * Pins down what the helpers for amounts, texts, chance and times return, mostly as tables of
 * inputs and expected results. Chance and the present moment come from the engine's `random` and
 * `clock`, which the tests replace with fixed values. Those replacements, the language and the
 * switch for short amounts are shared state, so a test that depends on one sets it itself.
 */
import { textTable } from '@content/texts';
import { clock, random } from '@engine';
import { BigNumber } from 'bignumber.js';
import { describe, expect, it } from 'vitest';
import { init } from './i18n';
import { MathUtils } from './MathUtils';
import { StringUtils } from './StringUtils';
import { TimeUtils } from './TimeUtils';

const power = (exponent: number, factor = 1) => new BigNumber(10).pow(exponent).times(factor);

describe('amounts', () => {
  // Amounts below 10000 and the negative one stay in full, and the unit is chosen before rounding:
  // 999999 becomes 1000K, not 1M. From 10^15 on, doubled letters follow in steps of 1000, so ZZ is
  // reached at 15 + 25 * 3 = 90 and three letters begin at 93.
  it.each<[BigNumber.Value, string, number?]>([
    [0, '0'],
    [9999, '9999'],
    [12.5, '12.50'],
    [9999.999, '10000.00'],
    [-50000, '-50000'],
    [10000, '10K'],
    [12345, '12.35K'],
    [12345, '12K', 0],
    [12345, '12.3K', 1],
    [999999, '1000K'],
    [1e6, '1M'],
    ['1234567', '1.23M'],
    [1e9, '1B'],
    [1e12, '1T'],
    [power(15, 1.5), '1.5AA'],
    [power(18), '1BB'],
    [power(90), '1ZZ'],
    [power(93), '1AAA'],
    [power(300, 1.234), '1.23RRRRR'],
  ])('shows %s as %s', (value, text, decimals) => {
    expect(StringUtils.NumberFormatter(value, decimals)).toBe(text);
  });

  it('can show every amount in full', () => {
    // The switch is static and would change the amounts of later tests if it stayed on.
    StringUtils.DISABLE_NUMBER_FORMAT = true;
    expect(StringUtils.NumberFormatter(power(24))).toBe(`1${'0'.repeat(24)}`);
    StringUtils.DISABLE_NUMBER_FORMAT = false;
  });
});

describe('texts', () => {
  it('reads the lists in cells', () => {
    expect(StringUtils.StringToStringArray('a;b;c')).toEqual(['a', 'b', 'c']);
    expect(StringUtils.StringToStringArray(5)).toEqual(['5']);
    for (const empty of ['', 0, undefined, null]) expect(StringUtils.StringToStringArray(empty)).toBeNull();
    // Fractions are cut off towards zero: -40.9 gives -40, where rounding down would give -41.
    expect(StringUtils.StringToVec2('120;-40.9')).toEqual({ x: 120, y: -40 });
    expect(StringUtils.StringToVec2('120')).toBeNull();
    expect(StringUtils.GetStringArrayByIndex('a;b', 2)).toBeNull();
  });

  // The limit is a width in which a Chinese character or an emoji counts 2. The character that
  // crosses it is still kept: at limit 5 three of them stay, with a width of 6. The ellipsis isn't
  // counted.
  it.each<[string, number, string, string]>([
    ['abcdef', 6, '...', 'abcdef'],
    ['abcdefg', 6, '...', 'abcdef...'],
    ['天下第一', 6, '...', '天下第...'],
    ['天下第一', 5, '...', '天下第...'],
    ['天下第一', 8, '..', '天下第一'],
    ['🐼🐼🐼🐼', 5, '...', '🐼🐼🐼...'],
    ['', 6, '...', ''],
  ])('shortens "%s" to %i', (name, limit, ellipsis, shown) => {
    expect(StringUtils.ShortenText(name, limit, ellipsis)).toBe(shown);
  });

  it('knows what is empty', () => {
    for (const value of [undefined, null, '', 0, false, []]) expect(StringUtils.IsEmpty(value)).toBe(true);
    for (const value of ['0', ' ', [0], {}]) expect(StringUtils.IsEmpty(value)).toBe(false);
  });

  it('copies deeply', () => {
    const model = { list: [1, { day: new Date(5) }], none: null };
    const copy = StringUtils.clone(model);
    expect(copy).toEqual(model);
    // Equal content alone would also hold for a shared object, so the nested one must be a
    // different object.
    expect(copy.list[1]).not.toBe(model.list[1]);
  });
});

describe('chance', () => {
  // The weights add up to 10 and end at 2, 5 and 10: 0.19 stands for 1.9 and hits the first, 0.21
  // for 2.1 and hits the second.
  it.each([
    [0, 0],
    [0.19, 0],
    [0.21, 1],
    [0.999, 2],
  ])('at %f picks position %i of the weights 2, 3, 5', (fraction, position) => {
    random.replace(() => fraction);
    // The middle weight ends at half of the sum.
    expect(MathUtils.WeightRandom([2, 3, 5])).toBe(position);
  });

  it('stays within its ranges and draws nothing twice', () => {
    random.replace(() => 0.9999);
    // With a draw near the top, the first method stops short of its upper bound 6, while the
    // second reaches its bound 4.
    expect([MathUtils.getBetweenRandom(-5, 6), MathUtils.getBetweenRandomAnd(1, 4)]).toEqual([5, 4]);
    random.replace();
    expect(MathUtils.getRandomArrayElements([1, 2, 3, 4], 4).sort()).toEqual([1, 2, 3, 4]);
    expect(new Set(MathUtils.getRandomArrayElements([1, 2, 3, 4], 3)).size).toBe(3);
  });
});

describe('times', () => {
  // A text with a time but no zone is read as local time, so these cases hold wherever the tests
  // run.
  const at = (text: string) => new Date(text).getTime();

  it('counts days by midnights', () => {
    expect(TimeUtils.getDifDaysByDawn(at('2024-05-01T23:59'), at('2024-05-02T00:01'))).toBe(1);
    expect(TimeUtils.getDifDaysByDawn(at('2024-05-01T00:00'), at('2024-05-01T23:59'))).toBe(0);
    // Only 47 hours lie between the two, yet two midnights.
    expect(TimeUtils.getDifDaysByDawn(at('2024-05-03T08:00'), at('2024-05-01T09:00'))).toBe(-2);
    expect(TimeUtils.IsSameDayTimestamp(at('2024-05-01T23:59:59'), at('2024-05-02T00:00:00'))).toBe(false);
  });

  it('is not confused by a day of 25 hours', () => {
    const zone = process.env.TZ;
    process.env.TZ = 'Europe/Berlin';
    try {
      expect(TimeUtils.getDifDaysByDawn(at('2024-10-20T12:00'), at('2024-10-28T12:00'))).toBe(8);
      // The last day of March has 23 hours here, so 47 hours lie between the midnights; 47 / 24 =
      // 1.96 must be rounded, not cut off to 1.
      expect(TimeUtils.getDifDaysByDawn(at('2024-03-30T12:00'), at('2024-04-01T12:00'))).toBe(2);
      clock.replace(() => at('2024-10-27T23:30'));
      // Midnight plus 24 hours would already have passed at 23:00 on this day of 25 hours.
      expect(TimeUtils.getDifNextDaySeconds()).toBe(1800);
    } finally {
      // Assigning undefined would store the text "undefined" as the zone.
      if (zone === undefined) delete process.env.TZ;
      else process.env.TZ = zone;
    }
  });

  it('knows how long today lasts', () => {
    clock.replace(() => at('2024-05-01T00:00:00'));
    expect(TimeUtils.getDifNextDaySeconds()).toBe(86400);
    clock.replace(() => at('2024-05-01T23:59:59.500'));
    // Half a second is rounded up, so the countdown doesn't show 0 before the day is over.
    expect(TimeUtils.getDifNextDaySeconds()).toBe(1);
  });

  it('writes countdowns', () => {
    expect(TimeUtils.SecToTimeFormat(59)).toBe('00:59');
    // Without hours the full hour is dropped, not added to the minutes: 3700 seconds are 61
    // minutes and 40 seconds.
    expect(TimeUtils.SecToTimeFormat(3700)).toBe('01:40');
    expect(TimeUtils.SecToTimeFormat(65.5)).toBe('01:05.5');
    expect(TimeUtils.SecToTimeFormat(3700, true)).toBe('01:01:40');
    expect([90061, 3600, 0, -1].map(TimeUtils.SecTimeToStrCN)).toEqual(['1天1时1分1秒', '1时0秒', '0秒', '']);
  });

  it.each([
    ['zh', '01小时01分', '01分40秒'],
    ['en', '01h 01m', '01m 40s'],
    ['jp', '01時間01分', '01分40秒'],
    ['kr', '01시간 01분', '01분 40초'],
  ] as const)('writes countdowns in words of %s', (language, long, short) => {
    init(language, textTable(language));
    expect(TimeUtils.SecToTimeFormatCh(3700, true, true)).toBe(long);
    expect(TimeUtils.SecToTimeFormatCh(100)).toBe(short);
  });

  it.each([
    [-1, '[error],时间越界...'],
    [30, '30秒前'],
    [90, '1 分钟前'],
    [7200, '2小时前'],
    [8 * 86400, '1 星期前'],
    [200 * 86400, '半年前'],
    [730 * 86400, '2年前'],
  ])('tells how long %i seconds ago was', (seconds, text) => {
    // The clock must stand still, as it is read once for the date and again inside the method. A
    // date one second ahead gives -1 days and thus the error text; 730 days give floor(730 / 360)
    // = 2 years.
    clock.replace(() => at('2024-05-01T12:00'));
    expect(TimeUtils.getTimeFormat(new Date(clock.now() - seconds * 1000))).toBe(text);
  });
});
