/** The wire's codec beside protobufjs with its generated code, on the same 300 heroes. */
import protobuf from 'protobufjs';
import { ByteArray } from '../src/engine/bytes.ts';
import { StreamParse } from '../src/net/codec.ts';
import { int64 } from '../src/net/int64.ts';
import { i64, type Kind, type RecordOf, type Schema } from '../src/net/schema/kinds.ts';
import { lineupHero } from '../src/net/schema/shapes.ts';
import type { Bench } from './kinds.ts';

const hero = { role_id: i64, ...lineupHero };
const heroes = { list: [hero] };

const times = <T>(count: number, make: (index: number) => T) => Array.from({ length: count }, (_, index) => make(index));

function makeHero(index: number): RecordOf<typeof hero> {
  const items = (count: number) => times(count, pos => ({
    id: index * 100 + pos,
    base_id: 310000 + pos,
    pos,
    exattr: times(2, type => ({ type, target: 0, value: index * 7 + type, desc: type ? '' : '攻击加成' })),
  }));
  return {
    role_id: new int64(1, index),
    id: index,
    base_id: 20000 + index,
    realm: index % 5,
    career: index % 4,
    name: `青石剑客${index}`,
    lev: index % 250,
    stage: index % 12,
    star: index % 15,
    fc: 1_000_000 + index * 991,
    attr_list: times(20, key => ({ key, value: key * index * 13 })),
    eqm_list: items(4),
    weapon_list: items(1),
    jinnang_list: items(2),
    seal_list: items(4),
    skin_id: 0,
    wake_lev: index % 7,
    jade_list: items(4),
    horse_list: items(1),
    dragon_vein_status: 0,
    magic_weapon_list: times(2, pos => ({ base_id: 900 + pos, star: 3, pos })),
  };
}

/** The same schema as protobufjs describes it. */
function messageType(name: string, schema: Schema): protobuf.Type {
  const type = new protobuf.Type(name);
  Object.entries(schema).forEach(([field, kind], index) => {
    if (!('wire' in kind)) {
      type.add(messageType(`${field}Element`, kind[0]));
      type.add(new protobuf.Field(field, index + 1, `${field}Element`, 'repeated'));
    } else {
      type.add(new protobuf.Field(field, index + 1, protobufKind(kind)));
    }
  });
  return type;
}

const protobufKind = ({ wire }: Kind<unknown>) =>
  wire === 'string' ? 'string' : wire === 'int64' ? 'int64' : wire.startsWith('u') ? 'uint32' : 'int32';

const record = { list: times(300, makeHero) };
const written = new ByteArray();
StreamParse.encode(heroes, record, written);

const type = messageType('Heroes', heroes);
new protobuf.Root().add(type);
const plain = { list: record.list.map(one => ({ ...one, role_id: one.role_id.dataNum })) };
const theirBytes = type.encode(plain).finish();
const stream = new ByteArray();

export default [
  {
    name: 'decode 300 heroes',
    ours: () => {
      written.position = 0;
      StreamParse.decode(heroes, written);
    },
    theirs: () => type.decode(theirBytes),
    most: 0.5,
  },
  {
    name: 'encode 300 heroes',
    ours: () => {
      stream.clear();
      StreamParse.encode(heroes, record, stream);
    },
    theirs: () => type.encode(plain).finish(),
    most: 0.5,
  },
] satisfies Bench[];
