import { type DisplayObject, pixi } from '../src/engine/display/DisplayObject.ts';
import { Group } from '../src/engine/display/Group.ts';
import type { Stage } from '../src/engine/Stage.ts';

/** A screen by its name, or a part of it: a member, else anything of that name below it. */
export function findPart(stage: Stage, view: string, part?: string): DisplayObject | null {
  const screen = stage.getChildByName(view);
  if (!part || !screen) return screen;
  const member = (screen as unknown as Record<string, unknown>)[part];
  if (member && pixi(member as DisplayObject).isDisplayObject) return member as DisplayObject;
  return screen instanceof Group ? screen.getChildByName(part) : null;
}

export function isWithin(one: DisplayObject | null | undefined, above: DisplayObject): boolean {
  while (one && one !== above) one = one.parent;
  return !!one;
}

/** The names on the way down to a part. */
export function pathOf(one: DisplayObject): string {
  const names: string[] = [];
  for (let at: DisplayObject | null = one; at && at !== at.stage; at = at.parent) if (at.name) names.unshift(at.name);
  return names.join('.') || 'a part without a name';
}
