import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import { Ease } from '../../../../engine/ease.ts';
import { removeTweens, tween } from '../../../../engine/tween.ts';

/** In ms: each swing of the tube. */
const swing = 110;

/** The tube is shaken until a lot leaps out of it, towards the player; the rest comes when he has seen it. */
export function castLot(tube: DisplayObject, lot: DisplayObject, done: () => void): void {
  const shaken = tween(tube);
  for (const angle of [-7, 8, -10, 10, -8, 0]) shaken.to({ rotation: angle }, swing, Ease.sineInOut);
  tween(lot).wait(swing * 5).set({ visible: true, scaleX: .3, scaleY: .3 }).to({ scaleX: 1, scaleY: 1 }, 380, Ease.backOut)
    .wait(420).set({ visible: false }).call(done);
}

/** The player has left. */
export function stopCasting(tube: DisplayObject, lot: DisplayObject): void {
  for (const one of [tube, lot]) removeTweens(one);
}
