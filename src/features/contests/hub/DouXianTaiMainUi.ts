import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { TouchEvent } from '../../../engine/touch.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import { g } from '../../../core/g.ts';
import { serverStatusEvent } from '../../../core/lists/GlobalConst.ts';
import { EBtnSoundType } from '../../../core/utils/clickEffect.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import type { CustomImage } from '../../../ui/parts/CustomImage.ts';
import { RedEvent } from '../../../ui/red/RedMgr.ts';
import { showOnlyTab } from '../../../ui/tabs/onlyTab.ts';
import type { GuideStep } from '../../home/guide/GuideCtrl.ts';
import { REMAIN_TIME_EVT } from '../arena/ArenaConst.ts';
import type { ContestEntry } from './ContestEntry.ts';
import { contests } from './contests.ts';

/** 斗法场: the way into all contests between players, and into the hall of their battles. */
export class DouXianTaiMainUi extends ViewUiBase {
  declare tabBg: CustomImage;
  declare tabList: List;
  declare closeBtn: Button;
  declare videoBtn: DisplayObject;
  private funItemArr: ContestEntry[] = [];
  /** A guide points at one of them. */
  private isGuideIng = false;

  constructor() {
    super();
    this.isMainUp = true;
    this.aSkCplLit();
    this.vCtrl = g.ArenaCtrl;
    this.skinName = 'DouXianTaiMainUiSkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    showOnlyTab(this, 'dfc_tab_dfc', '斗法场');
    this.button(this.closeBtn, () => this.onHide(), EBtnSoundType.voice3);
    this.button(this.videoBtn, () => g.VdoCtrl.showVideoUi());
    this.funItemArr = contests.map(contest => {
      const entry = (this as unknown as Record<string, ContestEntry>)[contest.part];
      entry.contest = contest;
      entry.icon.source = `resource/assets/ui/douXianTai/${contest.picture}.png`;
      this.button(entry.group, () => this.enter(entry));
      // A tap on a reward shows the reward.
      this.addVTapLit(entry.scroller, (event: TouchEvent) => event.stopPropagation());
      this.addObjEvtLit(contest.model?.(), contest.event ?? '', () => entry.showData(), this);
      return entry;
    });
    this.aDEvtLit(REMAIN_TIME_EVT, () => this.funItemArr[0].showTime(), this);
    this.addObjEvtLit(g.TipsCtrl.getCurlModel(), serverStatusEvent, this.initItemFunType, this);
    this.addObjEvtLit(g.RedMgr, RedEvent.StatusChanged, this.showReds, this);
    this.initItemFunType();
    for (const entry of this.funItemArr) entry.showData();
    if (this.guideData1) this.guideProgress(this.guideData1);
  }

  /** What is open. */
  private initItemFunType() {
    for (const entry of this.funItemArr) {
      entry.clickCon.visible = this.isGuideIng;
      entry.showOpenState();
    }
  }

  private showReds() {
    for (const entry of this.funItemArr) entry.showRed();
  }

  private enter({ contest, isGroupReady }: ContestEntry) {
    if (contest.isPingBi) return g.ViewMgr.showTips('敬请期待');
    if (!g.FunOpenCtrl.check(contest.funId)) return;
    if (isGroupReady) contest.open?.();
    else g.ViewMgr.showTips('分组内足够8个服务器开启');
  }

  // ---- the guide

  /** While it points at a contest, taps on the rewards count for the contest too. */
  protected override pointAt(target: DisplayObject, step: GuideStep): DisplayObject {
    this.isGuideIng = true;
    this.initItemFunType();
    return super.pointAt(target, step);
  }

  override onNextStep(step: GuideStep): void {
    this.isGuideIng = false;
    super.onNextStep(step);
  }

  override onDestroy(): void {
    for (const entry of this.funItemArr) entry.dispose();
    disposeDataGroup(this.tabList);
    super.onDestroy();
  }
}
