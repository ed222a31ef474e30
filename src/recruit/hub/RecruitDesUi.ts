import type { Label } from '../../engine/text/Label.ts';
import { g } from '../../core/g.ts';
import { OPEN_RECRUIT_RULE_EVT } from '../../core/lists/RecruitConst.ts';
import * as HtmlUtil from '../../core/text/HtmlUtil.ts';
import { ViewUiBase } from '../../core/view/ViewUiBase.ts';
import type { Button } from '../../engine/ui/Button.ts';

/** How heroes are recruited, and what the chosen pool costs. */
export class RecruitDesUi extends ViewUiBase {
  declare descLab: Label;
  declare closeBtn: Button;

  constructor() {
    super();
    this.aSkCplLit();
    this.vCtrl = g.RecruitCtrl;
    this.skinName = 'RecruitDesUiSkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.showMask();
    this.setMaskClickFunc();
    this.addVTapLit(this.closeBtn, this.onHide);
    this.aDEvtLit(OPEN_RECRUIT_RULE_EVT, event => {
      HtmlUtil.setHtml(this.descLab, this.gLang(9200));
      this.currentState = `type${event.getData()}`;
    }, this);
  }
}
