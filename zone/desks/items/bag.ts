import combining from '../../../resource/config/game/comb_data.json' with { type: 'json' };
import giftTable from '../../../resource/config/game/item_gift_data.json' with { type: 'json' };
import type { CombineRow, GiftRow } from '../../../src/features/items/bag/BackpackModel.ts';
import { NOTICE_TYPE, type NoticeType } from '../../../src/core/lists/BackpackConst.ts';
import { type Desk, type Feature, type Orders, push, refuse } from '../../desk.ts';
import { isHero } from '../../rules/heroes/heroes.ts';
import { unpackSkin } from '../../rules/heroes/heroSkins.ts';
import { choicesIn, type Gain, isItem, isSingle, type Item, joined, priceOf } from '../../rules/items.ts';
import { unpackLook } from '../../rules/home/looks.ts';
import type { Role } from '../../role.ts';
import { roomOf } from '../../rules/heroes/roster.ts';
import { listStorage, listStorages, tellStorages } from '../../server/storages.ts';

export { joined };

type Rows<Row> = Record<number, Row | undefined>;

const gifts: Rows<GiftRow> = giftTable['@1'];
/** What pieces of heroes, god animals and mounts make. */
const { 2: heroes, 6: godAnimals, 7: mounts } = combining as unknown as Record<number, Rows<CombineRow>>;

/** Numbers in the table of error codes. */
const errors = { tooFew: 5, useless: 6, heroesFull: 2160001 };

/** Hands out a reward, and says so: the type of the notice decides how it shows. */
export function reward(role: Role, list: Gain[], notice_type: NoticeType = NOTICE_TYPE.floating): void {
  role.gain(list);
  push(role, 17021, { notice_type, list });
}

/** All that a gift holds, or one thing by chance. */
function open({ num, rule }: GiftRow): Gain[] {
  const inside = Object.values(rule).map(({ base_id, num: count }) => ({ base_id, num: count }));
  return num > 1 ? inside : [inside[Math.floor(Math.random() * inside.length)]];
}

/** Makes god animals, or mounts, of their pieces. */
function combine(role: Role, pieces: number, num: number, whole?: number, notice?: NoticeType) {
  const needed = (godAnimals[pieces] ?? mounts[pieces])?.num ?? Infinity;
  if (!whole || num < 1 || role.count(pieces) < needed * num) return { res: 0, msg: '碎片数量不足' };
  role.spend(pieces, needed * num);
  reward(role, [{ base_id: whole, num }], notice);
  return { res: 1, msg: '' };
}

const desk = {
  17000: (role, { storagetype }) => listStorage(role, storagetype),
  17008: (role, { id, quantity }, zone) => {
    const used = role.items.find(one => one.id === id);
    if (!used || quantity < 1 || quantity > used.quantity) refuse(17099, errors.tooFew);
    // What can be worn is unpacked one by one.
    if (unpackLook(role, used.base_id, zone.seconds) || unpackSkin(role, used.base_id, zone.seconds)) return role.take(used, 1);
    const gift = gifts[used.base_id] ?? refuse(17099, errors.useless);
    role.take(used, quantity);
    reward(role, joined(Array.from({ length: quantity }, () => open(gift)).flat()), NOTICE_TYPE.popup);
  },
  17017: (role, { type, list }) => {
    const sold = new Map<Item, number>();
    for (const { id, quantity } of list) {
      const entry = role.items.find(one => one.id === id) ?? refuse(17099, errors.tooFew);
      const count = quantity + (sold.get(entry) ?? 0);
      if (quantity < 1 || count > entry.quantity) refuse(17099, errors.tooFew);
      // It would only be lost.
      if (!priceOf(entry.base_id, 1).length) refuse(17099, errors.useless);
      sold.set(entry, count);
    }
    const gains = joined([...sold].flatMap(([{ base_id }, count]) => priceOf(base_id, count)));
    for (const [entry, count] of sold) role.take(entry, count);
    reward(role, gains);
    return { type, id: [...sold.keys()].map(({ id }) => ({ id })) };
  },
  17037: (role, { id, select_id, num }) => {
    const gift = role.items.find(one => one.id === id);
    const choice = gift && choicesIn(gift.base_id).find(one => one.item_id === select_id);
    const fail = (code: number) => ({ res: 0, code });
    if (!gift || num < 1 || num > gift.quantity) return fail(errors.tooFew);
    if (!choice) return fail(errors.useless);
    const gained = { base_id: select_id, num: choice.num * num };
    if (isHero(select_id) && role.heroes.length + gained.num > roomOf(role)) return fail(errors.heroesFull);
    role.take(gift, num);
    reward(role, [gained], NOTICE_TYPE.popup);
    return { res: 1, code: 0 };
  },
  17051: (role, { list }) => {
    const fail = (err_code: number) => ({ res: 0, err_code, ids: [] });
    const wanted = joined(list.map(({ id, num }) => ({ base_id: id, num })));
    const isPaid = ({ base_id, num }: Gain) => role.count(base_id) >= num * (heroes[base_id]?.num ?? Infinity);
    if (list.some(({ num }) => num < 1) || !wanted.every(isPaid)) return fail(errors.tooFew);
    // As many as there is room for.
    const used = wanted.flatMap(({ base_id, num }) => Array<number>(num).fill(base_id)).slice(0, Math.max(0, roomOf(role) - role.heroes.length));
    if (!used.length) return fail(errors.heroesFull);
    for (const pieces of used) role.spend(pieces, heroes[pieces]!.num);
    const made = used.map(pieces => heroes[pieces]!.hero_id!);
    role.recruit(made);
    return { res: 1, err_code: 0, ids: made.map(base_id => ({ base_id })) };
  },
  17055: (role, { pieces_bid, num }) => combine(role, pieces_bid, num, godAnimals[pieces_bid]?.god_animal_id, NOTICE_TYPE.combining),
  17056: (role, { pieces_bid, num }) => combine(role, pieces_bid, num, mounts[pieces_bid]?.horse_id),
} satisfies Desk;

/** At once: of what lies in stacks, and of what takes a place for each piece. */
const [mostStacked, mostSingle] = [1_000_000, 100];

const orders = {
  获得物品: (role, [id, count = '1']) => {
    const [base_id, num] = [Number(id), Number(count)];
    if (!isItem(base_id)) refuse(12096, `没有这件物品：${id}`);
    const most = isSingle(base_id) || isHero(base_id) ? mostSingle : mostStacked;
    if (!Number.isInteger(num) || num < 1 || num > most) refuse(12096, `数量须为1至${most}`);
    role.gain([{ base_id, num }]);
  },
  清空纳戒: role => {
    for (const one of [...role.items]) role.take(one, one.quantity);
  },
} satisfies Orders;

/** The bag: what lies there, using and selling it, and wholes made of pieces. */
export const bag = { desk, orders, tell: tellStorages, missed: listStorages } satisfies Feature;
