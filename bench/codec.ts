/** The wire's codec beside protobufjs with its generated code, on the same records; and a backlog of packets. */
import protobuf from 'protobufjs';
import { ByteArray } from '../src/engine/bytes.ts';
import { StreamParse } from '../src/net/codec.ts';
import { int64 } from '../src/net/int64.ts';
import { PacketCutter, packetOf } from '../src/net/packets.ts';
import { answers } from '../src/net/schema/index.ts';
import type { Kind, Schema } from '../src/net/schema/kinds.ts';
import type { Bench } from './kinds.ts';

/** How long the lists are in a roster of 300 heroes, and in a battle that goes over all its rounds. */
const lengths: Record<string, number> = {
  list: 300, attr_list: 20, field_list: 6, eqm_list: 4, jinnang_list: 2, seal_list: 4, jade_list: 4, exattr: 2, pos_talent_list: 4,
  role_list: 2, hero_list: 6, round_list: 20, skill_action_list: 12, skill_play_list: 4, self_change_effs: 2, target_change_effs: 3,
  buff_action_list: 6, buff_play_list: 3, hero_stat: 12,
};

const largest: Partial<Record<Kind<unknown>['wire'], number>> = { int8: 100, uint8: 100, int16: 1000, uint16: 1000 };

/** A record with plausible values: the same ones in every run. */
function fill(schema: Schema, seed: number): {} {
  return Object.fromEntries(Object.entries(schema).map(([name, kind], i) => {
    const value = (seed + 1) * (i + 3) * 991;
    if (!('wire' in kind)) return [name, Array.from({ length: lengths[name] ?? 1 }, (_, index) => fill(kind[0], seed + index))];
    if (kind.wire === 'string') return [name, value % 3 ? '' : `青石剑客${seed}`];
    return [name, kind.wire === 'int64' ? new int64(1, value) : value % (largest[kind.wire] ?? 1_000_000)];
  }));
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

/** What was read last: somebody must want it, or the engine leaves out making it. */
export let last: unknown;

/** Reading and writing one record, on both sides. */
function compare(name: string, schema: Schema): Bench[] {
  const record = fill(schema, 0);
  const written = new ByteArray();
  StreamParse.encode(schema, record, written);
  const stream = new ByteArray();
  const type = messageType('Message', schema);
  new protobuf.Root().add(type);
  const plain = JSON.parse(JSON.stringify(record, (_, value) => value instanceof int64 ? value.dataNum : value));
  const theirBytes = type.encode(plain).finish();
  return [
    {
      name: `decode ${name}`,
      ours: () => {
        written.position = 0;
        last = StreamParse.decode(schema, written);
      },
      theirs: () => {
        last = type.decode(theirBytes);
      },
      most: 0.5,
    },
    {
      name: `encode ${name}`,
      ours: () => {
        stream.clear();
        StreamParse.encode(schema, record, stream);
      },
      theirs: () => type.encode(plain).finish(),
      most: 0.5,
    },
  ];
}

/** Cuts packets that all wait at once. */
function cutBacklog(count: number) {
  const cutter = new PacketCutter();
  for (let i = 0; i < count; i++) cutter.append(packet);
  while (cutter.next());
}

const packet = packetOf(12096, answers[12096], { msg: '一'.repeat(300) })!;

export default [
  ...compare('300 heroes', answers[20000]),
  ...compare('a long battle report', answers[14002]),
  {
    name: 'a backlog of 3,000 packets, to ten of 300',
    ours: () => cutBacklog(3000),
    theirs: () => {
      for (let i = 0; i < 10; i++) cutBacklog(300);
    },
    most: 1.5,
  },
] satisfies Bench[];
