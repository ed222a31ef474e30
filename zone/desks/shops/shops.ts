/*
 * Serves two kinds of shops: fixed goods with purchase limits, and drawn shops whose wares are
 * kept on the role. Purchases follow one order: check the ware, its limits and the cost, then
 * charge, record the purchase and hand out the goods. Purchase counts live in `role.purchases` and
 * sold wares in `role.drawn_shops`. Clients are kept up to date by replies, by `tell` when more
 * goods open, and by `newDay`.
 */
import { mostOf, priceOf, tiersOf } from '../../../src/features/shops/shop/prices.ts';
import { refreshShopType, shopType } from '../../../src/core/lists/ShopConst.ts';
import { EType } from '../../../src/features/goals/tasks/AcvConst.ts';
import { charge, type Cost, missing } from '../../rules/shops/costs.ts';
import { did } from '../../rules/deeds.ts';
import { answer, type Desk, type Feature, type Message, push, refuse } from '../../desk.ts';
import { drawAnew, drawnShop, drawnShopOf, drawsLeft, freeDraws, refreshCosts } from '../../rules/shops/drawnShops.ts';
import { earnActivity, guildDeed } from '../../rules/guilds/guildActivity.ts';
import type { Role } from '../../role.ts';
import { seaObstacle } from '../../rules/events/devilSea/shops.ts';
import { countsOf, goods, guardedTypes, openedGoods, purchasesOf, shopOf, shopTypes } from '../../rules/shops/shops.ts';
import { stock } from '../../rules/shops/stock.ts';
import { Told } from '../../server/told.ts';
import type { Zone } from '../../zone.ts';
import { reward } from '../items/bag.ts';

/** Numbers in the table of error codes. */
const errors = { levelLow: 2, unknown: 12000001, limit: 12000002, vipLow: 12000003, condition: 12000004, sold: 12000006, draws: 12000007 };
/** What is missing, by the currency's label; all others are told alike. */
const lacks: Record<string, number | undefined> = { coin: 3, gold: 4, item: 5 };
/**
 * A lack of coin gives 3, while a currency without an entry in `lacks` falls back to 12000005.
 */
const lackOf = ({ label }: Cost) => lacks[label] ?? 12000005;

/** Clients don't ask for these by themselves. */
const unasked = [shopType.Exchange, shopType.GodAnimalLotto, shopType.hrs, shopType.xian_jie, shopType.spirit_animal];

/** All that a client knows of shops. */
const listShops = (role: Role, zone: Zone): Message[] => [
  ...shopTypes.map(type => answer(12100, shopOf(role, type, zone))),
  ...Object.values(refreshShopType).map(type => answer(12110, drawnShopOf(role, type, zone))),
];

/**
 * Failures take two forms here: 12101 refuses, mostly with a code under 12199, while 12111 and
 * 12112 answer under their own number with `res: 0` and a code.
 */
const desk = {
  12100: (role, { type }, zone) => {
    // A request for the normal shop also brings the five unasked ones, each as its own 12100
    // message.
    const asked = type === shopType.Normal ? [type, ...unasked] : [type];
    return asked.map(one => answer(12100, shopOf(role, one, zone)));
  },
  12101: (role, { type, id, num, use_type }, zone) => {
    const row = goods[id];
    // The id alone would find the ware, but the shop named by the client must match it too.
    if (!row || row.shop_type !== type) refuse(12199, errors.unknown);
    if (role.lev < (row.lv_limit ?? 0)) refuse(12199, errors.levelLow);
    if (role.vip_lev < (row.vip_limit ?? 0)) refuse(12199, errors.vipLow);
    const counts = countsOf(role, row, zone);
    if (!counts.check_cond) refuse(12199, errors.condition);
    // The price comes in tiers that depend on what was bought before, so both the largest `num`
    // and the price are worked out from the counts before this purchase.
    const tiers = tiersOf(Object.values(row.today_buy_loss));
    if (num < 1 || num > mostOf(tiers, counts)) refuse(12199, errors.limit);
    const obstacle = seaObstacle(role, row, num, zone);
    if (obstacle) refuse(12096, obstacle);
    const price = priceOf(tiers, counts) ?? refuse(12199, errors.unknown);
    // The tier's cost is for one purchase; `num` multiplies it both here and in `charge`, and the
    // two must agree.
    const lack = missing(role, price.loss as Cost[], num);
    if (lack) refuse(12199, lackOf(lack));
    charge(role, price.loss as Cost[], num);
    const { day, today, week, total } = purchasesOf(role, id, zone);
    // The three counters grow together: with 2 today, 5 this week and 9 in total, buying 3 stores
    // 5, 8 and 12.
    role.purchases[id] = { day, today: today + num, week: week + num, total: total + num };
    did(role, EType.market, num);
    if (type === shopType.Guild) earnActivity(role, guildDeed.purchase, zone);
    // One purchase may hold several items: 3 purchases of a row with `num` 10 bring 30.
    reward(role, [{ base_id: row.base_id, num: num * (row.num ?? 1) }]);
    // Read again, because `counts` above still holds the numbers from before the purchase.
    const { today_buy_count, total_buy_count, week_buy_count } = countsOf(role, row, zone);
    const bought = answer(12101, { type, id, num, today_buy_count, total_buy_count, week_buy_count, use_type });
    // Of this shop the client keeps no purchase.
    return type === shopType.Exchange ? [bought, answer(12100, shopOf(role, type, zone))] : bought;
  },
  12110: (role, { type }, zone) => stock[type] ? drawnShopOf(role, type, zone) : refuse(12096, '没有这家商店'),
  12111: (role, { type, pos }) => {
    const fail = (code: number) => ({ res: 0, code, type, pos });
    // As he sees it: a shop of yesterday is drawn anew only when he is told.
    const one = role.drawn_shops[type]?.list.find(ware => ware.pos === pos);
    if (!one) return fail(errors.unknown);
    if (one.is_buy) return fail(errors.sold);
    const price = { label: one.lable, num: one.price };
    if (missing(role, [price])) return fail(lackOf(price));
    charge(role, [price]);
    // The mark is set on the ware in the role's own list, so a repeated request for this position
    // gets the `sold` code.
    one.is_buy = 1;
    did(role, EType.market);
    reward(role, [{ base_id: one.base_id, num: one.num }]);
    return { res: 1, code: 0, type, pos };
  },
  12112: (role, { type }, zone) => {
    const fail = (code: number) => ({ res: 0, code });
    if (!stock[type]) return fail(errors.unknown);
    const shop = drawnShop(role, type, zone);
    if (!drawsLeft(shop)) return fail(errors.draws);
    // A free draw has no costs, and the empty list serves twice: nothing is charged, and
    // `!costs.length` tells `drawAnew` that the draw was free.
    const costs = freeDraws(type, shop) ? [] : refreshCosts(type);
    const lack = missing(role, costs);
    if (lack) return fail(lackOf(lack));
    charge(role, costs);
    drawAnew(role, type, shop, !costs.length, zone);
    return [answer(12112, { res: 1, code: 0 }), answer(12110, drawnShopOf(role, type, zone))];
  },
} satisfies Desk;

/** How many goods he had opened when his client was last told of such. */
const openedTold = new Told<number>();

/** Shops: those with fixed goods, and those that draw theirs. */
export const shops = {
  desk, missed: listShops,
  tell(role, zone) {
    const [known, opened] = [openedTold.get(role), openedGoods(role)];
    // Compares counts only: going from 4 opened goods to 5 sends the guarded shops again, and an
    // unchanged count sends nothing.
    if (known === opened) return;
    openedTold.set(role, opened);
    // Who has just come in asks for all by himself.
    if (known !== undefined) for (const type of guardedTypes) push(role, 12100, shopOf(role, type, zone));
  },
  /** What was sold out is there again. */
  newDay(role, zone) {
    for (const type of shopTypes) push(role, 12100, shopOf(role, type, zone));
    for (const type of Object.values(refreshShopType)) push(role, 12110, drawnShopOf(role, type, zone));
  },
} satisfies Feature;
