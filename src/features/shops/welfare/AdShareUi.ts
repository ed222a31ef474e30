import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import { g } from '../../../core/g.ts';
import { SHARE_ADDRESS_EVT, SHARE_CARD_EVT, SHARE_STATE_EVT, shareState } from '../../../core/lists/WelfareConst.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import type { ShareCard } from '../recharge/presents/sharing.ts';
import { HeadSlot } from '../../../ui/heads/HeadSlot.ts';
import type { CustomImage } from '../../../ui/parts/CustomImage.ts';

/** The reward for sharing the game. No hall has a tab for it yet. */
export class AdShareUi extends ViewUiBase {
  declare shareBtn: Button;
  declare copyBtn: Button;
  declare stateBtn: Button;
  /** Where the shared game leads. */
  declare addressLab: Label;
  declare progressLab: Label;
  declare stateGp: Group;
  declare dueImg: DisplayObject;
  private showing = 0;

  constructor() {
    super();
    this.aSkCplLit();
    this.skinName = 'AdShareUiSkin';
    this.vCtrl = g.WelfareCtrl;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.shareBtn, () => g.WelfareCtrl.shareGame());
    this.button(this.copyBtn, () => g.WelfareCtrl.copyAdUrl());
    this.button(this.stateBtn, () => g.WelfareCtrl.exeState());
    this.aDEvtLit(SHARE_ADDRESS_EVT, event => this.showAddress(event.getData()), this);
    this.aDEvtLit(SHARE_STATE_EVT, event => this.tellState(event.getData()), this);
  }

  override onShow(): void {
    super.onShow();
    g.Schedule.removeTimesCall(this.showing);
    this.showing = g.Schedule.onceCall(16, () => g.WelfareCtrl.adShareShow());
  }

  private showAddress(address: string) {
    this.addressLab.text = address;
    this.copyBtn.visible = !!address;
  }

  private tellState(state: number) {
    this.dueImg.visible = state === shareState.due;
    if (state === shareState.due) this.progressLab.text = '分享一次（1/1）';
    if (state === shareState.taken) this.stateGp.visible = this.progressLab.visible = this.stateBtn.visible = false;
  }

  override onDestroy(): void {
    g.Schedule.removeTimesCall(this.showing);
    g.WelfareCtrl.clsAdShare();
    super.onDestroy();
  }
}

/** The picture that is shared: who plays, and where. */
export class AdInfoUi extends ViewUiBase {
  declare headGp: Group;
  declare serverLab: Label;
  declare nameLab: Label;
  declare levelLab: Label;
  declare codeGp: Group;
  declare codeImg: CustomImage;
  declare closeGp: Group;
  private readonly head: HeadSlot;
  private code = '';

  constructor() {
    super();
    this.aSkCplLit();
    this.skinName = 'AdInfoUiSkin';
    this.vCtrl = g.WelfareCtrl;
    this.head = new HeadSlot(this.headGp, true);
    this.aDEvtLit(SHARE_CARD_EVT, event => this.showCard(event.getData()), this);
    this.addVTapLit(this.closeGp, () => g.WelfareCtrl.clsAdInfo());
  }

  private showCard({ adQrUrl, headData, sName, rName, lv }: ShareCard) {
    this.head.updateData(headData);
    this.serverLab.text = sName;
    this.nameLab.text = rName;
    this.levelLab.text = lv;
    if (!adQrUrl || adQrUrl === this.code) return;
    this.code = adQrUrl;
    this.codeGp.visible = true;
    this.codeImg.loadRemoteIcon(adQrUrl, true);
  }

  override onDestroy(): void {
    this.head.destroy();
    super.onDestroy();
  }
}
