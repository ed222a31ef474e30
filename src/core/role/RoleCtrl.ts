import type { int64 } from '../../net/int64.ts';
import type { Answer } from '../../net/schema/index.ts';
import { g, tell } from '../g.ts';
import { playerCardEvent, serverStatusEvent, UPDATE_ROLE_LOOK } from '../lists/GlobalConst.ts';
import { ESubmitType } from '../lists/PlatformConst.ts';
import { CtrlBase } from '../mvc/CtrlBase.ts';
import { ViewConst } from '../view/ViewConst.ts';
import * as AttrNameConst from './attributes.ts';
import { FunOpenInitType } from './FunOpenConst.ts';
import { playerCard } from './playerCard.ts';
import { RoleInfo } from './RoleInfo.ts';
import { RoleModel } from './RoleModel.ts';

type Look = Answer<12011>['looks'][number];

/** The player's own role: filled when the game is entered, and kept in step with the server. */
export class RoleCtrl extends CtrlBase<RoleModel> {
  override m_curModel = new RoleModel();
  /** None before the game is entered, and after it was left. */
  roleData?: RoleInfo;
  /** Asked for once each time that play begins. */
  private isDoubleGiftAsked = false;

  override regNetLit(): void {
    for (const command of [12001, 12002, 12003] as const) this.aNetLit(command, this.recvAttrs);
    this.aNetLit(12011, this.recvRole);
    this.aNetLit(12064, this.recvCard);
    this.aNetLit(12067, this.recvStatus);
    this.aNetLit(12072, this.recvRename);
    this.aNetLit(12096, ({ msg }) => g.GlobalCtrl.showErrorMsg(msg));
  }

  override reqDataBeforeEnter(): void {
    this.send12066();
  }

  override clearCtrlState(): void {
    this.roleData = undefined;
    this.isDoubleGiftAsked = false;
  }

  getRoleInfo(): RoleInfo | undefined {
    return this.roleData;
  }

  getRoleLv(): number {
    return this.roleData?.lev ?? 0;
  }

  // ---- requests

  /** Asks for another player's card, with his line-up of a kind. */
  Send12064(role_id: int64, type = 1): void {
    if (this.roleData && !this.roleData.rid.isEqual(role_id)) this.snMsg(12064, { role_id, type });
  }

  /** The state of the contests with other servers. */
  send12066(): void {
    this.snMsg(12066);
  }

  /** Asks for another name. */
  send12072(name: string): void {
    this.snMsg(12072, { name });
  }

  // ---- the role

  private recvRole(message: Answer<12011>) {
    const role = this.roleData ??= new RoleInfo();
    role.update(message);
    g.FunOpenCtrl.initFun(FunOpenInitType.level);
    tell('CityCtrl', 'initShowBtnList');
    g.GlobalCtrl.initSpeedStatus(role.vip_lev);
    if (!this.isDoubleGiftAsked) tell('RechargeCtrl', 'sd12310');
    this.isDoubleGiftAsked = true;
  }

  private recvAttrs({ attrs }: Answer<12001> | Answer<12002> | Answer<12003>) {
    for (const { key, val } of attrs) this.updateAttr(key, val);
  }

  /** Takes over one attribute; who wants to know hears of it even if it hasn't changed. */
  updateAttr(id: number, value: number | string | int64): void {
    const field = AttrNameConst.roleConst[id];
    if (!this.roleData || !field) return;
    this.roleData.SetRoleAttribute(field, value);
    this.followUps[id]?.(value);
  }

  private readonly followUps: Record<number, (value: any) => void> = {
    [AttrNameConst.Player_Level]: (level: number) => this.levelPushed(level),
    [AttrNameConst.PLAYER_NAME]: () => g.PlatformMgr.uploadPlayerInfo(),
    [AttrNameConst.Player_VipLv]: level => g.GlobalCtrl.initSpeedStatus(level),
    [AttrNameConst.EveryDay_CHARGE]: amount => tell('DiceCtrl', 'rechargeChange', amount),
    [AttrNameConst.Player_Exp]: () => tell('DgnCtrl', 'chkDgnRed'),
    [AttrNameConst.Player_Coin]: () => tell('DgnCtrl', 'chkDgnRed'),
    [AttrNameConst.PLAYER_MONEY]: amount => tell('SuperVipCtrl', 'checkMoneyUpdata', amount),
  };

  private levelPushed(level: number) {
    const { name: roleName, vip_lev } = this.roleData!;
    const report = { ...g.LoginCtrl.getSubmitRoleInfo(), roleName, roleVip: `${vip_lev}`, roleLv: `${level}` };
    g.PlatformMgr.submitRoleInfo(ESubmitType.upgrade, report);
    g.PlatformMgr.uploadPlayerInfo();
    tell('HangupCtrl', 'comfirmUpdateChallengeView');
    tell('HangupCtrl', 'updateQuickRedPoint');
    tell('CityCtrl', 'showArenaRed');
    g.FunOpenCtrl.udpateRoleLevel(level);
  }

  // ---- looks

  getLookInfoByType(type: number): Look | undefined {
    return this.roleData && this.m_curModel.getLookInfoByType(this.roleData.looks, type);
  }

  /** Takes over the looks that the role has a choice of. */
  updateLookInfo({ list }: { list: readonly Look[] }): void {
    for (const own of this.roleData?.looks ?? []) {
      for (const { key, val, str } of list) {
        if (key !== own.key) continue;
        Object.assign(own, { val, str });
        this.m_curModel.sendEvent(UPDATE_ROLE_LOOK, key);
      }
    }
  }

  // ---- other answers

  private recvCard(answer: Answer<12064>) {
    this.showViewThen(ViewConst.roleInfoUi, () => this.m_curModel.sendEvent(playerCardEvent, playerCard(answer)));
  }

  private recvStatus(status: Answer<12067>) {
    g.GlobalCtrl.serverStatus = status;
    g.TipsCtrl.getCurlModel().sendEvent(serverStatusEvent, status);
  }

  private recvRename({ res, msg }: Answer<12072>) {
    g.GlobalCtrl.showErrorMsg(msg);
    if (res === 1) g.SettingCtrl.closeChangeNameView();
  }
}
