/** A cell of the configuration package. An empty cell is the empty text. */
export type Cell = number | string;

/** A number, or nothing. */
export type Optional = number | '';

/** An amount that may outgrow a number; then it is a decimal text. */
export type Amount = number | string;

/** Several values separated by ";"; a single one may stand as a bare number. */
export type List = string | number;

/** 1 for yes, 0 or an empty cell for no. */
export type Flag = 0 | 1 | '';

/** The columns of the five places that a line-up has. */
export type Place = 1 | 2 | 3 | 4 | 5;

/** The enemies of a stage. A place is filled only when its id, star and level are all set. */
export type MonsterLineup = {
  [column in `Monster${Place}ID` | `Monster${Place}Star` | `Monster${Place}Level`]: Optional;
};

/** Up to two items for winning a stage. */
export type LevelRewards = { [column in `LevelReward${1 | 2}Type`]: Optional } & {
  [column in `LevelReward${1 | 2}Num`]: Amount;
};

/** Up to two items for finishing a chapter of stages. */
export type ChapterRewards = { [column in `ChapterReward${1 | 2}Type`]: Optional } & {
  [column in `ChapterReward${1 | 2}Num`]: Amount;
};
