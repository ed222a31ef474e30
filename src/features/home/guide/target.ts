import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import { Group } from '../../../engine/display/Group.ts';
import type { GuideStep } from './GuideModel.ts';

/** The part that a step or a path names; with `skipFirst` a step's path begins with its second name. */
export function getTarget(step: GuideStep | string | undefined, root: DisplayObject | undefined, skipFirst = false): DisplayObject | undefined {
  if (!step || !root) return undefined;
  const path = typeof step === 'string' ? step.split('_') : step.targetPath.split('_').slice(skipFirst ? 1 : 0);
  let one: DisplayObject | null = root;
  for (const name of path) {
    if (!(one instanceof Group)) break;
    one = one.getChildByName(name);
  }
  return one ?? undefined;
}
