/** What is said in public. It lives in memory only: a restart takes the lines along, and what their links name. */
import { FunOpenType } from '../../../../src/core/role/FunOpenConst.ts';
import type { Answer } from '../../../../src/net/schema/index.ts';
import { ChatChannel } from '../../../../src/features/social/chat/MsgEumn.ts';
import { answer, type Message, push } from '../../../desk.ts';
import { isOpenTo } from '../../functions.ts';
import { listed } from '../../../people/listed.ts';
import type { Role } from '../../../role.ts';
import { Told } from '../../../server/told.ts';
import type { Zone } from '../../../zone.ts';

const { World, Guild, MixWorld, XIANYUAN } = ChatChannel;
const publicChannels = [World, Guild, MixWorld, XIANYUAN];

export interface Line {
  /** Lines are numbered as they come, on all channels together; 0 for what was said before anybody listened. */
  number: number;
  channel: number;
  speaker: Readonly<Role>;
  msg: string;
  /** In seconds. */
  time: number;
}

/** Of each circle so many lines are remembered. */
const mostLines = 20;

/** By circle: those who hear the same. */
interface Memory {
  last: number;
  circles: Map<string, Line[]>;
}

const memories = new WeakMap<Zone, Memory>();

function memoryOf(zone: Zone): Memory {
  const known = memories.get(zone) ?? { last: 0, circles: new Map<string, Line[]>() };
  memories.set(zone, known);
  return known;
}

/** With whom a role shares a channel; nobody where it can't listen. */
export function circleOf(role: Readonly<Role>, channel: number, zone: Zone): string | undefined {
  const { zone_id, guild_id } = role;
  switch (channel) {
    case World: return `${World} ${zone_id}`;
    case Guild: return guild_id.dataNum ? `${Guild} ${zone_id} ${guild_id.dataStr}` : undefined;
    case MixWorld: return isOpenTo(role, FunOpenType.CHAT_CROSS_SER, zone) ? `${MixWorld}` : undefined;
    case XIANYUAN: return isOpenTo(role, FunOpenType.XIAN_YUAN, zone) ? `${XIANYUAN}` : undefined;
    default: return undefined;
  }
}

/** Who is in the game and hears a circle. */
const listeners = (circle: string, channel: number, zone: Zone): Role[] =>
  [...zone.sessions].flatMap(({ role }) => role && circleOf(role, channel, zone) === circle ? role : []);

const tell = ({ channel, speaker, msg }: Line, zone: Zone): Answer<10400> => ({ ...listed(speaker, zone), channel, msg });

/** The last line that a role has heard; and the first one that its client heard by itself, since it came in. */
const heard = new WeakMap<Readonly<Role>, number>();
const firstHeard = new Told<number>();

/** Somebody says something to a circle: all hear it who are there, he too. */
export function speak(speaker: Readonly<Role>, channel: number, msg: string, zone: Zone, circle = circleOf(speaker, channel, zone)): void {
  if (!circle) return;
  const present = listeners(circle, channel, zone);
  for (const role of present) catchUp(role, zone);
  const line = { number: ++memoryOf(zone).last, channel, speaker, msg, time: zone.seconds };
  remember(circle, line, zone);
  for (const role of present) {
    push(role, 10400, tell(line, zone));
    joined.get(role)?.add(circle);
    heard.set(role, line.number);
    if (!firstHeard.get(role)) firstHeard.set(role, line.number);
  }
}

/** Nobody is told. */
export function remember(circle: string, line: Line, zone: Zone): void {
  memoryOf(zone).circles.set(circle, [...linesOf(circle, zone), line].sort((one, other) => one.time - other.time).slice(-mostLines));
}

const linesOf = (circle: string, zone: Zone): readonly Line[] => memoryOf(zone).circles.get(circle) ?? [];

const circlesOf = (role: Readonly<Role>, zone: Zone) => publicChannels.flatMap(channel => circleOf(role, channel, zone) ?? []);

const linesFor = (role: Readonly<Role>, zone: Zone): Line[] => circlesOf(role, zone).flatMap(circle => linesOf(circle, zone));

/** The circles of which a client knows what was said before it came. */
const joined = new Told<Set<string>>();

/** Who joins a guild, or may listen to another channel now, hears what was said there last. */
export function catchUp(role: Role, zone: Zone): void {
  const known = joined.get(role);
  if (!known) return;
  const fresh = circlesOf(role, zone).filter(circle => !known.has(circle) && linesOf(circle, zone).length);
  for (const circle of fresh) {
    known.add(circle);
    for (const line of linesOf(circle, zone)) push(role, 10400, tell(line, zone));
  }
}

/** What was said before a player came in. */
export function backlog(role: Readonly<Role>, zone: Zone): Answer<10413>['arr1'] {
  const first = firstHeard.get(role) ?? Infinity;
  heard.set(role, memoryOf(zone).last);
  joined.set(role, new Set(circlesOf(role, zone)));
  return linesFor(role, zone).filter(({ number }) => number < first).map(line => ({ ...tell(line, zone), sendtime: line.time }));
}

/** What was said while his line had dropped. */
export function missedLines(role: Readonly<Role>, zone: Zone): Message[] {
  const last = heard.get(role) ?? memoryOf(zone).last;
  heard.set(role, memoryOf(zone).last);
  joined.set(role, new Set(circlesOf(role, zone)));
  return linesFor(role, zone).filter(({ number }) => number > last).sort((one, other) => one.number - other.number)
    .map(line => answer(10400, tell(line, zone)));
}

const allLines = (zone: Zone) => [...memoryOf(zone).circles.values()].flat();

export const linesBy = (speaker: Readonly<Role>, zone: Zone): Line[] => allLines(zone).filter(line => line.speaker === speaker);

/** The battles that somebody can still look at through a line. */
export const recordsInLines = (zone: Zone): ReadonlySet<number> =>
  new Set(allLines(zone).flatMap(({ msg }) => [...msg.matchAll(/\{(?:qiecuo_share|share_\w+|video),([^}]*)\}/g)].flatMap(([, fields]) => fields.split(',').map(Number))));
