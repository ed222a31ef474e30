/*
 * Prefills the account field with the stored name; a tap on the button stores the field's text and
 * hands it to LoginCtrl, which goes on to the zones.
 */
import { g } from '../core/g.ts';
import { ViewUiBase } from '../core/view/ViewUiBase.ts';
import { storage } from '../engine/page.ts';
import type { EditableText } from '../engine/text/EditableText.ts';
import type { Button } from '../engine/ui/Button.ts';

/** The account that was typed last. */
const accountKey = 'localAcc';

/** Where the in-house edition asks who plays. */
export class LoginUi extends ViewUiBase {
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
    this.vRegUiClkEft(this.loginBtn);
    this.addVTapLit(this.loginBtn, this.login);
  }

  private login() {
    // Blanks alone become an empty account, which startLogin refuses with a tip.
    const account = this.input.text.trim();
    // Stored before startLogin checks it, so an empty entry also replaces the remembered name.
    storage.setItem(accountKey, account);
    g.LoginCtrl.startLogin(account);
  }
}
