/*
 * Checks how pictures from atlases reach a sprite: through UIUtils, through a tab and through a
 * reward icon. Before each test the managers start anew, small made-up atlases take the place of
 * the real files, and a new sprite is made on which the result is read. A frame comes at once when
 * its atlas is cached and later when it isn't, so a test either waits for the frame or loads the
 * atlases first.
 */
import { assets, Label, Node, Sprite } from '@engine';
import type { FrameEntry } from '@engine/assets/Manifest';
import { StandInFiles } from '@engine/assets/sources';
import { BaseManager } from '@game/Common/BaseManager';
import { ConfigManager } from '@game/Common/ConfigManager';
import { LanguageType } from '@game/Common/LanguageType';
import { GameBundles } from '@game/Common/ResUtils';
import { AtlasManager, AtlasSpriteRes, AtlasType } from '@game/Managers/AtlasManager';
import { smallWorld } from '@game/testing/tables';
import { beforeEach, expect, it, vi } from 'vitest';
import { UICommonTabItem } from './UICommonTabItem';
import { UIRewardIcon } from './UIRewardIcon';
import { UIUtils } from './UIUtils';

const frame: FrameEntry = [0, 0, 10, 10, 0, 0, 10, 10];
/**
 * An atlas holds a frame of its own name besides those listed: atlas('main', 'ico_ingot_02') has
 * the frames 'main' and 'ico_ingot_02'.
 */
const atlas = (name: string, ...frames: string[]) => ({
  kind: 'atlas' as const,
  file: name,
  resolution: 1,
  frames: Object.fromEntries([name, ...frames].map((one) => [one, frame])),
});
let sprite: Sprite;

beforeEach(() => {
  // One test counts the cached atlases, so none may be left from the test before.
  BaseManager.forgetAll();
  assets.useFiles(
    new StandInFiles({
      basic: { 'atlas/common': atlas('common'), 'atlas/main': atlas('main', 'ico_pocke_coin', 'ico_ingot_02') },
      loadOnPlay: { 'atlas/hero': atlas('hero'), 'atlas/heroIcon': atlas('heroIcon') },
    }),
  );
  sprite = new Node().addComponent(Sprite);
});

it('shows the icon that was asked for last, whichever arrives first', async () => {
  UIUtils.SetIconSprite(sprite, 'hero', 'hero');
  UIUtils.SetIconSprite(sprite, 'common', 'common');
  await vi.waitFor(() => expect(sprite.frame?.name).toBe('common'));
  // The atlas asked for first must have arrived too, or the check below would run before it had a
  // chance to replace the icon.
  await vi.waitFor(() => expect(AtlasManager.Instance.CacheData.has('atlas/hero')).toBe(true));
  expect(sprite.frame?.name).toBe('common');
});

it('shows a portrait only while it is wanted', async () => {
  let isWanted = false;
  UIUtils.SetAvatarIcon(sprite, 'heroIcon', AtlasType.heroIcon, () => isWanted);
  // Once the atlas is cached, only the callback's answer can keep the sprite empty, not a slow
  // file.
  await vi.waitFor(() => expect(AtlasManager.Instance.CacheData.size).toBe(1));
  expect(sprite.frame).toBeNull();
  isWanted = true;
  UIUtils.SetAvatarIcon(sprite, 'heroIcon', AtlasType.heroIcon, () => isWanted);
  // There is no waiting here: the atlas is cached since the first request, so the frame is set
  // within the call.
  expect(sprite.frame?.name).toBe('heroIcon');
  UIUtils.SetAvatarIcon(sprite, '', AtlasType.heroIcon);
  expect(sprite.frame).toBeNull();
});

it('knows where pictures with words in them have their other languages', () => {
  const place = UIUtils.GetIconSuffixAndAtlasByLanguageType;
  expect(place(LanguageType.Korean)).toEqual({ suffix: '_H', atlas: 'translateH' });
  expect(place(LanguageType.Chinese)).toEqual({ suffix: '' });
});

it('leaves it to the owner of the tabs which one is open', () => {
  const tab = sprite.node.addComponent(UICommonTabItem);
  tab.m_bgIcon = sprite;
  tab.SelectedTabStyle = { BgSpriteRes: new AtlasSpriteRes('common', 'common') };
  // This atlas lies in another bundle than 'common', so the bundle has to be named.
  tab.DeselectTabStyle = { BgSpriteRes: new AtlasSpriteRes('hero', 'hero', GameBundles.loadOnPlay) };
  const chosen = vi.fn();
  tab.SetSelectFunc(chosen);
  tab.Init('2');
  tab.OnSelected();
  // A tap passes on the index, as the number 2 made from '2', and leaves the picture alone until
  // SetSelected is called.
  expect([chosen.mock.calls, sprite.frame]).toEqual([[[2]], null]);
  tab.SetSelected(true);
  tab.SetSelected(false);
  return vi.waitFor(() => expect(sprite.frame?.name).toBe('hero'));
});

it.each([
  [410001, 'ico_pocke_coin', 'x1500'],
  [410003, 'ico_ingot_02', 'x1500'],
  [410004, undefined, 'x1500'],
])('shows an amount of item %i', async (ItemID, icon, amount) => {
  ConfigManager.Instance.TakeIn(smallWorld);
  // The frame is read right after Init, so the atlases must be there before it.
  await new Promise((done) => AtlasManager.Instance.Preload(done));
  const reward = new UIRewardIcon();
  reward.m_rewardIcon = sprite;
  reward.m_rewardNumLabel = new Node().addComponent(Label);
  reward.Init({ ItemID, ItemNum: 1500 });
  expect([sprite.frame?.name, reward.m_rewardNumLabel.text]).toEqual([icon, amount]);
});
