/** Red envelopes, by zone. They live in memory only, and for a day. */
import table from '../../../../resource/config/game/hongbao_data.json' with { type: 'json' };
import { daySeconds, dayStart } from '../../../../src/core/utils/serverDay.ts';
import { Random } from '../../../battle/random.ts';
import { isPerson } from '../../../people/people.ts';
import type { Role } from '../../../role.ts';
import type { Zone } from '../../../zone.ts';

interface Share {
  role: Readonly<Role>;
  gold: number;
  /** In seconds. */
  time: number;
}

export interface Envelope {
  id: number;
  kind: number;
  sender: Readonly<Role>;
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

interface Memory {
  last: number;
  /** By zone. */
  envelopes: Map<number, Envelope[]>;
}

const memories = new WeakMap<Zone, Memory>();

function memoryOf(zone: Zone): Memory {
  const known = memories.get(zone) ?? { last: 0, envelopes: new Map<number, Envelope[]>() };
  memories.set(zone, known);
  return known;
}

export function handOut(sender: Readonly<Role>, itemId: number, mark: string, zone: Zone, time = zone.seconds): void {
  const memory = memoryOf(zone);
  const { item_type: kind, gold, shares } = kinds[itemId]!;
  const id = ++memory.last;
  const left = divide(gold, shares, new Random(sender.rid.dataNum * 977 + time));
  memory.envelopes.set(sender.zone_id, [...memory.envelopes.get(sender.zone_id) ?? [], { id, kind, sender, mark, left, taken: [], time }]);
}

/** Those of the day. */
export function envelopesFor({ zone_id }: Readonly<Role>, zone: Zone): Envelope[] {
  const { envelopes } = memoryOf(zone);
  const today = (envelopes.get(zone_id) ?? []).filter(({ time }) => time >= dayStart(zone.seconds));
  envelopes.set(zone_id, today);
  return today;
}

export const hasShare = ({ taken }: Envelope, role: Readonly<Role>): boolean => taken.some(one => one.role === role);

export function takeShare(envelope: Envelope, role: Readonly<Role>, time: number): number {
  const gold = envelope.left.pop()!;
  envelope.taken.push({ role, gold, time });
  return gold;
}

// ---- what the zone's people do

/** They hand out small ones at noon, in the afternoon and in the evening, each at some moment between these shares of the day. */
const times = [[.45, .55], [.65, .75], [.8, .88]];
const small = 2700010;
const marks = ['恭喜发财，大吉大利', '道友们同喜', '见者有份，手快有', '今日渡劫成功，与诸位同乐', '沾沾喜气', '祝各位早日飞升'];
/** One of them takes a share every so many seconds; some are always left to players. */
const [pause, mostTaken] = [900, 6];

const seen = new WeakMap<Zone, Map<number, number>>();

/** Whatever is due since somebody last looked; answers whether there is a new envelope. */
export function bringPresents({ zone_id }: Readonly<Role>, zone: Zone): boolean {
  const moments = seen.get(zone) ?? new Map<number, number>();
  seen.set(zone, moments);
  const day = dayStart(zone.seconds);
  const last = Math.max(moments.get(zone_id) ?? 0, day - 1);
  moments.set(zone_id, zone.seconds);
  const random = new Random(day + zone_id);
  const due = times.map(([from, to]) => Math.floor(day + daySeconds * random.between(from, to))).filter(time => time > last && time <= zone.seconds);
  const people = due.length ? zone.store.inhabitants(zone_id).filter(isPerson) : [];
  if (!people.length) return false;
  for (const time of due) handOut(random.some(people, 1)[0], small, random.some(marks, 1)[0], zone, time);
  return true;
}

/** People are quick too. */
export function takePart(envelope: Envelope, zone: Zone): void {
  const { taken, time, id, sender, left } = envelope;
  const count = Math.min(mostTaken, Math.floor((zone.seconds - time) / pause));
  const already = taken.filter(({ role }) => isPerson(role)).length;
  if (already >= count || !left.length) return;
  const others = new Random(id * 131 + time).shuffled(zone.store.inhabitants(sender.zone_id).filter(isPerson)).slice(0, mostTaken);
  for (let place = already; place < count && left.length; place++) takeShare(envelope, others[place], time + (place + 1) * pause);
}
