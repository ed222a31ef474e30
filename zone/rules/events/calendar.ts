/** Which activities run for a player, and when: all of it is reckoned from these rows and the clock. */
import { activityIds, EEnterType } from '../../../src/features/events/activityHall/DesenoActivityConst.ts';
import { daySeconds } from '../../../src/core/utils/serverDay.ts';
import type { ActInfo } from '../../../src/net/schema/events/activityHall.ts';
import type { Role } from '../../role.ts';
import type { Zone } from '../../zone.ts';
import { dayOf, endOfDay, weekStart } from '../calendar.ts';
import { isOffered, timesOfWeek } from '../shops/weeklyOffers.ts';
import { runFor } from './devilSea/times.ts';
import { isRankDay, rankLevel } from './rankDays.ts';
import { during, isTurn, laterDuring, onDays, yearBeastWeek } from './weeks.ts';

/** In seconds. When it's over, it may still be looked at until it closes. */
export type Times = Pick<ActInfo, 'start_time' | 'end_time' | 'close_time'>;

interface Row {
  activity_id: number;
  /** The hall that shows it, an `EEnterType`. */
  entrance?: number;
  /** From this level on. */
  lev?: number;
  /** When it runs for a player at a moment, which is now unless it's named; nothing while it doesn't. */
  times: (role: Readonly<Role>, zone: Zone, now?: number) => Times | undefined;
}

const until = (start_time: number, end_time: number): Times => ({ start_time, end_time, close_time: end_time });

/** Somebody's first days. */
const firstDays = (days: number): Row['times'] => ({ reg_time }) => until(reg_time, endOfDay(reg_time, days));

/** So many days longer it may be looked at, and its shop is open. */
const openFor = (days: number, times: Row['times']): Row['times'] => (role, zone) => {
  const run = times(role, zone) ?? times(role, zone, zone.now() - days * daySeconds * 1000);
  return run && { ...run, close_time: run.end_time + days * daySeconds };
};

/** A festival, and what may be looked at until midnight when it's over. */
const openUntilMidnight: Row['times'] = (role, zone, now) => {
  const run = laterDuring('festival')(role, zone, now);
  return run && { ...run, close_time: endOfDay(run.end_time, 1) };
};
const wholeWeek: Row['times'] = (_, zone) => until(weekStart(zone.now()), endOfDay(weekStart(zone.now()), 7));

const weekend: Row['times'] = (role, zone) => {
  const start = endOfDay(weekStart(zone.now()), 5);
  return isRankDay(role, dayOf(zone.now())) ? until(start, endOfDay(start, 2)) : undefined;
};

const ofWeek = (activity_id: number): Row => ({
  activity_id,
  times(role, zone) {
    const { start_time, end_time } = timesOfWeek(zone);
    return isOffered(role, activity_id, zone) ? until(start_time, end_time) : undefined;
  },
});

type Events = [activity: number, lev?: number][];

/** What runs beside the feast, from level 10 on or from another one; … */
const feastEvents: Events = [
  [activityIds.feastMarket], [activityIds.feastPacks], [activityIds.spending], [activityIds.heroStars], [activityIds.artifacts, 80], [activityIds.treasureDig, 15], [activityIds.numberDraw, 15],
];

/** … during a festival; … */
const festivalEvents: Events = [
  [activityIds.signIn], [activityIds.festivalTasks], [activityIds.rechargeDays],
  [activityIds.festivalMarket], [activityIds.festivalPacks], [activityIds.festivalPayments], [activityIds.risingStars], [activityIds.artifactPacks, 80],
  [activityIds.jade, 125], [activityIds.festivalArtifacts, 80], [activityIds.archery], [activityIds.treasures],
  [activityIds.pawnshop], [activityIds.chosenRecruit],
];

/** … and with the lucky beast. */
const beastEvents: Events = [
  [activityIds.beastFeast, 20], [activityIds.beastTreasures, 20], [activityIds.beastTasks, 20], [activityIds.beastSignIn, 20], [activityIds.rechargeDays, 20],
  [activityIds.beastMarket, 20], [activityIds.beastPacks, 20], [activityIds.skins, 20], [activityIds.beastArtifactPacks, 80], [activityIds.beastArtifacts, 80],
];

const inHall = (entrance: number, week: Parameters<typeof during>[0], events: Events) =>
  events.map(([activity_id, lev = 10]): Row => ({ activity_id, entrance, lev, times: laterDuring(week) }));

/** These take turns from festival to festival: the first or the second of two. */
const byTurns = (activity_id: number, turn: 0 | 1, lev = 10, times: Row['times'] = laterDuring('festival')): Row => ({
  activity_id, entrance: EEnterType.midm, lev, times: (role, zone, now = zone.now()) => isTurn(turn, now) ? times(role, zone, now) : undefined,
});

const rows: Row[] = [
  { activity_id: activityIds.yearBeast, lev: 30, times: yearBeastWeek },
  { activity_id: activityIds.feast, entrance: EEnterType.swing, lev: 10, times: during('festival', 'feast') },
  { activity_id: activityIds.newPlayers, times: firstDays(3) },
  { activity_id: activityIds.levelGifts, times: firstDays(8) },
  { activity_id: activityIds.taxes, lev: 25, times: firstDays(8) },
  { activity_id: activityIds.snapUp, lev: 40, times: wholeWeek },
  { activity_id: activityIds.newServer, times: openFor(2, firstDays(8)) },
  { activity_id: activityIds.exchange, entrance: EEnterType.swing, lev: 10, times: openFor(2, laterDuring('feast')) },
  { activity_id: activityIds.rechargeRank, lev: rankLevel, times: weekend },
  { activity_id: activityIds.voucherWheel, lev: 48, times: onDays(1, 4, laterDuring('feast', 'beast')) },
  { activity_id: activityIds.devilSea, times: runFor },
  ...inHall(EEnterType.swing, 'feast', feastEvents),
  ...inHall(EEnterType.midm, 'festival', festivalEvents),
  ...inHall(EEnterType.propi, 'beast', beastEvents),
  byTurns(activityIds.skins, 0), byTurns(activityIds.rarities, 1),
  byTurns(activityIds.luckyBeast, 0, 16, openUntilMidnight), byTurns(activityIds.boss, 1, 20, openUntilMidnight),
  ...[activityIds.themeGifts, activityIds.dailyStars, activityIds.crystalRebate, activityIds.discounts].map(ofWeek),
];

/** All that run for a player; or those of some rows. */
export function running(role: Readonly<Role>, zone: Zone, among = rows): (Times & Pick<ActInfo, 'activity_id' | 'entrance'>)[] {
  return among.filter(({ lev = 1 }) => lev <= role.lev).flatMap(({ activity_id, entrance = 0, times }) => {
    const now = times(role, zone);
    return now && now.start_time <= zone.seconds && zone.seconds < now.close_time ? [{ activity_id, entrance, ...now }] : [];
  });
}

const runningOne = (role: Readonly<Role>, activity: number, zone: Zone) =>
  running(role, zone, rows.filter(({ activity_id }) => activity_id === activity)).at(0);

/** When one of them runs; nothing while it doesn't. */
export const timesOf = (role: Readonly<Role>, activity: number, zone: Zone): Times | undefined => runningOne(role, activity, zone);

/** The hall that shows an activity now; 0 for none. */
export const hallOf = (role: Readonly<Role>, activity: number, zone: Zone): number => runningOne(role, activity, zone)?.entrance ?? 0;
