/** Tells players what has changed about their roles: no desk has to think of it. */
import { int64 } from '../src/net/int64.ts';
import { answers } from '../src/net/schema/index.ts';
import { roleConst } from '../src/core/role/attributes.ts';
import { sentName } from '../src/core/role/roleFields.ts';
import { push } from './desk.ts';
import { forgetGuide, tellGuide } from './guides.ts';
import { forgetHandbook, tellHandbook } from './handbook.ts';
import { looksTold, tellLooks } from './looks.ts';
import type { Role } from './role.ts';
import { appraiseAll, forgetHeroes, tellHeroes } from './roster.ts';
import type { Store } from './store.ts';
import { forgetStorages, tellStorages } from './storages.ts';
import { forgetSurvey, tellSurvey } from './survey.ts';

type Value = number | string | int64;

/** The number of each attribute, and the role's field that holds it. */
const attributes = Object.entries(roleConst).map(([id, field]) => [Number(id), sentName(field) as keyof Role] as const);

/** What the client knows of each attribute, in their order. */
const told = new WeakMap<Readonly<Role>, unknown[]>();

/** The level at which the client shows the role. */
const toldLevels = new WeakMap<Readonly<Role>, number>();

/** Large numbers are compared by both their words, and as texts, since desks may change them in place. */
const mark = (value: unknown) => value instanceof int64 ? `${value.highInt}:${value.lowInt}` : value;

/** The client has been sent the full role message; what has no field there is still to be told. */
export function allTold(role: Readonly<Role>): void {
  forgetStorages(role);
  forgetHeroes(role);
  forgetHandbook(role);
  forgetGuide(role);
  forgetSurvey(role);
  looksTold(role);
  toldLevels.set(role, role.lev);
  told.set(role, attributes.map(([, field]) => field in answers[12011] ? mark(role[field]) : undefined));
}

/**
 * After each request: pushes what has changed about any role that it was given. The answer follows, since screens compare with
 * the role as it is by then. New levels come last: they are celebrated over the screen that the answer opens.
 */
export function tellAll({ untold }: Store, answer?: () => void): void {
  for (const role of untold) {
    appraiseAll(role);
    tellChanges(role);
  }
  answer?.();
  for (const role of untold) {
    tellLevel(role);
    tellGuide(role);
    tellSurvey(role);
  }
  untold.clear();
}

function tellLevel(role: Readonly<Role>) {
  const old_lev = toldLevels.get(role) ?? role.lev;
  toldLevels.set(role, role.lev);
  if (role.lev > old_lev) push(role, 12075, { old_lev, new_lev: role.lev });
}

/** Pushes the items, heroes, looks and attributes that have changed since: of the last numbers, texts and large numbers apart. */
export function tellChanges(role: Readonly<Role>): void {
  tellStorages(role);
  tellHeroes(role);
  tellHandbook(role);
  tellLooks(role);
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
