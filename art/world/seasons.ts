/** Soil, sky and light of the seasons. */
import type { Soil } from './ground';
import type { Light, Season } from './plan/briefs';

/**
 * Each season names just the colours in which it differs, so a reader has to lay it over a
 * complete Soil, or a colour left out stays undefined. Spring is empty and changes nothing; summer
 * touches the grasses and the shore and leaves earth, water and rock as they were.
 */
export const soils: Record<Season, Partial<Soil>> = {
  spring: {},
  summer: { grass: '#a3bb68', grassLight: '#bccd80', grassDark: '#86a455', shore: '#bdbb7c' },
  coast: {
    grass: '#cfcb8c',
    grassLight: '#e2daa6',
    grassDark: '#b3b273',
    earth: '#f0dfb4',
    earthDark: '#cfb584',
    water: '#6cbcc4',
    deep: '#4a9fb0',
    shallow: '#a9dfd6',
    shore: '#f2e5c2',
    bank: '#dcc491',
    rock: '#b9ada0',
  },
  autumn: {
    grass: '#ccb76e',
    grassLight: '#dfcc88',
    grassDark: '#b39851',
    earth: '#e0c693',
    earthDark: '#b98f5d',
    shore: '#cfb97a',
  },
  desert: {
    grass: '#e8d09c',
    grassLight: '#f3e1b7',
    grassDark: '#d3b67d',
    earth: '#f4e4bf',
    earthDark: '#cfae78',
    line: '#80623e',
    rock: '#cfa87c',
    rockDark: '#a67c54',
    bank: '#c49c66',
    shore: '#dcc68c',
  },
  canyon: {
    grass: '#dfae7e',
    grassLight: '#ecc497',
    grassDark: '#c78f61',
    earth: '#f0d3a8',
    earthDark: '#bf8f63',
    line: '#75472f',
    rock: '#c9825c',
    rockDark: '#94543a',
    bank: '#b97f55',
    shore: '#dab287',
  },
  snow: {
    grass: '#e7edee',
    grassLight: '#f8faf7',
    grassDark: '#cbd9e0',
    earth: '#d9d5cb',
    earthDark: '#a9b2b8',
    line: '#6f7b88',
    water: '#a8d4dc',
    deep: '#89c0cd',
    shallow: '#d6edef',
    foam: '#ffffff',
    rock: '#aab0b7',
    rockDark: '#7f8893',
    bank: '#9ba7b1',
    shore: '#dbe6ea',
  },
};

export interface Weather {
  /** Colours of the sky from above to the horizon. */
  sky: [top: string, horizon: string];
  /** Colour of what is far away. */
  far: string;
  /** The whole picture leans to this colour by this share: shade, so it multiplies. */
  shade: string;
  /**
   * Runs from 0 to 1. At 0 the shade has no effect, as in `clear`, whose shade is white as well,
   * and white leaves a picture unchanged when multiplied. Night goes furthest, with 0.72.
   */
  share: number;
  /** Mist in the distance and in the hollows. */
  mist: string;
  /** 0 clear, 1 thick. */
  thick: number;
}

/**
 * Lets each light below fit on one row. The order of the arguments matters: far, shade and mist
 * are all plain strings, so two of them swapped would still compile and show up only in the
 * picture.
 */
const weather = (
  sky: [string, string],
  far: string,
  shade: string,
  share: number,
  mist: string,
  thick = 0.4,
): Weather => ({
  sky,
  far,
  shade,
  share,
  mist,
  thick,
});

/**
 * A row reads sky from top to horizon, far, shade, share, mist, thick. Noon leaves out the last
 * and so gets the default of 0.4; the others run from 0.25 for the sea to 1 for fog. The Record
 * type makes the compiler ask for a row as soon as a Light is added.
 */
export const lights: Record<Light, Weather> = {
  dawn: weather(['#bfdcd6', '#fbe9c4'], '#a9c4b2', '#ffe9c4', 0.3, '#fbf0d6', 0.6),
  noon: weather(['#d5e6e0', '#f3efdb'], '#a9c3b2', '#fff8e6', 0.2, '#f4f0de'),
  clear: weather(['#a9d2dc', '#e9f0e2'], '#8fb5ab', '#ffffff', 0, '#eef2e6', 0.3),
  rain: weather(['#9fb4b8', '#cfdad2'], '#8fa9a5', '#b9cdd2', 0.55, '#d7e2dd', 0.6),
  blueHour: weather(['#8fb0c8', '#e6dccb'], '#8aa5b3', '#c3cfe6', 0.6, '#d6e0e6', 0.6),
  haze: weather(['#d3dfdc', '#f1ecd9'], '#b7c8bd', '#f3f1e2', 0.3, '#f0eee0', 0.8),
  rose: weather(['#d9c3cf', '#fbdcc4'], '#c3b1b4', '#ffd9d0', 0.45, '#fbe3d6', 0.6),
  green: weather(['#bfdcb9', '#e9f1cf'], '#92b596', '#dff2c2', 0.35, '#e6f0cf', 0.4),
  night: weather(['#4f5f8a', '#a39bb0'], '#6d7a9c', '#a9aed8', 0.72, '#a9b0cc', 0.35),
  lamplit: weather(['#7a6a94', '#f0b98a'], '#937f9c', '#e8bfae', 0.6, '#f0cba6', 0.4),
  sea: weather(['#8fcbe0', '#eaf4e8'], '#8fb9be', '#fffdf0', 0.1, '#eef6ee', 0.25),
  glare: weather(['#c9e2ea', '#fdf8e6'], '#b9c6bd', '#fffdf4', 0.1, '#fdf9ea', 0.5),
  copper: weather(['#e3d3b3', '#fbdca0'], '#c7a884', '#ffdcae', 0.45, '#fae6c2', 0.4),
  dust: weather(['#e6d3a8', '#fbe3b0'], '#d3b78c', '#ffe0ae', 0.4, '#f7e3ba', 0.6),
  red: weather(['#e3a07a', '#fbd09a'], '#c98a68', '#ffc79c', 0.5, '#f6cfa4', 0.4),
  frost: weather(['#b3cfe0', '#f6ecd6'], '#9fb5c0', '#eef2fa', 0.3, '#eff2ee', 0.4),
  grey: weather(['#b9c4cc', '#e6e6e0'], '#aab8c2', '#dfe5ee', 0.4, '#eceeec', 0.6),
  blizzard: weather(['#56658c', '#9fa8c0'], '#77859f', '#b3bde0', 0.7, '#c6cfe2', 0.7),
  pink: weather(['#cfc9e0', '#fbdcd3'], '#b9b8cc', '#fbe0e2', 0.45, '#faeae6', 0.5),
  fog: weather(['#d3d9da', '#e9eae4'], '#c3cdce', '#e6eaec', 0.4, '#eef0ec', 1),
  silver: weather(['#c9d0d6', '#eef0ee'], '#b9c3cb', '#e9edf3', 0.4, '#f2f4f3', 0.8),
};
