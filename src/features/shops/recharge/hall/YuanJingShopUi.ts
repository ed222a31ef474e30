import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../../engine/ui/List.ts';
import type { ProductRow } from '../../../../core/global/GlobalModel.ts';
import { g } from '../../../../core/g.ts';
import { chcargeCofShopType, CRYSTAL_REBATE_EVT, getCostTypeName } from '../../../../core/lists/RechargeConst.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { ViewUiBase } from '../../../../core/view/ViewUiBase.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { Countdown } from '../../../../core/world/Countdown.ts';
import { getRewardVo } from '../../../../ui/item/rewards.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';
import { showTimeLeft } from './timeLeft.ts';

interface YuanjingShopItemVo {
  cofVo: ProductRow;
  /** The rebate runs; and so much jade it brings with this pack, 0 for none. */
  isActOpen: boolean;
  returnNum: number;
}

/** Packs of 仙元, which pays for gifts in place of money. */
export class YuanJingShopUi extends ViewUiBase {
  declare packList: List;
  declare timeLab: Label;
  private readonly rows = new ArrayCollection<YuanjingShopItemVo>();
  private readonly countdown = new Countdown();

  constructor() {
    super();
    this.aSkCplLit();
    this.skinName = 'YuanJingShopUiSkin';
    this.vCtrl = g.RechargeCtrl;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.packList.itemRenderer = YuanjingShopItem;
    this.packList.dataProvider = this.rows;
    this.aDEvtLit(CRYSTAL_REBATE_EVT, this.refresh, this);
  }

  override onShow(): void {
    super.onShow();
    if (g.RechargeCtrl.isRebateOpen()) g.RechargeCtrl.send12325();
    this.refresh();
  }

  private refresh() {
    const end = g.RechargeCtrl.rebateEnd();
    const isOpen = end > g.NetMgr.getTime();
    this.rows.source = g.GlobalCtrl.getCurlModel().getChargeListByType(chcargeCofShopType.yuanJing)
      .map(cofVo => ({ cofVo, isActOpen: isOpen, returnNum: isOpen ? rebateOf(cofVo.id) : 0 }));
    this.countdown.stop();
    this.timeLab.text = '';
    if (isOpen) this.countdown.start(end, left => left ? showTimeLeft(this.timeLab, '剩余返利时间：', left) : this.refresh());
  }

  override onHide(): void {
    this.countdown.stop();
    super.onHide();
  }

  override onDestroy(): void {
    this.countdown.stop();
    disposeDataGroup(this.packList);
    super.onDestroy();
  }
}

/** What a pack still brings beside its 仙元. */
function rebateOf(id: number): number {
  const row = g.RechargeCtrl.m_curModel.getXianYuanReturnBaseCfgVo(id);
  if (!row || row.limit <= g.RechargeCtrl.getXianYuanReturnNum(row.charge_id)) return 0;
  return getRewardVo(row.rebate[0])?.quantity ?? 0;
}

/** One of them. */
export class YuanjingShopItem extends VRdBase<YuanjingShopItemVo | undefined> {
  declare contentGroup: Group;
  declare iconImg: CustomImage;
  declare nameLab: Label;
  declare priceLab: Label;
  declare rebateImg: DisplayObject;
  declare rebateGp: Group;
  declare rebateLab: Label;

  constructor() {
    super();
    this.skinName = 'YuanjingShopItemSkin';
    this.button(this.contentGroup, () => this.data && g.RechargeCtrl.rechargeMoney(this.data.cofVo.id));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { cofVo: { price }, isActOpen, returnNum } = this.data;
    this.iconImg.loadRemoteIcon(`assets/ui/recharge/cz_crystal_${price}.png`, true);
    this.nameLab.text = `仙元${price}`;
    this.priceLab.text = getCostTypeName(price);
    this.rebateImg.visible = this.rebateGp.visible = isActOpen && returnNum > 0;
    this.rebateLab.text = `${returnNum}`;
  }
}
