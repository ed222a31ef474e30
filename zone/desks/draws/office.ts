import table from '../../../resource/config/game/general_data.json' with { type: 'json' };
import { NOTICE_TYPE } from '../../../src/core/lists/BackpackConst.ts';
import { ECjType } from '../../../src/core/lists/RechargeConst.ts';
import { unswappable, ZHCS_SGC, ZHYID_SGC as swapToken, ZXLID_SGC as factionToken } from '../../../src/features/draws/office/GnrlConst.ts';
import { answer, type Desk, type Feature, refuse } from '../../desk.ts';
import type { Role } from '../../role.ts';
import { draw, isWithinDay, pickLot, tellCounter } from '../../rules/draws.ts';
import { kinds } from '../../rules/heroes/handbook.ts';
import { heroOf } from '../../rules/heroes/heroes.ts';
import { isFreeFrom, roomOf } from '../../rules/heroes/roster.ts';
import { reward } from '../items/bag.ts';
import { become } from '../heroes/conversion.ts';

const jade = 18;
/** Each hero who comes brings so many tokens for a swap. */
const tokensEach = 3;
/** So many come at once: the screens have buttons for no other number. */
const counts = [1, 5];

/** What a faction's summons brings, as players read it. */
const rowsOf = (realm: number) => Object.values(table[5]).filter(row => row.realm === realm);
const lotsOf = (realm: number) => rowsOf(realm).map(({ item_id: base_id, number: num, tex: weight }) => ({ weight, prizes: [{ base_id, num }] }));

/** Another hero of the faction who comes with as many stars. */
function otherThan(base_id: number, realm: number, star: number): number | undefined {
  const others = rowsOf(realm).filter(({ item_id }) => item_id !== base_id && kinds[item_id]?.star === star);
  return others.length ? pickLot(others.map(({ item_id, tex: weight }) => ({ weight, prizes: [item_id] }))).prizes[0] : undefined;
}

const waiting = ({ hero_swap: swap }: Role) => ({ res: 1, msg: '', change_list: swap ? [swap] : [] });

/** The swap is decided: the hero is free again. */
function decide(role: Role, id: number, command: 30304 | 30305) {
  const swap = role.hero_swap?.id === id ? role.hero_swap : refuse(command, '没有待定的置换');
  const hero = heroOf(role, id, command);
  role.hero_swap = null;
  hero.replace_status = 0;
  return { hero, swap };
}

const desk = {
  30301: (role, { realm_id, count }, zone) => {
    if (!rowsOf(realm_id).length) refuse(30301, '请先选择一个阵营');
    if (!counts.includes(count)) refuse(30301, '没有这种招募');
    if (!isWithinDay(role, ECjType.jjf, count, zone)) refuse(30301, '今日次数已用完，请明日再来');
    if (role.heroes.length + count > roomOf(role)) refuse(30301, '修士剩余空间不足');
    if (role.count(factionToken) < count) refuse(30301, '阵营令不足');
    role.spend(factionToken, count);
    const pool = { kind: ECjType.jjf, lots: lotsOf(realm_id) };
    const summoned = Array.from({ length: count }, () => draw(role, pool, zone));
    reward(role, [...summoned, { base_id: jade, num: count }, { base_id: swapToken, num: tokensEach * count }], NOTICE_TYPE.office);
    tellCounter(role, ECjType.jjf, zone);
    return { res: 1, msg: '' };
  },
  30302: role => waiting(role),
  30303: (role, { id }) => {
    if (role.hero_swap) refuse(30303, '请先保存或者取消当前置换的修士信息');
    const hero = heroOf(role, id, 30303);
    const price = ZHCS_SGC[hero.star] || refuse(30303, '该修士无法置换');
    if (!isFreeFrom(unswappable, hero)) refuse(30303, '该修士已锁定或已上阵');
    const base_id = otherThan(hero.base_id, hero.realm, hero.star) ?? refuse(30303, '该修士无法置换');
    if (role.count(swapToken) < price) refuse(30303, '置换令不足');
    role.spend(swapToken, price);
    hero.replace_status = 1;
    role.hero_swap = { id, base_id };
    return { res: 1, msg: '', id, base_id };
  },
  30304: (role, { id }) => {
    const { hero, swap } = decide(role, id, 30304);
    become(role, hero, swap.base_id);
    return { res: 1, msg: '', id };
  },
  30305: (role, { id }) => {
    decide(role, id, 30305);
    return { res: 1, msg: '', id };
  },
} satisfies Desk;

/** The general office: whoever is summoned brings a piece of jade along; a hero is swapped for another, if the player keeps him. */
export const office = { desk, missed: role => [answer(30302, waiting(role))] } satisfies Feature;
