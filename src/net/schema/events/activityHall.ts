/**
 * The hall of limited activities: its list, and the pages that it shows.
 *
 * Times are the server's, in seconds. An activity's `unique_id` or `term_id` is its row in the tables, a `record_id` a
 * battle to watch, a `charge_id` what to pay for. Of draws, `next_free_time` is 0 when no free one is awaited, and
 * `cur_stage` counts towards the rewards in `stage_list`.
 */
import { i16, i32, i64, i8, type RecordOf, text, u32, u8 } from '../kinds.ts';
import {
  exchangeOffer, itemNum, itemQuantity, result, runningActivity, shopBuyListVo, stageReward, stageTaken,
} from '../shapes.ts';

/** An activity of the list. */
const actInfo = {
  activity_id: i32,
  /** 0 closed, 1 open, 2 over but still shown, 3 closed to this player. */
  status: i8,
  start_time: i32,
  end_time: i32,
  /** Its button in the city counts down to this. */
  close_time: i32,
  /** The hall that shows it: 1 recruit events, 2 festival, 3 lucky beast; any other value means none. */
  entrance: i32,
};
export type ActInfo = RecordOf<typeof actInfo>;

const activities = { activity_list: [actInfo] };

/** A goal of the daily star-up: the stars gained, the amount recharged. */
const dailyUpStarGIftInfo = { id: i32, /** 0 in progress, 1 ready, 2 taken. */ status: i8, star_value: i32, charge_value: i32 };
export type DailyUpStarGIftInfo = RecordOf<typeof dailyUpStarGIftInfo>;

/** The reward for doing something `times` times. */
const timesReward = { times: i32, /** 0 not reached, 1 ready, 2 taken. */ status: i8, items: [itemQuantity] };

/** How often it was done so far, and all its rewards … */
const timesRewards = { activity_id: i32, unique_id: i32, times: i32, end_time: i32, list: [timesReward] };

/** … and how both have changed. */
const timesChanged = { activity_id: i32, times: i32, list: [timesReward] };

/** A player's win at the voucher wheel; `multiple` is in ten-thousandths. */
const voucherWheelLogVo = { name: text, invest_num: i32, multiple: i32, gain_num: i32 };
export type VoucherWheelLogVo = RecordOf<typeof voucherWheelLogVo>;

export const requests = {
  19001: { id: i32 },
  /** All activities of the player; 19003 brings those that have changed. */
  19002: {},
  /** Gifts for reaching a level, a limited number of each. */
  19011: {},
  /** Takes the gift for a level. */
  19012: { lev: i16 },
  /** The goals of the daily star-up. */
  19013: {},
  /** Takes the reward of a daily star-up goal. */
  19014: { id: i32 },
  /** Rewards for levying taxes; `task_list` names those taken. */
  19021: { activity_id: i32 },
  /** Takes a reward for levying taxes. */
  19023: { activity_id: i32, task_id: i32 },
  /** The exchange shop of an activity, with a currency of its own. */
  19024: { activity_id: i32 },
  /** Buys from an activity's exchange shop. */
  19025: { activity_id: i32, shop_id: i32, num: i32 },
  /** How many of the weekly gift packs were bought; they cost money. */
  19026: { activity_id: i32 },
  /** Rewards for the amount recharged during an activity; `task_list` names those taken. */
  19028: { activity_id: i32 },
  /** Takes a reward for the amount recharged during an activity. */
  19030: { activity_id: i32, task_id: i32 },
  /** Rewards for quick battles. */
  19043: { activity_id: i32 },
  /** Takes the reward for so many quick battles. */
  19045: { activity_id: i32, times: i32 },
  /** Rewards for travel errands. */
  19046: { activity_id: i32 },
  /** Takes the reward for so many travel errands. */
  19048: { activity_id: i32, times: i32 },
  /** Rewards for rescue events. */
  19049: { activity_id: i32 },
  /** Takes the reward for so many rescue events. */
  19051: { activity_id: i32, times: i32 },
  19052: { activity_id: i32 },
  19054: { activity_id: i32, times: i32 },
  /** Rewards for floors cleared in the tomb. */
  19068: { activity_id: i32 },
  /** Takes the reward for so many floors of the tomb. */
  19070: { activity_id: i32, times: i32 },
  /** The artifact draw, which favours one artifact. */
  19071: { activity_id: i32 },
  /** Draws artifacts, once or ten times. */
  19072: { times: u8 },
  /** Takes a stage reward of the artifact draw. */
  19073: { stage: i32 },
  /** The returning players' shop, where help points are spent. */
  19096: { activity_id: i32 },
  /** Buys from the returning players' shop. */
  19097: { id: i32, num: i32 },
  /** Goes out whenever the returning players' shop is shown; it has no answer. */
  19098: {},
  /** Rewards for the number of days with a recharge; `reward_his` names those taken. */
  19101: {},
  /** Takes a reward for days with a recharge. */
  19103: { id: i32 },
  /** The restriction draw, for jade stones. */
  19305: {},
  /** What can be wished for in the restriction draw: one stone of each library. */
  19306: {},
  /** Sets the wishes of the restriction draw. */
  19307: { wish_show_list: [{ lib_id: i32, base_id: i32 }] },
  /** Draws restrictions, once or ten times. */
  19308: { times: u8 },
  /** Takes a stage reward of the restriction draw. */
  19309: { stage: i32 },
  /** The wishes of the restriction draw were looked at: their red dot goes out. */
  19310: {},
  /** A new server's rewards for the amount recharged. */
  19329: {},
  /** Takes a new server's reward for the amount recharged. */
  19331: { task_id: i32 },
  /** Skins for sale. */
  19336: {},
  /** The theme gifts, one for sale each day; `buy_list` names those bought. */
  19362: { activity_id: i32 },
  /** The voucher wheel: recharging unlocks its draws, vouchers pay for them. */
  19363: { activity_id: i32 },
  /** Turns the voucher wheel. */
  19365: { activity_id: i32 },
  /** The limited-time reward, which can be bought once. */
  20305: {},
  /** The recruit of a wished hero, who is certain after a number of draws; the heroes change with each term. */
  30607: {},
  /** Wishes for a hero. */
  30608: { base_id: i32 },
  /** Recruits; `times` is the price in tokens, or 1 or 10 when gold pays. */
  30609: { times: u8 },
  /** The heroes to wish for were looked at: their red dot goes out. */
  30610: {},
  /** The draw of flying swords, which favours some in each term. */
  30611: {},
  /** Draws flying swords, once or ten times. */
  30612: { times: u8 },
  /** Takes a stage reward of the flying-sword draw. */
  30613: { stage: i32 },
  /** The gifts of the weekend. */
  31501: {},
  /** Takes a gift of the weekend. */
  31502: { id: i32 },
};

export const answers = {
  19002: activities,
  19003: activities,
  19011: {
    end_time: i32,
    list: [{ lev: i16, /** 0 level too low, 1 taken, 2 ready, 3 not to be had. */ status: i8, left: i32 }],
  },
  19012: { res: i8, msg: text, lev: i16 },
  19013: { list: [dailyUpStarGIftInfo] },
  19014: { id: i32 },
  19021: { activity_id: i32, tax_times: i32, end_time: i32, task_list: [{ task_id: i32 }] },
  /** Taxes were levied. */
  19022: { activity_id: i32, tax_times: i32 },
  19023: { res: i8, msg: text, activity_id: i32, task_id: i32 },
  19024: {
    activity_id: i32,
    status: i8,
    /** How much of the shop's currency the player holds. */
    item_num: i32,
    end_time: i32,
    buy_list: [shopBuyListVo],
  },
  19025: { res: i8, msg: text, activity_id: i32, shop_id: i32, /** Bought so far. */ num: i32, item_num: i32 },
  19026: {
    activity_id: i32,
    /** When the counts start anew. */
    end_time: i32,
    /** Each `shop_id` is what was paid for. */
    buy_list: [shopBuyListVo],
  },
  /** A weekly gift pack was bought. */
  19027: { activity_id: i32, shop_id: i32, num: i32 },
  19028: { activity_id: i32, acc_charge: i32, end_time: i32, task_list: [{ task_id: i32 }] },
  /** The amount recharged during the activity has grown. */
  19029: { activity_id: i32, acc_charge: i32 },
  19030: { res: i8, msg: text, activity_id: i32, task_id: i32 },
  19043: timesRewards,
  /** Quick battles were fought. */
  19044: timesChanged,
  19045: { res: i8, msg: text, activity_id: i32, times: i32 },
  19046: timesRewards,
  /** Travel errands were taken. */
  19047: timesChanged,
  19048: { res: i8, msg: text, activity_id: i32, times: i32 },
  19049: timesRewards,
  /** Rescue events were completed. */
  19050: timesChanged,
  19051: { res: i8, msg: text, activity_id: i32, times: i32 },
  19068: timesRewards,
  /** Floors of the tomb were cleared. */
  19069: timesChanged,
  19070: { res: i8, msg: text, activity_id: i32, times: i32 },
  19071: {
    ...runningActivity,
    left_free_times: i32,
    next_free_time: i32,
    /** Draws until the favoured artifact is certain. */
    left_artifact_times: i32,
    cur_stage: i32,
    stage_list: [stageReward],
    record_id: i64,
  },
  19072: {
    res: i8,
    msg: text,
    left_free_times: i32,
    next_free_time: i32,
    left_artifact_times: i32,
    cur_stage: i32,
    item_list: [itemNum],
    stage_list: [stageReward],
  },
  19073: stageTaken,
  19096: { activity_id: i32, status: i8, is_show_icon: i8, is_get_today: i8, end_time: i32, point: i32, list: [exchangeOffer] },
  19097: result,
  19101: { /** Which rewards there are changes with it. */ cycle: i32, days: i32, reward_his: [{ id: i32 }] },
  /** A day with a recharge was added. */
  19102: { days: i32 },
  19103: { res: i8, msg: text, id: i32 },
  /** Shows the notice of a reset, which leads to recharging. */
  19231: {},
  19305: {
    unique_id: i32,
    status: i8,
    /** 0 until the wishes were looked at. */
    first_red_status: i8,
    left_free_times: i32,
    next_free_time: i32,
    /** Draws for gold that are left today. */
    remain_draw_num: i32,
    cur_stage: i32,
    /** Where the progress bar ends. */
    max_show_stage: i32,
    stage_list: [stageReward],
  },
  19306: { wish_show_list: [{ lib_id: i32, lib_name: text, items: [{ base_id: i32, is_wish: i8 }] }] },
  19307: result,
  19308: {
    res: i8,
    msg: text,
    left_free_times: i32,
    next_free_time: i32,
    remain_draw_num: i32,
    cur_stage: i32,
    item_list: [itemNum],
    stage_list: [stageReward],
  },
  19309: stageTaken,
  19310: { first_red_status: i8 },
  19329: {
    /** 1 while it runs. */
    status: i8,
    end_time: i32,
    total: i32,
    acc_list: [{
      task_id: i32,
      /** 0 not reached, 1 ready, 2 taken. */
      status: i8,
      /** The amount that earns it. */
      cost: i32,
      /** Orders those of equal status. */
      money: i32,
      items: [itemQuantity],
    }],
  },
  /** The amount recharged has grown. */
  19330: { total: i32 },
  19331: { res: i8, msg: text, task_id: i32 },
  19336: {
    res: i8,
    msg: text,
    skin_list: [{
      id: i32,
      sort: i16,
      gift_id: i32,
      gift_name: text,
      price: i32,
      realm: u8,
      resource: text,
      items: [itemQuantity],
      is_buy: i8,
      has_hero: i8,
    }],
  },
  19362: { res: i8, msg: text, activity_id: i32, unique_id: i32, start_time: i32, end_time: i32, buy_list: [{ id: i32 }] },
  19363: {
    activity_id: i32,
    unique_id: i32,
    start_time: i32,
    end_time: i32,
    /** Draws made. */
    times: i32,
    /** The amount recharged during the activity, in vouchers. */
    crystal: u32,
    /** Oldest first. */
    invest_log: [voucherWheelLogVo],
  },
  /** Somebody has won at the voucher wheel. */
  19364: { activity_id: i32, name: text, invest_num: i32, multiple: i32, gain_num: i32 },
  19365: { res: i8, msg: text, activity_id: i32, times: i32, /** The piece that won, 1 to 8; 0 for none. */ grid: i8 },
  /** The amount that unlocks draws of the voucher wheel has grown. */
  19366: { activity_id: i32, crystal: u32 },
  20305: {
    res: i8,
    msg: text,
    is_open: i8,
    /** 1 when it was bought. */
    is_charge: i8,
    end_time: i32,
    /** 32 bits here, unlike elsewhere. */
    record_id: i32,
    charge_id: i32,
    item_list: [{ item_id: i32, item_num: i32 }],
  },
  30607: {
    term_id: i32,
    /** When the next term begins. */
    end_time: i32,
    /** The hero wished for; 0 for none. */
    wish_item_bid: i32,
    /** Draws until it is certain. */
    remain_stage: i32,
    left_free_times: i32,
    next_free_time: i32,
    /** Draws for gold that are left today. */
    remain_gold_draw_num: i32,
    remain_draw_num: i32,
    /** 0 until the wishes were looked at. */
    first_red_status: i8,
    /** The heroes to choose from, and how often each was had, of how many times. */
    wish_show_list: [{ base_id: i32, num: i32, had_times: i32, limit_times: i32 }],
  },
  30608: { res: i8, msg: text, base_id: i32 },
  30609: {
    res: i8,
    msg: text,
    wish_item_bid: i32,
    /** How often that hero was had. */
    had_times: i32,
    remain_stage: i32,
    left_free_times: i32,
    next_free_time: i32,
    remain_gold_draw_num: i32,
    remain_draw_num: i32,
  },
  30610: { first_red_status: i8 },
  30611: {
    term_id: i32,
    /** 0 while there is none. */
    status: i8,
    /** When the next term begins. */
    end_time: i32,
    left_free_times: i32,
    next_free_time: i32,
    /** Draws for gold that are left today. */
    remain_draw_num: i32,
    cur_stage: i32,
    /** Where the progress bar ends. */
    max_show_stage: i32,
    /** The favoured swords. */
    up_list: [{ up_item_bid: i32 }],
    stage_list: [stageReward],
  },
  30612: {
    res: i8,
    msg: text,
    left_free_times: i32,
    next_free_time: i32,
    remain_draw_num: i32,
    cur_stage: i32,
    stage_list: [stageReward],
  },
  30613: stageTaken,
  31501: {
    /** 0 while there are none. */
    status: i8,
    start_time: i32,
    end_time: i32,
    gift_list: [{
      id: i32,
      /** 6 Saturday, 7 Sunday, 1 Monday. */
      day: i8,
      /** 0 not yet, 1 ready, 2 taken, 3 expired. */
      status: i8,
      item_list: [itemNum],
    }],
  },
  31502: { res: i8, msg: text, id: i32 },
};
