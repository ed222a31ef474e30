/** Operations of the guilds' model: how far the player's arts are, and what the next one takes. */
import { g } from '../../../../core/g.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { GUILD_ARTS_EVT } from '../GuildConst.ts';
import { skillCareers, skillPositions } from './SkillConst.ts';

export interface SkillPrice {
  label: string;
  num: number;
}

/** What an art adds on each level: an attribute, in ten-thousandths, as a text. */
interface SkillAttributeRow {
  base_attr: Record<string, string>;
}

interface SkillTable {
  /** Career by career. */
  1: Record<number, SkillAttributeRow>;
  /** Art by art: coin first, then contribution. */
  2: Record<number, { pos: number; lev: number; loss: SkillPrice[] }>;
  /** By all levels of a career together. */
  3: Record<number, { return: SkillPrice[] } | undefined>;
}

export interface SkillPosition {
  career: number;
  pos: number;
  lev: number;
}

export function getGuildSkillConfig(): SkillTable {
  return g.ResMgr.getDefaultRes('guild_skill_data_json')!;
}

export function getGuildSkillAttr(career: number, pos: number): SkillAttributeRow {
  return getGuildSkillConfig()[1][(career - 1) * skillPositions.length + pos];
}

export const highest = 40;

/** None beyond the last level. */
export function getGuildSkillExpend(pos: number, lev: number): { loss: SkillPrice[] } | null {
  return lev > highest ? null : getGuildSkillConfig()[2][(pos - 1) * highest + lev] ?? null;
}

export function getGuildSkillResetExpend(total: number): { return: SkillPrice[] } | null {
  return getGuildSkillConfig()[3][total] ?? null;
}

/** The arts of a career in their order, those at level 0 too; none until the server has told them. */
export function getGuildSkillInfo(career: number): { career: number; pos_lev_list: SkillPosition[] } | undefined {
  const record = g.GuildCtrl.m_curModel.scmd_18030;
  const known = record?.list.find(one => one.career === career)?.pos_lev_list ?? [];
  return record && { career, pos_lev_list: skillPositions.map(pos => ({ career, pos, lev: known.find(one => one.pos === pos)?.lev ?? 0 })) };
}

export function getTotalLevByCareer(career: number): number | undefined {
  return getGuildSkillInfo(career)?.pos_lev_list.reduce((sum, { lev }) => sum + lev, 0);
}

/** The art to light next: the first that lags behind the one before it. */
export function getCurSkillPos(career: number): number {
  const levels = getGuildSkillInfo(career)?.pos_lev_list ?? [];
  return levels.find(({ lev }, place) => place > 0 && lev < levels[place - 1].lev)?.pos ?? 1;
}

/** Whether the player has what the next level of an art takes; it may be the last already. */
export function canPaySkill({ pos, lev }: Pick<SkillPosition, 'pos' | 'lev'>): boolean {
  const price = getGuildSkillExpend(pos, lev + 1);
  const role = g.RoleCtrl.getRoleInfo();
  if (!price || !role) return false;
  const [coin, contribution] = price.loss;
  return role.coin >= coin.num && role.contribution >= contribution.num;
}

/** A career at which the player has looked doesn't count until he has more contribution. */
export function scmd18030Handler(record: Answer<18030>): void {
  const model = g.GuildCtrl.m_curModel;
  model.scmd_18030 = record;
  model.guild_skill_flag = skillCareers.some(career =>
    !model[`guild_skill_red_flag${career}`] && getGuildSkillInfo(career)!.pos_lev_list.some(canPaySkill));
  model.setGuildRed();
  model.sendEvent(GUILD_ARTS_EVT);
}

export function setGuildSkillRed(): void {
  const { scmd_18030: record } = g.GuildCtrl.m_curModel;
  if (record) scmd18030Handler(record);
}

/** The player has more contribution: he may look at all careers again. */
export function lookAtSkillsAgain(): void {
  for (const career of skillCareers) g.GuildCtrl.m_curModel[`guild_skill_red_flag${career}`] = false;
  setGuildSkillRed();
}
