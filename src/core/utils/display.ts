/** Small doings with parts of a screen. */
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { greyFilter } from '../../engine/display/filters.ts';
import { Group } from '../../engine/display/Group.ts';
import { List } from '../../engine/ui/List.ts';
import { is } from '../registry.ts';

/** What makes an object grey, and what gives it its colours back. */
export const grayFilterArr = [greyFilter];
export const nullFilterArr = undefined;

/** In colour, or grey; with `alsoTouch` it takes touches only in colour. */
export function setComponentGray(target: DisplayObject, normal: boolean, alsoTouch = false): void {
  target.filters = normal ? nullFilterArr : grayFilterArr;
  if (alsoTouch) target.touchEnabled = target.touchChildren = normal;
}

export function isComponentGray({ filters }: DisplayObject): boolean {
  return Array.isArray(filters) && filters.includes(greyFilter);
}

export function isWithin(one: DisplayObject | null | undefined, above: DisplayObject): boolean {
  while (one && one !== above) one = one.parent;
  return !!one;
}

/** Whether it is on the stage, and neither it nor anything above it is hidden. */
export function isShown(part: DisplayObject): boolean {
  for (let one: DisplayObject | null = part; one; one = one.parent) if (!one.visible || !one.alpha) return false;
  return !!part.stage;
}

/** A hidden part leaves no gap in the layout. */
export function setVisibleAndLayout(target: DisplayObject | undefined, shown: boolean): void {
  if (target) target.visible = target.includeInLayout = shown;
}

/** Gives back the animations in a part that has left the stage for good. */
export function destroyAnimations(part: Group): void {
  for (const one of [...part.children]) {
    // Effects may hang on a figure.
    if (one instanceof Group) destroyAnimations(one);
    if (is(one, 'AnimationHolder')) one.destroy();
  }
}

/** Empties a list or group: rows let go of what they listen to, everything else of what it holds. */
export function disposeDataGroup(container: Group | undefined): void {
  if (!container) return;
  const children = [...container.children];
  // It would build them again.
  if (container instanceof List) container.dataProvider = undefined;
  container.removeChildren();
  for (const one of children) {
    const endings = 'vRDestroy' in one ? ['vRDestroy'] : ['dispose', 'destroy', 'onDestroy'];
    for (const end of endings) callFun(end, one);
  }
}

/** Calls an object's operation of a name, if it has one. */
export function callFun(name: string, object: object): void {
  const operation = (object as Record<string, unknown>)[name];
  if (typeof operation === 'function') operation.call(object);
}

/** What effects call whose rows ask for additive blending: this build shows them as they are painted. */
export function setAddBlendModel(_target: DisplayObject): void {}
