/** Rankings; `type` is the board. */
import { i16, i32, i64, i8, type RecordOf, text, u32 } from '../kinds.ts';
import { look } from '../shapes.ts';

/** An entry of a board. */
const rankListVo = {
  rank: i32,
  role_id: i64,
  name: text,
  lev: i16,
  looks: [look],
  realm_lev: i16,
  /** The value as a text; on the board of the guilds the name of the guild. */
  desc: text,
  /** The value that the board ranks by. */
  val1: i64,
  /** Combat power. */
  val2: u32,
};
export type RankListVo = RecordOf<typeof rankListVo>;

/** Who was the first to reach what the reward `id` asks for, and when, in seconds. */
const rankRewardRewardRoleInfo = { id: i8, role_id: i64, name: text, lev: i16, looks: [look], realm_lev: i16, time: i32 };
export type RankRewardRewardRoleInfo = RecordOf<typeof rankRewardRewardRoleInfo>;

export const requests = {
  /** A page of a board, with `num` entries. */
  15001: { type: i16, page: i8, num: i16 },
  /** The boards whose leader the player has worshipped today. */
  15005: {},
  /** Worships the leader of a board. */
  15006: { type: i16 },
  /** A board in short. */
  15008: { type: i16 },
  /** Who reached the milestones of a board first: from then on everybody can take their rewards. */
  15009: { type: i16 },
  /** Which of these rewards the player has taken. */
  15010: { type: i16 },
  /** Takes such rewards. */
  15011: { type: i16, ids: [{ id: i8 }] },
};

export const answers = {
  15001: {
    type: i16,
    /** The player's own rank, 0 without one. */
    self_rank: i32,
    self_val1: i64,
    self_val2: u32,
    /** The player's own value as a text. */
    desc: text,
    /** 1 when the player has worshipped the leader today. */
    is_worship: i8,
    list: [rankListVo],
  },
  15005: { type_list: [{ type: i16 }] },
  15006: { res: i8, msg: text, type: i16 },
  /** Somebody has worshipped the player. */
  15007: { from_name: text },
  15008: { type: i16, list: [{ rank: i32, name: text, val1: i64 }], self_rank: i32, self_val1: i64 },
  15009: { type: i16, progress_list: [rankRewardRewardRoleInfo] },
  15010: { type: i16, ids: [{ id: i8 }] },
  15011: { res: i8, msg: text, type: i16, ids: [{ id: i8 }] },
};
