import { EItmGp, IEquipAttrType } from '../../../src/core/lists/BackpackConst.ts';
import { copiesOf, sealLevelKey } from '../../../src/features/heroes/hero/seals/rules.ts';
import type { HeroInfo } from '../../../src/net/schema/heroes/hero.ts';
import { costOf } from '../../rules/shops/costs.ts';
import { answer, type Desk, type Feature, isRepeated, type Orders, refuse } from '../../desk.ts';
import { putOn, takeOff, wornAt } from '../../rules/heroes/gear.ts';
import { levelOf, payFor, setLevel } from '../../rules/heroes/growth.ts';
import { heroOf } from '../../rules/heroes/heroes.ts';
import { type Gain, isOfKind } from '../../rules/items.ts';
import type { Role } from '../../role.ts';
import {
  families, firstLevel, haveSpirits, passFloors, places, refining, sealItems, sealLimits, spiritLimits, spirits, strengthening,
} from '../../rules/heroes/seals.ts';

const { sealStren, sealRefine, mgLev } = IEquipAttrType;

type Seal = HeroInfo['seal_list'][number];

/** A step of a seal to its next level. */
interface Step {
  kind: typeof sealStren | typeof sealRefine | typeof mgLev;
  limit: number;
  /** By the present level. */
  cost(level: number): { loss: string[]; copies?: Gain[] };
}

/** The ways in which a seal grows, by their requests. */
const steps: Record<20042 | 20043 | 20065, (seal: Seal) => Step> = {
  20042: ({ base_id }) => ({
    kind: sealStren, limit: sealLimits[base_id]!.max_lev, cost: level => strengthening[sealLevelKey(sealItems[base_id]!, level)]!,
  }),
  20043: ({ base_id }) => ({
    kind: sealRefine, limit: sealLimits[base_id]!.max_refine_lev, cost: level => {
      const row = refining[sealLevelKey(sealItems[base_id]!, level)]!;
      const copies = copiesOf(row);
      return { loss: row.loss, copies: copies && [{ base_id: families[10 * base_id + copies.color]!.to_bid, num: copies.count }] };
    },
  }),
  20065: ({ base_id }) => {
    const { color } = sealItems[base_id]!;
    return { kind: mgLev, limit: spiritLimits[color]?.lev_max ?? 0, cost: level => spirits[10_000 * color + level]! };
  },
};

/** Takes a seal one level further, or says why that can't be. */
function grow(role: Role, command: keyof typeof steps, { hero_id, pos }: { hero_id: number; pos: number }) {
  const seal = wornAt(heroOf(role, hero_id, command), 'seal_list', pos) ?? refuse(command, '请先穿戴秘宝');
  const { kind, limit, cost } = steps[command](seal);
  const level = levelOf(seal, kind);
  if (level >= limit) refuse(command, '已达上限');
  const { loss, copies } = cost(level);
  const lacks = payFor(role, loss.map(costOf), copies);
  if (lacks) refuse(command, lacks);
  setLevel(seal, kind, level + 1);
  return { res: 1, msg: '', hero_id };
}

const desk = {
  20040: (role, { hero_id, item_id_list }) => {
    const hero = heroOf(role, hero_id, 20040);
    if (role.lev < firstLevel) refuse(20040, `角色${firstLevel}级开启`);
    const seals = item_id_list.map(({ item_id }) => role.items.find(one => one.id === item_id));
    const types = seals.map(seal => places.find(type => seal && isOfKind(seal.base_id, { group: EItmGp.gp22, type })));
    if (!seals.length || types.includes(undefined) || isRepeated(types)) refuse(20040, '没有可穿戴的秘宝');
    if (seals.some(seal => sealItems[seal!.base_id]!.realm !== hero.realm)) refuse(20040, '秘宝与修士阵营不符');
    seals.forEach((seal, index) => putOn(role, hero, 'seal_list', types[index]!, seal!));
    passFloors(role);
    return { res: 1, msg: '' };
  },
  20041: (role, { hero_id, pos }) => {
    const hero = heroOf(role, hero_id, 20041);
    const taken = (pos ? [pos] : places).filter(place => takeOff(role, hero, 'seal_list', place));
    if (!taken.length) refuse(20041, '没有可卸下的秘宝');
    return { res: 1, msg: '' };
  },
  20042: (role, ask) => grow(role, 20042, ask),
  20043: (role, ask) => grow(role, 20043, ask),
  20065: (role, ask) => haveSpirits(role) ? grow(role, 20065, ask) : refuse(20065, '铸灵尚未开启'),
} satisfies Desk;

const orders = {
  通关四灵塔: (role, [floors]) => {
    if (!/^\d{1,5}$/.test(floors)) refuse(12096, '层数须为整数');
    return answer(20066, { sum_pass_fb: passFloors(role, Number(floors)) });
  },
} satisfies Orders;

/** Seals: heroes of their faction wear them, and have them grow. */
export const seals = { desk, orders } satisfies Feature;
