import { ConfigType } from '@content/ConfigType';
import type { Node, Point } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import type { GEvent } from '@game/Common/GEvent';
import { StringUtils } from '@game/Common/StringUtils';
import { FeaturesType, type NewGuideType } from './NewGuideUtils';

/** Looks for a thing on the screen. It may come late, move, or be made anew. */
export type Target = () => Node | null | undefined;

/** What the player does in a step. Where nothing is said he reads, and confirms it. */
export interface GuideAction {
  /** All that can be touched meanwhile. */
  target?: Target;
  /** Tells that he has done it. */
  endsOn?: GEvent;
  /** Nothing needs to be touched: he plays freely, or he only watches. */
  view?: 'free' | 'watch';
  /** Where the button that ends the lesson stands, above the lower edge, when something else has its usual place. */
  skipHeight?: number;
  /** A house of the town that is brought near, by the main task that is about it. */
  house?: string;
  onBegin?: () => void;
  onEnd?: (teacher: Teacher) => void;
  /** For hosts that want to know how far new players come. */
  report?: string;
}

/** How a step looks: what the narrator says, and where. */
export interface GuideData {
  ID: number;
  Name: string;
  FeaturesType: FeaturesType;
  /** Town and fight hold their breath meanwhile. */
  IsPause: boolean;
  IsSkip: boolean;
  GuideText: string;
  GuideTextPos: Point | null;
  /** Without a place there is no narrator. */
  NPCPos: Point | null;
  IsShowFinger: boolean;
  FingerAngle: number;
  FingerOffsetPos: Point;
  IsShowAnyConfirmBtn: boolean;
  Audio: string;
}

/** The steps of a lesson as its sheet has them, in the order of their ids. */
export function stepsOf(guide: NewGuideType): GuideData[] {
  const config = ConfigManager.Instance;
  const rows = Object.entries(config.GetConfigSheetByType(ConfigType.Guide) ?? {});
  return rows
    .filter(([, row]) => row.Group === guide)
    .map(([id, row]) => ({
      ID: Number(id),
      Name: row.Name,
      FeaturesType: Number(row.FeaturesType) || FeaturesType.Normal,
      IsPause: row.IsPause === 1,
      IsSkip: row.IsSkip === 1,
      GuideText: row.GuideText && config.GetConfigNameByType(ConfigType.Guide, id, 'GuideText'),
      GuideTextPos: StringUtils.StringToVec2(row.GuideTextPos),
      NPCPos: StringUtils.StringToVec2(row.NPCPos),
      IsShowFinger: row.IsShowFinger === 1,
      FingerAngle: Number(row.FingerAngle) || 0,
      FingerOffsetPos: StringUtils.StringToVec2(row.FingerOffsetPos) ?? { x: 0, y: 0 },
      IsShowAnyConfirmBtn: row.IsShowAnyConfirmBtn === 1,
      Audio: row.Audio,
    }));
}

/** Who is told how a lesson ends. */
export interface Teacher {
  /** It was followed to its end, or nobody can follow it any more. */
  FinishGuide(): void;
  /** It can't be shown. */
  GiveUp(): void;
  TriggerGuide(type: NewGuideType): unknown;
  /** He is on his way to the next town, and its story will lead on. */
  IsClickNextLevel: boolean;
}
