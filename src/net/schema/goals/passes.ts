/** The battle pass of the ranked ladder. */
import { i16, i32, i8 } from '../kinds.ts';
import { result } from '../shapes.ts';

/** The same for a number of wins on the ladder … */
const passWins = { win_num: i16, is_reward: i8, is_adv_reward: i8 };

export const requests = {
  19158: {},
  /** Takes the rewards for a number of wins. */
  19160: { win_num: i16 },
};

export const answers = {
  19158: {
    /** The season; 0 between two. */
    id: i32,
    end_time: i32,
    /** 1 while the season runs. */
    status: i8,
    win_num: i16,
    /** 1 once the paid tier was bought. */
    is_adv: i8,
    win_num_award: [passWins],
  },
  /** Rewards were taken. */
  19159: { lev_award: [passWins] },
  19160: result,
};
