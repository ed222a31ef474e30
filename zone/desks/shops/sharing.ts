import { shareState } from '../../../src/core/lists/WelfareConst.ts';
import { type Desk, type Feature, refuse } from '../../desk.ts';
import { gainOf } from '../../rules/items.ts';
import { reward } from '../items/bag.ts';

const { notShared, due, taken } = shareState;
const award = ['gold,100', '1000080,0,1'].map(gainOf);

const desk = {
  /** Asked with 1 how it stands, with 2 that the game was shared, with 3 for the reward. */
  31006: (role, { type }) => {
    if (type === 2 && role.share_state === notShared) role.share_state = due;
    if (type === 3) {
      if (role.share_state !== due) refuse(31006, role.share_state === taken ? '奖励已领取' : '尚未分享');
      role.share_state = taken;
      reward(role, award);
    }
    return { res: 1, msg: '', status: role.share_state };
  },
} satisfies Desk;

/** The reward for sharing the game, once. */
export const sharing = { desk } satisfies Feature;
