import type { DisplayObject } from '../engine/display/DisplayObject.ts';
import type { Group } from '../engine/display/Group.ts';
import type { Image } from '../engine/display/Image.ts';
import type { Label } from '../engine/text/Label.ts';
import { g } from '../core/g.ts';
import * as StringUtil from '../core/text/StringUtil.ts';
import { BASE_ID_GOLD } from '../ui/item/PropsConst.ts';

/** One of the two places in the top bar that show how much the player has of a currency. */
export class CurrencyItem {
  constructor(private readonly view: Group) {}

  setData(baseId: number): void {
    const field = g.PropsCtrl.getAssetDataVo(baseId)?.label ?? '';
    const role = g.RoleCtrl.getRoleInfo() as unknown as Record<string, number> | undefined;
    const amount = role?.[field] ?? 0;
    this.part<Image>('smallIcon').source = g.GlobalCtrl.getAssetsImgByLabel(field);
    // Nobody wants to guess how much gold is left.
    this.part<Label>('lab').text = baseId === BASE_ID_GOLD ? `${amount}` : `${StringUtil.convertNumber(amount, 1)}`;
  }

  setRed(shown: boolean): void {
    this.part('redImg').visible = shown;
  }

  private part<T extends DisplayObject>(name: string): T {
    return this.view.getChildByName(name) as T;
  }
}
