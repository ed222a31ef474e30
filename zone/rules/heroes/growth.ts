/** Gear that grows: the levels that a piece keeps, whoever wears it, and what a level takes. */
import type { IEquipAttrType } from '../../../src/core/lists/BackpackConst.ts';
import { charge, type Cost, missing } from '../shops/costs.ts';
import { type Gain, isNew, type Item, nameOf } from '../items.ts';
import type { Role } from '../../role.ts';

type Grown = Pick<Item, 'exattr'>;
/** What a level is, by the name that the client has for it. */
type Kind = (typeof IEquipAttrType)[keyof typeof IEquipAttrType];

export const levelOf = ({ exattr }: Grown, kind: Kind): number => exattr.findLast(({ type }) => type === kind)?.value ?? 0;

export function setLevel(piece: Grown, kind: Kind, value: number): void {
  piece.exattr = [...piece.exattr.filter(({ type }) => type !== kind), { type: kind, target: 0, value, desc: '' }];
}

// ---- copies that serve as material: only those that never grew

export const copiesOf = (role: Readonly<Role>, baseId: number): Item[] => role.items.filter(one => one.base_id === baseId && isNew(one));

export const countCopies = (role: Readonly<Role>, baseId: number): number =>
  copiesOf(role, baseId).reduce((sum, { quantity }) => sum + quantity, 0);

export function useUpCopies(role: Role, baseId: number, num: number): void {
  for (const one of copiesOf(role, baseId)) {
    const part = Math.min(one.quantity, num);
    if (part) role.take(one, part);
    num -= part;
  }
}

/** Takes what a step costs, copies too, or nothing at all: then it answers a sentence that says what is missing. */
export function payFor(role: Role, costs: readonly Cost[], copies: readonly Gain[] = []): string | undefined {
  const lacks = copies.find(({ base_id, num }) => countCopies(role, base_id) < num) ?? missing(role, costs);
  if (lacks) return `${nameOf(lacks)}不足`;
  charge(role, costs);
  for (const { base_id, num } of copies) useUpCopies(role, base_id, num);
  return undefined;
}
