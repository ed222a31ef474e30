import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import type { CustomImage } from '../../../ui/parts/CustomImage.ts';
import type { VoucherPrizeRow } from '../../shops/recharge/RechargeModel.ts';

/** A piece of the wheel. */
export class VoucherWheelGridUi {
  private view?: Group;
  private readonly multipleLb: Label;

  constructor(view: Group, icon: string) {
    this.view = view;
    view.visible = false;
    const inside = view.getChildByName('comGp') as Group;
    this.multipleLb = inside.getChildByName('multipleLb') as Label;
    (inside.getChildByName('iconImg') as CustomImage).loadRemoteIcon(`assets/ui/recharge/${icon}`, true);
  }

  /** What it pays back; hidden where there is no such piece. */
  updateGrid(row?: VoucherPrizeRow): void {
    if (!this.view) return;
    this.view.visible = !!row;
    if (row) this.multipleLb.text = `x${row.multiple / 10_000}`;
  }

  destroy(): void {
    this.view = undefined;
  }
}
