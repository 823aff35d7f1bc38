/** Runs in the page of the town: leads into a fight that does not end, so that each of its frames can be measured. */
import { director } from '@engine';
import type { PageScreen } from '@engine/view/PageScreen';
import { BattleManager } from '@game/Fight/BattleManager';
import { film as makeFilm, frames as runFrames } from './bench-page';
import { type FightWish, prepareFight, showMoment, step } from './fight-page';

const WISH: FightWish = {
  mode: 'occupy',
  heroes: ['lin', 'flag', 'pipa', 'belly', 'bow'],
  foes: ['chief', 'grunt', 'snake', 'corpse', 'toad'],
  level: 10,
  ahead: 10,
  speed: 1,
  seed: 1,
};

let draws = 0;

/** Counts the calls of the graphics card. */
function countDraws(): void {
  const gl = (director.screen as PageScreen).canvas.getContext('webgl2')!;
  for (const name of ['drawElements', 'drawArrays', 'drawElementsInstanced', 'drawArraysInstanced'] as const) {
    const draw = gl[name].bind(gl) as (...args: unknown[]) => void;
    const counting = (...args: unknown[]) => {
      draws++;
      draw(...args);
    };
    Object.assign(gl, { [name]: counting });
  }
}

export async function begin(): Promise<void> {
  await prepareFight(WISH);
  await showMoment('0', WISH.speed);
  (director.screen as PageScreen).stop();
  for (const actor of BattleManager.Instance.actors.all) {
    const hp = actor.MaxHp * 1000;
    Object.assign(actor, { MaxHp: hp, Hp: hp });
  }
  countDraws();
}

/** Runs one frame. Returns how often it called the graphics card. */
export function frame(): number {
  draws = 0;
  step(1 / 60);
  return draws;
}

// Time of the game passes only by the frames that are measured.
const frameOfFight = () => step(1 / 60);
export const frames = (count: number) => runFrames(count, frameOfFight);
export const film = (count: number) => makeFilm(count, frameOfFight);
