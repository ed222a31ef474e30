/** Records that the messages of several areas carry. */
import { i16, i32, i8, type RecordOf, text, u32, u8 } from './kinds.ts';

/** How a request went: 1 done, 0 refused, with the reason. */
export const result = { res: i8, msg: text };

/** A look that a player wears, by its kind: 1 head, 2 head border, 3 figure, 4 title, 5 VIP level, 6 chat bubble, 7 back. */
export const look = { key: i32, val: i32, str: text };

/** What a single item has beyond its kind: levels, rolled attributes. */
export const extraAttribute = { type: i16, target: i32, value: i32, desc: text };

/** Something that a hero wears. */
export const wornItem = { id: i32, base_id: i32, pos: u8, exattr: [extraAttribute] };

/** An attribute by its number, and how much of it. */
export const attribute = { key: i16, value: i32 };

/** A magic weapon that a hero wears. */
export const wornWeapon = { base_id: i32, star: i32, pos: i8 };

/** What every message says of a hero. */
export const heroCard = {
  id: i32,
  base_id: i32,
  /** The faction. */
  realm: u8,
  /** 1 output, 2 control, 3 tank, 4 support. */
  career: u8,
  name: text,
  lev: i16,
  stage: u8,
  star: u8,
  /** Combat power. */
  fc: u32,
};

/** What a hero wears, and what comes of it. */
export const heroWear = {
  attr_list: [attribute],
  eqm_list: [wornItem],
  /** Divine weapons. */
  weapon_list: [wornItem],
  /** Silk bags. */
  jinnang_list: [wornItem],
  seal_list: [wornItem],
  /** 0: its own look. */
  skin_id: i8,
  /** 1: awakened. */
  wake_lev: u8,
  jade_list: [wornItem],
  /** Mounts. */
  horse_list: [wornItem],
  /** 1: it stands in a dragon-vein slot. */
  dragon_vein_status: u8,
  magic_weapon_list: [wornWeapon],
};

/** A hero of a line-up, with all that it wears. */
export const lineupHero = { ...heroCard, ...heroWear };

/** Which hero stands where in a line-up. */
export const place = { pos: i8, id: i32 };

/** So many of an item; some messages call the amount `num` … */
export const itemNum = { base_id: i32, num: i32 };

/** … and some `quantity`. */
export const itemQuantity = { base_id: i32, quantity: i32 };

/** A player of any server, as others see him. */
export const otherPlayer = { platform: text, zone_id: u32, name: text, sex: u8, classes: u8 };

/** An activity that runs, or is about to. */
export const runningActivity = {
  activity_id: i32,
  /** The event's row in the tables. */
  unique_id: i32,
  /** The hall that shows the activity: 1 recruit events, 2 festival, 3 lucky beast. */
  entrance: i32,
  status: i8,
  start_time: i32,
  end_time: i32,
};

/** What a number of draws earns. */
export const stageReward = { stage: i32, /** 0 not reached, 1 can be claimed, 2 claimed. */ status: i8, items: [itemQuantity] };

/** A stage's reward was taken: how far the draws have come, and all rewards. */
export const stageTaken = { res: i8, msg: text, cur_stage: i32, stage_list: [stageReward] };

/** A task and its progress; status 0 in progress, 1 can be claimed, 2 claimed. */
export const countedTask = { id: i32, value: i32, target_value: i32, status: i8 };

/** Items that can be exchanged for others; a limit below 0 is none. */
export const exchangeOffer = {
  id: i32,
  title: text,
  daily_limit: i32,
  daily_left: i32,
  personal_limit: i32,
  personal_left: i32,
  server_limit: i32,
  server_left: i32,
  consume_list: [itemNum],
  exchange_list: [itemNum],
};

/** What changes (hit points, anger …), by its number, and by how much: damage is negative. */
export const changedEffect = { key: i16, val: i32 };

/** How often an entry of a shop was bought. */
export const shopBuyListVo = { shop_id: i32, num: i32 };
export type ShopBuyListVo = RecordOf<typeof shopBuyListVo>;
