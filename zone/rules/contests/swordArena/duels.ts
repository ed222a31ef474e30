/** Duels in the sword arena: whom a player may challenge, how it ends, and who comes for him. */
import table from '../../../../resource/config/game/kf_arena_data.json' with { type: 'json' };
import { embattleType } from '../../../../src/core/lists/EmbattleConst.ts';
import { ERoundFightType } from '../../../../src/core/lists/FightConst.ts';
import { int64 } from '../../../../src/net/int64.ts';
import type { Answer } from '../../../../src/net/schema/index.ts';
import { fightOnRecord } from '../../../battle/battle.ts';
import { sideOf } from '../../../battle/lineups.ts';
import { Random } from '../../../battle/random.ts';
import type { Message } from '../../../desk.ts';
import { isPerson, zoneOfPerson } from '../../../people/people.ts';
import type { Role } from '../../../role.ts';
import type { Zone } from '../../../zone.ts';
import { isAttackDue } from '../attacks.ts';
import { beats } from '../trialBouts.ts';
import { type Gain, gainOf } from '../../items.ts';
import { remind } from '../../reminders.ts';
import { fighterOf, isOn, rankOf, standings, swap, takePlace } from './standings.ts';

const mostRounds = 20;
/** So many rivals are offered, of those who stand so near before a player. */
const [offered, near] = [5, 10];
/** What a duel brings who wins, and who loses. */
const spoils: readonly Gain[][] = [['sword_door_score,20'], ['sword_door_score,10']].map(gains => gains.map(gainOf));
/** The kind of reminder that leads there. */
const ofAttacks = 3;

const { kf_arena_count, kf_arena_buy_count } = table.primary;

export const challengesLeft = ({ sword_arena: { used, bought } }: Readonly<Role>): number => kf_arena_count.val + bought - used;
export const purchasesLeft = ({ sword_arena: { bought } }: Readonly<Role>): number => kf_arena_buy_count.val - bought;
/** What the next one costs. */
export const priceOf = ({ sword_arena: { bought } }: Readonly<Role>): number =>
  Object.values(table.buy).find(({ min_count, max_count }) => min_count <= bought + 1 && bought + 1 <= max_count)!.gold;

// ---- the offer

/** Whom a player may challenge: who stands close before him, the best first. */
function thoseBefore(role: Readonly<Role>, zone: Zone): number[] {
  const rank = rankOf(role, zone);
  return standings(zone).ranks.slice(Math.max(0, rank - 1 - near), Math.max(0, rank - 1));
}

export const rivalBy = (id: int64, role: Readonly<Role>, zone: Zone): Role | undefined =>
  thoseBefore(role, zone).includes(id.dataNum) ? zone.store.find(id) : undefined;

/** Somebody of these whom a player's heroes would beat. */
function beatenOf(numbers: readonly number[], role: Readonly<Role>, zone: Zone): number | undefined {
  const own = sideOf(role);
  return numbers.find(number => {
    const rival = fighterOf(number, zone);
    return rival && beats(own, sideOf(rival, embattleType.swdDf), { type: ERoundFightType.swd, rounds: mostRounds });
  });
}

/**
 * The zones' people duel each other too. Where all who stand before a player are beyond him, one of those close behind whom he can beat has
 * meanwhile taken the place next before him.
 */
function letOnePass(role: Readonly<Role>, zone: Zone): number | undefined {
  const rank = rankOf(role, zone);
  const isOfPeople = (number: number) => zoneOfPerson(new int64(0, number)) !== undefined;
  const next = thoseBefore(role, zone).findLast(isOfPeople);
  const passing = next && beatenOf(standings(zone).ranks.slice(rank, rank + 2 * near).filter(isOfPeople), role, zone);
  if (passing) swap(passing, next, zone);
  return passing;
}

/** Draws others whom a player may challenge: he can beat one of them at least. */
export function drawOffer(role: Role, zone: Zone): void {
  const drawn = new Random(Math.floor(Math.random() * 2 ** 31)).shuffled(thoseBefore(role, zone));
  const beaten = beatenOf(drawn, role, zone) ?? letOnePass(role, zone);
  const others = drawn.filter(number => number !== beaten && thoseBefore(role, zone).includes(number));
  role.sword_arena.offer = [...beaten ? [beaten] : [], ...others].slice(0, offered);
}

/** Some of them, the best first; others as soon as one of these has gone. */
export function rivalsOf(role: Role, zone: Zone): Readonly<Role>[] {
  const before = thoseBefore(role, zone);
  const { offer } = role.sword_arena;
  if (!offer.length || !offer.every(number => before.includes(number))) drawOffer(role, zone);
  return before.filter(number => role.sword_arena.offer.includes(number)).flatMap(number => fighterOf(number, zone) ?? []);
}

// ---- battles

/** The attacker's main line-up against the other's defence; both find a record of it. */
function fight(attacker: Role, defender: Role, zone: Zone): { isWon: boolean; outcome: Answer<14219>; report: Message } {
  const fighters = [attacker, defender].map(one => ({ rank: rankOf(one, zone) }));
  const sides = [sideOf(attacker), sideOf(defender, embattleType.swdDf)] as const;
  const { isWon, report } = fightOnRecord({ type: ERoundFightType.swd, sides: [...sides], rounds: mostRounds }, zone, { fighters });
  const gained = isWon ? takePlace(attacker, defender, zone) : 0;
  const outcome = {
    res: 1, msg: '', award: [],
    s_name: attacker.name, s_role_id: attacker.rid, s_lev: attacker.lev, s_looks: attacker.looks, s_rank: rankOf(attacker, zone), s_rank_change: gained,
    t_name: defender.name, t_role_id: defender.rid, t_lev: defender.lev, t_looks: defender.looks, t_rank: rankOf(defender, zone), t_rank_change: 0 - gained,
  };
  return { isWon, outcome, report };
}

function attack(attacker: Role, defender: Role, zone: Zone): ReturnType<typeof fight> {
  const fought = fight(attacker, defender, zone);
  defender.sword_arena.isUnread = true;
  if (!isPerson(defender)) remind(defender, ofAttacks, `${attacker.name}在诸天论道挑战了你`);
  return fought;
}

function count(role: Role, challenges: number) {
  role.sword_arena.used += challenges;
  role.sword_arena.duels += challenges;
}

/** A player challenges somebody, and gets another offer then. */
export function challenge(role: Role, rival: Role, zone: Zone): { outcome: Answer<14219>; report: Message } {
  const { isWon, outcome, report } = attack(role, rival, zone);
  if (!isWon) role.defeats++;
  count(role, 1);
  drawOffer(role, zone);
  const award = spoils[isWon ? 0 : 1];
  role.gain(award);
  return { outcome: { ...outcome, award }, report };
}

/** All challenges that are left count as won, but bring no better rank; answers what they are worth. */
export function sweep(role: Role): Gain[] {
  const challenges = challengesLeft(role);
  count(role, challenges);
  return spoils[0].map(({ base_id, num }) => ({ base_id, num: num * challenges }));
}

/** Now and then one of the zones' people who stand behind a player attacks him; answers whether that has happened now. */
export function awaitAttack(role: Role, zone: Zone): boolean {
  if (!isOn(zone) || !isAttackDue(role.sword_arena, role.sword_arena.duels > 0, zone)) return false;
  const rank = rankOf(role, zone);
  const behind = standings(zone).ranks.slice(rank, rank + near).flatMap(number => fighterOf(number, zone) ?? []).filter(isPerson);
  if (!behind.length) return false;
  attack(zone.store.find(behind[Math.floor(Math.random() * behind.length)].rid)!, role, zone);
  return true;
}
