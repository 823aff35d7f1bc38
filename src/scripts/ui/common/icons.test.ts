import { assets, Node, Sprite } from '@engine';
import type { FrameEntry } from '@engine/assets/Manifest';
import { StandInFiles } from '@engine/assets/sources';
import { AtlasManager, AtlasType } from '@game/Managers/AtlasManager';
import { BaseManager } from '@game/Managers/BaseManager';
import { beforeEach, expect, it, vi } from 'vitest';
import { UIUtils } from './UIUtils';

const frame: FrameEntry = [0, 0, 10, 10, 0, 0, 10, 10];
const atlas = (name: string) => ({ kind: 'atlas' as const, file: name, resolution: 1, frames: { [name]: frame } });
let sprite: Sprite;

beforeEach(() => {
  BaseManager.forgetAll();
  assets.useFiles(
    new StandInFiles({
      basic: { 'atlas/common': atlas('common') },
      loadOnPlay: { 'atlas/hero': atlas('hero'), 'atlas/heroIcon': atlas('heroIcon') },
    }),
  );
  sprite = new Node().addComponent(Sprite);
});

it('shows the icon that was asked for last, whichever arrives first', async () => {
  UIUtils.SetIconSprite(sprite, 'hero', 'hero');
  UIUtils.SetIconSprite(sprite, 'common', 'common');
  await vi.waitFor(() => expect(sprite.frame?.name).toBe('common'));
  await vi.waitFor(() => expect(AtlasManager.Instance.CacheData.has('atlas/hero')).toBe(true));
  expect(sprite.frame?.name).toBe('common');
});

it('shows a portrait only while it is wanted', async () => {
  let isWanted = false;
  UIUtils.SetAvatarIcon(sprite, 'heroIcon', AtlasType.heroIcon, () => isWanted);
  await vi.waitFor(() => expect(AtlasManager.Instance.CacheData.size).toBe(1));
  expect(sprite.frame).toBeNull();
  isWanted = true;
  UIUtils.SetAvatarIcon(sprite, 'heroIcon', AtlasType.heroIcon, () => isWanted);
  expect(sprite.frame?.name).toBe('heroIcon');
  UIUtils.SetAvatarIcon(sprite, '', AtlasType.heroIcon);
  expect(sprite.frame).toBeNull();
});
