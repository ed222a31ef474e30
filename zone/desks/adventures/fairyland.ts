import table from '../../../resource/config/game/fairyland_data.json' with { type: 'json' };
import { FunOpenType } from '../../../src/core/role/FunOpenConst.ts';
import { RankType } from '../../../src/features/contests/rankings/RankConst.ts';
import { indexOf, standings } from '../../rules/contests/boards.ts';
import { weekdayOfDay } from '../../rules/calendar.ts';
import type { Desk, Feature } from '../../desk.ts';
import { isPrivileged } from '../../rules/adventures/dungeons/fairyland.ts';
import { isOpenTo } from '../../rules/functions.ts';
import { endedDays, sendRanks } from '../../rules/letters.ts';
import type { Role } from '../../role.ts';
import { keptByClient } from '../../server/told.ts';
import type { Zone } from '../../zone.ts';

const sunday = 7;

const privilege = keptByClient(11008, (role, zone) => ({ is_active: Number(isPrivileged(role, zone)) }));

const desk = {
  11008: (role, _, zone) => privilege.list(role, zone),
} satisfies Desk;

/** Who stands on the board when a week ends is paid for it by letter, also for weeks in which he was away. */
function payRanks(role: Role, lastDay: number, zone: Zone) {
  const sundays = endedDays(lastDay, zone).filter(day => weekdayOfDay(day) === sunday);
  const ranks = sundays.map(day => indexOf(role, RankType.fairyland, standings(role.zone_id, RankType.fairyland, zone, day)) + 1);
  sendRanks(role, '四国秘境', ranks, rank => Object.values(table.secretAreaRank).find(({ min, max }) => rank >= min && rank <= max)?.award ?? [], zone);
}

/** What the fairyland has of its own: its privilege, and the ranks of each week. All else it shares with the other dungeons. */
export const fairyland = {
  desk, tell: privilege.tell, missed: privilege.missed,
  newDay(role, zone, lastDay) {
    if (isOpenTo(role, FunOpenType.FAIRYLAND, zone)) payRanks(role, lastDay, zone);
  },
} satisfies Feature;
