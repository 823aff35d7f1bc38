/**
 * The pictures beside the game on wide screens, carved into the dark lacquer of the page: on the left a tea house with
 * a light, on the right mountains with another light far away.
 */

import { draw } from '../people/figure';
import { heroes } from '../people/heroes';
import { person } from '../people/person';
import type { Drawing } from '../pipeline/source';
import { freshId, glow } from '../svg';
import { teaHouse } from '../world/buildings';
import { useSoil } from '../world/ground';
import { finished, type Point, screen, smooth, viewAt } from '../world/kit';
import { bamboo, bush, fir, peak, pine } from '../world/nature';
import { inOneColour } from '../world/oneColour';
import { bronzeCrow } from '../world/wares';

/** As high as the game on a wide screen. */
const HEIGHT = 1200;
const WIDTH = 940;
/** From the cuts to the polished edges. */
const LACQUER = [
  [0.1, 0.045, 0.04],
  [0.14, 0.065, 0.055],
  [0.19, 0.09, 0.07],
  [0.25, 0.12, 0.095],
  [0.33, 0.165, 0.13],
  [0.42, 0.22, 0.17],
] as const;

const carved = (content: string): string => inOneColour(content, LACQUER);

/** Melts into the page at its upper and its outer edge. */
function melting(content: string, isLeft: boolean): string {
  const [across, up, mask] = [freshId('ma'), freshId('mu'), freshId('mm')];
  const fade = (name: string, ends: string, from: number, to: number) =>
    `<linearGradient id="${name}" ${ends}><stop offset="${from}" stop-color="#fff" stop-opacity="0"/><stop offset="${to}" stop-color="#fff"/></linearGradient>`;
  const area = `width="${WIDTH}" height="${HEIGHT}"`;
  return (
    fade(across, isLeft ? '' : 'x1="1" x2="0"', 0, 0.55) +
    fade(up, 'x2="0" y2="1"', 0.1, 0.5) +
    `<mask id="${mask}" maskUnits="userSpaceOnUse" x="0" y="0" ${area}><rect ${area} fill="url(#${across})"/></mask>` +
    `<mask id="${mask}u" maskUnits="userSpaceOnUse" x="0" y="0" ${area}><rect ${area} fill="url(#${up})"/></mask>` +
    `<g mask="url(#${mask})"><g mask="url(#${mask}u)">${content}</g></g>`
  );
}

const up = (x: number, y: number) => viewAt(x, y).card(0, 0);

function hill(points: Point[], colour: string): string {
  return screen.inked(`${smooth(points, false, 1)}L${WIDTH + 40} ${HEIGHT + 40}L-40 ${HEIGHT + 40}Z`, colour, 4);
}

/** The road is trodden earth. */
function road(points: Point[], width: number): string {
  const way = smooth(points, false, 1);
  return screen.line(way, '#6b5a4a', width + 10) + screen.line(way, '#e0cfa4', width);
}

function home(): Drawing {
  useSoil();
  const [x, y] = [610, 880];
  const stand = viewAt(x, y, 1.45, { rank: 1 });
  const house = teaHouse(stand);
  const land =
    peak(up(250, 840), 420, 380, { colour: '#8fa8a4', seed: 3 }) +
    peak(up(640, 800), 460, 520, { colour: '#a3bab2', seed: 7 }) +
    hill(
      [
        [-40, 860],
        [200, 800],
        [520, 790],
        [800, 750],
        [WIDTH + 40, 760],
      ],
      '#93ac66',
    ) +
    road(
      [
        [585, 985],
        [625, 1050],
        [720, 1085],
        [830, 1080],
        [WIDTH + 60, 1060],
      ],
      46,
    ) +
    pine(up(400, 840), 2.3, 2) +
    fir(up(330, 900), 2, 5) +
    bamboo(up(890, 850), 2.4, 4) +
    house.ground +
    house.body +
    bronzeCrow(up(x - 2, y - 241)) +
    bush(up(850, 1150), 2.2, 3) +
    pine(up(250, 1110), 3, 8);
  const lights =
    glow(x - 43, y + 24, 200, 130, '#ffb84d', 0.4) +
    glow(x - 122, y - 36, 52, 60, '#ffd77a', 0.75) +
    glow(x + 35, y - 16, 52, 60, '#ffd77a', 0.75) +
    glow(x - 43, y, 40, 60, '#ffd77a', 0.6);
  return { width: WIDTH, height: HEIGHT, svg: finished(melting(carved(land) + lights, true)) };
}

function farAway(): Drawing {
  useSoil();
  const [x, y] = [395, 786];
  const traveller = person(heroes.wen);
  const land =
    peak(up(620, 760), 560, 620, { colour: '#b9cbc4', seed: 5 }) +
    peak(up(190, 800), 440, 560, { colour: '#a3bab2', seed: 9 }) +
    peak(up(820, 820), 420, 380, { colour: '#8fa8a4', seed: 11 }) +
    hill(
      [
        [-40, 800],
        [160, 780],
        [420, 790],
        [700, 770],
        [WIDTH + 40, 830],
      ],
      '#93ac66',
    ) +
    road(
      [
        [-60, 1060],
        [120, 1045],
        [330, 985],
        [350, 930],
        [200, 890],
        [250, 840],
        [390, 800],
      ],
      30,
    ) +
    `<g transform="translate(${x} ${y}) scale(0.2)">${draw(traveller, traveller.pose)}</g>` +
    fir(up(90, 880), 2, 2) +
    fir(up(500, 850), 1.4, 3) +
    pine(up(650, 910), 2.4, 4) +
    bush(up(90, 1160), 2.2, 3) +
    pine(up(640, 1150), 3, 8);
  const lantern = glow(x - 14, y - 14, 70, 60, '#ffb84d', 0.55) + glow(x - 14, y - 16, 16, 16, '#ffe9ae', 1);
  return { width: WIDTH, height: HEIGHT, svg: finished(melting(carved(land) + lantern, false)) };
}

/** By the names of their files. */
export const sides: Record<string, () => Drawing> = { teahouse: home, road: farAway };
