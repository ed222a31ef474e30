/** What the player owns: searches of the bag, and amounts of currencies. */
import type { BagItemVo } from '../../features/items/bag/BackpackCtrl.ts';
import { ask, g, tell } from '../../core/g.ts';
import { IEquipAttrType } from '../../core/global/ComCt.ts';
import type { RoleInfo } from '../../core/role/RoleInfo.ts';
import * as Props from './PropsConst.ts';
import type { RewardVo } from './rewards.ts';

const levelOf = (item: BagItemVo, kind: number) => g.BackpackCtrl.getExattrVByK(item.exattr, kind);
const total = (items: BagItemVo[]) => items.reduce((sum, item) => sum + item.quantity, 0);

const rowOf = ({ base_id }: BagItemVo) => g.PropsCtrl.getItemDataConfigByBaseId(base_id);

// ---- by kind of item

export function findGoodsByBaseId(baseId: number): BagItemVo[] {
  return [...g.BackpackCtrl.entriesOf(baseId)];
}

/** How many there are, or how many that are bound, or not. */
export function findGoodsNum(baseId: number, bind?: number | null): number {
  return total(findGoodsByBaseId(baseId).filter(item => (bind ?? item.bind) === item.bind));
}

/** The id of the first entry; 0 without one. */
export function findGoodsId(baseId: number): number {
  return findGoodsByBaseId(baseId)[0]?.id ?? 0;
}

/** How many that were never grown: only these serve as material. */
const countNew = (baseId: number, ...levels: number[]) =>
  total(findGoodsByBaseId(baseId).filter(item => levels.every(kind => !levelOf(item, kind))));

export function findSealGoodsNum(baseId: number): number {
  return countNew(baseId, IEquipAttrType.sealStren, IEquipAttrType.sealRefine, IEquipAttrType.mgLev);
}
export function findShenBingGoodsNum(baseId: number): number {
  return countNew(baseId, IEquipAttrType.weaponStren);
}
export function findHrsNum(baseId: number): number {
  return countNew(baseId, IEquipAttrType.hrsLv, IEquipAttrType.hrsStar);
}

/** God animals that can be given away for another one: neither grown nor deployed. */
export function findGodAnimalNum(baseId: number, exceptId: number): number {
  return total(g.BackpackCtrl.gGodData().filter(item => item.base_id === baseId && item.id !== exceptId
    && !g.GACtrl.isFight(item.id) && levelOf(item, IEquipAttrType.godStren) === 1 && !levelOf(item, IEquipAttrType.godStar)));
}

// ---- by group

export function findGoodsByGroupAndType(group: number, type?: number): BagItemVo[] {
  return g.BackpackCtrl.entriesIn(group).filter(item => type === undefined || rowOf(item)?.type === type);
}

/** All that is in none of the groups; those of unknown kinds aren't either. */
export function filterGoodsByGroupList(groups: readonly number[]): BagItemVo[] {
  return g.BackpackCtrl.gBagData().filter(item => {
    const row = rowOf(item);
    return !!row && !groups.includes(row.group);
  });
}

const sealsOf = (group: number, type: number, realm: number) =>
  findGoodsByGroupAndType(group, type).filter(item => (rowOf(item)?.realm ?? 0) === realm);

/** Seals of a faction, each with its combat power. */
export function findSealGoodsByGroupAndTypeAndRealm(group: number, type: number, realm = 0): BagItemVo[] {
  const seals = sealsOf(group, type, realm);
  for (const seal of seals) seal.power = g.HeroCtrl.getSealBasePower(seal);
  return seals;
}

/** Whether there are any. */
export function findSealGoodsByGroupAndTypeAndRealm2(group: number, type: number, realm = 0): boolean {
  return sealsOf(group, type, realm).length > 0;
}

// ---- currencies

/** The fields of the role that count them. */
const roleFields: Record<number, keyof RoleInfo> = {
  [Props.BASE_ID_GOLD]: 'gold', [Props.BASE_ID_ICON]: 'coin', [Props.BASE_ID_HERO_SOUL]: 'hero_soul',
  [Props.BASE_ID_PRESTIGE]: 'prestige', [Props.BASE_ID_EXPLOIT]: 'exploit', [Props.BASE_ID_EXPLORE]: 'explore',
  [Props.BASE_ID_CONTRIBUTION]: 'contribution', [Props.BASE_ID_ENERGY]: 'energy', [Props.BASE_ID_VIP_EXP]: 'vip_exp',
  [Props.BASE_ID_HERO_EXP]: 'hero_exp', [Props.BASE_ID_TRAVEL]: 'travel', [Props.BASE_ID_ARTIFACT_SOUL]: 'artifact_soul',
  [Props.BASE_ID_STRATEGY]: 'strategy', [Props.BASE_ID_JADE]: 'jade', [Props.BASE_ID_WARE_SOUL]: 'ware_soul',
  [Props.BASE_ID_ANCIENT_ICRON]: 'ancient_iron', [Props.BASE_ID_KNIFE_STONE]: 'knife_stone', [Props.BASE_ID_DZR]: 'reputation',
  [Props.BASE_ID_HRS]: 'horse_soul', [Props.BASE_ID_HRS_EXP]: 'horse_exp', [Props.BASE_ID_DESTINY]: 'destiny',
  [Props.BASE_ID_HELP]: 'help_point', [Props.BASE_ID_FBJH]: 'magic_weapon_score', [Props.YUAN_JING_BASE_ID]: 'crystal',
  [Props.BASE_ID_DEVILCRYSTAL]: 'devilcrystal', [Props.BASE_ID_FESTIVAL]: 'attr_assets_secret',
};

/** Items that screens show among the currencies. */
const tickets: readonly number[] = [
  Props.BASE_ID_REALM_RECRUIT_ID, Props.BASE_ID_GJ_RECRUIT_ID, Props.FABAO_RECRUIT_ID, Props.SPIRIT_ANIMAL_RECRUIT_ID,
];

/** The amount of a currency; 0 of what is none, and until the role is known. */
export function getNumVlaueByMoneyBaseId(baseId: number): number {
  const role = g.RoleCtrl.getRoleInfo();
  if (!role) return 0;
  if (tickets.includes(baseId)) return findGoodsNum(baseId);
  if (baseId === Props.BASE_ID_ELRS) return ask('ElrCtrl', 'baseDt')?.nums4 ?? 0;
  if (baseId === Props.BASE_ID_TZJF) return tell('SwingGiftCtrl', 'getCurlModel')?.scmd19313Data?.score ?? 0;
  if (baseId === Props.BASE_ID_TNSP) return tell('DesenoActivityCtrl', 'getShards') ?? 0;
  return baseId in roleFields ? Number(role[roleFields[baseId]] ?? 0) : 0;
}

/** How many the player has, of a currency or in the bag. */
export function getGoodsNumByBaseId(baseId: number, bind?: number | null): number {
  return Props.getMoneyType(baseId) === -1 ? findGoodsNum(baseId, bind) : getNumVlaueByMoneyBaseId(baseId);
}

/** Whether a cost can be paid. */
export function checkReachRewardVoList(costs: (RewardVo | null)[] | null | undefined): boolean {
  return !!costs && costs.every(cost => !cost?.base_id || cost.quantity <= getGoodsNumByBaseId(cost.base_id));
}
