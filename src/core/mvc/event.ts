import type { NotifyViewEvent } from './NotifyViewEvent.ts';

declare const carried: unique symbol;

/** The name of an event, known to carry these values. */
export type EventWith<Values extends unknown[] = unknown[]> = string & { readonly [carried]: Values };

/** What an event carries. */
export type Carried<Event extends EventWith> = Event[typeof carried];

/** What a listener to an event is handed: `private show(event: Notice<typeof EVT6>)`. */
export type Notice<Event extends EventWith> = Event extends EventWith<infer Values> ? NotifyViewEvent<Values> : never;

export type Listener<Event extends EventWith> = (event: Notice<Event>) => void;

/** As a model takes what an event is to carry: one by one only where it hands on each as it is, else in a list. */
export type Given<Values extends unknown[]> =
  Extract<Required<Values>[number], readonly unknown[] | null | undefined> extends never ? Values | [list: Values] : [list: Values];

/**
 * Declares an event of a model, with what its listeners hear: `eventNamed<[id: number]>('e6')`; `eventNamed('e7')` carries nothing.
 * Senders and listeners are checked against it.
 */
// @__NO_SIDE_EFFECTS__
export function eventNamed<Values extends unknown[] = []>(name: string): EventWith<Values> {
  return name as EventWith<Values>;
}
