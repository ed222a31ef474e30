/** Operations of the arena's controller: matches that were fought, and their bouts, which can be watched again. */
import { g } from '../../../../core/g.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { int64 } from '../../../../net/int64.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { THREE_TEAMS_RECORDED_MATCH_EVT, THREE_TEAMS_RECORDS_EVT } from '../DzrConst.ts';

export function opCbUi(): void {
  g.DzrCtrl.showViewThen(ViewConst.dzrCbUi, () => g.DzrCtrl.snMsg(31809), ['dzrarena.json']);
}

export function cCbUi(): void {
  g.DzrCtrl.closeView(ViewConst.dzrCbUi);
}

export function on31809({ list }: Answer<31809>): void {
  g.DzrCtrl.sendEvent(THREE_TEAMS_RECORDS_EVT, list);
}

/** Asks for the bouts of a match. */
export function sd31810(id: int64): void {
  g.DzrCtrl.snMsg(31810, { id });
}

export function on31810({ his_list: itemList }: Answer<31810>): void {
  const [name1 = '', name2 = ''] = itemList.at(-1)?.role_list.map(({ name }) => name) ?? [];
  const wonBy = (side: number) => itemList.filter(({ role_list }) => role_list[side]?.result === 1).length;
  const match = { name1, name2, scoreLab: `${wonBy(0)}：${wonBy(1)}`, itemList };
  g.DzrCtrl.showViewThen(ViewConst.dzrVdUi, () => g.DzrCtrl.sendEvent(THREE_TEAMS_RECORDED_MATCH_EVT, match), ['dzrarena.json']);
}

export function cCbVdUi(): void {
  g.DzrCtrl.closeView(ViewConst.dzrVdUi);
}

/** A bout was watched again. */
export function lookVdEnd(): void {
  if (g.FightCtrl.isUnwatched) return;
  g.MainCtrl.returnFromBattle();
  g.DzrCtrl.opDzrUi(opCbUi);
}
