import type { DisplayObject } from '../display/DisplayObject.ts';
import { warn } from '../warn.ts';
import type { Component } from './Component.ts';

/** What a skin has built into its component. */
export interface BuiltSkin {
  /** By id. */
  parts: Record<string, DisplayObject>;
  /** What stands directly in the component. */
  roots: DisplayObject[];
  /** Shows the values of these states, later ones over earlier ones, and the plain ones elsewhere. */
  showStates(names: string[]): void;
}

/** A skin, as the build compiles it: plain calls that fill a component. */
export type SkinBuilder = (host: Component) => BuiltSkin;

const skins = new Map<string, SkinBuilder>();

export function addSkins(more: Record<string, SkinBuilder>): void {
  for (const [name, build] of Object.entries(more)) skins.set(name, build);
}

export function hasSkin(name: string): boolean {
  return skins.has(name);
}

export function skinOf(name: string, host: Component): BuiltSkin {
  const build = skins.get(name);
  if (build) return build(host);
  warn(`there is no skin ${name}`);
  return { parts: {}, roots: [], showStates() {} };
}
