import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { g } from '../../../../core/g.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import type { SignInRow } from '../../recharge/WelfareModel.ts';

/** The pictures of a box: not reached yet, to be opened, open. */
const looks = { ahead: 'mrqd_icon_001', due: 'mrqd_icon_002', taken: 'mrqd_icon_003', passed: 'mrqd_icon_003' };

/** A box for several days of signing in. */
export class SignInBoxUi extends VRdBase<SignInRow | undefined> {
  declare boxImg: Image;
  declare redImg: DisplayObject;
  declare dayLab: Label;

  constructor() {
    super();
    this.skinName = 'SignInBoxUiSkin';
    this.visible = false;
    this.button(this, this.tapped);
  }

  private get state(): keyof typeof looks {
    const { cont_days, is_cont_award } = g.WelfareCtrl.m_curModel.scmd30101Data!;
    const { day } = this.data!;
    if (cont_days !== day) return cont_days < day ? 'ahead' : 'passed';
    return is_cont_award ? 'taken' : 'due';
  }

  protected override dataChanged(): void {
    this.visible = !!this.data;
    if (!this.data) return;
    this.boxImg.source = looks[this.state];
    this.redImg.visible = this.state === 'due';
    this.dayLab.text = `${this.data.day}天`;
  }

  private tapped() {
    if (!this.data) return;
    const { state } = this;
    if (state === 'due') g.WelfareCtrl.send30103();
    else if (state === 'taken') g.ViewMgr.showTips('该奖励已领取');
    else if (state === 'ahead') g.WelfareCtrl.openSignAwaUi(g.WelfareCtrl.m_curModel.scmd30101Data!.cont_cycle, this.data.day);
  }
}
