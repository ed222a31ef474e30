import { firstLevel, places, sealItems } from '../../../zone/rules/heroes/seals.ts';
import { wornAt } from '../../../zone/rules/heroes/gear.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';
import { teamOf } from './heroes.ts';

/** Coin is for heroes first. */
const kept = 300_000;
const colorOf = (seal?: { base_id: number }) => sealItems[seal?.base_id ?? 0]?.color ?? 0;

/** Gives the best seals to who fights for him, and has them grow side by side. */
export function seals(player: DailyPlayer): void {
  const { role } = player;
  if (role.lev < firstLevel) return;
  const worn = teamOf(player).flatMap(hero => places.map(pos => ({ hero, pos })));
  for (const { hero, pos } of worn) {
    const fitting = role.items.filter(one => sealItems[one.base_id]?.type === pos && sealItems[one.base_id]!.realm === hero.realm);
    const [best] = fitting.toSorted((one, other) => colorOf(other) - colorOf(one));
    if (colorOf(best) > colorOf(wornAt(hero, 'seal_list', pos))) player.ask(20040, { hero_id: hero.id, item_id_list: [{ item_id: best.id }] });
  }
  const grow = (command: 20042 | 20043 | 20065) => worn.filter(({ hero, pos }) => player.ask(command, { hero_id: hero.id, pos }, 2)).length;
  while (role.coin > kept && grow(20042) + grow(20043) + grow(20065));
}
