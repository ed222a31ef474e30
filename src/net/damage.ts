/** Broken messages for tests of the wire, the same ones in every run. */
import { ByteArray } from '../engine/bytes.ts';
import { StreamParse } from './codec.ts';
import { int64 } from './int64.ts';
import type { Schema, Wire } from './schema/kinds.ts';

/** A number from 0 to below the limit. */
export type Random = (limit: number) => number;

export function seeded(seed: number): Random {
  return limit => {
    seed = seed + 0x6d2b79f5 | 0;
    let mixed = Math.imul(seed ^ seed >>> 15, 1 | seed);
    mixed = mixed + Math.imul(mixed ^ mixed >>> 7, 61 | mixed) ^ mixed;
    return Math.floor(((mixed ^ mixed >>> 14) >>> 0) / 2 ** 32 * limit);
  };
}

const texts = ['', 'account', '云中鹤', 'é🐉', 'x'.repeat(60)];

/** A record of any values that fit the schema. */
export function anyRecord(schema: Schema, random: Random): {} {
  const anyValue = (wire: Wire) => {
    if (wire === 'string') return texts[random(texts.length)];
    if (wire === 'int64') return new int64(random(2 ** 32) - 2 ** 31, random(2 ** 32));
    if (wire === 'byte') return random(2) ? new ByteArray(Uint8Array.of(1, 2, 3)) : null;
    const bits = Number(/\d+/.exec(wire));
    return random(2 ** bits) - (wire.startsWith('u') ? 0 : 2 ** (bits - 1));
  };
  return Object.fromEntries(Object.entries(schema).map(([name, kind]) =>
    [name, 'wire' in kind ? anyValue(kind.wire) : Array.from({ length: random(4) }, () => anyRecord(kind[0], random))]));
}

/** The bytes with some changed, cut off, put in, or repeated; now and then as they were. */
export function damage(bytes: Uint8Array, random: Random): Uint8Array {
  const at = random(bytes.length);
  const noise = Uint8Array.from({ length: 1 + random(8) }, () => random(3) ? random(256) : 255 * random(2));
  const [before, after] = [bytes.subarray(0, at), bytes.subarray(at)];
  const join = (...parts: Uint8Array[]) => new Uint8Array(Buffer.concat(parts));
  switch (random(7)) {
    case 0: return bytes;
    case 1: return before;
    case 2: return join(before, noise, after);
    case 3: return join(before, noise, after.subarray(noise.length));
    case 4: return join(bytes, before);
    case 5: return join(noise, bytes.subarray(noise.length));
    default: return noise;
  }
}

/** Whether a record stood in a message just so; texts that weren't UTF-8 can't be compared. */
export function stoodIn(message: Uint8Array, schema: Schema, record: {}): boolean {
  const stream = new ByteArray();
  if (!StreamParse.encode(schema, record, stream)) return false;
  const bytes = stream.bytes.subarray(0, stream.length);
  for (let start = 0; start <= message.length - bytes.length; start++) if (standsAt(message, start, bytes)) return true;
  return JSON.stringify(record).includes('\ufffd');
}

/** Byte for byte, but that a list whose count was below 0 is an empty one. */
function standsAt(message: Uint8Array, start: number, bytes: Uint8Array): boolean {
  return bytes.every((byte, i) => {
    const at = start + i;
    const isCount = !byte && (!bytes[i + 1] && message[at + 1] >= 0x80 || !bytes[i - 1] && message[at] >= 0x80);
    return byte === message[at] || isCount;
  });
}
