import { ViewUiBase } from '../core/view/ViewUiBase.ts';

/** The idle campaign: so far the road on which it will take place. */
export class HangupUi extends ViewUiBase {
  constructor() {
    super();
    this.isMainUp = this.isMainDown = true;
    this.aSkCplLit();
    this.skinName = 'HangupUiSkin';
  }
}
