/** What is said between two players. */
import type { int64 } from '../../../../src/net/int64.ts';
import type { Answer } from '../../../../src/net/schema/index.ts';
import { answer, type Message, present, push } from '../../../desk.ts';
import { listed } from '../../../people/listed.ts';
import { isBlocked } from '../../../people/relations.ts';
import { remind } from '../../reminders.ts';
import type { Role } from '../../../role.ts';
import type { PrivateLine } from '../../../roles/social/chat.ts';
import { Told } from '../../../server/told.ts';
import type { Zone } from '../../../zone.ts';

/** A role keeps so many lines of all its talks. */
const mostLines = 200;
/** The kind of the city's reminder. */
const reminder = 1;

function tell({ from, to, msg }: PrivateLine, zone: Zone): Answer<10402> | undefined {
  const [speaker, receiver] = [from, to].map(id => zone.store.find(id));
  if (!speaker || !receiver) return undefined;
  return { ...listed(speaker, zone), t_id: to, t_platform: receiver.reg_pf, t_zone_id: receiver.zone_id, msg };
}

/** What a client heard by itself first, since it came in: it asks for what was said before. */
const firstHeard = new Told<PrivateLine>();

/** Both hear it, or it waits for who isn't there. */
export function whisper(speaker: Role, receiver: Role, msg: string, zone: Zone): void {
  const line: PrivateLine = { from: speaker.rid, to: receiver.rid, msg, time: zone.seconds };
  const isThere = present.has(receiver);
  speaker.talks = [...speaker.talks, line].slice(-mostLines);
  receiver.talks = [...receiver.talks, isThere ? line : { ...line, isWaiting: true }].slice(-mostLines);
  for (const one of [speaker, receiver]) {
    zone.store.touch(one);
    push(one, 10402, tell(line, zone)!);
    if (!firstHeard.get(one)) firstHeard.set(one, line);
  }
  if (!isThere) remind(receiver, reminder, `${speaker.name}给你传音了`);
}

const isBetween = (one: PrivateLine, id: int64) => one.from.isEqual(id) || one.to.isEqual(id);

/** One side deletes a talk; the other keeps his own. */
export function forgetTalk(role: Role, id: int64): void {
  role.talks = role.talks.filter(one => !isBetween(one, id));
}

function takeWaiting(role: Role): PrivateLine[] {
  const lines = role.talks;
  role.talks = lines.map(line => line.isWaiting ? { ...line, isWaiting: false } : line);
  return lines;
}

/** All talks of a player who comes in, but for those with whom he has blocked. */
export function talksOf(role: Role, zone: Zone): Answer<10413>['arr2'] {
  const lines = takeWaiting(role);
  const place = lines.indexOf(firstHeard.get(role)!);
  const before = place < 0 ? lines : lines.slice(0, place);
  return before.filter(({ from }) => !isBlocked(role, from)).flatMap(line => {
    const record = tell(line, zone);
    return record ? { ...record, sendtime: line.time, is_offline: Number(!!line.isWaiting) } : [];
  });
}

/** What somebody has said to him while his line had dropped. */
export const missedTalks = (role: Role, zone: Zone): Message[] =>
  takeWaiting(role).filter(one => one.isWaiting).flatMap(line => tell(line, zone) ?? []).map(record => answer(10402, record));
