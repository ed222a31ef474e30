import { Shape } from '../../engine/display/Shape.ts';

/** A piece of a pie, to cut a ring with: from the top clockwise, `share` of the whole, around its own 0, 0. One that was drawn before changes. */
export function pie(radius: number, share: number, shape = new Shape()): Shape {
  shape.graphics.clear();
  const degrees = Math.floor(360 * Math.max(0, Math.min(1, share)));
  if (degrees === 360) shape.graphics.circle(0, 0, radius).fill(0xffffff);
  else if (degrees) shape.graphics.moveTo(0, 0).arc(0, 0, radius, -Math.PI / 2, (degrees - 90) * Math.PI / 180).closePath().fill(0xffffff);
  return shape;
}
