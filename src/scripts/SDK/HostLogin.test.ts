/*
 * Checks the login of a mini-game host against fake hosts and a real HTTP server on this machine.
 * The server records each requested path and replies with whatever the shared answer holds, so a
 * test sets the answer before it logs in. Game data and the record of requests are renewed before
 * each test, and spies are restored after it.
 */
import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { AppUtils } from '@game/Common/AppUtils';
import { GEvent } from '@game/Common/GEvent';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { HttpManager } from '@game/Network/HttpManager';
import { hear, newGame, stored } from '@game/testing/newGame';
import { afterAll, afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { HostLogin } from './HostLogin';
import { bytedance } from './hosts/bytedance';
import { wechat } from './hosts/wechat';
import type { MiniGameHost, UserInfoResult } from './MiniGameHost';

let server: Server;
let answer = { status: 200, body: '' };
const asked: string[] = [];

beforeAll(async () => {
  server = createServer((request, response) => {
    asked.push(request.url ?? '');
    response.statusCode = answer.status;
    response.end(answer.body);
  });
  // Port 0 lets the system pick a free port, which is known only once the server listens; the
  // address is therefore built afterwards.
  await new Promise<void>((done) => server.listen(0, '127.0.0.1', done));
  const address = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  Object.assign(AppUtils, { HttpWeChatLoginUrl: `${address}/login?app=game&` });
});
afterAll(() => server.close());
beforeEach(() => {
  asked.length = 0;
  newGame();
  vi.spyOn(console, 'warn').mockImplementation(() => {});
});
afterEach(() => vi.restoreAllMocks());

const loginOf = (api: MiniGameHost | null, host = wechat) => new HostLogin(api, host, null);
/**
 * The ampersand shows that the code is escaped: sent as it is, it would split the query, so the
 * server must see a%26b.
 */
const withCode: MiniGameHost = { login: ({ success }) => success({ code: 'a&b' }) };
const openId = () => GameDataManager.Instance.UserData.UserOpenId;

it('turns the code of the host into an open id', async () => {
  const told = hear(GEvent.TellFriends);
  answer = { status: 200, body: JSON.stringify({ acc: 'me', success: true }) };
  await loginOf(withCode).login();
  expect([asked, openId()]).toEqual([['/login?app=game&js_code=a%26b'], 'me']);
  expect(told.map(([, message]) => message)).toEqual([
    { message: 'InitOpenID', openID: 'me' },
    { message: 'UserLoginSuc', result: true },
  ]);
});

// Two of the answers name an account although the login failed, once by success and once by status
// 500. The id must stay empty, so neither the name nor the success flag may be believed alone.
it.each([
  ['the host refuses', { login: ({ fail }) => fail('no') } as MiniGameHost, 200, '{}'],
  ['the host gives no code', { login: ({ success }) => success({}) } as MiniGameHost, 200, '{}'],
  ['there is no host', null, 200, '{}'],
  ['the server refuses', withCode, 200, '{"acc":"somebody","success":false}'],
  ['the server is broken', withCode, 500, '{"acc":"somebody","success":true}'],
  ['the server talks nonsense', withCode, 200, 'hello'],
] as const)('logs nobody in when %s', async (_what, api, status, body) => {
  answer = { status, body };
  await expect(loginOf(api).login()).rejects.toBeDefined();
  expect(openId()).toBe('');
});

const panda: UserInfoResult = { userInfo: { nickName: 'Panda', avatarUrl: 'panda.png' } };
/**
 * getUserInfo succeeds even where the scope is denied, so an empty name proves that the setting
 * was respected and not that the host refused.
 */
const setting = (isAllowed: boolean): MiniGameHost => ({
  getSetting: ({ success }) => success({ authSetting: { 'scope.userInfo': isAllowed } }),
  getUserInfo: ({ success }) => success(panda),
  authorize: vi.fn(({ success }) => success({})),
});

it.each([
  ['the name where that is allowed', setting(true), wechat, 'Panda', 0],
  ['nothing and asks nobody where it is not', setting(false), wechat, '', 0],
  ['the player on the one host that can', setting(false), bytedance, '', 1],
] as const)('asks for %s', async (_what, api, host, name, times) => {
  // Either callback settles the promise, so a wrong outcome fails the comparison below instead of
  // running into a timeout.
  const ends = await new Promise((done) => {
    loginOf(api, host).userInfo(
      () => done('known'),
      () => done('unknown'),
    );
  });
  expect([ends, GameDataManager.Instance.UserData.UserNickname]).toEqual([name ? 'known' : 'unknown', name]);
  expect(api.authorize).toHaveBeenCalledTimes(times);
});

it.each(['getSystemInfo', 'createUserInfoButton'] as const)(
  'says that there is no button when %s breaks',
  async (call) => {
    const host = { getSystemInfo: ({ success }) => success({}), createUserInfoButton: vi.fn() } as MiniGameHost;
    // Replaces one of the two working calls with one that throws. The error must end in null and a
    // single onFail, not in a rejected promise.
    host[call] = () => {
      throw new Error('not in this version');
    };
    const onFail = vi.fn();
    const area = { left: 0, top: 0, width: 9, height: 9 };
    expect(await loginOf(host).button(area, () => {}, onFail)).toBeNull();
    expect(onFail).toHaveBeenCalledOnce();
  },
);

it.each([
  ['makes no account where no server keeps them', '', []],
  ['tells the server that keeps accounts who plays', 'https://accounts.example/login', ['account', 'password']],
])('%s', async (_what, HttpLoginUrl, words) => {
  const tell = vi.spyOn(HttpManager.Instance, 'RequestLogin').mockReturnValue();
  const { HttpLoginUrl: before } = AppUtils;
  Object.assign(AppUtils, { HttpLoginUrl });
  await new Promise((done) => loginOf(setting(true)).userInfo(done, done));
  // Put back before the expectations, so that a failing one doesn't leave the address changed for
  // later tests.
  Object.assign(AppUtils, { HttpLoginUrl: before });
  // The list of words also gives the number of calls: none makes 0, and the pair of account and
  // password makes 2 / 2 = 1.
  expect(tell).toHaveBeenCalledTimes(words.length / 2);
  expect(Object.keys(stored('Player').UserAccount ?? {})).toEqual(words);
});
