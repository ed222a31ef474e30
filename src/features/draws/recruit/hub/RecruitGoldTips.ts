import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import { g } from '../../../../core/g.ts';
import { RECRUIT_GOLD_QUESTION_EVT } from '../../../../core/lists/RecruitConst.ts';
import * as HtmlUtil from '../../../../core/text/HtmlUtil.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { confirmGoldRecruit, goldQuestion } from '../goldDraws.ts';

/** Asks whether gold is to pay for a draw. */
export class RecruitGoldTips extends Popup {
  declare panel: Group;
  declare label1: Label;
  declare confirmBtn: Button;
  declare cancleBtn: Button;

  constructor() {
    super('RecruitGoldTipsSkin', g.RecruitCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.confirmBtn, () => {
      confirmGoldRecruit();
      this.onHide();
    });
    this.button(this.cancleBtn, this.onHide);
    this.aDEvtLit(RECRUIT_GOLD_QUESTION_EVT, event => HtmlUtil.setHtml(this.label1, goldQuestion(...event.getDataArray())), this);
  }
}
