/** How the player learns what was gained. */
import { g } from '../core/g.ts';
import { ITEMFLOATTS_EVT } from '../core/lists/BackpackConst.ts';
import type { Answer } from '../net/schema/index.ts';
import type { ItemDrop } from '../ui/notices/BagItemDropOutNode.ts';

/** The kinds of rewards whose items float up; with the last the VIP rank has a share. */
const floating = { plain: 2, withPopup: 3, gold: 16 };

/** Something was gained. */
export function scmd17021({ notice_type: type, list }: Answer<17021>): void {
  if (!Object.values(floating).includes(type)) return;
  for (const { base_id, num: count } of list) {
    const propsVo = g.PropsCtrl.getItemDataConfigByBaseId(base_id);
    if (propsVo) g.ViewMgr.showTips({ base_id, count, propsVo, ...type === floating.gold && { type } } satisfies ItemDrop);
  }
}

/** Has an item float up. */
export function showFtips(drop: ItemDrop): void {
  g.BackpackCtrl.sendEvent(ITEMFLOATTS_EVT, drop);
}
