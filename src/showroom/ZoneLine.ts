/*
 * Takes an account through the login of a zone, one message after the other. Once the socket is
 * connected, 10000 goes out, and its answer brings the account's roles. That leads to 10006 with
 * the first role, or to 10004 for a new one, whose answer leads to 10006 as well. The answer 12011
 * ends it with "entered". An answer with a code other than 1 raises "refused" and leads no
 * further.
 */
import { ByteArray } from '../engine/bytes.ts';
import { EventDispatcher, type GameEvent } from '../engine/events.ts';
import { Socket } from '../engine/socket.ts';
import { StreamParse } from '../net/codec.ts';
import { int64 } from '../net/int64.ts';
import { PacketCutter, writePacket } from '../net/packets.ts';
import { type Answer, type AnswerNumber, answers, type Ask, type RequestNumber, requests } from '../net/schema/index.ts';

/** A zone as the operator's list tells it. */
export interface ZoneRow {
  zone_id: number;
  zone_name: string;
  ip: string;
  port2: number;
}

/** A line to the zone, just long enough to log in. Raises "entered" with the role, "refused" with the reason, "close". */
export class ZoneLine extends EventDispatcher {
  private readonly socket = new Socket();
  private readonly cutter = new PacketCutter();
  private account = '';
  private zone!: ZoneRow;

  constructor() {
    super();
    this.socket.addEventListener('connect', this.login, this);
    this.socket.addEventListener('data', this.receive, this);
    this.socket.addEventListener('close', () => this.dispatchEventWith('close'), this);
  }

  enter(zone: ZoneRow, account: string): void {
    this.zone = zone;
    this.account = account;
    // Bytes left over from an earlier connection would spoil the first packet of this one.
    this.cutter.clear();
    // Browsers don't let a page that came by https open a plain ws line.
    this.socket.open(`${location.protocol === 'https:' ? 'wss' : 'ws'}://${zone.ip}:${zone.port2}`);
  }

  leave(): void {
    this.socket.close();
  }

  private login() {
    const tstamp = Date.now() | 0;
    this.send(10000, {
      account: this.account, tstamp, ticket: '', pf: 'inside', zoneid: this.zone.zone_id, channel_reg: '73_0', dispense: '', device_id: '',
      device_type: 1, sign: '', cli_ver: 'none',
    });
    this.send(10012, {});
  }

  private send<N extends RequestNumber>(command: N, record: Ask<N>) {
    const stream = new ByteArray();
    // Sends just the bytes up to the stream's length, and nothing if writePacket reports no
    // success.
    if (writePacket(stream, command, requests[command], record as any)) this.socket.send(stream.bytes.slice(0, stream.length));
  }

  private receive({ data }: GameEvent) {
    // A piece from the socket may hold part of a packet or several: the cutter keeps what is
    // incomplete for the next piece, and the loop takes out packets until none is whole.
    this.cutter.append(data);
    for (let packet = this.cutter.next(); packet; packet = this.cutter.next()) {
      const { command, body } = packet;
      // Packets that the schema has no answer for are skipped, and the loop goes on with the next.
      if (!(command in answers)) continue;
      const record = StreamParse.decode(answers[command as AnswerNumber], new ByteArray(body));
      if (record) this.answered(command, record);
    }
  }

  private answered(command: number, record: any) {
    // An answer without a code counts as a success.
    if (record.code !== undefined && record.code !== 1) return this.dispatchEventWith('refused', false, record.msg);
    if (command === 10000) this.chooseRole(record);
    if (command === 10004) this.enterAs(record.id);
    if (command === 12011) this.dispatchEventWith('entered', false, record);
  }

  /** The account's first role, or a new one that bears its name. */
  private chooseRole({ roles }: Answer<10000>) {
    if (roles.length) return this.enterAs(roles[0].rid);
    this.send(10004, { realm: 0, career: 0, sex: 0, name: this.account, reg_pf: 'inside', zone_id: this.zone.zone_id, sdkuid: '' });
  }

  private enterAs(rid: int64) {
    this.send(10006, { rid, time: Date.now() | 0, ticket: '', currentpf: 'inside' });
  }
}
