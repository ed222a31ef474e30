import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import type { Scroller } from '../../../../engine/ui/Scroller.ts';
import { g } from '../../../../core/g.ts';
import type { Notice } from '../../../../core/mvc/event.ts';
import { doScrollerHorizontalIndex, doScrollerVerticalIndex } from '../../../../core/UiUtil.ts';
import { EBtnSoundType } from '../../../../core/utils/clickEffect.ts';
import { disposeDataGroup, setComponentGray } from '../../../../core/utils/display.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import { ViewUiBase } from '../../../../core/view/ViewUiBase.ts';
import type { GuideStep } from '../../../home/guide/GuideCtrl.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';
import type { CustomTab } from '../../../../ui/tabs/CustomTabs.ts';
import {
  DAILY_DUNGEON_PAGE_EVT, dailyDungeonPage as pages, DUNGEON_STATE_EVT, dungeonPageIdArr, getDungeonType, getFunId,
} from '../DailyDungeonConst.ts';
import type { BoxRow } from '../DailyDungeonModel.ts';
import type { DungeonState } from '../states.ts';
import type { CopyNode, DailyCopyItem } from './DailyCopyItem.ts';

type Page = (typeof dungeonPageIdArr)[number];

const tabs: Record<Page, { sourceUrl: string; nameStr: string }> = {
  [pages.faBao]: { sourceUrl: 'fb_tab_fbfb', nameStr: '法宝副本' }, [pages.hero]: { sourceUrl: 'fb_tab_xsfb', nameStr: '修士副本' },
  [pages.exp]: { sourceUrl: 'fb_tab_jyfb', nameStr: '经验副本' }, [pages.coin]: { sourceUrl: 'fb_tab_lsfb', nameStr: '灵石副本' },
};
const [tabWidth, rowHeight] = [135, 380];
/** So many dungeons show at once. */
const nodesShown = 5;
/** In ms: until then the rows stand. */
const layoutTime = 2 * 1000 / 45;

/** The daily copies: of each kind the dungeons around the next one, the boxes for those that are passed, and the sweeps of the day. */
export class DailyCopyUi extends ViewUiBase {
  /** The boxes, over a bar that fills as they are reached. */
  declare barList: List;
  declare bar: DisplayObject;
  declare copyScroll: Scroller;
  declare copyList: List;
  declare lab1: Label;
  declare sdNum: Label;
  declare btn_saodang: Button;
  declare btn_tip: DisplayObject;
  declare tabBg: CustomImage;
  declare tabScroll: Scroller;
  declare tabList: List;
  declare cp2: Button;
  override hasPages = true;
  private readonly tabs = new ArrayCollection<CustomTab & { exData: Page }>();
  private readonly nodes = new ArrayCollection<CopyNode>();
  /** The page that shows, and the kind of its dungeons. */
  private crtIndex = -1;
  private dungeonType = 0;
  private scrolling = 0;

  constructor() {
    super();
    this.isMainUp = true;
    this.aSkCplLit();
    this.vCtrl = g.DailyDungeonCtrl;
    this.skinName = 'DailyCopyUiSkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addLoadIcon(this.tabBg, 'hero1/wj_tab_bg.png');
    this.tabList.dataProvider = this.tabs;
    this.copyList.dataProvider = this.nodes;
    this.bar.scaleX = 0;
    this.button(this.btn_saodang, this.sweepAll);
    this.button(this.btn_tip, () => g.TipsCtrl.showStringTips({ str: this.gLang(9100) }));
    this.button(this.cp2, this.onHide, EBtnSoundType.voice3);
    this.aDEvtLit(DAILY_DUNGEON_PAGE_EVT, event => this.openCopy(event.getData()), this);
    this.aDEvtLit(DUNGEON_STATE_EVT, this.stateCame, this);
  }

  override onShow(): void {
    super.onShow();
    this.tabs.source = dungeonPageIdArr.filter(page => g.FunOpenCtrl.check(getFunId(getDungeonType(page)), false))
      .map(page => ({ ...tabs[page], exData: page, clickCb: (chosen: Page) => this.tabClick(chosen), isShowLine: false }));
    const wanted = this.tabs.source.findIndex(one => one.exData === g.DailyDungeonCtrl.dailyDungeonPage);
    const place = wanted < 0 ? this.tabs.source.length - 1 : wanted;
    const tab = this.tabs.source[place];
    if (!tab) return;
    this.validateNow();
    doScrollerHorizontalIndex(this.tabScroll, this.tabList, place, tabWidth, 0);
    this.tabClick(tab.exData);
  }

  override onHide(): void {
    g.DailyDungeonCtrl.closeFaUi();
    super.onHide();
  }

  override onDestroy(): void {
    g.Schedule.removeTimesCall(this.scrolling);
    for (const list of [this.tabList, this.copyList, this.barList]) disposeDataGroup(list);
    super.onDestroy();
  }

  // ---- pages

  private tabClick(page: Page) {
    this.tabList.selectedIndex = this.tabs.source.findIndex(one => one.exData === page);
    if (page === this.crtIndex) return;
    this.crtIndex = g.DailyDungeonCtrl.dailyDungeonPage = page;
    g.DailyDungeonCtrl.exeAfterDailyDungeon();
  }

  private openCopy(page: number) {
    this.dungeonType = getDungeonType(page);
    const known = g.DailyDungeonCtrl.getDungeonData(this.dungeonType);
    if (known) this.showKind(known);
    g.DailyDungeonCtrl.send11004(this.dungeonType);
  }

  private stateCame(event: Notice<typeof DUNGEON_STATE_EVT>) {
    const state = event.getData();
    if (state.type === this.dungeonType) this.showKind(state);
    else this.showReds();
  }

  private showKind(state: DungeonState) {
    this.showNodes(state);
    this.showBoxes(state);
    this.showSweeps();
    this.showReds();
  }

  private showReds() {
    for (const tab of this.tabs.source) {
      const isShowRed = g.DailyDungeonCtrl.gRedSta(getDungeonType(tab.exData));
      if (tab.isShowRed === isShowRed) continue;
      tab.isShowRed = isShowRed;
      this.tabs.itemUpdated(tab);
    }
  }

  // ---- the dungeons, the highest first

  private showNodes({ type, his_list, dungeon_data_list: all }: DungeonState) {
    const { DailyDungeonCtrl: dungeons } = g;
    const passed = his_list.length;
    const first = Math.max(0, passed <= 1 ? 0 : Math.min(passed - 2, all.length - 3));
    const shared = {
      challengeId: dungeons.getChallengeId(type), saodangId: dungeons.getMopUp(type), mainFeiNum: dungeons.getMianFeiNum(type),
      purchasesLeft: dungeons.purchasesLeft(type),
    };
    this.nodes.source = all.slice(first, first + nodesShown).toReversed().map(dungeonNodeData => ({ ...shared, dungeonNodeData }));
    g.Schedule.removeTimesCall(this.scrolling);
    this.scrolling = g.Schedule.onceCall(layoutTime, this.scrollToNext, this);
  }

  private get nextPlace(): number {
    return this.nodes.source.findIndex(one => one.dungeonNodeData.dungeon_id === one.challengeId);
  }

  private scrollToNext() {
    this.scrolling = 0;
    doScrollerVerticalIndex(this.copyScroll, this.copyList, Math.max(0, this.nextPlace), rowHeight, 0);
    if (this.guideData1) this.guideProgress(this.guideData1);
  }

  // ---- the boxes

  private showBoxes({ type, maxPassDungeonId }: DungeonState) {
    const boxes = g.DailyDungeonCtrl.getFourCostAwardCfgCrtArr(type);
    this.barList.dataProvider = new ArrayCollection(boxes);
    this.bar.scaleX = filling(boxes, maxPassDungeonId);
  }

  // ---- the sweeps

  private showSweeps() {
    const { DailyDungeonCtrl: dungeons } = g;
    const free = dungeons.getMianFeiNum(this.dungeonType);
    this.lab1.text = free ? '免费扫荡次数：' : '仙玉扫荡次数：';
    this.sdNum.text = `${free || Math.max(0, dungeons.purchasesLeft(this.dungeonType))}`;
    setComponentGray(this.btn_saodang, dungeons.getAllMianFeiNum() > 0 || dungeons.getAllTotalBuyCount() > 0, true);
  }

  private sweepAll() {
    if (g.DailyDungeonCtrl.getAllMianFeiNum(true)) g.DailyDungeonCtrl.send11002(0);
    else if (g.DailyDungeonCtrl.getAllTotalBuyCount()) g.DailyDungeonCtrl.showView(ViewConst.dailyCopySDAllTips);
    else g.GlobalCtrl.showErrorMsg('暂无可扫荡的副本');
  }

  // ---- the guide

  /** The step of the daily copies points at the dungeon that comes next; until it shows, it waits. */
  override guideProgress(step: GuideStep): DisplayObject | undefined {
    if (step.targetPath !== 'btn_tz1') return super.guideProgress(step);
    this.guideData1 = step;
    if (this.scrolling || this.m_isShowTweenning || !this.isLoadOver1) return undefined;
    this.validateNow();
    const row = this.copyList.getRow(this.nextPlace) as DailyCopyItem | undefined;
    if (!row?.btn_tz1.visible) return undefined;
    this.guideData1 = undefined;
    return this.pointAt(row.btn_tz1, step);
  }
}

/** How far the bar is filled: the boxes stand at its odd eighths, and who is beyond the last one has filled it. */
export function filling(boxes: readonly Pick<BoxRow, 'id'>[], highest: number): number {
  const reached = boxes.filter(({ id }) => highest >= id).length;
  const isBeyond = highest > (boxes.at(-1)?.id ?? Infinity);
  return reached && reached * .25 - (isBeyond ? 0 : .125);
}
