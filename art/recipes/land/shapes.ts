/** Lines and areas on a land: where they lie, and how they are drawn. */

export type Spot = readonly [x: number, y: number];

/** So many steps from one point of a curve to the next. */
const steps = 8;

/** A smooth line through some points, as many short pieces. */
export function curve(points: readonly Spot[], isClosed = false): Spot[] {
  const count = points.length;
  const at = (index: number) => isClosed ? points[(index + count) % count] : points[Math.min(Math.max(index, 0), count - 1)];
  const pieces = points.slice(0, isClosed ? count : count - 1).flatMap((_point, index) =>
    Array.from({ length: steps }, (_step, step) => between([-1, 0, 1, 2].map(offset => at(index + offset)), step / steps)));
  return isClosed ? pieces : [...pieces, points[count - 1]];
}

/** A point between the second and the third of four. */
function between(four: Spot[], t: number): Spot {
  const along = (axis: 0 | 1) => {
    const [a, b, c, d] = four.map(point => point[axis]);
    return b + t / 2 * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a)));
  };
  return [along(0), along(1)];
}

export const wayThrough = (points: readonly Spot[]): string => `M${points.map(([x, y]) => `${Math.round(x)},${Math.round(y)}`).join(' L')}`;

/** How far a place lies from a line. */
export function distanceTo(line: readonly Spot[], x: number, y: number): number {
  let nearest = Infinity;
  for (let i = 1; i < line.length; i++) {
    const [[ax, ay], [bx, by]] = [line[i - 1], line[i]];
    const [dx, dy] = [bx - ax, by - ay];
    const share = Math.min(1, Math.max(0, ((x - ax) * dx + (y - ay) * dy) / (dx * dx + dy * dy || 1)));
    nearest = Math.min(nearest, Math.hypot(x - ax - dx * share, y - ay - dy * share));
  }
  return nearest;
}

/** Whether a place lies within a closed line. */
export function isWithin(line: readonly Spot[], x: number, y: number): boolean {
  let isInside = false;
  for (let i = 0, j = line.length - 1; i < line.length; j = i++) {
    const [[ax, ay], [bx, by]] = [line[i], line[j]];
    if (ay > y !== by > y && x < (bx - ax) * (y - ay) / (by - ay) + ax) isInside = !isInside;
  }
  return isInside;
}
