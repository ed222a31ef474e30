import type { NotifyViewEvent } from './NotifyViewEvent.ts';

declare const carried: unique symbol;

/** The name of an event, known to carry these values. */
export type EventWith<Values extends unknown[] = unknown[]> = string & { readonly [carried]: Values };

/** What an event carries. */
export type Carried<Event extends EventWith> = Event[typeof carried];

/** What a listener to an event is handed: `private show(event: Notice<typeof HEROES_CHANGED_EVT>)`. */
export type Notice<Event extends EventWith> = Event extends EventWith<infer Values> ? NotifyViewEvent<Values> : never;

export type Listener<Event extends EventWith> = (event: Notice<Event>) => void;

/**
 * What a model is told to send. It takes lists apart and drops missing values: where an event carries such, all of its values
 * come in one list, which arrives as it is.
 */
export type Given<Values extends unknown[]> =
  Extract<Required<Values>[number], readonly unknown[] | null | undefined> extends never ? Values | [list: Values] : [list: Values];

/**
 * Declares an event of a model, and what it carries, for senders and listeners alike: `eventNamed<[id: number]>('e6')`;
 * `eventNamed('e7')` carries nothing.
 */
// @__NO_SIDE_EFFECTS__
export function eventNamed<Values extends unknown[] = []>(name: string): EventWith<Values> {
  return name as EventWith<Values>;
}
