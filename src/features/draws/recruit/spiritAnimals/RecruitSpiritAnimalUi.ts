import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Shape } from '../../../../engine/display/Shape.ts';
import { Ease } from '../../../../engine/ease.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { removeTweens, tween } from '../../../../engine/tween.ts';
import { g } from '../../../../core/g.ts';
import { NOTICE_TYPE } from '../../../../core/lists/BackpackConst.ts';
import { SPIRIT_ANIMAL_WHEEL_EVT, SPIRIT_ANIMAL_WHEEL_WON_EVT } from '../../../../core/lists/RecruitConst.ts';
import { LimitGiftType } from '../../../../core/lists/WelfareConst.ts';
import * as HtmlUtil from '../../../../core/text/HtmlUtil.ts';
import { openFeature } from '../../../../core/view/openFeature.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { pie } from '../../../../ui/parts/pie.ts';
import { RedType } from '../../../../ui/red/RedType.ts';
import { DrawPage } from '../DrawPage.ts';
import { tabType as shopTab } from '../../../../core/lists/ShopConst.ts';
import type { RotateGridRow } from '../RecruitModel.ts';

/** So much luck fills the ring. */
const preMaxVlaue = 1000;
const max_list_len = 16;
/** Whole turns of the wheel, and how long they take; then the cell that has won blinks. In ms. */
const [minturn, maxturn] = [5, 6];
const turnTime = 2500;
const TURN_COUNT = 5;
const blinkTime = 200;

/** A cell of the wheel. */
export class SpiritAnimalRotateItem extends VRdBase<{ cofVo: RotateGridRow }> {
  declare item: Group;
  declare selectImg: DisplayObject;
  declare arrImg: DisplayObject;
  private readonly slot: ItemSlot;

  constructor() {
    super();
    this.skinName = 'SpiritAnimalRotateItemSkin';
    this.slot = this.hold(new ItemSlot(this.item));
    this.setSelect(false);
  }

  setSelect(isSelected: boolean): void {
    this.selectImg.visible = isSelected;
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { grid, show } = this.data.cofVo;
    this.slot.updateData(g.PropsCtrl.getRewardVo(show[0]));
    // The player has chosen that it comes more often.
    this.arrImg.visible = g.RecruitCtrl.spiritAnimalNet.grid === grid;
  }
}

/** Spirit animals are called to a wheel. */
export class RecruitSpiritAnimalUi extends DrawPage {
  declare descLb: Label;
  declare selectedGp: Group;
  declare progressGro: Group;
  declare progressImg: Image;
  declare pointLab: Label;
  declare rewardItem: Group;
  declare openImg: Group;
  declare multiBtnRed: Image;
  declare faBaoRed: Image;
  protected readonly ruleText = 11021;
  protected readonly giftType = LimitGiftType.type_2;
  private reward!: ItemSlot;
  private luckPie?: Shape;
  /** Counts on through all turns of the wheel. */
  private place = 0;
  private blinking = 0;
  private blinks = 0;

  constructor() {
    super();
    this.name = 'RecruitSpiritAnimalUi';
    this.isMainUp = true;
    this.aSkCplLit();
    this.vCtrl = g.RecruitCtrl;
    this.skinName = 'RecruitSpiritAnimalUiSkin';
  }

  protected get costId(): number {
    return g.RecruitCtrl.getSpiritAnimalCostId();
  }

  /** By their numbers, from 1. */
  private cell(number: number): SpiritAnimalRotateItem {
    return (this as unknown as Record<string, SpiritAnimalRotateItem>)[`item${number}`];
  }

  private get cells(): SpiritAnimalRotateItem[] {
    return Array.from({ length: max_list_len }, (_, index) => this.cell(index + 1));
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.reward = new ItemSlot(this.rewardItem);
    this.reward.isShowNum = false;
    this.bindRedType(RedType.SP_recruit_RedType_ten, this.multiBtnRed);
    this.bindRedType(RedType.SP_recruit_RedType_gift, this.faBaoRed);
    this.button(this.openImg, () => g.ViewMgr.showView(ViewConst.recruitSASelectAnimalUi, ['recruit.json']));
    this.button(this.shopFunGp, () => openFeature('ShopCtrl', 'openShopExchangeTypeUi', shopTab.SPIRIT_ANIMAL_EXCHAGNE));
    this.addObjEvtLit(this.checkBtn, 'change', () => g.RecruitCtrl.no_tips_recruit_spiritAnimal = this.checkBtn.selected, this);
    this.aDEvtLit(SPIRIT_ANIMAL_WHEEL_EVT, this.refresh, this);
    this.aDEvtLit(SPIRIT_ANIMAL_WHEEL_WON_EVT, this.updateAnimation, this);
  }

  override onShow(): void {
    HtmlUtil.setHtml(this.descLb, this.gLang(11022));
    this.selectedGp.visible = false;
    this.lock(false);
    super.onShow();
  }

  override onDestroy(): void {
    this.stopShow();
    this.progressImg.mask = null;
    this.luckPie?.destroy();
    for (const cell of this.cells) cell.vRDestroy();
    this.reward.destroy();
    super.onDestroy();
  }

  protected updateView(): void {
    const { update_time, grid, lucky_val } = g.RecruitCtrl.spiritAnimalNet;
    const model = g.RecruitCtrl.getCurlModel();
    this.checkBtn.selected = g.RecruitCtrl.no_tips_recruit_spiritAnimal;
    this.countTo(update_time, '礼包重置倒计时');
    this.pointLab.text = `${lucky_val}`;
    const chosen = model.getSAnimalRotateGridCfg(grid);
    if (chosen) this.reward.updateData(g.PropsCtrl.getRewardVo(chosen.show[0]));
    for (const [number, cofVo] of Object.entries(model.getSAnimalRotateCfgList() ?? {})) this.cell(Number(number)).data = { cofVo };
    this.resProMask(lucky_val / preMaxVlaue);
  }

  /** The ring fills with luck. */
  private resProMask(share: number) {
    const radius = this.progressGro.width / 2;
    this.luckPie = this.progressGro.addChild(Object.assign(pie(radius, share, this.luckPie), { x: radius, y: radius }));
    this.progressImg.mask = this.luckPie;
  }

  protected draw(count: number): void {
    if (g.RecruitCtrl.checkIsEnoughBySpiritAnimal(count)) g.RecruitCtrl.snMsg(30407, { type: count });
    else g.GlobalCtrl.showErrorMsg('道具不足');
  }

  // ---- the wheel turns to the first cell that was won

  private updateAnimation() {
    const target = g.RecruitCtrl.spiritAnimalRewardNet[0]?.grid ?? 0;
    if (!target || g.RecruitCtrl.no_tips_recruit_spiritAnimal || !this.visible) return this.endShowReward();
    this.lock(true);
    this.stopShow();
    for (const cell of this.cells) cell.setSelect(false);
    this.playTurn(target);
  }

  private stopShow() {
    removeTweens(this);
    g.Schedule.removeTimesCall(this.blinking);
  }

  private playTurn(target: number) {
    const turns = minturn + Math.floor(Math.random() * (maxturn - minturn + 1));
    this.turn = 0;
    tween(this)
      .to({ turn: turns * max_list_len + target - 1 }, turnTime, Ease.quadInOut).call(this.onFinish, this);
  }

  /** The light lies on one cell after the other. */
  get turn(): number {
    return this.place;
  }
  set turn(place: number) {
    this.place = place;
    const { x, y } = this.cell(Math.round(place) % max_list_len + 1);
    Object.assign(this.selectedGp, { x, y, visible: true });
  }

  private onFinish() {
    this.blinks = 0;
    this.blinking = g.Schedule.timesCall(blinkTime, TURN_COUNT, this.onShine, this);
  }

  private onShine() {
    const blink = this.blinks++;
    this.selectedGp.visible = blink % 2 === 1;
    if (this.blinks === TURN_COUNT) this.endShowReward();
  }

  private endShowReward() {
    this.selectedGp.visible = false;
    this.lock(false);
    this.refresh();
    g.BackpackCtrl.openRewardUi(NOTICE_TYPE.notice_type_19);
  }
}
