/** Operations of the animals' controller: the garden, and the enclosures in it. */
import { g } from '../../../core/g.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { isOpen, isPayable } from './animals.ts';
import type { SpiritAnimalCtrl } from './SpiritAnimalCtrl.ts';

/** An enclosure, as the server has told of it. */
export interface ProduceInfo {
  type: number;
  lv: number;
  /** What waits to be collected, by its item. */
  list: Record<number, { base_id: number; quantity: number; bind: number }>;
  /** By product, 1 or 2: how long the next one had been growing when the produce was last collected, in seconds. */
  type_remain_dic: Record<number, number>;
}

const ctrl = (): SpiritAnimalCtrl => g.SpiritAnimalCtrl;
const tables = () => g.SpiritAnimalCtrl.getCurlModel();

/** As it was last told; none until then. */
export const getSC_32019 = (): Answer<32019> | undefined => ctrl().SC_32019;
export const getProduceInfo = (type: number): ProduceInfo | undefined => ctrl().produceDic[type];

// ---- its level

export function isCanUpLevSpirilAnimalHome(): boolean {
  const next = isOpen() && tables().getSpiritAnimalHomeCfgByLv(ctrl().spiritHomeLevel + 1);
  return !!next && isPayable(next) && (g.RoleCtrl.getRoleInfo()?.lev ?? 1) >= next.role_lv;
}

export function isHasGetRewardByLev(level: number): boolean {
  const garden = getSC_32019();
  return !!garden && garden.home_lv > 0 && garden.home_lv >= level && garden.home_lv_list.some(one => one.home_lv === level);
}

export function isCanGetRewardByLev(level: number): boolean {
  const garden = getSC_32019();
  return !!garden && garden.home_lv >= level && !isHasGetRewardByLev(level);
}

/** Whether the reward of some level waits. */
export function isCheckLevelReward(): boolean {
  const garden = getSC_32019();
  return !!garden && isOpen() && garden.home_lv > garden.home_lv_list.length;
}

// ---- its enclosures

export const isCanGetHomeTypeProduceReward = (): boolean => isOpen() && !!getSC_32019()?.enclosure_list.some(({ list }) => list.length);

/** Whether the player may fight for the next level of an enclosure. */
export function isCanUpLevSpiritAnimalType(type: number): boolean {
  const info = getProduceInfo(type);
  const next = info && tables().getSpiritAnimalProduceCofById(type, info.lv + 1);
  const level = ctrl().spiritHomeLevel;
  return !!next && level > info.lv && level >= next.home_lv && (g.RoleCtrl.getRoleInfo()?.fc ?? 1) >= next.fight_num;
}

export const isShowSpiritAnimalTypeRed = (): boolean => isOpen() && tables().getProduceTypeArr().some(isCanUpLevSpiritAnimalType);

/** Who guards the next level of the chosen enclosure; 0 above the last one. */
export function getCurHomeUnitId(): number {
  const type = ctrl().sAHomeType;
  return tables().getSpiritAnimalProduceCofById(type, (getProduceInfo(type)?.lv ?? 0) + 1)?.unit_id ?? 0;
}

/** The battle for it begins. */
export const setChallengeHomeType = (): void => ctrl().send32023(ctrl().sAHomeType);
