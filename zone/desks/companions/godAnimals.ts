import { IEquipAttrType, NOTICE_TYPE } from '../../../src/core/lists/BackpackConst.ts';
import { ECjType } from '../../../src/core/lists/RechargeConst.ts';
import { RECRUIT_TEN_COUNT } from '../../../src/core/lists/RecruitConst.ts';
import { FunOpenType } from '../../../src/core/role/FunOpenConst.ts';
import { daySeconds, dayStart } from '../../../src/core/utils/serverDay.ts';
import { RMN_SGC } from '../../../src/features/companions/godAnimals/GAConst.ts';
import { MSTLV_SGC } from '../../../src/features/companions/godAnimals/rules.ts';
import type { Answer, AnswerNumber } from '../../../src/net/schema/index.ts';
import { type Desk, type Feature, isRepeated, refuse } from '../../desk.ts';
import type { Role } from '../../role.ts';
import { freeDraws, search, today } from '../../rules/companions/godAnimals/draws.ts';
import { breakingOf, copiesFor, giveAway, isDeployed, isSpare, rebirthOf } from '../../rules/companions/godAnimals/growth.ts';
import { renameKinds } from '../../rules/companions/godAnimals/renamed.ts';
import { drawCosts, isPlaceOpen, isReady, kinds, levelRow, pairIds, pairs, starRow } from '../../rules/companions/godAnimals/tables.ts';
import { isWithinDay, tellCounter } from '../../rules/draws.ts';
import { isOpenTo } from '../../rules/functions.ts';
import { levelOf, payFor, setLevel } from '../../rules/heroes/growth.ts';
import type { Gain, Item } from '../../rules/items.ts';
import { costOf } from '../../rules/shops/costs.ts';
import { cheapSearch, hasPrivilege } from '../../rules/shops/privileges.ts';
import { keptByClient } from '../../server/told.ts';
import type { Zone } from '../../zone.ts';
import { joined, reward } from '../items/bag.ts';

const { godStren, godStar } = IEquipAttrType;
const rebirthPrice = [{ label: 'gold', num: 500 }];
/** Who pays for a draw with 仙玉 buys these; the draw comes along. */
const bought: Gain = { base_id: 63, num: 5000 };
const discount = .8;

/** Refuses whoever isn't that far. */
function enter(role: Role, zone: Zone, command: AnswerNumber): void {
  if (!isOpenTo(role, FunOpenType.GOD_ANIMAL, zone)) refuse(command, '神器尚未开启');
}

function owned(role: Role, id: number, command: AnswerNumber): Item {
  const one = role.god_animals.find(entry => entry.id === id);
  return one && kinds[one.base_id] ? one : refuse(command, '没有这件神器');
}

// ---- what clients keep

const places = keptByClient(31301, role => ({ list: role.god_places }));

const handbook = keptByClient(31302, (role): Answer<31302> => ({
  handbook_list: pairIds.map(id => {
    const [god_animal_1, god_animal_2] = [pairs[id]!.god_animal_id1, pairs[id]!.god_animal_id2].map(kind => role.god_kinds.includes(kind) ? kind : 0);
    return { handbood_id: id, status: role.god_pairs.includes(id) ? 2 : Number(isReady(role, id)), god_animal_1, god_animal_2 };
  }),
}));

/** What is left of today's draws. */
function drawsLeft(role: Role, zone: Zone) {
  const { free, gold } = today(role, zone);
  return {
    left_free_times: freeDraws - free, next_free_time: dayStart(zone.seconds) + daySeconds, left_buy_times: drawCosts[1]!.gold_times - gold,
  };
}

const drawState = keptByClient(31401, (role, zone) =>
  ({ ...drawsLeft(role, zone), active: Number(hasPrivilege(role, cheapSearch, zone)) }));

/** Whatever kind it owns now, it has owned. */
function collect(role: Role): void {
  for (const { base_id } of role.god_animals) if (!role.god_kinds.includes(base_id)) role.god_kinds.push(base_id);
}

// ---- the draw

/** Takes what draws cost: nothing, bells, or 仙玉, which brings stones as well. Answers what comes besides the draws. */
function payForDraws(role: Role, times: number, zone: Zone): Gain[] {
  const { single_item_loss, single_gold_loss, multi_item_loss, multi_gold_loss, gold_times } = drawCosts[1]!;
  const isSingle = times === 1;
  const drawn = today(role, zone);
  if (isSingle && drawn.free < freeDraws) {
    role.god_draws = { ...drawn, free: drawn.free + 1 };
    return [];
  }
  if (!payFor(role, [costOf((isSingle ? single_item_loss : multi_item_loss)[0])])) return [];
  if (drawn.gold + times > gold_times) refuse(31402, '寻灵铃不足，今日仙玉抽取次数已用完');
  const { label, num } = costOf((isSingle ? single_gold_loss : multi_gold_loss)[0]);
  const lack = payFor(role, [{ label, num: num * (hasPrivilege(role, cheapSearch, zone) ? discount : 1) }]);
  if (lack) refuse(31402, lack);
  role.god_draws = { ...drawn, gold: drawn.gold + times };
  return [{ ...bought, num: bought.num * times }];
}

const desk = {
  31301: (role, _, zone) => places.list(role, zone),
  31302: (role, _, zone) => handbook.list(role, zone),
  31303: (role, { id }, zone) => {
    enter(role, zone, 31303);
    const one = owned(role, id, 31303);
    const { item_cost } = levelRow(one);
    if (!item_cost) return refuse(31303, '神器已满级');
    const lack = payFor(role, item_cost.map(costOf));
    if (lack) refuse(31303, lack);
    setLevel(one, godStren, levelOf(one, godStren) + 1);
    return { res: 1, msg: '', id };
  },
  31304: (role, { id }, zone) => {
    enter(role, zone, 31304);
    const one = owned(role, id, 31304);
    const star = levelOf(one, godStar);
    if (star >= MSTLV_SGC) refuse(31304, '神器已满星');
    const copies = role.god_animals.filter(other => other !== one && other.base_id === one.base_id && isSpare(role, other)).slice(0, copiesFor(one));
    if (copies.length < copiesFor(one)) refuse(31304, '同名神器不足：已培养或已上阵的不能作为材料');
    const lack = payFor(role, starRow(one).item_loss.map(costOf));
    if (lack) refuse(31304, lack);
    giveAway(role, copies);
    setLevel(one, godStar, star + 1);
    return { res: 1, msg: '', id, lev: star + 1 };
  },
  31305: (role, { list }, zone) => {
    enter(role, zone, 31305);
    if (!list.length || list.length > RMN_SGC || isRepeated(list.map(({ id }) => id))) refuse(31305, '请选择需要分解的神器');
    const broken = list.map(({ id }) => owned(role, id, 31305));
    if (broken.some(({ id }) => isDeployed(role, id))) refuse(31305, '已上阵的神器不能分解');
    giveAway(role, broken);
    reward(role, joined(broken.flatMap(breakingOf)), NOTICE_TYPE.popup);
    return { res: 1, msg: '' };
  },
  31306: (role, { id }, zone) => {
    enter(role, zone, 31306);
    const one = owned(role, id, 31306);
    if (isDeployed(role, id)) refuse(31306, '已上阵的神器无法进行重生');
    const lack = payFor(role, rebirthPrice);
    if (lack) refuse(31306, lack);
    giveAway(role, [one]);
    reward(role, rebirthOf(one), NOTICE_TYPE.popup);
    return { res: 1, msg: '' };
  },
  31307: (role, { id, pos }, zone) => {
    enter(role, zone, 31307);
    const one = owned(role, id, 31307);
    if (!isPlaceOpen(pos, role.lev)) refuse(31307, '该位置尚未开启');
    const others = role.god_places.filter(place => place.pos !== pos);
    if (isDeployed(role, id)) refuse(31307, '神器已上阵');
    if (others.some(place => owned(role, place.id, 31307).base_id === one.base_id)) refuse(31307, '同名神器只能上阵一件');
    role.god_places = [...others, { id, pos }].sort((place, other) => place.pos - other.pos);
    return { res: 1, msg: '' };
  },
  31308: (role, { id }) => {
    if (!pairs[id] || !isReady(role, id)) refuse(31308, '这对神器尚不能激活');
    role.god_pairs.push(id);
    return { res: 1, msg: '' };
  },
  31309: (role, { id }) => {
    if (!isDeployed(role, id)) refuse(31309, '神器未上阵');
    role.god_places = role.god_places.filter(place => place.id !== id);
    return { res: 1, msg: '' };
  },
  31401: (role, _, zone) => drawState.list(role, zone),
  31402: (role, { type, times }, zone) => {
    enter(role, zone, 31402);
    if (!drawCosts[type] || times !== 1 && times !== RECRUIT_TEN_COUNT) refuse(31402, '没有这种抽取');
    if (!isWithinDay(role, ECjType.sxsq, times, zone)) refuse(31402, '今日次数已用完，请明日再来');
    const extras = payForDraws(role, times, zone);
    const drawn = Array.from({ length: times }, () => search(role, zone));
    reward(role, joined([...drawn, ...extras]), NOTICE_TYPE.draw);
    tellCounter(role, ECjType.sxsq, zone);
    return { res: 1, msg: '', ...drawsLeft(role, zone), item_list: drawn.map(({ base_id }) => ({ base_id })) };
  },
} satisfies Desk;

const kept = [places, handbook, drawState];

/** God animals, on screen 神器: drawn or made of pieces, they grow, strike along in battles, and strengthen all heroes. */
export const godAnimals = {
  desk, mend: renameKinds,
  tell(role, zone) {
    collect(role);
    for (const one of kept) one.tell(role, zone);
  },
  missed: (role, zone) => isOpenTo(role, FunOpenType.GOD_ANIMAL, zone) ? kept.flatMap(one => one.missed(role, zone)) : [],
} satisfies Feature;
