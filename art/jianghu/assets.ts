import type { Drawing, Source, TextureSource } from '../pipeline/source';
import { arenaHall } from './arena';
import { gatePictures, sleepingKeeper } from './gates';
import { places } from './places';
import { escortBuffalo, escortCart, escortRoad, robbersBush } from './road';
import { windowFoot } from './windows';

const texture = (name: string, draw: () => Drawing): TextureSource => ({
  kind: 'texture',
  bundle: 'loadOnPlay',
  path: `Textures/jianghu/${name}`,
  draw,
});

/** Pictures that the tables name have one file for each language, though no words are on them. */
const LANGUAGE_ENDINGS = ['', '_f', '_en', '_H', '_JP'];
const gateNames = ['bg_challenge_01', 'bg_challenget_02', 'bg_challenget_03'];

export const jianghu: Source[] = [
  ...Object.entries(places).map(([name, draw]) => texture(name, draw)),
  texture('foot', () => windowFoot(338, 100)),
  texture('escort', escortRoad),
  texture('escort_cart', escortCart),
  texture('escort_buffalo', escortBuffalo),
  texture('escort_bush', robbersBush),
  ...gateNames.flatMap((name, index) => LANGUAGE_ENDINGS.map((ending) => texture(name + ending, gatePictures[index]!))),
  { ...texture('arena_hall', arenaHall), resolution: 1, opaque: true },
  texture('asleep_1', sleepingKeeper('sage')),
  texture('asleep_2', sleepingKeeper('anvil')),
  texture('asleep_3', sleepingKeeper('moth')),
];
