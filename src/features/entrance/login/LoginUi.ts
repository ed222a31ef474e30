import { g } from '../../../core/g.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import type { Group } from '../../../engine/display/Group.ts';
import { storage } from '../../../engine/page.ts';
import type { EditableText } from '../../../engine/text/EditableText.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import { accountKey, LOGIN_BY_CHANNEL_EVT } from './LoginConst.ts';

/** The way to the zones: our own edition asks who plays, for others the channel does. */
export class LoginUi extends ViewUiBase {
  declare inputGroup: Group;
  declare input: EditableText;
  declare loginBtn: Button;

  constructor() {
    super();
    this.aSkCplLit();
    this.skinName = 'LoginUiSkin';
    this.vCtrl = g.LoginCtrl;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.input.text = storage.getItem(accountKey) ?? '';
    this.aDEvtLit(LOGIN_BY_CHANNEL_EVT, event => this.inputGroup.visible = !event.getData(), this);
    this.button(this.loginBtn, this.login);
    this.addObjEvtLit(this.input, 'enter', this.login, this);
  }

  private login() {
    const account = this.input.text.trim();
    storage.setItem(accountKey, account);
    g.LoginCtrl.startLogin(account);
  }
}
