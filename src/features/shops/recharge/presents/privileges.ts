/** Operations of the presents' controller: privileges, which last for some time or for good. */
import { g } from '../../../../core/g.ts';
import {
  PRIVILEGE_BOUGHT_EVT, PRIVILEGE_SHOP_RED_EVT, PRIVILEGES_KNOWN_EVT, SCMD_31003, SCMD_31004,
} from '../../../../core/lists/WelfareConst.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import type { PrivilegeGiftRow } from '../WelfareModel.ts';

/** How often a privilege can be had, by its `limit`. */
const limitNames = ['永久限购', '每周限购', '每月限购', '15天限购'];

export function GetPriviegeLimitName(limit: number): string {
  return limitNames[limit] ?? '';
}

export function getPrivilegeShopCfgVoById(id: number): PrivilegeGiftRow | undefined {
  return g.WelfareCtrl.m_curModel.getPrivilegeShopCfgDic()[id];
}

export function send31001(): void {
  g.WelfareCtrl.snMsg(31001);
}

/** Buys one for jade. */
export function send31002(gift_id: number): void {
  g.WelfareCtrl.snMsg(31002, { gift_id });
}

export function rv31001(privileges: Answer<31001>): void {
  const { m_curModel: model } = g.WelfareCtrl;
  model.scmd31001Data = privileges;
  if (model.init_privilege) model.privilegeShopFlag = model.getPrivilegeShopCfgList().some(row => isPraised(row) && !model.getPrivilegeGiftSats(row.id));
  model.init_privilege = false;
  setPrivilegerRes(model.privilegeShopFlag);
  g.WelfareCtrl.sendEvent(PRIVILEGES_KNOWN_EVT);
}

/** Whoever can have such a one hears of it once after each login: its price reads "gold,280". One for "2,0,280" waits to be found. */
const isPraised = ({ loss }: PrivilegeGiftRow) => loss[0]?.startsWith('gold,');

export function rv31002({ res, msg, gift_id, expire_date }: Answer<31002>): void {
  if (res !== 1) return g.GlobalCtrl.showErrorMsg(msg);
  const { scmd31001Data: privileges } = g.WelfareCtrl.m_curModel;
  if (!privileges) return send31001();
  // One that has expired gives way.
  privileges.privilege_list = [...privileges.privilege_list.filter(one => one.gift_id !== gift_id), { gift_id, expire_date }];
  g.WelfareCtrl.sendEvent(PRIVILEGE_BOUGHT_EVT, gift_id);
}

export function rv31003({ privilege_id }: Answer<31003>): void {
  g.WelfareCtrl.sendEvent(SCMD_31003, privilege_id);
}

export function rv31004({ privilege_id }: Answer<31004>): void {
  g.WelfareCtrl.sendEvent(SCMD_31004, privilege_id);
}

// ---- their badge

export function setPrivilegerRes(isLit: boolean): void {
  g.WelfareCtrl.m_curModel.privilegeShopFlag = isLit;
  g.WelfareCtrl.sendEvent(PRIVILEGE_SHOP_RED_EVT);
}

export function privilegeRed(): boolean {
  return g.WelfareCtrl.m_curModel.privilegeShopFlag;
}
