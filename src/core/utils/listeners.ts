/** One listener for each event of an object: a new one takes the place of the one before. */
import type { EventDispatcher, Handler } from '../../engine/events.ts';

interface Listener {
  handler: Handler;
  owner: unknown;
}

/** By object, then by event type. */
const evtGroup = new WeakMap<EventDispatcher, Map<string, Listener>>();

export function addEvtLit(target: EventDispatcher | undefined, type: string, handler: Handler, owner?: unknown): void {
  if (!target) return;
  const listeners = evtGroup.get(target) ?? new Map<string, Listener>();
  evtGroup.set(target, listeners);
  const before = listeners.get(type);
  if (before) target.removeEventListener(type, before.handler, before.owner);
  target.addEventListener(type, handler, owner);
  listeners.set(type, { handler, owner });
}

export function addTapLit(target: EventDispatcher | undefined, handler: Handler, owner?: unknown): void {
  addEvtLit(target, 'tap', handler, owner);
}

/** Removes all that the two above have added. */
export function remEvtLit(target: EventDispatcher): void {
  for (const [type, { handler, owner }] of evtGroup.get(target) ?? []) target.removeEventListener(type, handler, owner);
  evtGroup.delete(target);
}

/** Removes those that wait for the next event only. */
export function removeTargetOnceEvt(target: EventDispatcher, type: string): void {
  for (const one of target.listenerLists?.get(type) ?? []) {
    if (one.once) target.removeEventListener(type, one.handler, one.owner, one.capture);
  }
}
