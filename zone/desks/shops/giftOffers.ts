import table from '../../../resource/config/game/luoyang_data.json' with { type: 'json' };
import { NOTICE_TYPE } from '../../../src/core/lists/BackpackConst.ts';
import { type Desk, type Feature, present, push, refuse } from '../../desk.ts';
import type { Gain } from '../../rules/items.ts';
import { products, type Sale } from '../../rules/shops/pay.ts';
import type { Role } from '../../role.ts';
import type { GiftOffer } from '../../roles/shops/offers.ts';
import { keptByClient, Told } from '../../server/told.ts';
import type { Zone } from '../../zone.ts';
import { reward } from '../items/bag.ts';

/** What a row offers from a level on. */
interface Row {
  id: number;
  lev: number;
  award: Gain[];
}
/** For money; the other one for jade. */
type Sold<More> = Row & { charge_id: number } & More;

const discounts: Sold<unknown>[] = Object.values(table.luoyang_basic);
const forJade: (Row & { consume_num: number })[] = Object.values(table.jade);
const consoling: Sold<{ origin_price: number }>[] = Object.values(table.defeat);

/** In seconds. */
const duration = 2 * 3600;
/** They come with each so many levels, and with such a defeat of a day: the first one leads to the first charge. */
const [levels, defeat] = [10, 2];

/** Those of some rows that run, with what the role keeps of them. */
const running = <One extends Row>({ gift_offers }: Readonly<Role>, rows: readonly One[], zone: Zone): (One & GiftOffer)[] =>
  gift_offers.filter(({ expire }) => expire > zone.seconds)
    .flatMap(offer => rows.filter(({ id }) => id === offer.id).map(row => ({ ...row, ...offer })));

const contentOf = (award: Gain[]) => award.map(({ base_id: item_id, num: item_num }) => ({ item_id, item_num }));

// ---- what clients keep

const discount = keptByClient(31601, (role, zone) => ({
  gift_list: running(role, discounts, zone).map(({ id: gift_id, expire }) => ({ gift_id, expire, buy_times: 0 })),
}));

const jade = keptByClient(20301, (role, zone) => ({
  gift_list: running(role, forJade, zone).map(({ id: gift_id, expire, consume_num, award }) =>
    ({ gift_id, expire, consume_num, item_list: contentOf(award) })),
}));

const consolation = keptByClient(20401, (role, zone) => ({
  gift_list: running(role, consoling, zone).map(({ id: gift_id, expire, charge_id, origin_price, award }) =>
    ({ gift_id, charge_id, price: products[charge_id]!.price, origin_price, expire, item_list: contentOf(award) })),
}));

// ---- when they come

/** The level that a client has seen: offers come with the next ones. */
const seenLevels = new Told<number>();

const tenthOf = (level: number) => Math.floor(level / levels);

/** Those rows of a kind that are for a level: the last ones that it has reached. */
function fitting<One extends Row>(rows: readonly One[], level: number): One[] {
  const reached = Math.max(...rows.filter(({ lev }) => lev <= level).map(({ lev }) => lev));
  return rows.filter(({ lev }) => lev === reached);
}

function offer(role: Role, rows: readonly Row[], zone: Zone) {
  role.gift_offers = rows.map(({ id }) => ({ id, expire: zone.seconds + duration }));
  zone.store.touch(role);
}

/** By turns one for money and one for jade. While a guide runs, the client has only the first message, for its button. */
function greetLevel(role: Role, zone: Zone) {
  if (tenthOf(role.lev) % 2) {
    offer(role, fitting(discounts, role.lev), zone);
    const list = discount.list(role, zone);
    push(role, 31601, list);
    push(role, 31602, list.gift_list[0]);
  } else {
    offer(role, fitting(forJade, role.lev), zone);
    const list = jade.list(role, zone);
    push(role, 20301, list);
    push(role, 20302, list);
  }
}

function comfort(role: Role, zone: Zone) {
  offer(role, fitting(consoling, role.lev), zone);
  const list = consolation.list(role, zone);
  push(role, 20401, list);
  push(role, 20402, list);
}

// ---- buying

function drop(role: Role, id: number) {
  role.gift_offers = role.gift_offers.filter(one => one.id !== id);
}

const saleOf = (row: Sold<unknown>): Sale => ({
  obstacle: (role, zone) => running(role, [row], zone).length ? undefined : '礼包已过期',
  deliver(role) {
    drop(role, row.id);
    reward(role, row.award, NOTICE_TYPE.popup);
  },
});

const desk = {
  31601: (role, _, zone) => discount.list(role, zone),
  20301: (role, _, zone) => jade.list(role, zone),
  20401: (role, _, zone) => consolation.list(role, zone),
  20303: (role, { gift_id }, zone) => {
    const [gift] = running(role, forJade, zone).filter(({ id }) => id === gift_id);
    if (!gift) refuse(20303, '礼包已过期');
    if (role.gold < gift.consume_num) refuse(20303, '仙玉不足');
    role.spendGold(gift.consume_num);
    drop(role, gift_id);
    reward(role, gift.award, NOTICE_TYPE.popup);
    return { res: 1, msg: '' };
  },
} satisfies Desk;

const kept = [discount, jade, consolation];

/** Gifts that offer themselves for two hours, one kind at a time: with new levels, and after defeats. */
export const giftOffers = {
  desk,
  sales: Object.fromEntries([...discounts, ...consoling].map(row => [row.charge_id, saleOf(row)])),
  tell(role, zone) {
    for (const one of kept) one.tell(role, zone);
  },
  /** Behind the report of a battle: they wait for its end then. */
  tellBehind(role, zone) {
    const isNewTenth = tenthOf(role.lev) > tenthOf(seenLevels.get(role) ?? role.lev);
    seenLevels.set(role, role.lev);
    const isBeaten = role.defeats >= defeat && !role.is_consoled;
    if (isBeaten) role.is_consoled = true;
    // While one runs, the next occasion passes.
    if (!present.has(role) || role.lev < levels || role.gift_offers.length) return;
    if (isNewTenth) greetLevel(role, zone);
    else if (isBeaten) comfort(role, zone);
  },
  newDay: role => void Object.assign(role, { defeats: 0, is_consoled: false }),
  beat(role, zone) {
    if (!role.gift_offers.some(({ expire }) => expire <= zone.seconds)) return;
    role.gift_offers = role.gift_offers.filter(({ expire }) => expire > zone.seconds);
    zone.store.touch(role);
  },
  missed: (role, zone) => kept.flatMap(one => one.missed(role, zone)),
} satisfies Feature;
