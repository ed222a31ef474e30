import { areAllRoomsThere, g } from '../core/g.ts';
import { printER, printf, printLogin, printWarn } from '../core/log/Logger.ts';
import { FunOpenInitType } from '../core/role/FunOpenConst.ts';
import { ByteArray } from '../engine/bytes.ts';
import { EventDispatcher, type GameEvent, type Handler } from '../engine/events.ts';
import { Socket } from '../engine/socket.ts';
import { getTimer, startTick, stopTick } from '../engine/ticker.ts';
import { EStateGroup } from '../core/world/StateMgr.ts';
import { daySeconds } from '../core/utils/serverDay.ts';
import { StreamParse } from './codec.ts';
import { NetEvent } from './NetEvent.ts';
import {
  CLOSE_TIME, HEART_TIME, PRINT_PROTO_GROUP, socketClosedEvent, socketConnectedEvent, socketErrorEvent,
} from './NNetConst.ts';
import { type Packet, PacketCutter, packetOf } from './packets.ts';
import type { Answer, AnswerNumber, Ask, RequestNumber } from './schema/index.ts';
import { type Schema, secret } from './schema/kinds.ts';
import { answers, requests } from './schema/known.ts';
import { Unanswered } from './Unanswered.ts';

/** Where clients with the switch `localTest` connect to. */
const testAddress = 'wss://127.0.0.1:9443';

/** In ms: how long a frame should take. And so many that were missed are made up for at once. */
const [frameTime, mostMissed] = [1000 / 45, 8];

/** Tells that such a request stays without its answer. */
const unheard = (command: number) => `unheard${command}`;

/** In ms: a packet that takes longer is worth a warning. */
const longestDealing = 3;

/** The line to the zone: sends requests, hands each answer to the one who handles it, and keeps the server's clock. */
export class NetMgr extends EventDispatcher {
  private readonly m_socket = new Socket();
  private readonly cutter = new PacketCutter();
  private readonly unanswered = new Unanswered();
  /** What came for rooms that are still on their way. */
  private early: Packet[] = [];
  private m_serverIp = '';
  private m_serverPort = 0;
  private m_iswss = false;
  /** When the last heartbeat left, and when the last one was answered. */
  private m_curHeartTick = 0;
  private m_checkCloseTick = 0;
  /** The server's seconds, and when it told them. */
  private time_diff = 0;
  private toldAt = 0;
  private open_time = 0;
  /** When what had come was dealt with last. */
  private receivedAt = Infinity;

  constructor() {
    super();
    this.m_socket.addEventListener('connect', this.onConnected, this);
    this.m_socket.addEventListener('data', ({ data }: GameEvent<Uint8Array>) => this.cutter.append(data), this);
    this.m_socket.addEventListener('close', this.onClosed, this);
    this.m_socket.addEventListener('error', () => this.dispatchEventWith(socketErrorEvent), this);
    this.addNetEventListener(10010, this.recvHeartBack, this);
    this.addNetEventListener(10012, this.on10012, this);
    startTick(this.receive, this);
  }

  // ---- the line

  setServerIpAndPort(ip: string, port: number): void {
    this.m_serverIp = ip;
    this.m_serverPort = port;
  }

  setIsWss(isSecure: boolean): void {
    this.m_iswss = isSecure;
  }

  connectServer(): void {
    const usualAddress = `${this.m_iswss ? 'wss' : 'ws'}://${this.m_serverIp}:${this.m_serverPort}`;
    const address = g.GameConfig.localTest ? testAddress : usualAddress;
    printLogin(`connectServer, curUrl:${address}`);
    this.resetSocket();
    this.m_socket.open(address);
  }

  /** Ends the line. What has arrived and waits is not dealt with any more: it could undo why the line is ended. */
  closeSocket(): void {
    stopTick(this.heartTick, this);
    this.forgetLine();
    this.m_socket.close();
  }

  /** Forgets the line without a word to anybody. */
  resetSocket(): void {
    stopTick(this.heartTick, this);
    this.m_socket.leave();
    this.forgetLine();
  }

  /** What the line has left unread belongs to nobody, and what it hasn't answered may be asked anew. */
  private forgetLine() {
    this.unanswered.clear();
    this.cutter.clear();
    this.early = [];
  }

  isConnecting(): boolean {
    return this.m_socket.connected;
  }

  private onConnected() {
    this.m_curHeartTick = this.m_checkCloseTick = getTimer();
    startTick(this.heartTick, this);
    // Whoever listens logs in first.
    this.dispatchEventWith(socketConnectedEvent);
    printf('the socket is connected');
    this.sendMsg(10012, {});
  }

  private onClosed() {
    stopTick(this.heartTick, this);
    // The server's last word comes just before: it may say that nobody shall come back.
    while (this.checkRecvStream());
    this.forgetLine();
    this.dispatchEventWith(socketClosedEvent);
  }

  // ---- messages

  /** Sends a request; nothing leaves while there is no line, if a field is missing, or while the same request waits for its answer. */
  sendMsg<N extends RequestNumber>(command: N, record: Ask<N>): void {
    if (!this.isConnecting()) return;
    const schema: Schema = requests[command];
    const packet = packetOf(command, schema, record);
    if (!packet) return printER(`前端协议打包异常：msgCode：${command} data=${readable(schema, record)}`);
    if (!this.unanswered.add(command, packet)) return;
    this.m_socket.send(packet);
    if (g.GameConfig.SHOW_LOG && command !== 10010) printf(`sendMsg, cmd ${command}`, readable(schema, record));
  }

  /** Whether such a request waits for its answer. */
  waitsFor(command: RequestNumber): boolean {
    return this.unanswered.has(command);
  }

  /** Handles a command's answers and pushes, unless another one does already. */
  addNetEventListener<N extends AnswerNumber>(command: N, handler: Handler<NetEvent>, owner: unknown): void {
    if (!this.hasEventListener(`${command}`)) this.addEventListener(`${command}`, handler, owner);
  }

  /** Hears when such a request stays without its answer, while the line stands: it was refused under another number, or nobody can read what came. */
  addUnheardListener(command: RequestNumber, handler: () => void, owner: unknown): void {
    if (!this.hasEventListener(unheard(command))) this.addEventListener(unheard(command), handler, owner);
  }

  /**
   * A device that draws few pictures makes up in play for the frames that it has missed: else answers would wait for seconds behind all that
   * the features ask for at the beginning. On the way there each packet may change the state, which a frame has to see.
   */
  private receive(now: number) {
    const frames = g.StateMgr.isCurState(EStateGroup.main) ? Math.round((now - this.receivedAt) / frameTime) : 1;
    this.receivedAt = now;
    for (let left = Math.min(mostMissed, Math.max(1, frames)); left > 0 && this.checkRecvStream(); left--);
  }

  /** One packet a frame: however much arrives, the picture goes on. Answers whether there was one. */
  private checkRecvStream(): boolean {
    try {
      const packet = this.nextEarly() ?? this.cutter.next();
      if (packet && !this.isAwaited(packet)) this.early.push({ ...packet, body: packet.body.slice() });
      else if (packet && packet.command in answers) this.deal(packet);
      return !!packet;
    } catch (error) {
      printER((error as Error).message);
      this.closeSocket();
      return false;
    }
  }

  /** The first whose room has come by now. */
  private nextEarly(): Packet | undefined {
    const place = this.early.findIndex(this.isAwaited, this);
    return place < 0 ? undefined : this.early.splice(place, 1)[0];
  }

  /** Whoever shall hear of it is there, or nobody ever will be. */
  private isAwaited({ command }: Packet): boolean {
    return areAllRoomsThere() || this.hasEventListener(`${command}`);
  }

  private deal({ command, body }: Packet) {
    const start = getTimer();
    const record = decode(command as AnswerNumber, body);
    const decoded = getTimer();
    try {
      const ended = this.unanswered.end(command, () => this.dispatchEvent(new NetEvent(command, record)));
      for (const one of ended) if (one !== command || !record) this.dispatchEventWith(unheard(one));
      // Perhaps a request was answered under another number. A heartbeat that follows at once makes sure, and the player can go on.
      if (!ended.length && this.unanswered.isOpen) this.m_curHeartTick = -HEART_TIME;
    } catch (error) {
      printER(`派发协议后异常, streamNum:${command}, error.stack:${(error as Error)?.stack}`, record);
    }
    const now = getTimer();
    if (g.GameConfig.debugCmd && now - start > longestDealing) {
      printWarn(`协议耗时异常:[${now - start}ms],code = ${command}, jieMiT:${decoded - start}, sendT:${now - decoded},`);
    }
  }

  // ---- heartbeat and clock

  private heartTick() {
    const now = getTimer();
    // What came while the game stood still is dealt with first.
    if (now - this.m_checkCloseTick > CLOSE_TIME) return this.m_socket.close();
    if (now - this.m_curHeartTick <= HEART_TIME) return;
    this.m_curHeartTick = now;
    this.sendMsg(10010, {});
  }

  private recvHeartBack({ netData }: NetEvent) {
    this.m_checkCloseTick = getTimer();
    const { now } = netData as Answer<10010> ?? {};
    if (now) this.setTime(now);
  }

  private on10012({ netData }: NetEvent) {
    if (!netData) return;
    this.open_time = (netData as Answer<10012>).open_time;
    g.FunOpenCtrl.initFun(FunOpenInitType.openTime);
  }

  setTime(seconds: number): void {
    this.time_diff = seconds;
    this.toldAt = getTimer();
  }

  /** The server's clock in whole seconds; 0 until it has told it. */
  getTime(): number {
    return this.time_diff && this.time_diff + Math.floor((getTimer() - this.toldAt) / 1000);
  }

  getOpenServerTime(): number {
    return this.open_time;
  }

  /** The day of a moment, which is now unless it's named, since the zone opened, the first being 1. */
  getTheServerDay(time = this.getTime()): number {
    return Math.floor((time - this.open_time) / daySeconds) + 1;
  }
}

/** The record of an answer; none if its body doesn't fit the schema. */
function decode(command: AnswerNumber, body: Uint8Array): object | null {
  const schema: Schema = answers[command];
  const stream = new ByteArray(body);
  try {
    // Some have nothing to say but that they came.
    const record = Object.keys(schema).length ? StreamParse.decode(schema, stream) : {};
    if (PRINT_PROTO_GROUP.has(command)) printf(`proto ${command}`);
    if (stream.position < stream.length) printf(`proto ${command} is not read all stream`);
    if (g.GameConfig.SHOW_LOG && command !== 10010) printf(`receive cmd ${command}`, readable(schema, record));
    return record;
  } catch (error) {
    printER(`解析协议异常, streamNum:${command},`, error);
    return null;
  }
}

/** A record for the log, without its secrets. */
function readable(schema: Schema, record: object | null): string {
  return JSON.stringify(record, (name, value) => schema[name] === secret ? '***' : value);
}
