/** Tells players what has changed about their roles: no desk has to think of it. */
import { int64 } from '../../src/net/int64.ts';
import { answers } from '../../src/net/schema/index.ts';
import { roleConst } from '../../src/core/role/attributes.ts';
import { sentName } from '../../src/core/role/roleFields.ts';
import { present, push } from '../desk.ts';
import type { Role } from '../role.ts';
import { Told } from './told.ts';
import type { Zone } from '../zone.ts';

type Value = number | string | int64;

/** The number of each attribute, and the role's field that holds it. */
const attributes = Object.entries(roleConst).map(([id, field]) => [Number(id), sentName(field) as keyof Role] as const);

/** What the client knows of each attribute, in their order. */
const told = new Told<unknown[]>();

/** The level at which the client shows the role. */
const toldLevels = new Told<number>();

/** Large numbers are compared by both their words, and as texts, since desks may change them in place. What nobody has set is 0. */
const mark = (value: unknown) => value instanceof int64 ? `${value.highInt}:${value.lowInt}` : value ?? 0;

/** The client has been sent the full role message; what has no field there is 0 to it. */
export function roleTold(role: Readonly<Role>): void {
  toldLevels.set(role, role.lev);
  told.set(role, attributes.map(([, field]) => field in answers[12011] ? mark(role[field]) : 0));
}

/**
 * After each request: tells what has changed about any role that it was given. The answer follows, since screens compare with
 * the role as it is by then. New levels come last: they are celebrated over the screen that the answer opens.
 */
export function tellAll(zone: Zone, answer?: () => void): void {
  const { features, store: { untold } } = zone;
  const changed = [...untold];
  untold.clear();
  for (const role of changed) {
    guarded(role, () => {
      for (const feature of features) feature.tell?.(role, zone);
      tellAttributes(role);
    });
  }
  answer?.();
  for (const role of changed) {
    guarded(role, () => {
      tellLevel(role, zone);
      for (const feature of features) feature.tellBehind?.(role, zone);
    });
  }
}

/** A role that can't be told of is sent out of the game: all others play on. */
export function guarded(role: Readonly<Role>, act: () => void): void {
  try {
    act();
  } catch (error) {
    console.error(`zone: the role ${role.rid.dataStr} is at fault:`, error);
    present.get(role)?.cutOff();
  }
}

function tellLevel(role: Readonly<Role>, { store }: Zone) {
  const old_lev = toldLevels.get(role) ?? role.lev;
  toldLevels.set(role, role.lev);
  if (role.lev <= old_lev) return;
  push(role, 12075, { old_lev, new_lev: role.lev });
  store.growPeople();
}

/** Pushes the attributes that have changed since: numbers, texts and large numbers apart. */
export function tellAttributes(role: Readonly<Role>): void {
  const known = told.get(role);
  if (!known) return;
  const attrs: { key: number; val: Value }[] = [];
  for (const [i, [key, field]] of attributes.entries()) {
    const now = mark(role[field]);
    if (now === known[i]) continue;
    known[i] = now;
    attrs.push({ key, val: role[field] as Value });
  }
  if (!attrs.length) return;
  const numbers = attrs.filter((one): one is { key: number; val: number } => typeof one.val === 'number');
  const texts = attrs.filter((one): one is { key: number; val: string } => typeof one.val === 'string');
  const large = attrs.filter((one): one is { key: number; val: int64 } => one.val instanceof int64);
  if (numbers.length) push(role, 12001, { attrs: numbers });
  if (texts.length) push(role, 12002, { attrs: texts });
  if (large.length) push(role, 12003, { attrs: large });
}
