import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../engine/ui/List.ts';
import type { Scroller } from '../../../engine/ui/Scroller.ts';
import { g } from '../../../core/g.ts';
import type { Notice } from '../../../core/mvc/event.ts';
import { EBtnSoundType } from '../../../core/utils/clickEffect.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import type { CustomImage } from '../../../ui/parts/CustomImage.ts';
import type { CustomTab } from '../../../ui/tabs/CustomTabs.ts';
import { rankTypeArrDic } from './boards.ts';
import { RANKING_BOARD_EVT, RANKING_REWARDS_TAKEN_EVT, RankType } from './RankConst.ts';
import type { Board } from './RankModel.ts';
import type { RankStand } from './RankStand.ts';
import { ownRow, type RankListItem, rowOf } from './rows.ts';
import { tabOf } from './words.ts';

/** A board: its first three stand on the summit, everybody else in the list below them. */
export class RankListUi extends ViewUiBase {
  declare tabBg: CustomImage;
  /** Where the first, the second and the third stand. */
  declare hero1: RankStand;
  declare hero2: RankStand;
  declare hero3: RankStand;
  declare listScroller: Scroller;
  declare rankList: List;
  declare ownItem: RankListItem;
  declare tabScroller: Scroller;
  declare tabList: List;
  declare rewardBtn: Group;
  declare rewardRed: Image;
  declare closeBtn: Group;
  protected readonly rows = new ArrayCollection<unknown>();
  private readonly tabs = new ArrayCollection<CustomTab & { exData: number }>();
  /** The board that shows. */
  protected rankType?: number;

  constructor() {
    super();
    this.isMainUp = true;
    this.aSkCplLit();
    this.vCtrl = g.RankCtrl;
    this.skinName = 'RankListUiSkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.currentState = 'normalRank';
    this.addLoadIcon(this.tabBg, 'hero1/wj_tab_bg.png');
    this.rankList.dataProvider = this.rows;
    this.tabList.dataProvider = this.tabs;
    this.button(this.rewardBtn, () => g.RankCtrl.showRankRewardUi(this.rankType!));
    this.button(this.closeBtn, this.onHide, EBtnSoundType.voice3);
    this.aDEvtLit(RANKING_BOARD_EVT, this.boardCame, this);
    this.aDEvtLit(RANKING_REWARDS_TAKEN_EVT, event => {
      if (event.getData().type === this.rankType) this.showBadges();
    }, this);
  }

  override onShow(): void {
    super.onShow();
    const type: number = this.exData ?? RankType.level;
    const group = rankTypeArrDic.find(one => one.includes(type)) ?? [];
    // The first one stands at the right end.
    this.tabs.source = group.filter(one => g.RankCtrl.isOpen(one)).toReversed().map(exData => ({
      ...tabOf(exData), exData, isShowRed: g.RankCtrl.getOneRankRewardRed(exData), clickCb: this.select,
    }));
    this.tabList.selectedIndex = this.tabs.source.findIndex(tab => tab.exData === type);
    this.select(type);
  }

  /** Some groups have more tabs than fit. */
  private showTab() {
    this.validateNow();
    const { tabScroller, tabList, tabs, rankType } = this;
    const tab = tabList.getRow(tabs.source.findIndex(({ exData }) => exData === rankType));
    if (tab) tabScroller.scrollH = Math.min(tab.x, Math.max(tabScroller.scrollH, tab.x + tab.width - tabScroller.width));
  }

  private readonly select = (type: number) => {
    if (type === this.rankType) return;
    this.rankType = type;
    this.showTab();
    this.showPlayers([]);
    for (const stand of this.stands) stand.show(type);
    this.ownItem.data = ownRow();
    this.showBadges();
    this.rewardBtn.visible = !!g.RankCtrl.m_curModel.getRankRewardTypeArr(type);
    this.listScroller.stopAnimation();
    this.listScroller.scrollV = 0;
    g.RankCtrl.send15001(type);
  };

  private get stands() {
    return [this.hero1, this.hero2, this.hero3];
  }

  private boardCame(event: Notice<typeof RANKING_BOARD_EVT>) {
    const board = event.getData();
    const { type, list, self_rank: rank, self_val1, desc } = board;
    if (type !== this.rankType) return;
    this.ownItem.data = { ...ownRow(type), rank, val1: self_val1.dataNum, desc };
    this.stands.forEach((stand, index) => stand.show(type, list.find(one => one.rank === index + 1)));
    this.showPlayers(list);
    this.showBadges();
  }

  /** Those who stand below the first three. */
  protected showPlayers(players: Board['list']): void {
    this.rows.source = players.filter(({ rank }) => rank > this.stands.length).map(one => rowOf(this.rankType!, one));
  }

  private showBadges() {
    this.rewardRed.visible = g.RankCtrl.getOneRankRewardRed(this.rankType!);
    for (const tab of this.tabs.source) this.tabs.itemUpdated(Object.assign(tab, { isShowRed: g.RankCtrl.getOneRankRewardRed(tab.exData) }));
  }

  override onDestroy(): void {
    for (const stand of this.stands) stand.destroy();
    this.ownItem.vRDestroy();
    disposeDataGroup(this.rankList);
    disposeDataGroup(this.tabList);
    super.onDestroy();
  }
}
