/** The adventure: runs over floors of 25 grids, each with an event behind it. */
import { i16, i32, i8, text, u16, u32, u8 } from '../kinds.ts';
import { heroCard, itemNum } from '../shapes.ts';

/** A grid of the floor. */
const grid = {
  /** 1 to 25. */
  id: i8,
  is_open: i8,
  /** The event. */
  eid: i32,
  /** 1 once it is done. */
  is_fin: i32,
  /**
   * Its kind: 1 to 4 and 100 fight, 9 and 10 quiz, 14 talk, 15 choice, 17 box, 22 rock-paper-scissors, 24 shop,
   * 25 lottery, 99999 stairs to the next floor, 100000 nothing.
   */
  etype: i32,
  icon: i32,
  /** 1 when the client asks for it at once, without a tap. */
  auto_open: i8,
  /** Whom a fight is against. */
  unit_id: i32,
};

/** A hero with the HP that it has left: one of the player's, or a guard. */
const fighter = { ...heroCard, hp: u32, hp_max: u32, skin_id: i8, wake_lev: u8 };

/** Something on sale for `loss_item`. */
const goods = {
  aid: i32,
  /** 1 once sold. */
  is_sell: i8,
  loss_item: i32,
  loss_num: i32,
  gain_item: i32,
  gain_num: i32,
  discount: i16,
  /** The price before the discount. */
  ori_price: i32,
};

/** What the player has for this run. */
const supplies = {
  /** Heals a hero. */
  life_potion: u16,
  /** Kills a guard. */
  soul_potion: u16,
  /** Tokens that call the merchant. */
  call_shop: u16,
  /** How many potions may still be used. */
  left_life_potion: u16,
  left_soul_potion: u16,
};

/** A reward for `num` kills. */
const killTarget = { num: i16, /** 0 in progress, 1 claimable, 2 taken. */ status: i8 };

const buff = { buff_id: i32, /** How often it counts. */ num: i16 };

export const requests = {
  /** The whole run. */
  11060: { /** 1 to open it, 2 to refresh it. */ sign: u8 },
  /** The treasure shop. */
  11061: {},
  /** Buys there. */
  11062: { aid: i32 },
  /** Lets the event of a grid happen: a box, the stairs to the next floor … */
  11063: { grid_id: i8 },
  /** Chooses the heroes for the run. */
  11065: { list: [{ id: i32 }] },
  /** Fights the guard of a grid. */
  11066: { grid_id: i8, hero_id: i32, is_skip: i8 },
  /** The shop of a grid. */
  11067: { grid_id: i8 },
  /** Buys there. */
  11068: { /** The `aid`. */ id: i32, grid_id: i8 },
  /** The next question of a quiz. */
  11069: { grid_id: i8 },
  /** Answers it. */
  11070: { grid_id: i8, /** 1 to 4. */ answer: i8 },
  /** What can be answered in a talk or a choice. */
  11072: { grid_id: i8 },
  /** Answers it. */
  11073: { grid_id: i8, index: i8 },
  /** Plays rock-paper-scissors. */
  11074: { grid_id: i8, /** The stake, 1 to 4. */ bet: i8, /** The hand, 1 to 3. */ guess: i8 },
  /** Chooses the hero that fights. */
  11075: { hero_id: i32 },
  /** The guard of a grid. */
  11077: { grid_id: i8 },
  /** Uses a life potion. */
  11078: { hero_id: i32 },
  /** Uses a soul potion. */
  11079: { grid_id: i8 },
  /** Buys soul potions. */
  11080: { num: i16 },
  /** Calls the merchant. */
  11082: {},
  /** Buys from him. */
  11083: { /** The `aid`. */ id: i32 },
  /** Takes the reward for so many kills. */
  11084: { num: i8 },
  /** Whether fights are to be skipped. */
  11089: { is_skip: i8 },
  /** The prizes of a lottery. */
  11091: { grid_id: i8 },
  /** Draws one. */
  11092: { grid_id: i8 },
};

export const answers = {
  11060: {
    /** As asked; 3 when it comes by itself, with a fight. */
    sign: u8,
    end_time: u32,
    cur_layer: u16,
    grid_list: [grid],
    kill_num: u16,
    kill_process_list: [killTarget],
    ...supplies,
    buff_list: [buff],
    /** None until the player has chosen. */
    hero_list: [fighter],
    select_hero_id: i32,
    is_skip: i8,
    status: i8,
  },
  11061: { list: [goods] },
  11062: { res: u8, msg: text, aid: i32 },
  11063: { res: u8, msg: text, grid_id: i8 },
  /** Grids that have changed. */
  11064: { grid_list: [grid] },
  11065: { res: u8, msg: text },
  11066: { res: u8, msg: text, grid_id: i8 },
  11067: { grid_id: i8, list: [goods] },
  11068: { res: u8, msg: text, id: i32 },
  11069: {
    grid_id: i8,
    eid: i32,
    /** Which question of the quiz it is, from 1. */
    index: i8,
    /** How many were answered rightly so far. */
    correct: i8,
    desc: text,
    /** Heroes to choose from, by their base ids. */
    option1: text,
    option2: text,
    option3: text,
    option4: text,
    /** What the player gets for how many right answers. */
    rule: text,
  },
  11070: { res: u8, msg: text, answer: i8, real_answer: i8 },
  11072: { grid_id: i8, list: [{ index: i8, desc: text, talk: text, loss: i32 }] },
  11073: { res: u8, msg: text },
  11074: { res: u8, msg: text, bet: i8, guess: i8, /** The opponent's hand. */ tar_guess: i8 },
  11075: { res: u8, msg: text, hero_id: i32 },
  11076: { hero_list: [fighter], select_hero_id: i32 },
  11077: { grid_id: i8, hero_list: [fighter] },
  11078: { res: u8, msg: text, hero_id: i32 },
  11079: { res: u8, msg: text, grid_id: i8 },
  11080: { res: u8, msg: text },
  /** Items to show in the result window. */
  11081: { list: [itemNum] },
  11082: { res: u8, msg: text, num: i32, list: [goods] },
  11083: { res: u8, msg: text, id: i32 },
  11084: { res: u8, msg: text },
  11085: { kill_process_list: [killTarget], kill_num: u16 },
  11086: supplies,
  11087: { buff_list: [buff] },
  /** A floating word from the server. */
  11088: { msg: text },
  11089: { res: u8, msg: text },
  /** One that the player has to confirm. */
  11090: { msg: text },
  11091: { grid_id: i8, eid: i32, lottery_list: [{ pos: i8, item_bid: i32, num: i32 }] },
  11092: { res: u8, msg: text, /** The `pos` of the prize. */ gain_pos: i32 },
};
