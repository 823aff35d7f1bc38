import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { clock, system, timers } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { BaseManager } from '@game/Common/BaseManager';
import { GEvent } from '@game/Common/GEvent';
import { hear, newGame } from '@game/testing/newGame';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { WebSocket, WebSocketServer } from 'ws';
import { CMD } from './NetUtils';
import { WSManager } from './WSManager';

type Message = Record<string, unknown>;

let server: Server;
let sockets: WebSocketServer;
let line: WebSocket;
/** The messages and the HTTP requests of the game. */
let received: Message[];
let requests: string[];
let hasServer = true;
const address = (protocol: string) => `${protocol}://127.0.0.1:${(server.address() as AddressInfo).port}`;

beforeEach(async () => {
  vi.stubGlobal('WebSocket', WebSocket);
  for (const level of ['warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => {});
  received = [];
  requests = [];
  server = createServer(async (request, response) => {
    let body = '';
    for await (const part of request) body += part;
    // Newer versions of Node.js send the question mark of an empty query.
    requests.push(`${request.url?.replace(/\?$/, '')} ${body}`);
    response.end(JSON.stringify({ uid: 7, sid: 8, wss: hasServer ? address('ws') : undefined }));
  });
  await new Promise<void>((done) => server.listen(0, '127.0.0.1', done));
  sockets = new WebSocketServer({ server });
  sockets.on('connection', (socket) => {
    line = socket;
    socket.on('message', (frame: Buffer) => {
      expect(frame.readUInt16BE()).toBe(frame.length);
      received.push(JSON.parse(frame.subarray(2).toString()));
    });
  });
  newGame();
});
afterEach(() => {
  WSManager.Instance.Disconnect();
  BaseManager.forgetAll();
  for (const socket of sockets.clients) socket.terminate();
  server.close();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

const say = (reply: unknown) => {
  const body = Buffer.from(typeof reply === 'string' ? reply : JSON.stringify(reply));
  line.send(Buffer.concat([Buffer.alloc(2), body, Buffer.alloc(1)]));
};
const until = (isSo: () => boolean) => vi.waitFor(() => expect(isSo()).toBe(true));
const sent = (command: CMD) => received.filter(({ cmd }) => cmd === command);

async function connect(): Promise<WSManager> {
  const game = WSManager.Instance;
  AppUtils.ServerIP = address('ws');
  game.connect(AppUtils.ServerIP);
  await until(() => sent(CMD.Login).length === 1);
  return game;
}

it('opens an account without a word of it in an address, and goes on to the server that it is told', async () => {
  Object.assign(AppUtils, { HttpLoginUrl: `${address('http')}/login?` });
  await WSManager.Instance.RequestRegister('panda', 'sécret&1', 3);
  expect(requests).toEqual(['/login acc=panda&pass=s%C3%A9cret%261&platid=3&type=1']);
  await until(() => sent(CMD.Login).length === 1);
  expect(received[0]).toMatchObject({ msgid: 1002, uid: 7, sid: 8, flag: 256, login: 1 });
  const heard = hear(GEvent.USER_LOGIN_FAIL);
  await WSManager.Instance.RequestRegister('panda', '', 3);
  expect(heard).toHaveLength(1);
  hasServer = false;
  await WSManager.Instance.RequestRegister('panda', 'secret', 3);
  hasServer = true;
  expect(heard).toHaveLength(2);
});

it('sends only the last of the commands that wait for the line', async () => {
  WSManager.Instance.SendMsg(CMD.ReplaceAccount, { name: '一' });
  WSManager.Instance.SendMsg(CMD.ReplaceAccount, { name: '添饭和尚' });
  await connect();
  expect(sent(CMD.ReplaceAccount).map(({ name }) => name)).toEqual(['添饭和尚']);
});

it('logs in by the line that it was opening when the first command came', async () => {
  AppUtils.ServerIP = address('ws');
  WSManager.Instance.connect(AppUtils.ServerIP);
  WSManager.Instance.SendMsg(CMD.ReplaceAccount, { name: '添饭和尚' });
  await until(() => received.length === 2);
  timers.step(3.01);
  expect([received.map(({ cmd }) => cmd), sockets.clients.size]).toEqual([[CMD.ReplaceAccount, CMD.Login], 1]);
});

it('logs in when the first line that opens is not the first one that was tried', async () => {
  const game = WSManager.Instance;
  AppUtils.ServerIP = address('ws');
  server.prependOnceListener('upgrade', (_request, socket) => socket.destroy());
  game.connect(AppUtils.ServerIP);
  await until(() => game.IsReconnecting);
  timers.step(3.01);
  await until(() => sent(CMD.Login).length === 1);
});

it('confirms what the server grants, and takes back what was built on a refusal', async () => {
  const game = await connect();
  const log: string[] = [];
  const change = (name: string) =>
    game.SendMsg(CMD.ReplaceAccount, { name }, undefined, undefined, [name], {
      confirmCb: (_data, name) => log.push(`${name} stays`),
      rollbackCb: (name) => log.push(`${name} goes`),
    });
  for (const name of ['one', 'two', 'three', 'four']) change(name);
  await until(() => sent(CMD.ReplaceAccount).length === 4);
  const [, two, three] = sent(CMD.ReplaceAccount);
  line.send('no frame');
  say('{ half a mess');
  say({ result: 0, cmd: two.cmd, seq: two.seq });
  say({ result: 5, cmd: three.cmd, seq: three.seq });
  await until(() => log.length === 3);
  expect(log).toEqual(['two stays', 'four goes', 'three goes']);
});

it('speaks up in a silence, gives up a dead line and comes back', async () => {
  const game = await connect();
  const heard = hear(GEvent.Socket_Closed, GEvent.Socket_Reconnected);
  const now = clock.now();
  clock.replace(() => now + 6000);
  timers.step(1.01);
  await until(() => sent(CMD.HeartBeat).length === 1);
  clock.replace(() => now + 11_000);
  timers.step(1.01);
  expect(game.is_connected).toBe(false);
  timers.step(3.01);
  await until(() => game.is_connected);
  expect(heard.map(([name]) => name)).toEqual(['Socket_Closed', 'Socket_Reconnected']);
  line.terminate();
  await until(() => !game.is_connected);
});

it('asks the player after three attempts in vain', async () => {
  const ask = vi.spyOn(system.services, 'ask');
  const game = await connect();
  server.close();
  for (const socket of sockets.clients) socket.terminate();
  for (let attempt = 0; attempt < 4; attempt++) {
    await until(() => !game.is_connected);
    await vi.waitFor(() => {
      timers.step(3.01);
      expect(game.IsReconnecting || ask.mock.calls.length > 0).toBe(true);
    });
    await new Promise((done) => setTimeout(done, 50));
  }
  await vi.waitFor(() => {
    timers.step(3.01);
    expect(ask).toHaveBeenCalledOnce();
  });
});

it('refuses a connection that is not encrypted', () => {
  WSManager.Instance.connect('ws://games.example');
  expect(console.error).toHaveBeenCalled();
});
