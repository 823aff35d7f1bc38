/*
 * Gathers the pictures of this folder into one list of texture sources, each a file name with the
 * function that draws it. `texture` fills in the shared fields, and an entry that needs its own
 * `resolution` or `opaque` spreads that result and adds them. The draw functions are stored here
 * and not run, so the order of the list has no effect on what a picture shows.
 */
import type { Drawing, Source, TextureSource } from '../pipeline/source';
import { arenaHall } from './arena';
import { eggStall } from './eggs';
import { cliffs, gatePictures, sleepingKeeper, toadRays } from './gates';
import { places } from './places';
import { pond } from './pond';
import { escortBuffalo, escortCart, escortRoad, robbersBush } from './road';
import { eyes, footprints, openChest, tombDark, tombHill, tombMouth, tombs } from './tombs';
import { scrollFrame, scrollPictures, strokeOfColour } from './travel';
import { ware } from './wares';
import { donkeyAtRest, wayside } from './wayside';
import { windowFoot } from './windows';

/**
 * The name becomes the last part of the path as it stands, so a changed name is a changed texture
 * path.
 */
const texture = (name: string, draw: () => Drawing): TextureSource => ({
  kind: 'texture',
  bundle: 'loadOnPlay',
  path: `Textures/jianghu/${name}`,
  draw,
});

/**
 * Paired by index with `gatePictures`: jade, cinnabar, plum. Each name needs a gate at its index,
 * because the `!` below silences the type check.
 */
const gateNames = ['bg_challenge_01', 'bg_challenget_02', 'bg_challenget_03'];

/**
 * Tomb names count from 1 while the array counts from 0, so `tombs[0]` becomes `tomb_1`.
 */
export const jianghu: Source[] = [
  ...Object.entries(places).map(([name, draw]) => texture(name, draw)),
  texture('foot', () => windowFoot(338, 100)),
  texture('escort', escortRoad),
  texture('escort_cart', escortCart),
  texture('escort_buffalo', escortBuffalo),
  texture('escort_bush', robbersBush),
  ...gateNames.map((name, index) => texture(name, gatePictures[index]!)),
  { ...texture('arena_hall', arenaHall), resolution: 1, opaque: true },
  { ...texture('pond', pond), resolution: 1.2, opaque: true },
  { ...texture('egg_stall', eggStall), resolution: 1, opaque: true },
  { ...texture('toad_rays', toadRays), resolution: 1 },
  { ...texture('cliffs', cliffs), resolution: 1, opaque: true },
  ...Object.entries(scrollPictures).map(([name, draw]) => ({ ...texture(name, draw), resolution: 1.2, opaque: true })),
  texture('scroll_frame', scrollFrame),
  texture('stroke_of_colour', strokeOfColour),
  ...tombs.map((draw, index) => ({ ...texture(`tomb_${index + 1}`, draw), resolution: 1.2, opaque: true })),
  texture('tomb_dark', tombDark),
  texture('tomb_eyes', eyes),
  texture('tomb_chest', openChest),
  texture('tomb_hill', tombHill),
  { ...texture('tomb_mouth', tombMouth), resolution: 1, opaque: true },
  texture('footprints', footprints),
  texture('wayside', wayside),
  texture('donkey', donkeyAtRest),
  ...[1, 2, 3, 4].map((quality) => texture(`ware_${quality}`, ware(quality))),
  texture('asleep_1', sleepingKeeper('sage')),
  texture('asleep_2', sleepingKeeper('anvil')),
  texture('asleep_3', sleepingKeeper('moth')),
];
