import { int64 } from '../../src/net/int64.ts';
import { reward } from '../desks/items/bag.ts';
import type { Service } from '../server/http.ts';
import type { Gain } from '../rules/items.ts';
import { passTime } from '../server/time.ts';

/** What each code holds: jade, and something to wear. */
const gifts = new Map<string, Gain[]>([
  ['XIANSHAN', [{ base_id: 2, num: 200 }, { base_id: 3000018, num: 1 }]],
  ['DENGXIAO', [{ base_id: 2, num: 100 }, { base_id: 1700010, num: 1 }, { base_id: 1700020, num: 1 }]],
]);

const refused = (msg: string) => ({ code: 1001, msg });

/** Gift codes: each role has each of them once. */
export const giftCodes: Service = {
  '/Client/activation': ({ form: { code = '', player_id, server_id } }, zone) => {
    const word = code.trim().toUpperCase();
    const gift = gifts.get(word);
    if (!gift) return refused('兑换码无效');
    const id = Number(player_id);
    const role = Number.isInteger(id) ? zone.store.find(new int64(0, id)) : undefined;
    if (!role || `${role.zone_id}` !== server_id) return refused('角色不存在');
    passTime(role, zone);
    if (role.gift_codes.includes(word)) return refused('该礼包已领取过');
    role.gift_codes.push(word);
    reward(role, gift);
    return { code: 1000, msg: '' };
  },
};
