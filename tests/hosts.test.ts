import type { Page } from 'playwright-core';
import { afterAll, beforeAll, beforeEach, expect, it } from 'vitest';
import { GameBrowser } from '../tools/browser';

let game: GameBrowser;
let page: Page;

beforeAll(async () => {
  game = await GameBrowser.open();
});
afterAll(() => game.close());

/** An empty stage, in a page that plays the app round the game. */
beforeEach(async () => {
  await page?.context().close();
  page = await game.page('?stage', { locale: 'zh-CN', sharpness: 1 });
  await page.waitForFunction('globalThis.director');
  await page.evaluate(`import('/src/engine/index.ts').then((engine) => Object.assign(globalThis, { engine }))`);
  // The player has chosen another language than that of his browser.
  await page.evaluate(`engine.system.services.speak('en')`);
});

const run = <T>(script: string): Promise<T> => page.evaluate(`(async () => { ${script} })()`) as Promise<T>;

/** Calls the app as the game does. What the app calls in return is collected in `answers`. */
const ask = (method: string, argument?: unknown) =>
  run<string>(`
    globalThis.answers = [];
    const hear = (_, method) => (...values) => answers.push([method, ...values]);
    globalThis.AppSDKManager = { Instance: new Proxy({}, { get: hear }) };
    return engine.system.invoke('', '', '${method}', ${JSON.stringify(argument)});`);
const answers = async (count: number) => {
  await page.waitForFunction(`answers.length >= ${count}`);
  // Waits in case there are more calls.
  await page.waitForTimeout(100);
  return run<unknown[][]>('return answers');
};

it('sells for play money, which can be paid, refused or left unanswered', async () => {
  const sale = { shopID: 'com.quorvane.monthlycard', price: '30' };
  const press = async (button: string) => {
    await ask('PurchaseGoods', sale);
    expect(await page.getByRole('dialog').textContent()).toMatch(
      /com\.quorvane\.monthlycard {2}\$30.*Nothing is charged/s,
    );
    await page.getByRole('button', { name: button }).click();
    expect(await page.getByRole('dialog').count()).toBe(0);
  };
  await press('Buy');
  expect(await answers(1)).toEqual([
    ['OnCommonEvent', 'onPurchaseSuccess', { shopID: sale.shopID, token: expect.any(String) }],
  ]);
  await press('Cancel');
  expect(await answers(1)).toEqual([['OnCommonEvent', 'onPurchaseFail', sale.shopID]]);
  await press('No answer');
  expect(await answers(0)).toEqual([]);
});

it('is answered by keyboard alone, and leaves the game what it had in its hands', async () => {
  await run(`
    globalThis.escaped = 0;
    director.events.on('escaped', () => escaped++);
    const field = document.body.appendChild(document.createElement('input'));
    field.focus();`);
  const focused = () => run<string>('return document.activeElement.textContent || document.activeElement.tagName');
  const answerTo = async (...keys: string[]) => {
    await ask('PurchaseGoods', { shopID: 'pack', price: '30' });
    await page.getByRole('dialog', { name: 'Play-money store' }).waitFor();
    expect(await focused()).toBe('Buy');
    for (const key of keys) await page.keyboard.press(key);
    expect([await page.getByRole('dialog').count(), await focused()]).toEqual([0, 'INPUT']);
    return (await answers(keys.length > 3 ? 0 : 1)).map(([, event]) => event);
  };
  expect(await answerTo('Enter')).toEqual(['onPurchaseSuccess']);
  expect(await answerTo('Escape')).toEqual(['onPurchaseFail']);
  expect(await answerTo('Tab', 'Space')).toEqual(['onPurchaseFail']);
  // Past the last button comes the first, and before the first the last.
  expect(await answerTo('Tab', 'Tab', 'Tab', 'Shift+Tab', 'Enter')).toEqual([]);
  expect(await run('return escaped')).toBe(0);

  // A key that is still held answers nothing.
  await page.keyboard.down('Enter');
  await ask('PurchaseGoods', { shopID: 'pack', price: '30' });
  await page.keyboard.down('Enter');
  await page.keyboard.up('Enter');
  expect(await page.getByRole('dialog').count()).toBe(1);
});

it('asks to turn a phone that is held across, beside the game, and nobody else', async () => {
  const device = await page.context().newCDPSession(page);
  const request = page.getByText('Turn your phone upright');
  const isAsked = async (
    width: number,
    height: number,
    [screenWidth, screenHeight] = [width, height],
    mobile = true,
  ) => {
    await device.send('Emulation.setTouchEmulationEnabled', { enabled: mobile });
    const metrics = { width, height, screenWidth, screenHeight, deviceScaleFactor: 1, mobile };
    await device.send('Emulation.setDeviceMetricsOverride', metrics);
    await page.waitForFunction(([width, height]) => innerWidth === width && innerHeight === height, [width, height]);
    // The page hears of its new size with the next frame.
    for (let frame = 0; frame < 2; frame++) await run('await new Promise(requestAnimationFrame)');
    return request.isVisible();
  };
  expect(await isAsked(375, 667)).toBe(false);
  expect(await isAsked(667, 331, [667, 375])).toBe(true);
  // Some phones tell the size of their screen as if they were always held upright.
  expect(await isAsked(667, 331, [375, 667])).toBe(true);
  const [{ x }, game] = [(await request.boundingBox())!, (await page.locator('canvas').boundingBox())!];
  expect(x).toBeGreaterThan(game.x + game.width);
  await run(`engine.system.services.speak('ja')`);
  await page.getByText('スマホを縦に').waitFor();
  await run(`engine.system.services.speak('en')`);
  // The keyboard leaves an upright phone a page that is broader than high.
  expect(await isAsked(375, 300, [375, 667])).toBe(false);
  expect(await isAsked(1024, 768)).toBe(false);
  expect(await isAsked(900, 400, [1280, 800], false)).toBe(false);
});

it('shows a video that pays when it is watched to the end, and not when it is closed early', async () => {
  const closed = ['OnRewardVideoAdLoadEvent', 'onAdClose'];
  await ask('ShowVideoAd', { IsHORIZONTAL: false });
  await page.getByRole('button', { name: 'Close' }).click();
  expect(await answers(1)).toEqual([closed]);
  await ask('ShowVideoAd', { IsHORIZONTAL: false });
  await page.getByRole('button', { name: 'Take it' }).click();
  expect(await answers(2)).toEqual([['OnRewardVideoAdLoadEvent', 'onRewardVerify'], closed]);
});

it('logs the same guest in each time, and keeps the screen on while the game is in sight', async () => {
  await ask('OnLoginClick');
  const [login] = await answers(1);
  expect(login).toEqual(['OnLogin', expect.stringMatching(/^guest-/), 'Wanderer']);
  await ask('OnLoginClick');
  expect(await answers(1)).toEqual([login]);
  await ask('InitVideoAd', { UID: '1' });
  expect(await answers(1)).toEqual([['OnRewardVideoAdLoadEvent', 'onInitSucceed']]);
  expect(await ask('getNotchHeight')).toBe('0');

  await run(`
    globalThis.lights = [];
    const request = async () => {
      const light = { released: false, release: async () => { light.released = true; } };
      lights.push(light);
      return light;
    };
    Object.defineProperty(navigator, 'wakeLock', { value: { request } });`);
  const lit = () => run('return lights.map(({ released }) => !released)');
  await ask('setScreenLight', '1');
  expect(await lit()).toEqual([true]);
  // Browsers end the wake lock of a page that is out of sight.
  await run(`lights[0].released = true; document.dispatchEvent(new Event('visibilitychange'));`);
  expect(await lit()).toEqual([false, true]);
  await ask('setScreenLight', '0');
  expect(await lit()).toEqual([false, false]);
});

it('is silent before the first touch, then plays the wanted music, which has no seam', async () => {
  await run(`
    const { AudioManager } = await import('/src/scripts/Managers/AudioManager.ts');
    globalThis.audio = AudioManager.Instance;
    globalThis.begun = [];
    const { start } = AudioBufferSourceNode.prototype;
    AudioBufferSourceNode.prototype.start = function (...when) {
      begun.push(this);
      return start.apply(this, when);
    };
    const { connect } = AudioNode.prototype;
    AudioNode.prototype.connect = function (to, ...more) {
      if (this instanceof AudioBufferSourceNode) this.loudness = to.gain.value;
      return connect.call(this, to, ...more);
    };
    audio.PlayMusic(1);
    audio.PlaySoundEffect(13);
    await new Promise((done) => setTimeout(done, 1000));
    audio.PlayMusic(2);
    await new Promise((done) => setTimeout(done, 1000));`);
  expect(await run('return [begun.length, engine.sound.speaker.context === undefined]')).toEqual([0, true]);
  await page.mouse.click(180, 300);
  await page.waitForFunction('begun.length');
  const heard = await run<{ state: string; seconds: number; loudness: number; loops: boolean }[]>(`
    return begun.map(({ context, buffer, loudness, loop }) =>
      ({ state: context.state, seconds: buffer.duration, loudness: Math.round(loudness * 100) / 100, loops: loop }))`);
  const pieces = await run<{ seconds: number }[]>(
    `return [1, 2].map((number) => audio.CacheData.get('BGM_' + number))`,
  );
  expect(heard).toEqual([
    { state: 'running', seconds: expect.closeTo(pieces[1].seconds, 1), loudness: 0.6, loops: true },
  ]);
  expect(Math.abs(pieces[0].seconds - pieces[1].seconds)).toBeGreaterThan(1);

  /** For each piece of music: how much the sound round the end of its loop differs from that round the beginning. */
  const seams = await run<number[]>(`
    const seams = [];
    for (const number of [1, 2, 3, 4]) {
      const clip = await engine.assets.bundle('loadOnPlay').load('Audio/BGM_' + number, 'sound');
      const file = await (await fetch(clip.url)).arrayBuffer();
      const { sampleRate } = begun[0].buffer;
      const samples = (await new OfflineAudioContext(1, 1, sampleRate).decodeAudioData(file)).getChannelData(0);
      const [start, end] = clip.loop.map((seconds) => Math.round(seconds * sampleRate));
      let [strength, difference] = [0, 0];
      for (let step = -2000; step < 2000; step++) {
        strength += samples[start + step] ** 2;
        difference += (samples[start + step] - samples[end + step]) ** 2;
      }
      seams.push(difference / strength);
    }
    return seams;`);
  for (const seam of seams) expect(seam).toBeLessThan(0.05);
});

it('shows a short message of a mini-game host', async () => {
  const wechat = await game.page('?stage&host=wechat', { sharpness: 1 });
  await wechat.waitForFunction('globalThis.director');
  await wechat.evaluate(`wx.showToast({ title: '已达上限', icon: 'none', duration: 2000 })`);
  expect(await wechat.getByRole('status').textContent()).toBe('已达上限');
  await wechat.getByRole('status').waitFor({ state: 'detached' });
  await wechat.context().close();
});

it('films the game and hands over the film, and a link to the game when it is shared', async () => {
  const context = await game.page('?stage&host=bytedance', { sharpness: 1 });
  await context.waitForFunction('globalThis.director');
  const film = await context.evaluate<string>(`new Promise((done) => {
    const recorder = tt.getGameRecorderManager();
    recorder.onStart(() => setTimeout(() => recorder.stop(), 1000));
    recorder.onStop(({ videoPath }) => recorder.clipVideo({ path: videoPath, success: ({ path }) => done(path) }));
    recorder.start({ duration: 300 });
  })`);
  const saved = context.waitForEvent('download');
  const shared = context.evaluate(`new Promise((success) =>
    tt.shareAppMessage({ channel: 'video', extra: { videoPath: '${film}' }, success: () => success('shared') }))`);
  expect((await saved).suggestedFilename()).toMatch(/^quorvane\.(webm|mp4)$/);
  expect(await shared).toBe('shared');
  const refused = context.evaluate(`new Promise((fail) => tt.shareAppMessage({ title: 'soup', fail }))`);
  expect(await context.getByRole('dialog').textContent()).toContain(new URL(game.address).origin);
  await context.getByRole('button', { name: /取消|Cancel/ }).click();
  expect(await refused).toEqual({ errMsg: 'cancelled' });
  await context.context().close();
});

it('tells every listener that the page is hidden, although one breaks, and knows its size after a turn', async () => {
  await run(`
    globalThis.told = 0;
    engine.system.onHide.push(() => { throw new Error('broken'); }, () => told++);
    dispatchEvent(new Event('pagehide'));`);
  await page.setViewportSize({ width: 600, height: 300 });
  await expect
    .poll(() => run('return [told, engine.system.frameWidth, engine.system.frameHeight]'))
    .toEqual([1, 600, 300]);
});
