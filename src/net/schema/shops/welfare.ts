/** The welfare hall: sign-in, cards, funds, gifts for time and level; sharing rewards. */
import { i32, i8, text, u32 } from '../kinds.ts';
import { result } from '../shapes.ts';

export const requests = {
  // ---- daily sign-in
  30101: {},
  /** Signs in for today. */
  30102: {},
  /** Takes the box for the days signed so far. */
  30103: {},
  /** Takes today's reward once more, after a recharge. */
  30104: {},

  // ---- month cards
  30105: {},
  /** Takes a card's reward of today. */
  30107: { card_id: u32 },

  /** Gift packs: the free one of the day, and how often the others were bought. */
  30108: {},

  // ---- growth fund: bought by grades, pays for the levels that the role reaches
  30112: {},
  /** Takes the reward of a level; 0 takes all that are due. */
  30114: { fund_id: u32 },

  /** Takes the free gift pack of the day. */
  30115: {},

  // ---- growth gifts, sold for money (30116) or for gold (30118)
  30116: {},
  /** Takes one that isn't paid for. */
  30117: { gift_id: u32 },
  30118: {},
  /** Buys one. */
  30119: { gift_id: u32 },

  /** How often the limited gifts of a recruitment were bought: 1 magic weapons, 2 spirit animals. */
  30120: { type: i8 },
  /** Takes a free one. */
  30121: { gift_id: i32 },

  // ---- rewards for time online and for login days
  30122: {},
  30123: { id_list: [{ id: i8 }] },

  // ---- privileges
  31001: {},
  /** Buys one with gold. */
  31002: { gift_id: i32 },

  /** The reward for sharing the game: 1 asks how it stands, 2 reports a share, 3 takes it. */
  31006: { type: i8 },
  31007: { type: i8 },
};

export const answers = {
  30101: {
    is_sign: i8,
    /** Days signed in this round of the calendar. */
    acc_days: i32,
    acc_cycle: i32,
    /** Days that count for the boxes, which have rounds of their own. */
    cont_days: i32,
    cont_cycle: i32,
    /** 1 once the box of `cont_days` is taken. */
    is_cont_award: i8,
    /** 1 once today's second reward is taken. */
    is_crg_award: i8,
  },
  30102: result,
  30103: result,
  30104: result,
  30105: {
    card_list: [{
      card_id: u32,
      /** Yuan recharged towards the card. */
      charge: i32,
      /** When it ends, in seconds; 0 for a card never bought. */
      expire: i32,
      buy_times: i32,
      /** 1 once today's reward is taken. */
      is_award: i8,
    }],
  },
  /** The month cards are to be asked for again. */
  30106: result,
  30107: { res: i8, msg: text, card_id: u32 },
  30108: {
    /** 1 once the free pack of the day is taken. */
    is_reward: i8,
    /** How often each pack was bought in the present round of its kind. */
    gift_list: [{ id: i32, buy_times: i32 }],
    day_cycle: i32,
    week_cycle: i32,
    month_cycle: i32,
    advance_cycle: i32,
    /** When the next round begins, in seconds. */
    week_rtime: i32,
    month_rtime: i32,
    advance_rtime: i32,
  },
  /** A gift pack was bought. */
  30109: { res: i8, msg: text, gift_id: i32, buy_times: i32 },
  30112: {
    /** The grade on offer. */
    grade: i32,
    /** Its levels; none until it is bought. */
    fund_list: [{ fund_id: u32, is_reach: i8, is_reward: i8 }],
  },
  /** The growth fund is to be asked for again. */
  30113: result,
  30114: {
    res: i8,
    msg: text,
    /** 1 once the whole grade is taken and the next is on offer. */
    reward_all: i8,
    fund_ids: [{ fund_id: u32 }],
  },
  30115: result,
  30116: {
    end_time: i32,
    /** 1 shows the price beside the button, not on it. */
    is_test: i8,
    gift_list: [{ id: u32, buy_times: i32 }],
  },
  30117: { res: i8, msg: text, gift_id: u32, buy_times: i32 },
  30118: { gift_list: [{ id: u32, buy_times: i32 }] },
  30119: { res: i8, msg: text, gift_id: u32, buy_times: i32 },
  30120: { res: i8, msg: text, type: i8, buy_list: [{ gift_id: i32, buy_times: i32 }] },
  30121: { res: i8, msg: text, gift_id: i32, buy_times: i32 },
  30122: {
    login_time: i32,
    /** Seconds online before this login. */
    online_time: i32,
    /** How many days the player has logged in. */
    login_day: i32,
    /** The rewards taken. */
    id_list: [{ id: i8 }],
  },
  30123: { res: i8, msg: text, id_list: [{ id: i8 }] },
  31001: { privilege_list: [{ gift_id: i32, /** In seconds; -1 lasts for good. */ expire_date: i32 }] },
  31002: { res: i8, msg: text, gift_id: i32, expire_date: i32 },
  31003: { privilege_id: i32 },
  31004: { privilege_id: i32 },
  31006: { res: i8, msg: text, /** 0 not shared yet, 1 claimable, 2 taken. */ status: i8 },
};
