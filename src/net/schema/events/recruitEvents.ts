/**
 * Events around recruitment, and what is sold and won beside them.
 *
 * `status` and `entrance` of an activity are those of `ActInfo`; times, ids of tables, battles and payments, and the
 * fields of draws are as in activityHall.ts.
 */
import { i16, i32, i64, i8, text, u8 } from '../kinds.ts';
import {
  exchangeOffer, itemNum, itemQuantity, result, runningActivity, shopBuyListVo, stageReward, stageTaken,
} from '../shapes.ts';

/** Goods for money, each a limited number of times. */
const market = {
  activity_id: i32,
  unique_id: i32,
  entrance: i32,
  status: i8,
  end_time: i32,
  good_list: [{ charge_id: i32, left_times: i32, items: [itemQuantity] }],
};

/** Items for money: bought `buy_times` of `limit` times, worth `origin`, for `price`. */
const giftPack = { charge_id: i32, items: [itemQuantity], buy_times: i32, limit: i32, origin: i32, price: i32 };

/** A recruit that favours some heroes. */
const recruitEvent = {
  ...runningActivity,
  left_free_times: i32,
  next_free_time: i32,
  /** Draws until a favoured hero is certain. */
  left_up_times: i32,
  cur_stage: i32,
  stage_list: [stageReward],
};

/** The heroes drawn, and what the draw has changed in the event. */
const recruited = {
  res: i8,
  msg: text,
  times: u8,
  hero_list: [{ base_id: i32 }],
  left_free_times: i32,
  next_free_time: i32,
  left_up_times: i32,
  cur_stage: i32,
  stage_list: [stageReward],
};

/** A gift pack was paid for. */
const giftBought = { res: i8, msg: text, activity_id: i32, charge_id: i32, buy_times: i32 };

/** A task of the number draw, which takes part with a number. */
const drawTask = {
  id: i32,
  task_name: text,
  value: i32,
  target_value: i32,
  /** Its number; 0 for none. */
  draw_num: i32,
  /** The draw that it takes part in, 1 to 4. */
  draw_type: i8,
  /** 0 not done, 1 done, 2 has won, 3 its prize was taken. */
  status: i8,
  /** Where the task is fulfilled, a key of the ways to get items. */
  link: i32,
};

/** A treasure that can be chosen as the final one, from `layer` on and `option_left` more times. */
const finalTreasure = { id: i32, item_id: i32, num: i32, layer: i32, option_left: i32, option_limit: i32, selected: i8 };

/** A cell of the treasure dig. */
const digCell = {
  /** From 1. */
  index: i8,
  /** -1 locked until the final treasure is chosen, 0 hidden, 1 dug. */
  status: i8,
  item_id: i32,
  num: i32,
};

/** The prizes of a layer: `cur_num` of `total` are taken; `is_final` marks the final treasure. */
const layerPrizes = { stats_list: [{ item_id: i32, num: i32, total: i32, cur_num: i32, is_final: i8 }] };

export const requests = {
  /** A limited market. */
  19031: { activity_id: i32 },
  /** Rewards for each day. */
  19033: { activity_id: i32 },
  /** Takes the reward for a day. */
  19034: { day: i16 },
  /** A limited gift pack. */
  19035: { activity_id: i32 },
  /** The limited hero recruit. */
  19036: { activity_id: i32 },
  /** Recruits at 19036, once or ten times. */
  19037: { times: u8 },
  /** Takes a stage reward of 19036. */
  19039: { stage: i32 },
  /** Rewards for recharging. */
  19040: { activity_id: i32 },
  /** Takes the reward that `money` earns. */
  19042: { activity_id: i32, money: i32 },
  /** Packs at a limited discount. */
  19074: {},
  /** Artifacts at a discount, as a gift pack. */
  19076: { activity_id: i32 },
  /** The recruit of new heroes. */
  19078: {},
  /** Recruits at 19078, once or ten times. */
  19079: { times: u8 },
  /** Takes a stage reward of 19078. */
  19080: { stage: i32 },
  /** Rewards for raising a hero to a number of stars. */
  19081: {},
  /** Takes a reward for stars. */
  19082: { id: i8 },
  /** The fashion gift pack. */
  19083: { activity_id: i32 },
  /** Archery: each shot wins one of nine prizes. */
  19085: { activity_id: i32 },
  /** Shoots an arrow. */
  19086: {},
  /** Buys arrows. */
  19087: { buy_num: i16 },
  /** The new players' recharge offer, with a pool of jade. */
  19088: { activity_id: i32 },
  /** The jade shop, where items are exchanged. */
  19089: { activity_id: i32 },
  /** Exchanges items in the jade shop. */
  19090: { id: i32, num: i32 },
  /** The gift pack of the jade draw. */
  19091: { activity_id: i32 },
  /** The number draw: in each period tasks bring numbers, and some of them win. */
  19170: { activity_id: i32 },
  19171: { loop: u8, id: i32 },
  /** Takes all prizes of the number draw. */
  19172: {},
  /** The treasure dig: layers of cells, and a final treasure to choose. */
  19221: { activity_id: i32 },
  /** The cells and the final treasures of the current layer. */
  19222: {},
  /** Chooses the final treasure. */
  19223: { id: i32 },
  /** Digs a cell. */
  19224: { index: i8 },
  /** Goes on to the next layer. */
  19225: {},
  /** The prizes of the layers. */
  19226: { layer_lower: i32, layer_upper: i32 },
  /** Buys the item that digging costs. */
  19227: { num: i16 },
  19228: {},
  /** The prices of the item that digging costs. */
  19232: {},
  /** A limited market, like 19031. */
  19301: { activity_id: i32 },
  /** The event boss. */
  19313: {},
  /** Challenges the event boss. */
  19314: {},
  /** Buys one more challenge. */
  19315: {},
  /** The shop for the event boss's points. */
  19316: {},
  /** Buys from the event boss's shop. */
  19317: shopBuyListVo,
  /** Rewards for spending jade. */
  19325: { activity_id: i32 },
  /** Takes the reward that `cost` earns. */
  19327: { activity_id: i32, cost: i32 },
  /** The recruit that favours a hero of choice. */
  19340: {},
  /** Recruits at 19340, once or ten times. */
  19341: { times: u8 },
  /** Chooses the hero that 19340 favours. */
  19342: { base_id: i32 },
  /** Takes a stage reward of 19340; 19344 brings the changed list. */
  19343: { stage: i32 },
};

export const answers = {
  19031: market,
  /** Something was bought at 19031. */
  19032: { charge_id: i32, left_times: i32 },
  19033: { activity_id: i32, status: i8, list: [{ day: i16, /** 1 ready, 2 taken. */ status: i8 }] },
  19034: { res: i8, msg: text, day: i16 },
  19035: {
    activity_id: i32,
    unique_id: i32,
    entrance: i32,
    status: i8,
    end_time: i32,
    gift_name: text,
    /** The hero shown beside it, and its skin; 0 for none. */
    hero_base_id: i32,
    skid_id: i8,
    record_id: i64,
    list: [giftPack],
  },
  19036: { ...recruitEvent, record_id: i64 },
  19037: recruited,
  19038: giftBought,
  19039: stageTaken,
  19040: {
    activity_id: i32,
    entrance: i32,
    status: i8,
    end_time: i32,
    acc_charge: i32,
    acc_list: [{ money: i32, /** 0 not reached, 1 ready, 2 taken. */ status: i8, items: [itemQuantity] }],
  },
  /** The amount recharged has grown. */
  19041: { activity_id: i32, acc_charge: i32 },
  19042: { res: i8, msg: text, activity_id: i32, money: i32 },
  19074: {
    activity_id: i32,
    status: i8,
    start_time: i32,
    end_time: i32,
    slogan: text,
    list: [{ charge_id: i32, origin: i32, price: i32, limit: i32, buy_times: i32, gift_name: text, items: [itemQuantity] }],
  },
  /** A pack at a limited discount was paid for. */
  19075: { res: i8, msg: text, charge_id: i32, buy_times: i32 },
  19076: { activity_id: i32, entrance: i32, status: i8, end_time: i32, gift_name: text, list: [giftPack] },
  19077: giftBought,
  19078: { ...recruitEvent, record_id: i64 },
  19079: recruited,
  19080: stageTaken,
  19081: {
    activity_id: i32,
    status: i8,
    hero_base_id: i32,
    end_time: i32,
    list: [{ id: i8, star: u8, /** 0 not reached, 1 ready, 2 taken. */ status: i8, items: [itemQuantity] }],
  },
  19082: { res: i8, msg: text, id: i8 },
  19083: {
    activity_id: i32,
    entrance: i32,
    status: i8,
    end_time: i32,
    gift_name: text,
    hero_base_id: i32,
    skid_id: i8,
    record_id: i64,
    list: [giftPack],
  },
  19084: giftBought,
  19085: {
    activity_id: i32,
    unique_id: i32,
    status: i8,
    end_time: i32,
    /** Shots made, of so many. */
    total: i32,
    max: i32,
    record_id: i64,
    turntable_items: [{ index: i8, base_id: i32, icon_id: i32, num: i32, /** 1 when won. */ status: i8 }],
  },
  19086: { res: i8, msg: text, unique_id: i32, total: i32, /** The prize won. */ index: i8 },
  19087: result,
  19088: {
    activity_id: i32,
    status: i8,
    end_time: i32,
    /** The jade left in the pool. */
    left_gold: i32,
    percent: i32,
    /** While 0, its button leads those who have paid much to the monthly gift … */
    month_flag: i8,
    /** … and then, while 0, to the weekly one. */
    week_flag: i8,
  },
  19089: { activity_id: i32, entrance: i32, status: i8, end_time: i32, point: i32, list: [exchangeOffer] },
  19090: result,
  19091: {
    activity_id: i32,
    entrance: i32,
    status: i8,
    end_time: i32,
    gift_name: text,
    hero_base_id: i32,
    skid_id: i8,
    list: [giftPack],
  },
  19092: giftBought,
  19170: {
    activity_id: i32,
    entrance: i32,
    status: i8,
    end_time: i32,
    /** The current period. */
    cur_loop: u8,
    list: [{
      loop: u8,
      /** When its numbers are drawn, as a text. */
      end_name: text,
      draw_list: [{ draw_type: i8, /** The number that wins; 0 until it is drawn. */ draw_num: i32, award_list: [itemNum] }],
      task_list: [drawTask],
    }],
  },
  19171: result,
  19172: result,
  /** Tasks of the number draw have changed. */
  19173: { list: [{ loop: u8, task_list: [drawTask] }] },
  19221: {
    activity_id: i32,
    unique_id: i32,
    entrance: i32,
    status: i8,
    end_time: i32,
    layer: i32,
    layer_lower: i32,
    layer_upper: i32,
    can_enter_next: i8,
    /** Cells dug on this layer. */
    cur_layer_times: i32,
    /** The final treasure chosen; 0 for none. */
    final_id: i32,
    option_list: [finalTreasure],
    treasure_list: [digCell],
  },
  19222: {
    layer: i32,
    final_id: i32,
    option_list: [finalTreasure],
    treasure_list: [digCell],
  },
  19223: { res: i8, msg: text, id: i32, option_list: [finalTreasure] },
  19224: { res: i8, msg: text, index: i8, item_id: i32, num: i32, can_enter_next: i8 },
  19225: { res: i8, msg: text, nex_layer: i32 },
  19226: layerPrizes,
  19227: result,
  19228: layerPrizes,
  19232: {
    item_id: i32,
    limit: i32,
    buy_times: i32,
    /** What the first, the second … purchase costs in jade. */
    consume_list: [{ times: i32, consume_num: i32 }],
  },
  19301: market,
  /** Something was bought at 19301. */
  19302: { charge_id: i32, left_times: i32 },
  19313: {
    activity_id: i32,
    entrance: i32,
    activity_status: i8,
    end_time: i32,
    /** Points for its shop. */
    score: i32,
    /** Challenges left. */
    remain_enter_num: i32,
    /** Challenges that can still be bought. */
    remain_buy_num: i32,
    /** So many challenges can be held. */
    fight_max_num: i32,
    /** What the next one costs in jade. */
    cost_num: i32,
    /** The hero that stands for the boss; 0 for none. */
    boss_show_id: i32,
    /** The rules. */
    desc: text,
    award: [itemNum],
  },
  19314: { res: i8, msg: text, /** The damage done. */ all_dmg: i64 },
  19315: { res: i8, msg: text, remain_enter_num: i32, remain_buy_num: i32, cost_num: i32 },
  19316: {
    end_time: i32,
    buy_list: [{
      shop_id: i32,
      gain_bid: i32,
      gain_num: i32,
      /** 0 for no limit. */
      limit_num: i32,
      cost_num: i32,
      /** Bought so far. */
      had_num: i32,
      /** The level from which it is for sale. */
      buy_lev: i16,
    }],
  },
  19317: { res: i8, msg: text, shop_id: i32, /** Bought so far. */ num: i32 },
  /** The event boss's points have changed. */
  19318: { score: i32 },
  /** What the event boss's lost health earns. */
  19319: { show_award: [{ /** In hundredths of a percent. */ hp_stage: i32, box_icon: text }] },
  19325: {
    activity_id: i32,
    entrance: i32,
    status: i8,
    end_time: i32,
    total: i32,
    acc_list: [{ cost: i32, /** 0 not reached, 1 ready, 2 taken. */ status: i8, items: [itemQuantity] }],
  },
  /** The jade spent has grown. */
  19326: { activity_id: i32, total: i32 },
  19327: { res: i8, msg: text, activity_id: i32, cost: i32 },
  19340: { ...recruitEvent, up_list: [{ base_id: i32, /** 1 for the chosen one. */ status: i8, record_id: i64 }] },
  19341: {
    res: i8,
    msg: text,
    times: u8,
    hero_list: [{ base_id: i32 }],
    left_free_times: i32,
    next_free_time: i32,
    left_up_times: i32,
  },
  19342: { res: i8, msg: text, base_id: i32 },
  19343: result,
  19344: { cur_stage: i32, stage_list: [stageReward] },
};
