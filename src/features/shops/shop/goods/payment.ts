/** What a price consists of, against what the player has. */
import { g } from '../../../../core/g.ts';
import { TO_ID } from '../../../../ui/item/PropsConst.ts';
import type { RewardVo } from '../../../../ui/item/rewards.ts';
import { affordable } from '../prices.ts';
import type { RefreshGoodsVo } from '../ShopModel.ts';

export const costOf = ({ lable, price }: RefreshGoodsVo): RewardVo => ({ base_id: TO_ID(lable), quantity: price, bind: 1, label: lable });

/** Currencies are counted by the role's field of their name. */
export const ownedOf = ({ label = '', base_id }: RewardVo): number =>
  label === 'item' ? g.PropsCtrl.findGoodsNum(base_id) : Number(g.RoleCtrl.getRoleInfo()?.read(label) ?? 0);

/** How many times it can all be paid. */
export const timesPayable = (costs: readonly RewardVo[]): number =>
  affordable(costs.map(cost => ({ needed: cost.quantity, owned: ownedOf(cost) })));

/** If something is missing, the player reads what, and where there is more of it. */
export function isPayable(costs: readonly RewardVo[]): boolean {
  const lack = costs.find(cost => ownedOf(cost) < cost.quantity);
  if (!lack) return true;
  const row = g.PropsCtrl.getItemDataConfigByBaseId(lack.base_id);
  g.ViewMgr.showTips(`${row?.name ?? ''}不足`);
  if (row?.link) g.GetWayCtrl.showGetWayUi(lack.base_id);
  else if (row) g.BackpackCtrl.showItemTips([], row);
  return false;
}
