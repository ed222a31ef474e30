/** Operations of the small teams' controller: what it asks of the server. */
import { g } from '../../../core/g.ts';
import { int64 } from '../../../net/int64.ts';
import type { ImmortalFateRoleInfo } from '../../../net/schema/social/teams.ts';
import { applicantAnswer, OTHER_XY_LIST_PAGE_COL_NUM } from './XianYuanConst.ts';

export function send32100(page = 1, num = OTHER_XY_LIST_PAGE_COL_NUM): void {
  // The default covers a page left out; `|| 1` also turns 0 into 1, so a caller may pass a counter
  // that has not started yet.
  g.XianYuanCtrl.snMsg(32100, { page: page || 1, num });
}

export function send32101(): void {
  g.XianYuanCtrl.snMsg(32101);
}

/** Founds a team, or gives the own one another name. */
export function send32102(name: string): void {
  g.XianYuanCtrl.snMsg(32102, { name });
}

export function send32103(type: number): void {
  g.XianYuanCtrl.snMsg(32103, { type });
}

/** By `teamDeed`. */
export function send32104(type: number): void {
  g.XianYuanCtrl.snMsg(32104, { type });
}

export function send32105(): void {
  g.XianYuanCtrl.snMsg(32105);
}

export function send32106(): void {
  g.XianYuanCtrl.snMsg(32106);
}

/** By `teamAnswer`. */
export function send32107(type: number, id: int64): void {
  g.XianYuanCtrl.snMsg(32107, { type, id });
}

export function send32108(type: number, players: readonly ImmortalFateRoleInfo[]): void {
  // Of each player just two fields go out, and zone_id is sent under the name server_id. A single
  // invitation is a list of one.
  g.XianYuanCtrl.snMsg(32108, { type, list: players.map(({ zone_id, role_id }) => ({ server_id: zone_id, role_id })) });
}

/** By `applicantAnswer`. */
export function send32109(type: number, server_id: number, role_id: int64): void {
  g.XianYuanCtrl.snMsg(32109, { type, server_id, role_id });
}

export function refuseAll(): void {
  // One message answers all applicants, instead of one for each: server 0 and role id 0 take the
  // place of a particular player's. It calls send32109 directly, so the message has the same shape
  // as a single refusal.
  send32109(applicantAnswer.refuse, 0, new int64(0, 0));
}

export function send32120(): void {
  g.XianYuanCtrl.snMsg(32120);
}

export function send32121(id: number): void {
  g.XianYuanCtrl.snMsg(32121, { id });
}

export function send32122(): void {
  g.XianYuanCtrl.snMsg(32122);
}
