import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import type { ProgressBar } from '../../../../engine/ui/ProgressBar.ts';
import { g } from '../../../../core/g.ts';
import { EBtnSoundType } from '../../../../core/utils/clickEffect.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { convertActivityTime } from '../../../../core/utils/time.ts';
import { ViewUiBase } from '../../../../core/view/ViewUiBase.ts';
import { Countdown } from '../../../../core/world/Countdown.ts';
import { GnrlTabItem } from '../../../../ui/tabs/GnrlTabItem.ts';
import {
  type BoxVo, type FigureVo, hallPage, type HallVo, mostChallenges, price, THREE_TEAMS_BADGES_EVT, THREE_TEAMS_BOXES_EVT,
  THREE_TEAMS_CHALLENGES_TODAY_EVT, THREE_TEAMS_FIGURES_EVT, THREE_TEAMS_HALL_EVT, THREE_TEAMS_SHOW_PAGE_EVT, THREE_TEAMS_STANDING_EVT,
  THREE_TEAMS_TICKETS_EVT,
} from '../DzrConst.ts';
import { DzrBoxItem } from './DzrBoxItem.ts';

const rankText = (rank: number) => rank > 0 ? `${rank}` : '未上榜';

/** The hall of the arena: three rivals, or the best three, and where the player stands. */
export class DzrSysUi extends ViewUiBase {
  declare itemGroup1: Group;
  declare itemGroup2: Group;
  declare closeBtn: Button;
  declare rulesBtn: DisplayObject;
  declare rankLb: Label;
  declare secondLb: Label;
  declare periodLb: Label;
  declare timeLb: Label;
  declare figureList: List;
  /** The page of rivals: others, tickets, and the boxes of the day. */
  declare freshBtn: Button;
  declare ticketGroup: Group;
  declare ticketLb: Label;
  declare priceLb: Label;
  declare addBtn: DisplayObject;
  declare boxGroup: Group;
  declare boxLb: Label;
  declare boxBar: ProgressBar;
  /** The page of the best three: what the player's rank brings. */
  declare seasonGroup: Group;
  declare rewardBtn: Button;
  declare rewardList: List;
  declare unrankedLb: Label;
  /** Badges: somebody to worship, new records, and these or a box that is ready. */
  declare worshipRed: DisplayObject;
  declare recordRed: DisplayObject;
  declare arenaRed: DisplayObject;
  private pageIndex: number = hallPage.arena;
  private tabs: GnrlTabItem[] = [];
  private boxes: DzrBoxItem[] = [];
  private readonly countdown = new Countdown();

  constructor() {
    super();
    this.isMainUp = true;
    this.aSkCplLit();
    this.vCtrl = g.DzrCtrl;
    this.skinName = 'DzrSysSk';
  }

  private part(name: string): Group {
    return (this as unknown as Record<string, Group>)[name];
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { DzrCtrl } = g;
    this.tabs = [this.itemGroup1, this.itemGroup2].map((part, index) => Object.assign(new GnrlTabItem(part, index), { backFun: (one: number) => this.select(one) }));
    this.boxes = [0, 1, 2].map(index => new DzrBoxItem(this.part(`item${index}`), index));
    for (const index of [0, 1, 2, 3, 4]) this.button(this.part(`btn${index}`), () => DzrCtrl.clickBtn(index));
    this.button(this.closeBtn, () => DzrCtrl.cDzrUi(), EBtnSoundType.voice3);
    this.button(this.rulesBtn, () => DzrCtrl.clickGth());
    this.button(this.freshBtn, () => DzrCtrl.sd31804());
    this.button(this.addBtn, () => DzrCtrl.cAddBtn());
    this.button(this.rewardBtn, () => DzrCtrl.opRankRw());
    this.priceLb.text = `每战${price}枚`;
    this.follow();
    this.showReds(DzrCtrl.dzrMbRed, DzrCtrl.dzrRzRed, DzrCtrl.dzrBoxRed);
  }

  private follow() {
    this.aDEvtLit(THREE_TEAMS_HALL_EVT, event => this.showHall(event.getData()), this);
    this.aDEvtLit(THREE_TEAMS_SHOW_PAGE_EVT, event => this.select(event.getData()), this);
    this.aDEvtLit(THREE_TEAMS_FIGURES_EVT, event => this.showFigures(event.getData()), this);
    this.aDEvtLit(THREE_TEAMS_BOXES_EVT, event => this.showBoxes(event.getData()), this);
    this.aDEvtLit(THREE_TEAMS_TICKETS_EVT, event => this.ticketLb.text = `${event.getData()}`, this);
    this.aDEvtLit(THREE_TEAMS_CHALLENGES_TODAY_EVT, event => this.showChallenges(event.getData()), this);
    this.aDEvtLit(THREE_TEAMS_BADGES_EVT, event => this.showReds(...event.getDataArray()), this);
    this.aDEvtLit(THREE_TEAMS_STANDING_EVT, event => this.showStanding(...event.getDataArray()), this);
  }

  // ---- pages

  private select(page: number) {
    for (const tab of this.tabs) tab.setSelect(tab.index === page);
    g.DzrCtrl.getUiDt(page);
    this.showPage(page);
  }

  private showPage(page: number) {
    this.pageIndex = page;
    this.seasonGroup.visible = page === hallPage.best;
    for (const part of [this.freshBtn, this.ticketGroup, this.boxGroup]) part.visible = page === hallPage.arena;
  }

  private showHall(hall: HallVo) {
    this.showPage(hall.index);
    this.countdown.stop();
    if (hall.index === hallPage.arena) {
      this.ticketLb.text = `${hall.lpNum}`;
      this.showChallenges(hall.tNum);
      this.showBoxes(hall.awardLs);
      this.countTo(hall);
    } else {
      this.periodLb.text = '当前排名可获得以下赛季结算奖励：';
      this.timeLb.text = '';
      this.secondLb.text = `历史最高排名：${rankText(hall.hRank)}`;
      this.rewardList.dataProvider = new ArrayCollection(hall.goodsLs);
      this.unrankedLb.visible = !hall.goodsLs.length;
    }
    this.showStanding(hall.myScore, hall.myRank);
    this.showFigures(hall.itLs);
  }

  // ---- what shows

  private countTo({ time, status }: HallVo) {
    this.periodLb.text = status === 1 ? '赛季结算倒计时：' : '距离玩法开始：';
    this.countdown.start(time, left => this.timeLb.text = left ? convertActivityTime(left) : '');
  }

  private showStanding(score: number, rank: number) {
    const isArena = this.pageIndex === hallPage.arena;
    this.rankLb.text = `${isArena ? '我的' : '当前'}排名：${rankText(rank)}`;
    if (isArena) this.secondLb.text = `我的积分：${score}`;
  }

  private showFigures(figures: FigureVo[]) {
    this.figureList.dataProvider = new ArrayCollection(figures);
  }

  private showBoxes(boxes: BoxVo[]) {
    this.boxes.forEach((cell, index) => boxes[index] && cell.setDt(boxes[index]));
  }

  private showChallenges(count: number) {
    this.boxLb.text = `每日宝箱：${count}/${mostChallenges}`;
    this.boxBar.value = Math.min(1, count / mostChallenges) * 100;
  }

  private showReds(canWorship: boolean, hasRecords: boolean, hasBoxes: boolean) {
    this.worshipRed.visible = canWorship;
    this.recordRed.visible = hasRecords;
    this.arenaRed.visible = hasRecords || hasBoxes;
  }

  override onDestroy(): void {
    this.countdown.stop();
    for (const one of [...this.tabs, ...this.boxes]) one.destroy();
    for (const list of [this.figureList, this.rewardList]) disposeDataGroup(list);
    super.onDestroy();
  }
}
