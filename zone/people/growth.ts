/** How far the zone's people have come: they grow with its days, some steps ahead of the players. */

/** The levels of the weakest, and of the best in the end. */
export const [youngest, grownUp] = [12, 110];

/** They are better than who plays every day, and than whoever outruns that, by so much; they grow by steps of so many levels. */
const [lead, step] = [1.25, 5];

/** The level of who plays every day, by the day of the zone. */
const usualLevel = (day: number) => 27 + 28 * Math.log10(day);

/** The level that the best of them have reached on a day of the zone, the first being 1; `best` is that of its best player. */
export const reachedOn = (day: number, best: number): number =>
  Math.min(grownUp, Math.ceil(lead * Math.max(usualLevel(Math.max(1, day)), best) / step) * step);

/**
 * The level of somebody who will be `grown` in the end, while the best have only reached another. Beginners stay as they are; the others
 * come after them the closer, the younger the zone is.
 */
export function levelWhen(reached: number, grown: number): number {
  const beginner = reached * 0.7;
  return grown < beginner ? grown : beginner + (reached - beginner) * (grown - beginner) / (grownUp - beginner);
}

/** The campaign's stages by level, as players come to them. */
const stages = [[12, 11], [25, 50], [34, 55], [39, 64], [45, 75], [51, 87], [59, 103], [65, 115], [70, 125], [grownUp, 159]];

/** The levels of their heroes by their own: those of players rise fastest when they get their high stars. */
const heroLevels = [[youngest, 1], [45, 42], [55, 68], [70, 114], [90, 122], [grownUp, 130]];

function between(steps: readonly number[][], level: number): number {
  const next = Math.max(1, steps.findIndex(([one]) => one >= level));
  const [[from, first], [to, last]] = [steps[next - 1], steps[next]];
  return first + (last - first) * (level - from) / (to - from);
}

/** Where somebody of a level stands in the campaign. */
export const stageOfLevel = (level: number): number => Math.round(between(stages, level));

/** How far his heroes usually are. */
export const heroLevelOf = (level: number): number => between(heroLevels, level);
