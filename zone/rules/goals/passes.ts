/** Terms of the passes that players pay for one by one, and what a role has taken of them. */
import table from '../../../resource/config/game/common_war_order_data.json' with { type: 'json' };
import type { Role } from '../../role.ts';
import { passTerm } from '../../roles/goals/passes.ts';
import { type Gain, gainOf } from '../items.ts';
import { Ladder, takeSteps } from '../shops/ladders.ts';

export const terms = Object.values(table[1]).map(({ id, type, term_id, charge_id }) => ({
  id, type, term_id, charge_id, ladder: new Ladder(Object.values(table[2]).filter(step => step.type === type && step.term_id === term_id)
    .map(step => ({ id: step.id, val: step.val, free: step.general_award.map(gainOf), paid: step.advanced_award.map(gainOf) })), ({ val }) => val),
}));
export type Term = (typeof terms)[number];

export const heldBy = (role: Role, { id }: Term): ReturnType<typeof passTerm> => role.pass_terms[id] ??= passTerm();

/** Takes all that a value has brought on both sides. */
export function takeTerm(role: Role, term: Term, value: number): Gain[] {
  const held = heldBy(role, term);
  return takeSteps(term.ladder, value, held.is_bought, held);
}
