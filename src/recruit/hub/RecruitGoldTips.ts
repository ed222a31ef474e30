import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/text/Label.ts';
import type { Button } from '../../engine/ui/Button.ts';
import { g } from '../../core/g.ts';
import { UPDATE_TIPS_VIEW_EVT } from '../../core/lists/RecruitConst.ts';
import * as HtmlUtil from '../../core/text/HtmlUtil.ts';
import { ViewUiBase } from '../../core/view/ViewUiBase.ts';
import { confirmGoldRecruit, goldQuestion } from '../goldDraws.ts';

/** Asks whether gold is to pay for a draw. */
export class RecruitGoldTips extends ViewUiBase {
  declare panel: Group;
  declare label1: Label;
  declare confirmBtn: Button;
  declare cancleBtn: Button;
  declare closeBtn: Button;

  constructor() {
    super();
    this.aSkCplLit();
    this.vCtrl = g.RecruitCtrl;
    this.skinName = 'RecruitGoldTipsSkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.showMask();
    this.setMaskClickFunc();
    this.setTweenObject(this.panel);
    this.vRegUiClkEft(this.confirmBtn, this.cancleBtn);
    this.addVTapLit(this.confirmBtn, () => {
      confirmGoldRecruit();
      this.onHide();
    });
    for (const one of [this.cancleBtn, this.closeBtn]) this.addVTapLit(one, this.onHide);
    this.aDEvtLit(UPDATE_TIPS_VIEW_EVT, event => HtmlUtil.setHtml(this.label1, goldQuestion(...event.getDataArray())), this);
  }
}
