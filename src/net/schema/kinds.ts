/** What the fields of a message can hold, and the types that follow from a schema. */
import type { ByteArray } from '../../engine/bytes.ts';
import { int64 } from '../int64.ts';

/** How a field travels (`wire`), and what a record holds for it. */
export interface Kind<T> {
  readonly wire: Wire;
  /** What a field holds that nobody has set. */
  readonly empty: () => T;
}

export type Wire = 'int8' | 'uint8' | 'int16' | 'uint16' | 'int32' | 'uint32' | 'int64' | 'string' | 'byte';

const number = (wire: Wire): Kind<number> => ({ wire, empty: () => 0 });

export const i8 = number('int8');
export const u8 = number('uint8');
export const i16 = number('int16');
export const u16 = number('uint16');
export const i32 = number('int32');
export const u32 = number('uint32');
export const i64: Kind<int64> = { wire: 'int64', empty: () => new int64(0, 0) };
export const text: Kind<string> = { wire: 'string', empty: () => '' };
/** A text that no log may show. */
export const secret: Kind<string> = { wire: 'string', empty: () => '' };
export const bytes: Kind<ByteArray | null> = { wire: 'byte', empty: () => null };

/** The fields of a message in their order on the wire; a list is written as `[its element's schema]`. */
export interface Schema {
  readonly [field: string]: Kind<unknown> | readonly Schema[];
}

/** The record that a schema describes. */
export type RecordOf<S> = S extends unknown
  ? { [K in keyof S]: S[K] extends Kind<infer T> ? T : S[K] extends readonly (infer E)[] ? RecordOf<E>[] : never }
  : never;

/** A record in which every field is empty. */
export function emptyRecord<S extends Schema>(schema: S): RecordOf<S> {
  const record: Record<string, unknown> = {};
  for (const name in schema) {
    const kind = schema[name];
    record[name] = 'wire' in kind ? kind.empty() : [];
  }
  return record as RecordOf<S>;
}
