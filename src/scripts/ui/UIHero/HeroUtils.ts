import { HeroQuality, JobType, UICamp } from '@content/kinds/heroes';
import { t } from '@game/Common/i18n';

/** The tabs of a hero's own page. */
export enum HeroInfoTabType {
  None = 0,
  Hero = 1,
  Equip = 2,
  Skin = 3,
}

/** The pictures that belong to the better qualities; the lower ones have no heroes. */
const QUALITY_PICTURES: Partial<Record<HeroQuality, { card: string; head: string; prize: string }>> = {
  [HeroQuality.Rare]: { card: 'card_blue_01', head: 'head_hero_blue_01', prize: 'head_player_blue_01' },
  [HeroQuality.Epic]: { card: 'card_purple_01', head: 'head_hero_purple_01', prize: 'head_player_purple_01' },
  [HeroQuality.Legend]: { card: 'card_yellow_01', head: 'head_hero_yellow_01', prize: 'head_player_yellow_01' },
};

const JOB_SIGNS: Partial<Record<JobType, string>> = {
  [JobType.Internal]: 'ident_blue_01',
  [JobType.External]: 'ident_yellow_01',
  [JobType.Posion]: 'ident_green_01',
} satisfies Record<Exclude<JobType, JobType.None>, string>;

const CAMP_SIGNS: Partial<Record<UICamp, string>> = {
  [UICamp.Decent]: 'ico_kind_01',
  [UICamp.Neutral]: 'ico_kind_02',
  [UICamp.Villain]: 'ico_kind_03',
} satisfies Record<Exclude<UICamp, UICamp.None>, string>;

/** What pictures and words belong to a hero's quality, school and camp; null when there are none. */
export class HeroUtils {
  /** The ground of a card, in the atlas `heroPanel`. */
  static GetHeroBgNameByQuality = (quality: HeroQuality): string | null => QUALITY_PICTURES[quality]?.card ?? null;
  /** The frame round a face, in the atlas `hero`. */
  static GetHeroIconBgNameByQuality = (quality: HeroQuality): string | null => QUALITY_PICTURES[quality]?.head ?? null;
  /** The background of a hero who is wished for, a texture of its own. */
  static GetExchangeHeroBgNameByQuality = (quality: HeroQuality): string | null =>
    QUALITY_PICTURES[quality]?.prize ?? null;
  static GetHeroJobTypeSpriteNameByType = (job: JobType): string | null => JOB_SIGNS[job] ?? null;
  static GetHeroCampSpriteNameByType = (camp: UICamp): string | null => CAMP_SIGNS[camp] ?? null;

  static GetJobStringByType(job: JobType): string | null {
    return JOB_SIGNS[job] ? t(`hero.${JobType[job]}`) : null;
  }

  static GetQualityNameByType(quality: HeroQuality): string | null {
    return quality > HeroQuality.None && quality <= HeroQuality.Myth ? t(`hero.${HeroQuality[quality]}`) : null;
  }
}
