/** The codec's careful way: a function a field. It works where generated code is forbidden, and finds out what is wrong. */
import { ByteArray } from '../engine/bytes.ts';
import { int64 } from './int64.ts';
import type { Schema, Wire } from './schema/kinds.ts';

export type Values = Record<string, unknown>;
export type Read = (stream: ByteArray) => Values | null;
export type Write = (record: Values, stream: ByteArray) => boolean;

/** The count of a list is a signed 16-bit number. */
export const longestList = 0x7fff;

const reads: Record<Wire, (stream: ByteArray) => unknown> = {
  int8: stream => stream.readInt8(),
  uint8: stream => stream.readUint8(),
  int16: stream => stream.readInt16(),
  uint16: stream => stream.readUint16(),
  int32: stream => stream.readInt32(),
  uint32: stream => stream.readUint32(),
  int64: stream => {
    const low = stream.readUint32();
    return new int64(stream.readInt32(), low);
  },
  string: stream => stream.readText(),
  byte: readBuffer,
};

/** None when the stream ends before one of the fields; throws when it ends inside one. */
export function reader(schema: Schema): Read {
  const fields = Object.entries(schema).map(([name, kind]) => {
    return { name, read: 'wire' in kind ? reads[kind.wire] : listReader(kind[0]) };
  });
  return stream => {
    const record: Values = {};
    for (const { name, read } of fields) {
      if (stream.position >= stream.length) return null;
      const value = read(stream);
      if (value === undefined) return null;
      record[name] = value;
    }
    return record;
  };
}

/** Gives undefined when the stream ends before one of the elements does. */
function listReader(schema: Schema): (stream: ByteArray) => Values[] | undefined {
  const read = reader(schema);
  return stream => {
    const list: Values[] = [];
    for (let left = stream.readInt16(); left > 0; left--) {
      const element = read(stream);
      if (!element) return undefined;
      list.push(element);
    }
    return list;
  };
}

const writes: Record<Wire, (stream: ByteArray, value: any) => void> = {
  int8: (stream, value) => stream.writeInt8(value),
  uint8: (stream, value) => stream.writeInt8(value),
  int16: (stream, value) => stream.writeInt16(value),
  uint16: (stream, value) => stream.writeInt16(value),
  int32: (stream, value) => stream.writeInt32(value),
  uint32: (stream, value) => stream.writeInt32(value),
  int64: (stream, value: int64) => {
    stream.writeInt32(value.lowInt);
    stream.writeInt32(value.highInt);
  },
  string: (stream, value) => stream.writeText(value),
  byte: writeBuffer,
};

/** False, with a line on the console, when a record can't be written. */
export function writer(schema: Schema): Write {
  const fields = Object.entries(schema).map(([name, kind]) => {
    const wire: Wire | 'array' = 'wire' in kind ? kind.wire : 'array';
    const write: (stream: ByteArray, value: any) => unknown = 'wire' in kind ? writes[kind.wire] : listWriter(name, kind[0]);
    return { name, wire, write };
  });
  return (record, stream) => fields.every(({ name, wire, write }) => {
    const value = record[name];
    const fault = faultOf(value, wire);
    if (fault) console.error(`StreamParse encode error: fieldData is ${fault}, fieldName = ${name}`);
    return !fault && write(stream, value) !== false;
  });
}

function listWriter(name: string, schema: Schema): (stream: ByteArray, list: Values[]) => boolean {
  const write = writer(schema);
  return (stream, list) => {
    stream.writeInt16(list.length);
    // `every` would pass over places that were never filled.
    for (const element of list) {
      if (element && write(element, stream)) continue;
      console.error(`StreamParse encode error in array, fieldName = ${name}`);
      return false;
    }
    return true;
  };
}

/** Why a value can't be written as its field's type. */
function faultOf(value: unknown, wire: Wire | 'array'): string | undefined {
  if (value === undefined || value === null && wire !== 'byte') return 'null';
  if (wire === 'array') return !Array.isArray(value) ? 'not array' : value.length > longestList ? 'too long' : undefined;
  if (wire === 'int64' && !(value instanceof int64)) return 'not int64';
  if (wire !== 'string') return undefined;
  return typeof value !== 'string' ? 'not string' : new TextEncoder().encode(value).length > 0xffff ? 'too long' : undefined;
}

/** Raw bytes after their 32-bit count; none for a count of 0. */
export function readBuffer(stream: ByteArray): ByteArray | null {
  const count = stream.readInt32();
  return count ? new ByteArray(stream.readBytes(count)) : null;
}

export function writeBuffer(stream: ByteArray, value: ByteArray | null): void {
  stream.writeInt32(value?.length ?? 0);
  if (value) stream.writeBytes(value.bytes.subarray(0, value.length));
}
