/** Who challenges others is challenged himself, now and then. */
import type { Zone } from '../../zone.ts';

/** In seconds. The first attack comes soon, so that the player learns of such. */
const [firstAttack, betweenAttacks] = [15 * 60, 5 * 3600];

/** Whether somebody attacks a player now, who has begun to challenge others by then; `next_attack` is when, in seconds. */
export function isAttackDue(state: { next_attack: number }, hasBegun: boolean, zone: Zone): boolean {
  const isDue = state.next_attack > 0 && state.next_attack <= zone.seconds;
  if (isDue) state.next_attack = zone.seconds + betweenAttacks;
  else if (hasBegun) state.next_attack ||= zone.seconds + firstAttack;
  return isDue;
}
