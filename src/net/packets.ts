/** Packets on the wire: the body's length + 2 in 32 bits, the command in 16, the body. Both directions look the same. */
import { ByteArray } from '../engine/bytes.ts';
import { StreamParse } from './codec.ts';
import type { Schema } from './schema/kinds.ts';

/** No honest packet is longer. */
export const longestPacket = 16 * 1024 * 1024;

const headerLength = 6;

/** Where each packet is put together. */
const stream = new ByteArray();

/** The bytes of a packet. None, with a line on the console, when the record doesn't fit the schema. */
export function packetOf(command: number, schema: Schema, record: object): Uint8Array | undefined {
  stream.clear();
  stream.writeInt32(0);
  stream.writeInt16(command);
  if (!StreamParse.encode(schema, record as {}, stream)) return undefined;
  stream.view.setUint32(0, stream.length - 4, true);
  return stream.bytes.slice(0, stream.length);
}

export interface Packet {
  command: number;
  /** Holds only until more bytes arrive. */
  body: Uint8Array;
}

/** Cuts what arrives into packets; messages may hold several of them, or part of one. */
export class PacketCutter {
  private bytes = new Uint8Array(0);
  /** The unread bytes lie from here … */
  private start = 0;
  /** … up to here. */
  private end = 0;

  append(arrived: Uint8Array): void {
    const unread = this.end - this.start;
    if (this.end + arrived.length > this.bytes.length) this.makeRoom(unread + arrived.length);
    this.bytes.set(arrived, this.end);
    this.end += arrived.length;
  }

  /** The next packet, none while it is incomplete. Throws when its length is a lie: nothing after it can be trusted. */
  next(): Packet | undefined {
    const unread = this.end - this.start;
    if (unread < headerLength) return undefined;
    const header = new DataView(this.bytes.buffer, this.start, headerLength);
    const length = Math.max(header.getUint32(0, true) - 2, 0);
    if (length > longestPacket) throw new RangeError(`A packet of ${length} bytes`);
    if (unread < headerLength + length) return undefined;
    const body = this.start + headerLength;
    this.start = body + length;
    return { command: header.getUint16(4, true), body: this.bytes.subarray(body, this.start) };
  }

  clear(): void {
    this.bytes = new Uint8Array(0);
    this.start = this.end = 0;
  }

  /** Moves the unread bytes to the front; into more room only when they fill half of it, so that each byte moves seldom. */
  private makeRoom(needed: number) {
    const roomy = needed * 2 <= this.bytes.length ? this.bytes : new Uint8Array(Math.max(needed * 2, 4096));
    roomy.set(this.bytes.subarray(this.start, this.end));
    this.bytes = roomy;
    this.end -= this.start;
    this.start = 0;
  }
}
