/** The garden's battle pass: its terms, and what offers their paid side. */
import type { Label } from '../../../../engine/text/Label.ts';
import { removeTweens } from '../../../../engine/tween.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { List } from '../../../../engine/ui/List.ts';
import type { Scroller } from '../../../../engine/ui/Scroller.ts';
import { g } from '../../../../core/g.ts';
import { EBtnSoundType } from '../../../../core/utils/clickEffect.ts';
import { disposeDataGroup, setComponentGray } from '../../../../core/utils/display.ts';
import { ViewUiBase } from '../../../../core/view/ViewUiBase.ts';
import { scrollToRow } from '../../../goals/passes/scrolling.ts';
import { TermSaleUi } from '../../../goals/passes/TermSaleUi.ts';
import type { CustomTab } from '../../../../ui/tabs/CustomTabs.ts';
import type { GardenPassOffer } from '../pass.ts';
import { SPIRIT_GARDEN_PASS_EVT } from '../SpiritAnimalConst.ts';
import { SpiritAnimalZlItem } from './SpiritAnimalZlItem.ts';

/** By term: its tab, and its name over the offer. */
const looks: Record<number, { tab: string; title: string } | undefined> = {
  1: { tab: 'ls_tab_hszl', title: 'ls_lb_huanshouzhanling' },
  2: { tab: 'ls_tab_hlzl', title: 'ls_lb_huanlingzhanling' },
  3: { tab: 'ls_tab_hshzl', title: 'ls_lb_huanshizhanling' },
};

/**
 * The term travels with its tab, so showTerm can go from a position in the list to a term without
 * assuming that the two numbers match.
 */
interface TermTab extends CustomTab {
  /** The term. */
  exData: number;
}

/** Rewards for the energy of the enclosures: a tab for each term that has begun. */
export class SpiritAnimalZlUi extends ViewUiBase {
  /** All but the bar below. */
  declare pageGp: Group;
  declare tabList: List;
  declare itemList: List;
  declare itemScroller: Scroller;
  declare valueLb: Label;
  declare buyBtn: Button;
  declare onekeyBtn: Button;
  declare tipsBtn: DisplayObject;
  declare closeBtn: Button;
  /**
   * One collection serves the window for its whole life: childrenCreated hands it to the list
   * once, and updateView then replaces only its source.
   */
  private readonly tabs = new ArrayCollection<TermTab>();
  /** The chosen tab, and the term whose steps the list shows. */
  private tabIndex = 0;
  /**
   * It is 0 until showTerm has first shown steps, and no real term equals 0, so the first showing
   * always scrolls. The buy and claim buttons read it too.
   */
  private term = 0;

  constructor() {
    super();
    this.aSkCplLit();
    this.vCtrl = g.SpiritAnimalCtrl;
    this.skinName = 'SpiritAnimalZlUiSkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // This adds to the top that the skin has set, so it must happen once; a second run would move
    // the page again.
    this.pageGp.top! += g.GameWorld.haireHeight;
    this.tabList.dataProvider = this.tabs;
    this.itemList.itemRenderer = SpiritAnimalZlItem;
    this.addObjEvtLit(this.tabList, 'itemTap', () => {
      // The position is kept in a field because updateView rebuilds the tabs and has to select the
      // same one again. The tabs don't change by a tap, so showTerm is enough here.
      this.tabIndex = this.tabList.selectedIndex;
      this.showTerm();
    }, this);
    // The term is read at the click, not when the button is bound, as it is still 0 at this point
    // and changes with the tabs.
    this.button(this.buyBtn, () => g.SpiritAnimalCtrl.sActiveUi(this.term));
    this.button(this.onekeyBtn, () => g.SpiritAnimalCtrl.send32025(this.term));
    this.button(this.tipsBtn, () => g.TipsCtrl.showTipsByNum(11023));
    this.button(this.closeBtn, this.onHide, EBtnSoundType.voice3);
    this.aDEvtLit(SPIRIT_GARDEN_PASS_EVT, this.updateView, this);
  }

  override onShow(): void {
    super.onShow();
    // The event brings later changes; this call draws what the controller already knows.
    this.updateView();
  }

  private updateView() {
    const { SpiritAnimalCtrl: ctrl } = g;
    // Before the pass has been told of there are no tabs, so showTerm below finds no term and
    // returns.
    if (ctrl.SC_32024) {
      this.valueLb.text = `灵气值：${ctrl.reiki_val}`;
      // Terms up to the current one get a tab: with cruTermId 2, terms 1 and 2 are there and 3 is
      // not. A term without an entry in looks gets an empty picture source.
      this.tabs.source = ctrl.getCurlModel().getSAZlTermList().filter(({ term_id }) => term_id <= ctrl.cruTermId).map(({ term_id, name }) => ({
        exData: term_id, sourceUrl: looks[term_id]?.tab ?? '', nameStr: name, isShowRed: ctrl.isShowTermRedByTermId(term_id),
      }));
      // Set after the source is replaced, so that the marked tab is the one showTerm is about to
      // read.
      this.tabList.selectedIndex = this.tabIndex;
    }
    this.showTerm();
  }

  private showTerm() {
    const { SpiritAnimalCtrl: ctrl, GlobalCtrl } = g;
    const tables = ctrl.getCurlModel();
    const term = this.tabs.source[this.tabIndex]?.exData;
    if (!term) return;
    const row = tables.getSpiritAnimalZlTermCfg(term);
    const product = row && GlobalCtrl.getCurlModel().getChargeData(row.charge_id);
    this.buyBtn.visible = !ctrl.isBuyTermById(term);
    // The price comes by way of the term's charge_id; if the term's row or the charge data is
    // lacking, the label stays as it was.
    if (product) this.buyBtn.label = `￥${product.price}`;
    // The same test lights the red mark on the tab, so the mark and the button agree.
    setComponentGray(this.onekeyBtn, ctrl.isShowTermRedByTermId(term), true);
    const steps = tables.getSAZlRewardConfigByTermId(term) ?? [];
    if (!steps.length) return;
    // The list gets a copy, which keeps the table's own array out of the collection. It is renewed
    // even for the same term, so that claimed steps are drawn afresh.
    this.itemList.dataProvider = new ArrayCollection([...steps]);
    // An update of the term already shown ends here, so a claim doesn't throw the player back from
    // where they had scrolled.
    if (term === this.term) return;
    this.term = term;
    // Looks for the first step that is out of reach or has a reward to claim. With steps at 100,
    // 200 and 300 and a value of 250, that is index 2 if the first two are done, but index 1 if
    // the second still has something to claim.
    const next = steps.findIndex(({ id, num }) =>
      num > ctrl.reiki_val || ctrl.isCanNormalIdRewardByTermId(term, id) || ctrl.isCanAdvancedIdRewardByTermId(term, id));
    // When nothing is left, findIndex gives -1, which becomes 0, the top of the list.
    scrollToRow(this.itemScroller, Math.max(0, next), steps.length);
  }

  override onDestroy(): void {
    // Stops any tween on the scroller first, so that none goes on moving it once the window is
    // gone.
    removeTweens(this.itemScroller);
    for (const list of [this.itemList, this.tabList]) disposeDataGroup(list);
    super.onDestroy();
  }
}

/** Offers the paid side of a term. */
export class SpiritAnimalAdvZlUi extends TermSaleUi {
  /**
   * Narrows the type of what the window was opened with; its id is the term, used both for the
   * title and for the purchase.
   */
  declare exData: GardenPassOffer;

  constructor() {
    super('SpiritAnimalAdvZlUiSkin', g.SpiritAnimalCtrl);
  }

  protected buy(): void {
    g.SpiritAnimalCtrl.buyAdvZl(this.exData.id);
  }

  override onShow(): void {
    super.onShow();
    // The default covers only undefined; gradeGoods is passed on as it comes.
    const { id, bgName, normalGoods = [], gradeGoods, money } = this.exData;
    this.titleImg.source = looks[id]?.title ?? '';
    this.addLoadIcon(this.cp2, bgName);
    this.showSale(money, normalGoods, gradeGoods);
  }
}
