/** Operations of the god animals: what levels and stars add, what they cost, and what rebirth gives back. */
import { g } from '../../../core/g.ts';
import { toRewardList } from '../../../core/global/ComCt.ts';
import { ATT_BASE_RATIO, ATTR_POS_INDEX } from '../../../core/role/attributes.ts';
import type { ItemRow, RewardVo } from '../../../ui/item/PropsCtrl.ts';
import { MPOS_SGC } from './GAConst.ts';
import { getBaseInfo, getLvUpCfg, getStUpCfg, levelOf, starOf } from './lookups.ts';
import type { AttVo, BrokenReward, StarCost } from './records.ts';

export const itemRowOf = (baseId: number): ItemRow | undefined => g.PropsCtrl.getItemDataConfigByBaseId(baseId);

/** The share of the deployed ones that all heroes gain. */
const sharePerPlace = .2 / MPOS_SGC;

export const rewardsOf = (row: object | undefined, column: string): RewardVo[] =>
  row ? (toRewardList(row, column) ?? []).filter(one => one !== null) : [];

/** The main attributes at a level and star. */
export function getLvAttrLs(baseId: number, level: number, star: number): AttVo[] | undefined {
  const kind = getBaseInfo(baseId);
  const color = itemRowOf(baseId)?.color;
  const ofStar = color === undefined ? undefined : getStUpCfg(color, star);
  if (!kind || color === undefined || !ofStar) return undefined;
  const ofLevel = getLvUpCfg(color, level)?.attr;
  return ATTR_POS_INDEX.flatMap((key, index) => {
    if (!(key in kind.base_attr)) return [];
    const value = kind.base_attr[key] + Math.trunc(ofLevel?.[key] ?? 0);
    return { key, index, value: Math.floor(value + value * ofStar.attr_per / ATT_BASE_RATIO) };
  });
}

/** What the next level costs: nothing at the last one. */
export function getLvCost(baseId: number, level: number): RewardVo[] | undefined {
  const color = itemRowOf(baseId)?.color;
  const row = color === undefined || !getBaseInfo(baseId) ? undefined : getLvUpCfg(color, level);
  return row && rewardsOf(row, 'item_cost');
}

/** What the next star costs: copies of itself first. */
export function getStUpCost(baseId: number, quality: number, star: number): StarCost[] | undefined {
  const row = getStUpCfg(quality, star);
  if (!row) return undefined;
  const others = rewardsOf(row, 'item_loss').map(({ base_id, quantity }) => ({ base_id, quantity }));
  if (!row.loss) return others;
  const [word, count] = row.loss.replace(/[{}]/g, '').split(',');
  return [{ base_id: word === 'self' ? baseId : 0, quantity: parseInt(count, 10) }, ...others];
}

/** What all heroes gain by those that are deployed. */
export function getAdditions(): AttVo[] {
  const sums = ATTR_POS_INDEX.map((key, index) => ({ key, index, value: 0 }));
  for (const { id } of g.GACtrl.posLs ?? []) {
    const one = g.BackpackCtrl.GetGodAnimalById(id);
    for (const { index, value } of one && getLvAttrLs(one.base_id, levelOf(one), starOf(one)) || []) sums[index].value += value;
  }
  return sums.map(sum => ({ ...sum, value: Math.floor(sum.value * sharePerPlace) }));
}

/** What the rebirth of one in the storage gives back, each source by itself. */
export function getRsAwrdLsById(id: number): BrokenReward[] | undefined {
  const one = g.BackpackCtrl.GetGodAnimalById(id);
  const kind = one && getBaseInfo(one.base_id);
  if (!one || !kind) return undefined;
  const ofStar = getStUpCfg(one.color, starOf(one));
  const times = ofStar?.num ?? 0;
  return [
    ...ofStar ? rewardsOf(kind, 'return').map(reward => ({ ...reward, quantity: reward.quantity * times })) : [],
    ...rewardsOf(ofStar, 'return'),
    ...rewardsOf(getLvUpCfg(one.color, levelOf(one)), 'return'),
  ];
}
