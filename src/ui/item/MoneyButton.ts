/*
 * Shows an amount and a currency's icon on a component that takes touches as a whole. The icon may
 * be absent, and is let go on destruction; setting a currency then does nothing.
 */
import type { Label } from '../../engine/text/Label.ts';
import { Component } from '../../engine/ui/Component.ts';
import { isComponentGray, setComponentGray } from '../../core/utils/display.ts';
import type { SmallIcon } from './SmallIcon.ts';

/** A button with a price. */
export class MoneyButton extends Component {
  declare _txtNum: Label;
  declare _imgType?: SmallIcon;

  constructor() {
    super();
    Object.assign(this, { skinName: 'MoneyBtn111Skin', touchEnabled: true, touchChildren: false });
  }

  /** The amount. */
  set label(value: string) {
    this._txtNum.text = value;
  }

  /** The base id of the currency; 0 for none. */
  set imgType(baseId: number) {
    if (!this._imgType) return;
    // For 0 the icon keeps its old data and is only hidden.
    if (baseId > 0) this._imgType.data = baseId;
    this._imgType.isVisibleAndLayout = baseId > 0;
  }

  get isGray(): boolean {
    return isComponentGray(this);
  }
  set isGray(value: boolean) {
    // The helper expects true for normal colours, hence the negation.
    setComponentGray(this, !value);
  }

  vRDestroy(): void {
    this._imgType?.vRDestroy();
    this._imgType = undefined;
  }
}
