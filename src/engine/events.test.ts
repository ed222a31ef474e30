/*
 * Checks who hears an event, in which order and how often. The first two tests use a bare
 * dispatcher, while the last sends a bubbling event through three nested groups and compares the
 * whole route as text.
 */
import { expect, test } from 'vitest';
import { Group } from './display/Group.ts';
import { EventDispatcher, type GameEvent } from './events.ts';

test('added again, a listener is still one; higher priorities hear first, with their owners as this', () => {
  const source = new EventDispatcher();
  const heard: string[] = [];
  class Owner {
    constructor(readonly name: string) {}
    hear({ data }: GameEvent) {
      heard.push(`${this.name} ${data}`);
    }
  }
  const [calm, eager] = [new Owner('calm'), new Owner('eager')];
  for (const _login of [1, 2]) {
    // Both owners share one function from the prototype, so only the owner tells the two listeners
    // apart.
    source.addEventListener('news', calm.hear, calm);
    source.addEventListener('news', eager.hear, eager, false, 5);
    // Ignored, since calm listens already and `once` is no part of the comparison; otherwise "calm
    // 2" would be missing below.
    source.listenOnce('news', calm.hear, calm);
  }
  source.dispatchEventWith('news', false, 1);
  source.removeEventListener('news', eager.hear, eager);
  source.dispatchEventWith('news', false, 2);
  expect(heard).toEqual(['eager 1', 'calm 1', 'calm 2']);
});

test('listeners may come and go while an event is told', () => {
  const source = new EventDispatcher();
  const heard: string[] = [];
  const late = () => heard.push('late');
  const gone = () => heard.push('gone');
  source.listenOnce('news', () => {
    heard.push('once');
    source.addEventListener('news', late);
    source.removeEventListener('news', gone);
    // The listener is taken off before it is called, so this inner dispatch reaches only `late`.
    // The outer one then skips `gone`, and never sees `late`, which joined after it began. The
    // limit ends the recursion should the listener ever stay on.
    if (heard.length < 3) source.dispatchEventWith('news');
  });
  source.addEventListener('news', gone);
  source.dispatchEventWith('news');
  expect(heard).toEqual(['once', 'late']);
});

/** Who hears a bubbling event of the innermost of three, if one of the listeners does something to it. */
function path(who: string, act: (event: GameEvent) => void): string {
  const heard: string[] = [];
  const [outer, middle, inner] = ['outer', 'middle', 'inner'].map(name => Object.assign(new Group(), { name }));
  outer.addChild(middle).addChild(inner);
  for (const one of [outer, middle, inner]) {
    for (const [label, capture] of [['down', true], ['up', false], ['also', false]] as const) {
      // Each pass makes a new function; a shared one would make "up" and "also" a single listener.
      one.addEventListener('news', event => {
        heard.push(`${one.name} ${label}`);
        // The entry is pushed first, so whoever stops the event is still the last one in the
        // result.
        if (heard.at(-1) === who) act(event);
      }, null, capture);
    }
  }
  inner.dispatchEventWith('news', true);
  return heard.join(', ');
}

const down = 'outer down, middle down, inner down';

// The two stops differ only at the group that calls them: after "inner up", stopPropagation still
// lets "inner also" hear, stopImmediatePropagation doesn't.
test.each([
  ['nobody', 'stopPropagation', `${down}, inner up, inner also, middle up, middle also, outer up, outer also`],
  ['inner up', 'stopPropagation', `${down}, inner up, inner also`],
  ['inner up', 'stopImmediatePropagation', `${down}, inner up`],
  ['middle up', 'stopImmediatePropagation', `${down}, inner up, inner also, middle up`],
  ['outer down', 'stopPropagation', 'outer down'],
] as const)('%s calls %s: %s', (who, stop, heard) => {
  expect(path(who, event => event[stop]())).toBe(heard);
});
