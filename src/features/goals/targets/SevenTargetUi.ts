import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../engine/ui/List.ts';
import type { ProgressBar } from '../../../engine/ui/ProgressBar.ts';
import type { Scroller } from '../../../engine/ui/Scroller.ts';
import { g } from '../../../core/g.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { getTimeFormat2 } from '../../../core/utils/time.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import { Countdown } from '../../../core/world/Countdown.ts';
import type { CustomImage } from '../../../ui/parts/CustomImage.ts';
import type { CustomTab } from '../../../ui/tabs/CustomTabs.ts';
import {
  SevenTargetBoxItem, type SevenTargetBoxItemVo, SevenTargetDayItem, type SevenTargetDayItemVo, SevenTargetTaskItem, type SevenTargetTaskItemVo,
} from './rows.ts';
import { TARGETS_CHANGED_EVT } from './SeTgtConst.ts';
import { isTaskTab } from './SeTgtCtrl.ts';
import type { SeTgtModel, TargetDayRow } from './SeTgtModel.ts';

/** A tab of a day. */
interface DayTab extends CustomTab {
  indexId: number;
}

const [firstTab, otherTab, lastTab] = ['ComTabSkin103', 'ComTabSkin108', 'ComTabSkin104'];

/** A period of targets: its days, what the chosen one offers, and boxes for all that is reached. */
export class SevenTargetUi extends ViewUiBase {
  declare bgImg: CustomImage;
  declare titleImg: CustomImage;
  declare finishLab: Label;
  declare finishBar: ProgressBar;
  declare timeLab: Label;
  declare dayList: List;
  declare tabList: List;
  declare boxList: List;
  declare taskList: List;
  declare taskScroller: Scroller;
  private readonly days = new ArrayCollection<SevenTargetDayItemVo>();
  private readonly tabs = new ArrayCollection<DayTab>();
  private readonly boxes = new ArrayCollection<SevenTargetBoxItemVo>();
  private readonly tasks = new ArrayCollection<SevenTargetTaskItemVo>();
  private readonly countdown = new Countdown();
  /** The place of the day that shows. */
  private day = 0;

  constructor(private readonly type: number) {
    super();
    this.aSkCplLit();
    this.skinName = 'SevenTargetUiSkin';
    this.vCtrl = g.SeTgtCtrl;
  }

  private get model(): SeTgtModel {
    return g.SeTgtCtrl.getCurlModel();
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    Object.assign(this.dayList, { itemRenderer: SevenTargetDayItem, dataProvider: this.days });
    Object.assign(this.boxList, { itemRenderer: SevenTargetBoxItem, dataProvider: this.boxes });
    Object.assign(this.taskList, { itemRenderer: SevenTargetTaskItem, dataProvider: this.tasks });
    this.tabList.dataProvider = this.tabs;
    this.addObjEvtLit(this.dayList, 'itemTap', () => this.chooseDay(this.dayList.selectedIndex), this);
    this.addObjEvtLit(this.tabList, 'itemTap', this.showTasksFromTop, this);
    this.aDEvtLit(TARGETS_CHANGED_EVT, this.refresh, this);
  }

  override onShow(): void {
    super.onShow();
    this.days.source = this.describeDays();
    this.chooseDay(0);
    this.addLoadIcon(this.bgImg, `sevenTarget/qrmbBgType${this.type}.png`);
    this.addLoadIcon(this.titleImg, `sevenTarget/qrmbStrType${this.type}.png`);
    this.showBoxes();
    g.SeTgtCtrl.send30901(this.type);
  }

  override onDestroy(): void {
    this.countdown.stop();
    for (const list of [this.dayList, this.tabList, this.boxList, this.taskList]) disposeDataGroup(list);
    super.onDestroy();
  }

  private refresh() {
    this.days.source = this.describeDays();
    this.tabs.source = this.describeTabs();
    this.showBoxes();
    this.showTasks();
  }

  // ---- days

  private describeDays(): SevenTargetDayItemVo[] {
    return this.model.getSevenDayBaseConfigVoTypeArr(this.type)
      .map(cofVo => ({ cofVo, isOpen: g.SeTgtCtrl.hasBegun(cofVo.day), isShowRed: g.SeTgtCtrl.getDayRed(cofVo.day) }));
  }

  /** Of one that hasn't come only that is said. */
  private chooseDay(place: number) {
    if (!this.days.source[place]?.isOpen) {
      this.dayList.selectedIndex = this.day;
      return g.ViewMgr.showTips('暂未到达指定天数');
    }
    this.day = this.dayList.selectedIndex = place;
    this.tabs.source = this.describeTabs();
    this.tabList.selectedIndex = 0;
    this.showTasksFromTop();
  }

  private get dayRow(): TargetDayRow {
    return this.days.source[this.day].cofVo;
  }

  // ---- what a day offers

  private describeTabs(): DayTab[] {
    const { day, tab_id_arr, tab_name_arr } = this.dayRow;
    return tab_id_arr.map((indexId, place) => ({
      indexId, tabName: tab_name_arr[place], isRedVisible: g.SeTgtCtrl.getTabRed(day, indexId),
      skinName: place === tab_id_arr.length - 1 ? lastTab : place ? otherTab : firstTab,
    }));
  }

  private showTasksFromTop() {
    this.taskScroller.stopAnimation();
    this.taskScroller.scrollV = 0;
    this.showTasks();
  }

  private showTasks() {
    const { indexId } = this.tabs.source[Math.max(0, this.tabList.selectedIndex)];
    this.tasks.source = isTaskTab(indexId) ? this.describeTasks(indexId) : this.describeGifts();
  }

  private describeTasks(tabId: number): SevenTargetTaskItemVo[] {
    return this.model.getSevenDayGoalTaskConfigVoArrByGoalType(tabId).map(taskCofVo => {
      const { task_id: id, value } = taskCofVo;
      return {
        taskCofVo, crtNum: g.SeTgtCtrl.getTaskVo(id)?.progress ?? value,
        canGet: g.SeTgtCtrl.taskCanGet(id), isGet: g.SeTgtCtrl.taskIsGet(id), noneGet: g.SeTgtCtrl.taskNoneGet(id),
      };
    });
  }

  private describeGifts(): SevenTargetTaskItemVo[] {
    return this.dayRow.gift_list_arr.flatMap(id => this.model.getSevenDayGoalGiftConfigVo(id) ?? [])
      .map(giftCofVo => ({ giftCofVo, crtNum: g.SeTgtCtrl.getGiftVo(giftCofVo.gift_id)?.remain_num ?? giftCofVo.buy_times }));
  }

  // ---- the period

  private showBoxes() {
    const finished = g.SeTgtCtrl.getFinishNum(this.type);
    this.boxes.source = this.model.getSevenDayGoalBoxConfigVoTypeArr(this.type)
      .map(cofVo => ({ cofVo, isReachNum: finished >= cofVo.num, isGet: g.SeTgtCtrl.isBoxHadGet(cofVo.id) }));
    this.finishLab.text = `${finished}`;
    Object.assign(this.finishBar, { maximum: 100, value: finished });
    this.countdown.start(g.SeTgtCtrl.getEndTime(this.type), left => this.timeLab.text = left ? `剩余${getTimeFormat2(left)}` : '活动已结束');
  }
}
