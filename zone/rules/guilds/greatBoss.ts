/** The great boss of all guilds: who strikes it has score, which others snatch from him in the afternoon. Each day begins anew. */
import table from '../../../resource/config/game/guild_boss_data.json' with { type: 'json' };
import { embattleType } from '../../../src/core/lists/EmbattleConst.ts';
import { ERoundFightType } from '../../../src/core/lists/FightConst.ts';
import { FunOpenType } from '../../../src/core/role/FunOpenConst.ts';
import { logKind } from '../../../src/features/guilds/boss/GldBsConst.ts';
import { daySeconds, dayStart } from '../../../src/core/utils/serverDay.ts';
import { dayOf } from '../calendar.ts';
import { fight } from '../../battle/fight.ts';
import { sideOf, sideOfUnit } from '../../battle/lineups.ts';
import { Random } from '../../battle/random.ts';
import type { Side } from '../../battle/sides.ts';
import { levelFor } from '../functions.ts';
import { isPerson } from '../../people/people.ts';
import type { Phase } from '../../../src/core/utils/phases.ts';
import type { Role } from '../../role.ts';
import type { Zone } from '../../zone.ts';
import { type Guild, guildsIn } from './guilds.ts';

/** An attack on the boss; moments are in seconds. */
export interface Blow {
  time: number;
  damage: number;
}

/** As the one sees it with whom it is kept. */
export interface Snatch {
  /** A `logKind`. */
  kind: number;
  time: number;
  /** The other's number, name and VIP rank. */
  other: number;
  name: string;
  vip: number;
  score: number;
}

/** What somebody has on a day: from the boss, and from others or lost to them. */
export interface Standing {
  one: Readonly<Role>;
  guild: number;
  boss: number;
  snatched: number;
}

export const attackPhase: Phase = { from: 8, to: 14 };
export const snatchPhase: Phase = { from: 14, to: 20 };
export const greatBossUnit = 17141;
const damagePerPoint = 250;
const share = table[1][1].snatch_rate / 10_000;
const leastLevel = levelFor(FunOpenType.BZFN_DUNGEON);

/** Nobody fells him: his power reads as it does where players choose their teams. */
export const greatBossSide = (): Side => ({ ...sideOfUnit(greatBossUnit), fc: 999_999_999 });
export const scoreOf = (damage: number): number => Math.floor(damage / damagePerPoint);
export const totalOf = ({ boss, snatched }: Standing): number => Math.max(0, boss + snatched);
/** What a snatch takes. */
export const lootFrom = (target: Standing): number => Math.floor(totalOf(target) * share);

/** Those of a day, up to a moment of it. */
export const onDay = <One extends { time: number }>(list: readonly One[], moment: number): One[] =>
  list.filter(({ time }) => time >= dayStart(moment) && time <= moment);

// ---- the zone's people

/** How often they attack, and how often they snatch. */
const [attacksADay, snatchesADay] = [3, 2];

/** What they do to it, as players of the same power: the strong outlast more of its rounds. */
const hurtBy = (power: number, luck: Random) => Math.round(power ** 1.45 * luck.between(0.048, 0.066));

const timesIn = ({ from, to }: Phase, moment: number, count: number, luck: Random) =>
  Array.from({ length: count }, () => dayStart(moment) + Math.floor(luck.between(from, to) * 3600));

const luckOn = (moment: number, number: number) => new Random(number * 1013 + Math.round(dayStart(moment) / daySeconds));
const numberOf = ({ rid }: Readonly<Role>) => rid.dataNum;

const fightersAmong = (people: readonly Readonly<Role>[]) => people.filter(one => isPerson(one) && one.guild_id.dataNum && one.lev >= leastLevel);

const blowsOfPeople = (people: readonly Readonly<Role>[], moment: number) => fightersAmong(people).flatMap(one => {
  const luck = luckOn(moment, numberOf(one));
  return timesIn(attackPhase, moment, attacksADay, luck).map(time => ({ one, time, damage: hurtBy(one.fc, luck) }));
}).filter(({ time }) => time <= moment);

/** Somebody has tried to take score from somebody. */
interface Raid {
  by: string;
  from: string;
  time: number;
  score: number;
  isWon: boolean;
}

/** They snatch from each other in the order of the day; it changes the standings. */
function raidsOfPeople(standings: readonly Standing[], moment: number): Raid[] {
  const fighters = standings.filter(({ one }) => isPerson(one));
  const plans = fighters.flatMap(attacker => {
    const luck = luckOn(moment, -numberOf(attacker.one));
    return timesIn(snatchPhase, moment, snatchesADay, luck).map(time => ({ attacker, time, choice: luck.next(), isWon: luck.percent(60) }));
  });
  return plans.filter(({ time }) => time <= moment).toSorted((one, other) => one.time - other.time).flatMap(({ attacker, time, choice, isWon }) => {
    const others = fighters.filter(({ guild }) => guild !== attacker.guild);
    const target = others[Math.floor(choice * others.length)];
    if (!target) return [];
    const score = isWon ? lootFrom(target) : 0;
    move(score, target, attacker);
    return [{ by: attacker.one.name, from: target.one.name, time, score, isWon }];
  });
}

function move(score: number, from: Standing | undefined, to: Standing | undefined) {
  if (from) from.snatched -= score;
  if (to) to.snatched += score;
}

// ---- a day's contest

interface Contest {
  /** Who has score, the best first. */
  standings: Standing[];
  raids: Raid[];
  blows: { one: Readonly<Role>; time: number; damage: number }[];
}

/** How it stands in a zone at a moment, by its people as they are on that day. */
export function contestAt(moment: number, zoneId: number, zone: Zone): Contest {
  const inhabitants = zone.store.inhabitants(zoneId, dayOf(moment * 1000));
  const players = inhabitants.filter(one => !isPerson(one));
  const blows = [...blowsOfPeople(inhabitants, moment), ...players.flatMap(one => onDay(one.greatBoss.blows, moment).map(blow => ({ ...blow, one })))]
    .toSorted((one, other) => one.time - other.time);
  const byNumber = new Map<number, Standing>();
  for (const one of [...fightersAmong(inhabitants), ...players]) {
    byNumber.set(numberOf(one), { one, guild: isPerson(one) ? one.guild_id.dataNum : one.greatBoss.guild, boss: 0, snatched: 0 });
  }
  for (const { one, damage } of blows) byNumber.get(numberOf(one))!.boss += scoreOf(damage);
  const raids = raidsOfPeople([...byNumber.values()], moment);
  for (const one of players) {
    const own = byNumber.get(numberOf(one))!;
    for (const { kind, other, name, score, time } of onDay(one.greatBoss.snatches, moment)) {
      const isOwn = kind === logKind.won || kind === logKind.failed;
      const met = byNumber.get(other);
      // Another player keeps his side of it himself.
      const person = met && isPerson(met.one) ? met : undefined;
      if (isOwn) move(score, person, own);
      else move(score, own, person);
      if (isOwn || person) {
        const [by, from] = isOwn ? [one.name, name] : [name, one.name];
        raids.push({ by, from, time, score, isWon: kind === logKind.won || kind === logKind.robbed });
      }
    }
  }
  const standings = [...byNumber.values()].filter(one => totalOf(one) > 0)
    .sort((one, other) => totalOf(other) - totalOf(one) || numberOf(one.one) - numberOf(other.one));
  return { standings, raids: raids.toSorted((one, other) => one.time - other.time), blows };
}

/** From 1; 0 for who has no score. */
export const placeOf = (standings: readonly Standing[], role: Readonly<Role>): number => standings.findIndex(({ one }) => one === role) + 1;

/** The guilds by what their members have, the best first. */
export function guildsBy(standings: readonly Standing[], zoneId: number, zone: Zone): { guild: Guild; num: number; score: number }[] {
  return guildsIn(zoneId, zone).map(guild => {
    const members = standings.filter(one => one.guild === guild.id);
    return { guild, num: members.length, score: members.reduce((sum, one) => sum + totalOf(one), 0) };
  }).filter(({ num }) => num).sort((one, other) => other.score - one.score || one.guild.id - other.guild.id);
}

const distance = (one: Readonly<Role>, other: Readonly<Role>) => Math.abs(one.fc - other.fc);

/** Those from whom a member may snatch: not his mates; first who is about as strong as he is. */
export const targetsFor = (role: Readonly<Role>, standings: readonly Standing[]): Standing[] =>
  standings.filter(({ one, guild }) => one !== role && guild !== role.guild_id.dataNum).sort((one, other) => distance(one.one, role) - distance(other.one, role));

export const targetOf = (role: Readonly<Role>, id: number, standings: readonly Standing[]): Standing | undefined =>
  targetsFor(role, standings).find(({ one }) => numberOf(one) === id);

// ---- what the role keeps

/** Whoever comes back later is ranked with what his rivals did then. */
const memory = 30 * daySeconds;

/** Adds something to such a list, and drops what is too old. */
export const remember = <One extends { time: number }>(list: readonly One[], one: One): One[] =>
  [...list.filter(({ time }) => time > one.time - memory), one];

export const snatchOf = (kind: number, time: number, other: Readonly<Role>, score: number): Snatch =>
  ({ kind, time, other: numberOf(other), name: other.name, vip: other.vip_lev, score });

/** So many of the zone's people come to snatch from a player on a day, each one of the nearest in power. */
const [visits, neighbours] = [2, 6];

/** Who has come since it was last looked at, up to a moment. Answers what has happened. */
export function guard(role: Role, moment: number, zone: Zone): Snatch[] {
  const own = role.greatBoss;
  const luck = luckOn(moment, numberOf(role));
  const due = timesIn(snatchPhase, moment, visits, luck).sort((one, other) => one - other).filter(time => time > own.guarded && time <= moment);
  own.guarded = moment;
  return due.flatMap(time => {
    const { standings } = contestAt(time, role.zone_id, zone);
    const standing = standings.find(({ one }) => one === role);
    if (!standing) return [];
    const near = standings.filter(({ one, guild }) => isPerson(one) && guild !== own.guild)
      .sort((one, other) => distance(one.one, role) - distance(other.one, role)).slice(0, neighbours);
    const attacker = near[Math.floor(luck.next() * near.length)]?.one;
    if (!attacker) return [];
    const sides: [Side, Side] = [sideOf(attacker), sideOf(role, embattleType.arena)];
    const isLost = fight({ type: ERoundFightType.guildBossSnatch, scene: 1, sides, seed: time }).report.result === 1;
    const snatch = snatchOf(isLost ? logKind.robbed : logKind.defended, time, attacker, isLost ? lootFrom(standing) : 0);
    own.snatches = remember(own.snatches, snatch);
    return [snatch];
  });
}
