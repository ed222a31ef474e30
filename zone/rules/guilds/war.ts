/** The war of the guilds: three evenings a week they storm ten cities, and who does most damage to one holds it. */
import table from '../../../resource/config/game/guild_war_new_data.json' with { type: 'json' };
import { FunOpenType } from '../../../src/core/role/FunOpenConst.ts';
import { daySeconds, dayStart } from '../../../src/core/utils/serverDay.ts';
import { sideOfUnit } from '../../battle/lineups.ts';
import { Random } from '../../battle/random.ts';
import type { Side } from '../../battle/sides.ts';
import { dayOf } from '../calendar.ts';
import { levelFor } from '../functions.ts';
import { type Gain, gainOf } from '../items.ts';
import { zoneOfPerson } from '../../people/people.ts';
import { lastBegun, type Phase, phaseAt, type Term } from '../../../src/core/utils/phases.ts';
import type { Role } from '../../role.ts';
import type { Zone } from '../../zone.ts';
import { type Guild, guildsIn, membersOf } from './guilds.ts';

/** Damage that somebody has done to a city, for the guild that he had then. */
interface Blow {
  id: number;
  guild: number;
  city: number;
  hurt: number;
}

interface TakenBox {
  /** From 1. */
  pos: number;
  /** His role's number. */
  id: number;
  award: number;
}

/** What the world keeps of the last war: the zone's people are reckoned. */
export interface WarMemory {
  start: number;
  blows: Blow[];
  /** By guild. */
  boxes: Record<number, TakenBox[] | undefined>;
}

export interface War {
  term: Term;
  /** Who takes part: all guilds of these zones. */
  zones: readonly number[];
  isJoint: boolean;
  memory: WarMemory;
}

// ---- when

const ownEvenings: Phase = { from: 20, to: 22, days: [1, 3] };
const jointEvening: Phase = { from: 20, to: 22, days: [5] };
const warEvenings = [ownEvenings, jointEvening];
const jointZones = [1, 2, 3, 4];
/** So many of its weeks are paid to who was away. */
const mostUnpaid = 2;
/** No war before this day of the server. */
const firstDay = 4;

const firstMoment = ({ store: { world } }: Zone) => dayStart(world.open_time) + (firstDay - 1) * daySeconds;

/** The war that is on, or the next one. */
export const nextTerm = (zone: Zone) => phaseAt(warEvenings, Math.max(zone.seconds, firstMoment(zone)));

/** The war that has begun last; none before the first one. */
function lastTerm(zone: Zone): Term | undefined {
  const term = lastBegun(warEvenings, zone.seconds);
  return term.start >= firstMoment(zone) ? term : undefined;
}

export function lastWar(zoneId: number, zone: Zone): War | undefined {
  const term = lastTerm(zone);
  return term && warIn(term, zoneId, zone);
}

function warIn(term: Term, zoneId: number, zone: Zone): War {
  const isJoint = term.phase === jointEvening && jointZones.includes(zoneId);
  return { term, isJoint, zones: isJoint ? jointZones : [zoneId], memory: memoryOf(isJoint ? 0 : zoneId, term, zone) };
}

/** The world keeps the last war of each place, and of the joint ones those before it that may still pay somebody. */
function memoryOf(place: number, { start }: Term, { store: { world } }: Zone): WarMemory {
  const known = world.guild_wars[place];
  if (known?.start === start) return known;
  const before = place ? undefined : world.joint_wars.find(one => one.start === start);
  if (before) return before;
  if (known && !place) world.joint_wars = [known, ...world.joint_wars].slice(0, mostUnpaid);
  return world.guild_wars[place] = { start, blows: [], boxes: {} };
}

/** Joint wars that are over and may not have paid a player who was away, the oldest first; `paid` is when the last one began that has. */
export function unpaidWars({ zone_id }: Readonly<Role>, paid: number, zone: Zone): War[] {
  if (!jointZones.includes(zone_id)) return [];
  const terms: Term[] = [];
  for (let now = zone.seconds; terms.length < mostUnpaid; now = terms[0].start - 1) {
    const term = lastBegun([jointEvening], now);
    if (term.start <= paid || term.start < firstMoment(zone)) break;
    terms.unshift(term);
  }
  return terms.filter(({ end }) => end <= zone.seconds).map(term => warIn(term, zone_id, zone));
}

export const isOn = ({ term }: War, zone: Zone): boolean => zone.seconds < term.end;
/** Boxes can be taken until the next evening. */
export const boxesUntil = ({ term }: War): number => term.start + daySeconds;

/** Who has joined his guild later has no part in it. */
export const takesPart = ({ guild_id, membership }: Readonly<Role>, { term }: War): boolean => !!guild_id.dataNum && membership.since < term.start;

// ---- cities

const cities: Record<number, { unit_id: number } | undefined> = table.guild_newwar_city;
export const cityIds = Object.keys(cities).map(Number);
export const unitOf = (city: number): number => cities[city]?.unit_id ?? 0;

/** Who waits in a city; none in an unknown one. */
export const garrisonOf = (city: number): Side | undefined => cities[city] && sideOfUnit(cities[city].unit_id);

const vitality = 11;
/** The life of a side, as far as it has any left. */
export const lifeOf = ({ fighters }: Side): number => fighters.reduce((sum, { attributes, hp = attributes[vitality] }) => sum + hp, 0);

const winAward = table.guild_newwar_basic.win_award.value.map(gainOf);
export const attacksInWar = table.guild_newwar_basic.role_times.value;

/** A victory brings all, a defeat as much as the damage is worth: a fifth at least. */
export function spoilsOf(damage: number, life: number): Gain[] {
  const share = Math.min(1, Math.max(0.2, damage / life));
  return winAward.map(({ base_id, num }) => ({ base_id, num: Math.max(1, Math.floor(num * share)) }));
}

// ---- the zone's people

const leastLevel = levelFor(FunOpenType.SECT_CONTEST);
/** They choose among so many cities, the strongest that they can take and easier ones; much of the garrison falls. */
const [choice, success] = [5, [0.6, 1]] as const;

let garrisons: { power: number; life: number }[] | undefined;

/** What they have done by now; the same each time. */
function blowsOfPeople({ term, zones }: War, members: readonly Readonly<Role>[], now: number): Blow[] {
  garrisons ??= cityIds.map(id => ({ power: garrisonOf(id)!.fc, life: lifeOf(garrisonOf(id)!) }));
  const seed = dayOf(term.start * 1000) + zones.length;
  return members.filter(({ rid, lev }) => zoneOfPerson(rid) !== undefined && lev >= leastLevel).flatMap(({ rid, fc, guild_id }) => {
    const luck = new Random(rid.dataNum * 1009 + seed);
    const strongest = garrisons!.findLastIndex(({ power }) => power <= fc);
    return Array.from({ length: attacksInWar }, () => {
      const time = luck.between(term.start, term.end);
      const place = Math.max(0, strongest - Math.floor(luck.between(0, choice)));
      return { time, id: rid.dataNum, guild: guild_id.dataNum, city: cityIds[place], hurt: Math.round(garrisons![place].life * luck.between(...success)) };
    }).filter(({ time }) => time <= now);
  });
}

// ---- who has done most

/** A guild or a player, and the damage. */
export interface Standing {
  id: number;
  hurt: number;
}

export interface WarState {
  guilds: Map<number, Guild & { zone_id: number }>;
  people: Map<number, Readonly<Role>>;
  blows: Blow[];
}

/** All that has happened in a war, by its people as they were then; guilds that have ended count no more. */
export function stateOf(war: War, zone: Zone): WarState {
  const guilds = new Map(war.zones.flatMap(zone_id => guildsIn(zone_id, zone).map(one => [one.id, { ...one, zone_id }] as const)));
  const inhabitants = war.zones.flatMap(id => zone.store.inhabitants(id, dayOf(war.term.start * 1000)));
  const blows = [...war.memory.blows, ...blowsOfPeople(war, inhabitants.filter(one => takesPart(one, war)), zone.seconds)];
  return { guilds, people: new Map(inhabitants.map(one => [one.rid.dataNum, one])), blows: blows.filter(({ guild }) => guilds.has(guild)) };
}

/** The best first; in one city, or over all. */
export function standings({ blows }: WarState, by: 'guild' | 'id', city?: number): Standing[] {
  const sums = new Map<number, number>();
  for (const blow of blows) if (city === undefined || blow.city === city) sums.set(blow[by], (sums.get(blow[by]) ?? 0) + blow.hurt);
  return [...sums].map(([id, hurt]) => ({ id, hurt })).sort((one, other) => other.hurt - one.hurt || one.id - other.id);
}

/** The guild that holds a city; none if nobody has attacked it yet. */
export const holderOf = (state: WarState, city: number) => state.guilds.get(standings(state, 'guild', city)[0]?.id);

export const rankOf = (list: readonly Standing[], id: number): number => list.findIndex(one => one.id === id) + 1;

export function strikeCity(role: Readonly<Role>, city: number, hurt: number, { memory }: War): void {
  const { rid: { dataNum: id }, guild_id: { dataNum: guild } } = role;
  const known = memory.blows.find(one => one.id === id && one.guild === guild && one.city === city);
  if (known) known.hurt += hurt;
  else memory.blows.push({ id, guild, city, hurt });
}

// ---- boxes

const awards: Record<number, { type: number; award: string[] }> = table.guild_newwar_award;
/** The first three guilds have boxes of their own, all others the fourth kind. */
const lastKind = 4;

export interface Boxes {
  kind: number;
  count: number;
  taken: TakenBox[];
}

function fill(kind: number, luck: Random): number {
  const fitting = Object.keys(awards).map(Number).filter(id => awards[id].type === kind);
  return fitting[Math.floor(luck.next() * fitting.length)];
}

/** The boxes of a guild: one for each member who took part. The zone's people take theirs by and by. */
export function boxesOf(guild: Guild, zoneId: number, war: War, zone: Zone): Boxes {
  const members = membersOf(guild, zoneId, zone).filter(one => takesPart(one, war));
  const kind = Math.min(lastKind, rankOf(standings(stateOf(war, zone), 'guild'), guild.id) || lastKind);
  const taken = war.memory.boxes[guild.id] ??= [];
  // Who has left since with a box takes none from the others.
  const gone = taken.filter(({ id }) => !members.some(({ rid }) => rid.isEqualNum(id)));
  const count = Math.max(members.length + gone.length, ...taken.map(({ pos }) => pos));
  for (const { rid } of members) {
    if (zoneOfPerson(rid) === undefined || taken.some(({ id }) => id === rid.dataNum)) continue;
    const luck = new Random(rid.dataNum * 7 + war.term.start);
    if (luck.between(war.term.end, boxesUntil(war)) > zone.seconds) continue;
    const free = Array.from({ length: count }, (_, index) => index + 1).filter(pos => !taken.some(one => one.pos === pos));
    taken.push({ pos: free[Math.floor(luck.next() * free.length)], id: rid.dataNum, award: fill(kind, luck) });
  }
  return { kind, count, taken };
}

/** A player takes one; answers its number in the table, and what is in it. */
export function openBox({ rid }: Readonly<Role>, pos: number, { kind, taken }: Boxes): { award: number; gains: Gain[] } {
  const award = fill(kind, new Random(Math.floor(Math.random() * 2 ** 31)));
  taken.push({ pos, id: rid.dataNum, award });
  return { award, gains: awards[award].award.map(gainOf) };
}

// ---- ranks of joint wars

const bands = Object.values(table.guild_newwar_rankaward);

export const awardForRank = (rank: number): Gain[] =>
  bands.find(({ rank_min, rank_max }) => rank_min <= rank && rank <= rank_max)?.award.map(gainOf) ?? [];
