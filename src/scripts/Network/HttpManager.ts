import { AppUtils } from '@game/Common/AppUtils';
import { BaseManager } from '@game/Common/BaseManager';
import { isSafeLine } from './secureAddress';

export type Fields = Record<string, string | number>;

/** Milliseconds until a request without an answer fails. */
const PATIENCE = 10_000;

/** Sends requests to the game's own servers. Each ends in one answer or one failure, also when nothing ever comes. */
export class HttpManager extends BaseManager {
  static get Instance(): HttpManager {
    return BaseManager.single(HttpManager);
  }

  /**
   * Sends the fields in the request's body, where no log and no history of addresses keeps them, and gives back what
   * the server answers.
   */
  async Ask(address: string, fields: Fields): Promise<unknown> {
    if (!isSafeLine(address)) throw new Error('there is no encrypted line to this server');
    const body = new URLSearchParams(Object.entries(fields).map(([name, value]) => [name, String(value)]));
    const response = await fetch(address, { method: 'POST', body, signal: AbortSignal.timeout(PATIENCE) });
    if (!response.ok) throw new Error(`the server answered ${response.status}`);
    return response.json();
  }

  /** Tells the account server who plays. The game does not wait for the answer. */
  RequestLogin(acc: string, pass: string, head: string, name: string): void {
    this.Ask(AppUtils.HttpLoginUrl, { acc, pass, head, name }).catch((error: Error) =>
      console.warn('the account server did not answer:', error.message),
    );
  }
}
