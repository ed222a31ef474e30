/** The boards, computed whenever somebody asks: by what they rank, who stands where, and who was the first to reach something. */
import table from '../../../resource/config/game/rank_data.json' with { type: 'json' };
import { activityIds } from '../../../src/features/events/activityHall/DesenoActivityConst.ts';
import { EType } from '../../../src/features/goals/tasks/AcvConst.ts';
import { Positions } from '../../../src/features/guilds/guild/GuildConst.ts';
import { guildBoards } from '../../../src/features/contests/rankings/boards.ts';
import { RankType } from '../../../src/features/contests/rankings/RankConst.ts';
import type { FirstReachRow } from '../../../src/features/contests/rankings/RankModel.ts';
import { campTowers, dailyDungeonType as dungeons } from '../../../src/features/adventures/dungeons/DailyDungeonConst.ts';
import { bestOf } from '../adventures/adventure/best.ts';
import { bestDayOf } from '../events/devilSea/boss.ts';
import { currentRun } from '../events/devilSea/times.ts';
import { memoryOf } from './tournament/contest.ts';
import { mayFight, pointsOf } from './arena/ladder.ts';
import { Random } from '../../battle/random.ts';
import { dayOf } from '../calendar.ts';
import { stages } from '../battles/campaign.ts';
import { passedBy } from '../adventures/dungeons/best.ts';
import { guildOf, matesOf, powerOf } from '../guilds/guilds.ts';
import { standingOf } from '../events/luckyBeast.ts';
import { zoneOfPerson } from '../../people/people.ts';
import { bestStageOf } from '../adventures/trial/best.ts';
import type { Role } from '../../role.ts';
import type { Zone } from '../../zone.ts';

/** What counts on a board, and how that is written where no number says it. */
interface Measure {
  value: (role: Readonly<Role>, zone: Zone) => number;
  /** What stands beside it, and decides between equals, where that isn't their power. */
  beside?: (role: Readonly<Role>) => number;
  words?: (value: number, role: Readonly<Role>) => string;
  /** Who stands there, if it isn't the role itself but its guild. */
  name?: (role: Readonly<Role>) => string;
}

const stagesBeaten = ({ stage, is_stage_beaten }: Readonly<Role>) => stage - 1 + Number(is_stage_beaten);

/** What somebody has paid on a day, in yuan; the zone's people do so now and then. */
export function chargedOn({ rid, vip_lev, charged_on }: Readonly<Role>, day: number): number {
  if (zoneOfPerson(rid) === undefined) return charged_on[day] ?? 0;
  const chance = new Random(rid.dataNum * 1000 + day);
  return chance.percent(10 + vip_lev * 6) ? 6 * Math.ceil(chance.between(0, 8 + vip_lev * 12)) : 0;
}

/** How often somebody has levied taxes while that is rewarded; the zone's people are as busy as anybody. */
function taxesOf({ rid, events, deeds }: Readonly<Role>): number {
  if (zoneOfPerson(rid) !== undefined) return 3 + Math.floor(new Random(rid.dataNum).between(0, 28));
  return events[activityIds.taxes] ? deeds[EType.taxesLevy] ?? 0 : 0;
}

/** The boards on which somebody can stand. Each mode adds its own. */
const measures: Record<number, Measure | undefined> = {
  [RankType.level]: { value: role => role.lev },
  [RankType.fc]: { value: role => role.fc },
  [RankType.campagin]: { value: stagesBeaten, words: count => stages[count]?.name ?? '' },
  [RankType.arena]: { value: (role, zone) => mayFight(role) ? pointsOf(role, zone) : 0 },
  /** How he stood in the last tournament: the champion has as many points as there were contestants. */
  [RankType.warlords]: { value: ({ rid, zone_id }, zone) => {
    const ranking = memoryOf('local', zone_id, zone).last?.ranking ?? [];
    const place = ranking.indexOf(rid.dataNum);
    return place < 0 ? 0 : ranking.length - place;
  } },
  [RankType.endlessTrial]: { value: bestStageOf },
  [RankType.runningMan]: { value: role => passedBy(role, dungeons.runningMan) },
  [RankType.fairyland]: { value: role => passedBy(role, dungeons.fairyland) },
  ...Object.fromEntries(campTowers.map((kind, place) => [RankType.singCamp_wei + place, { value: (role: Readonly<Role>) => passedBy(role, kind) }])),
  [RankType.taxes]: { value: taxesOf },
  [RankType.dailyCharge]: { value: (role, zone) => chargedOn(role, dayOf(zone.now())) },
  /** The damage of the best day, while it is open. */
  [RankType.devilsea]: { value: (role, zone) => bestDayOf(role, currentRun(zone)?.start_time) },
  /** The floor, and the kills on the way there. */
  [RankType.adventure]: { value: role => bestOf(role).floors, beside: role => bestOf(role).kills },
  /** What each guild has given its lucky beast. */
  [RankType.propitious]: {
    value: (role, zone) => role.guild_job === Positions.Leader ? standingOf(guildOf(role, zone), role.zone_id, zone) : 0, name: ({ guild_name }) => guild_name,
  },
  /** A guild stands there by its leader. */
  [RankType.guild]: {
    value: (role, zone) => role.guild_job === Positions.Leader ? powerOf(matesOf(role, zone)) : 0, words: (_, { guild_name }) => guild_name,
    name: ({ guild_name }) => guild_name,
  },
};

export interface Place {
  role: Readonly<Role>;
  name: string;
  value: number;
  beside?: number;
  desc: string;
}

/** Who stands on a board, or stood there on a day, the best first: of equals the stronger one, then who has been here longer. */
export function standings(zoneId: number, type: number, zone: Zone, day?: number): Place[] {
  const measure = measures[type];
  if (!measure) return [];
  return zone.store.inhabitants(zoneId, day).map(role => ({ role, value: measure.value(role, zone), beside: measure.beside?.(role) }))
    .filter(({ value }) => value > 0)
    .sort((one, other) => other.value - one.value || (other.beside ?? 0) - (one.beside ?? 0) || other.role.fc - one.role.fc || one.role.rid.dataNum - other.role.rid.dataNum)
    .map(place => ({ ...place, name: measure.name?.(place.role) ?? place.role.name, desc: measure.words?.(place.value, place.role) ?? '' }));
}

/** Where a role stands among them, or its guild: -1 nowhere. */
export const indexOf = (role: Readonly<Role>, type: number, places: readonly Place[]): number =>
  places.findIndex(place => guildBoards.includes(type) ? place.role.guild_id.isEqual(role.guild_id) : place.role === role);

// ---- who was the first

/** What a board rewards, and the value that somebody has to reach for it. */
export const firstReaches = Object.values(table.rankRewardData) as (FirstReachRow & { goal: number })[];

/** By the rewards of a board: who was the first there, as the world remembers it from the first time that anybody asks. */
export function firstsOf(zoneId: number, type: number, zone: Zone): { id: number; time: number; role: Readonly<Role> }[] {
  const known = zone.store.world.first_reaches[zoneId] ??= {};
  const places = standings(zoneId, type, zone);
  return firstReaches.filter(row => row.type === type).flatMap(({ id, goal }) => {
    const there = places.filter(({ value }) => value >= goal);
    // Nobody has seen which of the zone's people came first.
    if (there.length) known[id] ??= { rid: new Random(id).some(there, 1)[0].role.rid, time: zone.seconds };
    const first = known[id];
    const role = first && zone.store.inhabitants(zoneId).find(({ rid }) => rid.isEqual(first.rid));
    return role ? [{ id, time: first.time, role }] : [];
  });
}
