/** The controllers and managers of the game, by name: `g.HeroCtrl` is the one `HeroCtrl`, made on first use. */
import type { Rooms } from '../rooms.ts';

type Made<T> = {
  readonly [K in keyof T as K extends `${string}${'Ctrl' | 'Mgr'}` ? K : never]: T[K] extends new () => infer One ? One : never;
};

export interface Singletons extends Made<Rooms> {}

export const g = Object.create(new Proxy({}, {
  get(_, name) {
    if (typeof name === 'string') throw new Error(`g.${name}: its room isn't open`);
  },
})) as Singletons;

/** Makes what the rooms export known by name; opened again they start afresh. */
export function openRooms(...rooms: object[]): void {
  for (const [name, Class] of rooms.flatMap(room => Object.entries(room))) {
    let one: unknown;
    Object.defineProperty(g, name, { get: () => one ??= new Class(), configurable: true, enumerable: true });
  }
}
