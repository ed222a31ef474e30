/** Operations of the guilds' controller: what its officers decide. */
import { g } from '../../../core/g.ts';
import type { int64 } from '../../../net/int64.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { GUILD_APPLICANTS_EVT, GUILD_CHANGED_EVT, Positions } from './GuildConst.ts';
import { send18000Msg, send18001Msg } from './membership.ts';
import { closeGuildJoinSettingUi, closeGuildManagerSettingUi } from './openings.ts';

const model = () => g.GuildCtrl.m_curModel;

/** The picture of a post. */
export function getGuildPostRes(post: number): string {
  // A post outside these four, such as the 0 of an unknown guild, gives an empty string.
  const { Member, Elder, ScoutLeader, Leader } = Positions;
  return { [Member]: 'chengyuan', [Elder]: 'zhanglao', [ScoutLeader]: 'futuanzhang', [Leader]: 'juntuanzhang' }[post] ?? '';
}

/** The player's own post; 0 as long as his guild isn't known. */
export function getGuildPost(): number {
  return model().guildInfo?.post ?? 0;
}

export function send18008Msg(role_id: int64, post: number): void {
  g.GuildCtrl.snMsg(18008, { role_id, post });
}
export function send18009Msg(role_id: int64): void {
  g.GuildCtrl.snMsg(18009, { role_id });
}
/**
 * The new conditions are not written to the model here; scmd18013 does so once the server has
 * agreed.
 */
export function send18013Msg(type: number, lev: number): void {
  g.GuildCtrl.snMsg(18013, { type, lev });
}
export function send18014Msg(): void {
  g.GuildCtrl.snMsg(18014);
}
/** Accepts who has applied with type 1, refuses him with 0. */
export function send18015Msg(role_id: int64, type: number): void {
  g.GuildCtrl.snMsg(18015, { role_id, type });
}
export function send18020Msg(): void {
  g.GuildCtrl.snMsg(18020);
}
export function send18021Msg(role_id: int64): void {
  g.GuildCtrl.snMsg(18021, { role_id });
}

// ---- answers

/** A member has another post, is out, or leads the guild now. */
export function onMemberManaged({ res, msg }: Answer<18008>): void {
  g.GlobalCtrl.showErrorMsg(msg);
  if (res !== 1) return;
  // The guild and the member list are both asked for, since a change of post can touch the
  // player's own as well. After a refusal the window stays open for another choice.
  send18000Msg();
  send18001Msg();
  closeGuildManagerSettingUi();
}

export function scmd18013({ res, msg, type, lev }: Answer<18013>): void {
  if (res !== 1) return g.GlobalCtrl.showErrorMsg(msg);
  // Closed before the guild is looked up, so the window goes even if no guild is known any more.
  closeGuildJoinSettingUi();
  const guild = model().guildInfo;
  if (!guild) return;
  // The values come from the answer and go into the existing record, so no new request for 18000
  // is needed.
  Object.assign(guild, { join_type: type, join_lev: lev });
  model().sendEvent(GUILD_CHANGED_EVT);
}

export function scmd18014(record: Answer<18014>): void {
  // Two applicants light the flag for an elder but not for a plain member, and an empty list puts
  // it out. Without a known guild the flag keeps its value. It must be set before setGuildRed,
  // which sums up the badges.
  if (model().guildInfo) model().guild_info_flag = getGuildPost() > Positions.Member && record.list.length > 0;
  model().setGuildRed();
  model().sendEvent(GUILD_APPLICANTS_EVT, record);
}

export function scmd18015({ res, msg }: Answer<18015>): void {
  g.GlobalCtrl.showErrorMsg(msg);
  // The list is asked for anew instead of removing the row here, which also brings the flag up to
  // date.
  if (res === 1) send18014Msg();
}

export function scmd18022({ count }: Answer<18022>): void {
  const guild = model().guildInfo;
  // GuildRecruitUi reads this count to tell whether an announcement is free.
  if (guild) guild.recruit_count = count;
}
