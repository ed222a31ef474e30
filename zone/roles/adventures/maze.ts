import type { Maze } from '../../rules/adventures/maze/rules.ts';

/** What its pass counts during a term, and the steps whose rewards were taken on each side. */
export const mazePass = () => ({ id: 0, end_time: 0, exp: 0, is_adv: 0, free: [] as number[], paid: [] as number[] });

export const maze = () => ({
  maze: {
    /** None before the first one. */
    floor: undefined as Maze | undefined,
    /** When it is laid out anew, in seconds. */
    reset_time: 0,
    /** The player has been in this one. */
    is_visited: false,
    /** He has been through one: then there are difficult floors. */
    is_master: false,
    pass: mazePass(),
  },
});
