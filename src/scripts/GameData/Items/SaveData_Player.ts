import { clock } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { LanguageType } from '@game/Common/LanguageType';
import { storedLanguage } from '@game/Common/languages';
import { report } from '@game/Common/reports';
import { storedCount, storedMap, storedText } from '@game/Common/stored';
import { TimeUtils } from '@game/Common/TimeUtils';
import { saved } from '../saved';
import { BaseData } from './BaseData';

const ACCOUNT_LENGTH = 8;
const ACCOUNT_CHARACTERS = '0123456789abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ';
const FIRST_UNLOCK_TIPS_ID = 830001;

/** Random letters that can't be guessed: the game's own random numbers are too easy to foresee for a password. */
function secretWord(): string {
  const draws = crypto.getRandomValues(new Uint32Array(ACCOUNT_LENGTH));
  return Array.from(draws, (draw) => ACCOUNT_CHARACTERS[draw % ACCOUNT_CHARACTERS.length]).join('');
}

/** The player himself: guest account, language, picture, first visit and last absence. */
export class SaveData_Player extends BaseData {
  FirstLoginTime = saved('FirstLoginTime', storedCount);
  /** Whether the game was started for the first time in this run. */
  IsNewUser = false;
  UID = 0;
  /** An id of `Headportrait`, or the address of the platform's picture. */
  UserAvatar = saved('UserAvatar', (found) => storedText(found) || null);
  /** The feature that the home screen announces next. */
  UnlockTipsID = saved('UnlockTipsID', (found) => storedCount(found) || FIRST_UNLOCK_TIPS_ID);

  private m_language = saved('Language', () => storedLanguage() ?? LanguageType.Chinese);
  private m_openId = '';
  private m_nickname = '';
  private m_offlineTime = saved('OfflineTime', storedCount, (time) => time || undefined);
  private lastVisit = saved('LastlineTime', storedCount, (time) => time || undefined);

  /** Seconds played in this run, and how many of them were already added to the totals. */
  private playSeconds = 0;
  private countedSeconds = 0;
  private totalSeconds = 0;

  override ReadData(): void {
    const own = this.m_saveData.UserAccount;
    super.ReadData();
    const body = this.m_saveData;
    // A game that was brought here from another device comes without an account.
    if (own && !body.UserAccount) {
      body.UserAccount = own;
      this.SaveData();
    }
    this.IsNewUser = !this.FirstLoginTime;
    if (this.IsNewUser) this.FirstLoginTime = clock.now();
    if (this.IsNewUser || body.Language === undefined) this.SaveData();
  }

  /** The id by which servers know the player. Where no server asks for it there is none. */
  get GuestAccount(): string {
    return this.ownWord('account');
  }
  get GuestPassword(): string {
    return this.ownWord('password');
  }

  /** A word of the player's account, created when it is first needed. */
  private ownWord(name: 'account' | 'password'): string {
    const account = storedMap(this.m_saveData.UserAccount);
    const known = storedText(account[name], '');
    if (known) return known;
    const word = secretWord();
    if (name === 'account') console.log(`new guest account ${word}`);
    this.m_saveData.UserAccount = { ...account, [name]: word };
    this.SaveData();
    return word;
  }

  get Language(): LanguageType {
    return this.m_language;
  }
  set Language(language: LanguageType) {
    this.m_language = language;
    this.SaveData();
  }

  get UserNickname(): string {
    return this.m_nickname;
  }
  set UserNickname(name: string) {
    this.m_nickname = name;
    EventDispacher.Instance.Dispach(GEvent.UpdateNickname, name);
  }

  /** The player's id on the platform. */
  get UserOpenId(): string {
    return this.m_openId;
  }
  set UserOpenId(openId: string) {
    this.m_openId = openId;
    report((statistics) => statistics.InitAnalyticsUser(openId));
  }

  /** The data that the platform may show to the player's friends. */
  OpenUserData(): { userOpenId: string; nickName: string; avatarUrl: string | null } {
    return { userOpenId: this.m_openId, nickName: this.m_nickname, avatarUrl: this.UserAvatar };
  }

  /** Notes that the player has left. */
  SetOfflineTime(time = clock.now()): void {
    this.m_offlineTime = time;
    this.SaveData();
  }

  /** When the player last left; 0 when he never did. */
  GetOfflineTime(): number {
    return this.m_offlineTime;
  }

  /** Whether this is the first call of the day. */
  CheckDailyFirstLogin(): boolean {
    const last = this.lastVisit;
    this.lastVisit = clock.now();
    this.SaveData();
    return !TimeUtils.IsSameDayTimestamp(last, clock.now());
  }

  getLastlineTime(): number {
    return this.lastVisit;
  }

  /** Seconds played in this run. */
  GetRunningPlayTime(): number {
    return this.playSeconds;
  }

  GetTotalPlayTime(): number {
    return this.totalSeconds + this.playSeconds - this.countedSeconds;
  }

  GetSavedTotalPlayTime(): number {
    return this.totalSeconds;
  }

  UpdateTotalPlayTime(): void {
    this.totalSeconds = this.GetTotalPlayTime();
    this.countedSeconds = this.playSeconds;
    this.SaveData();
  }

  override OnUpdateSecond(): void {
    this.playSeconds += 1;
    const seconds = this.playSeconds;
    if (seconds % 300 === 0) report((statistics) => statistics.UpdateOnlineTime(seconds));
    if (seconds % 60 === 0) report((statistics) => statistics.AfEvent('在线时长', 'act_gametime', String(seconds)));
  }
}
