/*
 * Draws one floor of the maze and turns taps on its cells into calls to the controller. A floor
 * event runs through upMap, which refreshes the cells, then the party, the fog and the scroll
 * position. When cells close, upBarrier lets them crumble and blocks the map until a timer hands
 * control back to the controller. The cell components are kept from floor to floor, while
 * shownFloor and preIdx tell a new floor from a change on the same one.
 */
import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { removeTweens, tween } from '../../../../engine/tween.ts';
import type { List } from '../../../../engine/ui/List.ts';
import type { Scroller } from '../../../../engine/ui/Scroller.ts';
import { g } from '../../../../core/g.ts';
import type { Notice } from '../../../../core/mvc/event.ts';
import { EBtnSoundType } from '../../../../core/utils/clickEffect.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { numberToChinese } from '../../../../core/utils/numbers.ts';
import { timeLeft } from '../../../../core/utils/time.ts';
import { ViewUiBase } from '../../../../core/view/ViewUiBase.ts';
import { BonesAni } from '../../../../res/BonesAni.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';
import type { Landscape } from '../../../../ui/parts/Landscape.ts';
import { playThrough } from '../../../../ui/parts/loopEffect.ts';
import { showOnlyTab } from '../../../../ui/tabs/onlyTab.ts';
import {
  lastFloor, MAZE_CELLS_CLOSED_EVT, MAZE_FLOOR_EVT, MAZE_PASS_BADGE_EVT, MAZE_PASS_CHANGED_EVT, type MzFloorVo,
} from '../MzConst.ts';
import { MzCell } from './MzCell.ts';
import { cellSize, mapHeight, spotOf } from './spots.ts';

const [vanishing, appearing] = [1000299, 1000300];
/** In ms: until the party is gone, until it comes, and until a chosen cell opens. */
const times = { gone: 530, come: 133, choice: 833, fog: 600 };
/** The two who walk ahead, and where they stand. */
const party = [{ hero: 304020, x: -32, y: 8 }, { hero: 304010, x: 34, y: 8 }];
const partyScale = .85;
/** How far the player sees into the fog, in cells; and the fog on the last rows. */
const [seen, belowSeen, usualFog, lastFog] = [5, 150, 560, 100];
const [wideStrip, narrowStrip] = [384, 304];

/** A floor of the maze: cells over the clouds, and the way that the party takes. */
export class MzUi extends ViewUiBase {
  declare landscape: Landscape;
  declare mapScroller: Scroller;
  declare cellGp: Group;
  declare partyGp: Group;
  declare flashGp: Group;
  declare fogImg: Image;
  declare titleLab: Label;
  declare timeLab: Label;
  declare helpBtn: DisplayObject;
  /** The pass: its paid side, and its rewards. */
  declare chargeGp: Group;
  declare advGp: Group;
  declare stripImg: Image;
  declare advImg: Image;
  declare stateLab: Label;
  declare advLab: Label;
  declare zlGp: DisplayObject;
  declare zlRed: DisplayObject;
  declare shopBtn: DisplayObject;
  declare cstlBtn: DisplayObject;
  declare heroesBtn: DisplayObject;
  declare relicsBtn: DisplayObject;
  declare tabBg: CustomImage;
  declare tabList: List;
  declare closeBtn: DisplayObject;
  private baseDt?: MzFloorVo;
  private cells: MzCell[] = [];
  /** Of the floor that is shown, and the party's place there. */
  private shownFloor = '';
  /**
   * Negative until the party has been placed on the shown floor; moveParty then sets it down
   * without effects.
   */
  private preIdx = -1;
  private ticker = 0;
  /**
   * Handle of the wait that upBarrier starts; 0 means that none is pending.
   */
  private opening = 0;

  constructor() {
    super();
    this.isMainUp = true;
    this.aSkCplLit();
    this.vCtrl = g.MzCtrl;
    this.skinName = 'MzUiSk';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { MzCtrl } = g;
    showOnlyTab(this, 'mz_tab_mz', '迷阵');
    this.chargeGp.visible = !g.GameConfig.isShieldCharge;
    for (const { hero, x, y } of party) {
      g.GlobalCtrl.getHBonesAni(this.partyGp.addChild(Object.assign(new BonesAni(), { x, y })), hero, 5, 0, 0, undefined, partyScale);
    }
    this.button(this.helpBtn, () => g.TipsCtrl.showTipsByNum(7712));
    this.button(this.advGp, this.offerPass);
    this.button(this.zlGp, () => MzCtrl.opZlUi());
    this.button(this.shopBtn, () => MzCtrl.opShop());
    this.button(this.cstlBtn, () => MzCtrl.opCstl());
    this.button(this.heroesBtn, () => MzCtrl.opHBag());
    this.button(this.relicsBtn, () => MzCtrl.opRmBag());
    this.button(this.closeBtn, () => MzCtrl.clsMz(), EBtnSoundType.voice3);
    this.addObjEvtLit(this.mapScroller, 'scroll', this.rest, this);
    this.aDEvtLit(MAZE_FLOOR_EVT, this.upMap, this);
    this.aDEvtLit(MAZE_CELLS_CLOSED_EVT, this.upBarrier, this);
    this.aDEvtLit(MAZE_PASS_CHANGED_EVT, event => this.upZLEntry(event.getData()), this);
    this.aDEvtLit(MAZE_PASS_BADGE_EVT, event => this.zlRed.visible = event.getData(), this);
    this.ticker = g.Schedule.timesCall(1000, 0, this.tick, this);
  }

  private tick() {
    // Before the first floor arrives the end counts as 0, so nothing is written; once the time is
    // up the last text stays.
    const left = (this.baseDt?.eTime ?? 0) - g.NetMgr.getTime();
    if (left > 0) this.timeLab.text = timeLeft(left);
  }

  override onDestroy(): void {
    g.Schedule.removeTimesCall(this.ticker);
    // What was chosen doesn't open over another screen.
    if (this.opening) g.MzCtrl.sIsFstF(false);
    g.Schedule.removeTimesCall(this.opening);
    for (const one of [this.partyGp, this.fogImg, this.mapScroller]) removeTweens(one);
    for (const cell of this.cells) cell.destroy();
    for (const one of this.partyGp.children) (one as BonesAni).destroy();
    disposeDataGroup(this.tabList);
    super.onDestroy();
  }

  // ---- the map

  private upMap(event: Notice<typeof MAZE_FLOOR_EVT>) {
    const [cells, floor, events, isScrolling] = event.getDataArray();
    if (!cells.length) return;
    this.baseDt = floor;
    this.showFloor(floor);
    const player = spotOf(floor.index, cells.length);
    for (const [place, cell] of cells.entries()) {
      const spot = spotOf(place + 1, cells.length);
      // Places count from 1, the array from 0. A cell is built the first time its place appears,
      // with the spot of that moment; later events just call show on it.
      const shown = this.cells[place] ??= this.addCell(new MzCell(spot), place + 1);
      // The last argument is the distance in rows from the player: 0 beside him, positive ahead,
      // negative behind.
      shown.show(cell, events[cell.idx], floor, spot.row - player.row);
    }
    // Has to follow showFloor, which resets preIdx on a new floor.
    const hasMoved = this.moveParty(floor.index, cells.length);
    this.liftFog(floor.index, cells.length);
    if (isScrolling) this.lookAt(player.y);
    else if (hasMoved) this.lookAt(player.y, times.fog);
    // Cells that were just added need their visibility even if the map hasn't scrolled.
    this.rest();
  }

  /** Lower rows stand before those above them. */
  private addCell(cell: MzCell, place: number): MzCell {
    // upMap adds places from the foot upwards, so index 0 puts a new cell behind those below it.
    this.cellGp.addChildAt(cell, 0);
    this.addVTapLit(cell, () => this.clkMap(place));
    return cell;
  }

  private showFloor({ layer, isDif }: MzFloorVo) {
    this.titleLab.text = `迷阵 第${numberToChinese(layer)}层`;
    this.tick();
    // Both parts count: the same layer in its harder form, "2 true" after "2 false", is a new
    // floor with another background.
    const floor = `${layer} ${isDif}`;
    if (floor === this.shownFloor) return;
    this.shownFloor = floor;
    this.preIdx = -1;
    const path = `assets/ui/maze/vavuBg${isDif ? 2 : 1}`;
    Object.assign(this.landscape, { picture: `${path}.jpg`, above: `${path}Up.jpg`, below: `${path}Down.jpg` });
  }

  /** Brings a cell right below the middle of the screen, at once or within a time: the way ahead counts more than the way back. */
  private lookAt(y: number, time = 0) {
    this.validateNow();
    const { height } = this.mapScroller;
    // With a height of 1280, y 2000 gives 1360, while y 2523 gives 1883 and is cut to 1685, the
    // lowest position. The outer limit keeps 0 where the view is taller than the map.
    const scrollV = Math.max(0, Math.min(y - height / 2, mapHeight - height));
    // An animation or tween still running would overwrite the new position.
    this.mapScroller.stopAnimation();
    removeTweens(this.mapScroller);
    if (time) tween(this.mapScroller).to({ scrollV }, time);
    else this.mapScroller.scrollV = scrollV;
  }

  /** Figures that nobody sees don't move. */
  private rest() {
    const { scrollV, height } = this.mapScroller;
    // One cell height is added at both ends: at scrollV 1360 and height 1280, cells with y between
    // 1118 and 2882 stay visible.
    for (const cell of this.cells) cell.visible = cell.y + cellSize.height > scrollV && cell.y - cellSize.height < scrollV + height;
  }

  private clkMap(place: number) {
    // Taps on a hidden guard do nothing, and neither do taps on the last floor once its chest has
    // been taken.
    if (!this.cells[place - 1]?.isHiddenGuard && !(this.baseDt?.layer === lastFloor && this.baseDt.isAwrd)) g.MzCtrl.dealEvt(place);
  }

  /** Cells have closed: what was chosen opens when they are gone. */
  private upBarrier(event: Notice<typeof MAZE_CELLS_CLOSED_EVT>) {
    const [closed] = event.getDataArray();
    // These places count from 0, as sMapDtLs stores them in pos, unlike the ones that clkMap gets.
    for (const place of closed) this.cells[place]?.crumble(!!this.baseDt?.isDif);
    // No second cell can be tapped while the first choice is pending.
    this.cellGp.touchChildren = false;
    g.MzCtrl.sIsFstF(true);
    g.Schedule.removeTimesCall(this.opening);
    this.opening = g.Schedule.onceCall(times.choice, () => {
      // Cleared first, so that onDestroy doesn't take the wait for pending if the next call closes
      // this view.
      this.opening = 0;
      this.cellGp.touchChildren = true;
      g.MzCtrl.delayMvIdx();
    });
  }

  // ---- the party, and the fog

  /** Answers whether it goes somewhere else. */
  private moveParty(place: number, count: number): boolean {
    if (place === this.preIdx) return false;
    const isFirst = this.preIdx < 0;
    // The x of partyGp includes the offset of cellGp, but flash is given positions without it.
    // Read before the party is moved.
    const old = { x: this.partyGp.x - this.cellGp.x, y: this.partyGp.y };
    this.preIdx = place;
    const spot = spotOf(place, count);
    const there = { x: spot.x + cellSize.width / 2, y: spot.y + 124 };
    const stand = { x: this.cellGp.x + there.x, y: there.y, visible: true };
    // A move that is still under way must not set the party down at its former target.
    removeTweens(this.partyGp);
    if (isFirst) {
      Object.assign(this.partyGp, stand);
      return false;
    }
    this.partyGp.visible = false;
    this.flash(vanishing, old);
    // The arrival effect starts after 530 ms, and the party stands there after 663 ms.
    tween(this.partyGp).wait(times.gone).call(() => this.flash(appearing, there)).wait(times.come).set(stand);
    return true;
  }

  private flash(id: number, { x, y }: { x: number; y: number }) {
    const effect = this.flashGp.addChild(Object.assign(g.GlobalCtrl.getComAni(id), { x, y: y - 50 }));
    playThrough(effect, id, () => effect.destroy());
  }

  private liftFog(place: number, count: number) {
    const { row } = spotOf(place, count);
    // From place 1 the fifth cell ahead is place 6 in row 3, with its top at 2179, so the height
    // becomes 2329. The check against count keeps spotOf within the list.
    const height = row >= 11 ? lastFog : place + seen <= count ? spotOf(place + seen, count).y + belowSeen : usualFog;
    removeTweens(this.fogImg);
    tween(this.fogImg).to({ height }, times.fog);
  }

  // ---- the pass

  private offerPass() {
    if (this.baseDt?.isTopZl) g.ViewMgr.showTips('已购买战令');
    else if (this.baseDt) g.MzCtrl.sActiveUi();
  }

  private upZLEntry(floor?: MzFloorVo) {
    // Without a floor the flags are false, which hides both entries.
    const { isOpZl = false, isTopZl = false, isZLR = false } = floor ?? {};
    this.advGp.visible = this.zlGp.visible = isOpZl;
    this.zlRed.visible = isZLR;
    Object.assign(this.stateLab, isTopZl ? { text: '已激活', style: 'ysEctActiveStyle' } : { text: '未激活', style: 'ysEctunActivatedStyle1' });
    Object.assign(this.advLab, { text: this.gLang(isTopZl ? 7736 : 7735), style: isTopZl ? 'ysEctActiveStyle' : 'ysEctunActivatedStyle2' });
    this.stripImg.width = isTopZl ? narrowStrip : wideStrip;
  }
}
