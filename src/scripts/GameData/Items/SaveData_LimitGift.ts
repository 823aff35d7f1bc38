import { ConfigType } from '@content/ConfigType';
import { clock } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { type Stored, storedCount, storedMap } from '@game/Common/stored';
import { begunOn, type Dates, storedDates, withToday } from '@game/Common/wrongClocks';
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
  /** 0 until it is claimed. */
  GiftReceiveTime: number;
}

const PACKS = [LimitGiftType.Luck, LimitGiftType.Elite];

function readEntries(found: unknown): Map<LimitGiftType, GiftEntry> {
  const stored = storedMap<Stored>(found);
  const entries = PACKS.map((id): [LimitGiftType, GiftEntry] => {
    const { GiftIsReceive, GiftCreateTime, CreateDates, GiftReceiveTime } = stored[id] ?? {};
    const dates = storedDates(CreateDates, GiftCreateTime);
    const entry = {
      GiftID: id,
      GiftIsReceive: Boolean(GiftIsReceive),
      GiftCreateTime: dates[0],
      CreateDates: dates,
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
    for (const entry of this.entries.values()) {
      const dates = withToday(entry.CreateDates);
      if (dates === entry.CreateDates) continue;
      Object.assign(entry, { GiftCreateTime: dates[0], CreateDates: dates });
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
    EventDispacher.Instance.Dispach(GEvent.UpdateLimitGiftCD, this.LimitGiftLastTime);
  }
}
