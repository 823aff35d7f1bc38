/*
 * Checks how ConfigUpdater chooses between fetched and kept tables, with two maps in place of the
 * host's files and the server. `offer` puts a version and its zip on the server, `check` runs the
 * update, and the package it returns shows which tables were used. Platform and server are shared
 * settings, so they are put back after each test.
 */
import { type HostFiles, system } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { strToU8, zipSync } from 'fflate';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { ConfigUpdater } from './ConfigUpdater';

const json = (value: unknown) => strToU8(JSON.stringify(value));
const kept = new Map<string, Uint8Array>();
const server = new Map<string, Uint8Array>();

const open = async (place: Map<string, Uint8Array>, name: string) => {
  const content = place.get(name);
  // A missing file must reject: the updater then falls back to the kept package or fetches a new
  // one.
  if (!content) throw new Error(`404 ${name}`);
  return content;
};
const files: HostFiles = {
  read: (name) => open(kept, name),
  write: async (name, content) => void kept.set(name, content),
  download: (url) => open(server, url.replace('https://tables/', '')),
};

/** The server offers tables of that version. */
const offer = (version: string, files: Record<string, Uint8Array> = { 'GameJsonCfg.json': json({ version }) }) => {
  server.set('GameJsonCfg.manifest', json({ version }));
  server.set('GameJsonCfg.zip', zipSync(files));
};
const check = () => ConfigUpdater.Instance.CheckConfigUpdate();

beforeEach(() => {
  kept.clear();
  server.clear();
  system.platform = 'wechat-game';
  system.files = files;
  Object.assign(AppUtils, { ConfigServer: 'https://tables/' });
  vi.spyOn(console, 'log').mockImplementation(() => {});
});
afterEach(() => {
  system.platform = 'browser';
  system.files = undefined;
  Object.assign(AppUtils, { ConfigServer: '' });
  vi.restoreAllMocks();
});

// Parts compare as numbers, so 10 is above 9; absent parts count as 0, and a fifth part is
// ignored.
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
  expect(await check()).toEqual({ version: '1.3.9' });
  server.delete('GameJsonCfg.zip');
  expect(await check()).toEqual({ version: '1.3.9' });
  offer('1.3.10');
  expect(await check()).toEqual({ version: '1.3.10' });
  server.clear();
  expect(await check()).toEqual({ version: '1.3.10' });
});

it('keeps what it has when a package is broken, and tries again at the next start', async () => {
  offer('1');
  await check();
  // The path before the name makes it another entry, so the filter finds nothing. This package and
  // the cut-off JSON below both fail before the first write, so version 1 stays noted and 2 still
  // counts as newer.
  offer('2', { '../GameJsonCfg.json': json({}) });
  await expect(check()).rejects.toThrow('no GameJsonCfg.json');
  offer('2', { 'GameJsonCfg.json': strToU8('{"Hero":') });
  await expect(check()).rejects.toThrow();
  expect([...kept.keys()]).toEqual(['GameJsonCfg.json', 'GameJsonCfg.manifest']);
  offer('2');
  expect(await check()).toEqual({ version: '2' });
});

it('leaves hosts without files and builds without a server alone', async () => {
  offer('1');
  // `files` is still set here, so the platform's name alone leads to the refusal.
  system.platform = 'native';
  await expect(check()).rejects.toThrow('platform not supported');
  system.platform = 'wechat-game';
  Object.assign(AppUtils, { ConfigServer: '' });
  await expect(check()).rejects.toThrow('platform not supported');
});
