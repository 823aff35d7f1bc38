import { storage } from '@engine';
import { DeviceStore } from '@game/testing/newGame';
import { expect, it } from 'vitest';
import { openDrawer } from './openDrawer';

/** The texts that the game finds on the device when it opens its drawer. */
function open(device: DeviceStore, folder = '/game/'): string[] {
  openDrawer(folder, device);
  return ['Player', 'Role', 'Score'].map((key) => storage.get(key) ?? '-');
}

const player = (left: number) => JSON.stringify({ Language: 1, OfflineTime: left });

function deviceWith(texts: Record<string, string>): DeviceStore {
  const device = new DeviceStore();
  for (const [key, text] of Object.entries(texts)) device.setItem(key, text);
  return device;
}

it('keeps apart what other games and other folders write, and takes along what the player had', () => {
  const device = deviceWith({ Player: player(1), Role: 'coins', Score: 'of another game', OpenPage: 'old' });
  expect(open(device)).toEqual([player(1), 'coins', '-']);
  storage.set('Role', 'more coins');
  storage.set('Player', player(2));
  device.setItem('Role', 'of another game');
  expect(open(device)).toEqual([player(2), 'more coins', '-']);
  // Under any other key every player would lose his game.
  expect(device.getItem('Quorvane /game/ Player')).toBe(player(2));
  // A page of the older release that is still open can't save any more.
  expect(device.getItem('OpenPage')).not.toBe('old');
  // The game has moved, or the next release is being tested: both go on from here, independently.
  expect(open(device, '/next/')).toEqual([player(2), 'more coins', '-']);
  storage.set('Role', 'spent');
  expect(open(device)).toEqual([player(2), 'more coins', '-']);
});

it('begins anew where only another game has players', () => {
  expect(open(deviceWith({ Player: '{"name":"Bo"}', Role: 'wizard' }))).toEqual(['-', '-', '-']);
});

it('goes on where it was when there is no room for a copy', () => {
  const device = deviceWith({ Player: player(1), Role: 'coins' });
  device.room = 10;
  expect(open(device)).toEqual([player(1), 'coins', '-']);
  storage.set('Role', 'coin');
  expect(device.getItem('Role')).toBe('coin');
});

it('copies the whole game, wherever the page dies and however little room there is', () => {
  for (let run = 0; run < 80; run++) {
    const device = deviceWith({ Player: player(1), Role: 'coins', Chapter: '{"ChapterList":{}}' });
    device.room = 20 * (run >> 3);
    device.writesLeft = run % 8;
    open(device);
    device.writesLeft = Number.POSITIVE_INFINITY;
    expect(open(device)).toEqual([player(1), 'coins', '-']);
  }
});

it('takes along a journey whose account can not be read', () => {
  const device = deviceWith({ Player: '{broken', Role: 'coins', Chapter: '{"ChapterList":{}}' });
  expect(open(device)).toEqual(['{broken', 'coins', '-']);
});

it('keeps the latest journey when the device has lost the player, although an older one lies beside it', () => {
  const device = deviceWith({ Player: player(1), Role: 'coins', Chapter: '{"ChapterList":{}}' });
  open(device);
  // The game begins, and saves.
  storage.set('OpenPage', 'this one');
  storage.set('Role', 'many more coins');
  storage.remove('Player');
  expect(open(device)).toEqual(['-', 'many more coins', '-']);
});
