import {
  assets,
  clock,
  director,
  forever,
  type Node,
  type Point,
  type Rect,
  run,
  Sprite,
  type SpriteFrame,
  scaleTo,
  system,
  TextBase,
} from '@engine';
import type { LanguageType } from '@game/Common/LanguageType';
import { LoaderManager } from '@game/Common/LoaderManager';
import { tongueOf } from '@game/Common/languages';
import { hostCalls, miniGame } from '@game/Common/miniGame';
import { GameBundles } from '@game/Common/ResUtils';
import { AtlasManager, type AtlasType } from '@game/Managers/AtlasManager';

interface Size {
  width: number;
  height: number;
}

/** The picture that each sprite was asked to show last. */
const wishes = new WeakMap<Sprite, object>();

/** Shows a picture when it arrives, unless the sprite is gone or was asked for another one meanwhile. */
function whenItArrives(sprite: Sprite): (frame: SpriteFrame | null) => void {
  const wish = {};
  wishes.set(sprite, wish);
  return (frame) => {
    if (frame && sprite.isValid && wishes.get(sprite) === wish) sprite.frame = frame;
  };
}

/** Small things that many screens need: icons, greyed nodes, the screen's measures. */
export class UIUtils {
  /** Shows an icon of a named atlas; until it has arrived, and when it is missing, the old picture stays. */
  static SetIconSprite(sprite: Sprite, frameName: string, atlasName: string): void {
    const isBasic = atlasName === 'common' || atlasName === 'main';
    const bundle = isBasic ? GameBundles.basic : GameBundles.loadOnPlay;
    AtlasManager.Instance.LoadSpriteFrameByAtlasName(frameName, atlasName, bundle, whenItArrives(sprite));
  }

  static SetIconAtlasSprite(sprite: Sprite, frameName: string, atlasPath: string): void {
    LoaderManager.Instance.LoadBundleSpriteFromAtlas(
      atlasPath,
      frameName,
      GameBundles.loadOnPlay,
      whenItArrives(sprite),
    );
  }

  /** A player's portrait: an address of his own or a frame of the atlas. `stillWanted` is asked when it has arrived. */
  static SetAvatarIcon(sprite: Sprite, source: string, atlas: AtlasType, stillWanted = () => true): void {
    const setFrame = whenItArrives(sprite);
    const show = (frame: SpriteFrame | null) => {
      if (stillWanted()) setFrame(frame);
    };
    if (!source) sprite.frame = null;
    else if (!source.startsWith('http')) {
      AtlasManager.Instance.LoadSpriteFrameByAtlasType(source, atlas, GameBundles.loadOnPlay, show);
    } else {
      LoaderManager.Instance.LoadExternalAsset(source, (frame) => {
        if (!frame) console.error('下载用户头像失败', source);
        show(frame);
      });
    }
  }

  /** A picture from a data address, or null when it can't be read. */
  static LoadTextureFromBase64(dataUrl: string, done: (frame: SpriteFrame | null) => void): void {
    const take = (frame: SpriteFrame) => {
      console.log('>>>>>load Sprite onloadSuccess');
      done(frame);
    };
    assets.loadRemote(dataUrl).then(take, (error) => {
      console.error('>>>>>load Sprite Error', error);
      done(null);
    });
  }

  /** What a picture with words in it is called in a language, and in which atlas it lies. */
  static GetIconSuffixAndAtlasByLanguageType(language: LanguageType): {
    suffix: string;
    atlas?: keyof typeof AtlasType;
  } {
    return tongueOf(language).pictures ?? { suffix: '' };
  }

  /** A function that does nothing while its last call is younger than the interval, in milliseconds. */
  static Throttle<Args extends unknown[]>(callback: (...args: Args) => void, interval = 1000): (...args: Args) => void {
    let last = Number.NEGATIVE_INFINITY;
    return (...args) => {
      const now = clock.now();
      // A clock that was set back must not silence the button.
      if (Math.abs(now - last) < interval) return;
      last = now;
      callback(...args);
    };
  }

  // The host measures its window from the top left, in its own points; the game from the bottom left.

  static WindowPosToWorldPos({ x, y }: Point): Point {
    const size = UIUtils.WindowSizeToWorldSize({ width: x, height: y });
    return { x: size.width, y: director.visibleHeight - size.height };
  }

  static WorldPosToWindowPos({ x, y }: Point): Point {
    const size = UIUtils.WorldSizeToWindowSize({ width: x, height: director.visibleHeight - y });
    return { x: size.width, y: size.height };
  }

  static WindowSizeToWorldSize({ width, height }: Size): Size {
    return {
      width: (width * director.visibleWidth) / system.frameWidth,
      height: (height * director.visibleHeight) / system.frameHeight,
    };
  }

  static WorldSizeToWindowSize({ width, height }: Size): Size {
    return {
      width: (width * system.frameWidth) / director.visibleWidth,
      height: (height * system.frameHeight) / director.visibleHeight,
    };
  }

  /** The part of the screen that nothing of the device covers. */
  static getSafeAreaRect(): Rect {
    if (miniGame()?.clearsNotches) return { x: 0, y: 0, width: director.visibleWidth, height: director.visibleHeight };
    return { ...director.safeArea };
  }

  /** The safe area below the button that a mini-game host draws over the game. */
  static GetSafeAreaRectWithMenu(): Rect {
    const area = UIUtils.getSafeAreaRect();
    const button = hostCalls()?.getMenuButtonBoundingClientRect?.();
    if (button) {
      const gap = director.visibleHeight - area.y - area.height;
      const { height: reach } = UIUtils.WindowSizeToWorldSize({ width: 0, height: button.bottom });
      area.height -= Math.max(reach - gap, 0);
    }
    return area;
  }

  /** Takes the colours from a node's pictures and texts, or gives them back. */
  static SetSpriteStates(node: Node, grey: boolean, recursive = false): void {
    for (const type of [Sprite, TextBase]) {
      const own = node.getComponent<Sprite | TextBase>(type);
      const all = recursive ? node.getComponentsInChildren<Sprite | TextBase>(type) : own ? [own] : [];
      for (const component of all) UIUtils.SetSpriteGray(component, grey);
    }
  }

  static SetSpriteGray(component: Sprite | TextBase, grey: boolean): void {
    component.grey = grey;
  }

  /** A slow pulse that asks to be touched. */
  static PlayBreatheAnimtion(node: Node, start = true): void {
    node.stopActions();
    node.scale = 1;
    if (start) run(node, forever(scaleTo(0.3, 0.9), scaleTo(0.3, 1)));
  }
}
