/*
 * Goes through the player's items and asks the zone to open, exchange or combine each stack where
 * the tables allow it. The current team decides what he picks where there is a choice.
 */
import combining from '../../../resource/config/game/comb_data.json' with { type: 'json' };
import gifts from '../../../resource/config/game/item_gift_data.json' with { type: 'json' };
import { isWeaponOf } from '../../../zone/rules/heroes/divineWeapons.ts';
import { choicesIn } from '../../../zone/rules/items.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';
import { teamOf } from './heroes.ts';

const pieces: Record<number, { num: number } | undefined> = combining[2];

/** Opens gifts, and makes heroes of their pieces. */
export function bag(player: DailyPlayer): void {
  // Runs over a copy, since the requests may change the list of items meanwhile.
  for (const { id, base_id, quantity } of [...player.role.items]) {
    if (base_id in gifts['@1']) player.ask(17008, { id, quantity });
    const choices = choicesIn(base_id);
    // Prefers a weapon that fits somebody in the team, else takes the first choice; without
    // choices nothing is asked.
    const choice = choices.find(({ item_id }) => teamOf(player).some(hero => isWeaponOf(hero, item_id))) ?? choices[0];
    if (choice) player.ask(17037, { id, select_id: choice.item_id, num: quantity });
    // At 10 pieces a hero, 25 make two. What is no piece is divided by Infinity, which gives 0 and
    // no request.
    const num = Math.floor(quantity / (pieces[base_id]?.num ?? Infinity));
    if (num) player.ask(17051, { list: [{ id: base_id, num }] });
  }
}
