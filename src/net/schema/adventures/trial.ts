/** The endless trial. */
import { runHero } from './dungeons.ts';
import { i16, i32, i64, i8, text, u32, u8 } from '../kinds.ts';

export const requests = {
  /** How the trial stands; `sign` comes back: 0 the player enters it, 1 only the state is wanted. */
  11030: { sign: i8 },
  /** Fights on with the chosen buff, stage after stage. */
  11031: { assist_role_id: i64, assist_pos: i8, buff_id: i32 },
  /** Takes the reward for the first clear of a stage. */
  11032: { id: i32 },
  /** The buffs to choose from before the next stages; with the hero that `assist_role_id` has lent, or 0. */
  11033: { assist_role_id: i64, assist_pos: i8 },
  /** Asks for the battle report of a stage just fought; it follows as 14002. */
  11034: { id: i32 },
  /** Gives up the run. */
  11035: {},
};

export const answers = {
  11030: {
    sign: i8,
    /** The highest stage ever passed. */
    max_id: i32,
    /** The stage that a run starts from. */
    start_id: i32,
    /** 1 not begun today, 2 under way, 3 over for today. */
    status: i8,
    /** How many stages were passed today. */
    today_max_count: i16,
    /** The first clears whose reward was taken. */
    first_award_ids: [{ id: i32 }],
    today_pass_ids: [{ id: i32 }],
  },
  11031: {
    res: u8,
    msg: text,
    is_win: u8,
    buff_id: i32,
    /** The stages fought, in their order. */
    ids: [{ id: i32 }],
    /** 1 when the run ends here, even if it was won. */
    is_quit: u8,
  },
  11032: { res: u8, msg: text, id: i32 },
  11033: {
    /** The stage that comes next; 0 when there is no offer. */
    enter_id: i32,
    buff_list: [{ id: i32 }],
    hero_list: [{ ...runHero, wake_lev: u32 }],
  },
  11034: { res: u8, msg: text, id: i32 },
  11035: { res: u8, msg: text },
};
