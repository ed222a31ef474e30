/** Operations of the guilds' model: the dungeon's bosses, and how the guild stands with them. */
import { g } from '../../../../core/g.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { GUILD_DUNGEON_ATTEMPTS_EVT, GUILD_DUNGEON_BOSS_EVT, GUILD_DUNGEON_EVT } from '../GuildConst.ts';

/** Rewards as "coin,5000". */
export interface DungeonBossRow {
  id: number;
  /** The chapter's. */
  name: string;
  unit_id: number;
  hurt_award: string[];
  kill_award: string[];
  kill_guild_exp: number;
}

export interface DungeonRankRow {
  dungeon_id: number;
  min: number;
  max: number;
  award: string[];
}

interface DungeonTable {
  1: Record<number, DungeonBossRow | undefined>;
  2: Record<number, DungeonRankRow>;
  /** By the number of the purchase, from 1. */
  3: Record<number, { gold: number } | undefined>;
}

const table = () => g.ResMgr.getDefaultRes<DungeonTable>('guild_dungeon_data_json')!;

export function getGuildDungeonBaseConfig(): DungeonTable[1] {
  return table()[1];
}
export function getGuildDungeonCfgVo(id: number): DungeonBossRow | undefined {
  return table()[1][id];
}
export function getGuildDungeonRankRewardConfig(): DungeonTable[2] {
  return table()[2];
}
/** What the ranks bring when a boss has fallen. */
export function getGuildDungeonRankRewardCfgVo_dungeonIdArr(id: number): DungeonRankRow[] {
  return Object.values(table()[2]).filter(({ dungeon_id }) => dungeon_id === id);
}
export function getGuildDungeonBuyCostCfgVo(): DungeonTable[3] {
  return table()[3];
}
/** What the next attempt costs who has bought so many today; 0 if there is none. */
export function getDungeonBuyLoss(bought: number): number {
  return table()[3][bought + 1]?.gold ?? 0;
}

/** Whether a boss has fallen. */
export function getDungeonStatus(id: number): boolean {
  return !!g.GuildCtrl.m_curModel.guildDungeonPassDic[id];
}

/** Who has done the most damage to the boss that was asked for last. */
export function getFirstPlayerInfo(): Answer<18051>['rank_list'][number] | null {
  return g.GuildCtrl.m_curModel.scmd18051Data?.rank_list[0] ?? null;
}

/** Attempts left today. */
export function getDungeonAttempts(): number {
  const { max_count = 0, fight_count = 0 } = g.GuildCtrl.m_curModel.scmd18052Data ?? {};
  return max_count - fight_count;
}

// ---- what the server tells

export function scmd18050Handler({ cur_id, list }: Answer<18050>): void {
  const model = g.GuildCtrl.m_curModel;
  model.guildDungeonCurId = cur_id;
  model.guildDungeonPassDic = Object.fromEntries(list.map(({ id, is_fin }) => [id, is_fin === 1]));
  model.sendEvent(GUILD_DUNGEON_EVT);
}

export function scmd18051Handler(boss: Answer<18051>): void {
  g.GuildCtrl.m_curModel.scmd18051Data = boss;
  g.GuildCtrl.m_curModel.sendEvent(GUILD_DUNGEON_BOSS_EVT);
}

export function scmd18052Handler(record: Answer<18052>): void {
  const model = g.GuildCtrl.m_curModel;
  model.scmd18052Data = record;
  model.guild_dungeon_flag = model.getDungeonAttempts() > 0;
  model.setGuildRed();
  model.sendEvent(GUILD_DUNGEON_ATTEMPTS_EVT);
}

/** Others have inspired the guild, or called it; a field that is 0 has not changed. */
export function changeDungeonRecord(changes: Partial<Answer<18052>>): void {
  const record = g.GuildCtrl.m_curModel.scmd18052Data;
  if (record) scmd18052Handler({ ...record, ...Object.fromEntries(Object.entries(changes).filter(([, value]) => value)) });
}
