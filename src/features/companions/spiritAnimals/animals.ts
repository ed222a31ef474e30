/** Operations of the animals' controller: what the player's animals are, and what can be done for them. */
import { toRewardList } from '../../../core/global/ComCt.ts';
import { g } from '../../../core/g.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import type { AttributeMap } from '../../../core/role/AttrNameConst.ts';
import { marriageLine } from '../../../core/utils/data.ts';
import type { SpiritAnimalInfo } from '../../../net/schema/companions/spiritAnimals.ts';
import { attributesOfAll, attributesOfAnimal } from './growth.ts';
import type { AnimalStarRow } from './rows.ts';
import { costKeyArr, MAX_POS_NUM } from './SpiritAnimalConst.ts';

const ctrl = () => g.SpiritAnimalCtrl;
const tables = () => g.SpiritAnimalCtrl.getCurlModel();

/** Without a word. */
export const isOpen = (): boolean => g.FunOpenCtrl.check(FunOpenType.SPIRIT_ANIMAL, false);

/** Whether all of a row's costs can be paid; one that costs nothing isn't to be had. */
export const isPayable = (row: { loss: string[] }): boolean => row.loss.length > 0 && g.PropsCtrl.checkReachRewardVoList(toRewardList(row, 'loss'));

// ---- as they are

/** None if the player doesn't have it. */
export const getAnimalInfo = (baseId: number): SpiritAnimalInfo | undefined => ctrl().animalInfoDic[baseId];
export const getAnimalStar = (baseId: number): number => getAnimalInfo(baseId)?.star ?? -1;
export const getAnimalStarLv = (baseId: number): number => getAnimalInfo(baseId)?.star_lv ?? -1;
export const getAnimalStage = (baseId: number): number => getAnimalInfo(baseId)?.stage ?? -1;
/** -1 until its entry in the handbook is activated. */
export const getAnimalBookStar = (baseId: number): number => ctrl().animalBookStarDic[baseId] ?? -1;
/** How much of a material it was ever fed. */
export const getAnimalStageMaterialVal = (baseId: number, material: number): number => ctrl().stageMaterialDic[marriageLine(baseId, material)] ?? 0;

/** What an animal of the player has by itself; nothing without it. */
export function attributesOf(baseId: number): AttributeMap {
  const info = getAnimalInfo(baseId);
  if (!info) return {};
  const stars = tables().getSpiritAnimalUpStarVoBy_BaseId_Star_Star_lv(baseId, info.star, info.star_lv);
  const stage = tables().getSpiritAnimalUpStageDataVoBy_BaseId_Stage(baseId, info.stage);
  return attributesOfAnimal(stars, stage, material => getAnimalStageMaterialVal(baseId, material));
}

/** What all of them have together, with the handbook: heroes gain a fifth of it. */
export function attributesOfAllAnimals(): AttributeMap {
  const own = tables().getSpiritAnimalUpStarAllZeroArr().map(row => row.base_id).filter(getAnimalInfo);
  const entries = own.flatMap(baseId => tables().getSpiritAnimalBookDataVo_BaseId_star(baseId, getAnimalBookStar(baseId)) ?? []);
  return attributesOfAll(own.map(attributesOf), entries);
}

// ---- growing

/** The step that comes next: for who doesn't have the animal, its activation; none after the last star. */
export function nextStarRow(baseId: number): AnimalStarRow | undefined {
  const info = getAnimalInfo(baseId);
  if (!info) return tables().getSpiritAnimalUpStarVoBy_BaseId_Star_Star_lv(baseId, 0, 0);
  const now = tables().getSpiritAnimalUpStarVoBy_BaseId_Star_Star_lv(baseId, info.star, info.star_lv);
  return now && tables().getSpiritAnimalUpStarVo(now.id + 1);
}

/** It has to be awakened before its stars go on. */
export function isAwakeningDue(baseId: number): boolean {
  const { star, star_lv, wake_up } = getAnimalInfo(baseId) ?? {};
  return !wake_up && !star_lv && star !== undefined && tables().getSpiritAnimalAwakeDataVo(baseId)?.wake_up_star === star;
}

/** Whether it can be activated, raised by a step, or awakened where that is due. */
export function canUpStar(baseId: number): boolean {
  if (!isOpen()) return false;
  const next = isAwakeningDue(baseId) ? tables().getSpiritAnimalAwakeDataVo(baseId) : nextStarRow(baseId);
  return !!next && isPayable(next);
}

/** Whether there is something to feed it. */
export function canUpStage(baseId: number): boolean {
  const next = isOpen() && getAnimalInfo(baseId) && tables().getSpiritAnimalUpStageDataVoBy_BaseId_Stage(baseId, getAnimalStage(baseId) + 1);
  return !!next && costKeyArr.some(key => {
    const material = next[`${key}_base`];
    return next[`${key}_limit`] > getAnimalStageMaterialVal(baseId, material) && g.PropsCtrl.findGoodsNum(material) > 0;
  });
}

/** The handbook follows the animal's own stars. */
export function canUpBookStar(baseId: number): boolean {
  const level = getAnimalBookStar(baseId);
  const next = isOpen() && tables().getSpiritAnimalBookDataVo_BaseId_star(baseId, level + 1);
  return !!next && getAnimalStar(baseId) > level && getAnimalStar(baseId) >= next.star;
}

// ---- places

export const animalIsFight = (baseId: number): boolean => ctrl().deployArr.includes(baseId);
const getAnimalHasDeployNum = (): number => ctrl().deployArr.length;
export const getAnimalDeployBaseId = (pos: number): number | undefined => ctrl().animalDeployDic[pos];

export function checkPosIsOpen(pos: number): boolean {
  const row = tables().getSpiritAnimalDeployDataVo(pos);
  return !!row && row.lv <= g.RoleCtrl.getRoleLv() && row.wake_up_num <= ctrl().animalAwakeNum;
}

/** Whether an animal is free for an open place that is empty. */
export function canDeploy(pos: number): boolean {
  const deployed = getAnimalHasDeployNum();
  return isOpen() && deployed < MAX_POS_NUM && ctrl().animalHasNum > deployed && checkPosIsOpen(pos) && !getAnimalDeployBaseId(pos);
}
