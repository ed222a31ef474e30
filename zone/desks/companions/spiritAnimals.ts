import { NOTICE_TYPE } from '../../../src/core/lists/BackpackConst.ts';
import { ERoundFightType } from '../../../src/core/lists/FightConst.ts';
import { FunOpenType } from '../../../src/core/role/FunOpenConst.ts';
import type { AnswerNumber } from '../../../src/net/schema/index.ts';
import { SpiritAnimalDeployType, SpiritAnimalFeedType } from '../../../src/features/companions/spiritAnimals/SpiritAnimalConst.ts';
import { EType } from '../../../src/features/goals/tasks/AcvConst.ts';
import { collect, describeGarden, gardenOf } from '../../rules/companions/animals/garden.ts';
import { activate, animalOf, appetite, bookStar, feed, isAwakeningDue, nextStep } from '../../rules/companions/animals/growth.ts';
import { gardenPass, gardenSales, takeTerm } from '../../rules/companions/animals/pass.ts';
import { isPlaceOpen } from '../../rules/companions/animals/places.ts';
import { animalIds, awakenings, bookRow, enclosureRow, gardens, places, starRow } from '../../rules/companions/animals/tables.ts';
import { battle } from '../../battle/battle.ts';
import { sideOfUnit } from '../../battle/lineups.ts';
import { did } from '../../rules/deeds.ts';
import { answer, type Desk, type Feature, push, refuse } from '../../desk.ts';
import { isOpenTo } from '../../rules/functions.ts';
import { payFor } from '../../rules/heroes/growth.ts';
import { gainOf } from '../../rules/items.ts';
import type { Role } from '../../role.ts';
import { costOf } from '../../rules/shops/costs.ts';
import { keptByClient } from '../../server/told.ts';
import type { Zone } from '../../zone.ts';
import { joined, reward } from '../items/bag.ts';

/** Refuses whoever isn't that far. */
function enter(role: Role, zone: Zone, command: AnswerNumber): void {
  if (!isOpenTo(role, FunOpenType.SPIRIT_ANIMAL, zone)) refuse(command, '灵兽尚未开启');
}

const owned = (role: Role, baseId: number, command: AnswerNumber) => animalOf(role, baseId) ?? refuse(command, '尚未唤醒这只灵兽');

function pay(role: Role, loss: readonly string[], command: AnswerNumber): void {
  const lack = payFor(role, loss.map(costOf));
  if (lack) refuse(command, lack);
}

/** Which animal is where. */
const deployment = keptByClient(32017, role => ({ list: role.animal_places }));

const tellGarden = (role: Role, zone: Zone) => push(role, 32019, describeGarden(role, zone.seconds));

const desk = {
  32010: role => ({ spirit_animal_list: role.spirit_animals }),
  32011: (role, { base_id }) => owned(role, base_id, 32099),
  32012: (role, { base_id }, zone) => {
    enter(role, zone, 32012);
    if (!animalIds.includes(base_id)) refuse(32012, '没有这只灵兽');
    const animal = animalOf(role, base_id);
    if (animal && isAwakeningDue(animal)) refuse(32012, '灵兽须先觉醒');
    const { star, star_lv, loss } = (animal ? nextStep(animal) : starRow(base_id, 0, 0)) ?? refuse(32012, '灵兽已满星');
    pay(role, loss, 32012);
    Object.assign(animal ?? activate(role, base_id), { star, star_lv });
    did(role, EType.weapone);
    return { res: 1, msg: '', base_id, star, star_lv };
  },
  32013: (role, { base_id, feed_type, material_id }) => {
    const animal = owned(role, base_id, 32013);
    const room = appetite(animal, material_id);
    if (room <= 0) refuse(32013, '灵兽已不需要这种灵材');
    const num = Math.min(room, role.count(material_id), feed_type === SpiritAnimalFeedType.all ? Infinity : 1);
    if (!num) refuse(32013, '灵材不足');
    role.spend(material_id, num);
    feed(animal, material_id, num);
    return { res: 1, msg: '', base_id, stage: animal.stage, material_list: animal.stage_material_list };
  },
  32014: (role, { base_id }) => {
    const animal = owned(role, base_id, 32014);
    if (!isAwakeningDue(animal)) refuse(32014, animal.wake_up ? '灵兽已觉醒' : `灵兽达到${awakenings[base_id]?.wake_up_star}星方可觉醒`);
    pay(role, awakenings[base_id]!.loss, 32014);
    animal.wake_up = 1;
    return { res: 1, msg: '', base_id };
  },
  32015: role => ({ ids: role.animal_book }),
  32016: (role, { base_id }) => {
    const animal = owned(role, base_id, 32016);
    const next = bookRow(base_id, bookStar(role, base_id) + 1) ?? refuse(32016, '图鉴已满级');
    if (animal.star < next.star) refuse(32016, `灵兽未达到${next.star}星`);
    role.animal_book = [...role.animal_book.filter(one => one.base_id !== base_id), { base_id, star: next.star }];
    return { res: 1, msg: '', base_id, star: next.star };
  },
  32017: (role, _, zone) => deployment.list(role, zone),
  32018: (role, { type, base_id, pos }) => {
    owned(role, base_id, 32018);
    const present = role.animal_places.find(one => one.base_id === base_id);
    const others = role.animal_places.filter(one => one.pos !== pos);
    if (type === SpiritAnimalDeployType.down) {
      if (present?.pos !== pos) refuse(32018, '灵兽不在此处');
      role.animal_places = others;
    } else {
      if (!isPlaceOpen(role, pos)) refuse(32018, places[pos]?.desc ?? '没有这个位置');
      if (present) refuse(32018, '灵兽已上阵');
      role.animal_places = [...others, { pos, base_id }].sort((one, other) => one.pos - other.pos);
    }
    return { res: 1, msg: '', type };
  },
  32019: (role, _, zone) => {
    enter(role, zone, 32099);
    return describeGarden(role, zone.seconds);
  },
  32020: (role, _, zone) => {
    enter(role, zone, 32020);
    const garden = gardenOf(role, zone.seconds);
    const next = gardens[garden.lv + 1];
    // The client takes over the level from refusals too.
    const fail = (msg: string) => ({ res: 0, msg, home_lv: garden.lv });
    if (!next) return fail('豢兽园已满级');
    if (role.lev < next.role_lv) return fail(`主角等级达到${next.role_lv}级方可升级`);
    const lack = payFor(role, next.loss.map(costOf));
    if (lack) return fail(lack);
    return { res: 1, msg: '', home_lv: ++garden.lv };
  },
  32021: (role, { home_lv }, zone) => {
    enter(role, zone, 32021);
    const { lv, claimed } = gardenOf(role, zone.seconds);
    if (home_lv > lv || !gardens[home_lv]) refuse(32021, '豢兽园等级不足');
    if (claimed.includes(home_lv)) refuse(32021, '奖励已领取');
    claimed.push(home_lv);
    reward(role, gardens[home_lv]!.reward.map(gainOf), NOTICE_TYPE.popup);
    return { res: 1, msg: '', home_lv };
  },
  32022: (role, _, zone) => {
    enter(role, zone, 32022);
    const garden = gardenOf(role, zone.seconds);
    if (!describeGarden(role, zone.seconds).enclosure_list.some(({ list }) => list.length)) refuse(32022, '暂无可收取的灵材');
    reward(role, joined(collect(garden, zone.seconds)), NOTICE_TYPE.popup);
    tellGarden(role, zone);
    return { res: 1, msg: '' };
  },
  32023: (role, { type }, zone) => {
    enter(role, zone, 32099);
    const garden = gardenOf(role, zone.seconds);
    const enclosure = garden.enclosures.find(one => one.type === type) ?? refuse(32099, '没有这处苑囿');
    const next = enclosureRow(type, enclosure.lv + 1) ?? refuse(32099, '苑囿已满级');
    if (garden.lv < next.home_lv) refuse(32099, `豢兽园等级达到${next.home_lv}级方可挑战`);
    if (role.fc < next.fight_num) refuse(32099, `战力达到${next.fight_num}方可挑战`);
    const { isWon, messages } = battle(role, sideOfUnit(next.unit_id), ERoundFightType.spiritAnimal_home_fight, zone);
    if (isWon) enclosure.lv++;
    // The result reads the new level from it.
    return [answer(32019, describeGarden(role, zone.seconds)), ...messages];
  },
  32024: (role, _, zone) => gardenPass.list(role, zone),
  32025: (role, { term_id }) => {
    const gains = takeTerm(role, term_id);
    if (!gains.length) refuse(32099, '暂无可领取的奖励');
    reward(role, gains, NOTICE_TYPE.popup);
  },
} satisfies Desk;

/** Spirit animals: their pieces wake and raise them, their garden feeds them, and they strengthen all heroes. */
export const animals = {
  desk, sales: gardenSales,
  tell(role, zone) {
    deployment.tell(role, zone);
    gardenPass.tell(role, zone);
  },
  missed: (role, zone) => [
    answer(32010, { spirit_animal_list: role.spirit_animals }), answer(32015, { ids: role.animal_book }), ...deployment.missed(role, zone),
    ...gardenPass.missed(role, zone), ...role.animal_garden ? [answer(32019, describeGarden(role, zone.seconds))] : [],
  ],
} satisfies Feature;
