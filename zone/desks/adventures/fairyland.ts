import table from '../../../resource/config/game/fairyland_data.json' with { type: 'json' };
import { FunOpenType } from '../../../src/core/role/FunOpenConst.ts';
import { RankType } from '../../../src/features/contests/rankings/RankConst.ts';
import { indexOf, standings } from '../../rules/contests/boards.ts';
import { dayOf, weekOfDay } from '../../rules/calendar.ts';
import type { Desk, Feature } from '../../desk.ts';
import { isPrivileged } from '../../rules/adventures/dungeons/fairyland.ts';
import { isOpenTo } from '../../rules/functions.ts';
import { sendEarned } from '../../rules/letters.ts';
import type { Role } from '../../role.ts';
import { keptByClient } from '../../server/told.ts';
import type { Zone } from '../../zone.ts';

const privilege = keptByClient(11008, (role, zone) => ({ is_active: Number(isPrivileged(role, zone)) }));

const desk = {
  11008: (role, _, zone) => privilege.list(role, zone),
} satisfies Desk;

/** Who stands on the board when a week ends is paid for it by letter. */
function payRank(role: Role, zone: Zone) {
  const rank = indexOf(role, RankType.fairyland, standings(role.zone_id, RankType.fairyland, zone)) + 1;
  const row = Object.values(table.secretAreaRank).find(({ min, max }) => rank >= min && rank <= max);
  if (!row) return;
  const gains = row.award.map(({ base_id, num }) => ({ base_id, num }));
  sendEarned(role, { title: '四国秘境排名奖励', text: `上周四国秘境排行，道友名列第${rank}名，特奉上奖励。`, gains }, zone);
}

/** What the fairyland has of its own: its privilege, and the ranks of each week. All else it shares with the other dungeons. */
export const fairyland = {
  desk, tell: privilege.tell, missed: privilege.missed,
  newDay(role, zone, lastDay) {
    const isNewWeek = lastDay && weekOfDay(lastDay) < weekOfDay(dayOf(zone.now()));
    if (isNewWeek && isOpenTo(role, FunOpenType.FAIRYLAND, zone)) payRank(role, zone);
  },
} satisfies Feature;
