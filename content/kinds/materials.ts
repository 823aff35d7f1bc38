import type { EnumAudio } from './sounds';

/** A sound effect, how many times as fast it is played, and the seconds after which it follows. */
type Tone = readonly [sound: keyof typeof EnumAudio, speed: number, after?: number];

/**
 * What great arts are made of, and how that sounds: effects of the fight and of the town, mixed anew. Those with notes
 * have speeds at which these are A, B and E, so that they fit the music.
 */
export const MATERIALS: Readonly<Record<string, readonly Tone[] | undefined>> = {
  blade: [['Battle_Sword_Attack', 1.5]],
  iron: [
    ['Battle_Sword_Attack', 0.55],
    ['UI_Building', 0.8],
  ],
  bronze: [['UI_Collect_YuanBao', 0.75]],
  coin: [
    ['UI_Collect_Coin', 1],
    ['UI_Collect_Coin', 1, 0.09],
    ['UI_Collect_Coin', 1, 0.2],
  ],
  wood: [
    ['UI_Building', 0.6],
    ['UI_Building', 0.75, 0.12],
  ],
  sticks: [
    ['UI_Button_Common', 1.6],
    ['UI_Button_Common', 1.3, 0.07],
    ['UI_Button_Common', 1.9, 0.14],
  ],
  stone: [
    ['UI_Building', 0.35],
    ['Battle_Injured', 0.5, 0.07],
  ],
  pot: [
    ['UI_Collect_Coin', 2],
    ['UI_Button_Common', 0.9],
  ],
  cloth: [
    ['Battle_Dodge', 0.6],
    ['Battle_Injured', 1.7, 0.12],
  ],
  paper: [
    ['Battle_Dodge', 2],
    ['Battle_Dodge', 2.4, 0.14],
  ],
  food: [
    ['Battle_Injured', 0.45],
    ['Battle_Injured', 0.8, 0.22],
  ],
  water: [
    ['Battle_Restore_HP', 3],
    ['Battle_Dodge', 0.9, 0.05],
  ],
  fire: [
    ['Battle_Dodge', 0.4],
    ['UI_Button_Common', 2, 0.08],
    ['UI_Button_Common', 2.4, 0.17],
  ],
  powder: [
    ['Battle_Palm_Attack', 1.6],
    ['Battle_Palm_Attack', 1.9, 0.08],
    ['Battle_Palm_Attack', 0.8, 0.17],
  ],
  string: [['UI_Hero_LevelUp', 1.5]],
  drum: [
    ['Battle_Palm_Attack', 0.75],
    ['Battle_Palm_Attack', 0.9, 0.2],
  ],
  wing: [
    ['Battle_Dodge', 0.7],
    ['Battle_Dodge', 0.6, 0.2],
  ],
  swarm: [
    ['Battle_Throw_Attack', 2],
    ['Battle_Throw_Attack', 1.8, 0.12],
  ],
  claw: [['UI_Hero_Replace', 2]],
  voice: [
    ['UI_Button_Common', 0.5],
    ['UI_Button_Common', 0.7, 0.12],
    ['UI_Button_Common', 0.55, 0.22],
  ],
};
