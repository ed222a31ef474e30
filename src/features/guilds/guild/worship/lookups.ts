/** Operations of the guilds' model: what worship costs and brings, and whether it or a box waits for the player. */
import { g } from '../../../../core/g.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { GUILD_WORSHIP_EVT } from '../GuildConst.ts';
import { worshipPlaces } from './WorshipConst.ts';

/** Prices and rewards as "coin,5000". */
interface WorshipRow {
  contribution: number;
  guild_exp: number;
  loss: string[];
}

/** A box opens at so much progress. */
interface WorshipBoxRow {
  count: number;
  award: string[];
}

interface WorshipTable {
  1: Record<number, WorshipRow>;
  2: Record<number, WorshipBoxRow>;
}

export function getGuildFeteConfig(): WorshipTable {
  return g.ResMgr.getDefaultRes('guild_fete_data_json')!;
}
export function getGuildLevelConfig(level: number): WorshipRow {
  return getGuildFeteConfig()[1][level];
}
export function getGuildAwardConfig(box: number): WorshipBoxRow {
  return getGuildFeteConfig()[2][box];
}

/** The boxes wait one after the other: the first that is still shut, if there is enough progress for it. */
export function isWorshipBoxDue({ fate_num, raward_list }: Answer<18035>, box: number): boolean {
  const firstShut = worshipPlaces.find(one => !raward_list.some(({ num }) => num === getGuildAwardConfig(one).count));
  return box === firstShut && fate_num >= getGuildAwardConfig(box).count;
}

export function scmd18035Handler(worship: Answer<18035>): void {
  const model = g.GuildCtrl.m_curModel;
  model.guild_fete_flag = !worship.fate_type || worshipPlaces.some(box => isWorshipBoxDue(worship, box));
  model.setGuildRed();
  model.sendEvent(GUILD_WORSHIP_EVT, worship);
}
