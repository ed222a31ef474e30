import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { removeTweens, tween } from '../../../../engine/tween.ts';
import type { ProgressBar } from '../../../../engine/ui/ProgressBar.ts';
import type { Scroller } from '../../../../engine/ui/Scroller.ts';
import { EffID, makeMyRoleHeadDataVo } from '../../../../core/global/ComCt.ts';
import { g } from '../../../../core/g.ts';
import type { Notice } from '../../../../core/mvc/event.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { BagGAwItem } from '../../../items/bag/BagGAwItem.ts';
import type { GuideStep } from '../../../home/guide/GuideCtrl.ts';
import { HeadSlot } from '../../../../ui/heads/HeadSlot.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';
import type { EffTitleView } from '../../../../ui/parts/EffTitleView.ts';
import { CAMPAIGN_GAINS_EVT, CAMPAIGN_GAINS_SHOWN_EVT } from '../HangupConst.ts';
import type { GainRecord, ShownReward } from '../records.ts';

/** Cells in a row, from the middle of the first one on. */
const columns = 4;
const [firstX, firstY, cellWidth, rowHeight] = [68, 79, 137, 160];
/** So many cells show before the others are scrolled to. */
const cellsInView = 8;
/** In ms: how long the first cell waits, how soon each next one follows, and the row that it is in. */
const times = { first: 400, next: 200, scrollDelay: 50, scroll: 100 };

/** What idling has earned: the level's bar grows, and the things appear one by one. */
export class HgGainUi extends Popup {
  declare effTitleView: EffTitleView;
  declare bgImg: CustomImage;
  declare titleImg: CustomImage;
  declare hgTime: Label;
  declare head: Group;
  declare lvText: Label;
  declare lvProgress: ProgressBar;
  /** The experience, and how much the level takes. */
  declare lvPrecentText: Label;
  declare lvMaxText: Label;
  declare awardScroll: Scroller;
  declare awardGroup: Group;
  declare guideClose: Group;
  /** A guide goes on when this is closed. */
  private readonly isFlag = g.GuideCtrl.isGuideIng && !!g.GuideCtrl.isGetRewardGuide;
  private headSlot!: HeadSlot;
  /** The cells wait for their turn on this. */
  private readonly turns = {};

  constructor() {
    super('HgGainUiSkin', g.HangupCtrl);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addLoadIcon(this.bgImg, 'commonBg/sys_bg_ejtc2.png');
    this.addLoadIcon(this.titleImg, 'hangup/zxcg_lb_guajijiangli.png');
    this.effTitleView.playEff(EffID.EFF_1000062, EffID.EFF_1000063, false);
    this.headSlot = new HeadSlot(this.head, true);
    this.awardScroll.bounces = false;
    this.addVTapLit(this.guideClose, this.onHide);
    this.aDEvtLit(CAMPAIGN_GAINS_EVT, this.showGains, this);
  }

  override onHide(): void {
    g.HangupCtrl.closeGainView();
    if (this.isFlag) g.GuideCtrl.guideGetAwardUiHandler();
  }

  override onNextStep(step: GuideStep): void {
    g.HangupCtrl.closeGainView();
    super.onNextStep(step);
  }

  override onDestroy(): void {
    g.HangupCtrl.showTvlEft();
    super.onDestroy();
    for (const one of [this.turns, this.awardScroll, this.lvProgress]) removeTweens(one);
    disposeDataGroup(this.awardGroup);
    this.effTitleView.destroy();
    this.headSlot.destroy();
  }

  // ---- the level

  private showGains(event: Notice<typeof CAMPAIGN_GAINS_EVT>) {
    const gains = event.getData();
    this.hgTime.text = gains.timeContent;
    this.lvText.text = `${gains.lv}`;
    this.lvPrecentText.text = gains.curExp.dataStr;
    this.lvMaxText.text = `/${gains.maxExp.dataStr}`;
    this.growBar(gains);
    this.headSlot.updateData(makeMyRoleHeadDataVo());
    this.headSlot.setLevVisible(false);
    if (gains.awardsInfo) this.showRewards(gains.awardsInfo);
    g.HangupCtrl.sendEvent(CAMPAIGN_GAINS_SHOWN_EVT);
  }

  /** From the experience before to that of now; a new level fills the bar first, and begins with an empty one. */
  private growBar({ curExp, maxExp, lastCurExp, lastMaxExp }: GainRecord) {
    const bar = this.lvProgress;
    const full = bar.maximum;
    const valueOf = (experience: number, whole: number) => Math.floor(Math.min(1, experience / whole || 0) * full);
    removeTweens(bar);
    bar.value = valueOf(lastCurExp, lastMaxExp || maxExp.dataNum);
    const growth = tween(bar).wait(300);
    if (lastMaxExp) growth.to({ value: full }, 300).wait(50).set({ value: 0 });
    growth.to({ value: valueOf(curExp.dataNum, maxExp.dataNum) }, 300);
  }

  // ---- the things

  private showRewards(rewards: ShownReward[]) {
    disposeDataGroup(this.awardGroup);
    removeTweens(this.turns);
    this.awardScroll.scrollV = 0;
    const turns = tween(this.turns).wait(times.first);
    rewards.forEach(({ itemId, count }, index) => {
      const cell = this.awardGroup.addChild(new BagGAwItem({ base_id: itemId, num: count }));
      cell.setPos(firstX + cellWidth * (index % columns), firstY + rowHeight * Math.floor(index / columns));
      cell.visible = false;
      turns.call(() => this.reveal(cell, index)).wait(times.next);
    });
    this.awardGroup.height = rowHeight * Math.ceil(rewards.length / columns);
  }

  private reveal(cell: BagGAwItem, index: number) {
    if (index && index % cellsInView === 0) {
      const scrollV = rowHeight * (index / cellsInView - 1) + 57;
      tween(this.awardScroll).wait(times.scrollDelay).to({ scrollV }, times.scroll);
    }
    cell.startTween();
  }
}
