import { atEnd } from '../../engine/end.ts';
import { getTimer } from '../../engine/ticker.ts';

/** Makes a check that tells whether its last call is less than so many ms ago. */
export function throttle(firstTime = -Infinity): (ms?: number) => boolean {
  let lastTime = firstTime;
  atEnd(() => lastTime = firstTime);
  return (ms = 1000) => {
    const now = getTimer();
    const isRepeated = now - lastTime < ms;
    lastTime = now;
    return isRepeated;
  };
}

/** Whether a click comes too soon after the last one. */
export const checkTimesClickInTimer = throttle();
