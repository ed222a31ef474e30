/** A place on the mountain where tools work. */
export interface MountainSlot {
  /** The tool, and what it will find; 0 while the slot is empty. */
  shovel_id: number;
  item_id: number;
  num: number;
  /** When it has found that, in seconds. */
  end_time: number;
  /** The player was told so. */
  is_told: boolean;
}

export const emptySlot = (): MountainSlot => ({ shovel_id: 0, item_id: 0, num: 0, end_time: 0, is_told: false });

/** What its pass counts during a term, and the thresholds whose rewards were taken on each side. */
export const mountainPass = () => ({ id: 0, end_time: 0, count: 0, is_adv: 0, free: [] as number[], paid: [] as number[] });

export const mountain = () => ({
  mountain: {
    slots: Array.from({ length: 6 }, emptySlot),
    /** On this day the free speed-up was used. */
    free_day: 0,
    /** The player was told that it is open to him. */
    is_known: false,
    pass: mountainPass(),
  },
});
