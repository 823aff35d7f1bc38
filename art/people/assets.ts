/*
 * Gathers the pictures of the whole cast into one list of sources: atlases for faces and card
 * parts, single textures for portraits, and puppets. Heroes and foes are first brought to the same
 * shape, a key with a function that makes the figure, so that faces, portraits and puppets can run
 * over both alike. The list is put together once, while the module loads. Bystanders get a puppet
 * but no face or portrait, and walkers are made from the heroes.
 */
import { scenes } from '@content/story';
import type { Source } from '../pipeline/source';
import { bystanders } from './bystanders';
import { cardFrames, emptyPlace, stranger } from './cards';
import { doodles } from './doodles';
import type { Figure } from './figure';
import { foes } from './foes';
import { heroes } from './heroes';
import { person } from './person';
import { type Bust, cardPicture, faceIcon, talkPicture } from './portraits';
import { puppet } from './puppets';
import { walkers } from './walkers';

const heroFigures: [key: string, make: () => Figure][] = Object.entries(heroes).map(([key, who]) => [
  key,
  () => person(who),
]);
/**
 * The values here already are functions that make a figure, so they need no `person` around them
 * as the heroes do.
 */
const foeFigures = Object.entries(foes);
const busts: [key: string, who: Bust][] = [
  ...heroFigures.map(([key, make]): [string, Bust] => [key, { make }]),
  ...foeFigures.map(([key, make]): [string, Bust] => [key, { make, looksLeft: true }]),
];

/** Faces: `head_lin` on the map and in fights, `lin` where the name of a portrait is given. */
const faces = busts.flatMap(([key, who]) => [
  [`head_${key}`, faceIcon(who)],
  [key, faceIcon(who)],
]);

/** Speakers who have a sad line, and so need a sad face. */
const quietSpeakers = new Set(scenes.flatMap(({ lines }) => lines.filter(({ face }) => face).map(({ who }) => who)));
/**
 * Takes `make` alone from the bust: `looksLeft` plays no part in talk pictures.
 */
const quiet = (path: string, { make }: Bust): Source => ({
  kind: 'texture',
  bundle: 'loadOnPlay',
  path: `${path}_quiet`,
  draw: talkPicture(make, 'quiet'),
  resolution: 1,
});

/**
 * Runs over the busts, not over the speakers, so a sad speaker who is neither hero nor foe gets no
 * quiet picture from here.
 */
const portraits = busts.flatMap(([key, who]): Source[] => {
  const path = `Textures/heroPic/${key}`;
  return [
    { kind: 'texture', bundle: 'loadOnPlay', path, draw: cardPicture(who), resolution: 1.25 },
    { kind: 'texture', bundle: 'loadOnPlay', path: `${path}_talk`, draw: talkPicture(who.make), resolution: 1 },
    ...(quietSpeakers.has(key) ? [quiet(path, who)] : []),
  ];
});

/**
 * Faces are spread last among the icons: a face with the name of a fixed frame would replace it.
 */
export const people: Source[] = [
  {
    kind: 'atlas',
    bundle: 'loadOnPlay',
    path: 'atlas/heroIcon',
    frames: { login_round_add: emptyPlace, head_hero_01: stranger, ...Object.fromEntries(faces) },
  },
  { kind: 'atlas', bundle: 'loadOnPlay', path: 'atlas/heroPanel', frames: { ...cardFrames, ...doodles } },
  ...portraits,
  ...[...heroFigures, ...foeFigures].map(([key, make]) => puppet(key, make)),
  ...Object.entries(bystanders).map(([key, who]) => puppet(key, () => person(who))),
  ...heroFigures.flatMap(([key, make]) => walkers(key, make)),
];
