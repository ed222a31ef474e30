import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ask, g } from '../../../core/g.ts';
import { tabType } from '../../../core/lists/RechargeConst.ts';
import * as StringUtil from '../../../core/text/StringUtil.ts';
import { type Way, way } from '../../../core/view/openFeature.ts';
import { BASE_ID_GOLD, BASE_ID_ICON, YUAN_JING_BASE_ID } from '../../../ui/item/PropsConst.ts';
import type { SmallIcon } from '../../../ui/item/SmallIcon.ts';

/** Where there is more of a currency, by its base id. */
export const sources: Readonly<Record<number, Way | undefined>> = {
  [BASE_ID_ICON]: way('TaxLyCtrl', 'openTaxLyUi'), [BASE_ID_GOLD]: way('RechargeCtrl', 'sRecharge'),
  [YUAN_JING_BASE_ID]: way('RechargeCtrl', 'showRechargeView', tabType.yuanJing),
};

/** One of the two places in the top bar that show how much the player has of a currency. */
export class CurrencyItem {
  private readonly icon: SmallIcon;

  constructor(readonly view: Group) {
    this.icon = view.getChildByName('smallIcon') as SmallIcon;
    // It moves with the bar from screen to screen.
    this.icon.iconImg.isRemoveAutoDestory = false;
  }

  setData(baseId: number): void {
    this.icon.data = baseId;
    const amount = g.PropsCtrl.getGoodsNumByBaseId(baseId);
    // Nobody wants to guess how much gold is left.
    (this.view.getChildByName('lab') as Label).text = baseId === BASE_ID_GOLD ? `${amount}` : `${StringUtil.convertNumber(amount, 1)}`;
    this.view.getChildByName('redImg')!.visible = baseId === BASE_ID_ICON && !!ask('TaxLyCtrl', 'Red');
  }

  destroy(): void {
    this.icon.iconImg.destroy();
  }
}
