/** The guilds that a zone's people have founded, and who of them belongs to which: like with like, the weakest first. */
import { JoinType, Positions } from '../../../src/features/guilds/guild/GuildConst.ts';
import { amount } from '../amount.ts';
import type { Guild } from './guilds.ts';
import type { Role } from '../../role.ts';

const names = [
  '清风阁', '听雨楼', '青云门', '逍遥谷', '天剑宗', '凌霄殿', '采薇居', '归云庄', '太虚观', '百草堂', '玄冰宫', '紫霞派', '小竹峰', '望月台', '落霞山庄',
  '碧波潭', '龙吟寺', '万象宗', '烟雨盟', '问道崖', '苍梧派', '御灵宗', '焚天谷', '九霄宫', '桃源里', '踏歌行', '黄枫岭', '流云渡', '镇岳门', '无极天宗',
];
const notices = ['新人随意来，互相帮忙', '每日供奉，别忘了开宝箱', '活跃优先，久离者请出', '同心同德，共登仙途'];

interface Beginning {
  lev: number;
  members: number;
  join_type: number;
  join_lev: number;
}

/** The third is full. */
const beginnings: readonly Beginning[] = [
  { lev: 1, members: 7, join_type: JoinType.open, join_lev: 1 },
  { lev: 2, members: 6, join_type: JoinType.approved, join_lev: 10 },
  { lev: 3, members: 13, join_type: JoinType.approved, join_lev: 10 },
  { lev: 5, members: 6, join_type: JoinType.approved, join_lev: 20 },
  { lev: 8, members: 5, join_type: JoinType.approved, join_lev: 40 },
  { lev: 10, members: 5, join_type: JoinType.approved, join_lev: 60 },
];

/** The first of the people who has come far enough; of the later ones each fourth has no guild yet. */
const firstMember = 6;
const members = Array.from({ length: 55 }, (_, index) => firstMember + index).filter(place => place % 4 !== 1);

const idOf = (zoneId: number, index: number) => 100 * zoneId + index + 1;
const nameOf = (zoneId: number, index: number) => names[(zoneId * beginnings.length + index) % names.length];

export const firstGuilds = (zoneId: number): Guild[] => beginnings.map(({ lev, join_type, join_lev }, index) => ({
  id: idOf(zoneId, index), name: nameOf(zoneId, index), lev, exp: 0, join_type, join_lev, flag_id: index + 1,
  board: notices[(zoneId + index) % notices.length], recruit_count: 0, letters: { day: 0, count: 0 }, applicants: [], visitors: { left: 0, next: 0 },
}));

/** Leads one of the people to his guild, by his place among them; the strongest of each guild lead it. */
export function settle(role: Role, place: number): void {
  role.membership.isSettled = true;
  let below = members.indexOf(place);
  if (below < 0) return;
  const index = beginnings.findIndex(one => {
    if (below < one.members) return true;
    below -= one.members;
    return false;
  });
  const above = beginnings[index].members - 1 - below;
  const { Leader, ScoutLeader, Elder, Member } = Positions;
  Object.assign(role, {
    guild_id: amount(idOf(role.zone_id, index)), guild_name: nameOf(role.zone_id, index), guild_job: [Leader, ScoutLeader, Elder][above] ?? Member,
  });
  role.membership.active_lev = Math.floor(role.lev / 8);
}
