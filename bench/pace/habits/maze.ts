import table from '../../../resource/config/game/maze_order_data.json' with { type: 'json' };
import { EEvtOp, EEvtSt, EEvtTp } from '../../../src/features/adventures/maze/MzConst.ts';
import { typeOf } from '../../../zone/rules/adventures/maze/floors.ts';
import { isFight, isInReach } from '../../../zone/rules/adventures/maze/rules.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';

const steps = Object.values(table.order_award).map(row => row.value);
/** Guards who leave relics come first, then who comes along. */
const order: number[] = [EEvtTp.type8, EEvtTp.type2, EEvtTp.type4, EEvtTp.type1, EEvtTp.type3, EEvtTp.type5, EEvtTp.type6, EEvtTp.type10, EEvtTp.type7];
/** So often he tries guards who have beaten him. */
const tries = 2;

/** Goes through the maze as far as he can, empties its chests, and claims what the pass brings. */
export function maze(player: DailyPlayer): void {
  player.ask(20217, {}, 2);
  while (goOn(player));
  const { exp, free } = player.role.maze.pass;
  for (const value of steps) if (value <= exp && !free.includes(value)) player.ask(20232, { exp: value }, 2);
}

/** Answers whether he has come further. */
function goOn(player: DailyPlayer): boolean {
  const { floor } = player.role.maze;
  if (!floor || !player.isHere) return false;
  // He may have left before he could choose a relic.
  const won = floor.cells.find(({ status }) => status === EEvtSt.isRm);
  if (won) return !!player.ask(20212, { index: won.index, relic_index: 3 }, 5);
  const statusOf = (index: number) => player.role.maze.floor!.cells.find(one => one.index === index)!.status;
  const open = floor.cells.filter(one => one.status === EEvtSt.seled || one.status === EEvtSt.nSel && isInReach(floor, one.index));
  const [cell] = open.toSorted((one, other) => order.indexOf(typeOf(one.event_id)) - order.indexOf(typeOf(other.event_id)));
  if (!cell) return !!player.ask(20219, {}, 3) || !!player.ask(20204, { is_diff: 0 }, 3);
  const { index, event_id, offers, goods } = cell;
  const op_type = offers ? EEvtOp.lease : goods ? EEvtOp.shop : isFight(event_id) ? EEvtOp.fight : EEvtOp.use;
  player.ask(20202, { index, op_type, arg_list: [{ arg: offers?.[0].id ?? 0 }] }, 3);
  if (op_type === EEvtOp.use) player.ask(20215, { index, use: 0 }, 3);
  for (let count = 0; count < tries && statusOf(index) === EEvtSt.seled; count++) player.ask(20205, { index }, isFight(event_id) ? 5 : 3);
  return statusOf(index) !== EEvtSt.seled;
}
