import { AppUtils } from '@game/Common/AppUtils';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { WindowID } from '@game/Common/UIEnums';
import { EmbattleManager } from '@game/deeds/EmbattleManager';
import {
  type Course,
  chapterIdOf,
  doctorComes,
  fightersOf,
  fittest,
  hasFallen,
  mayJoin,
  recordOf,
  stageRow,
  troubleOf,
  winStage,
} from '@game/deeds/gauntlet';
import type { CarriedFighter } from '@game/GameData/CarriedFighters';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { emptyLineup, type Lineup } from '@game/GameData/Items/SaveData_Fight';
import { seatedIn } from '@game/GameData/lineups';
import { ActorType, type FightReport, type JoinActorData } from '@game/rules/FightUtils';
import type { Actor } from '../Actor/Actor';
import type { BattleManager } from '../BattleManager';
import { FightLogic_Base, type ShowResult } from './FightLogic_Base';

export interface GauntletData {
  /** The stage that comes next. */
  levelID: number;
  chapterID: number;
}

/**
 * A chapter of stages that are fought one after another. Heroes stay hurt or fallen, and guards who have beaten the
 * player keep the health that they have left.
 *
 * A stage changes the records only when it is decided: a player who leaves in the middle, on purpose or because his
 * phone died, finds everything as it was before.
 */
export abstract class FightLogic_Gauntlet<Data extends GauntletData = GauntletData> extends FightLogic_Base<Data> {
  /** The stage that is fought. */
  LevelID: number;
  protected override readonly offersHelp = false;
  /** The heroes who have fallen in this stage. */
  private fallen: string[] = [];

  constructor(battle: BattleManager, data: Data) {
    super(battle, data);
    this.LevelID = data.levelID;
    this.lineup = emptyLineup();
    EventDispacher.Instance.Register(GEvent.UpdateFightHeros, this.feelBetter, this);
  }

  abstract get course(): Course;
  /** Reports how the player fares. */
  protected abstract tell(step: 'enter' | 'pass' | 'lost' | 'giveup'): void;
  protected abstract report(report: FightReport): void;
  protected abstract raiseTask(): void;

  private get lineup(): Lineup {
    return GameDataManager.Instance.GetDataByType(SaveDataType.Fight).WulinHeros;
  }
  private set lineup(lineup: Lineup) {
    GameDataManager.Instance.GetDataByType(SaveDataType.Fight).WulinHeros = lineup;
  }

  // Fighters

  override EnterFight(): boolean {
    recordOf(this.course).IsUnderWay = true;
    const { team } = this;
    this.lineup = team.map((heroID) => (heroID && this.MayFight(heroID) ? heroID : null));
    if (!super.EnterFight()) return false;
    this.fillPlaces();
    return true;
  }

  /** The player's last choice of heroes, by their places. */
  private get team(): Lineup {
    return GameDataManager.Instance.GetDataByType(SaveDataType.Fight).TeamOf(this.course.type);
  }

  /** Stores the line-up as the team, unless it has heroes who only replace others that can't fight. */
  protected override OnStartFight(): void {
    if (this.team.some((heroID) => heroID && !this.MayFight(heroID))) return;
    GameDataManager.Instance.GetDataByType(SaveDataType.Fight).KeepTeam(this.course.type, this.lineup);
  }

  /** Replaces heroes who can't fight by the strongest who can, so that the next stage is one tap away. */
  private fillPlaces(): void {
    const wanted = this.team.filter(Boolean).length;
    const others = fittest(this.course).filter((heroID) => !this.lineup.includes(heroID));
    while (others.length && this.lineup.filter(Boolean).length < wanted) {
      if (!EmbattleManager.Instance.SetHeroGoFight(others.shift()!)) break;
    }
  }

  protected override InitMonsterConfig(): JoinActorData[] {
    const row = stageRow(this.course, this.LevelID);
    const { enemies } = fightersOf(this.course);
    const isFresh = !Object.keys(enemies).length;
    this.tell('enter');
    return row ? seatedIn(row).filter(({ PID }) => isFresh || enemies[PID]) : [];
  }

  override MayFight(heroID: string): boolean {
    return mayJoin(this.course, heroID) && !hasFallen(this.course, heroID);
  }

  protected override CarriedHp({ ActorType: type, ItemID, PID, MaxHp }: Actor): number | undefined {
    const { heroes, enemies } = fightersOf(this.course);
    const carried = type === ActorType.Hero ? heroes[ItemID] : enemies[PID];
    // The guards' health was kept for another chapter.
    const isFresh = !carried?.Hp || (type !== ActorType.Hero && carried.Chapter !== chapterIdOf(this.course));
    return isFresh ? undefined : Math.min(carried.Hp, MaxHp);
  }

  protected override HeroRemove({ ItemID, PID }: Actor): void {
    this.fallen.push(ItemID);
    this.lineup[PID] = null;
  }

  /** Heroes were healed while they stand on the field. */
  private feelBetter(): void {
    for (const hero of this.battle.actors.GetActorListByActorType(ActorType.Hero)) {
      hero.Hp = this.CarriedHp(hero) || hero.Hp;
    }
  }

  // Results

  protected override OnSetLevelWin(): ShowResult {
    const ItemID = this.LevelID;
    const frActorDataList = this.GetFightResultEnemyDataList();
    this.tell('pass');
    // Reports of the jianghu count beaten opponents as 0.
    this.report({ ...this.GetReport('Victory'), monsterScore: 0 });
    this.writeDown();
    const { isChapterOver, chapterPrizes } = winStage(this.course);
    this.raiseTask();
    EventDispacher.Instance.Dispach(GEvent.FinishJianghuFuBen);
    const exitFightCb = () => {
      if (isChapterOver) this.battle.windows?.finishChapter(this.course, chapterPrizes);
      else this.goOn();
    };
    const data = { ItemID, fightMode: this.course.mode, exitFightCb, frActorDataList };
    return () => this.battle.windows?.show(WindowID.UIFightWinDialog, data);
  }

  protected override OnSetLevelFail(): ShowResult {
    const frActorDataList = this.GetFightResultEnemyDataList();
    this.tell('lost');
    this.report(this.GetReport('Defeat'));
    this.writeDown();
    recordOf(this.course).SaveData();
    this.lineup = emptyLineup();
    const data = {
      LevelID: this.LevelID,
      ChapterID: chapterIdOf(this.course),
      fightMode: this.course.mode,
      confirmCb: () => this.callDoctor(),
      exitFightCb: () => this.tryAgain(),
      frActorDataList,
    };
    return () => this.battle.windows?.show(WindowID.UIFightFailDialog, data);
  }

  /** Stores the state of both sides after the stage. */
  private writeDown(): void {
    const fighters = fightersOf(this.course);
    const note = (ItemID: string, rest: Pick<CarriedFighter, 'Hp' | 'PID' | 'IsDie'>): CarriedFighter => ({
      ItemID,
      Chapter: chapterIdOf(this.course),
      ReviveTimes: fighters.heroes[ItemID]?.ReviveTimes ?? 0,
      ...rest,
    });
    const { actors } = this.battle;
    for (const { ItemID, Hp, PID } of actors.GetActorListByActorType(ActorType.Hero)) {
      const doctorFor = fighters.heroes[ItemID]?.DoctorFor;
      fighters.heroes[ItemID] = note(ItemID, { Hp, PID, IsDie: false });
      // Whoever has got over his trouble may need the doctor again.
      if (troubleOf(this.course, ItemID) === doctorFor) fighters.heroes[ItemID].DoctorFor = doctorFor;
    }
    for (const heroID of this.fallen.splice(0)) {
      fighters.heroes[heroID] = note(heroID, { Hp: 0, PID: -1, IsDie: true });
    }
    fighters.enemies = Object.fromEntries(
      actors
        .GetActorListByActorType(ActorType.Enemy)
        .map(({ ItemID, Hp, PID }) => [PID, note(ItemID, { Hp, PID, IsDie: false })]),
    );
  }

  /** Opens the next stage of the chapter. */
  private goOn(): void {
    this.LevelID += 1;
    this.reopen();
    this.callDoctor();
  }

  /** Opens the same stage again, against the guards who are left. */
  private tryAgain(): void {
    // The player may have left the fight, for example to train his heroes.
    if (this.battle.GetFightLogic() !== this) return;
    this.battle.actors.Clear();
    this.reopen();
  }

  private reopen(): void {
    if (!this.PlaceEnemies()) {
      this.battle.windows?.refuse();
      return;
    }
    this.fillPlaces();
    EventDispacher.Instance.Dispach(GEvent.ShowFightDialog);
  }

  /** Only the app has the travelling doctor. */
  private callDoctor(): void {
    if (AppUtils.isAppOrTestBuild() && doctorComes(this.course)) {
      this.battle.windows?.show(WindowID.UIFightSkillDialog, undefined);
    }
  }

  override Clear(): void {
    if (!this.IsGameOver) this.tell('giveup');
    EventDispacher.Instance.ClearTarget(this);
    this.lineup = emptyLineup();
    recordOf(this.course).IsUnderWay = false;
  }
}
