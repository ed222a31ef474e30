import { ByteArray } from '../src/engine/bytes.ts';
import { StreamParse } from '../src/net/codec.ts';
import { PacketCutter, packetOf, type Packet } from '../src/net/packets.ts';
import { answers, requests, type AnswerNumber } from '../src/net/schema/index.ts';
import type { Schema } from '../src/net/schema/kinds.ts';
import { guarded, tellAll } from './server/changes.ts';
import { Message, present } from './desk.ts';
import { dayOf } from './rules/calendar.ts';
import type { Role } from './role.ts';
import { isDayUntold, passTime } from './server/time.ts';
import type { Zone } from './zone.ts';

/** What a session needs of its WebSocket. */
export interface Line {
  readonly bufferedAmount: number;
  send(bytes: Uint8Array): void;
  /** Lets what was sent go out first. */
  close(): void;
  /** Drops what was sent as well. */
  terminate(): void;
}

/** A client that leaves more bytes than this unread is cut off. */
const mostUnread = 16 * 1024 * 1024;

/** Players ask something every few seconds: after so many without a word their machine has slept. */
const longSilence = 60;

type Handler = (who: Session | Role, ask: unknown, zone: Zone) => unknown;

/** One connection: cuts its bytes into packets, takes each to its desk, and sends what the desk answers. */
export class Session {
  /** Whose roles it may use; none before the login. */
  account?: string;
  /** The channel that knows the account: another one's may have the same name. */
  platform = 'inside';
  zoneId = 0;
  /** The role that is in the game. */
  role?: Role;
  private closed = false;
  /** When time last brought the role what was due, in seconds. */
  private passed = 0;
  private readonly cutter = new PacketCutter();

  constructor(
    readonly zone: Zone,
    private readonly line: Line,
    /** Counts the zone's connections. */
    private readonly number: number,
  ) {}

  /** Whether its connection was opened before that of another. */
  isOlderThan(other: Session | undefined): boolean {
    return !!other && this.number < other.number;
  }

  receive(bytes: Uint8Array): void {
    if (this.closed) return;
    try {
      this.cutter.append(bytes);
      for (let packet = this.cutter.next(); packet && !this.closed; packet = this.cutter.next()) this.handle(packet);
    } catch (error) {
      console.warn(`zone: closed a connection: ${(error as Error).message}`);
      this.cutOff();
    }
  }

  send(command: AnswerNumber, record: object): void {
    if (this.closed) return;
    const packet = packetOf(command, answers[command], record);
    if (!packet) {
      console.error(`zone: the answer ${command} doesn't fit its schema`);
    } else if (this.line.bufferedAmount > mostUnread) {
      console.warn('zone: closed a connection that reads too slowly');
      this.cutOff();
    } else {
      this.line.send(packet);
    }
  }

  /** Brings a role into the game; whoever played it elsewhere is sent out. */
  enter(role: Role): void {
    const other = present.get(role);
    if (other && other !== this) other.kick();
    this.leave();
    this.role = role;
    present.set(role, this);
  }

  /** Takes the role out of the game. */
  leave(): void {
    const { role, zone } = this;
    this.role = undefined;
    if (!role) return;
    present.delete(role);
    role.online_time += Math.max(0, zone.seconds - role.login_time);
    role.left_time = zone.seconds;
    zone.store.touch(role);
  }

  /** Ends the connection now; what was sent and not read is lost. */
  cutOff(): void {
    this.line.terminate();
    this.end();
  }

  /** The connection is over. */
  end(): void {
    this.closed = true;
    this.cutter.clear();
    this.leave();
    this.zone.sessions.delete(this);
  }

  /** Somebody plays the role elsewhere now. */
  kick(): void {
    this.send(12021, { type: 1, code: '您的账号已在其他设备登录，请检查账号安全性！' });
    this.line.close();
    this.end();
  }

  /** Throws when the packet is broken. */
  private handle({ command, body }: Packet) {
    const { zone, role } = this;
    const gate = zone.gate[command as keyof typeof zone.gate] as Handler | undefined;
    const desk = zone.desk[command as keyof typeof zone.desk] as Handler | undefined;
    if (!gate && !desk) return zone.warnOnce(`no desk serves the command ${command}`);
    const ask = decode(command, body);
    if (gate) {
      this.answer(command, replyOf(command, () => gate(this, ask, zone)));
      // Who enters hears of changes after the whole role.
      tellAll(zone);
    } else if (role) {
      // What ended meanwhile is settled before he takes part in what has begun, and a day before anything happens in the next one.
      if (zone.seconds - this.passed > longSilence || role.day !== dayOf(zone.now())) this.passTime();
      // Any desk may change both, so that no desk has to think of it.
      zone.store.touch(role);
      zone.store.touch(zone.store.world);
      const reply = replyOf(command, () => desk!(role, ask, zone));
      tellAll(zone, () => this.answer(command, reply));
    } else {
      zone.warnOnce(`the command ${command} came before a role was in the game`);
    }
    this.passTime();
  }

  /** Clients ask something every few seconds, and so hear of a new day, and of all that time brings, at once. */
  private passTime() {
    const { role, zone } = this;
    if (!role) return;
    this.passed = zone.seconds;
    guarded(role, () => {
      passTime(role, zone);
      if (isDayUntold(role)) this.send(12031, {});
    });
    if (zone.store.untold.size) tellAll(zone);
  }

  private answer(command: number, reply: unknown) {
    for (const one of Array.isArray(reply) ? reply : reply ? [reply] : []) {
      if (one instanceof Message) this.send(one.command, one.record);
      else this.send(command as AnswerNumber, one);
    }
  }
}

/** A desk's error is the desk's: the player goes on without an answer. */
function replyOf(command: number, desk: () => unknown): unknown {
  try {
    return desk();
  } catch (error) {
    if (error instanceof Message) return error;
    console.error(`zone: the desk of ${command} failed:`, error);
    return undefined;
  }
}

/** The record of a request; throws unless the body is exactly that. */
function decode(command: number, body: Uint8Array): object {
  const schema: Schema = requests[command as keyof typeof requests];
  const stream = new ByteArray(body);
  const record = StreamParse.decode(schema, stream);
  if (!record && Object.keys(schema).length || stream.position < stream.length) {
    throw new RangeError(`the body of ${command} doesn't fit its schema`);
  }
  return record ?? {};
}
