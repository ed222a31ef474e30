import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import type { Scroller } from '../../../../engine/ui/Scroller.ts';
import { g } from '../../../../core/g.ts';
import type { Notice } from '../../../../core/mvc/event.ts';
import * as StringUtil from '../../../../core/text/StringUtil.ts';
import { doScrollerVerticalIndex } from '../../../../core/UiUtil.ts';
import { EBtnSoundType } from '../../../../core/utils/clickEffect.ts';
import { disposeDataGroup, setVisibleAndLayout } from '../../../../core/utils/display.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import { ViewUiBase } from '../../../../core/view/ViewUiBase.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { RANKING_SUMMARY_EVT, RankType } from '../../../contests/rankings/RankConst.ts';
import { getRewardVoList } from '../../../../ui/item/rewards.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';
import { showOnlyTab } from '../../../../ui/tabs/onlyTab.ts';
import { buyType, DUNGEON_STATE_EVT } from '../DailyDungeonConst.ts';
import type { KnownDungeon } from '../DailyDungeonModel.ts';
import type { DungeonState } from '../states.ts';
import type { Floor } from './RunningManItemUi.ts';
import { askForSweep, purchasesLeft, sweepsLeft } from './sweeps.ts';
import { FACTION_TOWERS_EVT, kindOfTower, scheduleOf, TOWER_LENDING_BADGE_EVT, TOWER_SHOWN_EVT, towerNames } from './TowerConst.ts';

const rowHeight = 380;
/** So many floors can be looked at, however high the tower is. */
const floorsShown = 5;
/** In ms: when the first guard comes. */
const firstGuard = 30;
const [sweepsText, purchasesText] = [8808, 8809];
const leaders = 3;

/**
 * A tower: the floors around the next one, sweeps of the day, rewards for floors, and who is ahead. It is a page of the entrance, or
 * shows the tower of a faction by itself.
 */
export class RunningManUi extends ViewUiBase {
  declare content: Scroller;
  declare list: List;
  declare rankGroup: DisplayObject;
  declare rankGroup1: Group;
  declare rankGroup2: Group;
  declare rankGroup3: Group;
  /** The player on the board, and who is next to him. */
  declare myRankGp: DisplayObject;
  declare nearGroup1: Group;
  declare nearGroup2: Group;
  declare nearGroup3: Group;
  declare lookLab: DisplayObject;
  /** The next reward for a floor. */
  declare itemGp: DisplayObject;
  declare awardList: List;
  declare passLab: Label;
  declare red: DisplayObject;
  /** Heroes of others can help in the factions' towers. */
  declare zhuZhenGp: DisplayObject;
  declare cp3: DisplayObject;
  declare cp4: DisplayObject;
  /** How many sweeps are left, and how many can be bought. */
  declare cp5: Label;
  declare cp6: Label;
  declare addGroup: Button;
  declare tipsBtn: DisplayObject;
  /** Only where it stands by itself. */
  declare barGroup: DisplayObject;
  declare tabBg: CustomImage;
  declare tabList: List;
  declare backBtn: Button;
  private readonly floors = new ArrayCollection<Floor>();
  private readonly tower = g.DailyDungeonCtrl.RmType;
  private isFilled = false;
  private scrolling = 0;

  constructor() {
    super();
    this.isMainUp = this.tower > 0;
    this.aSkCplLit();
    this.vCtrl = g.DailyDungeonCtrl;
    this.skinName = 'RunningManSkin';
  }

  private get kind(): number {
    return kindOfTower(this.tower);
  }

  private get board(): number {
    return this.tower ? RankType.singCamp_wei + this.tower - 1 : RankType.runningMan;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.list.dataProvider = this.floors;
    showOnlyTab(this, 'sxt_tab_ttt', towerNames[this.tower]);
    this.rankGroup.visible = !g.GameConfig.iosAudit;
    this.myRankGp.visible = false;
    this.button(this.addGroup, this.buy);
    this.button(this.lookLab, () => g.RankCtrl.showRankListUi(this.board));
    this.button(this.tipsBtn, () => g.DailyDungeonCtrl.showHelp());
    this.button(this.cp3, () => g.DailyDungeonCtrl.opEThelpSysUi());
    this.button(this.itemGp, () => g.DailyDungeonCtrl.showView(ViewConst.runningManPassAwardUi));
    this.button(this.backBtn, this.onHide, EBtnSoundType.voice3);
    this.aDEvtLit(DUNGEON_STATE_EVT, event => this.stateCame(event.getData()), this);
    this.aDEvtLit(TOWER_SHOWN_EVT, this.showHelpers, this);
    this.aDEvtLit(TOWER_LENDING_BADGE_EVT, this.showHelpers, this);
    this.aDEvtLit(FACTION_TOWERS_EVT, this.closeWithTower, this);
    g.RankCtrl.addEventListener(RANKING_SUMMARY_EVT, this.showBoard, this);
  }

  override onShow(): void {
    super.onShow();
    this.barGroup.visible = !!this.m_viewName;
    this.content.stopAnimation();
    g.RankCtrl.send15008(this.board);
  }

  override onDestroy(): void {
    g.Schedule.removeTimesCall(this.scrolling);
    g.RankCtrl.getCurlModel().removeListenersOf(this);
    for (const list of [this.list, this.awardList, this.tabList]) disposeDataGroup(list);
    super.onDestroy();
  }

  /** At midnight that of a faction may close. */
  private closeWithTower() {
    if (!this.tower || g.DailyDungeonCtrl.gOpArr().includes(this.tower)) return;
    g.GlobalCtrl.showErrorMsg(scheduleOf(this.tower));
    this.onHide();
  }

  private showHelpers() {
    setVisibleAndLayout(this.zhuZhenGp, this.tower > 0);
    this.cp4.visible = this.tower > 0 && g.DailyDungeonCtrl.getScHelpRed();
  }

  // ---- the floors

  private stateCame(state: DungeonState) {
    if (state.type !== this.kind) return;
    const { DailyDungeonCtrl } = g;
    this.cp5.text = StringUtil.format(DailyDungeonCtrl.gLang(sweepsText), sweepsLeft(state));
    this.cp6.text = StringUtil.format(DailyDungeonCtrl.gLang(purchasesText), purchasesLeft(state));
    const all = DailyDungeonCtrl.gDgnBaseTypeArr(this.kind);
    const place = all.findIndex(({ id }) => id === this.current);
    if (place < 0) return;
    this.showReward(all[place]);
    this.showFloors(all, place);
  }

  /** The next floor, or the last one. */
  private get current(): number {
    return g.DailyDungeonCtrl.gCurDgnId(this.kind) || g.DailyDungeonCtrl.gLastDgnId(this.kind);
  }

  private showFloors(all: KnownDungeon[], place: number) {
    const start = firstShown(place + 1, all.length);
    const shown = g.DailyDungeonCtrl.getDungeonDataList(this.kind, all.slice(start, start + floorsShown)).toReversed();
    // The guards come one after another, the lowest first.
    this.floors.source = shown.map((floor, row) => ({ ...floor, delay: this.isFilled ? 0 : (shown.length - row) * g.GameConfig.frameTime + firstGuard }));
    const row = shown.findIndex(({ dungeon_id }) => dungeon_id === all[place].id);
    if (this.isFilled) return this.scrollTo(row);
    this.isFilled = true;
    this.scrolling = g.Schedule.onceCall(g.GameConfig.frameTime, () => this.scrollTo(row));
  }

  private scrollTo(row: number) {
    this.validateNow();
    doScrollerVerticalIndex(this.content, this.list, row, rowHeight, 0);
  }

  // ---- rewards, and attempts

  private showReward({ id }: KnownDungeon) {
    const { DailyDungeonCtrl } = g;
    // At the top there is nothing left to pass.
    const next = DailyDungeonCtrl.gCurDgnId(this.kind) && DailyDungeonCtrl.gDgnPassNext(this.kind, id);
    this.red.visible = DailyDungeonCtrl.gRedSta2(this.kind);
    this.passLab.text = this.red.visible ? '可领取' : next ? `还差${next}关` : '已领完';
    const award = DailyDungeonCtrl.getDgnPassRewardCfgByTypeAndId(this.kind, id)?.pass_award;
    if (award) this.awardList.dataProvider = new ArrayCollection(getRewardVoList(award).map(one => [one]));
  }

  private buy() {
    const { DailyDungeonCtrl } = g;
    const row = DailyDungeonCtrl.gBaseCfg(this.current);
    const [floor] = row ? DailyDungeonCtrl.getDungeonDataList(this.kind, [row]) : [];
    const state = DailyDungeonCtrl.getDungeonData(this.kind);
    if (!floor || !state) return;
    if (!purchasesLeft(state)) return g.GlobalCtrl.showErrorMsg('当前购买次数已达本日上限');
    const pay = () => DailyDungeonCtrl.send11007(floor.dungeon_id, this.kind, buyType.nothing);
    const price = floor.cost_config?.gold;
    if (price) askForSweep(price, pay);
    else pay();
  }

  // ---- who is ahead

  private showBoard(event: Notice<typeof RANKING_SUMMARY_EVT>) {
    const { type, list, self_rank, self_val1 } = event.getData();
    if (type !== this.board) return;
    for (const [place, group] of [this.rankGroup1, this.rankGroup2, this.rankGroup3].entries()) writePlace(group, { ...list[place], rank: place + 1 });
    const near = list.slice(leaders);
    this.myRankGp.visible = near.length > 0;
    const own = { rank: self_rank, isOwn: true, val1: self_rank ? self_val1 : undefined };
    const rows = [...near, own].sort((one, other) => (one.rank || Infinity) - (other.rank || Infinity));
    for (const [place, group] of [this.nearGroup1, this.nearGroup2, this.nearGroup3].entries()) {
      group.visible = !!rows[place];
      group.y = 32 * place;
      if (rows[place]) writePlace(group, rows[place]);
    }
  }
}

type Place = Partial<Answer<15008>['list'][number]> & { isOwn?: boolean };

function writePlace(group: Group, { rank, name = '暂无', val1, isOwn }: Place) {
  const text = isOwn ? `我的排名：${rank || '未上榜'}` : `${rank}.${name}`;
  Object.assign(group.getChildByName('name')!, { text, textColor: isOwn ? 0x8ff0c4 : 0xfff3d3 });
  Object.assign(group.getChildByName('layer')!, { text: val1 ? `第${val1.dataStr}层` : '' });
}

/** The lowest floor that shows around the one at a place, from 1 on. */
export function firstShown(place: number, count: number): number {
  return Math.max(0, place + floorsShown >= count ? count - floorsShown : place - 2);
}
