/** How friendships begin and end, and the presents that friends send each other every day. */
import { FRIEND_MAX_NUM, friendRelationType, friendType } from '../../src/features/social/friends/FriendConst.ts';
import type { int64 } from '../../src/net/int64.ts';
import type { FriendInfo } from '../../src/net/schema/social/friends.ts';
import { daySeconds, dayStart } from '../../src/core/utils/serverDay.ts';
import { Random } from '../battle/random.ts';
import { push } from '../desk.ts';
import type { Role } from '../role.ts';
import type { Application } from '../roles/social/friends.ts';
import type { Relation } from '../roles/social/relations.ts';
import { forgetTalk } from '../rules/social/talk/private.ts';
import type { Zone } from '../zone.ts';
import { call, listed } from './listed.ts';
import { isPerson, zoneOfPerson } from './people.ts';

const { friend, black } = friendRelationType;

const isNot = (id: int64) => (one: { id: int64 }) => !one.id.isEqual(id);
export const names = (list: readonly { id: int64 }[], id: int64): boolean => list.some(one => one.id.isEqual(id));

export const friendsOf = ({ relations }: Readonly<Role>): Relation[] => relations.filter(({ type }) => type === friend);
export const isFull = (role: Readonly<Role>): boolean => friendsOf(role).length >= FRIEND_MAX_NUM;

// ---- what clients hear

/** A present can wait, or be taken already. */
const [none, taken, waits] = [0, 1, 2];

export function describeRelation({ friendship }: Readonly<Role>, other: Readonly<Role>, type: number, zone: Zone): FriendInfo {
  const id = other.rid.dataNum;
  const accepted = friendship.waiting.includes(id) ? waits : friendship.taken.includes(id) ? taken : none;
  return { ...listed(other, zone), type, intimacy: 0, energy_give_status: Number(friendship.given.includes(id)), energy_accept_status: accepted };
}

function tell(role: Role, other: Readonly<Role>, change: number, zone: Zone) {
  push(role, 11802, { type: change, attrs: [describeRelation(role, other, friend, zone)] });
}

// ---- friendships

function forgetApplications(role: Role, id: int64) {
  const { friendship } = role;
  friendship.applicants = friendship.applicants.filter(isNot(id));
  friendship.applied = friendship.applied.filter(isNot(id));
}

/** From now on both are friends; neither may have too many. */
export function befriend(one: Role, other: Role, zone: Zone): void {
  for (const [role, friendOfHis] of [[one, other], [other, one]]) {
    forgetApplications(role, friendOfHis.rid);
    role.relations = [...role.relations.filter(isNot(friendOfHis.rid)), { id: friendOfHis.rid, type: friend }];
    zone.store.touch(role);
  }
  for (const [role, friendOfHis] of [[one, other], [other, one]]) {
    if (isPerson(friendOfHis)) {
      call(friendOfHis, zone);
      sendPresent(friendOfHis, role, zone);
    }
    tell(role, friendOfHis, friendType.add, zone);
  }
}

/** Ends whatever there is between two, but for what the other one holds against him. */
export function part(role: Role, other: Role, zone: Zone): void {
  const wereFriends = names(friendsOf(role), other.rid);
  role.relations = role.relations.filter(isNot(other.rid));
  if (!wereFriends) return;
  other.relations = other.relations.filter(isNot(role.rid));
  forgetTalk(role, other.rid);
  forgetTalk(other, role.rid);
  role.friendship.waiting = role.friendship.waiting.filter(id => id !== other.rid.dataNum);
  other.friendship.waiting = other.friendship.waiting.filter(id => id !== role.rid.dataNum);
  zone.store.touch(other);
  tell(role, other, friendType.delete, zone);
  tell(other, role, friendType.delete, zone);
}

/** The client deletes its talk with him when it hears that he is gone, whatever he was before. */
export function block(role: Role, other: Role, zone: Zone): void {
  const wereFriends = names(friendsOf(role), other.rid);
  part(role, other, zone);
  if (!wereFriends) tell(role, other, friendType.delete, zone);
  forgetApplications(role, other.rid);
  forgetApplications(other, role.rid);
  role.relations.push({ id: other.rid, type: black });
}

// ---- presents

/** It waits until it is taken. Players keep to one a day by themselves: for who hasn't come in today, `sent` still tells of yesterday. */
export function sendPresent(from: Readonly<Role>, to: Role, zone: Zone): void {
  const id = from.rid.dataNum;
  const { sent, waiting } = to.friendship;
  if (isPerson(from) && sent.includes(id)) return;
  sent.push(id);
  if (!waiting.includes(id)) waiting.push(id);
  zone.store.touch(to);
  push(to, 11814, { id: from.rid });
}

/** An invented friend sends his in the first half of the day. */
const sendsAt = (id: int64, now: number) => dayStart(now) + new Random(id.dataNum + dayStart(now)).between(0, daySeconds / 2);

// ---- what the zone's people do

/** So long they think about it, in seconds. */
const [shortest, longest] = [15, 50];

export const applicationTo = (id: int64, zone: Zone): Application =>
  ({ id, due: zone.seconds + Math.round(new Random(id.dataNum + zone.seconds).between(shortest, longest)) });

/** They send their presents, and agree to be friends. */
export function hearPeople(role: Role, zone: Zone): void {
  const { friendship } = role;
  for (const { id } of friendsOf(role)) {
    if (zoneOfPerson(id) === undefined || friendship.sent.includes(id.dataNum) || sendsAt(id, zone.seconds) > zone.seconds) continue;
    sendPresent(zone.store.find(id)!, role, zone);
  }
  for (const { id, due } of friendship.applied) {
    if (zoneOfPerson(id) === undefined || due > zone.seconds) continue;
    const person = zone.store.find(id)!;
    if (isFull(role) || isFull(person)) forgetApplications(role, id);
    else befriend(role, person, zone);
    zone.store.touch(role);
  }
}

/** Those of a zone who have come about as far as a player, the nearest first. */
export const nearestTo = (role: Readonly<Role>, zone: Zone): Readonly<Role>[] => zone.store.inhabitants(role.zone_id).filter(one => one !== role)
  .toSorted((one, other) => Math.abs(one.lev - role.lev) - Math.abs(other.lev - role.lev) || one.rid.dataNum - other.rid.dataNum);

/** Two of his neighbours want to know a newcomer. */
export function welcome(role: Role, zone: Zone): void {
  const neighbours = nearestTo(role, zone).filter(isPerson).slice(0, 12).filter(one => !names(role.relations, one.rid));
  role.friendship.is_met = true;
  role.friendship.applicants.push(...new Random(role.rid.dataNum).some(neighbours, 2).map(({ rid: id }) => ({ id, due: 0 })));
}
