import { getFighting } from '../../../src/core/global/fighting.ts';
import { equipmentGains, placeOf } from '../../../zone/rules/heroes/equipment.ts';
import { wornAt } from '../../../zone/rules/heroes/gear.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';
import { teamOf } from './heroes.ts';

const places = [1, 2, 3, 4];
/** The forge's page for equipment. */
const group = 1;
/** Coin is for heroes first: the forge gets what is left over. */
const kept = 100_000;

const powers = new Map<number, number>();

function powerOf(base_id: number): number {
  const power = powers.get(base_id) ?? getFighting(equipmentGains({ eqm_list: [{ base_id }] } as never));
  powers.set(base_id, power);
  return power;
}

/** Has the forge make better things, and gives the best to who fights for him. */
export function equipment(player: DailyPlayer): void {
  const { role } = player;
  for (const type of places) if (role.coin > kept) player.ask(17053, { group, type });
  const team = teamOf(player);
  for (const pos of places) for (const hero of team) {
    const found = role.items.filter(one => placeOf(one.base_id) === pos).toSorted((one, other) => powerOf(other.base_id) - powerOf(one.base_id))[0];
    const worn = wornAt(hero, 'eqm_list', pos);
    if (found && (!worn || powerOf(found.base_id) > powerOf(worn.base_id))) player.ask(20010, { hero_id: hero.id, item_id: found.id }, 2);
  }
}
