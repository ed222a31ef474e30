import type { Group } from '../../engine/display/Group.ts';
import type { Button } from '../../engine/ui/Button.ts';
import { g } from '../../core/g.ts';
import { ViewUiBase } from '../../core/view/ViewUiBase.ts';

/** A tip with words. A tap beside it closes it. */
abstract class TipSheet extends ViewUiBase {
  declare panel: Group;

  constructor(skinName: string) {
    super();
    this.aSkCplLit();
    this.skinName = skinName;
    this.vCtrl = g.TipsCtrl;
    this.showMask();
    this.setMaskClickFunc();
    this.setTweenObject(this.panel);
  }
}

/** It leaves the game behind it as light as it is. */
export abstract class ClearTip extends TipSheet {
  constructor(skinName: string) {
    super(skinName);
    this.m_maskImage!.source = undefined;
  }
}

/** Over the darkened game. Its button closes it; a tap beside it closes all tips that led here too. */
export abstract class DarkTip extends TipSheet {
  declare closeBtn: Button;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.setMaskClickFunc(() => g.TipsCtrl.closeAllTips());
    this.addVTapLit(this.closeBtn, this.onHide);
    this.vRegUiClkEft(this.closeBtn);
  }
}
