import type { CMD } from './NetUtils';

// biome-ignore lint/suspicious/noExplicitAny: the sender of a message knows the values of its answer.
export type AckCallback = (...values: any[]) => void;

/** A change that the game has made before the server answered. The answer confirms it or takes it back. */
export class DelayAckMsg {
  private isSuccess = true;

  constructor(
    readonly cmd: CMD,
    readonly seq: number,
    private readonly confirmCb: AckCallback | undefined,
    private readonly rollbackCb: AckCallback,
    private readonly context?: unknown,
    private readonly params: readonly unknown[] = [],
  ) {}

  get IsSuccess(): boolean {
    return this.isSuccess;
  }

  notifyConfirm(...values: unknown[]): void {
    this.isSuccess = true;
    this.confirmCb?.call(this.context, ...values, ...this.params);
  }

  notifyRollback(...values: unknown[]): void {
    this.isSuccess = false;
    this.rollbackCb.call(this.context, ...values, ...this.params);
  }

  compareCmdSeq(cmd: unknown, seq: unknown): boolean {
    return this.cmd === cmd && this.seq === seq;
  }
}
