import type { Group } from '../../engine/display/Group.ts';
import type { Button } from '../../engine/ui/Button.ts';
import { g } from '../../core/g.ts';
import { ViewUiBase } from '../../core/view/ViewUiBase.ts';

/** A sheet over the darkened game. Its button closes it; a tap beside it closes all tips that led here too. */
export abstract class DarkTip extends ViewUiBase {
  declare panel: Group;
  declare closeBtn: Button;

  constructor(skinName: string) {
    super();
    this.aSkCplLit();
    this.skinName = skinName;
    this.vCtrl = g.TipsCtrl;
    this.showMask();
    this.setMaskClickFunc(() => g.TipsCtrl.closeAllTips());
    this.setTweenObject(this.panel);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addVTapLit(this.closeBtn, this.onHide);
    this.vRegUiClkEft(this.closeBtn);
  }
}
