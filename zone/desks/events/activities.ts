import { activityStatus } from '../../../src/core/lists/GlobalConst.ts';
import { activityIds } from '../../../src/features/events/activityHall/DesenoActivityConst.ts';
import type { ActInfo } from '../../../src/net/schema/events/activityHall.ts';
import { type Desk, type Feature, push } from '../../desk.ts';
import type { Role } from '../../role.ts';
import { running } from '../../rules/events/calendar.ts';
import { keepFeast, lastHour } from '../../rules/events/weeks.ts';
import { guildOf } from '../../rules/guilds/guilds.ts';
import { atTurns } from '../../rules/phases.ts';
import { Told } from '../../server/told.ts';
import type { Zone } from '../../zone.ts';

const told = new Told<ActInfo[]>();

/** The devil sea's board goes on until it closes: only then its button leaves the city. */
const endOf = ({ activity_id, end_time, close_time }: Omit<ActInfo, 'status'>) => activity_id === activityIds.devilSea ? close_time : end_time;

/** Only guilds have a beast to feed. Who left his still spends what he has earned by it. */
const hasBeast = (role: Readonly<Role>, zone: Zone) => !!guildOf(role, zone) || role.devote_score > 0;

function list(role: Readonly<Role>, zone: Zone): ActInfo[] {
  const offered = running(role, zone).filter(({ activity_id }) => activity_id !== activityIds.luckyBeast || hasBeast(role, zone));
  const activities = offered.map(activity => ({ ...activity, status: zone.seconds < endOf(activity) ? activityStatus.open : activityStatus.end }));
  told.set(role, activities);
  return activities;
}

const desk = {
  19002: (role, _, zone) => ({ activity_list: list(role, zone) }),
} satisfies Desk;

/** Some end in the evening; all others with a day. */
const endOfWeek = atTurns([{ from: 0, to: lastHour, days: [7] }], (role, zone) => zone.store.touch(role));

/** Which activities run for a player. */
export const activities = {
  desk,
  beat: endOfWeek,
  newDay: (role, zone) => keepFeast(role, zone.now()),
  /** They change with the days, with his level and his guild: the client must know that before. */
  tellBehind(role, zone) {
    const known = told.get(role);
    if (!known) return;
    const now = list(role, zone);
    const isSame = (one: ActInfo, other?: ActInfo) => one.start_time === other?.start_time && one.status === other.status;
    const find = (among: ActInfo[], { activity_id }: ActInfo) => among.find(one => one.activity_id === activity_id);
    const gone = known.filter(one => !find(now, one)).map(one => ({ ...one, status: activityStatus.close }));
    const activity_list = [...gone, ...now.filter(one => !isSame(one, find(known, one)))];
    if (activity_list.length) push(role, 19003, { activity_list });
  },
} satisfies Feature;
