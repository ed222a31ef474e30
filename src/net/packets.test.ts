/*
 * Checks that the cutter restores packets from differently split bytes, takes lengths below 2 as
 * an empty body, and refuses an oversized one by its header.
 */
import { expect, test } from 'vitest';
import { ByteArray } from '../engine/bytes.ts';
import { longestPacket, PacketCutter, packetOf } from './packets.ts';
import { text } from './schema/kinds.ts';

test('packets come out whole and in order, however the bytes arrive', () => {
  const names = Array.from({ length: 300 }, (_, index) => 'x'.repeat(index * 7 % 400));
  const all = Buffer.concat([...names.map((name, index) => packetOf(index, { name: text }, { name })!), packetOf(10010, {}, {})!]);
  // Pieces below, at and above the 6-byte header, then everything at once.
  for (const step of [1, 5, 6, 997, all.length]) {
    const cutter = new PacketCutter();
    const cut: (number | string)[] = [];
    for (let at = 0; at < all.length; at += step) {
      cutter.append(all.subarray(at, at + step));
      // Emptied before the next append, which may overwrite the buffer that bodies point into.
      for (let packet = cutter.next(); packet; packet = cutter.next()) {
        cut.push(packet.body.length ? new ByteArray(packet.body).readText() : packet.command);
      }
    }
    expect(cut).toEqual([...names, 10010]);
  }
});

test.each([0, 1])('a length of %i makes a packet without a body', length => {
  const cutter = new PacketCutter();
  // Less the command's 2 bytes, 0 and 1 give -2 and -1; both become 0, so the next header starts
  // at byte 6.
  cutter.append(Uint8Array.of(length, 0, 0, 0, 7, 0, 2, 0, 0, 0, 8, 0));
  expect([cutter.next(), cutter.next()]).toMatchObject([{ command: 7, body: { length: 0 } }, { command: 8 }]);
});

test('a length beyond the limit throws as soon as the header is there', () => {
  const cutter = new PacketCutter();
  const stream = new ByteArray();
  // Less those 2 bytes this is one above the limit, the smallest length refused.
  stream.writeInt32(longestPacket + 3);
  stream.writeInt16(1);
  cutter.append(stream.bytes.subarray(0, stream.length));
  expect(() => cutter.next()).toThrow(RangeError);
});
