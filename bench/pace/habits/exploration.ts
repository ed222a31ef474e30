import { EEtype, EGtype, EMtype, EOtype } from '../../../src/features/adventures/exploration/ElrConst.ts';
import { wares } from '../../../zone/rules/adventures/exploration/goods.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';

/** Opens cell after cell of the eight trigrams, and leaves a floor once there is nothing more; buys what its coins pay for. */
export function exploration(player: DailyPlayer): void {
  player.ask(20603, { diff: EMtype.easy }, 2);
  player.ask(20604, { select_award: 1 }, 2);
  while (explore(player));
  for (const { id } of wares) player.ask(20613, { shop_id: id, num: 1 }, 2);
}

/** Answers whether anything was left to do. */
function explore(player: DailyPlayer): boolean {
  const { cells } = player.role.exploration.run;
  const act = (isMeant: (kind: number, status: number) => boolean, op_type: number, seconds?: number) => {
    const index = cells.findIndex(({ kind, status }) => isMeant(kind, status)) + 1;
    return index > 0 && !!player.ask(20605, { index, op_type }, seconds);
  };
  return act((kind, status) => status === EGtype.gType3 && kind !== EEtype.eType6, EOtype.oType2)
    || act((_, status) => status === EGtype.gType1, EOtype.oType1, 2) || act(kind => kind === EEtype.eType6, EOtype.oType3, 4);
}
