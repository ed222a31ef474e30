/** Turns records into message bodies and back, driven by the schema alone. */
import { ByteArray } from '../engine/bytes.ts';
import { compile, type Compiled } from './compile.ts';
import { reader, writer, type Read, type Values, type Write } from './fields.ts';
import type { RecordOf, Schema } from './schema/kinds.ts';

export class StreamParse {
  /**
   * Reads one record from the stream's position on. None when the schema is empty or the stream ends before one of its
   * fields; throws when the stream ends inside a field.
   */
  static decode<S extends Schema>(schema: S, stream: ByteArray): RecordOf<S> | null {
    const { compiled, read } = codecOf(schema);
    if (!read) return null;
    if (compiled) {
      const rest = new ByteArray(stream.bytes.subarray(stream.position, stream.length));
      try {
        const record = compiled.read(rest);
        stream.position += rest.position;
        return record as RecordOf<S>;
      } catch {
        // The careful reader below tells what is wrong.
      }
    }
    return read(stream) as RecordOf<S> | null;
  }

  /** Appends a record's fields. False, with a line on the console and the stream as it was, when the record doesn't fit. */
  static encode<S extends Schema>(schema: S, record: RecordOf<S> | null | undefined, stream: ByteArray): boolean {
    const { compiled, write } = codecOf(schema);
    if (!write) return true;
    if (!record) return false;
    const { position, length } = stream;
    if (compiled) {
      try {
        compiled.write(record, stream);
        stream.length = Math.max(length, stream.position);
        return true;
      } catch {
        stream.position = position;
        stream.length = length;
      }
    }
    if (write(record as Values, stream)) return true;
    stream.position = position;
    stream.length = length;
    return false;
  }
}

interface Codec {
  /** The quick way: generated code. None where the page's security policy forbids that. */
  compiled?: Compiled;
  /** The careful way, a function a field, which also finds out what is wrong. None for a schema without fields. */
  read?: Read;
  write?: Write;
}

const codecs = new WeakMap<Schema, Codec>();

function codecOf(schema: Schema): Codec {
  let codec = codecs.get(schema);
  if (!codec) {
    const filled = Object.keys(schema).length > 0;
    codec = filled ? { compiled: compile(schema), read: reader(schema), write: writer(schema) } : {};
    codecs.set(schema, codec);
  }
  return codec;
}
