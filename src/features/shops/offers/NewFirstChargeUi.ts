import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List, RowNotice } from '../../../engine/ui/List.ts';
import type { Scroller } from '../../../engine/ui/Scroller.ts';
import { g } from '../../../core/g.ts';
import { FightPreViewId } from '../../../core/lists/FightConst.ts';
import { EVT_UPDATE_FIRST_CHARGE_INFO, getCostTypeName } from '../../../core/lists/RechargeConst.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import type { CommonItemRenData } from '../../../ui/item/rows.ts';
import type { CustomTab } from '../../../ui/tabs/CustomTabs.ts';

/** Who joins with the first tier. */
const hero = 204030;

/** A tier that isn't bought and taken yet. */
interface Tier extends CustomTab {
  type: number;
}

/** What a tier brings at once (day 0), or on one of the days after. */
interface Day {
  type: number;
  day: number;
  id: number;
  items: { base_id: number; num: number }[];
}

/** The first charge: each tier shows once the one before it is bought, and pays for some days. */
export class NewFirstChargeUi extends Popup {
  /** It was opened after a defeat: at its last tier. */
  declare exData: boolean;
  declare tabList: List;
  /** What a tier with daily rewards brings, and what one without them does. */
  declare dayScroller: Scroller;
  declare dayList: List;
  declare giftGroup: DisplayObject;
  declare giftList: List;
  declare contentGroup: DisplayObject;
  /** What all of it is worth. */
  declare valueGroup: DisplayObject;
  declare valueLab: Label;
  declare nameLab: Label;
  declare skillLab: Label;
  declare heroBtn: Button;
  declare previewBtn: Button;
  declare buyBtn: Button;
  declare redImg: DisplayObject;
  private tiers: Tier[] = [];
  private type = 0;

  constructor() {
    super('NewFirstChargeUiSkin', g.RechargeCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tabList.visible = false;
    const { name = '', position = '' } = g.HeroCtrl.getHeroBaseByBaseId(hero) ?? {};
    this.nameLab.text = name;
    this.skillLab.text = position;
    this.button(this.heroBtn, () => g.HeroCtrl.opHeroHBMUi(g.HeroCtrl.getHeroInfoDataByParam(hero), true, false));
    this.button(this.previewBtn, () => {
      g.FightCtrl.send14031(FightPreViewId.NewFirstCharge);
      this.onHide();
    });
    this.button(this.buyBtn, this.act);
    this.addObjEvtLit(this.tabList, 'itemTap', ({ data }) => {
      this.type = ((data as RowNotice).item as Tier).type;
      this.showTier();
    }, this);
    this.aDEvtLit(EVT_UPDATE_FIRST_CHARGE_INFO, this.show, this);
    g.RechargeCtrl.sd12312();
  }

  /** With what is known already. */
  override onShow(): void {
    super.onShow();
    this.show();
  }

  private get model() {
    return g.RechargeCtrl.getCurlModel();
  }

  private show() {
    this.tiers = this.listTiers();
    if (!this.tiers.length) return;
    this.type = this.chooseTier();
    this.tabList.visible = this.tiers.length > 1;
    // A single one needs no tab, and has room for all its days.
    const [y, height] = this.tabList.visible ? [616, 392] : [550, 458];
    Object.assign(this.contentGroup, { y, height });
    this.tabList.dataProvider = new ArrayCollection(this.tiers);
    this.tabList.selectedIndex = this.tiers.findIndex(({ type }) => type === this.type);
    this.showTier();
  }

  /** In their order, up to the first one that isn't bought. */
  private listTiers(): Tier[] {
    const { model } = this;
    const open = Object.entries(model.getNewFirstChargeCfg()).map(([type, row]) => ({ type: Number(type), charge: row.charge_id }))
      .filter(({ type }) => !model.fcIsBought(type) || !model.isGetAllDayRewardByType(type));
    const next = open.findIndex(({ type }) => !model.fcIsBought(type));
    return open.slice(0, next < 0 ? undefined : next + 1).map(({ type, charge }) => ({
      type, tabName: `${this.priceOf(charge)}豪礼`, isRedVisible: model.checkFcRedByType(type),
    }));
  }

  private priceOf(chargeId: number) {
    return getCostTypeName(g.GlobalCtrl.getCurlModel().getChargeData(chargeId)?.price ?? 0);
  }

  /** The one that shows stays; at first it's one whose reward waits. */
  private chooseTier(): number {
    const isAtLast = this.exData && this.tiers.length > 1;
    if (isAtLast) this.exData = false;
    else if (this.tiers.some(({ type }) => type === this.type)) return this.type;
    return (isAtLast ? this.tiers.at(-1)! : this.tiers.findLast(one => one.isRedVisible) ?? this.tiers[0]).type;
  }

  private showTier() {
    const { model, type } = this;
    const { value, imme_award, charge_id } = model.getNewFirstChargeCfg()[type];
    const rewards = model.getFcRewards(type);
    this.valueGroup.visible = !model.fcIsBought(type);
    this.valueLab.text = getCostTypeName(value);
    this.dayScroller.visible = rewards.length > 0;
    this.giftGroup.visible = !rewards.length;
    if (rewards.length) {
      const days = rewards.map(({ day, id, award }): Day =>
        ({ type, day, id, items: g.PropsCtrl.getRewardVoList(award).map(one => ({ base_id: one!.base_id, num: one!.quantity })) }));
      this.dayList.dataProvider = new ArrayCollection<Day>([{ type, day: 0, id: 0, items: imme_award }, ...days]);
    } else {
      this.giftList.dataProvider = new ArrayCollection(imme_award.map(({ base_id, num }) => ({ base_id, quantity: num, showName: true })));
    }
    const isDue = model.checkFcRedByType(type);
    this.redImg.visible = isDue;
    this.buyBtn.enabled = isDue || !model.fcIsBought(type);
    this.buyBtn.label = model.fcIsBought(type) ? this.stateOfBought(rewards.length, isDue) : this.priceOf(charge_id);
  }

  private stateOfBought(days: number, isDue: boolean): string {
    if (!days) return '已购买';
    if (isDue) return '领取奖励';
    return this.model.isGetAllDayRewardByType(this.type) ? '已领取' : '明日可领';
  }

  /** Buys the tier, or takes what is due. */
  private act() {
    const { model, type } = this;
    if (!model.fcIsBought(type)) return g.RechargeCtrl.rechargeMoney(model.getNewFirstChargeCfg()[type].charge_id);
    const due = model.getFcRewards(type).find(({ id }) => model.getDayState(type, id));
    if (due) g.RechargeCtrl.sd12313(type, due.id);
  }

  /** The guide that leads here is over when the player has seen it. */
  override onDestroy(): void {
    if (g.GuideCtrl.firstRechargIng) g.GuideCtrl.send11202(g.GuideCtrl.FIRST_RECHARGE_GUIDE_ID);
    for (const list of [this.tabList, this.dayList, this.giftList]) disposeDataGroup(list);
    super.onDestroy();
  }
}

/** A day of a tier. */
export class FirstChargeDay extends VRdBase<Day | undefined> {
  declare ribbonImg: Image;
  declare titleLab: Label;
  declare itemList: List;

  constructor() {
    super();
    this.skinName = 'FirstChargeDaySkin';
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { type, day, id, items } = this.data;
    const model = g.RechargeCtrl.getCurlModel();
    const isTaken = day ? !!model.getFCInfoByType(type)?.reward_ids.some(({ reward_id }) => reward_id === id) : model.fcIsBought(type);
    this.ribbonImg.source = day ? 'sc_ribbon_day' : 'sc_ribbon';
    this.titleLab.text = day ? `登录${day}天` : '购买立得';
    this.itemList.dataProvider = new ArrayCollection(items.map((one): CommonItemRenData =>
      ({ ...one, isShowNum: true, isGet: isTaken, isPlayEff: day > 0 && model.getDayState(type, id) })));
  }

  override vRDestroy(): void {
    super.vRDestroy();
    disposeDataGroup(this.itemList);
  }
}
