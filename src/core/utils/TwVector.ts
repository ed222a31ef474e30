/** What movement and facing need of vectors. */
import { PosData } from './geometry.ts';

export function subtract(a: PosData, b: PosData): PosData {
  return new PosData(a.x - b.x, a.y - b.y);
}

export function getLength({ x, y }: PosData): number {
  return Math.sqrt(x * x + y * y);
}

export function getLengthByTwoPos(a: PosData, b: PosData): number {
  return getLength(subtract(a, b));
}

/** Makes a vector 1 long; one without a direction points to the right. */
export function normalize(vector: PosData): void {
  const length = getLength(vector);
  Object.assign(vector, length ? { x: vector.x / length, y: vector.y / length } : { x: 1, y: 0 });
}

/** The direction in whole degrees, clockwise from the left; NaN without one, so that nobody turns. */
export function getAngle({ x, y }: PosData): number {
  if (!x) return y ? (y < 0 ? 90 : 270) : NaN;
  const degrees = Math.atan(y / x) * 180 / Math.PI + (x > 0 ? 180 : 0);
  return Math.floor((degrees + 360) % 360);
}
