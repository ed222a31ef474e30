/** Tells players what has changed about their roles: no desk has to think of it. */
import { int64 } from '../src/net/int64.ts';
import { roleConst } from '../src/core/role/attributes.ts';
import { otherNames } from '../src/core/role/roleFields.ts';
import { push } from './desk.ts';
import type { Role } from './role.ts';

type Value = number | string | int64;

/** The number of each attribute, and the role's field that holds it. */
const attributes = Object.entries(roleConst).map(([id, field]): [number, keyof Role] => {
  const sent = Object.entries(otherNames).find(([, other]) => other === field)?.[0] ?? field;
  return [Number(id), sent as keyof Role];
});

/** What the client knows of each attribute, in their order. */
const told = new WeakMap<Readonly<Role>, unknown[]>();

/** Large numbers are compared as texts, since desks may change them in place. */
const mark = (value: unknown) => value instanceof int64 ? value.dataStr : value;

/** The client has been sent the whole role. */
export function allTold(role: Readonly<Role>): void {
  told.set(role, attributes.map(([, field]) => mark(role[field])));
}

/** Pushes the attributes that have changed since: numbers, texts and large numbers apart. */
export function tellChanges(role: Readonly<Role>): void {
  const known = told.get(role);
  if (!known) return;
  const changed = attributes.filter(([, field], i) => field in role && mark(role[field]) !== known[i]);
  if (!changed.length) return;
  allTold(role);
  const attrs = changed.map(([key, field]) => ({ key, val: role[field] as Value }));
  const numbers = attrs.filter((one): one is { key: number; val: number } => typeof one.val === 'number');
  const texts = attrs.filter((one): one is { key: number; val: string } => typeof one.val === 'string');
  const large = attrs.filter((one): one is { key: number; val: int64 } => one.val instanceof int64);
  if (numbers.length) push(role, 12001, { attrs: numbers });
  if (texts.length) push(role, 12002, { attrs: texts });
  if (large.length) push(role, 12003, { attrs: large });
}
