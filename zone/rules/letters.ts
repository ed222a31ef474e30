/** Letters to players: whatever comes to somebody who may not be there. What lies in them is theirs once they take it. */
import { answers, type Answer } from '../../src/net/schema/index.ts';
import { emptyRecord } from '../../src/net/schema/kinds.ts';
import { daySeconds } from '../../src/core/utils/serverDay.ts';
import { amount } from './amount.ts';
import { dayOf } from './calendar.ts';
import { type Gain, joined, purseOf } from './items.ts';
import { isPerson } from '../people/people.ts';
import type { Role } from '../role.ts';
import { Told } from '../server/told.ts';
import { answer, type Message, push } from '../desk.ts';
import type { Zone } from '../zone.ts';

type Letter = Answer<16000>['mails'][number];

/** Where the mailbox shows it. */
export const letterKind = { letter: 1, notice: 2 };
/** A letter from the player's guild. */
const fromGuild = 2;

/** After so many seconds it is gone, with what it holds. */
const validity = 15 * daySeconds;
/** Beyond so many the oldest give way, unless something still lies in them. */
const mostLetters = 50;

interface Post {
  title: string;
  text: string;
  /** What lies in it. */
  gains?: readonly Gain[];
  kind?: number;
  /** The member of his guild who writes; without one the letter is the zone's own. */
  from?: Readonly<Role>;
}

export const isUntaken = ({ attach_status, assets, items }: Letter): boolean => !attach_status && assets.length + items.length > 0;

/** A letter comes to a player, who sees it at once if he is in the game. Nobody reads those to the zone's own people. */
export function sendLetter(role: Role, { title, text, gains = [], kind = letterKind.letter, from }: Post, zone: Zone): void {
  if (isPerson(role)) return;
  role.last_letter = Math.max(role.last_letter, ...role.letters.map(({ id }) => id.dataNum)) + 1;
  const letter: Letter = {
    ...emptyRecord(answers[16000].mails[0]), id: amount(role.last_letter), send_time: zone.seconds, from_rid: from?.rid ?? amount(0),
    from_name: from?.name ?? '天机阁', to_rid: role.rid, to_name: role.name, subject: title, content: text, mailtype: from ? fromGuild : 1, type: kind,
    assets: gains.filter(({ base_id }) => purseOf(base_id)).map(({ base_id, num }) => ({ type: base_id, val: num })),
    items: gains.filter(({ base_id }) => !purseOf(base_id)).map(({ base_id, num }) => ({ base_id, bind: 0, quantity: num, exattr: [] })),
  };
  const letters = [...validLetters(role, zone), letter];
  const surplus = letters.filter(one => one !== letter && !isUntaken(one)).slice(0, Math.max(0, letters.length - mostLetters));
  role.letters = letters.filter(one => !surplus.includes(one));
  zone.store.touch(role);
}

/**
 * The way to who may be away: what somebody has earned and not taken when its time is over, or what his rank brings. The feature marks
 * it as taken. Without anything in it no letter comes.
 */
export function sendEarned(role: Role, { gains, ...post }: Post & { gains: readonly Gain[] }, zone: Zone): void {
  if (gains.length) sendLetter(role, { ...post, gains: joined(gains) }, zone);
}

/** The days that have ended since a player was there on the first of them: what each has brought still comes, as far back as letters last. */
export function endedDays(lastDay: number, zone: Zone): number[] {
  const today = dayOf(zone.now());
  const count = lastDay ? Math.min(today - lastDay, validity / daySeconds) : 0;
  return Array.from({ length: Math.max(0, count) }, (_, index) => today - count + index);
}

/** What a player's ranks on a board have brought, one for each day or week that has ended: who was away has several. */
export function sendRanks(role: Role, board: string, ranks: readonly number[], gainsFor: (rank: number) => readonly Gain[], zone: Zone): void {
  const when = ranks.length > 1 ? `道友外出期间，${board}已有${ranks.length}次排行，最后` : `${board}排行，道友`;
  const text = `${when}名列第${ranks.at(-1)}名，特奉上奖励，望再接再厉。`;
  sendEarned(role, { title: `${board}排名奖励`, text, gains: ranks.flatMap(gainsFor) }, zone);
}

const validLetters = ({ letters }: Readonly<Role>, zone: Zone) => letters.filter(({ send_time }) => send_time + validity > zone.seconds);

/** What lies in some letters is the player's from now on, and can't be taken again. */
export function openLetters(role: Role, letters: readonly Letter[]): void {
  changeLetters(role, role.letters.map(one => letters.includes(one) ? { ...one, status: 1, attach_status: 1 } : one));
}

export const gainsIn = ({ assets, items }: Letter): Gain[] =>
  [...assets.map(({ type, val }) => ({ base_id: type, num: val })), ...items.map(({ base_id, quantity }) => ({ base_id, num: quantity }))];

// ---- what the client knows

const told = new Told<Letter[]>();

/** The client has asked for this itself, and hears of it by the answer. */
export function changeLetters(role: Role, letters: Letter[]): void {
  if (told.get(role) === role.letters) told.set(role, letters);
  role.letters = letters;
}

/** The newest first. */
export function listLetters(role: Role, zone: Zone): Answer<16000> {
  const letters = validLetters(role, zone);
  if (letters.length < role.letters.length) role.letters = letters;
  told.set(role, role.letters);
  return { sign: 0, mails: role.letters.toReversed() };
}

export function tellLetters(role: Role, zone: Zone): void {
  const known = told.get(role);
  if (known && known !== role.letters) push(role, 16000, listLetters(role, zone));
}

export const missedLetters = (role: Role, zone: Zone): Message[] => [answer(16000, listLetters(role, zone))];
