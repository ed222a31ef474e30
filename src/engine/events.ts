/** Events: who listens, and in which order they hear. */

/** It may name the kind of event that it expects: who listens for taps knows that they are touches. */
export type Handler<E extends GameEvent = GameEvent> = { hear(event: E): void }['hear'];

/** One notice on its way from its target to the listeners, and up to the ancestors if it bubbles. */
export class GameEvent<Data = unknown> {
  target!: EventDispatcher;
  /** Whose listeners are hearing it right now. */
  currentTarget!: EventDispatcher;
  /** @internal Nobody further on its way hears it. */
  stopped = false;
  /** @internal Nobody else hears it at all. */
  ended = false;

  readonly data: Data;

  constructor(readonly type: string, readonly bubbles = false, data?: Data) {
    this.data = data as Data;
  }

  /** Nobody further on its way hears it; the other listeners here do. */
  stopPropagation() {
    this.stopped = true;
  }

  /** Nobody hears it any more: neither the other listeners here nor the ancestors. */
  stopImmediatePropagation() {
    this.stopped = this.ended = true;
  }
}

interface Listener {
  handler: Handler;
  owner: unknown;
  capture: boolean;
  priority: number;
  once: boolean;
}

/** Anything that can be listened to. A list is replaced, never changed, so that a dispatch under way isn't disturbed. */
export class EventDispatcher {
  /** @internal By type, in the order of hearing. */
  listenerLists?: Map<string, Listener[]>;

  /** Adds a listener; the same type, handler and owner again is still ONE listener. Higher priorities hear first. */
  addEventListener(type: string, handler: Handler, owner?: unknown, capture = false, priority = 0) {
    this.listen(type, { handler, owner, capture, priority, once: false });
  }

  /** The same, for the next event only. */
  listenOnce(type: string, handler: Handler, owner?: unknown, capture = false, priority = 0) {
    this.listen(type, { handler, owner, capture, priority, once: true });
  }

  /** @internal */
  listen(type: string, added: Listener) {
    const map = this.listenerLists ??= new Map();
    const list: Listener[] = map.get(type) ?? [];
    if (list.some(one => same(one, added.handler, added.owner, added.capture))) return;
    const before = list.findIndex(one => one.priority < added.priority);
    map.set(type, before < 0 ? [...list, added] : list.toSpliced(before, 0, added));
  }

  removeEventListener(type: string, handler: Handler, owner?: unknown, capture = false) {
    const list = this.listenerLists?.get(type);
    if (!list) return;
    const left = list.filter(one => !same(one, handler, owner, capture));
    if (left.length) this.listenerLists!.set(type, left);
    else this.listenerLists!.delete(type);
  }

  /** Removes whatever an owner listens to here. */
  removeListenersOf(owner: unknown) {
    for (const [type, list] of this.listenerLists ?? []) {
      for (const one of list) if (one.owner === owner) this.removeEventListener(type, one.handler, owner, one.capture);
    }
  }

  hasEventListener(type: string): boolean {
    return !!this.listenerLists?.has(type);
  }

  /** @internal Who hears next when an event bubbles: a display object's parent. */
  get eventParent(): EventDispatcher | null | undefined {
    return undefined;
  }

  /** Tells all listeners, now: capturing ancestors from the top, the target, then the ancestors if the event bubbles. */
  dispatchEvent(event: GameEvent): void {
    event.target = this;
    const above: EventDispatcher[] = [];
    if (event.bubbles) for (let one: EventDispatcher | null | undefined = this.eventParent; one; one = one.eventParent) above.push(one);
    for (let i = above.length - 1; i >= 0 && !event.stopped; i--) above[i].hear(event, true);
    if (event.stopped) return;
    this.hear(event, true);
    if (!event.ended) this.hear(event, false);
    for (let i = 0; i < above.length && !event.stopped; i++) above[i].hear(event, false);
  }

  dispatchEventWith(type: string, bubbles = false, data?: unknown): void {
    if (bubbles || this.listenerLists?.has(type)) this.dispatchEvent(new GameEvent(type, bubbles, data));
  }

  /** @internal */
  hear(event: GameEvent, capture: boolean) {
    const list = this.listenerLists?.get(event.type);
    if (!list) return;
    event.currentTarget = this;
    for (const one of list) {
      if (one.capture !== capture || !this.stillListens(event.type, one, list)) continue;
      if (one.once) this.removeEventListener(event.type, one.handler, one.owner, one.capture);
      one.handler.call(one.owner, event);
      if (event.ended) return;
    }
  }

  /** @internal False for a listener that an earlier one has removed during this dispatch. */
  stillListens(type: string, one: Listener, before: Listener[]): boolean {
    const list = this.listenerLists?.get(type);
    return list === before || !!list?.includes(one);
  }
}

function same(one: Listener, handler: Handler, owner: unknown, capture: boolean): boolean {
  return one.handler === handler && one.owner === owner && one.capture === capture;
}
