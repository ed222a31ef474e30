import { g } from '../../../core/g.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import { storage } from '../../../engine/page.ts';
import { getTimer } from '../../../engine/ticker.ts';
import * as StorageUtils from '../../../core/utils/StorageUtils.ts';
import {
  EServerType, POLICIES_AGREED_EVT, POLICIES_ASKED_EVT, type ServerType, USER_POLICY_CHECK_DOVA, ZONE_CHOSEN_EVT, ZONE_ROWS_EVT,
  ZONE_TAB_CHOSEN_EVT, ZONE_TABS_EVT,
} from './LoginConst.ts';
import { Notices } from './Notices.ts';
import type { ServerListMsgVo, ServerZoneVo } from './ServerZoneVo.ts';

/** A tab of the list of zones: the recommended ones, those where the account has a role, then page by page. */
export interface BigServerItemVo {
  name: string;
  index: number;
  isSelect: boolean;
}

/** A row of the tab that is chosen. */
export interface SmallServerItemVo {
  serverType: ServerType;
  /** The zone's place in the list of its type. */
  index: number;
  isMaintain: boolean;
  isNew: boolean;
  isRecomed: boolean;
  preServerName: string;
  /** The highest level of the account's roles; in their own list only. */
  roleLv?: number;
}

const [recommendedTab, ownTab, firstPage] = [0, 1, 2];
/** In ms: the list is fetched again no sooner. */
const refreshPause = 5000;

/** Whether it shows as being in maintenance: also where the list doesn't tell, though players may try. */
export const isMaintained = ({ is_maintain }: ServerZoneVo): boolean => `${is_maintain}` !== '0';
const rolesOf = ({ roles }: ServerZoneVo): { lv: number; login_time: number }[] => Object.values(roles ?? {});
/** Whether only those get in who have a role there. */
export const isFull = (zone?: ServerZoneVo): boolean => zone?.forbid_create_role === 1 && !rolesOf(zone).length;
/** Whether only white-listed accounts get in. */
const isShut = (zone?: ServerZoneVo): boolean => (zone?.open_time ?? 0) > Date.now() / 1000 || !!Number(zone?.is_maintain ?? 0);

/** Which zones there are, and the one that the player enters. */
export class ZoneChoice extends Notices {
  /** The zone that will be entered, or was. */
  m_curSelectServerData?: ServerZoneVo;
  /** The first connection is under way. */
  protected m_isLoginServer = false;
  protected m_isWhiteAccount = false;
  /** These vouch for the account when it logs in to a zone of a channel. */
  protected sign = '';
  protected time = 0;
  private m_allServerData: ServerZoneVo[] = [];
  private m_recomedServerData: ServerZoneVo[] = [];
  private m_roleServerData: ServerZoneVo[] = [];
  /** The tab that the player has chosen since the list opened. */
  private chosenTab?: number;
  /** When the list may be fetched again, by the game's clock. */
  private refreshServerListTime = 0;
  /** Whether the player agrees to the policies; unknown until he says so. */
  private m_sltPoy?: boolean;

  // ---- a new list

  updateServerListData(list?: ServerListMsgVo): void {
    if (!list) return;
    this.m_isWhiteAccount = !!list.is_white;
    if (g.PlatformMgr.isOutside()) [this.sign, this.time] = [list.sign ?? '', Number(list.time ?? 0)];
    if (list.server_list) this.analyseServerListData(list.server_list);
  }

  private analyseServerListData(zones: ServerZoneVo[]) {
    this.m_allServerData = zones;
    this.m_recomedServerData = zones.filter(zone => zone.recomed === 1);
    this.m_roleServerData = zones.filter(zone => rolesOf(zone).length);
    this.m_curSelectServerData = lastZone(zones) ?? this.chosenAgain() ?? latestZone(this.m_roleServerData) ?? this.proposedZone();
    this.updateSelectServer();
    this.updateServerList();
    this.reqGg();
  }

  /** The zone that was chosen before, as the new list has it. */
  private chosenAgain() {
    return this.m_allServerData.find(zone => zone.zone_id === this.m_curSelectServerData?.zone_id);
  }

  /** Where the operator wants new players. */
  private proposedZone(): ServerZoneVo | undefined {
    const [first] = this.m_allServerData;
    const recommended = this.m_recomedServerData;
    const isDrawn = first && g.UpdateCtrl.isRdServer(first.platform, first.zone_id);
    return recommended[isDrawn ? Math.floor(Math.random() * recommended.length) : 0] ?? first;
  }

  /** Play has begun: the lists to choose from are fetched anew another time. */
  clearServerList(): void {
    this.m_recomedServerData = [];
    this.m_roleServerData = [];
  }

  /** The account has left: what the operator told it is for nobody else. */
  protected forgetZones(): void {
    this.clearServerList();
    this.m_allServerData = [];
    this.m_curSelectServerData = undefined;
    this.m_isWhiteAccount = false;
    [this.sign, this.time] = ['', 0];
  }

  /** No zone has a role of the account. */
  get m_isNewPlayer(): boolean {
    return !this.m_roleServerData.length;
  }

  // ---- the chosen zone

  updateSelectServer(): void {
    if (this.m_curSelectServerData) this.sendEvent(ZONE_CHOSEN_EVT, this.m_curSelectServerData);
  }

  setServerDataByAdmin(zone: ServerZoneVo): void {
    this.m_curSelectServerData = zone;
  }

  getCurServerServerId(): number {
    return this.m_curSelectServerData?.zone_id ?? 0;
  }

  getCurServerPlatformName(): string {
    return this.m_curSelectServerData?.platform ?? '';
  }

  /** The name of a zone of the channel that the player is in. */
  getServerNameByZoneId(id: number): string | undefined {
    const platform = this.m_curSelectServerData?.platform;
    return this.m_allServerData.findLast(zone => zone.zone_id === id && (!platform || zone.platform === platform))?.zone_name;
  }

  /** Once the zone has let the player in, the line stands until the login's screens are gone. */
  protected get isEntering(): boolean {
    return this.m_isLoginServer || g.NetMgr.isConnecting();
  }

  /** Enters a zone of a list, unless he is entering one. */
  connectServerFormList(type: ServerType, index: number): void {
    const zone = this.listOf(type)[index];
    if (!zone) return;
    if (!this.isEntering) this.m_curSelectServerData = zone;
    g.LoginCtrl.connectServer();
  }

  private listOf(type: ServerType): ServerZoneVo[] {
    if (type === EServerType.recomed) return this.m_recomedServerData;
    return type === EServerType.self ? this.m_roleServerData : this.m_allServerData;
  }

  // ---- the list of zones

  /** Tells the tabs, and keeps the player's; he begins with the first that has something to show. */
  updateServerList(): void {
    const tabs = [{ name: '推荐服务器', index: recommendedTab }, { name: '已有角色', index: ownTab }, ...this.pages()];
    this.sendEvent(ZONE_TABS_EVT, tabs.map((tab): BigServerItemVo => ({ ...tab, isSelect: false })));
    const usualTab = this.m_roleServerData.length ? ownTab : this.m_recomedServerData.length ? recommendedTab : firstPage;
    this.showTab(this.chosenTab ?? usualTab);
  }

  private get pageCount(): number {
    return Math.ceil(this.m_allServerData.length / pageSize());
  }

  /** The pages share their names, beginning with the newest. */
  private pages() {
    const ofChannel = g.GameConfig.getPlatConfigValue(g.PlatformMgr.getPlatformLoginData()?.channelId || 'serverNameGroup');
    const group = ofChannel ?? g.GameConfig.getPlatConfigValue('serverNameGroup') ?? '';
    const names: string[] = Array.isArray(group) ? group : group.split('|');
    const shared: number = g.GameConfig.getPlatConfigValue('bigNameCount') || 1;
    const count = this.pageCount;
    return Array.from({ length: count }, (_, page) => {
      const fromNewest = count - 1 - page;
      return { name: names[Math.floor(fromNewest / shared)] ?? names[0] ?? '', index: firstPage + page };
    });
  }

  selectBigServer(tab: number): void {
    this.chosenTab = tab;
    this.showTab(tab);
  }

  private showTab(tab: number) {
    this.sendEvent(ZONE_TAB_CHOSEN_EVT, tab);
    this.sendEvent(ZONE_ROWS_EVT, this.m_allServerData.length ? this.rowsOf(tab) : undefined);
  }

  private rowsOf(tab: number): SmallServerItemVo[] {
    if (tab === recommendedTab) return this.m_recomedServerData.map((zone, index) => ({ ...rowOf(zone, EServerType.recomed, index), isRecomed: true }));
    if (tab === ownTab) {
      return this.m_roleServerData.map((zone, index) => ({
        ...rowOf(zone, EServerType.self, index), roleLv: Math.max(0, ...rolesOf(zone).map(role => role.lv)),
      }));
    }
    // Full pages are cut from the end, where the newest zones are: the first one has what is left.
    const size = pageSize();
    const end = this.m_allServerData.length - size * (this.pageCount - 1 - (tab - firstPage));
    const start = Math.max(0, end - size);
    return this.m_allServerData.slice(start, Math.max(0, end)).map((zone, index) => rowOf(zone, EServerType.all, start + index));
  }

  // ---- the screens

  /** Who plays is known: he chooses where. */
  showSelectUi(): void {
    this.closeView(ViewConst.loginUi);
    this.showSelectView();
  }

  showSelectView(): void {
    this.showViewThen(ViewConst.selectServerUi, () => {
      this.sendEvent(POLICIES_ASKED_EVT, true);
      this.sendEvent(POLICIES_AGREED_EVT, this.isSelectPolicy);
    });
    // The game's files come while the player chooses.
    g.LoadCtrl.preloadGameRes();
  }

  /** Who is new enters the zone that is proposed to him; he chooses only if he can't get in there. */
  get hasNoChoice(): boolean {
    const zone = this.m_curSelectServerData;
    return this.m_isNewPlayer && !isFull(zone) && (this.m_isWhiteAccount || !isShut(zone));
  }

  /** The zone was tapped: whoever may choose another one sees the list. */
  showServerListView(): void {
    if (this.hasNoChoice) {
      if (this.m_curSelectServerData && this.m_allServerData.length) return g.LoginCtrl.connectServer();
      // A refusal may be over by now.
      if (!this.m_allServerData.length) return this.fetchZones(g.PlatformMgr.serverListErrorMsg || '正在获取服务器中');
    }
    g.PlatformMgr.requestServerList();
    this.closeView(ViewConst.selectServerUi);
    this.chosenTab = undefined;
    this.showViewThen(ViewConst.serverListUi, () => this.updateServerList());
  }

  /** There is no list: says why, and asks for it, unless it's under way. */
  protected fetchZones(reason: string): void {
    g.ViewMgr.showTips(reason);
    g.PlatformMgr.requestServerList();
  }

  closeServerList(): void {
    this.closeView(ViewConst.serverListUi);
    this.showSelectView();
    this.updateSelectServer();
    this.sdGgEvt();
  }

  /** Fetches the list again. */
  refreshServerList(): void {
    if (getTimer() < this.refreshServerListTime) return g.ViewMgr.showTips('刷新过于频繁，请道友稍等3秒');
    this.refreshServerListTime = getTimer() + refreshPause;
    g.PlatformMgr.requestServerList();
  }

  // ---- the policies

  /** Who hasn't said anything agrees if he did some other time, or where the operator or our own edition takes it for granted. */
  get isSelectPolicy(): boolean {
    const hasAgreed = storage.getItem(USER_POLICY_CHECK_DOVA) === '1';
    return this.m_sltPoy ?? (hasAgreed || g.GameConfig.autoPolicy || !g.PlatformMgr.isOutside());
  }

  /** Consent is kept; what is taken back counts until the game ends. */
  set poyIsSlt(isSelected: boolean) {
    this.m_sltPoy = isSelected;
    if (isSelected) storage.setItem(USER_POLICY_CHECK_DOVA, '1');
  }

  /** 0: the user agreement, 1: the privacy policy. */
  jumpPoy(type: number): void {
    g.PlatformMgr.userPolicyDetail(type);
  }
}

const pageSize = (): number => Math.max(1, g.GameConfig.getPlatConfigValue('bigItemCount') || 1);

const rowOf = (zone: ServerZoneVo, serverType: ServerType, index: number): SmallServerItemVo => ({
  serverType, index, isMaintain: isMaintained(zone), isNew: zone.isnew === 1, isRecomed: false, preServerName: zone.zone_name,
});

/** The zone that the player was in last: zones that were put together share their number, and keep their names. */
function lastZone(zones: ServerZoneVo[]): ServerZoneVo | undefined {
  const [id, name] = [StorageUtils.SAVE_ZONE_ID, StorageUtils.SAVE_ZONE_NAME].map(key => StorageUtils.getItemToDic(key));
  const same = g.GameConfig.needSaveServerId ? zones.filter(zone => zone.zone_id === id) : [];
  return same.find(zone => zone.zone_name === name) ?? same.at(-1);
}

/** The zone where one of the account's roles played last. */
function latestZone(zones: ServerZoneVo[]): ServerZoneVo | undefined {
  const lastLogin = (zone: ServerZoneVo) => Math.max(0, ...rolesOf(zone).map(role => role.login_time));
  const latest = zones.toSorted((a, b) => lastLogin(b) - lastLogin(a))[0];
  return latest && lastLogin(latest) ? latest : undefined;
}
