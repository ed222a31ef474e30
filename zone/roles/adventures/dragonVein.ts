/** A slot of the dragon vein; they count from 1. */
export interface VeinSlot {
  index: number;
  /** The hero's id; 0 in an empty one. */
  hero: number;
  /** The hero's own level, which he has again when he is taken out. */
  lev: number;
  /** When an emptied slot can be used again, in seconds. */
  cd: number;
}

export const dragonVein = () => ({
  vein: {
    /** Its own level; 0 until it is activated. */
    lev: 0,
    /** Slots that were bought. */
    bought: 0,
    slots: [] as VeinSlot[],
  },
});
