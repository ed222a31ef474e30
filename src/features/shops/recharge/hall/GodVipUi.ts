import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { removeTweens } from '../../../../engine/tween.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import type { ProgressBar } from '../../../../engine/ui/ProgressBar.ts';
import type { Scroller } from '../../../../engine/ui/Scroller.ts';
import { g } from '../../../../core/g.ts';
import { update_role_attribute, update_role_data } from '../../../../core/lists/GlobalConst.ts';
import { VIP_CHANGED_EVT } from '../../../../core/lists/VipConst.ts';
import * as HtmlUtil from '../../../../core/text/HtmlUtil.ts';
import { doScrollerHorizontalIndex, tweenRotationLoop } from '../../../../core/UiUtil.ts';
import { disposeDataGroup, setVisibleAndLayout } from '../../../../core/utils/display.ts';
import { convertTime2 } from '../../../../core/utils/time.ts';
import { ViewUiBase } from '../../../../core/view/ViewUiBase.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { Countdown } from '../../../../core/world/Countdown.ts';
import type { PrivilegeRow, RankRow } from '../VipModel.ts';
import { daySeconds, dayStart } from '../../../../core/utils/serverDay.ts';
import { EType } from '../../../goals/tasks/AcvConst.ts';
import { getRewardVo, getRewardVoList } from '../../../../ui/item/rewards.ts';
import { CommonItemRen } from '../../../../ui/item/rows.ts';
import type { SmallIcon } from '../../../../ui/item/SmallIcon.ts';
import { RedType } from '../../../../ui/red/RedType.ts';

const { RechargeHall_GodVip_GIFT0_RED: giftRed, RechargeHall_GodVip_SIGN_RED: signRed } = RedType;
const tabWidth = 137;

/** VIP ranks: what each brings, its gift, how far the next one is, and the daily sign-in. */
export class GodVipUi extends ViewUiBase {
  declare rankScroller: Scroller;
  declare rankList: List;
  /** The chosen rank's. */
  declare sealIcon: SmallIcon;
  declare rankLb: Label;
  declare stepLb: Label;
  declare expBar: ProgressBar;
  declare expLb: Label;
  /** How much experience is missing. */
  declare amountLb: Label;
  /** How to raise the rank. */
  declare hintGroup: Group;
  declare hintLb: Label;
  declare hintBtn: Button;
  declare signGroup: Group;
  declare signBox: Group;
  declare signRed: DisplayObject;
  declare timeLb: Label;
  declare titleLb: Label;
  declare privilegeList: List;
  declare giftList: List;
  declare priceIcon: SmallIcon;
  declare priceLb: Label;
  declare buyBtn: Button;
  declare buyRed: DisplayObject;
  declare boughtImg: DisplayObject;
  /** The rank that was chosen. */
  private rank?: number;
  private readonly countdown = new Countdown();

  constructor() {
    super();
    this.aSkCplLit();
    this.vCtrl = g.VipCtrl;
    this.skinName = 'GodVipUiSkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.rankList.itemRenderer = GodVipTabItem;
    this.privilegeList.itemRenderer = GodVipTeQuanItem;
    this.giftList.itemRenderer = CommonItemRen;
    this.rankList.addEventListener('itemTap', this.refresh, this);
    this.button(this.buyBtn, () => g.VipCtrl.send12404(this.chosen.vip_lev));
    this.button(this.hintBtn, () => g.AcvCtrl.jumpToFunc(EType.lvPs));
    this.button(this.signBox, () => g.VipCtrl.openVipSignUi());
    this.aDEvtLit(VIP_CHANGED_EVT, this.showRanks, this);
  }

  override onShow(): void {
    super.onShow();
    const role = g.RoleCtrl.getCurlModel();
    role.addEventListener(update_role_data, this.refresh, this);
    role.addEventListener(update_role_attribute, event => event.getData() === 'vip_exp' && this.refresh(), this);
    this.rank = g.VipCtrl.vip_Level;
    this.showRanks();
    this.validateNow();
    // A gift that still waits with an earlier rank is in sight.
    const waiting = (this.rankList.dataProvider?.source as RankRow[] | undefined)?.find(({ vip_lev }) => g.VipCtrl.getGift0Red(vip_lev));
    doScrollerHorizontalIndex(this.rankScroller, this.rankList, Math.min(this.rank, waiting?.vip_lev ?? this.rank), tabWidth);
    g.VipCtrl.send12407();
  }

  override onHide(): void {
    this.countdown.stop();
    g.RoleCtrl.getCurlModel().removeListenersOf(this);
  }

  override onDestroy(): void {
    this.onHide();
    removeTweens(this.signBox);
    for (const list of [this.rankList, this.privilegeList, this.giftList]) disposeDataGroup(list);
    super.onDestroy();
  }

  private get chosen(): RankRow {
    return this.rankList.selectedItem;
  }

  private showRanks() {
    const { vip_Level } = g.VipCtrl;
    const ranks = g.VipCtrl.getVipShowList(vip_Level);
    if (ranks.length) this.rankList.dataProvider = new ArrayCollection(ranks);
    this.rankList.selectedIndex = this.rank ?? vip_Level;
    this.refresh();
  }

  private refresh() {
    const role = g.RoleCtrl.getRoleInfo();
    if (!role) return;
    this.rank = this.rankList.selectedIndex;
    this.showSign(role.vip_lev);
    if (g.VipCtrl.scmd12407) this.showExperience(role.vip_exp);
    if (!this.chosen) return;
    this.showGift();
    this.sealIcon.data = this.chosen.show_item;
    this.titleLb.text = `${this.rank}阶仙师特权`;
    this.privilegeList.dataProvider = new ArrayCollection(getTeQuanListByLev(this.rank));
  }

  /** The box shakes until it is opened; then it tells when there is another one. */
  private showSign(rank: number) {
    this.signGroup.visible = rank >= g.VipCtrl.getCurlModel().getVipLevelConfigByLev(rank)!.open;
    removeTweens(this.signBox);
    this.signBox.rotation = 0;
    this.countdown.stop();
    this.timeLb.text = '';
    this.bindRedType(signRed, this.signRed);
    if (!this.signGroup.visible) return;
    if (!g.VipCtrl.isSignVip()) return tweenRotationLoop(this.signBox, 10, 180, true, 180);
    this.countdown.start(dayStart(g.NetMgr.getTime()) + daySeconds, left => this.timeLb.text = convertTime2(left * 1000, 'hh:mm:ss'));
  }

  private showExperience(experience: number) {
    const model = g.VipCtrl.getCurlModel();
    const rank = model.getVipLevelConfigByLev(this.rank!)!;
    const { vip_exp: needed } = model.getVipLevelConfigByLev(this.rank! + 1) ?? rank;
    this.rankLb.text = `${this.rank}`;
    this.stepLb.text = `${this.rank! + 1}`;
    Object.assign(this.expBar, { maximum: needed, value: experience });
    this.expLb.text = `${experience}/${needed}`;
    this.amountLb.text = `${Math.max(0, needed - experience)}`;
    this.hintGroup.visible = !!rank.text;
    this.hintLb.text = rank.text;
  }

  private showGift() {
    const { vip_lev, award, loss } = this.chosen;
    const isBought = g.VipCtrl.isHasBuyVipGiftByLev(vip_lev);
    this.giftList.dataProvider = new ArrayCollection(getRewardVoList(award).map(one => ({ ...one, isGet: isBought })));
    const { base_id, quantity: price } = getRewardVo(loss[0])!;
    this.priceIcon.data = base_id;
    setVisibleAndLayout(this.priceIcon, price > 0);
    this.priceLb.text = price ? `${price}` : '免费';
    this.boughtImg.visible = isBought;
    this.buyBtn.visible = !isBought;
    this.buyBtn.label = price ? '购买' : '领取';
    this.bindRedType(giftRed + vip_lev, this.buyRed);
  }
}

/** The privileges of a rank, new ones first. */
export function getTeQuanListByLev(rank: number): PrivilegeRow[] {
  const rows = g.VipCtrl.getCurlModel().getTqConfig().filter(row => row.lev === rank && row.remark);
  return rows.sort((one, other) => other.logo - one.logo || one.key - other.key);
}

class GodVipTabItem extends VRdBase<RankRow> {
  declare icon: SmallIcon;
  declare nameLb: Label;
  declare descLb: Label;
  declare redImg: DisplayObject;

  constructor() {
    super();
    this.skinName = 'GodVipTabItemSkin';
    this.vSRegRdClkEft(this);
  }

  protected override dataChanged(): void {
    const { vip_lev, name, desc, show_item } = this.data;
    this.icon.data = show_item;
    this.nameLb.text = name;
    this.descLb.text = desc;
    this.bindRedType(giftRed + vip_lev, this.redImg);
  }
}

class GodVipTeQuanItem extends VRdBase<PrivilegeRow> {
  declare descLb: Label;
  declare newImg: DisplayObject;

  constructor() {
    super();
    this.skinName = 'GodVipTeQuanItemSkin';
  }

  protected override dataChanged(): void {
    HtmlUtil.setHtml(this.descLb, this.data.remark);
    this.newImg.visible = !!this.data.logo;
  }
}
