/** Where cards of heroes turn up: the middle of their lower edge, from the middle of the window. */

/** Ten in three rows, in the order of the draw. */
const ten: readonly (readonly [x: number, y: number])[] = [
  [0, 300], [175, -300], [-263, 0], [176, 300], [0, -300], [264, 0], [-174, -300], [89, 0], [-174, 300], [-87, 0],
];

export const placesOf = (count: number): typeof ten => count === 1 ? [[0, 142]] : ten;

/** Who comes alone is seen from nearby. */
export const sizeOf = (count: number): number => count === 1 ? 1.7 : 1;

/** In ms: when they turn up. */
export const turnTimeOf = (count: number): number => count === 1 ? 1300 : 1700;
