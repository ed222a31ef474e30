import table from '../../../resource/config/game/wx_game_data.json' with { type: 'json' };
import { EWxType } from '../../../src/features/events/weixin/WeixinConst.ts';
import type { WxTaskRow } from '../../../src/features/events/weixin/WeixinModel.ts';
import { weekOf } from '../../rules/calendar.ts';
import { type Desk, type Feature, refuse } from '../../desk.ts';
import { gainOf } from '../../rules/items.ts';
import type { Role } from '../../role.ts';
import type { Zone } from '../../zone.ts';
import { reward } from '../items/bag.ts';

const { share, gameHub } = EWxType;
const tasks: Record<number, Record<number, WxTaskRow | undefined> | undefined> = { [share]: table.share, [gameHub]: table.gameHub };

/** The shares of this week: on Monday all begins anew. */
function sharesOf(role: Role, zone: Zone): Role['shares'] {
  const week = weekOf(zone.now());
  if (role.shares.week !== week) role.shares = { week, times: 0, taken: [] };
  return role.shares;
}

const desk = {
  30130: (role, _, zone) => {
    const { times, taken } = sharesOf(role, zone);
    const listed = (type: number, ids: number[]) => ({ type, id_list: ids.map(id => ({ id })) });
    return { list: [listed(share, taken), listed(gameHub, role.hub_rewards)], weekly_share_times: times };
  },
  30131: (role, { type, id }, zone) => {
    const { award, value } = tasks[type]?.[id] ?? refuse(30131, '没有这项奖励');
    const { times, taken } = sharesOf(role, zone);
    const rewards = type === share ? taken : role.hub_rewards;
    if (rewards.includes(id)) refuse(30131, '奖励已领取');
    if (type === share && times < value) refuse(30131, '分享次数不足');
    rewards.push(id);
    reward(role, award.map(gainOf));
    return { res: 1, msg: '', type, id };
  },
  30132: (role, _, zone) => ({ res: 1, msg: '', times: ++sharesOf(role, zone).times }),
} satisfies Desk;

/** Rewards on a social platform. What a player does in its hub only his client is told: the zone takes its word for that. */
export const weixin = { desk } satisfies Feature;
