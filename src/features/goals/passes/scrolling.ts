import { removeTweens, tween } from '../../../engine/tween.ts';
import type { Scroller } from '../../../engine/ui/Scroller.ts';

/** The rows get their sizes before the list sets off; then it arrives within so many milliseconds. */
const [pause, scrollTime] = [50, 400];

/** Moves a list of equal rows so that one of them stands at the top, as far as the list reaches. */
export function scrollToRow(scroller: Scroller, place: number, count: number): void {
  removeTweens(scroller);
  tween(scroller).wait(pause).call(() => {
    scroller.stopAnimation();
    const { contentHeight, height } = scroller;
    const scrollV = Math.max(0, Math.min(contentHeight * place / Math.max(1, count), contentHeight - height));
    tween(scroller).to({ scrollV }, scrollTime);
  });
}
