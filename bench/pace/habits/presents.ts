import welfare from '../../../resource/config/game/welfare_data.json' with { type: 'json' };
import { worshipBoards } from '../../../src/features/contests/rankings/boards.ts';
import { dayOf } from '../../../zone/rules/calendar.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';

const freeGifts = Object.values(welfare[8]).filter(({ price, gold }) => !price && !gold);
const freePacks = Object.values(welfare[3]).filter(({ price }) => !price);

/** What a day and the time in the game give for nothing. */
export function presents(player: DailyPlayer): void {
  const { role, zone } = player;
  const today = dayOf(zone.now());
  if (role.red_envelope_day !== today) player.ask(19230, {});
  player.ask(30102, {});
  player.ask(30103, {});
  for (const { gift_id } of freePacks) player.ask(12323, { gift_id });
  if (role.free_pack_day !== today) player.ask(30115, {});
  for (const { id } of Object.values(welfare[9])) if (!role.login_gifts.includes(id)) player.ask(30123, { id_list: [{ id }] });
  for (const { gift_id } of freeGifts) player.ask(30121, { gift_id });
  for (const type of worshipBoards) if (role.worships.day !== today || !role.worships.types.includes(type)) player.ask(15006, { type });
}
