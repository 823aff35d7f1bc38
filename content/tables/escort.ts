/** The escort road: four hundred stages, ten outside each town. */
import { nice, tokensBelow } from '../economy/growth';
import { parameters } from '../economy/parameters';
import { GOLD_KEY, SILVER_KEY, TOKEN, YUANBAO } from '../goods';
import { towns } from '../story';
import { compose, type Words } from '../words';
import { numbers, type Table, tableOf } from '../written';
import { guards, shareLevels } from './guards';

const { reward, foe } = parameters.escort;

const placeName: Words = ['{0}·{1}', '{0}·{1}', '{0} · {1}', '{0}・{1}', '{0} · {1}'];

/** Every fiftieth stage gives a golden key, every tenth a silver one. */
function prize(stage: number): { LevelReward2Type: number; LevelReward2Num: number } {
  if (stage % 50 === 0) return { LevelReward2Type: GOLD_KEY, LevelReward2Num: 1 };
  if (stage % 10 === 0) return { LevelReward2Type: SILVER_KEY, LevelReward2Num: 1 };
  return { LevelReward2Type: YUANBAO, LevelReward2Num: 2 };
}

export const PVE1HuBiao: Table<'PVE1HuBiao'> = tableOf(numbers(400, 34001), (_, index) => {
  const stage = index + 1;
  const town = towns[Math.floor(index / 10)];
  const fighters = Math.min(5, 1 + Math.floor(index / 5));
  return {
    Name: compose(placeName, town.town, (index % 10) + 1),
    NormalReward: nice(reward.slope * stage ** reward.power),
    ...guards(shareLevels(stage * foe * fighters, fighters), town.foes, index),
    LevelReward1Type: TOKEN,
    LevelReward1Num: nice(30 + 3 * tokensBelow(stage)),
    ...prize(stage),
  };
});
