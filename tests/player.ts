import { buildPackage } from '@content/package';
import type { Point } from '@engine';
import type { CDPSession, Page } from 'playwright-core';
import type { GameBrowser, View } from '../tools/browser';
import type { Sight } from './finger';

/** How long a busy machine may take to load a window, in real milliseconds: the game's own time runs ahead. */
const LONGEST_LOAD = 60_000;

/** Runs a line of script in the page. There `director` and the engine's names are global. */
export const run = <T>(page: Page, script: string): Promise<T> => page.evaluate(script) as Promise<T>;

/** Runs in the page before the game does: the clock moves on only when the player lets time pass. */
function takeClock(): void {
  const begin = Date.now();
  Date.now = () => begin + Number(sessionStorage.getItem('ahead'));
}

/**
 * Runs in the page before the game does and replaces `draw` by an empty function: without a graphics card drawing takes
 * most of the time. `photograph` deletes it for its picture.
 */
export function closeEyes(): void {
  let director: { screen: { draw?: () => void } };
  Object.defineProperty(globalThis, 'director', {
    get: () => director,
    set: (value) => {
      director = value;
      director.screen.draw = () => {};
    },
  });
}

/** Takes a picture of what the player would see now. */
export async function photograph(page: Page, path: string): Promise<void> {
  await run(page, 'delete director.screen.draw');
  await page.screenshot({ path });
  await run(page, 'director.screen.draw = () => {}');
}

/** A place where it is morning of the same day: many hours may pass there before a new one begins. */
function morningZone(): string {
  const now = new Date();
  const ahead = 8 - now.getHours() - now.getTimezoneOffset() / 60;
  const hours = Math.round(Math.min(Math.max(ahead, -12), 14));
  // These names count hours westwards.
  return `Etc/GMT${hours > 0 ? '-' : '+'}${Math.abs(hours)}`;
}

/** Opens the game and collects the errors of its page. */
export async function open(
  game: GameBrowser,
  query = '',
  view: View = {},
  stored?: readonly (readonly [key: string, text: string])[],
): Promise<{ page: Page; errors: string[] }> {
  const page = await game.page(query, { sharpness: 1, timezone: morningZone(), ...view }, stored, [
    takeClock,
    closeEyes,
  ]);
  const errors: string[] = [];
  page.on('pageerror', (error) => errors.push(error.message));
  return { page, errors };
}

/** The record `Guide` of a player who has had all lessons. */
export const allLessons = {
  DataList: Object.fromEntries(Object.values(buildPackage().Guide).map(({ Group }) => [Group, true])),
};

/** How the keys of the game's records begin when it is served from the root of an address. */
const DRAWER = 'Quorvane / ';

/** Opens the game with these saved records. */
export async function openFor(
  game: GameBrowser,
  records: object,
  query = '',
  view: View = {},
): Promise<{ player: Player; errors: string[] }> {
  const stored = Object.entries(records).map(([key, record]) => [DRAWER + key, JSON.stringify(record)] as const);
  const { page, errors } = await open(game, query, view, stored);
  return { player: new Player(game, page), errors };
}

/** A player with one finger: finds things on the screen and touches them. */
export class Player {
  private fingers: CDPSession | undefined;

  constructor(
    private readonly game: GameBrowser,
    readonly page: Page,
  ) {}

  /** Goes from the splash to the town. */
  async enter(): Promise<void> {
    const scene = await this.page.waitForFunction('globalThis.director?.sceneName');
    if ((await scene.jsonValue()) === 'login') await this.page.touchscreen.tap(180, 300);
    await this.game.untilHome(this.page);
  }

  async reload(): Promise<void> {
    await this.page.reload();
    await this.enter();
  }

  /**
   * Waits until something can be touched: a node by its name, words by what they say, or `row/button`. `putAway` may
   * close meanwhile what covers it.
   */
  async sees(what: string, putAway?: () => Promise<unknown>): Promise<Sight> {
    const patience = Date.now() + LONGEST_LOAD;
    for (let tries = 0; tries < 200 || Date.now() < patience; tries++) {
      const sight = await this.inPage<Sight | null>('look', what);
      if (sight) return sight;
      await putAway?.();
      await this.waits(0.2);
    }
    throw new Error(`there is no "${what}" to touch`);
  }

  async touch(what: string, times = 1): Promise<void> {
    await this.touchAt(await this.sees(what), times);
  }

  async touchAt({ x, y }: { x: number; y: number }, times = 1): Promise<void> {
    for (let time = 0; time < times; time++) await this.page.touchscreen.tap(x, y);
  }

  /** Touches something in a list; scrolls there first when needed. */
  async reaches(what: string): Promise<void> {
    for (let tries = 0; tries < 20; tries++) {
      const way = await this.inPage<[] | [Point, Point] | null>('wayTo', what);
      if (way?.length === 0) break;
      if (way) await this.drags(...way);
      else await this.waits(0.2);
    }
    await this.touch(what);
  }

  private async drags(from: Point, to: Point): Promise<void> {
    this.fingers ??= await this.page.context().newCDPSession(this.page);
    const send = (type: 'touchStart' | 'touchMove' | 'touchEnd', touchPoints: Point[]) =>
      this.fingers!.send('Input.dispatchTouchEvent', { type, touchPoints });
    await send('touchStart', [from]);
    for (const share of [0.3, 1]) {
      await send('touchMove', [{ x: from.x + share * (to.x - from.x), y: from.y + share * (to.y - from.y) }]);
    }
    // The browser reports moves once a frame. When the finger rests before it is lifted, the list does not glide on.
    await run(this.page, 'new Promise(requestAnimationFrame)');
    await this.waits(0.3);
    await send('touchEnd', []);
    await this.waits(0.3);
  }

  /** Lets seconds of the game pass at once. */
  waits(seconds: number): Promise<void> {
    return this.inPage('wait', seconds);
  }

  /** Pushes a list up. */
  pushes(distance: number): Promise<void> {
    return this.inPage('push', distance);
  }

  /** Hides the page for hours and comes back. */
  leavesFor(hours: number): Promise<void> {
    return this.inPage('leaveFor', hours);
  }

  /** Taps all over the screen except on the node `spared`, until there is no node `what` left. */
  async tapsEverywhereBut(spared: string, what: string): Promise<void> {
    await this.inPage('tapEverywhere', { what, spared });
  }

  /** The saved record under a key. The game writes changes with its next frame, so one passes first. */
  async kept<T>(key: string): Promise<T> {
    await this.waits(0.05);
    return run(
      this.page,
      `import('/src/engine/core/storage.ts').then(({ storage }) => JSON.parse(storage.get(${JSON.stringify(key)})))`,
    );
  }

  private inPage<T>(name: string, argument: unknown): Promise<T> {
    return run(this.page, `import('/tests/finger.ts').then((finger) => finger.${name}(${JSON.stringify(argument)}))`);
  }
}
