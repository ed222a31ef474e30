import { isDeepStrictEqual } from 'node:util';
import { afterEach, describe, expect, test, vi } from 'vitest';
import { ByteArray } from '../engine/bytes.ts';
import { StreamParse } from './codec.ts';
import { compile } from './compile.ts';
import { anyRecord, damage, seeded } from './damage.ts';
import { reader, writer } from './fields.ts';
import { int64 } from './int64.ts';
import { answers } from './schema/index.ts';
import { bytes, emptyRecord, i16, i32, i64, i8, text, u16, u32, u8, type Schema } from './schema/kinds.ts';

const hex = (digits: string) => new ByteArray(Uint8Array.from(digits.match(/\w\w/g) ?? [], pair => parseInt(pair, 16)));
const toHex = ({ bytes, length }: ByteArray) =>
  Array.from(bytes.subarray(0, length), byte => byte.toString(16).padStart(2, '0')).join(' ');

function encode(schema: Schema, record: any): string | false {
  const stream = new ByteArray();
  return StreamParse.encode(schema, record, stream) && toHex(stream);
}

afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

/** Where a page forbids generated code, `new Function` throws. */
const forbidden = () => vi.stubGlobal('Function', class { constructor() { throw new EvalError('unsafe-eval'); } });

describe.each([['generated code', () => {}], ['a function a field', forbidden]])('the codec by %s', (_, prepare) => {
  test.each<[string, Schema, string, unknown]>([
    ['a number', { now: i32 }, '10 00 00 00', { now: 16 }],
    ['no body', { now: i32 }, '', null],
    ['a body without the second field', { a: u8, b: u8 }, '01', null],
    ['bytes after the last field', { a: u8 }, '01 02 03', { a: 1 }],
    ['a schema without fields', {}, '01', null],
    ['a count below 0', { list: [{ a: u8 }], b: u8 }, 'ff ff 07', { list: [], b: 7 }],
    ['a list that ends after two of three elements', { list: [{ a: u8 }] }, '03 00 01 02', null],
    ['an empty text', { a: text }, '00 00', { a: '' }],
    ['no raw bytes', { a: bytes, b: u8 }, '00 00 00 00 05', { a: null, b: 5 }],
    ['raw bytes', { a: bytes, b: u8 }, '02 00 00 00 08 09 05', { a: hex('08 09'), b: 5 }],
    ['signs and widths', { a: i8, b: u8, c: i16, d: u16, e: i32, f: u32 }, 'ff ff fe ff fe ff fd ff ff ff fd ff ff ff',
      { a: -1, b: 255, c: -2, d: 65534, e: -3, f: 4294967293 }],
    ['an id', { a: i64 }, '02 00 00 00 ff ff ff ff', { a: new int64(-1, 2) }],
    ['texts of one to four bytes a character', { a: text }, '0a 00 61 c3 a9 e4 bb 99 f0 9f 90 89', { a: 'aé仙🐉' }],
    ['a text that is not UTF-8', { a: text }, '03 00 e4 bb 41', { a: '\ufffdA' }],
  ])('reads %s', (_name, schema, body, record) => {
    prepare();
    expect(StreamParse.decode({ ...schema }, hex(body))).toEqual(record);
  });

  test.each<[string, Schema, string]>([
    ['a number', { now: i32 }, '10 00 00'],
    ['a text', { a: text }, '04 00 61 62 63'],
    ['raw bytes', { a: bytes }, '02 00 00 00 08'],
    ['raw bytes of a count below 0', { a: bytes }, 'ff ff ff ff 08'],
  ])('throws when the body ends inside %s', (_name, schema, body) => {
    prepare();
    expect(() => StreamParse.decode({ ...schema }, hex(body))).toThrow(RangeError);
  });

  const minusOne = new int64(0, 0);
  minusOne.dataNum = -1;
  test.each<[string, Schema, unknown, string]>([
    ['0 as a value', { privacy: u8 }, { privacy: 0 }, '00'],
    ['a text', { a: text }, { a: 'abc' }, '03 00 61 62 63'],
    ['an empty list', { list: [{ a: u8 }] }, { list: [] }, '00 00'],
    ['a list', { list: [{ a: u8 }], b: u8 }, { list: [{ a: 1 }, { a: 2 }, { a: 3 }], b: 4 }, '03 00 01 02 03 04'],
    ['the id -1', { a: i64 }, { a: minusOne }, 'ff ff ff ff ff ff ff ff'],
    ['an id', { a: i64 }, { a: new int64(1, 2) }, '02 00 00 00 01 00 00 00'],
    ['the low bits of a time in milliseconds', { a: i32 }, { a: 0x19012345678 }, '78 56 34 12'],
    ['nothing for a schema without fields', {}, undefined, ''],
  ])('writes %s', (_name, schema, record, body) => {
    prepare();
    expect(encode({ ...schema }, record)).toBe(body);
  });

  test.each<[string, Schema, unknown, string[]]>([
    ['lacks a field', { privacy: u8 }, {}, ['StreamParse encode error: fieldData is null, fieldName = privacy']],
    ['has no list', { list: [{ a: u8 }] }, { list: 3 }, ['StreamParse encode error: fieldData is not array, fieldName = list']],
    ['lacks a field in a list', { list: [{ a: u8 }] }, { list: [{ a: 1 }, {}] },
      ['StreamParse encode error: fieldData is null, fieldName = a', 'StreamParse encode error in array, fieldName = list']],
    ['lacks an element', { list: [{ a: u8 }] }, { list: [null] }, ['StreamParse encode error in array, fieldName = list']],
    ['has a list with a gap', { list: [{ a: u8 }] }, { list: Array(1) }, ['StreamParse encode error in array, fieldName = list']],
    ['has too long a text', { a: text }, { a: '仙'.repeat(21846) },
      ['StreamParse encode error: fieldData is too long, fieldName = a']],
    ['has too long a list', { list: [{ a: u8 }] }, { list: Array(32768).fill({ a: 1 }) },
      ['StreamParse encode error: fieldData is too long, fieldName = list']],
    ['is absent', { a: u8 }, null, []],
  ])('refuses a record that %s, and leaves the stream as it was', (_name, schema, record, lines) => {
    prepare();
    const said = vi.spyOn(console, 'error').mockImplementation(() => {});
    const stream = hex('07');
    stream.position = 1;
    expect(StreamParse.encode({ first: u8, ...schema }, record && { first: 1, ...record } as any, stream)).toBe(false);
    expect(toHex(stream)).toBe('07');
    expect(said.mock.calls.flat()).toEqual(lines);
  });
});

test('ids are equal only when both words are', () => {
  const [one, other] = [new int64(0x200000, 1), new int64(0x200000, 0)];
  expect(one.dataNum).toBe(other.dataNum);
  expect(one.isEqual(other)).toBe(false);
  expect(one.isEqual(new int64(0x200000, 1))).toBe(true);
  expect(new int64(0, 0).isEqualNum('0') && new int64(0, 0).isEqualNum(0)).toBe(true);
  expect(new int64(1, 2)).toMatchObject({ dataNum: 2 ** 32 + 2, dataStr: '4294967298' });
  // Digits lead back to the same id, whatever its size.
  expect([one, other].map(id => id.dataStr)).toEqual(['9007199254740993', '9007199254740992']);
  for (const id of [one, new int64(-1, 2), new int64(0, 7)]) expect(Object.assign(new int64(0, 0), { dataStr: id.dataStr })).toEqual(id);
});

test('an empty record has every field', () => {
  const schema = { a: u8, b: text, c: i64, d: [{ e: u8 }], f: bytes };
  expect(emptyRecord(schema)).toEqual({ a: 0, b: '', c: new int64(0, 0), d: [], f: null });
});

test('generated code reads damaged bodies, and writes records, exactly as the careful way does', () => {
  const random = seeded(7);
  const inner = { a: u8, name: text, ids: [{ id: i64 }], raw: bytes, b: i16 };
  const schemas: Schema[] = [answers[10000], answers[12011], { list: [inner], c: u32, more: [inner], d: i8 }];
  const outcome = (read: (stream: ByteArray) => unknown, body: Uint8Array) => {
    const stream = new ByteArray(body);
    try {
      return [read(stream), stream.position];
    } catch {
      return [null];
    }
  };
  let records = 0;
  for (const schema of schemas) {
    const compiled = compile(schema)!;
    const [read, write] = [reader(schema), writer(schema)];
    for (let turn = 0; turn < 1000; turn++) {
      const record = anyRecord(schema, random);
      const [one, other] = [new ByteArray(), new ByteArray()];
      compiled.write(record, one);
      write(record, other);
      const body = other.bytes.slice(0, other.length);
      const damaged = damage(body, random);
      const careful = outcome(read, damaged);
      const same = isDeepStrictEqual(outcome(compiled.read, damaged), careful[0] ? careful : [null]);
      const sameBytes = !Buffer.compare(one.bytes.subarray(0, one.position), body);
      if (!same || !sameBytes) expect.fail(`They differ at ${toHex(new ByteArray(damaged))}`);
      if (careful[0]) records++;
    }
  }
  expect(records).toBeGreaterThan(500);
});
