/** What a desk is, and how it answers: each feature has one, a table from its commands to what they do. */
import { answers, type Answer, type AnswerNumber, type Ask, type RequestNumber } from '../src/net/schema/index.ts';
import { emptyRecord } from '../src/net/schema/kinds.ts';
import type { Sale } from './rules/shops/pay.ts';
import type { Role } from './role.ts';
import type { Session } from './session.ts';
import type { Dealing } from './rules/tasks.ts';
import type { Zone } from './zone.ts';

/** A message for the client, under a number of its own. */
export class Message {
  constructor(readonly command: AnswerNumber, readonly record: object) {}
}

/** The answer under the request's own number, messages under others, or nothing. */
export type Reply<N> = Message | Message[] | void | (N extends AnswerNumber ? Answer<N> : never);

/** Serves players who are in the game. */
export type Desk = { readonly [N in RequestNumber]?: (role: Role, ask: Ask<N>, zone: Zone) => Reply<N> };

/**
 * What testers may type into their console, by the word that the line begins with. A feature's orders stand beside its desk;
 * what can't be done they `refuse` with 12096, which floats up as a tip.
 */
export type Orders = { readonly [word: string]: (role: Role, words: string[], zone: Zone) => Message | Message[] | void };

/**
 * What a feature hands in, one record each: `desks/index.ts` lists them. The zone asks all records and knows no feature by name.
 * What only time changes (`newDay`, `beat`) may push by itself; who isn't in the game hears nothing.
 */
export interface Feature {
  readonly desk?: Desk;
  readonly orders?: Orders;
  /** After each request, for every role that may have changed: tells its client what is other than it knows. */
  tell?(role: Role, zone: Zone): void;
  /** The same behind the answer, for what opens over the screen that the answer opens. */
  tellBehind?(role: Role, zone: Zone): void;
  /**
   * The line had dropped, and the client goes on playing: all that it keeps and doesn't ask for by itself then. What `tell` compares
   * with belongs here, or the client never hears of it again.
   */
  missed?(role: Role, zone: Zone): Message[];
  /** A new day begins for a role: at midnight in the game, or when it comes in. Before that it was there on `lastDay`, 0 for who is new. */
  newDay?(role: Role, zone: Zone, lastDay: number): void;
  /** Some seconds have passed in the game: for what time alone brings. Whoever changes the role touches it in the store. */
  beat?(role: Role, zone: Zone): void;
  /** What it sells for money, 仙元 or nothing, by charge ids. */
  readonly sales?: Readonly<Record<number, Sale>>;
  /** A player has paid so many yuan, whatever for. */
  charged?(role: Role, yuan: number, zone: Zone): void;
  /** The tasks that it deals, by the name of their table: for testers, who bring them further. */
  readonly dealings?: Readonly<Record<string, (role: Role) => Dealing>>;
  /** A role was read from disk: brings up to date what older versions have saved. */
  mend?(role: Role): void;
}

/** Serves connections, also before they have entered with a role. */
export type Gate = { readonly [N in RequestNumber]?: (session: Session, ask: Ask<N>) => Reply<N> };

/** Answers under another number than the request's; a desk may return a list of these. */
export const answer = <N extends AnswerNumber>(command: N, record: Answer<N>): Message => new Message(command, record);

/** Whether a request names something twice. */
export const isRepeated = (named: readonly unknown[]): boolean => new Set(named).size < named.length;

/** Ends a desk's work with a message that says why: a text, or the number of one in the table of error codes. */
export function refuse(command: AnswerNumber, reason: string | number): never {
  const record: Record<string, unknown> = emptyRecord(answers[command]);
  const field = ['msg', 'code'].find(name => typeof record[name] === typeof reason);
  if (!field) throw new Error(`${command} has no field for "${reason}"`);
  record[field] = reason;
  throw new Message(command, record);
}

/** The connections of the roles that are in the game. */
export const present = new WeakMap<Readonly<Role>, Session>();

/** Sends a player something unasked; nothing while the role isn't in the game. */
export function push<N extends AnswerNumber>(role: Readonly<Role>, command: N, record: Answer<N>): void {
  present.get(role)?.send(command, record);
}
