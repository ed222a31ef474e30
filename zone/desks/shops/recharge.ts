import { NOTICE_TYPE } from '../../../src/core/lists/BackpackConst.ts';
import type { Answer } from '../../../src/net/schema/index.ts';
import { chcargeCofShopType } from '../../../src/core/lists/RechargeConst.ts';
import { answer, type Desk, type Feature, type Orders, push, refuse } from '../../desk.ts';
import { listCounters } from '../../rules/draws.ts';
import { charge, pay, products, type Sale, simulatedPayment } from '../../rules/shops/pay.ts';
import type { Role } from '../../role.ts';
import { reward } from '../items/bag.ts';
import { jadeBeside } from '../events/sales/firstPurchases.ts';
import { rebateOn } from './crystalRebate.ts';

const [jadeId, crystalId] = [2, 88];

const listBonuses = ({ first_packs }: Readonly<Role>): Answer<12406> => ({ reward_list: first_packs.map(id => ({ id })) });

/** A pack of jade: the first one of each kind brings more. */
const jade = (id: number): Sale => ({
  deliver(role, zone) {
    const { gold = 0, first = 0, gift = 0 } = products[id]!;
    const isFirst = !role.first_packs.includes(id);
    reward(role, [{ base_id: jadeId, num: gold + (isFirst ? first : gift) + jadeBeside(role, gold, zone) }], NOTICE_TYPE.popup);
    if (isFirst) role.first_packs.push(id);
    push(role, 12406, listBonuses(role));
  },
});

/** A pack of 仙元: one for each yuan. */
const crystals = (id: number): Sale => ({
  deliver: (role, zone) => reward(role, [{ base_id: crystalId, num: products[id]!.price }, ...rebateOn(role, id, zone)], NOTICE_TYPE.popup),
});

const packs = (type: number, sale: (id: number) => Sale) =>
  Object.entries(products).filter(([, row]) => row!.type === type).map(([id]) => [id, sale(Number(id))] as const);

const desk = {
  12390: (role, _, zone) => listCounters(role, zone),
  12406: role => listBonuses(role),
  12323: (role, { gift_id }, zone) => {
    const fault = pay(role, gift_id, 'crystals', zone);
    if (fault) refuse(12323, fault);
    return { res: 1, msg: '', gift_id };
  },
} satisfies Desk;

const orders = {
  /** As if so many yuan had been paid, for nothing in particular. */
  充值: (role, [word], zone) => {
    const yuan = Number(word);
    if (!Number.isInteger(yuan) || yuan < 1 || yuan > 100_000) refuse(12096, '金额须为1至100000');
    charge(role, yuan, zone);
  },
  /** How our own edition pays: by a charge id. */
  [simulatedPayment]: (role, [id], zone) => {
    const fault = pay(role, Number(id), 'money', zone);
    if (fault) refuse(12096, fault);
  },
} satisfies Orders;

/** The till: packs of jade and of 仙元, and whatever features sell. */
export const recharge = {
  desk, orders,
  sales: Object.fromEntries([...packs(chcargeCofShopType.commonCharge, jade), ...packs(chcargeCofShopType.yuanJing, crystals)]),
  newDay: role => void (role.every_day_charge = 0),
  missed: (role, zone) => [answer(12390, listCounters(role, zone)), answer(12406, listBonuses(role))],
} satisfies Feature;
