/*
 * Shows two switches whose state lies in g.SettingCtrl. A flipped switch goes there, where it
 * takes effect at once and is saved, and both are read back from there when the screen is built
 * and on each of the two update events.
 */
import type { Group } from '../engine/display/Group.ts';
import type { Panel } from '../engine/ui/Panel.ts';
import type { CheckBox } from '../engine/ui/ToggleButton.ts';
import { g } from '../core/g.ts';
import { ViewUiBase } from '../core/view/ViewUiBase.ts';
import * as SettingConst from '../core/lists/SettingConst.ts';

/** Where the player turns music and sounds on and off. */
export class SystemSettingUi extends ViewUiBase {
  declare contentGroup: Group;
  declare panel: Panel;
  declare musicBox: CheckBox;
  declare soundBox: CheckBox;

  constructor() {
    super();
    this.aSkCplLit();
    this.skinName = 'SystemSettingSkin';
    this.vCtrl = g.SettingCtrl;
    this.setTweenObject(this.contentGroup);
    this.showMask();
    this.setMaskClickFunc();
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addObjEvtLit(this.panel, 'close', this.onHide, this);
    this.vRegUiClkEft(this.musicBox, this.soundBox);
    this.addObjEvtLit(this.musicBox, 'change', () => g.SettingCtrl.changeMusic(this.musicBox.selected), this);
    this.addObjEvtLit(this.soundBox, 'change', () => g.SettingCtrl.changeSound(this.soundBox.selected), this);
    for (const event of [SettingConst.UPDATE_SETTING_MUSIC, SettingConst.UPDATE_SETTING_SOUND]) this.aDEvtLit(event, this.showSwitches, this);
    this.showSwitches();
  }

  /**
   * A setting reads null until the server's answer has come, so both switches read as off till
   * then. SettingCtrl stores true for a missing key before it raises that key's event, which leads
   * back here.
   */
  private showSwitches() {
    this.musicBox.selected = !!g.SettingCtrl.getSysSetValue(SettingConst.SET_MUSIC);
    this.soundBox.selected = !!g.SettingCtrl.getSysSetValue(SettingConst.SET_SOUND);
  }
}
