/** The codec's quick way: writes JavaScript for a schema, a function a record, and lets the engine compile it. */
import type { ByteArray } from '../engine/bytes.ts';
import { longestList, readBuffer, writeBuffer } from './fields.ts';
import { int64 } from './int64.ts';
import type { Kind, Schema, Wire } from './schema/kinds.ts';

export interface Compiled {
  /** Throws when the stream ends too early. The stream must hold exactly the bytes that may be read. */
  read(stream: ByteArray): object;
  /** Throws when the record doesn't fit. Moves the position; the stream's length is the caller's to set. */
  write(record: object, stream: ByteArray): void;
}

/** None where a Content-Security-Policy or the host forbids generated code. */
export function compile(schema: Schema): Compiled | undefined {
  const functions: string[] = [];
  const last = addRecord(schema, functions);
  const code = `${functions.join('\n')}\nreturn { read: read${last}, write: write${last} };`;
  try {
    return new Function('int64', 'readBuffer', 'writeBuffer', code)(int64, readBuffer, writeBuffer) as Compiled;
  } catch {
    return undefined;
  }
}

const widths: Partial<Record<Wire, number>> = { int8: 1, uint8: 1, int16: 2, uint16: 2, int32: 4, uint32: 4, int64: 8 };
const widthOf = (kind: Kind<unknown> | readonly Schema[]) => 'wire' in kind ? widths[kind.wire] ?? 0 : 0;

/** What DataView calls a number's type: "Int16" of "int16". */
const viewName = (wire: Wire) => wire.replace('i', 'I').replace('uI', 'Ui');

/** Adds `readN` and `writeN` for a record, after those of the records inside it; gives N. */
function addRecord(schema: Schema, functions: string[]): number {
  const fields = Object.entries(schema).map(([name, kind], index) => {
    const element = 'wire' in kind ? -1 : addRecord(kind[0], functions);
    return { key: JSON.stringify(name), value: `f${index}`, kind, element };
  });
  const id = functions.length;
  functions.push(`${readCode(id, fields)}\n${writeCode(id, fields)}`);
  return id;
}

interface Field {
  /** The field's name, quoted. */
  key: string;
  /** The variable that holds it in the generated code. */
  value: string;
  kind: Kind<unknown> | readonly Schema[];
  /** The number of the functions for a list's elements. */
  element: number;
}

/** Numbers next to each other are read at fixed offsets from `at`, which moves on only for what has no fixed width. */
function readCode(id: number, fields: Field[]): string {
  let code = '';
  let offset = 0;
  for (const { value, kind, element } of fields) {
    const wire = 'wire' in kind ? kind.wire : undefined;
    const width = widthOf(kind);
    if (wire === 'int64') {
      code += `const ${value} = new int64(view.getInt32(at + ${offset + 4}, true), view.getUint32(at + ${offset}, true));\n`;
    } else if (width) {
      code += `const ${value} = view.get${viewName(wire!)}(at + ${offset}, true);\n`;
    } else {
      code += `stream.position = at + ${wire ? offset : offset + 2};\n`;
      if (wire) code += `const ${value} = ${wire === 'string' ? 'stream.readText()' : 'readBuffer(stream)'};\n`;
      else code += `const ${value} = [];\nfor (let left = view.getInt16(at + ${offset}, true); left > 0; left--)
  ${value}.push(read${element}(stream));\n`;
      code += 'at = stream.position;\n';
    }
    offset = width && offset + width;
  }
  const members = fields.map(field => `${field.key}: ${field.value}`);
  return `function read${id}(stream) {
const view = stream.view;
let at = stream.position;
${code}stream.position = at + ${offset};
return { ${members} };
}`;
}

const misfits: Partial<Record<Wire | 'array', (value: string) => string>> = {
  int64: value => `!(${value} instanceof int64)`,
  string: value => `typeof ${value} !== 'string'`,
  byte: value => `${value} === undefined`,
  array: value => `!Array.isArray(${value}) || ${value}.length > ${longestList}`,
};

function writeCode(id: number, fields: Field[]): string {
  const widthFrom = (start: number) => fields.slice(start).reduce((sum, { kind }) => sum + (widthOf(kind) || 2), 0);
  let code = '';
  let offset = 0;
  fields.forEach(({ key, value, kind, element }, index) => {
    const wire = 'wire' in kind ? kind.wire : undefined;
    const width = widthOf(kind);
    const misfit = misfits[wire ?? 'array']?.(value) ?? `${value} == null`;
    code += `const ${value} = record[${key}];\nif (${misfit}) throw 0;\n`;
    if (wire === 'int64') {
      code += `view.setInt32(at + ${offset}, ${value}.lowInt, true);\n`;
      code += `view.setInt32(at + ${offset + 4}, ${value}.highInt, true);\n`;
    } else if (width) {
      code += `view.set${viewName(wire!)}(at + ${offset}, ${value}, true);\n`;
    } else {
      if (!wire) code += `view.setInt16(at + ${offset}, ${value}.length, true);\n`;
      code += `stream.position = at + ${wire ? offset : offset + 2};\n`;
      if (wire) code += wire === 'string' ? `stream.writeText(${value});\n` : `writeBuffer(stream, ${value});\n`;
      else code += `for (const element of ${value}) write${element}(element, stream);\n`;
      code += `stream.room(${widthFrom(index + 1)});\nview = stream.view;\nat = stream.position;\n`;
    }
    offset = width && offset + width;
  });
  return `function write${id}(record, stream) {
stream.room(${widthFrom(0)});
let view = stream.view;
let at = stream.position;
${code}stream.position = at + ${offset};
}`;
}
