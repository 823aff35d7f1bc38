import { afterEach, expect, it, vi } from 'vitest';
import { closedApp, publisherApp } from './publisherApp';

const heard: unknown[][] = [];
const listen = (method: string) => (event: string) => heard.push([method, event]);
const Instance = {
  OnCommonEvent: listen('OnCommonEvent'),
  OnRewardVideoAdLoadEvent: listen('OnRewardVideoAdLoadEvent'),
};

afterEach(() => {
  heard.length = 0;
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

it('hands an app all that a call consists of as texts, and gives back its answer', () => {
  expect(publisherApp()).toBeUndefined();
  const invoke = vi.fn((..._call: string[]) => 44);
  vi.stubGlobal('QuorvaneApp', { invoke });
  const app = publisherApp()!;
  expect(app.invoke!('One', 'Other', 'getNotchHeight', undefined, 'I')).toBe('44');
  app.invoke!('One', 'Other', 'setScreenLight', '1');
  app.invoke!('One', 'Other', 'InitVideoAd', { UID: '7' });
  expect(invoke.mock.calls).toEqual([
    ['One', 'Other', 'getNotchHeight', '', 'I'],
    ['One', 'Other', 'setScreenLight', '1', 'V'],
    ['One', 'Other', 'InitVideoAd', '{"UID":"7"}', 'V'],
  ]);
});

it.each(['an app that breaks', 'an app that breaks its promise', 'no app'])(
  'lets nobody wait for %s',
  async (state) => {
    vi.spyOn(console, 'error').mockImplementation(() => {});
    const invoke = () => {
      if (state.endsWith('promise')) return Promise.reject(new Error('the store is missing'));
      throw new Error('the store is missing');
    };
    vi.stubGlobal('QuorvaneApp', { invoke });
    vi.stubGlobal('AppSDKManager', { Instance });
    const app = state === 'no app' ? closedApp : publisherApp()!;
    for (const method of ['AfEvent', 'PurchaseGoods', 'ShowVideoAd']) expect(app.invoke!('', '', method)).toBe('');
    await vi.waitFor(() =>
      expect(heard).toEqual([
        ['OnCommonEvent', 'onPurchaseFail'],
        ['OnRewardVideoAdLoadEvent', 'onVideoError'],
      ]),
    );
  },
);
