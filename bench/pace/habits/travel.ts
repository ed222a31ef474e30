import { chooseHeroes } from '../../../src/features/adventures/travel/rules.ts';
import { bountiesOf, conditionsOf, travellers } from '../../../zone/rules/adventures/bounties.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';

/** With so many points left he has new bounties put up, as long as that is free. */
const worthwhile = 300;

/** Takes what his heroes bring home, and sends out others as long as he has points. */
export function travel(player: DailyPlayer): void {
  const { role } = player;
  player.ask(30205, {});
  send(player);
  if (role.travel >= worthwhile && role.bounties.renewals < 2 && player.ask(30204, {})) send(player);
}

function send(player: DailyPlayer): void {
  const { role, zone } = player;
  for (const one of bountiesOf(role, zone).filter(({ finish_time }) => !finish_time)) {
    const away = travellers(role);
    const atHome = role.heroes.filter(({ id }) => !away.includes(id)).sort((a, b) => a.star - b.star);
    player.ask(30202, { id: one.id, hero_id_list: chooseHeroes(conditionsOf(one), atHome).map(({ id }) => ({ id })) }, 2);
  }
}
