import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { storage, system, timers } from '@engine';
import { BaseManager } from '@game/Common/BaseManager';
import { AppPlatformManager } from '@game/Managers/AppPlatformManager';
import { DataStatisticsManager } from '@game/Managers/DataStatisticsManager';
import { hostGlobals } from '@game/SDK/MiniGameHost';
import { leaveHost, playOn } from '@game/testing/hosts';
import { newGame, restart } from '@game/testing/newGame';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { AnalyticsClient } from './AnalyticsClient';
import { TAAd_type, TAAPI, view_state } from './TAAPI';

type Report = { id: string; event?: string; properties: Record<string, unknown> };

let server: Server;
let address: string;
let isDown = false;
let received: Report[];

beforeEach(async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  received = [];
  isDown = false;
  server = createServer(async (request, response) => {
    let body = '';
    for await (const part of request) body += part;
    response.statusCode = isDown ? 503 : 200;
    if (!isDown) received.push(...JSON.parse(body).reports);
    response.end();
  });
  await new Promise<void>((done) => server.listen(0, '127.0.0.1', done));
  address = `http://127.0.0.1:${(server.address() as AddressInfo).port}/`;
  newGame();
});
afterEach(() => {
  server.closeAllConnections();
  server.close();
  leaveHost();
  system.onShow.length = system.onHide.length = 0;
  BaseManager.forgetAll();
  vi.restoreAllMocks();
});

const events = () => received.map(({ event }) => event);
/** Lets the client's pauses pass until the condition holds. */
const until = (isSo: () => void) =>
  vi.waitFor(() => {
    timers.step(5.01);
    isSo();
  });

it('keeps reports while the line is down, also over a reload, and sends each once', async () => {
  isDown = true;
  const before = new AnalyticsClient('project', address);
  for (let count = 0; count < 60; count++) before.track(`event ${count}`, {});
  timers.step(5.01);
  await vi.waitFor(() => expect(console.warn).toHaveBeenCalled());
  expect(received).toEqual([]);
  // Simulates the end of the page, with its running calls.
  await new Promise((done) => setTimeout(done));
  timers.clear();
  isDown = false;
  const after = new AnalyticsClient('project', address);
  after.track('last', {});
  await until(() => expect(events()).toContain('last'));
  expect(events()).toEqual([...Array.from({ length: 60 }, (_, count) => `event ${count}`), 'last']);
  await until(() => expect(storage.get('Analytics')).toBeNull());
});

it('asks a receiver that refuses less and less often', async () => {
  isDown = true;
  new AnalyticsClient('project', address).track('event', {});
  const refusals = () => vi.mocked(console.warn).mock.calls.length;
  const requests = vi.spyOn(globalThis, 'fetch');
  const pauses: number[] = [];
  for (let refused = 1; refused <= 4; refused++) {
    let seconds = 0;
    while (refusals() < refused) {
      timers.step(5);
      seconds += 5;
      // Requests that are under way get their answer before time goes on.
      await vi.waitFor(() => expect(refusals()).toBe(requests.mock.calls.length), 60_000);
    }
    pauses.push(seconds);
  }
  expect(pauses).toEqual([5, 10, 20, 40]);
});

it.each(['', 'http://reports.example/'])('neither keeps nor sends anything for the receiver "%s"', (server) => {
  const asked = vi.spyOn(globalThis, 'fetch');
  const client = new AnalyticsClient('project', server, { appShow: true });
  client.track('event', {});
  timers.step(10);
  expect([storage.get('Analytics'), client.getDeviceId(), system.onShow.length]).toEqual([null, '', 0]);
  expect(asked).not.toHaveBeenCalled();
});

it('tells who has come, and of videos only where the host is asked for them', async () => {
  vi.spyOn(TAAPI, 'TA', 'get').mockReturnValue(new AnalyticsClient('project', address));
  playOn('WeiChat');
  const api = TAAPI.Instance;
  // No server has logged the player in.
  api.RepoetShareEvent();
  await until(() => expect(received).toMatchObject([{ event: 'share', properties: { user_id: '', channel: '' } }]));
  received = [];
  api.Init('weixin', { query: { path: 'fair' } });
  api.RepoetADEvent(TAAd_type.激励视频, view_state.观看完成);
  await until(() => expect(events()).toEqual(['register', undefined, 'login', undefined, 'advert']));
  const [register, , login, , advert] = received.map(({ properties }) => properties);
  expect(register).toMatchObject({ extend_id: 'fair', server_id: '1', channel: 'weixin_android' });
  expect(login).toMatchObject({ level: 1, vip_level: 0, user_id: expect.stringMatching(/^weixin_android_1_\w{8}$/) });
  expect(advert).toMatchObject({ ad_type: '激励视频', view_state: 4, server_id: 1, stay_time: -1 });
  restart();
  playOn('BL');
  received = [];
  TAAPI.Instance.Init(null);
  TAAPI.Instance.RepoetADEvent(TAAd_type.激励视频, view_state.打开页面);
  await until(() => expect(events()).toContain('login'));
  expect(events()).not.toContain('advert');
  expect(received[0]).toMatchObject({ event: 'login', properties: { channel: '', extend_id: '0' } });
});

it('tells host and publisher of the same step, each once', async () => {
  const heard: string[] = [];
  vi.spyOn(TAAPI, 'TA', 'get').mockReturnValue(new AnalyticsClient('project', address));
  hostGlobals.tt = { reportAnalytics: (name) => void heard.push(name) };
  AppPlatformManager.Instance.setAppPlatformApi();
  delete hostGlobals.tt;
  DataStatisticsManager.Instance.EnterMain();
  await until(() => expect(events()).toEqual(['EnterMain']));
  expect(heard).toEqual(['EnterMain']);
});
