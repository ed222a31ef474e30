/** Red envelopes; the world keeps those of the day. */
import table from '../../../../resource/config/game/hongbao_data.json' with { type: 'json' };
import { daySeconds, dayStart } from '../../../../src/core/utils/serverDay.ts';
import { Random } from '../../../battle/random.ts';
import { isPerson, zoneOfPerson } from '../../../people/people.ts';
import { amount } from '../../amount.ts';
import type { Role } from '../../../role.ts';
import type { Zone } from '../../../zone.ts';

/** Who had a share, by his number. */
interface Share {
  who: number;
  gold: number;
  /** In seconds. */
  time: number;
}

export interface Envelope {
  id: number;
  kind: number;
  /** The sender's number. */
  sender: number;
  mark: string;
  /** What is left, share by share; and who has had one. */
  left: number[];
  taken: Share[];
  /** When it was handed out, in seconds. */
  time: number;
}

export const kinds: Record<number, { item_type: number; gold: number; shares: number } | undefined> = table.envelope;

/** By luck; each holds something. */
function divide(gold: number, shares: number, random: Random): number[] {
  const weights = Array.from({ length: shares }, () => random.between(0.3, 1.7));
  const sum = weights.reduce((all, one) => all + one, 0);
  const parts = weights.map(weight => Math.max(1, Math.floor(gold * weight / sum)));
  parts[0] += gold - parts.reduce((all, one) => all + one, 0);
  return parts;
}

export function handOut(sender: Readonly<Role>, itemId: number, mark: string, zone: Zone, time = zone.seconds): void {
  const { world } = zone.store;
  const { item_type: kind, gold, shares } = kinds[itemId]!;
  const who = sender.rid.dataNum;
  const left = divide(gold, shares, new Random(who * 977 + time));
  envelopesFor(sender, zone).push({ id: ++world.last_envelope, kind, sender: who, mark, left, taken: [], time });
  zone.store.touch(world);
}

/** Those of the day. */
export function envelopesFor({ zone_id }: Readonly<Role>, { store, seconds }: Zone): Envelope[] {
  const today = (store.world.envelopes[zone_id] ?? []).filter(({ time, sender }) => time >= dayStart(seconds) && store.look(amount(sender)));
  return store.world.envelopes[zone_id] = today;
}

export const senderOf = ({ sender }: Envelope, zone: Zone): Readonly<Role> => zone.store.look(amount(sender))!;

/** The shares that were taken, and by whom. */
export const sharesOf = ({ taken }: Envelope, zone: Zone): (Share & { role: Readonly<Role> })[] => taken.flatMap(share => {
  const role = zone.store.look(amount(share.who));
  return role ? { ...share, role } : [];
});

export const hasShare = ({ taken }: Envelope, { rid }: Readonly<Role>): boolean => taken.some(({ who }) => who === rid.dataNum);

export function takeShare(envelope: Envelope, { rid }: Readonly<Role>, time: number): number {
  const gold = envelope.left.pop()!;
  envelope.taken.push({ who: rid.dataNum, gold, time });
  return gold;
}

// ---- what the zone's people do

/** They hand out small ones at noon, in the afternoon and in the evening, each at some moment between these shares of the day. */
const times = [[.45, .55], [.65, .75], [.8, .88]];
const small = 2700010;
const marks = ['恭喜发财，大吉大利', '道友们同喜', '见者有份，手快先得', '今日渡劫成功，与诸位同乐', '沾沾喜气', '祝各位早日飞升'];
/** One of them takes a share every so many seconds; some are always left to players. */
const [pause, mostTaken] = [900, 6];

const isOfPeople = (who: number) => zoneOfPerson(amount(who)) !== undefined;

/** Whatever is due by now; answers whether there is a new envelope. */
export function bringPresents(role: Readonly<Role>, zone: Zone): boolean {
  const { zone_id } = role;
  const day = dayStart(zone.seconds);
  const random = new Random(day + zone_id);
  const known = envelopesFor(role, zone).filter(({ sender }) => isOfPeople(sender)).map(({ time }) => time);
  const due = times.map(([from, to]) => Math.floor(day + daySeconds * random.between(from, to))).filter(time => time <= zone.seconds && !known.includes(time));
  const people = due.length ? zone.store.inhabitants(zone_id).filter(isPerson) : [];
  if (!people.length) return false;
  for (const time of due) handOut(random.some(people, 1)[0], small, random.some(marks, 1)[0], zone, time);
  return true;
}

/** People are quick too. */
export function takePart(envelope: Envelope, zone: Zone): void {
  const { taken, time, id, left } = envelope;
  const count = Math.min(mostTaken, Math.floor((zone.seconds - time) / pause));
  const already = taken.filter(({ who }) => isOfPeople(who)).length;
  if (already >= count || !left.length) return;
  const people = zone.store.inhabitants(senderOf(envelope, zone).zone_id).filter(isPerson);
  const others = new Random(id * 131 + time).shuffled(people).slice(0, mostTaken);
  for (let place = already; place < count && left.length; place++) takeShare(envelope, others[place], time + (place + 1) * pause);
  zone.store.touch(zone.store.world);
}
