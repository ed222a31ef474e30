/*
 * Plays the devil sea event in one go while its board is open: first the free pack, then the boss,
 * the seals and the rewards. Each loop ends once the zone refuses or his visit is over, as `ask`
 * then answers undefined.
 */
import table from '../../../resource/config/game/devilsea_data.json' with { type: 'json' };
import { taskGroup } from '../../../src/features/events/devilSea/DevilSeaConst.ts';
import { ZhanLingType } from '../../../src/core/lists/RechargeConst.ts';
import { isBoardOpen } from '../../../zone/rules/events/devilSea/times.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';

/**
 * The first pack that names neither gold nor a price; the table must hold one, or loading this
 * module throws.
 */
const freePack = Object.values(table.devilseaGiftData).find(pack => !('gold' in pack) && !('price' in pack))!.gift_id;

/** Strikes the boss, undoes seals for the pearls that this brings, and takes what waits. */
export function devilSea(player: DailyPlayer): void {
  if (!isBoardOpen(player.role, player.zone)) return;
  player.ask(12323, { gift_id: freePack }, 2);
  while (player.ask(19376, {}));
  player.ask(19377, {}, 2);
  while (player.ask(19371, { times: 1 }, 2));
  player.ask(19372, {}, 2);
  while (player.ask(19373, {}, 2));
  // Asks for every row, reached or not: a refusal takes none of his time.
  for (const { id } of Object.values(table.devilseaZhanLingData)) player.ask(30041, { type: taskGroup, id }, 2);
  player.ask(12322, { type: ZhanLingType.zhanLingType_3, term_id: 1 }, 2);
}
