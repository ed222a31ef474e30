import { ERoundFightType } from '../../../src/core/lists/FightConst.ts';
import { EType } from '../../../src/features/goals/tasks/AcvConst.ts';
import type { int64 } from '../../../src/net/int64.ts';
import type { Answer } from '../../../src/net/schema/index.ts';
import { FRIENE_MAX_ENEMY, friendRelationType, GET_VIGOR_MAX_NUM } from '../../../src/features/social/friends/FriendConst.ts';
import { fightOnRecord } from '../../battle/battle.ts';
import { sideOf } from '../../battle/lineups.ts';
import { Random } from '../../battle/random.ts';
import { did } from '../../rules/deeds.ts';
import { answer, type Desk, type Feature, type Message, push, refuse } from '../../desk.ts';
import {
  applicationTo, befriend, block, describeRelation, friendsOf, hearPeople, isFull, names, nearestTo, part, sendPresent, welcome,
} from '../../people/friends.ts';
import { isHere, listed } from '../../people/listed.ts';
import { isPerson } from '../../people/people.ts';
import { isBlocked, isFriend } from '../../people/relations.ts';
import type { Role } from '../../role.ts';
import type { Zone } from '../../zone.ts';

/** Numbers in the table of error codes. */
const errors = {
  unknown: 11800001, full: 11800002, otherFull: 11800003, friends: 11800004, outdated: 11800005, blocked: 11800006, blackFull: 11800007,
  given: 11800008, nothing: 11800009, enough: 11800010,
};
/** A present is worth so many friendship points. */
const worth = 6;
/** So many players are suggested, out of so many who have come about as far. */
const [suggested, considered] = [8, 24];

const done = 1;

/** Somebody else of the same zone. */
function findOther(role: Readonly<Role>, id: int64, zone: Zone): Role | undefined {
  const other = zone.store.find(id);
  return other && other !== role && other.zone_id === role.zone_id ? other : undefined;
}

function listRelations(role: Readonly<Role>, zone: Zone): Answer<11801> {
  const people = new Map(zone.store.inhabitants(role.zone_id).map(one => [one.rid.dataNum, one]));
  const { given, taken } = role.friendship;
  return {
    list: role.relations.flatMap(({ id, type }) => {
      const other = people.get(id.dataNum);
      return other ? [describeRelation(role, other, type, zone)] : [];
    }),
    energy_give_count: given.length, energy_accept_count: taken.length,
  };
}

function listApplicants(role: Readonly<Role>, zone: Zone): Answer<11811> {
  return { friend_request: role.friendship.applicants.flatMap(({ id }) => {
    const other = zone.store.inhabitants(role.zone_id).find(one => one.rid.isEqual(id));
    return other ? [listed(other, zone)] : [];
  }) };
}

/** Why somebody can't be asked to be a friend; who has blocked the player keeps that to himself. */
function obstacleTo(role: Readonly<Role>, other: Readonly<Role> | undefined): number | undefined {
  if (!other) return errors.unknown;
  if (isFriend(role, other.rid)) return errors.friends;
  if (isBlocked(role, other.rid)) return errors.blocked;
  return isFull(role) ? errors.full : undefined;
}

function apply(role: Role, other: Role, zone: Zone) {
  const { friendship } = role;
  if (names(friendship.applicants, other.rid) && !isFull(other)) return befriend(role, other, zone);
  if (isPerson(other)) {
    if (!names(friendship.applied, other.rid)) friendship.applied.push(applicationTo(other.rid, zone));
  } else if (!isBlocked(other, role.rid) && !names(other.friendship.applicants, role.rid)) {
    other.friendship.applicants.unshift({ id: role.rid, due: 0 });
    zone.store.touch(other);
    push(other, 11809, listed(role, zone));
  }
}

function accept(role: Role, id: int64, zone: Zone): Message[] {
  const other = findOther(role, id, zone);
  const fault = !other ? errors.unknown : isFull(role) ? errors.full : isFull(other) ? errors.otherFull : undefined;
  if (fault) return [answer(11899, { code: fault })];
  befriend(role, other!, zone);
  return [];
}

const desk = {
  11801: (role, _, zone) => listRelations(role, zone),
  11804: (role, { id }, zone) => {
    const other = findOther(role, id, zone);
    const code = obstacleTo(role, other);
    if (code) return { res: 0, code, id };
    apply(role, other!, zone);
    return { res: done, code: 0, id };
  },
  11805: (role, { flag, id }, zone) => {
    const { friendship } = role;
    const isKnown = names(friendship.applicants, id);
    // Who can't be accepted now goes on waiting.
    if (!flag) friendship.applicants = friendship.applicants.filter(one => !one.id.isEqual(id));
    const faults = flag ? isKnown ? accept(role, id, zone) : [answer(11899, { code: errors.outdated })] : [];
    return [...faults, answer(11805, {})];
  },
  11806: (role, { id }, zone) => {
    const other = findOther(role, id, zone);
    const isMany = role.relations.filter(({ type }) => type === friendRelationType.black).length >= FRIENE_MAX_ENEMY;
    if (!other || isMany) return [answer(11899, { code: other ? errors.blackFull : errors.unknown }), answer(11806, { flag: 0 })];
    if (!isBlocked(role, id)) block(role, other, zone);
    return { flag: done };
  },
  11807: (role, { id }, zone) => {
    const other = findOther(role, id, zone);
    if (!other || !names(role.relations, id)) return { flag: 0, msg: '你们已没有往来' };
    part(role, other, zone);
    return { flag: done, msg: '' };
  },
  11808: (role, { name }, zone) => {
    const found = zone.store.inhabitants(role.zone_id).find(one => one !== role && one.name === name.trim());
    return found ? listed(found, zone) : refuse(11899, errors.unknown);
  },
  11810: (role, { type }, zone) => {
    const { applied } = role.friendship;
    const strangers = nearestTo(role, zone).filter(({ rid }) => !names(role.relations, rid) && !names(applied, rid)).slice(0, considered);
    const chosen = new Random(Math.floor(Math.random() * 2 ** 31)).some(strangers, suggested);
    return { type, attrs: chosen.toSorted((one, other) => Number(isHere(other, zone)) - Number(isHere(one, zone))).map(one => listed(one, zone)) };
  },
  11811: (role, _, zone) => listApplicants(role, zone),
  11812: (role, { ids }, zone) => {
    const { given } = role.friendship;
    const friends = friendsOf(role).filter(({ id }) => names(ids, id) && !given.includes(id.dataNum));
    if (!friends.length) return { res: 0, code: errors.given, ids: [], energy_give_count: given.length };
    for (const { id } of friends) {
      given.push(id.dataNum);
      const other = zone.store.find(id);
      if (other && !isPerson(other)) sendPresent(role, other, zone);
    }
    did(role, EType.frnGf, friends.length);
    return { res: done, code: 0, ids: friends.map(({ id }) => ({ id })), energy_give_count: given.length };
  },
  11813: (role, { ids }) => {
    const { friendship } = role;
    const room = GET_VIGOR_MAX_NUM - friendship.taken.length;
    const waiting = friendsOf(role).filter(({ id }) => names(ids, id) && friendship.waiting.includes(id.dataNum));
    const friends = waiting.slice(0, Math.max(0, room));
    if (!friends.length) return { res: 0, code: waiting.length ? errors.enough : errors.nothing, ids: [], energy_accept_count: friendship.taken.length };
    const numbers = friends.map(({ id }) => id.dataNum);
    friendship.waiting = friendship.waiting.filter(id => !numbers.includes(id));
    friendship.taken.push(...numbers);
    role.energy += worth * friends.length;
    return { res: done, code: 0, ids: friends.map(({ id }) => ({ id })), energy_accept_count: friendship.taken.length };
  },
  /** A duel, which costs and brings nothing. */
  14030: (role, { id }, zone) => {
    const other = zone.store.find(id);
    if (!other || other === role) refuse(14030, '该道友已云游他方');
    const { record_id, report } = fightOnRecord({ type: ERoundFightType.challenge, sides: [sideOf(role), sideOf(other)] }, zone);
    return [answer(14030, { res: done, msg: '', record_id }), report];
  },
} satisfies Desk;

/** Friends, who wants to be one, and the black list. */
export const friends = {
  desk,
  missed: (role, zone) => [answer(11801, listRelations(role, zone)), answer(11811, listApplicants(role, zone))],
  newDay(role, zone) {
    Object.assign(role.friendship, { given: [], sent: [], taken: [] });
    if (!role.friendship.is_met) welcome(role, zone);
    push(role, 11801, listRelations(role, zone));
  },
  beat: hearPeople,
} satisfies Feature;
