/** The guards of all training modes: one unit of the tables for each level, with three quarters of what people of that level have. */
export const [firstGuard, lastGuard] = [14, 110];
const firstId = 20000;

/** The unit that guards what is made for a level; the weakest or the strongest one beyond their ends. */
export const guardsFor = (lev: number): number => firstId + Math.round(Math.min(lastGuard, Math.max(firstGuard, lev)));
