/** The maze; `index` is a cell. */
import { i16, i32, i64, i8, text, u32, u8 } from '../kinds.ts';
import { lineupHero, look, place, result } from '../shapes.ts';

/** What happens on a cell of the maze: a fight, a hero for hire, herbs, a shop … */
const mazeEvent = {
  event_id: i32,
  /** The cell. */
  index: i16,
  /** 0 untouched, 1 chosen, 2 won, with a relic to choose, 3 done, 4 closed. */
  status: i8,
  fc: u32,
  /** The relics to choose from. */
  relic_list: [{ index: i8, id: i32, num: i32, selected: i8 }],
};

/** The guard of a cell, its heroes with the HP that they have left. */
export const guard = {
  res: i8,
  msg: text,
  index: i16,
  role_name: text,
  role_fc: u32,
  role_id: i64,
  role_lev: i16,
  role_looks: [look],
  enemy_hero_list: [{ ...lineupHero, hp: u32, hp_max: u32 }],
};

/** A level of the maze's battle pass: the experience that it needs, and 1 for each reward taken. */
const passLevel = { exp: i32, is_reward: i8, is_adv_reward: i8 };

export const requests = {
  /** The whole floor. */
  20201: {},
  /** Chooses the event of a cell, which closes the others to choose from. */
  20202: {
    index: i16,
    /** 1 fight, 2 herbs or healer, 3 hire, 4 shop. */
    op_type: i8,
    /** The hero to hire. */
    arg_list: [{ arg: i32 }],
  },
  /** Moves to a cell. */
  20203: { index: i16 },
  /** Goes to the next floor. */
  20204: { /** 1 for the difficult one. */ is_diff: i8 },
  /** Carries out the chosen event: fights, hires, leaves the shop. */
  20205: { index: i16 },
  /** The guard of a cell. */
  20206: { index: i16 },
  /** Keeps the HP as a lost fight has left it. */
  20207: { index: i16 },
  /** Heroes for hire. */
  20210: { index: i8 },
  /** Takes a relic after a fight. */
  20212: { index: i8, relic_index: i8 },
  /** The shop of a cell. */
  20213: { index: i8 },
  /** Buys there. */
  20214: { index: i8, shop_id: i32, /** All that are left. */ num: i32 },
  /** One of the two choices that herbs and healers offer. */
  20215: { index: i16, /** 0 or 1. */ use: i8 },
  /** Where the hired heroes stand in the line-up. */
  20216: { embattle_rent_list: [place] },
  /** The HP of all heroes. */
  20217: {},
  /** Uses an HP potion. */
  20218: {},
  /** Takes the reward of the floor. */
  20219: {},
  /** Whether the player has been in the maze. */
  20220: {},
  /** The battle pass of the maze. */
  20230: {},
  /** Takes the rewards of a level. */
  20232: { exp: i32 },

  /** Exchanges a hero for another. */
  30310: { id: i32 },
};

export const answers = {
  20201: {
    res: i8,
    msg: text,
    layer: i32,
    /** When the maze starts over, in seconds. */
    reset_time: i32,
    is_activity_open: u8,
    /** 1 when the next floor may be a difficult one. */
    open_diff: i8,
    /** 1 when this one is. */
    is_diff: i8,
    event_list: [mazeEvent],
    /** The player's relics. */
    relic_list: [{ id: i32, num: i32 }],
    /** The hired heroes. */
    rent_list: [lineupHero],
    /** The reward of the floor, the first entry only; status 1 once it is taken. */
    boos_reward: [{ status: i8, item_list: [{ id: i32, num: i32 }] }],
  },
  20202: result,
  20203: { res: i8, msg: text, index: i16 },
  20204: result,
  20205: result,
  20206: guard,
  20207: result,
  /** Events that have changed. */
  20208: { res: i8, msg: text, event_list: [mazeEvent] },
  /** The player's relics. */
  20209: { res: i8, msg: text, relic_list: [{ id: i32, num: i32 }] },
  20210: { res: i8, msg: text, index: i16, hero_list: [lineupHero] },
  /** The hired heroes. */
  20211: { res: i8, msg: text, rent_list: [lineupHero] },
  20212: result,
  20213: {
    res: i8,
    msg: text,
    goods_list: [{ shop_id: i32, left_num: i32, item_id: i32, item_num: i32, consume_id: i32, consume_num: i32, discount: i16 }],
  },
  20214: result,
  20215: result,
  20216: result,
  /** HP are out of 10000; hired heroes have role 0, heroes that are not listed are unhurt. */
  20217: { res: i8, msg: text, hp_list: [{ role_id: i64, id: i32, hp: u32 }] },
  20218: result,
  20219: result,
  20220: { res: i8, msg: text, is_pass: i8 },
  20230: {
    id: i32,
    /** 1 once the advanced rewards are paid for. */
    is_adv: i8,
    end_time: i32,
    /** 1 while it is open. */
    status: i8,
    /** The player's experience. */
    exp: i32,
    count_award: [passLevel],
  },
  /** Rewards were taken. */
  20231: { exp_award: [passLevel] },
  20232: result,
  30310: { res: i8, msg: text, new_base_id: i32 },
};
