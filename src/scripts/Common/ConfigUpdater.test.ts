import { createServer, type Server, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { director, type HostFiles, system } from '@engine';
import { patience } from '@engine/assets/download';
import { AppUtils } from '@game/Common/AppUtils';
import { pageFiles } from '@hosts/pageFiles';
import { strToU8, zipSync } from 'fflate';
import { afterAll, afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { ConfigUpdater } from './ConfigUpdater';

const json = (value: unknown) => strToU8(JSON.stringify(value));
const { VersionName } = AppUtils;
const kept = new Map<string, Uint8Array>();
const server = new Map<string, Uint8Array>();

const open = async (place: Map<string, Uint8Array>, name: string) => {
  const content = place.get(name);
  if (!content) throw new Error(`404 ${name}`);
  return content;
};
const files: HostFiles = {
  read: (name) => open(kept, name),
  write: async (name, content) => void kept.set(name, content),
  download: (url) => open(server, url.replace('https://tables/', '')),
};

/** Tables that can be told apart by what stands in them. */
const tables = (version: string) => ({ Setting: { Version: { Value: version } } });
/** The server offers tables of that version. */
const offer = (version: string, files: Record<string, Uint8Array> = { 'GameJsonCfg.json': json(tables(version)) }) => {
  server.set('GameJsonCfg.manifest', json({ version }));
  server.set('GameJsonCfg.zip', zipSync(files));
};
const check = () => ConfigUpdater.Instance.CheckConfigUpdate();
/** A start that leads into the town. */
const play = async () => {
  const found = await check();
  await ConfigUpdater.Instance.KeepTables();
  return found;
};

beforeEach(() => {
  kept.clear();
  server.clear();
  system.platform = 'wechat-game';
  system.files = files;
  Object.assign(AppUtils, { ConfigServer: 'https://tables/', VersionName: '0.9' });
  vi.spyOn(console, 'log').mockImplementation(() => {});
});
afterEach(() => {
  system.platform = 'browser';
  system.files = undefined;
  Object.assign(AppUtils, { ConfigServer: '', VersionName });
  vi.restoreAllMocks();
});

it.each([
  ['1.3.9', '1.3.10', -1],
  ['1.3.10', '1.3.10.0', 0],
  ['2', '1.9.9.9', 1],
  ['1.3.20.1.9', '1.3.20.1', 0],
])('compares %s with %s', (first, second, result) => {
  expect(ConfigUpdater.Instance.CompareVersion(first, second)).toBe(result);
});

it('fetches newer tables once and keeps them', async () => {
  offer('1.3.9');
  expect(await play()).toEqual(tables('1.3.9'));
  server.delete('GameJsonCfg.zip');
  expect(await play()).toEqual(tables('1.3.9'));
  offer('1.3.10');
  expect(await play()).toEqual(tables('1.3.10'));
  server.clear();
  expect(await play()).toEqual(tables('1.3.10'));
});

it('leaves the tables of a release alone that is newer than those of the server', async () => {
  offer('1.3.9');
  expect(await play()).toEqual(tables('1.3.9'));
  Object.assign(AppUtils, { VersionName: '1.3.10' });
  await expect(check()).rejects.toThrow('no tables but those of the release');
  server.clear();
  await expect(check()).rejects.toThrow('no tables but those of the release');
  offer('1.3.10.1');
  expect(await play()).toEqual(tables('1.3.10.1'));
});

it('gives tables that never lead into the town two starts, and no more until there are newer ones', async () => {
  offer('1');
  await play();
  offer('2');
  expect([await check(), await check(), await check()]).toEqual([tables('2'), tables('2'), tables('1')]);
  offer('3');
  expect(await play()).toEqual(tables('3'));
});

it('does not keep tables that break the start when it succeeds without them', async () => {
  offer('2');
  await check();
  await check();
  await expect(play()).rejects.toThrow('no tables but those of the release');
  await ConfigUpdater.Instance.KeepTables();
  expect([...kept.keys()]).toEqual(['GameJsonCfg.trial']);
});

it.each([{}, [], { Hero: {} }, { Hero: 'none' }, 'tables', null])('takes %j for no tables', async (content) => {
  offer('1');
  await play();
  offer('2', { 'GameJsonCfg.json': json(content) });
  expect(await check()).toEqual(tables('1'));
  // Nor does it matter that an earlier version of the game has kept it.
  kept.set('GameJsonCfg.json', json(content));
  offer('1');
  expect(await play()).toEqual(tables('1'));
});

it('waits ten seconds for all of it, and no longer', async () => {
  offer('1');
  system.files = { ...files, read: () => new Promise(() => {}) };
  const found = check();
  director.run(11, 0.5);
  await expect(found).rejects.toThrow('10 seconds');
});

it('plays with what it has when a package is broken, and tries again at the next start', async () => {
  offer('1');
  await play();
  offer('2', { '../GameJsonCfg.json': json({}) });
  expect(await play()).toEqual(tables('1'));
  offer('2', { 'GameJsonCfg.json': strToU8('{"Hero":') });
  expect(await play()).toEqual(tables('1'));
  expect(kept.get('GameJsonCfg.json')).toEqual(json(tables('1')));
  offer('2');
  expect(await play()).toEqual(tables('2'));
});

it('plays with what it has when the device has no room for anything newer', async () => {
  offer('1');
  await play();
  offer('2');
  system.files = { ...files, write: () => Promise.reject(new Error('the storage is full')) };
  expect(await check()).toEqual(tables('1'));
});

it('leaves hosts without files and builds without a server alone', async () => {
  offer('1');
  system.platform = 'native';
  await expect(check()).rejects.toThrow('platform not supported');
  system.platform = 'wechat-game';
  Object.assign(AppUtils, { ConfigServer: '' });
  await expect(check()).rejects.toThrow('platform not supported');
});

describe('with a real server', () => {
  const zip = zipSync({ 'GameJsonCfg.json': json(tables('2')) });
  /** What the server does when it is asked for the package. */
  let answer: (response: ServerResponse) => void;
  let real: Server;
  /** Pauses between tries last as long as the game's frames say. */
  let frames: NodeJS.Timeout;

  beforeAll(async () => {
    real = createServer((request, response) => {
      if (request.url?.endsWith('.manifest')) response.end(json({ version: '2' }));
      else answer(response);
    });
    await new Promise<void>((done) => real.listen(0, '127.0.0.1', done));
    frames = setInterval(() => director.step(0.05), 10);
  });
  afterAll(() => {
    clearInterval(frames);
    real.closeAllConnections();
    real.close();
  });
  beforeEach(() => {
    system.files = { ...files, download: pageFiles.download };
    Object.assign(AppUtils, { ConfigServer: `http://127.0.0.1:${(real.address() as AddressInfo).port}` });
    kept.set('GameJsonCfg.json', json(tables('1')));
    kept.set('GameJsonCfg.manifest', json({ version: '1' }));
  });

  it.each<[string, (response: ServerResponse) => void]>([
    ['answers', (response) => response.end(zip)],
    ['answers late', (response) => void setTimeout(() => response.end(zip), 150)],
  ])('takes the newer tables when it %s', async (_, respond) => {
    answer = respond;
    expect(await play()).toEqual(tables('2'));
    expect(kept.get('GameJsonCfg.manifest')).toEqual(new Uint8Array(json({ version: '2' })));
  });

  it.each<[string, (response: ServerResponse) => void]>([
    ['says 404', (response) => response.writeHead(404).end()],
    ['never answers', () => {}],
    [
      'cuts the line',
      (response) => {
        response.writeHead(200, { 'content-length': zip.length });
        response.write(zip.slice(0, 40), () => response.destroy());
      },
    ],
    ['sends half an archive', (response) => response.end(zip.slice(0, zip.length / 2))],
    ['sends something else', (response) => response.end('<html>Log in to this network</html>')],
  ])('plays with the old tables, which saved games may need, and keeps them when it %s', async (_, respond) => {
    answer = respond;
    patience.milliseconds = 400;
    expect(await play()).toEqual(tables('1'));
    expect(kept.get('GameJsonCfg.json')).toEqual(json(tables('1')));
    expect(kept.get('GameJsonCfg.manifest')).toEqual(json({ version: '1' }));
  });
});
