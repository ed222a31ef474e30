import { g } from '../../../core/g.ts';
import { RECONNECT_ANI_ID_GROUP } from '../../../core/lists/LoadConst.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import { loopEffect } from '../../../ui/parts/loopEffect.ts';

/** The line is gone: the player tries again, or goes back to the login. */
export class DisconnectUi extends ViewUiBase {
  declare contentGroup: Group;
  declare descLabel: Label;
  /** Takes the line up again. */
  declare loginBtn: Button;
  /** Leads back to the login. */
  declare closeBtn: Button;

  constructor() {
    super();
    this.aSkCplLit();
    this.skinName = 'DisConnectUiSkin';
    this.setTweenObject(this.contentGroup);
    this.showMask();
    this.setMaskTouchEnable(true);
    this.button(this.loginBtn, () => g.LoginCtrl.reconnectServer());
    this.button(this.closeBtn, () => g.LoginCtrl.backToLogin());
  }

  override tweenShowCallBack(): void {
    g.LoginCtrl.closeUpView(ViewConst.reconnectUi);
  }

  /** Says why. */
  setReason(reason: string): void {
    this.descLabel.text = reason;
  }
}

/** The line is being taken up again: nobody can do anything meanwhile. */
export class ReconnectUi extends ViewUiBase {
  /** In the middle of the screen. */
  declare effectGroup: Group;
  private effects: ReturnType<typeof loopEffect>[] = [];

  constructor() {
    super();
    this.aSkCplLit();
    this.skinName = 'ReconnectUiSkin';
    this.showMask(false);
    this.setMaskTouchEnable(true);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.effects = RECONNECT_ANI_ID_GROUP.map(id => loopEffect(this.effectGroup, id));
  }

  override onDestroy(): void {
    super.onDestroy();
    for (const effect of this.effects) effect.destroy();
  }
}
