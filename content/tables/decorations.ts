/** What stands in a town for its looks. */
import { townLayouts } from '../../art/world/towns';
import { numbers, type Table, tableOf } from '../written';

const everywhere = [
  ['well', '水井'],
  ['lampPost', '路灯'],
  ['stall', '小摊'],
  ['cart', '板车'],
  ['banner', '酒旗'],
  ['haystack', '草垛'],
  ['drum', '大鼓'],
  ['lion', '石狮'],
  ['boat', '小船'],
  ['paifang', '牌坊'],
  ['rock', '奇石'],
  ['fence', '篱笆'],
];

/** An animal for each season: spring ducks, a summer crane, an autumn buffalo, a panda in the snow. */
const guests = [
  ['duck', '鸭子'],
  ['crane', '白鹤'],
  ['buffalo', '水牛'],
  ['panda', '熊猫'],
];

const all = [...everywhere, ...guests];
const FIRST = 22001;

export const decoration: Table<'decoration'> = tableOf(numbers(all.length, FIRST), (_, index) => ({
  Name: all[index][1],
  ResPath: all[index][0],
  Scale: 1,
}));

/** The decorations of a town, in the order of the places on its map. */
export const decorationsOf = (town: number): number[] =>
  townLayouts[town - 1].ornaments.map((picture) => FIRST + all.findIndex(([name]) => name === picture));
