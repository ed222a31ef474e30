/** Each guild has a lucky beast: it grows by what its members give in a run, players and the zone's people alike. */
import table from '../../../resource/config/game/activity_luck_beast_data.json' with { type: 'json' };
import { daySeconds } from '../../../src/core/utils/serverDay.ts';
import { Random } from '../../battle/random.ts';
import { isPerson } from '../../people/people.ts';
import type { Zone } from '../../zone.ts';
import { weekStart } from '../calendar.ts';
import { type Guild, guildsIn } from '../guilds/guilds.ts';
import { type Gain, gainOf } from '../items.ts';
import { isTurn } from './weeks.ts';

const levels = Object.values(table[2]);
const rankRewards = Object.values(table[5]);

/** The week of a run, by when it began: who joins later finds what the others have given. */
const weekOfRun = (moment: number) => weekStart(moment * 1000);

// ---- what is given

/** The zone's people give so much in a week, few or many: enough for the last level but one. They are done on Sunday afternoon. */
const [least, most] = [10_000, 11_600];
const givingDays = 6.6;
/** They sleep at night. */
const [morning, night] = [7, 23];

/** How much of the week's gifts they have brought, from 0 to 1: some guilds begin in haste, others catch up later. */
function shareGiven(passed: number, haste: number): number {
  const days = Math.floor(passed / daySeconds);
  const hour = passed % daySeconds / 3600;
  const awake = Math.min(1, Math.max(0, hour - morning) / (night - morning));
  return Math.min(1, (days + awake) / givingDays) ** haste;
}

function givenByPeople({ id }: Guild, moment: number, zoneId: number, zone: Zone): number {
  if (!zone.store.inhabitants(zoneId).some(one => one.guild_id.dataNum === id && isPerson(one))) return 0;
  const start = weekOfRun(moment);
  const luck = new Random(id * 1013 + start / daySeconds);
  return 10 * Math.floor(luck.between(least, most) * shareGiven(moment - start, luck.between(.85, 1.2)) / 10);
}

/** All that a guild's beast has been given by a moment of its week. */
export const pointsOf = (guild: Guild, moment: number, zoneId: number, zone: Zone): number =>
  givenByPeople(guild, moment, zoneId, zone) + (guild.beast_gifts?.[weekOfRun(moment)] ?? 0);

export function give(guild: Guild, points: number, zone: Zone): void {
  const week = weekOfRun(zone.seconds);
  guild.beast_gifts = { ...guild.beast_gifts, [week]: (guild.beast_gifts?.[week] ?? 0) + points };
}

// ---- what it brings

/** The beast's level, and how far it is on the way to the next one. */
export function growthOf(points: number): { lev: number; exp: number } {
  let exp = points;
  const { lev } = levels.find(({ contribution }) => {
    if (!contribution || exp < contribution) return true;
    exp -= contribution;
    return false;
  })!;
  return { lev, exp };
}

export const treasures: { lev: number; gains: Gain[] }[] = levels.slice(1).map(({ lev, award }) => ({ lev, gains: award.map(gainOf) }));

/** Where a guild stood at a moment, and what that brings each member who has given. */
export function rankOf(guild: Guild, moment: number, zoneId: number, zone: Zone): { rank: number; gains: Gain[] } {
  const own = pointsOf(guild, moment, zoneId, zone);
  const rank = 1 + guildsIn(zoneId, zone).filter(one => one !== guild && pointsOf(one, moment, zoneId, zone) > own).length;
  return { rank, gains: rankRewards.find(({ lower, upper }) => lower <= rank && rank <= upper)?.award.map(gainOf) ?? [] };
}

/** What a guild has on the board: nothing while no beast is fed. */
export const standingOf = (guild: Guild | undefined, zoneId: number, zone: Zone): number =>
  guild && isTurn(0, zone.now()) ? pointsOf(guild, zone.seconds, zoneId, zone) : 0;
