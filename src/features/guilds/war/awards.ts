/** Operations of the war's controller: the boxes that a guild has after a war. */
import { g } from '../../../core/g.ts';
import { GUILD_WAR_AWARDS_EVT, GUILD_WAR_BOX_RED, GUILD_WAR_RED, GUILD_WAR_STATE_EVT } from '../../../core/lists/GldWrConst.ts';
import { longestList } from '../../../net/fields.ts';
import type { int64 } from '../../../net/int64.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { getRewardVo } from '../../../ui/item/rewards.ts';
import type { GldWrAwardInfo, GldWrBox } from './records.ts';

export function send18131(): void {
  g.GldWrCtrl.snMsg(18131);
}
/** Takes a box, by its position from 1. */
export function send18132(pos: number): void {
  g.GldWrCtrl.snMsg(18132, { pos });
}
export function send18134(): void {
  g.GldWrCtrl.snMsg(18134);
}

export const noAwards = (): GldWrAwardInfo => ({ nums: 0, bType: 0, boxLs: [] });

export function clearAward(): void {
  g.GldWrCtrl.awardInfo = noAwards();
}

/** What somebody has found in a box. */
function taken({ role_id, role_name, award_id }: { role_id: int64; role_name: string; award_id: number }): Partial<GldWrBox> {
  const item = getRewardVo(g.GldWrCtrl.m_curModel.getAwardById(award_id)?.award[0]) ?? undefined;
  return { isDone: true, id: role_id, name: role_name, awardId: award_id, item };
}

export function recvBoxes(answer: Answer<18131>): void {
  if (!g.GldWrCtrl.isDone(answer)) return;
  const { all_num: nums, type: bType, award_list } = answer;
  const boxLs = Array.from({ length: Math.min(nums, longestList) }, (_, posId): GldWrBox => {
    const found = award_list.find(({ pos }) => pos === posId + 1);
    return { posId, bType, isDone: false, ...found && taken(found) };
  });
  g.GldWrCtrl.awardInfo = { nums, bType, boxLs };
  g.GldWrCtrl.sendEvent(GUILD_WAR_AWARDS_EVT, g.GldWrCtrl.awardInfo);
}

/** The player has taken a box, or somebody else of the guild has. */
export function recvBoxTaken(answer: Answer<18132>): void {
  if (!g.GldWrCtrl.isDone(answer) || !answer.award_id) return;
  const { awardInfo, wrBaseDt } = g.GldWrCtrl;
  const box = awardInfo.boxLs.find(({ posId }) => posId === answer.pos - 1);
  if (box) Object.assign(box, taken(answer));
  const role = g.RoleCtrl.getRoleInfo();
  if (role?.isHasGuild && role.rid.isEqual(answer.role_id)) {
    g.RedCtrl.setRedDotState(GUILD_WAR_BOX_RED, GUILD_WAR_RED, false);
    g.GuildCtrl.m_curModel.setGuildRed();
    if (wrBaseDt) g.GldWrCtrl.sendEvent(GUILD_WAR_STATE_EVT, wrBaseDt);
  }
  g.GldWrCtrl.sendEvent(GUILD_WAR_AWARDS_EVT, awardInfo);
}
