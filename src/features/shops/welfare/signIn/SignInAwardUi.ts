import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { SIGN_IN_AWARD, signInType } from '../../../../core/lists/WelfareConst.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';

/** What lies in a box that can't be opened yet. */
export class SignInAwardUi extends Popup {
  declare awardList: List;
  declare okBtn: Button;
  private readonly awards = new ArrayCollection();

  constructor() {
    super('SignInAwardUiSkin', g.WelfareCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.awardList.dataProvider = this.awards;
    this.button(this.okBtn, this.onHide);
    this.aDEvtLit(SIGN_IN_AWARD, event => this.showBox(...event.getDataArray()), this);
  }

  private showBox(cycle: number, day: number) {
    const box = g.WelfareCtrl.m_curModel.getSignInListByCycle(signInType.box, cycle).find(row => Number(row.day) === Math.floor(day));
    if (box) this.awards.source = g.PropsCtrl.getRewardVoList(box.award);
  }

  override onDestroy(): void {
    disposeDataGroup(this.awardList);
    super.onDestroy();
  }
}
