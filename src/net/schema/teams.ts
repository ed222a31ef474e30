/** Parties with a common target, and the small teams of kindred players. */
import { i16, i32, i64, i8, type RecordOf, text, u32 } from './kinds.ts';
import { look } from './shapes.ts';

const xyMemberInfo = {
  role_id: i64,
  zone_id: i32,
  role_name: text,
  lev: i16,
  looks: [look],
  daily_score: i32,
  weekly_score: i32,
  offline_time: i32,
};
export type XYMemberInfo = RecordOf<typeof xyMemberInfo>;

const immortalFateInfo = { id: i64, name: text, lv: i32, score: i32, member_list: [xyMemberInfo] };
export type ImmortalFateInfo = RecordOf<typeof immortalFateInfo>;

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

const immortalFateTaskListInfo = { id: i32, value: i32, status: i8 };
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
  32100: { page: i8, num: i16 },
  32101: {},
  32102: { name: text },
  32103: { type: i8 },
  32104: { type: i8 },
  32105: {},
  32106: {},
  32107: { type: i8, id: i64 },
  32108: { type: i8, list: [{ server_id: i32, role_id: i64 }] },
  32109: { type: i8, server_id: i32, role_id: i64 },
  32120: {},
  32121: { id: i32 },
  32122: {},
};

export const answers = {
  32100: { page: i8, num: i16, total: i32, immortal_fate_list: [immortalFateInfo] },
  32101: immortalFateInfo,
  32103: { res: i8, msg: text, list: [immortalFateRoleInfo] },
  32105: { res: i8, msg: text, invite_list: [immortalFateInfo] },
  32106: { res: i8, msg: text, apply_list: [immortalFateRoleInfo] },
  32107: { res: i8, msg: text, type: i8, id: i64 },
  32108: { res: i8, msg: text, list: [{ server_id: i32, role_id: i64 }] },
  32109: { server_id: i32, role_id: i64 },
  32110: immortalFateRoleInfo,
  32111: immortalFateInfo,
  32112: { name: text },
  32120: { next_refresh_time: i32, score: i32, task_list: [immortalFateTaskListInfo] },
  32121: { res: i8, msg: text, id: i32, score: i32 },
  32122: { res: i8, msg: text, score: i32 },
  32123: immortalFateTaskListInfo,
  32124: { score: i32 },
  32199: { msg: text },
};
