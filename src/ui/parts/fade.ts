/*
 * Covers an object with a filter that tweens from alpha 0 to 1. It replaces the object's filters,
 * and the end leaves it with none.
 */
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { FadeFilter } from '../../engine/display/filters.ts';
import { Ease } from '../../engine/ease.ts';
import { tween, type Tween } from '../../engine/tween.ts';

/** Lets something come up softly, as one picture. */
export function fadeIn(one: DisplayObject, ms: number): Tween<FadeFilter> {
  const veil = new FadeFilter(0);
  one.filters = veil;
  return tween(veil).to({ alpha: 1 }, ms, Ease.sineOut).call(() => one.filters = null);
}
