import type { Label } from '../../../../engine/text/Label.ts';
import { g } from '../../../../core/g.ts';
import { OPEN_RECRUIT_RULE_EVT } from '../../../../core/lists/RecruitConst.ts';
import * as HtmlUtil from '../../../../core/text/HtmlUtil.ts';
import { Popup } from '../../../../core/view/Popup.ts';

/** How heroes are recruited, and what the chosen pool costs. */
export class RecruitDesUi extends Popup {
  declare descLab: Label;

  constructor() {
    super('RecruitDesUiSkin', g.RecruitCtrl);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aDEvtLit(OPEN_RECRUIT_RULE_EVT, event => {
      HtmlUtil.setHtml(this.descLab, this.gLang(9200));
      this.currentState = `type${event.getData()}`;
    }, this);
  }
}
