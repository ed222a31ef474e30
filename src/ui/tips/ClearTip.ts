import type { Group } from '../../engine/display/Group.ts';
import { g } from '../../core/g.ts';
import { ViewUiBase } from '../../core/view/ViewUiBase.ts';

/** A tip that leaves the game behind it as light as it is. A tap beside it closes it. */
export abstract class ClearTip extends ViewUiBase {
  declare panel: Group;

  constructor(skinName: string) {
    super();
    this.aSkCplLit();
    this.skinName = skinName;
    this.vCtrl = g.TipsCtrl;
    this.showMask();
    this.m_maskImage!.source = undefined;
    this.setMaskClickFunc();
    this.setTweenObject(this.panel);
  }
}
