import { type DisplayObject, pixi } from './DisplayObject.ts';

/** How something stood before a finger pressed it. */
type Stand = Pick<DisplayObject, 'scaleX' | 'scaleY' | 'anchorOffsetX' | 'anchorOffsetY' | 'hitArea'>;

const pressed = new WeakMap<DisplayObject, Stand>();

/**
 * Makes something smaller or larger about its middle, wherever its anchor is, until `letGo`: nothing around it moves, and the
 * finger still finds all of it. Pressed again it takes the new factor: effects of several origins never add up.
 */
export function press(one: DisplayObject, factor: number): void {
  letGo(one);
  const { scaleX, scaleY, anchorOffsetX, anchorOffsetY, hitArea, width, height } = one;
  pressed.set(one, { scaleX, scaleY, anchorOffsetX, anchorOffsetY, hitArea });
  one.updateLocalTransform();
  const middle = one.localTransform.apply({ x: width / 2, y: height / 2 });
  const { origin, pivot, scale } = pixi(one);
  // The two together keep the middle where it is, whatever the scale.
  origin.set(middle.x - one.x, middle.y - one.y);
  pivot.set(width / 2 - origin.x, height / 2 - origin.y);
  scale.set(scaleX * factor, scaleY * factor);
  const area = hitArea ?? { contains: (x: number, y: number) => Math.abs(x / width - .5) <= .5 && Math.abs(y / height - .5) <= .5 };
  const shrunk = Math.min(1, factor);
  const back = (at: number, size: number) => size / 2 + (at - size / 2) * shrunk;
  one.hitArea = { contains: (x, y) => area.contains(back(x, width), back(y, height)) };
}

export const isPressed = (one: DisplayObject): boolean => pressed.has(one);

/** Puts it back as it stood. */
export function letGo(one: DisplayObject): void {
  const before = pressed.get(one);
  if (!before) return;
  pressed.delete(one);
  pixi(one).origin.set(0);
  Object.assign(one, before);
}

/** Has an object grow from its middle from now on, wherever its anchor is; at its usual size it doesn't move. */
export function growFromMiddle(one: DisplayObject): void {
  // What a layout centres is moved by that already.
  const origin = (center: number | undefined, size: number, anchor: number) => center === undefined ? size / 2 - anchor : 0;
  pixi(one).origin.set(
    origin(one.horizontalCenter, one.width, one.anchorOffsetX), origin(one.verticalCenter, one.height, one.anchorOffsetY),
  );
}
