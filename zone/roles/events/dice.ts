import table from '../../../resource/config/game/travel_world_data.json' with { type: 'json' };
import type { Gain } from '../../rules/items.ts';

/** A player's journey over the maps of the board of dice. */
export const dice = () => ({
  dice: {
    map: 1,
    /** The cell that he stands on. */
    cell: 1,
    /** What the map has brought so far. */
    gains: [] as Gain[],
    /** Today's maps, its throws that are still free, and those that were paid for. */
    round: 1,
    free: table[1].free_times.val,
    paid: 0,
  },
});
