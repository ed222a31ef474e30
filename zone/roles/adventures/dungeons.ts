/** A kind of dungeons, as a player stands there. */
export interface DungeonProgress {
  /** Counted on this day: attempts used and bought, and dungeons passed for the first time. */
  day: number;
  used: number;
  bought: number;
  passed: number;
  /** By the ids of the dungeons that were passed: how often, and when first, in seconds; of a tower's floor also the battle. */
  clears: Record<number, { count: number; first: number; record?: number } | undefined>;
  /** Those whose box or floor reward was taken. */
  taken: number[];
}

/** Daily copies, towers and the fairyland, by their kind. */
export const dungeons = () => ({ dungeons: {} as Record<number, DungeonProgress | undefined> });
