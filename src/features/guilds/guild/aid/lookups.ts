/** Operations of the guilds' model: who asks for pieces, and what waits for the player. */
import { g } from '../../../../core/g.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { GUILD_AID_EVT } from '../GuildConst.ts';
import { aidSettings } from './AidConst.ts';

type OwnRequest = Answer<18040>['my_list'][number];

const own = (): OwnRequest[] => g.GuildCtrl.m_curModel.scmd18040Data?.my_list ?? [];

/** Whether the player has asked for such pieces today. */
export const getIsBeHelp = (baseId: number): boolean => own().some(one => one.base_id === baseId);

/** So many of his requests are filled, and all of it claimed. */
export const getCompleteData = (): number => own().filter(one => one.reward_count === one.max_count).length;

export const getMyHelpData = (pos: number): OwnRequest | undefined => own().find(one => one.pos === pos);

/** Requests a day; when all are filled and claimed, one more reward waits. */
export const getHelpRequestNum = (): number => Number(g.GuildCtrl.m_curModel.getGuildCfgVal(aidSettings.requests));

export function scmd18040Handler(record: Answer<18040>): void {
  const model = g.GuildCtrl.m_curModel;
  model.scmd18040Data = record;
  const { count, max_count, list, my_list, is_final_reward } = record;
  model.member_help_flag = count < max_count && list.length > 0;
  model.my_help_flag = my_list.length < getHelpRequestNum() || my_list.some(one => one.reward_count < one.be_count)
    || getCompleteData() === getHelpRequestNum() && !is_final_reward;
  model.guild_help_flag = model.my_help_flag || model.member_help_flag;
  model.setGuildRed();
  model.sendEvent(GUILD_AID_EVT);
}
