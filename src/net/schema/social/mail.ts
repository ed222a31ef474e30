/** Letters and their attachments. */
import { i32, i64, i8, text, u32 } from '../kinds.ts';
import { extraAttribute } from '../shapes.ts';

export const requests = {
  16000: {},
  /** Deletes letters; answered by 16003. */
  16001: { ids: [{ id: i64 }] },
  /** Marks letters as read; answered by 16006. */
  16002: { ids: [{ id: i64 }] },
  /** Takes the attachments of a letter; answered by 16005. */
  16004: { id: i64 },
  /** Takes all attachments at once. */
  16007: { /** 1 of letters, 2 of notices. */ type: i8 },
};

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
      /** 0 unread, 1 read. */
      status: i8,
      subject: text,
      /** 1 once the attachments are taken. */
      attach_status: i8,
      is_special: i8,
      /** 2 from the guild. */
      mailtype: i8,
      /** 1 letter, 2 notice. */
      type: i8,
      /** Attached currencies, `type` being the base id. */
      assets: [{ type: i32, val: u32 }],
      items: [{ base_id: i32, bind: i8, quantity: i32, exattr: [extraAttribute] }],
      content: text,
    }],
  },
  16003: { ids: [{ id: i64 }] },
  16005: { id: i64 },
  16006: { ids: [{ id: i64 }] },
  16007: { /** 1 done. */ error_code: u32 },
  /** A request was refused. */
  16099: { code: i32 },
};
