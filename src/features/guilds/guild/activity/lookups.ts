/** Operations of the guilds' model: what earns activity, how far the player has come today, and what levels bring. */
import { g } from '../../../../core/g.ts';
import type { AttributeMap } from '../../../../core/role/AttrNameConst.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { GUILD_ACTIVITY_EVT } from '../GuildConst.ts';

/** A deed: so much activity each time, so many times a day. */
interface DeedRow {
  value: number;
  limit: number;
  clear: number;
  desc: string;
}

/** So much activity leads on from this level; the rewards are for having reached it. */
interface ActivityLevelRow {
  exp: number;
  attr: AttributeMap;
  award: string[];
}

interface ActivityTable {
  1: Record<string, DeedRow>;
  2: Record<number, ActivityLevelRow | undefined>;
}

export interface GuildDeed extends DeedRow {
  type: string;
  /** So often done today. */
  count: number;
}

export function getGuildActiveConfig(): ActivityTable {
  return g.ResMgr.getDefaultRes('guild_active_data_json')!;
}

export function getGuildActiveAttrInfo(lev: number): ActivityLevelRow | undefined {
  return getGuildActiveConfig()[2][lev];
}

/** What each level but the first brings. */
export function getGuildActiveAwardList(): (ActivityLevelRow & { lev: number })[] {
  return Object.entries(getGuildActiveConfig()[2]).flatMap(([lev, row]) => row && Number(lev) ? [{ ...row, lev: Number(lev) }] : []);
}

export function getGuildActiveList(): GuildDeed[] {
  const model = g.GuildCtrl.m_curModel;
  if (!model.guild_active_list.length) {
    model.guild_active_list = Object.entries(getGuildActiveConfig()[1]).map(([type, row]) => ({ ...row, type, count: 0 }));
  }
  return model.guild_active_list;
}

export function scmd18025Handler(activity: Answer<18025>): void {
  const model = g.GuildCtrl.m_curModel;
  for (const deed of getGuildActiveList()) deed.count = activity.events.find(({ type }) => type === Number(deed.type))?.count ?? 0;
  // Behind the last level nothing waits.
  const row = getGuildActiveAttrInfo(activity.lev + 1) && getGuildActiveAttrInfo(activity.lev);
  model.guild_active_flag = !!row && activity.exp >= row.exp;
  model.setGuildRed();
  model.sendEvent(GUILD_ACTIVITY_EVT, activity);
}
