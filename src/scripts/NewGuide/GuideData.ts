import { ConfigType } from '@content/ConfigType';
import type { Node, Point } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import type { GEvent } from '@game/Common/GEvent';
import { StringUtils } from '@game/Common/StringUtils';
import { FeaturesType, type NewGuideType } from './NewGuideUtils';

/** Finds the node that a step points at. It may appear late, move, or be created anew. */
export type Target = () => Node | null | undefined;

/** What the player does in a step. An empty one only has a text to read and confirm. */
export interface GuideAction {
  /** The only node that can be touched during the step. */
  target?: Target;
  /** The event that ends the step. */
  endsOn?: GEvent;
  /** Steps without a target: the player plays freely, or only watches. */
  view?: 'free' | 'watch';
  /** How high above the lower edge the button that ends the lesson stands, when its usual place is taken. */
  skipHeight?: number;
  /** A building that the map shows, by the id of its main task. */
  house?: string;
  onBegin?: () => void;
  /** Takes back what `onBegin` has changed, also when the lesson ends during the step. */
  undo?: () => void;
  onEnd?: (teacher: Teacher) => void;
  /** The step's name for hosts that want to know how far new players come. */
  report?: string;
}

/** How a step looks: the narrator's text, and its place. */
export interface GuideData {
  ID: number;
  Name: string;
  FeaturesType: FeaturesType;
  /** Whether town and fight stand still during the step. */
  IsPause: boolean;
  IsSkip: boolean;
  GuideText: string;
  GuideTextPos: Point | null;
  /** The narrator's place; null for steps without him. */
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

/** The manager of a lesson, as the lesson sees it. */
export interface Teacher {
  /** Ends the lesson: it was followed to its end, or nothing is left to do in it. */
  FinishGuide(): void;
  /** Ends the lesson because it can't be shown. */
  GiveUp(): void;
  TriggerGuide(type: NewGuideType): unknown;
  /** The player is on his way to the next town, where the story goes on. */
  IsClickNextLevel: boolean;
}
