/** How the player learns what was gained. */
import { g } from '../core/g.ts';
import { ITEMFLOATTS_EVT } from '../core/lists/BackpackConst.ts';
import type { Answer } from '../net/schema/index.ts';
import { goldReward, type ItemDrop } from '../ui/notices/BagItemDropOutNode.ts';

/** The kinds of rewards whose items float up. */
const floating = [2, 3, goldReward];

/** Something was gained. */
export function scmd17021({ notice_type: type, list }: Answer<17021>): void {
  if (!floating.includes(type)) return;
  for (const { base_id, num: count } of list) {
    const propsVo = g.PropsCtrl.getItemDataConfigByBaseId(base_id);
    if (propsVo) g.ViewMgr.showTips({ base_id, count, propsVo, ...type === goldReward && { type } });
  }
}

/** Has an item float up. */
export function showFtips(drop: ItemDrop): void {
  g.BackpackCtrl.sendEvent(ITEMFLOATTS_EVT, drop);
}
