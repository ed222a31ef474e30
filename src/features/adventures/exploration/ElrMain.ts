import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../engine/ui/List.ts';
import { g } from '../../../core/g.ts';
import type { Notice } from '../../../core/mvc/event.ts';
import * as HtmlUtil from '../../../core/text/HtmlUtil.ts';
import * as StringUtil from '../../../core/text/StringUtil.ts';
import { EBtnSoundType } from '../../../core/utils/clickEffect.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { getTimeFormat2 } from '../../../core/utils/time.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import { BASE_ID_ELRS } from '../../../ui/item/PropsConst.ts';
import type { CustomImage } from '../../../ui/parts/CustomImage.ts';
import {
  EActSt, type ElrCell, type ElrState, EMtype, EXPLORATION_BUSY_EVT, EXPLORATION_CELLS_SHOWN_EVT, EXPLORATION_COUNTERS_EVT,
  EXPLORATION_EYE_USED_EVT, EXPLORATION_SHOP_BADGE_EVT, EXPLORATION_STATE_EVT, pointsItem,
} from './ElrConst.ts';
import type { ElrMainRd } from './ElrMainRd.ts';
import { Lights } from './Lights.ts';
import { PrizeRow } from './PrizeRow.ts';

const openedEye = 1000316;
const eyeScale = 2.5;
/** In ms: the cells wait so long before they come in one by one, or show at once. */
const [beforePopIn, beforeShow] = [300, 150];

/** The eight trigrams: the choice of a difficulty, that of a prize, and then floor after floor of cells. */
export class ElrMain extends ViewUiBase {
  declare upGroup: Group;
  declare diffGroup: Group;
  declare awardGroup: Group;
  declare runGroup: Group;
  declare pointsImg: CustomImage;
  declare trigramsImg: CustomImage;
  declare eyesImg: CustomImage;
  declare moneyImg: Image;
  declare pointsLab: Label;
  declare trigramsLab: Label;
  declare eyesLab: Label;
  declare moneyLab: Label;
  declare moneyBtn: DisplayObject;
  declare shopRed: DisplayObject;
  declare timeLab: Label;
  declare ruleLab: Label;
  declare closeBtn: DisplayObject;
  /** Where taps end while a guard's cell is being opened. */
  declare blocker: DisplayObject;
  declare eyeGroup: Group;
  declare diffHelpBtn: DisplayObject;
  declare easyBtn: DisplayObject;
  declare hardBtn: DisplayObject;
  declare awardHelpBtn: DisplayObject;
  declare choiceGroup: Group;
  declare previewGroup: Group;
  declare previewLab: Label;
  declare previewItems: Group;
  declare runHelpBtn: DisplayObject;
  declare floorLab: Label;
  declare progressLab: Label;
  declare prizeImg: CustomImage;
  declare boxLab: Label;
  declare nextGroup: Group;
  declare nextImg: CustomImage;
  declare nextLab: Label;
  declare cellList: List;
  declare attrBtn: DisplayObject;
  declare eyeBtn: DisplayObject;
  declare shopBtn: DisplayObject;
  declare rankBtn: DisplayObject;
  declare prizeBtn: DisplayObject;
  declare resetBtn: DisplayObject;
  private readonly cells = new ArrayCollection<ElrCell>();
  private lights!: Lights;
  private choices!: PrizeRow;
  private previews!: PrizeRow;
  private state?: ElrState;
  /** How many there were, to tell when one is gone. */
  private points = -1;
  private ticker = 0;
  private appearing = 0;

  constructor() {
    super();
    this.aSkCplLit();
    this.vCtrl = g.ElrCtrl;
    this.skinName = 'ElrMainSk';
    this.showMask();
    this.setMaskClickFunc();
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.upGroup.y += g.GameWorld.haireHeight;
    this.cellList.dataProvider = this.cells;
    this.lights = new Lights(Object.assign(this.eyeGroup, { scaleX: eyeScale, scaleY: eyeScale }));
    this.choices = new PrizeRow(this.choiceGroup, place => g.ElrCtrl.altRwrd(place));
    this.previews = new PrizeRow(this.previewItems);
    this.addLoadIcon(this.pointsImg, `item/${g.PropsCtrl.getItemDataConfigByBaseId(pointsItem)?.icon}.png`);
    this.trigramsImg.source = 'zc_icon_bgp';
    this.eyesImg.source = 'zc_icon_ty';
    this.moneyImg.source = g.PropsCtrl.getMoneyImgByMoneyBaseId(BASE_ID_ELRS);
    this.answerTaps();
    this.aDEvtLit(EXPLORATION_STATE_EVT, this.showRun, this);
    this.aDEvtLit(EXPLORATION_COUNTERS_EVT, this.showCounters, this);
    this.aDEvtLit(EXPLORATION_SHOP_BADGE_EVT, event => this.shopRed.visible = event.getData(), this);
    this.aDEvtLit(EXPLORATION_CELLS_SHOWN_EVT, event => this.letCellsAppear(event.getData()), this);
    this.aDEvtLit(EXPLORATION_EYE_USED_EVT, () => this.lights.play(openedEye), this);
    this.aDEvtLit(EXPLORATION_BUSY_EVT, event => this.blocker.visible = event.getData(), this);
    this.ticker = g.Schedule.timesCall(1000, 0, this.tick, this);
  }

  private answerTaps() {
    const { ElrCtrl } = g;
    const buttons: [DisplayObject, () => void][] = [
      [this.diffHelpBtn, () => ElrCtrl.opHelp1()], [this.awardHelpBtn, () => ElrCtrl.opHelp2()], [this.runHelpBtn, () => ElrCtrl.opHelp3()],
      [this.easyBtn, () => ElrCtrl.altDiff(EMtype.easy)], [this.hardBtn, () => ElrCtrl.altDiff(EMtype.dif)],
      [this.moneyBtn, () => ElrCtrl.openShop()], [this.shopBtn, () => ElrCtrl.openShop()], [this.rankBtn, () => ElrCtrl.opRank()],
      [this.prizeBtn, () => ElrCtrl.sd20611()], [this.resetBtn, () => ElrCtrl.opReset()], [this.attrBtn, () => ElrCtrl.opAttr()],
      [this.eyeBtn, () => ElrCtrl.altEye()],
    ];
    for (const [button, answer] of buttons) this.button(button, answer);
    this.button(this.closeBtn, this.onHide, EBtnSoundType.voice3);
  }

  override onDestroy(): void {
    g.Schedule.removeTimesCall(this.ticker);
    g.Schedule.removeTimesCall(this.appearing);
    this.lights.destroy();
    this.choices.clear();
    this.previews.clear();
    disposeDataGroup(this.cellList);
    super.onDestroy();
  }

  // ---- the state

  private showRun(event: Notice<typeof EXPLORATION_STATE_EVT>) {
    const state = this.state = event.getData();
    const { isDif, isAwrd, opSt } = state;
    HtmlUtil.setHtml(this.ruleLab, opSt === EActSt.ended ? '坊市今日仍可兑换，过时不候' : this.gLang(8939));
    this.diffGroup.visible = !isDif;
    this.awardGroup.visible = isDif && !isAwrd;
    this.runGroup.visible = isDif && isAwrd;
    this.closeBtn.visible = !this.awardGroup.visible;
    if (this.awardGroup.visible) this.showPrizes(state);
    if (this.runGroup.visible) this.showFloor(state);
    this.showNumbers(state);
    this.tick();
  }

  private showPrizes({ awrdLs, nAwrdLs, nums6 }: ElrState) {
    this.choices.show(awrdLs.map(({ item }) => item));
    this.previewGroup.visible = nAwrdLs.length > 0;
    this.previewLab.text = `第${nums6}层奖励`;
    this.previews.show(nAwrdLs);
  }

  private showFloor(state: ElrState) {
    const { cDif, cLyr, nums6, nums7, nums8, gridLs, awrdLs } = state;
    const isLast = nums6 === cLyr;
    // The chosen one comes in this amount.
    const prize = awrdLs.find(({ item }) => item.quantity === nums7)?.item.base_data;
    if (prize) for (const picture of [this.prizeImg, this.nextImg]) this.addLoadIcon(picture, `item/${prize.icon}.png`);
    this.floorLab.text = StringUtil.format(this.gLang(cDif === EMtype.easy ? 8900 : 8936), cLyr);
    this.boxLab.text = `${nums7}/宝箱`;
    this.nextGroup.visible = !isLast;
    this.nextLab.text = isLast ? '无' : `${nums8}/宝箱`;
    this.showProgress(state);
    this.cells.source = gridLs;
  }

  /** How many of the floor's trigrams are found. */
  private showProgress({ cLyr, nums6, nums9, nums10 }: ElrState) {
    HtmlUtil.setHtml(this.progressLab, nums6 === cLyr ? this.gLang(8938) : StringUtil.format(this.gLang(8937), `${nums9}/${nums10}`));
  }

  private showCounters(event: Notice<typeof EXPLORATION_COUNTERS_EVT>) {
    const state = event.getData();
    if (this.points - state.nums2 === 1) g.ElrCtrl.sLessTips();
    this.showNumbers(state);
    this.showProgress(state);
  }

  private showNumbers({ nums0, nums1, nums2, nums3, nums4 }: ElrState) {
    this.pointsLab.text = `${nums2}/${nums3}`;
    this.trigramsLab.text = `${nums0}`;
    this.eyesLab.text = `${nums1}`;
    this.moneyLab.text = `${nums4}`;
    this.points = nums2;
  }

  private tick() {
    if (!this.state) return;
    const left = this.state.eTime - g.NetMgr.getTime();
    if (this.state.opSt !== EActSt.open) this.timeLab.text = '已结束';
    else if (left > 0) this.timeLab.text = this.gLang(8901) + getTimeFormat2(left);
  }

  // ---- the cells

  private letCellsAppear(isPopIn: boolean) {
    g.Schedule.removeTimesCall(this.appearing);
    if (isPopIn) this.cellList.visible = false;
    this.appearing = g.Schedule.onceCall(isPopIn ? beforePopIn : beforeShow, () => {
      this.cellList.visible = true;
      for (const row of this.cellList.children as ElrMainRd[]) if (isPopIn) row.sAction(); else row.sRender(true);
    });
  }
}
