import * as HtmlUtil from '../../../core/text/HtmlUtil.ts';
import type { PlayerHead } from '../../../ui/heads/HeadSlot.ts';
import type { Outcome } from './ArenaConst.ts';

/** One of the two who have fought, and what that has done to his points, or to his rank in the sword duels. */
export interface ResultSide {
  name: string;
  head: PlayerHead;
  point: number;
  change: number;
}

/** Markup for a dark ground: "(+8)" in green, "(-12)" in red; nothing for no change. */
export function changeOf(change: number): string {
  if (!change) return '';
  return change > 0 ? HtmlUtil.color(`(+${change})`, '#8ff58a') : HtmlUtil.color(`(${change})`, '#ff9a8a');
}

/** The player, and his opponent. */
export function sidesOf(outcome: Outcome): [ResultSide, ResultSide] {
  const { s_name, s_role_id, s_lev, s_looks, t_name, t_role_id, t_lev, t_looks } = outcome;
  const [own, other] = 's_point' in outcome
    ? [{ point: outcome.s_point, change: outcome.s_point_change }, { point: outcome.t_point, change: outcome.t_point_change }]
    : [{ point: outcome.s_rank, change: outcome.s_rank_change }, { point: outcome.t_rank, change: outcome.t_rank_change }];
  return [
    { name: s_name, head: { id: s_role_id, level: s_lev, looks: s_looks }, ...own },
    { name: t_name, head: { id: t_role_id, level: t_lev, looks: t_looks }, ...other },
  ];
}
