import type { Group } from '../../../engine/display/Group.ts';
import type { GameEvent } from '../../../engine/events.ts';
import { osName, runtime } from '../../../engine/page.ts';
import type { Label } from '../../../engine/text/Label.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { CheckBox } from '../../../engine/ui/ToggleButton.ts';
import { g } from '../../../core/g.ts';
import { PLIMO_IOS, PLIMO_PF2, PLIMO_VANTORO, PLIMO_WEIXIN } from '../../../core/lists/PlatformConst.ts';
import * as SettingConst from '../../../core/lists/SettingConst.ts';
import { setHtml } from '../../../core/text/HtmlUtil.ts';
import { SettingPopup } from './popups.ts';

const agreements = "查看 <a href = 'event:0'><u><font color=#00ff00>用户协议</font></u></a> 和 <a href = 'event:1'><u><font color=#00ff00>隐私协议</font></u></a>";

/** Where the player turns music and sounds on and off, and leaves. */
export class SystemSettingUi extends SettingPopup {
  declare musicBox: CheckBox;
  declare soundBox: CheckBox;
  declare agreementGroup: Group;
  declare agreementLabel: Label;
  declare quitBtn: Button;
  declare switchBtn: Button;

  constructor() {
    super('SystemSettingSkin', 'zb_12');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const isOn = (...channels: string[]) => channels.some(one => g.PlatformMgr.isPlatform(one));
    this.currentState = runtime() === 'web' || isOn(PLIMO_WEIXIN, PLIMO_VANTORO) ? 'hideQuit' : 'normal';
    setHtml(this.agreementLabel, agreements);
    this.agreementGroup.visible = isOn(PLIMO_VANTORO, PLIMO_PF2) || isOn(PLIMO_IOS) && osName() === 'Android';
    this.addObjEvtLit(this.agreementLabel, 'link', ({ data }: GameEvent) => g.LoginCtrl.jumpPoy(Number(data)), this);
    this.vRegUiClkEft(this.musicBox, this.soundBox);
    this.addObjEvtLit(this.musicBox, 'change', () => g.SettingCtrl.changeMusic(this.musicBox.selected), this);
    this.addObjEvtLit(this.soundBox, 'change', () => g.SettingCtrl.changeSound(this.soundBox.selected), this);
    this.button(this.quitBtn, () => g.SettingCtrl.exitGame());
    this.button(this.switchBtn, () => g.SettingCtrl.switchGame());
    for (const event of [SettingConst.UPDATE_SETTING_MUSIC, SettingConst.UPDATE_SETTING_SOUND]) this.aDEvtLit(event, this.showSwitches, this);
    this.showSwitches();
  }

  private showSwitches() {
    this.musicBox.selected = !!g.SettingCtrl.getSysSetValue(SettingConst.SET_MUSIC);
    this.soundBox.selected = !!g.SettingCtrl.getSysSetValue(SettingConst.SET_SOUND);
  }
}
