/** Movements that badges and gifts repeat to be noticed. They go on until the object's tweens are removed. */
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { tween } from '../../engine/tween.ts';

/** Bobs around y 0. */
export function tweenMoveYLoop(target: DisplayObject, dy = 0, ms = 300, loop = true, pause = 0): void {
  tween(target, { loop }).to({ y: dy }, ms).to({ y: 0 }, ms).to({ y: -dy }, ms).to({ y: 0 }, ms).wait(pause);
}

/** Bobs around where it stands, growing on one side and shrinking on the other. */
export function tweenMoveScaleLoop(target: DisplayObject, dy = 0, base = 1, delta = 0.3, ms = 300, loop = true, pause = 0): void {
  const { y } = target;
  const at = (offset: number, scale: number) => ({ y: y + offset, scaleX: scale, scaleY: scale });
  tween(target, { loop }).to(at(dy, base + delta), ms).to(at(0, base), ms).to(at(-dy, base - delta), ms).to(at(0, base), ms).wait(pause);
}

export function tweenShakeLoop(target: DisplayObject, angle = 15, ms = 200, loop = true, pause = 0): void {
  tween(target, { loop }).to({ rotation: angle }, ms).to({ rotation: -angle }, ms).to({ rotation: angle }, ms)
    .to({ rotation: 0 }, ms).wait(pause);
}
