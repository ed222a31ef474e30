import table from '../../resource/config/game/charge_data.json' with { type: 'json' };
import { answer, type Desk, type Feature, refuse } from '../desk.ts';
import { listCounters } from '../draws.ts';

/** Those with gold sell that; what the others hold belongs to their features. */
const products: Record<number, { price: number; gold?: number }> = table.product;

const desk = {
  12390: (role, _, zone) => listCounters(role, zone),
  12323: (role, { gift_id }) => {
    const { price, gold } = products[gift_id] ?? refuse(12323, '没有这件商品');
    if (!gold) refuse(12323, '暂未开放');
    if (role.crystal < price) refuse(12323, '仙元不足');
    role.crystal -= price;
    role.gold += gold;
    return { res: 1, msg: '', gift_id };
  },
} satisfies Desk;

/** The till: it takes crystals in place of money. */
export const recharge = { desk, missed: (role, zone) => [answer(12390, listCounters(role, zone))] } satisfies Feature;
