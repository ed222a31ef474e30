/** Parties with a common target, and the small teams of kindred players. */
import { i16, i32, i64, i8, type RecordOf, text, u32 } from '../kinds.ts';
import { look } from '../shapes.ts';

/** A member of a small team. */
const xyMemberInfo = {
  role_id: i64,
  zone_id: i32,
  role_name: text,
  lev: i16,
  looks: [look],
  /** What the member did for the team today and this week. */
  daily_score: i32,
  weekly_score: i32,
  /** When the member went offline, in seconds; 0 while online. */
  offline_time: i32,
};
export type XYMemberInfo = RecordOf<typeof xyMemberInfo>;

/** A small team. */
const immortalFateInfo = {
  /** The captain's role id; 0 for a player without a team. */
  id: i64,
  name: text,
  lv: i32,
  /** What raises the level. */
  score: i32,
  member_list: [xyMemberInfo],
};
export type ImmortalFateInfo = RecordOf<typeof immortalFateInfo>;

/** A player who could join a small team, or wants to. */
const immortalFateRoleInfo = {
  role_id: i64,
  zone_id: i32,
  role_name: text,
  lev: i16,
  looks: [look],
  fc: u32,
  is_online: i8,
};
export type ImmortalFateRoleInfo = RecordOf<typeof immortalFateRoleInfo>;

/** How far the small team is with a task. */
const immortalFateTaskListInfo = { id: i32, value: i32, /** 0 in progress, 1 claimable, 2 taken. */ status: i8 };
export type ImmortalFateTaskListInfo = RecordOf<typeof immortalFateTaskListInfo>;

export const requests = {
  15401: {},
  15402: { target: i16, min_lv: i16, max_lv: i16 },
  15403: { role_id: i64 },
  15404: { team_id: i32, rid: i64, res: i8 },
  15406: { team_id: i32 },
  15407: { role_id: i64, res: i8 },
  15408: {},
  15409: { role_id: i64 },
  15410: { role_id: i64 },
  15412: {},
  15414: {},
  15415: { type: i8 },
  15416: {},
  15417: { role_id: i64 },
  15418: { role_id: i64, type: i8 },
  15419: { target: i16, min_lv: i16, max_lv: i16 },
  15420: { target: i16 },
  15421: {},
  15422: {},
  15426: { status: i8 },
  15430: { target: i8 },
  15431: {},
  15432: {},

  // ---- small teams; their members may come from different servers
  /** A page of all teams. */
  32100: { /** From 1. */ page: i8, /** Teams on a page. */ num: i16 },
  /** The player's own team. */
  32101: {},
  /** Founds a team, or gives the player's team another name; answered by 32101 or 32112. */
  32102: { name: text },
  /** Whom the team can invite. */
  32103: { /** 1 friends, 2 others. */ type: i8 },
  /** By type: 1 dissolves the team, 2 parts from its other member, 3 leaves it, 4 invites openly, naming nobody. */
  32104: { type: i8 },
  /** Teams that invited the player. */
  32105: {},
  /** Players who want to join the team. */
  32106: {},
  32107: { /** 1 asks to join, 2 accepts an invitation, 3 refuses it. */ type: i8, /** The team. */ id: i64 },
  /** Invites players. */
  32108: { /** As in 32103. */ type: i8, list: [{ server_id: i32, role_id: i64 }] },
  /** Answers a player who wants to join; refusing server 0, role 0 refuses all. */
  32109: { /** 1 accept, 2 refuse. */ type: i8, server_id: i32, role_id: i64 },
  /** The tasks of the team. */
  32120: {},
  /** Takes the reward of a task. */
  32121: { id: i32 },
  /** Takes the gift box that the tasks fill. */
  32122: {},
};

export const answers = {
  32100: { page: i8, /** Pages in all. */ num: i16, total: i32, immortal_fate_list: [immortalFateInfo] },
  32101: immortalFateInfo,
  32103: { res: i8, msg: text, list: [immortalFateRoleInfo] },
  32105: { res: i8, msg: text, invite_list: [immortalFateInfo] },
  32106: { res: i8, msg: text, apply_list: [immortalFateRoleInfo] },
  32107: { res: i8, msg: text, type: i8, id: i64 },
  32108: { res: i8, msg: text, list: [{ server_id: i32, role_id: i64 }] },
  32109: { server_id: i32, role_id: i64 },
  /** A player wants to join the team. */
  32110: immortalFateRoleInfo,
  /** A team invites the player. */
  32111: immortalFateInfo,
  /** The team has another name. */
  32112: { name: text },
  /** From here on `score` is what the tasks have put into the gift box. */
  32120: { /** When new tasks come, in seconds. */ next_refresh_time: i32, score: i32, task_list: [immortalFateTaskListInfo] },
  32121: { res: i8, msg: text, id: i32, score: i32 },
  32122: { res: i8, msg: text, score: i32 },
  /** A task has moved on. */
  32123: immortalFateTaskListInfo,
  32124: { score: i32 },
  /** A request was refused. */
  32199: { msg: text },
};
