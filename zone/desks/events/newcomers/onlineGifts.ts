import table from '../../../../resource/config/game/welfare_data.json' with { type: 'json' };
import { type Desk, type Feature, refuse } from '../../../desk.ts';
import { gainOf } from '../../../rules/items.ts';
import { Ladder } from '../../../rules/shops/ladders.ts';
import type { Role } from '../../../role.ts';
import type { Zone } from '../../../zone.ts';
import { reward } from '../../items/bag.ts';

/** Each is due so many seconds after the one before it. */
let needed = 0;
const ladder = new Ladder(Object.values(table[4]).map(({ id, ol_time, award }) =>
  ({ id, needed: needed += ol_time, gains: award.map(gainOf) })), gift => gift.needed);
const gifts = ladder.rungs;

const online = ({ login_time, online_time }: Readonly<Role>, zone: Zone) => zone.seconds - login_time + online_time;

const desk = {
  30110: (role, _, zone) => {
    const next = gifts.find(one => !ladder.isReached(one, online(role, zone))) ?? gifts.at(-1)!;
    const { login_time, online_time, online_gifts } = role;
    return { reward_id_list: online_gifts.map(id => ({ id })), login_time, online_time, ol_gift_id: next.id };
  },
  30111: (role, { ol_gift_id }, zone) => {
    const [due] = ladder.due(online(role, zone), role.online_gifts);
    if (!due) refuse(30111, '未到领取时间');
    // Clients count them in their order.
    if (due.id !== ol_gift_id) refuse(30111, role.online_gifts.includes(ol_gift_id) ? '该奖励已领取' : '请先领取前面的奖励');
    role.online_gifts.push(due.id);
    reward(role, due.gains);
    return { res: 1, msg: '', ol_gift_id };
  },
} satisfies Desk;

/** Gifts for the first hours in the game. */
export const onlineGifts = { desk } satisfies Feature;
