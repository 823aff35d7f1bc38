import { ConfigType } from '@content/ConfigType';
import { clock } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { type Stored, storedCount, storedMap } from '@game/Common/stored';
import { begunOn, type Dates, storedDates, withToday } from '@game/Common/wrongClocks';
import { GameDataManager } from '../GameDataManager';
import { saved } from '../saved';
import { BaseData } from './BaseData';

/** The two packs that welcome a new player, by their rows. */
export enum LimitGiftType {
  None = 0,
  Luck = 77001,
  Elite = 77002,
}

interface GiftEntry {
  GiftID: LimitGiftType;
  GiftIsReceive: boolean;
  GiftCreateTime: number;
  CreateDates: Dates;
  /** Whether the player has reached the town that unlocks the packs; older saved games don't tell. */
  IsOpen: boolean | undefined;
  /** 0 until it is claimed. */
  GiftReceiveTime: number;
}

const PACKS = [LimitGiftType.Luck, LimitGiftType.Elite];

function readEntries(found: unknown): Map<LimitGiftType, GiftEntry> {
  const stored = storedMap<Stored>(found);
  const entries = PACKS.map((id): [LimitGiftType, GiftEntry] => {
    const { GiftIsReceive, GiftCreateTime, CreateDates, IsOpen, GiftReceiveTime } = stored[id] ?? {};
    const dates = storedDates(CreateDates, GiftCreateTime);
    const entry = {
      GiftID: id,
      GiftIsReceive: Boolean(GiftIsReceive),
      GiftCreateTime: dates[0],
      CreateDates: dates,
      IsOpen: typeof IsOpen === 'boolean' ? IsOpen : undefined,
      GiftReceiveTime: storedCount(GiftReceiveTime),
    };
    return [id, entry];
  });
  return new Map(entries);
}

/** The welcome packs: since when they are offered, and which were taken. */
export class SaveData_LimitGift extends BaseData {
  /** How often their window has opened by itself in this run. */
  ShowTime = 0;
  private entries = saved('DataList', readEntries, Object.fromEntries);

  override ReadData(): void {
    super.ReadData();
    GameDataManager.Instance.WhenRead(() => this.open());
    for (const entry of this.entries.values()) {
      const dates = withToday(entry.CreateDates);
      if (dates === entry.CreateDates) continue;
      Object.assign(entry, { GiftCreateTime: dates[0], CreateDates: dates });
      this.SaveData();
    }
  }

  /** Where the packs are unlocked their time begins anew, so that a player has all of it. */
  private open(): void {
    const town = GameDataManager.Instance.ChapterData.GetCurrentChapter().LevelIndex;
    const isOpen = town >= ConfigManager.Instance.GetSettingConfigValueByID('LimitTimeRewardUnlock');
    for (const entry of this.entries.values()) {
      if (entry.IsOpen === isOpen) continue;
      if (entry.IsOpen === false) Object.assign(entry, { GiftCreateTime: clock.now(), CreateDates: [clock.now()] });
      entry.IsOpen = isOpen;
      this.SaveData();
    }
  }

  /** Seconds until the packs are gone. */
  get LimitGiftLastTime(): number {
    const minutes = ConfigManager.Instance.GetConfigByType(ConfigType.LimitedTime, LimitGiftType.Luck)?.LiveTime ?? 0;
    return Math.max(60 * minutes - this.GetGiftLiveTime(LimitGiftType.Luck), 0);
  }

  /** Seconds since a pack was first offered. */
  GetGiftLiveTime(id: LimitGiftType): number {
    return Math.floor((clock.now() - begunOn(this.entries.get(id)?.CreateDates ?? [])) / 1000);
  }

  IsRecieveByType(id: LimitGiftType): boolean {
    return this.entries.get(id)?.GiftIsReceive ?? false;
  }

  RecieveByType(id: LimitGiftType): void {
    const entry = this.entries.get(id);
    if (!entry || entry.GiftIsReceive) return;
    entry.GiftIsReceive = true;
    entry.GiftReceiveTime = clock.now();
    this.SaveData();
  }

  override OnUpdateSecond(): void {
    this.open();
    EventDispacher.Instance.Dispach(GEvent.UpdateLimitGiftCD, this.LimitGiftLastTime);
  }
}
