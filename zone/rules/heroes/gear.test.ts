import { expect, test } from 'vitest';
import { requests } from '../../../src/net/schema/index.ts';
import type { Schema } from '../../../src/net/schema/kinds.ts';
import { Random } from '../../battle/random.ts';
import { Message } from '../../desk.ts';
import { divineWeapons } from '../../desks/heroes/divineWeapons.ts';
import { equipment } from '../../desks/heroes/equipment.ts';
import { flyingSwords } from '../../desks/heroes/flyingSwords.ts';
import { jade } from '../../desks/heroes/jade.ts';
import { seals } from '../../desks/heroes/seals.ts';
import { silkBags } from '../../desks/heroes/silkBags.ts';
import { hero } from './heroes.ts';
import { item } from '../items.ts';
import { Role } from '../../role.ts';

const desk = { ...equipment.desk, ...divineWeapons.desk, ...silkBags.desk, ...seals.desk, ...jade.desk, ...flyingSwords.desk } as
  unknown as Record<number, (role: Role, ask: object) => unknown>;

/** The requests that only move pieces. */
const moves = [20010, 20011, 20020, 20021, 20030, 20031, 20032, 20040, 20041, 20050, 20051, 20052, 20055, 20056, 20057] as const;

/** Two heroes of a kind and a lesser one, and two of each of some pieces that they can wear, numbered from 10 on. */
function player(): Role {
  const role = Object.assign(new Role(), { lev: 110, coin: 1e8, gold: 1e5, ware_soul: 1e6, destiny: 1e6, horse_exp: 1e6, horse_soul: 1e6 });
  role.heroes = [hero(1, 205030, { star: 16 }), hero(2, 205030, { star: 16 }), hero(3, 105020, { star: 5 })];
  const kinds = [5001010, 5001020, 7205030, 9060010, 9060060, 2210320, 2220320, 2510410, 2520410, 3100010, 3100020];
  role.items = [...kinds, ...kinds].map((base_id, index) => item(10 + index, base_id));
  return role;
}

const wornBy = ({ heroes }: Role) => heroes.flatMap(one => [one.eqm_list, one.weapon_list, one.jinnang_list, one.seal_list, one.jade_list, one.horse_list].flat());
const pieces = (role: Role) => [...role.items, ...wornBy(role)].map(({ id }) => id).toSorted((one, other) => one - other);

/** A request with numbers that may fit: heroes and places are few, and so are pieces. */
function anyRequest(schema: Schema, random: Random): object {
  const upTo = (most: number) => Math.floor(random.next() * (most + 1));
  const valueOf = (name: string) => /hero/.test(name) ? upTo(3) : /pos/.test(name) ? upTo(2) : name === 'num' ? 1 : 9 + upTo(23);
  return Object.fromEntries(Object.entries(schema).map(([name, kind]) =>
    [name, Array.isArray(kind) ? Array.from({ length: upTo(2) }, () => anyRequest(kind[0], random)) : valueOf(name)]));
}

/** Whether the desk did it. */
function serves(role: Role, command: number, ask: object): boolean {
  try {
    desk[command](role, ask);
    return true;
  } catch (refusal) {
    if (refusal instanceof Message) return false;
    throw refusal;
  }
}

test('whatever clients ask for, gear that moves is neither lost nor doubled, and what is refused changes nothing', () => {
  const role = player();
  const random = new Random(7);
  const all = pieces(role);
  const served = new Set<number>();
  for (let round = 0; round < 1500; round++) for (const command of moves) {
    const ask = anyRequest(requests[command], random);
    const before = JSON.stringify([role.items, role.heroes]);
    const what = `${command} ${JSON.stringify(ask)}`;
    if (serves(role, command, ask)) served.add(command);
    else expect(JSON.stringify([role.items, role.heroes]), what).toBe(before);
    expect(pieces(role), what).toEqual(all);
  }
  expect([...served].toSorted()).toEqual([...moves]);
});
