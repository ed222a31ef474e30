/** The garden's battle pass. */
import type { Answer } from '../../../../src/net/schema/index.ts';
import { gainOf, type Gain } from '../../items.ts';
import type { Role } from '../../../role.ts';
import { passTerm } from '../../../roles/goals/passes.ts';
import { Ladder, takeSteps } from '../../shops/ladders.ts';
import type { Sale } from '../../shops/pay.ts';
import { keptByClient } from '../../../server/told.ts';
import { energyOf } from './garden.ts';
import { passRewards, terms } from './tables.ts';

const ladders = new Map(terms.map(({ term_id }) => [term_id, new Ladder(passRewards.filter(row => row.term_id === term_id)
  .map(({ id, num, general_award, advanced_award }) => ({ id, num, free: general_award.map(gainOf), paid: advanced_award.map(gainOf) })), ({ num }) => num)]));

const held = (role: Role, term: number) => role.animal_pass[term] ??= passTerm();
const toIds = (list: readonly number[]) => list.map(id => ({ id }));

/** What clients know of it. */
export const gardenPass = keptByClient(32024, (role): Answer<32024> => ({
  reiki_val: energyOf(role),
  list: terms.map(({ term_id }) => {
    const { is_bought, free, paid } = held(role, term_id);
    return { term_id, is_buy: Number(is_bought), general_ids: toIds(free), advanced_ids: toIds(paid) };
  }),
}));

/** Takes all that waits in a term. */
export function takeTerm(role: Role, term: number): Gain[] {
  const ladder = ladders.get(term);
  const own = held(role, term);
  return ladder ? takeSteps(ladder, energyOf(role), own.is_bought, own) : [];
}

/** A term is sold once the one before it is through. */
export const gardenSales: Record<number, Sale> = Object.fromEntries(terms.map(({ term_id, charge_id }) => [charge_id, {
  obstacle(role) {
    const before = ladders.get(term_id - 1);
    if (role.animal_pass[term_id]?.is_bought) return '已购买战令';
    return before && energyOf(role) < before.rungs.at(-1)!.num ? '本期战令尚未开启' : undefined;
  },
  deliver: role => void (held(role, term_id).is_bought = true),
} satisfies Sale]));
