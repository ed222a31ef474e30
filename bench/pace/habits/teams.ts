import type { Answer } from '../../../src/net/schema/index.ts';
import { teamAnswer } from '../../../src/features/social/teams/XianYuanConst.ts';
import { taskStatus } from '../../../zone/rules/tasks.ts';
import { taskStates } from '../../../zone/rules/social/teams/tasks.ts';
import { isFree } from '../../../zone/rules/social/teams/team.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';

/** Follows the first invitation; takes what both have earned, and what lies in the box. */
export function teams(player: DailyPlayer): void {
  const { role, zone } = player;
  if (isFree(role, zone)) {
    const { invite_list: [team] } = zone.desk[32105]!(role, {}, zone) as Answer<32105>;
    if (team) player.ask(32107, { type: teamAnswer.accept, id: team.id });
  }
  if (role.team_level < 0) return;
  for (const { id, status } of taskStates(role, zone)) if (status === taskStatus.due) player.ask(32121, { id }, 2);
  player.ask(32122, {}, 2);
}
