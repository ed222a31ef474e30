import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import { growFromMiddle } from '../../../../engine/display/press.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { removeTweens, tween } from '../../../../engine/tween.ts';
import { g } from '../../../../core/g.ts';
import { update_role_attribute } from '../../../../core/lists/GlobalConst.ts';
import type { Notice } from '../../../../core/mvc/event.ts';
import type { ViewUiBase } from '../../../../core/view/ViewUiBase.ts';
import { getMoneyTypeLabel } from '../../../../ui/item/PropsConst.ts';

/** How much the player has of the currency that a shop takes. It swells for a moment when that changes; a button leads to more. */
export class Purse {
  private currency = 0;

  constructor(private readonly label: Label) {}

  /** The button that leads to more. */
  lead(view: ViewUiBase, more: DisplayObject): void {
    view.button(more, () => g.GetWayCtrl.showGetWayUi(this.currency));
  }

  /** Shows a currency by its base id, from now on until it is left. */
  follow(currency: number): void {
    this.leave();
    this.currency = currency;
    this.label.text = `${g.RoleCtrl.getRoleInfo()?.read(this.field) ?? 0}`;
    g.RoleCtrl.getCurlModel().addEventListener(update_role_attribute, this.changed, this);
  }

  leave(): void {
    g.RoleCtrl.getCurlModel().removeEventListener(update_role_attribute, this.changed, this);
    removeTweens(this.label);
    Object.assign(this.label, { scaleX: 1, scaleY: 1 });
  }

  private get field(): string {
    return getMoneyTypeLabel(this.currency);
  }

  private changed(event: Notice<typeof update_role_attribute>) {
    const [field, value] = event.getDataArray();
    if (field !== this.field) return;
    swell(this.label, `${value}`);
  }
}

/** Shows another amount, which swells for a moment. */
export function swell(label: Label, amount: string): void {
  removeTweens(label);
  label.text = amount;
  growFromMiddle(label);
  tween(label).to({ scaleX: 1.5, scaleY: 1.5 }, 200).to({ scaleX: 1, scaleY: 1 }, 200);
}
