/** The dungeon of a guild: one boss after the other, whom all members wound together. */
import table from '../../../resource/config/game/guild_dungeon_data.json' with { type: 'json' };
import { FunOpenType } from '../../../src/core/role/FunOpenConst.ts';
import type { Answer } from '../../../src/net/schema/index.ts';
import { daySeconds, dayStart } from '../../../src/core/utils/serverDay.ts';
import { amount } from '../amount.ts';
import { sideOfUnit } from '../../battle/lineups.ts';
import { Random } from '../../battle/random.ts';
import type { Side } from '../../battle/sides.ts';
import { dayOf } from '../calendar.ts';
import { levelFor } from '../functions.ts';
import { type Guild, membersOf, raiseGuild, tellMembers } from './guilds.ts';
import { type Gain, gainOf } from '../items.ts';
import { sendEarned } from '../letters.ts';
import { isPerson, zoneOfPerson } from '../../people/people.ts';
import type { Role } from '../../role.ts';
import type { Zone } from '../../zone.ts';

/** What a member has done to a boss. */
interface Wound {
  /** His role's number. */
  id: number;
  hurt: number;
}

/** What members share there; the world keeps it once one of them has looked. */
export interface GuildDungeon {
  boss: number;
  /** By boss, those that have fallen in this round too. */
  wounds: Record<number, Wound[]>;
  /** How often the guild was inspired, and when that wears off, in seconds. */
  inspired: { count: number; end: number };
  /** When the first rally of a day was rung, and from when on the next may be; in seconds. */
  rallied: number;
  next_rally: number;
  /** Up to then the zone's people have fought, in seconds. */
  seen: number;
}

interface BossRow {
  id: number;
  unit_id: number;
  /** For each fight, and for each tenth of the boss's life. */
  hurt_award: string[];
  kill_award: string[];
  kill_guild_exp: number;
}

const bosses: Record<number, BossRow> = table[1];
const rankRewards = Object.values(table[2]);
const last = Object.keys(bosses).length;
export const bossIds = Object.keys(bosses).map(Number);

const lifeOf = (boss: number) => sideOfUnit(bosses[boss].unit_id).fighters[0].life!;
const woundsOf = ({ boss, wounds }: GuildDungeon) => wounds[boss] ??= [];
const lifeLeft = (dungeon: GuildDungeon) => lifeOf(dungeon.boss) - woundsOf(dungeon).reduce((sum, { hurt }) => sum + hurt, 0);

/** The boss as the next attacker meets it. */
export function bossOf(dungeon: GuildDungeon): Side {
  const side = sideOfUnit(bosses[dungeon.boss].unit_id);
  return { ...side, fighters: side.fighters.map(one => ({ ...one, hp: lifeLeft(dungeon) })) };
}

// ---- the zone's people

const leastLevel = levelFor(FunOpenType.SECT_SECRET_ZONE);
/** How often they fight on a day, and how much they do for what their heroes are worth. */
const [fightsADay, hurtPerPower] = [2, [7, 11]] as const;
/** What they did before that, nobody asks any more. */
const memory = 3 * daySeconds;

/** What they do between two moments, the first one first. */
function fightsBetween(from: number, to: number, members: readonly Readonly<Role>[]): (Wound & { time: number })[] {
  const mates = members.filter(one => isPerson(one) && one.lev >= leastLevel);
  const fights = [];
  for (let day = dayStart(from); day <= to; day += daySeconds) {
    for (const { rid: { dataNum: id }, fc } of mates) {
      const luck = new Random(id * 1009 + dayOf(day * 1000));
      for (let fight = 0; fight < fightsADay; fight++) {
        const time = day + Math.floor(luck.between(7, 23) * 3600);
        fights.push({ id, time, hurt: Math.round(fc * luck.between(...hurtPerPower)) });
      }
    }
  }
  return fights.filter(({ time }) => time > from && time <= to).toSorted((one, other) => one.time - other.time);
}

const isSameDay = (one: number, other: number) => dayStart(one) === dayStart(other);

/** They have fought while nobody looked; answers whether a boss has fallen by it. */
export function catchUp(guild: Guild, zoneId: number, zone: Zone): boolean {
  const { dungeon } = guild;
  const now = zone.seconds;
  if (!dungeon || dungeon.seen >= now) return false;
  const before = dungeon.boss;
  const fights = fightsBetween(Math.max(dungeon.seen, now - memory), now, membersOf(guild, zoneId, zone));
  dungeon.seen = now;
  // Whoever has followed a rally has no attempts left on that day.
  for (const { id, hurt, time } of fights) {
    if (time <= dungeon.rallied || !isSameDay(time, dungeon.rallied)) strike(guild, dungeon, id, hurt, zoneId, zone);
  }
  return dungeon.boss !== before;
}

/** The zone's people come at once, as far as they haven't fought today. */
export function rally(guild: Guild, dungeon: GuildDungeon, zoneId: number, zone: Zone): void {
  const now = zone.seconds;
  dungeon.next_rally = now + 2 * 3600;
  if (isSameDay(now, dungeon.rallied)) return;
  dungeon.rallied = now;
  const endOfToday = dayStart(now) + daySeconds - 1;
  for (const { id, hurt } of fightsBetween(now, endOfToday, membersOf(guild, zoneId, zone))) strike(guild, dungeon, id, hurt, zoneId, zone);
}

// ---- the boss

/** The dungeon of a guild as it is now. Who has grown before it was first opened begins with a stronger boss. */
export function dungeonOf(guild: Guild, zoneId: number, zone: Zone): GuildDungeon {
  guild.dungeon ??= {
    boss: Math.min(guild.lev, last), wounds: {}, inspired: { count: 0, end: 0 }, rallied: 0, next_rally: 0, seen: dayStart(zone.seconds),
  };
  catchUp(guild, zoneId, zone);
  return guild.dungeon;
}

/** Somebody does damage to the boss that stands. Answers what he gets if it falls: all others have their share at once. */
export function strike(guild: Guild, dungeon: GuildDungeon, id: number, damage: number, zoneId: number, zone: Zone): Gain[] {
  const left = lifeLeft(dungeon);
  const wounds = woundsOf(dungeon);
  const own = wounds.find(one => one.id === id) ?? wounds[wounds.push({ id, hurt: 0 }) - 1];
  own.hurt += Math.min(damage, left);
  return damage < left ? [] : fall(guild, dungeon, id, zoneId, zone);
}

const ranked = (wounds: readonly Wound[]) => wounds.toSorted((one, other) => other.hurt - one.hurt);

function fall(guild: Guild, dungeon: GuildDungeon, killer: number, zoneId: number, zone: Zone): Gain[] {
  const { boss } = dungeon;
  const { kill_award, kill_guild_exp } = bosses[boss];
  const gains = kill_award.map(gainOf);
  for (const [index, { id }] of ranked(woundsOf(dungeon)).entries()) {
    const band = rankRewards.find(({ dungeon_id, min, max }) => dungeon_id === boss && min <= index + 1 && index + 1 <= max);
    const share = band?.award.map(gainOf) ?? [];
    const rid = amount(id);
    if (id === killer) gains.push(...share);
    else if (zoneOfPerson(rid) === undefined && share.length) rewardAbsent(rid, share, zone);
  }
  // After the last one the first returns.
  if (boss === last) Object.assign(dungeon, { boss: 1, wounds: {} });
  else dungeon.boss++;
  raiseGuild(guild, kill_guild_exp, zoneId, zone);
  return gains;
}

function rewardAbsent(rid: Role['rid'], share: Gain[], zone: Zone) {
  const role = zone.store.find(rid);
  if (role) sendEarned(role, { title: '宗门秘境伤害奖励', text: '同门合力，妖首已伏。道友出力不少，特分得此份。', gains: share }, zone);
}

/** What a fight brings, won or lost: a part for coming, the rest by the damage. */
export function gainsOfFight(boss: number, damage: number): Gain[] {
  const [coming, ...spoils] = bosses[boss].hurt_award.map(gainOf);
  const tenths = damage / lifeOf(boss) * 10;
  return [coming, ...spoils.map(({ base_id, num }) => ({ base_id, num: Math.floor(num * tenths) })).filter(({ num }) => num)];
}

// ---- what members are told

const isFallen = ({ boss }: GuildDungeon, id: number) => id < boss;

export const describeBosses = (dungeon: GuildDungeon): Answer<18050> =>
  ({ cur_id: dungeon.boss, list: bossIds.map(id => ({ id, is_fin: Number(isFallen(dungeon, id)) })) });

export function describeBoss(dungeon: GuildDungeon, id: number, zoneId: number, zone: Zone): Answer<18051> {
  const people = new Map(zone.store.inhabitants(zoneId).map(one => [one.rid.dataNum, one]));
  const rank_list = ranked(dungeon.wounds[id] ?? []).flatMap(({ id: number, hurt }) => {
    const one = people.get(number);
    return one ? [{ role_id: one.rid, role_name: one.name, role_lev: one.lev, role_vip: one.vip_lev, role_looks: one.looks, total_hurt: amount(hurt) }] : [];
  });
  const hp = isFallen(dungeon, id) ? 0 : lifeLeft(dungeon);
  return { id, is_fin: Number(isFallen(dungeon, id)), hp: amount(hp), hp_max: amount(lifeOf(id)), rank_list };
}

/** Who looks at the boss sees how it is now. */
export function tellBosses(guild: Guild, dungeon: GuildDungeon, zoneId: number, zone: Zone): void {
  tellMembers(guild, zoneId, zone, 18050, describeBosses(dungeon));
}
