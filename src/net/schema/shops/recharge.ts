/** Recharge, first charge, battle passes, and the levels that go with them: realm and VIP rank. */
import { i16, i32, i8, type RecordOf, text, u16, u32, u8 } from '../kinds.ts';
import { itemQuantity, result } from '../shapes.ts';

/** A tier of the first charge. */
const firstChargeInfo = {
  type: i8,
  /** When it was bought, in seconds; 0 before. */
  time: i32,
  /** The daily rewards taken. */
  reward_ids: [{ reward_id: i32 }],
};
export type FirstChargeInfo = RecordOf<typeof firstChargeInfo>;

/** A term of a battle pass: whether its advanced tier is bought, and whose rewards are taken in either tier. */
const zhanLingVo = { term_id: i8, is_buy: i8, general_ids: [{ id: i16 }], advanced_ids: [{ id: i16 }], expire_time: i32 };
export type ZhanLingVo = RecordOf<typeof zhanLingVo>;

/** How many draws of a kind were made today, and how many a day allows. */
const drawCounts = { stat_list: [{ type: i16, today_num: i32, max: i32 }] };

export const requests = {
  /** The reward for recharging enough today. */
  12301: {},
  /** Takes it, with type 3. */
  12302: { type: i8, reward_id: i32 },
  12305: {},
  /** The double gift, earned by recharging. */
  12310: {},
  /** Takes it. */
  12311: {},
  /** The first charge. */
  12312: {},
  /** Takes a daily reward of a tier. */
  12313: { type: i8, reward_id: i32 },
  /** A battle pass: 1 realm, 2 endless trial, 3 devil sea. */
  12321: { type: i8 },
  /** Takes all rewards of a term that are due. */
  12322: { type: i8, term_id: i8 },
  /** Takes a free gift, or pays for one with 仙元 instead of money. */
  12323: { /** Its charge id. */ gift_id: i32 },
  /** How often each pack of 仙元 has given its rebate. */
  12325: {},
  /** The day's draws. */
  12390: {},
  /** The realm and its tasks. */
  12401: {},
  /** Takes the reward of a realm task. */
  12403: { task_id: i32 },
  /** Buys the gift of a VIP rank. */
  12404: { vip_lev: i8 },
  /** Breaks through to the next realm. */
  12405: { /** The realm to reach. */ vip_lev: u8 },
  /** The packs of 仙玉 whose bonus for the first purchase is used up. */
  12406: {},
  /** The VIP rank, its gifts and its daily sign-in. */
  12407: {},
  /** Signs in for the VIP experience of today. */
  12408: {},
  /** The limited gifts of a new server, sold for money. */
  19328: {},
};

export const answers = {
  12301: {
    reward_his: [{ reward_id: i32 }],
    /** 1 once today's is taken. */
    is_reward_dfc: i8,
    six_time: i32,
    hundred_time: i32,
  },
  12302: { res: u8, msg: text, reward_id: i32 },
  12305: { gift_list: [{ gift_id: i32, left_num: i32, expire_time: i32 }] },
  12306: { gift_id: i32 },
  12307: { res: u8, msg: text, gift_id: i32, left_num: i32 },
  12310: {
    is_show: i8,
    /** 0 and 1 not earned yet, 2 claimable, 3 taken. */
    status: i8,
    /** The battle to watch on the screen of the offer. */
    record_id: i16,
    list: [{ item_id: i32, num: i32 }],
    /** 1 opens the screen at once. */
    is_alert: i8,
    end_time: u32,
  },
  12311: { res: u8, msg: text },
  12312: { list: [firstChargeInfo] },
  12313: { res: u8, msg: text, type: i8, reward_id: i32 },
  12321: { type: i8, /** What the rewards are measured by: realm, merit or points. */ val: i32, list: [zhanLingVo] },
  12322: { res: u8, msg: text, type: i8 },
  12323: { res: i8, msg: text, gift_id: i32 },
  /** The value of a battle pass has changed. */
  12324: { type: i8, val: i32 },
  12325: { charge_list: [{ charge_id: i16, times: i16 }] },
  12390: drawCounts,
  /** New counts of some kinds. */
  12391: drawCounts,
  12401: {
    /** The realm. */
    vip_lv: u8,
    /** Status: 0 in progress, 1 claimable, 2 taken; a task that is missing here is taken too. */
    task_list: [{ task_id: i32, progress: i32, status: u8 }],
    buy_list: [{ gift_id: i32 }],
  },
  /** Realm tasks have moved on. */
  12402: { task_list: [{ task_id: i32, progress: u16, status: u8 }] },
  12403: { res: i8, msg: text, task_id: i32 },
  12404: { res: i8, msg: text, vip_lev: i8 },
  12405: { res: i8, msg: text, vip_lev: u8 },
  12406: { reward_list: [{ id: i16 }] },
  12407: {
    vip_lv: i8,
    /** The ranks whose gift is bought. */
    list: [{ vip_lv: i8 }],
    /** Days signed in without a gap. */
    continue_day: i16,
    /** Whether today is signed. */
    is_sign: i8,
  },
  12408: result,
  19328: {
    res: i8,
    msg: text,
    /** 1 while the offer runs. */
    stutas: i8,
    end_time: i32,
    /** Worth and cost are in yuan; a gift's id is its charge id. */
    show_list: [{ gift_id: i32, gift_name: text, buy_num: i32, limit_num: i32, worth: i32, cost: i32, items: [itemQuantity] }],
  },
};
