import { clock, guard, type Timer, timers, whim } from '@engine';
import { AppUtils, ChannalID } from '@game/Common/AppUtils';
import { askToRetry } from '@game/Common/askToRetry';
import { BaseManager } from '@game/Common/BaseManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { UIManager } from '@game/Managers/UIManager';
import { type AckCallback, DelayAckMsg } from './DelayAckMsg';
import { type Fields, HttpManager } from './HttpManager';
import { CMD, PROTO_JSON } from './NetUtils';
import { SocketFrame } from './SocketFrame';
import { isSafeLine } from './secureAddress';

type Message = Record<string, unknown>;

/** Called with the server's answer to a command: its data, or nothing when it refused. */
export interface Handler {
  notify(data?: unknown): void;
}

/** What to do when the server agrees to a change that was already made, and how to take it back. */
export interface Acknowledgement {
  confirmCb?: AckCallback;
  rollbackCb: AckCallback;
}

const isMessage = (value: unknown): value is Message =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/**
 * The connection to a game server. The game is played on the device alone, so nothing opens it; it is for publishers
 * who run a server for their players.
 */
export class WSManager extends BaseManager {
  /**
   * Seconds between two checks, of silence until the game sends a heartbeat, and until the connection counts as dead.
   */
  readonly heart_beat_checktime = 1;
  readonly heart_beat_interval = 5;
  readonly heart_beat_timeout = 10;
  readonly m_max_reconnect_num = 3;
  /** In milliseconds. */
  readonly m_reconnect_time = 3000;

  proto_type = PROTO_JSON;
  is_connected = false;
  InitiativeClosed = false;
  LastOfflineTime = 0;

  private socket: WebSocket | null = null;
  private m_latestRespTime = 0;
  private m_reconnect_num = 0;
  private m_reconnecting = false;
  private m_reconnectFailed = false;
  /** The server knows the player from an earlier line, which this one replaces. */
  private hasLoggedIn = false;
  private heartbeat: Timer | undefined;
  private reconnectTimer: Timer | undefined;
  /** The one command that is kept until the connection is open. */
  private cache_send_cmd: Message | null = null;
  private readonly m_serivces_handler = new Map<CMD, Handler>();
  /** Oldest first. */
  private m_delay_ack_msgs: DelayAckMsg[] = [];

  static get Instance(): WSManager {
    return BaseManager.single(WSManager);
  }

  get IsReconnecting(): boolean {
    return this.m_reconnecting;
  }

  // Accounts

  /** Creates an account, and then connects to the server that the answer names. */
  async RequestRegister(acc: string, pass: string, platid: number): Promise<void> {
    const reply = await this.askForAccount(acc, pass, { platid, type: 1 });
    if (!reply) return;
    const { ws, wss, uid, sid } = reply;
    const address = String(wss || ws || '');
    if (!isSafeLine(address)) {
      console.error('the account has come without a game server');
      EventDispacher.Instance.Dispach(GEvent.USER_LOGIN_FAIL);
      return;
    }
    AppUtils.ServerIP = address;
    AppUtils.UID = Number(uid) || 0;
    AppUtils.SID = Number(sid) || 0;
    AppUtils.PlatID = platid;
    this.connect(AppUtils.ServerIP, PROTO_JSON);
  }

  async RequestLogin(acc: string, pass: string, head: string, name: string, inviteUid: number): Promise<void> {
    const reply = await this.askForAccount(acc, pass, { head, name, inviteUid });
    if (reply) GameDataManager.Instance.SetUserData({ uid: Number(reply.uid) || 0, name, head });
  }

  private async askForAccount(acc: string, pass: string, fields: Fields): Promise<Message | null> {
    const fail = (tip?: string) => {
      if (tip) UIManager.Instance.ShowTips(tip);
      EventDispacher.Instance.Dispach(GEvent.USER_LOGIN_FAIL);
      return null;
    };
    if (!acc || !pass) return fail(t('login.isnull'));
    try {
      const reply = await HttpManager.Instance.Ask(AppUtils.HttpLoginUrl, { acc, pass, ...fields });
      return isMessage(reply) ? reply : fail();
    } catch (error) {
      return fail(`连接服务器错误! ${(error as Error).message}`);
    }
  }

  // The line

  connect(address: string, protocol = PROTO_JSON): void {
    this.proto_type = protocol;
    if (!isSafeLine(address)) {
      console.error('there is no encrypted line to the game server');
      return;
    }
    this.hangUp();
    this.reconnectTimer?.cancel();
    this.m_reconnecting = this.hasLoggedIn = false;
    const socket = new WebSocket(address);
    socket.binaryType = 'arraybuffer';
    // Ignores the events of a connection that was closed or replaced.
    const hear =
      <Heard>(listener: (heard: Heard) => void) =>
      (heard: Heard) => {
        if (socket === this.socket) listener(heard);
      };
    socket.onopen = hear(() => this.onOpen());
    socket.onmessage = hear((event: MessageEvent) => this.onMessage(event.data));
    socket.onclose = hear(() => this.onClosed());
    socket.onerror = hear(() => this.m_serivces_handler.get(CMD.SocketError)?.notify());
    this.socket = socket;
  }

  /** Ends the connection; requests that are still waiting get no answer. */
  Close(): void {
    const now = clock.now();
    this.LastOfflineTime = this.m_latestRespTime = now;
    this.hangUp();
    this.m_delay_ack_msgs = [];
    EventDispacher.Instance.Dispach(GEvent.Socket_Closed);
  }

  /** Ends the connection for good: it is not opened again by itself. */
  Disconnect(): void {
    this.InitiativeClosed = true;
    this.reconnectTimer?.cancel();
    this.m_reconnecting = false;
    this.Close();
  }

  private hangUp(): void {
    const { socket } = this;
    this.is_connected = false;
    this.heartbeat?.cancel();
    this.heartbeat = undefined;
    this.socket = null;
    socket?.close();
  }

  private onOpen(): void {
    this.is_connected = true;
    this.InitiativeClosed = false;
    this.m_latestRespTime = clock.now();
    const waiting = this.cache_send_cmd;
    this.cache_send_cmd = null;
    if (waiting) this.socket?.send(SocketFrame.encode(waiting));
    const events = EventDispacher.Instance;
    if (this.m_reconnecting && this.hasLoggedIn) events.Dispach(GEvent.Socket_Reconnected);
    else this.SendMsg(CMD.Login);
    this.m_reconnecting = false;
    this.hasLoggedIn = true;
    this.m_reconnect_num = 0;
    this.m_reconnectFailed = false;
    events.Dispach(GEvent.Socket_Connected);
    this.heartbeat = timers.every(this.heart_beat_checktime, () => this.checkHeartbeat());
  }

  private checkHeartbeat(): void {
    const silence = (clock.now() - this.m_latestRespTime) / 1000;
    if (silence > this.heart_beat_timeout) {
      this.Close();
      this.tryReconnect();
    } else if (silence > this.heart_beat_interval) {
      this.SendMsg(CMD.HeartBeat);
    }
  }

  private onClosed(): void {
    this.Close();
    this.tryReconnect();
    this.m_serivces_handler.get(CMD.SocketClose)?.notify();
  }

  /** Tries a few times, and then asks the player. */
  tryReconnect(): void {
    if (this.InitiativeClosed || !AppUtils.ServerIP || this.reconnectTimer?.isActive) return;
    if (this.m_reconnect_num >= this.m_max_reconnect_num) {
      this.m_reconnecting = false;
      this.m_reconnectFailed = true;
      this.m_reconnect_num = 0;
      void askToRetry().then(() => this.reconnect());
      return;
    }
    this.m_reconnecting = true;
    this.reconnectTimer = timers.after(this.m_reconnect_time / 1000, () => this.reconnect());
  }

  private reconnect(): void {
    const { hasLoggedIn } = this;
    this.m_reconnect_num++;
    this.connect(AppUtils.ServerIP, PROTO_JSON);
    this.m_reconnecting = true;
    this.hasLoggedIn = hasLoggedIn;
  }

  // Messages

  RegisterHandler(command: CMD, handler: Handler): void {
    this.m_serivces_handler.set(command, handler);
  }

  UnRegisterHandler(command: CMD): void {
    this.m_serivces_handler.delete(command);
  }

  /** Sends a command, or keeps it until the connection is open; of several only the last one is kept. */
  SendMsg(
    command: CMD,
    body: Message = {},
    handler?: Handler,
    context?: unknown,
    params?: readonly unknown[],
    acknowledgement?: Acknowledgement,
  ): void {
    if (!command) {
      console.error('a message to the game server has no command');
      return;
    }
    const seq = whim.whole(1, 9999);
    const message = { ...body, msgid: AppUtils.MSGID, cmd: command, seq, uid: AppUtils.UID, sid: AppUtils.SID };
    if (command === CMD.Login) Object.assign(message, { flag: AppUtils.Flag, login: 1, channel: ChannalID.None });
    if (handler) this.RegisterHandler(command, handler);
    if (!this.is_connected) {
      this.cache_send_cmd = message;
      if (!this.socket && !this.m_reconnectFailed && !this.m_reconnecting) this.tryReconnect();
      return;
    }
    if (acknowledgement) {
      const { confirmCb, rollbackCb } = acknowledgement;
      this.m_delay_ack_msgs.push(new DelayAckMsg(command, seq, confirmCb, rollbackCb, context, params));
    }
    this.socket?.send(SocketFrame.encode(message));
  }

  private onMessage(data: unknown): void {
    this.m_latestRespTime = clock.now();
    if (!(data instanceof ArrayBuffer)) {
      console.warn('the game server sent something other than a frame');
      return;
    }
    const reply = guard('message of the game server', () => SocketFrame.decode(data));
    if (reply === undefined) return;
    if (!isMessage(reply)) console.warn('the game server sent something other than a message');
    else if (reply.result === 0) this.onSuccess(reply);
    else this.onFailure(reply);
  }

  private onSuccess({ cmd, seq, data = {} }: Message): void {
    this.m_serivces_handler.get(cmd as CMD)?.notify(data);
    const index = this.m_delay_ack_msgs.findIndex((message) => message.compareCmdSeq(cmd, seq));
    if (index < 0) return;
    this.m_delay_ack_msgs[index].notifyConfirm(data);
    const settled = this.m_delay_ack_msgs.slice(0, index + 1);
    if (settled.every((message) => message.IsSuccess)) this.m_delay_ack_msgs.splice(0, index + 1);
  }

  /** Takes back the refused change and all that were made after it, the latest first. */
  private onFailure({ cmd, seq, errmsg }: Message): void {
    console.warn('the game server refuses:', cmd, errmsg);
    if (errmsg) UIManager.Instance.ShowTips(String(errmsg));
    this.m_serivces_handler.get(cmd as CMD)?.notify();
    const index = this.m_delay_ack_msgs.findIndex((message) => message.compareCmdSeq(cmd, seq));
    if (index < 0) return;
    for (const message of this.m_delay_ack_msgs.splice(index).reverse()) message.notifyRollback();
  }
}
