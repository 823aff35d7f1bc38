import { clock, storage, system, type Timer, timers } from '@engine';
import { isSafeLine } from '@game/Network/secureAddress';

/** Any value that JSON can hold. */
export type Properties = Record<string, unknown>;

interface Report {
  /** Unique, so that a receiver recognises a report that it gets twice. */
  id: string;
  kind: 'track' | 'user';
  event?: string;
  time: number;
  account: string;
  properties: Properties;
}

/** The storage key of reports that have not been received yet. */
const WAITING = 'Analytics';
/** The most reports that a device keeps without a connection; the oldest are dropped. */
const MOST_WAITING = 500;
const BATCH = 50;
/** Seconds in which reports gather. After each refusal in a row they wait twice as long, up to the longest. */
const PAUSE = 5;
const LONGEST_PAUSE = 600;
/** Milliseconds until a receiver that doesn't answer counts as gone. */
const PATIENCE = 10_000;

const readWaiting = (): Report[] => {
  try {
    const found: unknown = JSON.parse(storage.get(WAITING) ?? '[]');
    return Array.isArray(found) ? found : [];
  } catch {
    return [];
  }
};

/**
 * Sends reports in batches to the receiver that the publisher names. What can't be sent is kept on the device until it
 * can. Without a receiver nothing is kept and nothing is sent.
 */
export class AnalyticsClient {
  private account = '';
  private waiting: Report[] = [];
  private isSending = false;
  private pause = PAUSE;
  private next: Timer | undefined;
  readonly isOn: boolean;

  constructor(
    private readonly appId: string,
    private readonly serverUrl: string,
    autoTrack: { appShow?: boolean; appHide?: boolean } = {},
  ) {
    this.isOn = isSafeLine(serverUrl);
    if (!this.isOn) return;
    this.waiting = readWaiting();
    if (this.waiting.length) this.sendSoon();
    if (autoTrack.appShow) system.onShow.push(() => this.track('ta_mg_show', {}));
    if (autoTrack.appHide) system.onHide.push(() => this.track('ta_mg_hide', {}));
  }

  login(distinctId: string): void {
    this.account = distinctId;
  }

  getAccountId(): string {
    return this.account;
  }

  /** The device's id, created when it is first needed. */
  getDeviceId(): string {
    if (!this.isOn) return '';
    const known = storage.get(`${WAITING}Device`);
    if (known) return known;
    const id = crypto.randomUUID();
    storage.set(`${WAITING}Device`, id);
    return id;
  }

  track(event: string, properties: Properties, time = new Date(clock.now())): void {
    this.report({ kind: 'track', event, properties, time: time.getTime() });
  }

  userSet(properties: Properties): void {
    this.report({ kind: 'user', properties, time: clock.now() });
  }

  private report(report: Omit<Report, 'id' | 'account'>): void {
    if (!this.isOn) return;
    this.waiting.push({ ...report, id: crypto.randomUUID(), account: this.account });
    if (this.waiting.length > MOST_WAITING) this.waiting.splice(0, this.waiting.length - MOST_WAITING);
    this.keep();
    this.sendSoon();
  }

  private keep(): void {
    if (this.waiting.length) storage.set(WAITING, JSON.stringify(this.waiting));
    else storage.remove(WAITING);
  }

  private sendSoon(): void {
    if (!this.isSending && !this.next?.isActive) this.next = timers.after(this.pause, () => void this.send());
  }

  private async send(): Promise<void> {
    this.isSending = true;
    const batch = this.waiting.slice(0, BATCH);
    try {
      const response = await fetch(this.serverUrl, {
        method: 'POST',
        headers: { 'content-type': 'application/json' },
        body: JSON.stringify({ appId: this.appId, device: this.getDeviceId(), reports: batch }),
        signal: AbortSignal.timeout(PATIENCE),
      });
      if (!response.ok) throw new Error(`the receiver answered ${response.status}`);
      this.pause = PAUSE;
      const received = new Set(batch);
      this.waiting = this.waiting.filter((report) => !received.has(report));
      this.keep();
    } catch (error) {
      this.pause = Math.min(2 * this.pause, LONGEST_PAUSE);
      console.warn('reports wait for a line:', (error as Error).message);
    } finally {
      this.isSending = false;
      if (this.waiting.length) this.sendSoon();
    }
  }
}
