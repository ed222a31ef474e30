import { g } from '../core/g.ts';
import { CtrlBase } from '../core/mvc/CtrlBase.ts';
import { ModelBase } from '../core/mvc/ModelBase.ts';
import { ViewConst } from '../core/view/ViewConst.ts';
import type { Answer } from '../net/schema/index.ts';
import { SET_MUSIC, SET_RFSCALE, SET_SOUND, tabType, UPDATE_SETTING_MUSIC, UPDATE_SETTING_SOUND } from '../core/lists/SettingConst.ts';

export class SettingModel extends ModelBase {}

/** The player's settings, which the server keeps. */
export class SettingCtrl extends CtrlBase<SettingModel> {
  override m_curModel = new SettingModel();
  /** By key; none until the server has told them. What this client doesn't know in there stays as it is. */
  private settings?: Record<string, unknown>;

  override regNetLit(): void {
    this.aNetLit(11101, this.recvSettings);
    for (const command of [12201, 12202] as const) this.aNetLit(command, looks => g.RoleCtrl.updateLookInfo(looks));
  }

  override reqDataBeforeEnter(): void {
    this.snMsg(11101);
  }

  /** The next role has settings of its own. */
  override clearCtrlState(): void {
    this.settings = undefined;
  }

  getSysSetValue(key: string): any {
    return this.settings?.[key] ?? null;
  }

  /** Stores a value, and saves all; nothing happens before the settings have come. */
  setSysSetValue(key: string, value: unknown): void {
    if (value === undefined || value === null || !this.settings) return;
    this.settings[key] = value;
    this.snMsg(11102, { content: JSON.stringify(this.settings) });
  }

  changeMusic(on: boolean): void {
    applyMusic(on);
    this.setSysSetValue(SET_MUSIC, on);
  }

  changeSound(on: boolean): void {
    applySound(on);
    this.setSysSetValue(SET_SOUND, on);
  }

  /** The first tab is the settings themselves until there is more to tell of the player. */
  openSettingUi(tab: number = tabType.Info): void {
    this.showView(tab === tabType.Info ? ViewConst.systemSettingUi : ViewConst.settingUi);
  }

  closeChangeNameView(): void {
    this.closeView('changNameUi');
  }

  /** Music and sounds are silent until then, and on for who never chose. */
  private recvSettings({ content }: Answer<11101>) {
    const settings = this.settings = JSON.parse(content || '{}') ?? {};
    if (settings[SET_RFSCALE]) g.GlobalCtrl.curSpeedIndex = settings[SET_RFSCALE];
    applyMusic(settings[SET_MUSIC] ?? true);
    applySound(settings[SET_SOUND] ?? true);
    for (const [key, event] of [[SET_MUSIC, UPDATE_SETTING_MUSIC], [SET_SOUND, UPDATE_SETTING_SOUND]]) {
      if (!(key in settings)) this.setSysSetValue(key, true);
      this.sendEvent(event);
    }
  }
}

function applyMusic(on: boolean) {
  if (on) g.SoundMgr.resumeMusic();
  else g.SoundMgr.quietMusic();
}

function applySound(on: boolean) {
  if (on) g.SoundMgr.resumeSound();
  else g.SoundMgr.quietSound();
}
