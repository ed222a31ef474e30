import { getTimer } from '../../engine/ticker.ts';

/** Makes a check that tells whether its last call is less than so many ms ago. */
export function throttle(lastTime = -Infinity): (ms?: number) => boolean {
  return (ms = 1000) => {
    const now = getTimer();
    const isRepeated = now - lastTime < ms;
    lastTime = now;
    return isRepeated;
  };
}

/** Whether a click comes too soon after the last one. */
export const checkTimesClickInTimer = throttle();
