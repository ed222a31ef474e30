/** What tables ask for something: currencies by their labels, and items. */
import { sentName } from '../../../src/core/role/roleFields.ts';
import type { Role } from '../../role.ts';

export interface Cost {
  /** A currency, or "item". */
  label: string;
  base_id?: number;
  num: number;
}

/** A cost that a table writes as "coin,500", or as "1000160,0,2": an item, whether it is bound, and how many. */
export function costOf(text: string): Cost {
  const [label, ...numbers] = text.split(',');
  const num = Number(numbers.at(-1));
  return Number(label) ? { label: 'item', base_id: Number(label), num } : { label, num };
}

type Purses = Record<string, number | undefined>;

/** How much a player has of what is asked for. */
export const owned = (role: Readonly<Role>, { label, base_id = 0 }: Cost) =>
  label === 'item' ? role.count(base_id) : (role as unknown as Purses)[sentName(label)] ?? 0;

/** The first thing of which the role has too little to pay so many times. */
export const missing = (role: Readonly<Role>, costs: readonly Cost[], times = 1): Cost | undefined =>
  costs.find(cost => owned(role, cost) < cost.num * times);

/** Takes it all; the caller has made sure that nothing is missing. */
export function charge(role: Role, costs: readonly Cost[], times = 1): void {
  for (const cost of costs) {
    const { label, base_id = 0, num } = cost;
    if (label === 'item') role.spend(base_id, num * times);
    else if (label === 'gold') role.spendGold(num * times);
    else (role as unknown as Purses)[sentName(label)] = owned(role, cost) - num * times;
  }
}
