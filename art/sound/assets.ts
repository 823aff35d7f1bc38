import { createHash } from 'node:crypto';
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import type { FileSource } from '@art/pipeline/source';
import { EFFECTS } from './effects';
import { secondsOf } from './mp3';
import { Players } from './Players';
import { PIECES } from './pieces';
import { EDGE } from './render';

/** The volume at which the game plays nearly every effect. Files are stored at full strength all the same. */
const USUAL_VOLUME = 0.3;
/** These two are played at full volume: they stand out as it is. */
const PLAYED_LOUD = ['Battle_Skill_Tip', 'UI_Firework'];
/** Heard so often that no two plays should be quite alike. */
const UNSTEADY = [
  'UI_Button_Common',
  'UI_Building',
  'Battle_Injured',
  'Battle_Dodge',
  'Battle_Palm_Attack',
  'Battle_Sword_Attack',
];

const round = (value: number) => Number(value.toFixed(4));
const folder = fileURLToPath(new URL('.', import.meta.url));
const players = new Players(3);

/** A hash of the modules that take part in a sound: the sound is made again when one of them changes. */
function fingerprint(...modules: string[]): string {
  const hash = createHash('sha256');
  const shared = [
    'mp3.ts',
    'render.ts',
    ...readdirSync(join(folder, 'instruments')).map((file) => `instruments/${file}`),
  ];
  for (const file of [...shared, ...modules]) hash.update(readFileSync(join(folder, file)));
  return hash.digest('hex');
}
let musicKey: string | undefined;
let effectsKey: string | undefined;

const music = Object.keys(PIECES).map(
  (name): FileSource => ({
    kind: 'file',
    bundle: 'loadOnPlay',
    path: `Audio/${name}.mp3`,
    key: () => {
      musicKey ??= fingerprint('notation.ts', 'orchestra.ts', 'pieces.ts');
      return musicKey;
    },
    make: () => players.render(name),
    info: (file) => ({ seconds: secondsOf(file), loop: [EDGE, round(secondsOf(file) - EDGE)] }),
  }),
);

const effects = Object.keys(EFFECTS).map(
  (name): FileSource => ({
    kind: 'file',
    bundle: 'loadOnPlay',
    path: `Audio/${name}.mp3`,
    key: () => {
      effectsKey ??= fingerprint('effects.ts');
      return effectsKey;
    },
    make: () => players.render(name),
    info: (file) => ({
      seconds: secondsOf(file),
      ...(!PLAYED_LOUD.includes(name) && { gain: round(1 / USUAL_VOLUME) }),
      ...(EFFECTS[name].length > 3 && { takes: EFFECTS[name].length - 2 }),
      ...(UNSTEADY.includes(name) && { unsteady: 0.03 }),
    }),
  }),
);

export const sounds: FileSource[] = [...music, ...effects];
