/** Operations of the god animals: what levels and stars add, what they cost, and what rebirth gives back. */
import { g } from '../../../core/g.ts';
import { toRewardList } from '../../../core/global/ComCt.ts';
import type { AttributeMap } from '../../../core/role/AttrNameConst.ts';
import { ATTR_POS_INDEX } from '../../../core/role/attributes.ts';
import type { ItemRow, RewardVo } from '../../../ui/item/PropsCtrl.ts';
import { getBaseInfo, getLvUpCfg, getStUpCfg, levelOf, starOf } from './lookups.ts';
import type { AttVo, BrokenReward, StarCost } from './records.ts';
import { attributesAt, shareOfHeroes } from './rules.ts';

export const itemRowOf = (baseId: number): ItemRow | undefined => g.PropsCtrl.getItemDataConfigByBaseId(baseId);

export const rewardsOf = (row: object | undefined, column: string): RewardVo[] =>
  row ? (toRewardList(row, column) ?? []).filter(one => one !== null) : [];

/** The main attributes at a level and star. */
export function getLvAttrLs(baseId: number, level: number, star: number): AttVo[] | undefined {
  const kind = getBaseInfo(baseId);
  const color = itemRowOf(baseId)?.color;
  const ofStar = color === undefined ? undefined : getStUpCfg(color, star);
  return kind && ofStar && listed(attributesAt(kind, getLvUpCfg(color!, level), ofStar));
}

/** In the usual order. */
const listed = (attributes: AttributeMap): AttVo[] =>
  ATTR_POS_INDEX.flatMap((key, index) => key in attributes ? { key, index, value: attributes[key] } : []);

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
  const deployed = (g.GACtrl.posLs ?? []).flatMap(({ id }) => {
    const one = g.BackpackCtrl.GetGodAnimalById(id);
    return one && getLvAttrLs(one.base_id, levelOf(one), starOf(one)) || [];
  });
  return listed(shareOfHeroes(deployed.map(({ key, value }) => ({ [key]: value }))));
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
