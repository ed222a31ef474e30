/** Who may be challenged in the arena, and how battles there end. */
import table from '../../../../resource/config/game/arena_data.json' with { type: 'json' };
import { embattleType } from '../../../../src/core/lists/EmbattleConst.ts';
import { ERoundFightType } from '../../../../src/core/lists/FightConst.ts';
import type { Answer } from '../../../../src/net/schema/index.ts';
import { fightOnRecord } from '../../../battle/battle.ts';
import { scaled, sideOf } from '../../../battle/lineups.ts';
import { Random } from '../../../battle/random.ts';
import type { Side } from '../../../battle/sides.ts';
import type { Message } from '../../../desk.ts';
import { teamOf } from '../../battles/lineups.ts';
import { isAttackDue } from '../attacks.ts';
import { beats } from '../trialBouts.ts';
import { type Gain, gainOf } from '../../items.ts';
import { placeAmongPeople } from '../../../people/people.ts';
import { remind } from '../../reminders.ts';
import type { Role } from '../../../role.ts';
import type { Zone } from '../../../zone.ts';
import { type Contender, ladderAround, pointsOf, rankOf, renew } from './ladder.ts';

const [mostRounds, mostRecords] = [20, 20];

/** Rivals are as strong as a player, or nearly: they have so much of his power. Others are offered only if such are missing. */
const [least, most] = [0.85, 1.1];
const offered = 3;
/** So many of an offer are people who lose to the player's heroes in trial bouts. */
const beatable = 2;
/** Among so many neighbours on the ladder are whom he may challenge, and who attacks him. */
const neighbours = 12;

/** The kind of reminder that leads to the arena. */
const ofAttacks = 4;

/** Whoever is challenged in a player's first battles goes easy on him: with so much of his attributes. */
const [easyChallenges, restraint] = [3, 0.65];

/** What a challenge brings who wins, and who loses. */
const spoils: readonly Gain[][] = [['prestige,40', 'coin,2000'], ['prestige,20']].map(gains => gains.map(gainOf));

/** How often one challenges for free on a day. */
const freeChallenges = table.arena_base[6].val;
export const freeLeft = ({ arena }: Readonly<Role>): number => Math.max(0, freeChallenges - arena.free);

// ---- the offer

/** The nearest by a measure, and all who are as near as the last of them. */
function nearest(contenders: Contender[], count: number, distance: (one: Contender) => number): Contender[] {
  const sorted = contenders.map(one => ({ one, far: distance(one) })).toSorted((first, second) => first.far - second.far);
  return sorted.filter(({ far }) => far <= sorted[Math.min(count, sorted.length) - 1].far).map(({ one }) => one);
}

/** The first few of them who lose to a player's heroes. */
function firstBeaten(own: Side, contenders: Contender[]): Contender[] {
  const beaten: Contender[] = [];
  for (const one of contenders) {
    if (beaten.length === beatable) break;
    if (beats(own, sideOf(one.one, embattleType.arena), { type: ERoundFightType.arena, rounds: mostRounds })) beaten.push(one);
  }
  return beaten;
}

/** Draws others whom somebody may challenge, of his power and near him on the ladder; the weakest stands first, at the left. */
export function drawOffer(role: Role, zone: Zone): void {
  const own = pointsOf(role, zone);
  const others = ladderAround(role, zone).filter(({ one }) => one !== role);
  const equals = nearest(others, offered, ({ one }) => Math.max(0, least - one.fc / role.fc, one.fc / role.fc - most));
  const near = new Random(Math.random() * 2 ** 31).shuffled(nearest(equals, neighbours, ({ point }) => Math.abs(point - own)));
  const weaker = others.filter(({ one }) => one.fc < least * role.fc).toSorted((first, second) => second.one.fc - first.one.fc);
  const drawn = [...new Set([...firstBeaten(sideOf(role, embattleType.arena), [...near, ...weaker]), ...near])].slice(0, offered);
  role.arena.offer = drawn.map(({ one }) => one).toSorted((first, second) => first.fc - second.fc).map(({ rid }) => rid);
}

/** Who stands at a place of somebody's offer, from 1. */
export function rivalAt({ arena }: Readonly<Role>, order: number, zone: Zone): Role | undefined {
  const id = arena.offer[order - 1];
  return id && zone.store.find(id);
}

export function listRivals(role: Role, zone: Zone): Answer<14204>['enemy_list'] {
  if (!role.arena.offer.length) drawOffer(role, zone);
  return role.arena.offer.flatMap((id, index) => {
    const rival = zone.store.find(id);
    if (!rival) return [];
    const { name, lev, looks } = rival;
    return { order: index + 1, id, name, point: pointsOf(rival, zone), fc: teamOf(rival, embattleType.arena).fc, lev, looks };
  });
}

// ---- battles

/** Who beats a better one rises the faster. */
const gainedFrom = (own: number, other: number) => Math.max(10, Math.min(50, Math.round(25 + (other - own) / 20)));

/** One attacks the other: it moves their points, and both keep a record of it. */
function attack(attacker: Role, defender: Role, zone: Zone, isEasy = false): { isWon: boolean; outcome: Answer<14206>; report: Message } {
  for (const one of [attacker, defender]) renew(one, zone);
  const [own, other] = [attacker, defender].map(one => sideOf(one, embattleType.arena));
  const fighters = [attacker, defender].map(one => ({ rank: rankOf(one, zone) }));
  const { isWon, record_id, report } = fightOnRecord({
    type: ERoundFightType.arena, sides: [own, isEasy ? scaled(other, restraint) : other], rounds: mostRounds,
  }, zone, { fighters });
  const gained = isWon ? gainedFrom(attacker.arena.point, defender.arena.point) : 0;
  const lost = Math.min(defender.arena.point, Math.round(gained / 2));
  attacker.arena.point += gained;
  defender.arena.point -= lost;
  const sides = {
    s_name: attacker.name, s_role_id: attacker.rid, s_lev: attacker.lev, s_looks: attacker.looks,
    s_point: attacker.arena.point, s_point_change: gained,
    t_name: defender.name, t_role_id: defender.rid, t_lev: defender.lev, t_looks: defender.looks,
    t_point: defender.arena.point, t_point_change: 0 - lost,
  };
  const note = ({ arena }: Role, result: number) => {
    arena.log = [{ record_id, time: zone.seconds, result, ...sides }, ...arena.log].slice(0, mostRecords);
  };
  note(attacker, isWon ? 1 : 2);
  note(defender, isWon ? 4 : 3);
  defender.arena.isUnread = true;
  remind(defender, ofAttacks, `${attacker.name}向你发起了挑战`);
  return { isWon, outcome: { ...sides, award: [] }, report };
}

/** A player challenges somebody of his offer, and gets another one then. */
export function challenge(role: Role, rival: Role, zone: Zone): { outcome: Answer<14206>; report: Message } {
  const { isWon, outcome, report } = attack(role, rival, zone, role.arena.ever < easyChallenges);
  if (!isWon) role.defeats++;
  role.arena.total++;
  role.arena.ever++;
  drawOffer(role, zone);
  const award = spoils[isWon ? 0 : 1];
  role.gain(award);
  return { outcome: { ...outcome, award }, report };
}

/** Somebody who stands near a player attacks him. */
export function sufferAttack(role: Role, zone: Zone): void {
  const own = pointsOf(role, zone);
  const people = ladderAround(role, zone).filter(({ one }) => placeAmongPeople(one.rid));
  const near = nearest(people, neighbours, ({ point }) => Math.abs(point - own));
  attack(zone.store.find(near[Math.floor(Math.random() * near.length)].one.rid)!, role, zone);
}

/** Now and then that happens to whoever challenges others himself; answers whether it has happened now. */
export function awaitAttack(role: Role, zone: Zone): boolean {
  const isDue = isAttackDue(role.arena, role.arena.ever > 0, zone);
  if (isDue) sufferAttack(role, zone);
  return isDue;
}
