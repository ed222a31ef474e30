import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { g } from '../../../../core/g.ts';
import { SEAL_SPIRITS_ACTIVATED_EVT } from '../../../../core/lists/HeroConst.ts';
import { setHtml } from '../../../../core/text/HtmlUtil.ts';
import { Popup } from '../../../../core/view/Popup.ts';

/** Tells after a victory in the camp towers what that has done for the spirits of all seals. */
export class HMGJHUi extends Popup {
  declare passedLabel: Label;
  declare reachedLabel: Label;
  /** What comes next, if there is more. */
  declare nextGroup: Group;
  declare nextLabel: Label;

  constructor() {
    super('HMGJHUiSk', g.HeroCtrl);
    this.aDEvtLit(SEAL_SPIRITS_ACTIVATED_EVT, event => this.show(...event.getDataArray()), this);
  }

  private show(passed: string, reached: string, next = '') {
    setHtml(this.passedLabel, passed);
    setHtml(this.reachedLabel, reached);
    setHtml(this.nextLabel, next);
    this.nextGroup.visible = !!next;
  }

  override closeBackFunc(): void {
    g.HeroCtrl.closeMgJh();
  }
}
