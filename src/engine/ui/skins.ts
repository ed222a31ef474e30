import type { DisplayObject } from '../display/DisplayObject.ts';
import { Group } from '../display/Group.ts';
import { warn } from '../warn.ts';
import type { Component } from './Component.ts';

/** A member that depends on the states: whose, which, what it is otherwise, and what in which state; last the state it shows. */
export type StateRow = [part: DisplayObject, member: string, plain: unknown, values: Record<string, unknown>, shown?: string];

/** A member that follows one of the component's: whose, which, and the way to the value. */
export type BoundRow = [part: DisplayObject, member: string, ...path: string[]];

/** What a skin has built for its component. */
export interface BuiltSkin {
  /** What stands directly in the component. */
  roots: DisplayObject[];
  /** By id. */
  parts: Record<string, DisplayObject>;
  /** The component's size where nothing else gives it one. */
  width?: number;
  height?: number;
  states?: StateRow[];
  /** None once the skin has been taken off. */
  bound?: BoundRow[];
}

/** A skin, as the build compiles it: plain calls. */
export type SkinBuilder = (host: Component) => BuiltSkin;

/** Members of this type take the name of a skin, which the build checks. */
export type SkinName = string;

type ComponentClass = new () => DisplayObject;

const skins = new Map<string, SkinBuilder>();
const components = new Map<string, ComponentClass>();
const componentSkins = new Map<unknown, string>();

export function addSkins(more: Record<string, SkinBuilder>): void {
  for (const [name, build] of Object.entries(more)) skins.set(name, build);
}

/** The skins of components that name none themselves; a class without one takes that of the class it extends. */
export function addComponentSkins(more: [ComponentClass, string][]): void {
  for (const [Class, name] of more) componentSkins.set(Class, name);
}

/** Makes classes known by name, so that skins can create them. */
export function addComponents(more: Record<string, unknown>): void {
  for (const [name, Class] of Object.entries(more)) if (typeof Class === 'function') components.set(name, Class as ComponentClass);
}

/** The class of a name; an empty group where its room isn't open. */
export function component(name: string): ComponentClass {
  const Class = components.get(name);
  if (!Class) warn(`a skin names the component ${name}, but no open room exports it`);
  return Class ?? Group;
}

/** @internal The theme's skin for a component that names none. */
export function skinOfClass(Class: unknown): string | undefined {
  for (let one = Class; one; one = Object.getPrototypeOf(one)) if (componentSkins.has(one)) return componentSkins.get(one);
  return undefined;
}

/** @internal */
export function buildSkin(name: string, host: Component): BuiltSkin {
  const build = skins.get(name.slice(name.lastIndexOf('/') + 1));
  if (!build) warn(`there is no skin ${name}, or it comes later: default.thm.json names the folders that come first`);
  const skin = build?.(host) ?? { roots: [], parts: {} };
  if (skin.bound) follow(host, skin);
  return skin;
}

/** @internal Shows the values of these states, later ones over earlier ones, and the plain ones elsewhere. */
export function showStates(rows: StateRow[], states: string[]): void {
  for (const row of rows) {
    const [part, member, plain, values, shown] = row;
    const state = states.findLast(one => one in values);
    if (state === shown) continue;
    const target = part as unknown as Record<string, unknown>;
    // What the program has set since the skin was built comes back too; NaN is a size that the content gives.
    if (shown === undefined && !Number.isNaN(plain)) row[2] = target[member];
    row[4] = state;
    target[member] = state === undefined ? row[2] : values[state];
  }
}

/** Has members of parts follow members of their component: each time that one of these is set, they are set too. */
function follow(host: Component, skin: BuiltSkin): void {
  for (const name of new Set(skin.bound!.map(one => one[2]))) {
    const show = () => skin.bound?.forEach(one => one[2] === name && showBound(host, one));
    if ((host as unknown as Record<string, unknown>)[name] !== undefined) show();
    watch(host, name, show);
  }
}

function showBound(host: Component, [part, member, ...path]: BoundRow): void {
  const target = part as unknown as Record<string, unknown>;
  const value = path.reduce<any>((one, name) => one?.[name], host);
  target[member] = value ?? (typeof target[member] === 'string' ? '' : undefined);
}

/** Calls back whenever a member is set; a later watcher takes the place of the one before. */
function watch(host: object, name: string, react: () => void): void {
  let value = (host as Record<string, unknown>)[name];
  delete (host as Record<string, unknown>)[name];
  let owner = Object.getPrototypeOf(host);
  while (owner && !Object.hasOwn(owner, name)) owner = Object.getPrototypeOf(owner);
  const inherited = owner && Object.getOwnPropertyDescriptor(owner, name);
  Object.defineProperty(host, name, {
    get: inherited?.get ?? (() => value),
    set(next: unknown) {
      if (inherited?.set) inherited.set.call(host, next);
      else value = next;
      react();
    },
    configurable: true,
    enumerable: true,
  });
}
