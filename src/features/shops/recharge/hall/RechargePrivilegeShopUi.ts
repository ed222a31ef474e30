import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import type { Scroller } from '../../../../engine/ui/Scroller.ts';
import { g } from '../../../../core/g.ts';
import { getCostTypeName } from '../../../../core/lists/RechargeConst.ts';
import { PRIVILEGE_BOUGHT_EVT, PRIVILEGES_KNOWN_EVT } from '../../../../core/lists/WelfareConst.ts';
import * as HtmlUtil from '../../../../core/text/HtmlUtil.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { getTimeFormat3 } from '../../../../core/utils/time.ts';
import { ViewUiBase } from '../../../../core/view/ViewUiBase.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import type { PrivilegeGiftRow } from '../WelfareModel.ts';
import { getRewardVo } from '../../../../ui/item/rewards.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';

/** Privileges, for money or jade. */
export class RechargePrivilegeShopUi extends ViewUiBase {
  declare scroller: Scroller;
  declare privilegeList: List;
  private readonly rows = new ArrayCollection<PrivilegeGiftRow>();

  constructor() {
    super();
    this.aSkCplLit();
    this.skinName = 'RechargePrivilegeShopUiSkin';
    this.vCtrl = g.WelfareCtrl;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.privilegeList.itemRenderer = RechargePrivilegeShopItem;
    this.privilegeList.dataProvider = this.rows;
    this.aDEvtLit(PRIVILEGES_KNOWN_EVT, this.showRows, this);
    this.aDEvtLit(PRIVILEGE_BOUGHT_EVT, this.showRows, this);
  }

  override onShow(): void {
    super.onShow();
    this.scroller.stopAnimation();
    this.scroller.scrollV = 0;
    g.WelfareCtrl.setPrivilegerRes(false);
    g.WelfareCtrl.send31001();
  }

  private showRows() {
    this.rows.source = g.WelfareCtrl.m_curModel.getPrivilegeShopCfgList();
  }

  override onDestroy(): void {
    disposeDataGroup(this.privilegeList);
    super.onDestroy();
  }
}

/** So many things a row shows. */
const places = 3;

/** One of them: what it brings, and its price, or how long the player still has it. */
export class RechargePrivilegeShopItem extends VRdBase<PrivilegeGiftRow | undefined> {
  declare bgImg: CustomImage;
  declare nameLab: Label;
  declare descLab: Label;
  declare limitLab: Label;
  declare timeLab: Label;
  declare ownedImg: DisplayObject;
  declare moneyBtn: Button;
  declare goldBtn: Group;
  declare goldLab: Label;
  declare goodsList: List;

  constructor() {
    super();
    this.skinName = 'RechargePrivilegeShopItemSkin';
    this.button(this.moneyBtn, () => this.data && g.RechargeCtrl.rechargeMoney(this.data.id));
    this.button(this.goldBtn, () => this.data && g.WelfareCtrl.send31002(this.data.id));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { id, name, desc, sort, limit, loss, desc_item, award } = this.data;
    this.bgImg.loadRemoteIcon(`assets/ui/recharge/tq_${sort}.png`, true);
    this.nameLab.text = name;
    HtmlUtil.setHtml(this.descLab, desc);
    this.limitLab.text = g.WelfareCtrl.GetPriviegeLimitName(limit);
    this.moneyBtn.label = getCostTypeName(g.GlobalCtrl.getCurlModel().getChargeData(id)?.price ?? 0);
    this.goldLab.text = `${loss && getRewardVo(loss[0])?.quantity}`;
    const things = [...desc_item ? [{ base_id: desc_item, quantity: 0 }] : [], ...g.PropsCtrl.getRewardVoList(award)];
    this.goodsList.dataProvider = new ArrayCollection(things.slice(0, places));
    this.showOwned();
  }

  private showOwned() {
    const { id, loss } = this.data!;
    const end = g.WelfareCtrl.m_curModel.getPrivilegeGiftEndTime(id);
    this.moneyBtn.visible = !end && !loss;
    this.goldBtn.visible = !end && !!loss;
    this.ownedImg.visible = end === -1;
    this.timeLab.text = end > 0 ? `还有${getTimeFormat3(end - g.NetMgr.getTime())}` : '';
  }

  override vRDestroy(): void {
    disposeDataGroup(this.goodsList);
    super.vRDestroy();
  }
}
