/** The escort road: four hundred stages, ten outside each town. */
import { nice, tokensBelow } from '../economy/growth';
import { closeness, modes, way } from '../economy/modes';
import { parameters } from '../economy/parameters';
import { GOLD_KEY, SILVER_KEY, TOKEN, YUANBAO } from '../goods';
import { towns } from '../story';
import { compose, type Words } from '../words';
import { numbers, type Table, tableOf } from '../written';
import { guards, muster, shareLevels } from './guards';

const { reward, foe } = parameters.escort;

/** Twig, the bandit at the last stage, which is the player's home. */
const TWIG = 21002;

const placeName: Words = ['{0}·{1}', '{0}·{1}', '{0} · {1}', '{0}・{1}', '{0} · {1}'];

/**
 * Every fiftieth stage gives a golden key, every tenth a silver one. In the denser part of the road they come after
 * more stages.
 */
function prizes(stage: number) {
  const close = closeness(stage);
  // The last stage can be won again and again, so it pays next to nothing: Twig only greets the player there. The one
  // before pays for the whole road.
  if (stage === modes.escort.stages) return { LevelReward1Type: TOKEN, LevelReward1Num: 1 };
  const tokens = {
    LevelReward1Type: TOKEN,
    LevelReward1Num: nice(30 + 3 * tokensBelow(way(stage))),
  };
  const second = (LevelReward2Type: number, LevelReward2Num: number) => ({
    ...tokens,
    LevelReward2Type,
    LevelReward2Num,
  });
  if (stage === modes.escort.stages - 1) return second(GOLD_KEY, reward.end);
  if (stage % (50 * close) === 0) return second(GOLD_KEY, 1);
  if (stage % (10 * close) === 0) return second(SILVER_KEY, 1);
  const { every, yuanbao } = modes.escort.gold;
  if (close === 1) return second(YUANBAO, 2);
  return stage % every === 0 ? second(YUANBAO, yuanbao) : tokens;
}

/** Stages outside each town. */
const STAGES = 10;
if (modes.escort.stages > STAGES * towns.length) {
  throw new Error(
    `the escort road has ${modes.escort.stages} stages, and ${towns.length} towns have room for ${STAGES} each`,
  );
}

export const PVE1HuBiao: Table<'PVE1HuBiao'> = tableOf(numbers(modes.escort.stages, 34001), (_, index) => {
  const stage = index + 1;
  const town = towns[Math.floor(index / STAGES)];
  const fighters = Math.min(5, 1 + Math.floor(index / 5));
  const isHome = stage === modes.escort.stages;
  return {
    Name: isHome ? towns[0].town : compose(placeName, town.town, (index % STAGES) + 1),
    NormalReward: nice((reward.slope * way(stage) ** reward.power) / closeness(stage)),
    ...guards(
      isHome ? [{ id: TWIG, level: 1 }] : muster(shareLevels(way(stage) * foe * fighters, fighters), town.foes, index),
    ),
    ...prizes(stage),
  };
});
