import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { type BackDay, type BackReward, backStatus, RETURNING_DAYS_EVT } from './BackRwdConst.ts';

/** What each day brings after a return. */
export class BackDayRwdUi extends Popup {
  declare dayList: List;
  private readonly days = new ArrayCollection<BackDay>();

  constructor() {
    super('BackDayRwdUiSkin', g.BackRwdCtrl);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.dayList.dataProvider = this.days;
    this.aDEvtLit(RETURNING_DAYS_EVT, event => this.days.source = event.getDataArray()[0], this);
  }

  override onDestroy(): void {
    disposeDataGroup(this.dayList);
    super.onDestroy();
  }
}

/** One of them. */
export class BdRwdIRdr extends VRdBase<BackDay | undefined> {
  declare dayLab: Label;
  declare awardList: List;
  declare waitLab: Label;
  declare getBtn: Button;
  declare redImg: DisplayObject;
  declare gotImg: DisplayObject;
  private readonly awards = new ArrayCollection<BackReward>();

  constructor() {
    super();
    this.skinName = 'BdRwdIRdrSkin';
    this.awardList.dataProvider = this.awards;
    this.button(this.getBtn, () => this.data && g.BackRwdCtrl.sd19352(this.data.day));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { day, curDay = 0, isOpen, status, award } = this.data;
    const isTaken = status === backStatus.taken;
    this.dayLab.text = `登录天数：${day}天`;
    this.awards.source = award;
    this.waitLab.visible = !isOpen;
    this.waitLab.text = `${day - curDay > 1 ? `${day - curDay}天后` : '明日'}可领`;
    this.getBtn.visible = this.redImg.visible = !!isOpen && !isTaken;
    this.gotImg.visible = !!isOpen && isTaken;
  }

  override vRDestroy(): void {
    super.vRDestroy();
    disposeDataGroup(this.awardList);
  }
}
