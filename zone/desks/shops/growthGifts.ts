/*
 * Sells gifts for gold to players whose total recharge has reached the gift's `price`. The ids in
 * `role.growth_gifts` are both the record of purchases and the bar to a second one. Request 30119
 * makes its checks before it touches the role, so a refusal costs nothing.
 */
import table from '../../../resource/config/game/grow_gift_data.json' with { type: 'json' };
import { NOTICE_TYPE } from '../../../src/core/lists/BackpackConst.ts';
import type { Answer } from '../../../src/net/schema/index.ts';
import { type Desk, type Feature, refuse } from '../../desk.ts';
import type { Gain } from '../../rules/items.ts';
import type { Role } from '../../role.ts';
import { reward } from '../items/bag.ts';

const gifts: { gift_id: number; price: number; present_price: number; award: Gain[] }[] = Object.values(table[1]);

/**
 * An id is stored at most once, so its presence alone stands for one purchase.
 */
const listBought = ({ growth_gifts }: Readonly<Role>): Answer<30118> => ({ gift_list: growth_gifts.map(id => ({ id, buy_times: 1 })) });

const desk = {
  // Those for money are offered by old servers only.
  30116: () => ({ end_time: 0, is_test: 0, gift_list: [] }),
  30117: () => refuse(30117, '活动已结束'),
  30118: role => listBought(role),
  30119: (role, { gift_id }) => {
    const gift = gifts.find(one => one.gift_id === gift_id) ?? refuse(30119, '没有这件礼包');
    if (role.growth_gifts.includes(gift_id)) refuse(30119, '购买次数已用完');
    // `price` is a threshold and is not spent; what the player pays is `present_price`, in gold.
    if (role.money < gift.price) refuse(30119, `累计充值${gift.price}元可购买`);
    if (role.gold < gift.present_price) refuse(30119, '仙玉不足');
    role.spendGold(gift.present_price);
    role.growth_gifts.push(gift_id);
    reward(role, gift.award, NOTICE_TYPE.popup);
    return { res: 1, msg: '', gift_id, buy_times: 1 };
  },
} satisfies Desk;

/** Growth gifts: each once, for gold, for who has paid enough in all. */
export const growthGifts = { desk } satisfies Feature;
