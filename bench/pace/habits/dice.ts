import table from '../../../resource/config/game/travel_world_data.json' with { type: 'json' };
import { FunOpenType } from '../../../src/core/role/FunOpenConst.ts';
import { isOpenTo } from '../../../zone/rules/functions.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';

const die = table[1].dice_id.val;

/** Throws the die while it is free, or while he has some, until the map ends. */
export function dice(player: DailyPlayer): void {
  const { role, zone } = player;
  if (!isOpenTo(role, FunOpenType.JXTX_DUNGEON, zone)) return;
  while (player.isHere && (role.dice.free || role.count(die)) && player.ask(20502, {}, 8));
}
