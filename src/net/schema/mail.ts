/** Letters and their attachments. */
import { i32, i64, i8, text, u32 } from './kinds.ts';
import { extraAttribute } from './shapes.ts';

/**
 * Fields travel in the order written here, so moving one changes the message. 16001 and 16002 take
 * a list of ids, 16004 a single one.
 */
export const requests = {
  16000: {},
  16001: { ids: [{ id: i64 }] },
  16002: { ids: [{ id: i64 }] },
  16004: { id: i64 },
  16007: { type: i8 },
};

/**
 * Only 16000 and 16007 share their number with a request; a reply to the others can't be matched
 * by number.
 */
export const answers = {
  16000: {
    sign: i8,
    mails: [{
      id: i64,
      send_time: i32,
      from_rid: i64,
      from_name: text,
      to_rid: i64,
      to_name: text,
      status: i8,
      subject: text,
      attach_status: i8,
      is_special: i8,
      mailtype: i8,
      type: i8,
      assets: [{ type: i32, val: u32 }],
      items: [{ base_id: i32, bind: i8, quantity: i32, exattr: [extraAttribute] }],
      content: text,
    }],
  },
  16003: { ids: [{ id: i64 }] },
  16005: { id: i64 },
  16006: { ids: [{ id: i64 }] },
  16007: { error_code: u32 },
  16099: { code: i32 },
};
