import { ConfigType } from '@content/ConfigType';
import { LANGUAGE_CODES, type LanguageCode } from '@content/texts/language';
import { clock } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { MathUtils } from '@game/Common/MathUtils';
import { StringUtils } from '@game/Common/StringUtils';
import { type Stored, storedCount, storedList, storedMap, storedNumber, storedText } from '@game/Common/stored';
import { TimeUtils } from '@game/Common/TimeUtils';
import { ArenaUtils } from '@game/rules/ArenaUtils';
import { FightResultType } from '@game/rules/FightUtils';
import { saved } from '../saved';
import { BaseData } from './BaseData';

/** An opponent whom the player can challenge today. */
export interface ArenaOpponentData {
  playerName: string;
  /** The opponent's line-up, a row of `PVPLunJian`. */
  opponentID: string;
  /** The opponent's portrait in the atlas `heroIcon`. */
  avatar: string;
  result: FightResultType;
  /** The opponent's place in the list. */
  index: number;
}

/** The player's standing in the arena, and whom he can challenge there. */
export class SaveData_Arena extends BaseData {
  WinStreakTimes = saved('WinStreakTimes', storedCount);
  /** Challenges left today. */
  RemainChallengeTimes = saved('RemainChallengeCount', storedCount);
  /** Packs of challenges that today's videos have brought. */
  AdAddChallengeTimes = saved('ADAddChallengeTimes', storedCount);
  /** The opponent of the present fight. */
  FightingOpponent: ArenaOpponentData | null = null;

  private m_arenaRank = saved('ArenaRank', (found) =>
    Math.max(storedCount(found, 0, ArenaUtils.MaxArenaRank), ArenaUtils.ArenaRankStart),
  );
  private m_arenaPoints = saved('ArenaPoints', storedCount);
  private m_opponents = saved('Opponents', (found) => storedList(found).map(readOpponent));
  /** When the opponents were drawn. */
  private m_lastRefreshTime = saved('LastRefreshTime', storedNumber);
  private m_dailyRefreshOpTimes = saved('DailyRefreshOpTimes', storedCount);
  private m_rankReceiveStates = saved('RankReceiveStates', storedMap<true>);
  /** A time on the day for which the daily values hold. */
  private m_day = saved('LastSaveTime', storedNumber);

  override ReadData(): void {
    super.ReadData();
    this.FightingOpponent = null;
    this.OnNewDay();
    this.CheckOpponentsFailed();
  }

  override OnNewDay(): void {
    if (TimeUtils.IsToday(this.m_day)) return;
    this.m_day = TimeUtils.MarkOfToday();
    this.m_dailyRefreshOpTimes = 0;
    this.AdAddChallengeTimes = 0;
    // First, as listeners to the new opponents read how many of them can be challenged.
    this.ResetChallengeTimes();
    this.RefreshOpponents();
  }

  ResetChallengeTimes(): void {
    this.RemainChallengeTimes = ArenaUtils.DailyChallengeNum;
    this.SaveData();
  }

  // Rank

  get ArenaRank(): number {
    return this.m_arenaRank;
  }
  /** All points ever won: they decide the rank and are never spent. */
  get ArenaPoints(): number {
    return this.m_arenaPoints;
  }

  AddArenaPoints(points: number): void {
    this.m_arenaPoints += points;
    this.CheckRankUp();
    this.SaveData();
  }

  private CheckRankUp(): void {
    const before = this.m_arenaRank;
    const most = ArenaUtils.MaxArenaRank;
    while (
      this.m_arenaRank < most &&
      this.m_arenaPoints >= ArenaUtils.GetRankCurAccumulatePoint(this.m_arenaRank + 1)
    ) {
      this.m_arenaRank += 1;
    }
    if (this.m_arenaRank === before) return;
    EventDispacher.Instance.Dispach(GEvent.UpdateArenaRank, { arenaRank: this.m_arenaRank });
    EventDispacher.Instance.Dispach(GEvent.UpdateRedPoints);
  }

  /** Whether the prize for reaching a rank has been taken. */
  GetRankReceiveStatus(rank: string | number): boolean {
    return this.m_rankReceiveStates[rank] === true;
  }

  SetRankRewardReceived(rank: string | number): void {
    this.m_rankReceiveStates[rank] = true;
    this.SaveData();
    EventDispacher.Instance.Dispach(GEvent.UpdateRedPoints);
  }

  HasRankReward(): boolean {
    for (let rank = ArenaUtils.ArenaRankStart; rank <= this.m_arenaRank; rank++) {
      if (!this.GetRankReceiveStatus(rank)) return true;
    }
    return false;
  }

  // Opponents

  get Opponents(): readonly ArenaOpponentData[] {
    return this.m_opponents;
  }
  get LastRefreshTime(): number {
    return this.m_lastRefreshTime;
  }
  get DailyRefreshOpTimes(): number {
    return this.m_dailyRefreshOpTimes;
  }

  GetOpponentsByIndex(index: number): ArenaOpponentData | undefined {
    return this.m_opponents[index];
  }

  /**
   * Called when the fight begins: from now on, leaving it means losing it. An opponent who was chosen before midnight
   * is passed along, as today's list has another one in his place.
   */
  ChallengeOpponent(index: number, opponent = this.m_opponents[index]): void {
    if (!opponent) return;
    opponent.result = FightResultType.Pending;
    this.FightingOpponent = opponent;
    this.RemainChallengeTimes = Math.max(this.RemainChallengeTimes - 1, 0);
    this.SaveData();
    EventDispacher.Instance.Dispach(GEvent.UpdateRedPoints);
  }

  /** Notes the result. The opponent may have left the list by now, and then it isn't shown. */
  FinishChallenge(isWon: boolean): void {
    if (!this.FightingOpponent) return;
    this.FightingOpponent.result = isWon ? FightResultType.Win : FightResultType.Fail;
    this.FightingOpponent = null;
    this.WinStreakTimes = isWon ? this.WinStreakTimes + 1 : 0;
    this.SaveData();
  }

  /** Counts fights as lost that were cut short by the end of the page. */
  CheckOpponentsFailed(): void {
    const left = this.m_opponents.filter(({ result }) => result === FightResultType.Pending);
    if (!left.length) return;
    for (const opponent of left) opponent.result = FightResultType.Fail;
    this.WinStreakTimes = 0;
    this.SaveData();
  }

  /** Draws others when all have been fought. */
  CheckAutoRefreshOpponents(): void {
    const lineups = ConfigManager.Instance.GetConfigSheetByType(ConfigType.PVPLunJian) ?? {};
    const isOpen = ({ result, opponentID }: ArenaOpponentData) =>
      result === FightResultType.None && lineups[opponentID];
    if (this.m_opponents.some(isOpen)) return;
    this.RefreshOpponents();
  }

  ManualRefreshOpponents(): void {
    this.m_dailyRefreshOpTimes += 1;
    this.RefreshOpponents();
  }

  RefreshOpponents(): void {
    this.m_lastRefreshTime = clock.now();
    this.m_opponents = drawOpponents(this.m_arenaRank);
    this.SaveData();
    EventDispacher.Instance.Dispach(GEvent.RefreshArenaOpponents, { opponents: this.m_opponents });
  }
}

/** The names of all rivals, in the same order in every language. */
const rivalNames = (language?: LanguageCode): string[] =>
  StringUtils.StringToStringArray(
    ConfigManager.Instance.GetConfigNameByType(ConfigType.PvpName, '1000', 'NPCName', language),
  ) ?? [];

/** The opponent's name in the present language, which may have changed since he was drawn. */
function nameOfRival(name: string): string {
  const names = rivalNames();
  if (names.includes(name)) return name;
  const places = LANGUAGE_CODES.map((language) => rivalNames(language).indexOf(name));
  return names[Math.max(...places)] ?? name;
}

const readOpponent = (stored: Stored, index: number): ArenaOpponentData => ({
  playerName: nameOfRival(storedText(stored.playerName, '')),
  opponentID: storedText(stored.opponentID, ''),
  avatar: storedText(stored.avatar, ''),
  result: storedCount(stored.result, FightResultType.None, FightResultType.Pending),
  index,
});

/** Opponents who fit the rank, all with different line-ups, names and faces. */
function drawOpponents(rank: number): ArenaOpponentData[] {
  const config = ConfigManager.Instance;
  const draw = <T>(list: readonly T[] | null) => MathUtils.getRandomArrayElements(list ?? [], ArenaUtils.OpponentNum);
  const lineups = draw(StringUtils.StringToStringArray(config.GetConfigByType(ConfigType.PVPRank, rank)?.RankEnemy));
  const names = draw(rivalNames());
  const faces = draw(Object.values(config.GetConfigSheetByType(ConfigType.Hero) ?? {}));
  return lineups.map((opponentID, index) => ({
    playerName: names[index] ?? '',
    opponentID,
    avatar: faces[index]?.mapIcon ?? '',
    result: FightResultType.None,
    index,
  }));
}
