import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import { g } from '../../../../core/g.ts';
import { tabType } from '../../../../core/lists/RechargeConst.ts';
import { PRIVILEGE_BOUGHT_EVT, PRIVILEGES_KNOWN_EVT } from '../../../../core/lists/WelfareConst.ts';
import type { Notice } from '../../../../core/mvc/event.ts';
import { setVisibleAndLayout } from '../../../../core/utils/display.ts';
import { openFeature } from '../../../../core/view/openFeature.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { CAMPAIGN_INCOME_BONUSES_EVT, getHangupInfoVipKey } from '../HangupConst.ts';
import { rateOf } from '../yield.ts';
import { PrivilegeTime } from './PrivilegeTime.ts';

/** In ten thousandths, as per cent. */
const percent = (bonus: number) => `${bonus / 100}%`;

/** What one of the things earned by idling is made up of, and the ways to more of it. */
export class HgRevenueJiaChengInfoUi extends Popup {
  declare goodItem: Group;
  declare totalLb: Label;
  declare baseLb: Label;
  declare rateLb: Label;
  /** What the stage adds, */
  declare mainValLb: Label;
  declare goMainBtn: Button;
  /** the VIP rank, where it adds anything, */
  declare vipCon: Group;
  declare vipValLb: Label;
  declare crtVipLb: Label;
  declare goVipBtn: Button;
  /** and the privilege. */
  declare tqValLb: Label;
  declare tqTimeLb: Label;
  declare goTqBtn: Button;
  private slot!: ItemSlot;
  private privilege!: PrivilegeTime;

  constructor() {
    super('HgRevenueJiaChengInfoUiSkin', g.HangupCtrl, 'panelSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.slot = new ItemSlot(this.goodItem);
    this.privilege = new PrivilegeTime(this.tqTimeLb, this.goTqBtn);
    this.button(this.goMainBtn, this.goToStage);
    for (const [button, tab] of [[this.goVipBtn, tabType.godVip], [this.goTqBtn, tabType.privilegeShop]] as const) {
      this.button(button, () => openFeature('RechargeCtrl', 'showRechargeView', tab));
    }
    this.aDEvtLit(CAMPAIGN_INCOME_BONUSES_EVT, this.explain, this);
    const presents = g.WelfareCtrl.getCurlModel();
    for (const event of [PRIVILEGES_KNOWN_EVT, PRIVILEGE_BOUGHT_EVT]) this.addObjEvtLit(presents, event, () => this.privilege.show(), this);
    this.privilege.show();
  }

  private explain(event: Notice<typeof CAMPAIGN_INCOME_BONUSES_EVT>) {
    const row = event.getData();
    const { icon, crtVal, vipAddVal, tqAddVal } = row;
    const bonus = vipAddVal + tqAddVal;
    const total = rateOf(row);
    this.slot.updateData([], g.PropsCtrl.getItemDataConfigByBaseId(icon));
    this.totalLb.text = `总效率：${total}/m`;
    this.baseLb.text = `基础效率：${crtVal}/m`;
    this.rateLb.text = `效率加成：${percent(bonus)}${bonus ? `(+${total - crtVal}/m)` : ''}`;
    this.mainValLb.text = `当前基础值：${crtVal}`;
    this.vipValLb.text = `效率加成：${percent(vipAddVal)}`;
    this.tqValLb.text = `效率加成：${percent(tqAddVal)}`;
    this.crtVipLb.text = `当前仙师阶级：仙师${g.RoleCtrl.getRoleInfo()?.vip_lev ?? 0}`;
    setVisibleAndLayout(this.vipCon, !!getHangupInfoVipKey(icon));
  }

  /** Back to the campaign's screen, which lies below. */
  private goToStage() {
    g.HangupCtrl.closeHgRevenueJiaChengInfoUi();
    g.HangupCtrl.closeHgRevenueInfoUi();
    g.HangupCtrl.closehgRevenueUi();
  }

  override onDestroy(): void {
    super.onDestroy();
    this.privilege.destroy();
    this.slot.destroy();
  }
}
