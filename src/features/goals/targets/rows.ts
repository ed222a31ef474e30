import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import { g } from '../../../core/g.ts';
import { getCostTypeName } from '../../../core/lists/RechargeConst.ts';
import { color, setHtml } from '../../../core/text/HtmlUtil.ts';
import * as StringUtil from '../../../core/text/StringUtil.ts';
import { disposeDataGroup, setVisibleAndLayout } from '../../../core/utils/display.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import { ItemSlot } from '../../../ui/item/ItemSlot.ts';
import { getRewardVo, getRewardVoList } from '../../../ui/item/rewards.ts';
import type { SmallIcon } from '../../../ui/item/SmallIcon.ts';
import type { TargetBoxRow, TargetDayRow, TargetGiftRow, TargetTaskRow } from './SeTgtModel.ts';

/** How far one is. */
const progressColour = '#2D8948';

// ---- days

export interface SevenTargetDayItemVo {
  cofVo: TargetDayRow;
  isOpen: boolean;
  isShowRed: boolean;
}

export class SevenTargetDayItem extends VRdBase<SevenTargetDayItemVo | undefined> {
  declare dayLab: Label;
  declare shutImg: DisplayObject;
  declare lockImg: DisplayObject;
  declare redImg: DisplayObject;

  constructor() {
    super();
    this.skinName = 'SevenTargetDayItemSkin';
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    this.dayLab.text = `第${this.data.cofVo.day}天`;
    this.shutImg.visible = this.lockImg.visible = !this.data.isOpen;
    this.redImg.visible = this.data.isShowRed;
  }
}

// ---- boxes

export interface SevenTargetBoxItemVo {
  cofVo: TargetBoxRow;
  isReachNum: boolean;
  isGet: boolean;
}

/** A reward for so many targets. */
export class SevenTargetBoxItem extends VRdBase<SevenTargetBoxItemVo | undefined> {
  declare numLab: Label;
  declare item: Group;
  declare redImg: DisplayObject;
  private readonly slot: ItemSlot;

  constructor() {
    super();
    this.skinName = 'SevenTargetBoxItemSkin';
    this.slot = this.hold(new ItemSlot(this.item, true));
    this.button(this.item, this.tapped);
  }

  private tapped() {
    if (!this.data) return;
    const { cofVo, isReachNum, isGet } = this.data;
    if (isGet) g.ViewMgr.showTips('该奖励已领取');
    else if (isReachNum) g.SeTgtCtrl.send30905(cofVo.id);
    else this.slot.clickItemHandler();
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { cofVo, isReachNum, isGet } = this.data;
    this.numLab.text = `${cofVo.num}次`;
    this.slot.updateData(getRewardVo(cofVo.award[0]));
    this.slot.setSelect(isGet);
    this.redImg.visible = isReachNum && !isGet;
  }
}

// ---- tasks and gifts

/** One of both. */
export interface SevenTargetTaskItemVo {
  taskCofVo?: TargetTaskRow;
  giftCofVo?: TargetGiftRow;
  /** How far the task is, or how often the gift can still be had. */
  crtNum: number;
  canGet?: boolean;
  isGet?: boolean;
  noneGet?: boolean;
}

export class SevenTargetTaskItem extends VRdBase<SevenTargetTaskItemVo | undefined> {
  declare descLab: Label;
  declare awardList: List;
  /** What leads to the task, and what claims it or buys the gift. */
  declare goBtn: Button;
  declare getBtn: Button;
  declare redImg: DisplayObject;
  /** Seals on what is claimed, and on what can't be had any more. */
  declare gotImg: DisplayObject;
  declare soldImg: DisplayObject;
  /** What a gift would cost elsewhere, and costs here. */
  declare formerGroup: Group;
  declare formerIcon: SmallIcon;
  declare formerLab: Label;
  declare priceGroup: Group;
  declare priceIcon: SmallIcon;
  declare priceLab: Label;

  constructor() {
    super();
    this.skinName = 'SevenTargetTaskItemSkin';
    this.button(this.goBtn, () => g.AcvCtrl.jumpToFunc(this.data!.taskCofVo!.task_type));
    this.button(this.getBtn, this.take);
  }

  private take() {
    const { taskCofVo, giftCofVo } = this.data ?? {};
    if (taskCofVo) g.SeTgtCtrl.send30904(taskCofVo.task_id);
    else if (giftCofVo?.charge_id) g.RechargeCtrl.rechargeMoney(giftCofVo.charge_id);
    else if (giftCofVo) g.SeTgtCtrl.send30906(giftCofVo.gift_id);
  }

  protected override dataChanged(): void {
    const { data } = this;
    if (!data) return;
    const { taskCofVo, giftCofVo } = data;
    if (taskCofVo) this.showTask(taskCofVo, data);
    else if (giftCofVo) this.showGift(giftCofVo, data.crtNum);
  }

  private describe(name: string, now: number, most: number, award: string[]) {
    setHtml(this.descLab, `${name}（${color(StringUtil.convertNumber(now), progressColour)}/${StringUtil.convertNumber(most)}）`);
    this.awardList.dataProvider = new ArrayCollection(getRewardVoList(award));
  }

  private showTask({ name, value, award }: TargetTaskRow, { crtNum, canGet = false, isGet = false, noneGet = false }: SevenTargetTaskItemVo) {
    this.describe(name, crtNum, value, award);
    this.goBtn.visible = noneGet;
    this.getBtn.visible = this.redImg.visible = canGet;
    this.getBtn.label = '领取';
    this.gotImg.visible = isGet;
    this.soldImg.visible = this.formerGroup.visible = this.priceGroup.visible = false;
  }

  private showGift({ name, buy_times, award, origin_price, current_price, origin_cash = 0, charge_id = 0 }: TargetGiftRow, left: number) {
    this.describe(name, left, buy_times, award);
    const former = getRewardVo(origin_price?.[0]);
    const price = getRewardVo(current_price?.[0]);
    const isFree = price?.quantity === 0;
    this.goBtn.visible = this.gotImg.visible = false;
    this.getBtn.visible = left > 0;
    this.redImg.visible = left > 0 && isFree;
    this.soldImg.visible = !left;
    this.getBtn.label = charge_id ? getCostTypeName(g.GlobalCtrl.getCurlModel().getChargeData(charge_id)?.price ?? 0) : '';
    this.formerGroup.visible = left > 0 && !!(former || origin_cash);
    this.formerLab.text = former ? `${former.quantity}` : `${origin_cash}元`;
    showIcon(this.formerIcon, former?.base_id);
    this.priceGroup.visible = left > 0 && !charge_id;
    this.priceLab.text = isFree ? '免费' : `${price?.quantity ?? 0}`;
    showIcon(this.priceIcon, isFree ? undefined : price?.base_id);
  }

  override vRDestroy(): void {
    super.vRDestroy();
    disposeDataGroup(this.awardList);
  }
}

/** Without a currency it takes no room. */
function showIcon(icon: SmallIcon, currency?: number) {
  setVisibleAndLayout(icon, !!currency);
  if (currency) icon.data = currency;
}
