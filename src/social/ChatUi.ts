import { g } from '../core/g.ts';
import { ViewUiBase } from '../core/view/ViewUiBase.ts';
import type { Group } from '../engine/display/Group.ts';

/** What floats over the game for testers: so far a button to their console. */
export class ChatUi extends ViewUiBase {
  declare gmBtn: Group;

  constructor() {
    super();
    this.aSkCplLit();
    this.skinName = 'ChatSkin';
    this.name = 'chatUi';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.gmBtn, () => g.GmCtrl.openConsole());
  }
}
