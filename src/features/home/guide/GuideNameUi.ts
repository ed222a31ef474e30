import type { EditableText } from '../../../engine/text/EditableText.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import { g } from '../../../core/g.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import { NAMING_EVT } from './GuideConst.ts';

/** The sex of a new role, and of the names that are drawn for it. */
const sex = 1;

/** A new player names his role; the screen stays until the zone has accepted the name. */
export class GuideNameUi extends ViewUiBase {
  declare cp5: EditableText;
  declare cp4: Button;
  /** Draws another name. */
  declare cp6: Button;

  constructor() {
    super();
    this.forceParent = g.ViewMgr.topViewNode;
    this.aSkCplLit();
    this.skinName = 'GuideNameUiSkin';
    this.vCtrl = g.GuideCtrl;
    this.showMask();
    // Nothing below can be reached before.
    this.setMaskTouchEnable(true);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.cp6, this.drawName);
    this.button(this.cp4, this.confirm);
    this.aDEvtLit(NAMING_EVT, event => this.showUnderWay(event.getData()), this);
    this.drawName();
  }

  /** The zone may take a moment: the button shows that it was heard, and takes no second tap. */
  private showUnderWay(isUnderWay: boolean) {
    this.cp4.enabled = !isUnderWay;
    this.cp4.label = isUnderWay ? '仙途将启…' : '踏上仙途';
  }

  private drawName() {
    this.cp5.text = g.LoginCtrl.getRandomName(sex);
  }

  private confirm() {
    const name = this.cp5.text.trim();
    if (name) g.GuideCtrl.send12071(name, sex);
    else g.ViewMgr.showTips('请输入您的名字');
  }
}
