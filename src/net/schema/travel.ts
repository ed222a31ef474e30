/** Heroes on travels, and the general office. */
import { i32, i8, text, u16, u32, u8 } from './kinds.ts';
import { itemNum, result } from './shapes.ts';

const travelEvent = { id: u16, base_id: i32, finish_time: i32, item_list: [itemNum], cond_list: [{ id: i32 }] };

export const requests = {
  30201: {},
  30202: { id: u16, hero_id_list: [{ id: u32 }] },
  30203: { id: u16 },
  30204: {},
  30205: {},
  30301: { realm_id: u8, count: u8 },
  30302: {},
  30303: { id: i32 },
  30304: { id: i32 },
  30305: { id: i32 },
};

export const answers = {
  30201: { is_activity_open: i8, left_ref_times: i32, event_list: [travelEvent], exe_id_list: [{ id: u32 }] },
  30202: { res: i8, msg: text, id: u16, finish_time: i32, hero_id_list: [{ id: u32 }] },
  30203: { res: i8, msg: text, id: u16 },
  30204: { res: i8, msg: text, event_list: [travelEvent] },
  30205: { res: i8, msg: text, finish_list: [{ id: u16 }] },
  30301: result,
  30302: { res: i8, msg: text, change_list: [{ id: i32, base_id: i32 }] },
  30303: { res: i8, msg: text, id: i32, base_id: i32 },
  30304: { res: i8, msg: text, id: i32 },
  30305: { res: i8, msg: text, id: i32 },
};
