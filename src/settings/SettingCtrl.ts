import { g } from '../core/g.ts';
import { PLIMO_VANTORO } from '../core/lists/PlatformConst.ts';
import { Logger, LogerType } from '../core/log/Logger.ts';
import { CtrlBase } from '../core/mvc/CtrlBase.ts';
import { ModelBase } from '../core/mvc/ModelBase.ts';
import { ViewConst } from '../core/view/ViewConst.ts';
import type { Answer } from '../net/schema/index.ts';
import {
  changeLookType, SET_MUSIC, SET_RFSCALE, SET_SOUND, tabType, UPDATE_SETTING_MUSIC, UPDATE_SETTING_SOUND,
} from '../core/lists/SettingConst.ts';

/** A portrait that players can choose. */
export interface HeadRow {
  name: string;
  /** Its file below the heroes' icons. */
  icon: number;
  sort: number;
}

/** A border around portraits; its id is that of its effect. */
export interface HeadBorderRow {
  id: number;
  name: string;
  desc: string;
  /** In seconds; 0 for good. */
  time: number;
  /** It is offered to who has paid so much. */
  show: number;
}

/** What a channel gives to its players. */
export interface ChannelGift {
  /** As tables write rewards. */
  award: unknown[];
  /** The channel's page. */
  link: string;
}

/** The portrait of who wears one that the table doesn't know. */
const usualHead = 100001;

/** Which looks there are, and where the settings open. */
export class SettingModel extends ModelBase {
  tabType: number = tabType.Info;
  changeLookType: number = changeLookType.Figure;

  getHeadConfigById(id: number): HeadRow | undefined {
    const heads: Record<string, HeadRow> = this.gConfData('image_data_json', 1) ?? {};
    if (!heads[id]) Logger.warn(LogerType.printWarn, `getHeadConfigById,异常, id:${id}`);
    return heads[id] ?? heads[usualHead];
  }

  /** What channels give to their players, by the channel's id. */
  getSFGiftConfig(): Record<string, ChannelGift> | undefined {
    return this.gConfData('service_tips_data_json', 'newyeargift');
  }

  getHeadBorderConfigById(id: number): HeadBorderRow | undefined {
    return Object.values<HeadBorderRow>(this.gConfData('image_frame_data_json', 1) ?? {}).find(row => row.id === id);
  }
}

/** The player's settings, which the server keeps. */
export class SettingCtrl extends CtrlBase<SettingModel> {
  override m_curModel = new SettingModel();
  /** By key; none until the server has told them. What this client doesn't know in there stays as it is. */
  private settings?: Record<string, unknown>;

  /** Whether customer service can be asked on this channel. */
  get isShowKf(): boolean {
    return !g.PlatformMgr.isPlatform(PLIMO_VANTORO);
  }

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
  openSettingUi(tab: number = tabType.Info, lookPage: number = changeLookType.Figure): void {
    this.m_curModel.tabType = tab;
    this.m_curModel.changeLookType = lookPage;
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
