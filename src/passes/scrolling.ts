import { removeTweens, tween } from '../engine/tween.ts';
import type { Scroller } from '../engine/ui/Scroller.ts';

/** A list gets to its place within so many milliseconds. */
const scrollTime = 400;

/** Moves a list of equal rows so that one of them stands at the top, as far as the list reaches. */
export function scrollToRow(scroller: Scroller, place: number, count: number): void {
  scroller.stopAnimation();
  scroller.validateNow();
  const { contentHeight, height } = scroller;
  const scrollV = Math.max(0, Math.min(contentHeight * place / Math.max(1, count), contentHeight - height));
  removeTweens(scroller);
  tween(scroller).to({ scrollV }, scrollTime);
}
