import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import { g } from '../../../../core/g.ts';
import * as BackpackConst from '../../../../core/lists/BackpackConst.ts';
import { FunOpenType } from '../../../../core/role/FunOpenConst.ts';
import { type TabVo, TabViewBase } from '../../../../core/view/TabViewBase.ts';
import type { GuideStep } from '../../../home/guide/GuideCtrl.ts';
import { RedType } from '../../../../ui/red/RedType.ts';
import { BackpackUi } from './BackpackUi.ts';

const { EItemType: pages, bagChanged, BAG_BADGES_EVT } = BackpackConst;

const tabOf = (page: BackpackConst.BagPage, label: string, resName: string, funOpenType?: number): TabVo =>
  ({ idx: page, label, resName, funOpenType, clz: BackpackUi, clzCtorParam: page });

/** From the right. */
const tabs = [
  tabOf(pages.item, '道具', 'beibao_tab_dj'),
  tabOf(pages.debris, '碎片', 'beibao_tab_sp'),
  tabOf(pages.equip, '装备', 'fb_tab_zbfb01'),
  tabOf(pages.fabao, '藏宝阁', 'wj_tab_fb', FunOpenType.FA_BAO),
  tabOf(pages.ys, '禁制', 'jzxt_tab_jz01', FunOpenType.JIN_ZHI),
  tabOf(pages.hrs, '飞剑', 'xsfj_tab_fj', FunOpenType.FEI_JIAN),
];

/** The marks that light a tab. */
const marks: [page: number, ...marks: string[]][] = [
  [pages.item, BackpackConst.BAGREDPAGE_SGC], [pages.debris, BackpackConst.BAGREDSP_SGC], [pages.equip, BackpackConst.BAGREDEQUIP_SGC],
  [pages.hrs, BackpackConst.SWORD_PIECES_RED, BackpackConst.SWORDS_RED],
];

/** Changes come in bursts: the page is drawn anew so many ms after the last. */
const pause = 100;

/** All that the player carries, page by page. */
export class BagSysUi extends TabViewBase {
  private waiting = 0;

  constructor() {
    super();
    this.isMainUp = true;
    this.vCtrl = g.BackpackCtrl;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aDEvtLit(bagChanged, this.refreshSoon, this);
    this.aDEvtLit(BAG_BADGES_EVT, this.showMarks, this);
  }

  /** Each opening begins with the items. */
  override onShow(): void {
    super.onShow();
    if (!g.RoleCtrl.getRoleInfo()) return;
    this.initTabList(tabs);
    this.setSelectIdx(pages.item, true);
    this.bindTabRedType(pages.fabao, RedType.ZzTab_MagicWeaponMainUi);
    this.showMarks();
  }

  override onHide(): void {
    g.BackpackCtrl.closeFaUi();
  }

  override onDestroy(): void {
    g.Schedule.removeTimesCall(this.waiting);
    super.onDestroy();
  }

  private refreshSoon() {
    g.Schedule.removeTimesCall(this.waiting);
    this.waiting = g.Schedule.onceCall(pause, this.refresh, this);
  }

  private refresh() {
    (this.currView as BackpackUi | undefined)?.updateGoods();
  }

  private showMarks() {
    for (const [page, ...names] of marks) this.setRed(page, names.some(name => g.RedCtrl.getRedDotIsShow(name)));
    this.refresh();
  }

  // ---- the guide

  override onTabChanged(): void {
    if (this.guideData1) this.guideProgress(this.guideData1);
  }

  /** Points at the tab of pieces, at the first of them, or at the first item that has a mark; until that is there, the step waits. */
  override guideProgress(step: GuideStep): DisplayObject | undefined {
    this.guideData1 = step;
    const target = step.targetPath === 'tabBtn' ? this.tabBtnDict.get(pages.debris)
      : step.targetPath === 'marked' ? this.markedItem : this.firstPieces(step);
    if (!target) return undefined;
    this.guideData1 = undefined;
    return this.pointAt(target, step);
  }

  private get markedItem(): DisplayObject | undefined {
    this.validateNow();
    const index = g.BackpackCtrl.getGoodsByType(pages.item).findIndex(({ id }) => g.RedCtrl.getRedDotIsShow(BackpackConst.BAGREDIT_SGC + id));
    return (this.getViewByIdx(pages.item) as BackpackUi | undefined)?.grid.getRow(index);
  }

  private firstPieces(step: GuideStep): DisplayObject | undefined {
    this.validateNow();
    const row = (this.getViewByIdx(pages.debris) as BackpackUi | undefined)?.grid.getRow(0);
    return row && g.GuideCtrl.getTarget(step, row, true);
  }
}
