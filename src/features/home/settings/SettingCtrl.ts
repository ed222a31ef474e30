import { g, tell } from '../../../core/g.ts';
import { askAdmin } from '../../../core/http/adminRequests.ts';
import { ESubmitType, PLIMO_VANTORO } from '../../../core/lists/PlatformConst.ts';
import {
  changeLookType, REPORTED_PLAYER_EVT, REPORTED_PLAYER_MESSAGES_EVT, SET_MUSIC, SET_RFSCALE, SET_SOUND, tabType, UPDATE_SETTING_MUSIC,
  UPDATE_SETTING_SOUND,
} from '../../../core/lists/SettingConst.ts';
import { parseRecord } from '../../../core/utils/data.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { int64 } from '../../../net/int64.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { alertType } from '../../../ui/notices/AlertConst.ts';
import { Looks } from './Looks.ts';

/** The answer's code when the gift was given. */
const giftGiven = 1000;

/** The player's settings, which the server keeps, and what he has to say to the operator. */
export class SettingCtrl extends Looks {
  /** By key; none until the server has told them. What this client doesn't know in there stays as it is. */
  private settings?: Record<string, unknown>;

  override regNetLit(): void {
    super.regNetLit();
    this.aNetLit(11101, this.recvSettings);
    this.aNetLit(11130, ({ msg }) => g.GlobalCtrl.showErrorMsg(msg));
    this.aNetLit(12095, this.recvReported);
  }

  override reqDataBeforeEnter(): void {
    this.snMsg(11101);
  }

  /** The answer may have been lost with the line: the player would hear nothing until he logs in again. */
  override finishAutoConnect(): void {
    if (!this.settings) this.snMsg(11101);
  }

  /** The next role has settings of its own: until they have come, all is silent again. */
  override clearCtrlState(): void {
    super.clearCtrlState();
    this.settings = undefined;
    applyMusic(false);
    applySound(false);
  }

  // ---- settings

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

  /** Music and sounds are on for who never chose. */
  private recvSettings({ content }: Answer<11101>) {
    const settings = this.settings = JSON.parse(content || '{}') ?? {};
    if (settings[SET_RFSCALE]) g.GlobalCtrl.curSpeedIndex = settings[SET_RFSCALE];
    for (const [key, apply, event] of switches) {
      if (!(key in settings)) this.setSysSetValue(key, true);
      apply(!!settings[key]);
      this.sendEvent(event);
    }
  }

  // ---- screens

  openSettingUi(tab: number = tabType.Info, lookPage: number = changeLookType.Figure): void {
    this.m_curModel.tabType = tab;
    this.m_curModel.changeLookType = lookPage;
    this.showView(ViewConst.settingUi, ['setting.json', 'setting/zb_8.jpg'], tab);
  }

  openServiceUi(): void {
    this.showView(ViewConst.serviceUi, ['setting.json']);
  }

  openServiceWelfareUi(): void {
    this.showView(ViewConst.serviceWelfareUi, ['setting.json', 'setting/zb_11.png']);
  }

  openChangeNameUi(): void {
    this.showView(ViewConst.changNameUi, ['setting.json', 'setting/zb_10.png']);
  }

  closeChangeNameView(): void {
    this.closeView(ViewConst.changNameUi);
  }

  openCommitBugUi(): void {
    this.showView(ViewConst.commitBugUi, ['setting.json']);
  }

  // ---- reports

  /** Reports a fault of the game. */
  send11130(type: number, title: string, content: string): void {
    this.snMsg(11130, { type, title, content });
  }

  /** Offers to report a player. */
  openRoleInformUi(player: { roleId: int64; roleName: string }): void {
    this.showViewThen(ViewConst.roleInformUi, () => this.sendEvent(REPORTED_PLAYER_EVT, player));
  }

  closeRoleInformUi(): void {
    this.closeView(ViewConst.roleInformUi);
  }

  /** Asks what a player has said in the chat, which tells it to `showChatRecord`. */
  sendChatRecord(id: int64): void {
    tell('ChatCtrl', 'send10418', id);
  }

  showChatRecord(record: Answer<10418>): void {
    this.sendEvent(REPORTED_PLAYER_MESSAGES_EVT, record);
  }

  /** Reports a player, with what he has said. */
  send12095(id: int64, type: number, content: string, evidence: string): void {
    this.snMsg(12095, { id, type, content, evidence });
  }

  private recvReported({ res, msg }: Answer<12095>) {
    if (!res) return g.GlobalCtrl.showErrorMsg(msg);
    g.ViewMgr.showTips('举报成功');
    this.closeRoleInformUi();
  }

  // ---- the operator and the channel

  /** Asks the operator for what a gift code holds. */
  send11131(code: string): void {
    if (!code) return g.ViewMgr.showTips('当前兑换码为空');
    const role = g.LoginCtrl.getPayRoleInfo();
    if (!role) return;
    const asked = { code, platform: g.PlatformMgr.getPlatformName(), player_id: role.roleId, server_id: role.serverId };
    askAdmin('/Client/activation', asked, 3, text => {
      const reply = parseRecord<{ code?: number; msg?: string }>(text) ?? { msg: '领取激活码失败' };
      g.GlobalCtrl.showErrorMsg(Number(reply.code) === giftGiven ? '领取成功' : reply.msg);
    });
  }

  /** Whether customer service can be asked on this channel. */
  get isShowKf(): boolean {
    return !g.PlatformMgr.isPlatform(PLIMO_VANTORO);
  }

  /** The channel opens its customer service when it is told of the role; our own edition has none. */
  contactService(): void {
    if (!g.PlatformMgr.isOutside()) return g.ViewMgr.showTips('暂无在线客服，请点击“反馈问题”');
    const { vip_lev, lev } = g.RoleCtrl.getRoleInfo()!;
    g.PlatformMgr.submitRoleInfo(ESubmitType.service, { ...g.LoginCtrl.getSubmitRoleInfo(), roleVip: `${vip_lev}`, roleLv: `${lev}` });
  }

  exitGame(): void {
    g.PlatformMgr.quit();
  }

  switchGame(): void {
    g.AlertCtrl.showAlert({
      type: alertType.normal, str: '确认退出登陆吗？', leftName: '取 消', rightName: '退 出', backFun: () => g.PlatformMgr.switchAccount(),
    });
  }
}

const applyMusic = (on: boolean) => on ? g.SoundMgr.resumeMusic() : g.SoundMgr.quietMusic();
const applySound = (on: boolean) => on ? g.SoundMgr.resumeSound() : g.SoundMgr.quietSound();

/** What can be switched off, and the event that tells of it. */
const switches = [[SET_MUSIC, applyMusic, UPDATE_SETTING_MUSIC], [SET_SOUND, applySound, UPDATE_SETTING_SOUND]] as const;
