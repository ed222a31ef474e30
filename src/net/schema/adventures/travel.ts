/** Bounties. */
import { i32, i8, text, u16, u32 } from '../kinds.ts';
import { itemNum } from '../shapes.ts';

/** A task that heroes can travel for. */
const travelEvent = {
  id: u16,
  base_id: i32,
  /** When the heroes are back, in seconds; 0 while nobody was sent. */
  finish_time: i32,
  item_list: [itemNum],
  /** What the task asks of its heroes. */
  cond_list: [{ id: i32 }],
};

export const requests = {
  /** The board of travel tasks. */
  30201: {},
  /** Sends heroes out for a task. */
  30202: { id: u16, hero_id_list: [{ id: u32 }] },
  /** Takes the reward of a task whose time is over, or ends a running one at once for jade. */
  30203: { id: u16 },
  /** Puts other tasks on the board. */
  30204: {},
  /** Takes the rewards of all tasks whose time is over. */
  30205: {},
};

export const answers = {
  30201: {
    is_activity_open: i8,
    /** Free refreshes left today. */
    left_ref_times: i32,
    event_list: [travelEvent],
    /** The heroes that are away. */
    exe_id_list: [{ id: u32 }],
  },
  30202: { res: i8, msg: text, id: u16, finish_time: i32, hero_id_list: [{ id: u32 }] },
  30203: { res: i8, msg: text, id: u16 },
  30204: { res: i8, msg: text, event_list: [travelEvent] },
  30205: { res: i8, msg: text, finish_list: [{ id: u16 }] },
};
