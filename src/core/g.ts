/** The controllers and managers of the game, by name: `g.HeroCtrl` is the one `HeroCtrl`, made on first use. */
import { addComponents } from '../engine/ui/skins.ts';
import { register } from './registry.ts';
import type { Rooms } from '../rooms.ts';
import type { CtrlName, Held, MethodName, Taken, Told } from './names.ts';

/** Besides controllers and managers, these are one of a kind too. */
type SingleName = `${string}${'Ctrl' | 'Mgr'}` | 'GameConfig' | 'GameWorld' | 'Schedule' | 'Http' | 'PcKeyBoard'
  | 'VersionController' | 'MemoryStatManager' | 'GPUMemoryStat';

type Made<T> = {
  readonly [K in keyof T as K extends SingleName ? K : never]: T[K] extends new () => infer One ? One : never;
};

export interface Singletons extends Made<Rooms> {}

export const g = Object.create(new Proxy({}, {
  get(_, name) {
    if (typeof name === 'string') throw new Error(`g.${name}: its room isn't open`);
  },
})) as Singletons;

/** Makes what the rooms export known by name, to skins too; opened again they start afresh. */
export function openRooms(...rooms: object[]): void {
  for (const room of rooms) addComponents(room as Record<string, unknown>);
  for (const [name, Class] of rooms.flatMap(room => Object.entries(room))) {
    register(name, Class);
    let one: unknown;
    Object.defineProperty(g, name, { get: () => one ??= new Class(), configurable: true, enumerable: true });
  }
}

/** A game begins: what another one has opened in the same process isn't there yet. */
export function closeRooms(): void {
  come = 'all';
  for (const name of Object.keys(g)) delete (g as Partial<Record<string, unknown>>)[name];
}

/** How far the rooms have come: first the features, then contests and events. */
let come: 'city' | 'features' | 'all' = 'all';

export function setRoomsCome(now: typeof come): void {
  come = now;
}

/** Whether the features can be called; contests and events may still be on their way. */
export function areFeaturesThere(): boolean {
  return come !== 'city';
}

/** Whether each controller can be called, and every message read. */
export function areAllRoomsThere(): boolean {
  return come === 'all';
}

/** Whether a controller has come. */
export const isThere = (name: string): boolean => Object.hasOwn(g, name);

/**
 * Tells a controller something that it may want to know: calls its method and answers what that answers, or does nothing while its room
 * is still on the way. What the caller can't do without is asked of `g`.
 */
export const tell = callByName as <Ctrl extends CtrlName, Method extends MethodName<Ctrl>>(
  name: Ctrl, method: Method, ...values: Taken<Ctrl, Method>
) => Told<Ctrl, Method>;

/** The same for a name out of a table, where it was checked. */
export function callByName(name: string, method: string, ...values: unknown[]): unknown {
  return isThere(name) ? (g[name as keyof Singletons] as any)[method](...values) : undefined;
}

/** What a controller holds under a name, once it has come. */
export function ask<Ctrl extends CtrlName, Member extends MethodName<Ctrl>>(name: Ctrl, member: Member): Held<Ctrl, Member> {
  return (isThere(name) ? g[name][member] : undefined) as Held<Ctrl, Member>;
}
