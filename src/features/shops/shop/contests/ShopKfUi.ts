/*
 * Shows one contest shop at a time under a row of tabs. Showing the window selects the tab that
 * the shop model names as current, and a tap on a tab goes the same way. Each change of tab
 * destroys the old page before a new one is built inside the content group and shown. The window
 * passes its size on to the page and takes the page down with itself.
 */
import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Scroller } from '../../../../engine/ui/Scroller.ts';
import { g } from '../../../../core/g.ts';
import { kfTabType } from '../../../../core/lists/ShopConst.ts';
import { EBtnSoundType } from '../../../../core/utils/clickEffect.ts';
import { ViewUiBase } from '../../../../core/view/ViewUiBase.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';
import { ShopDzrUi, ShopKfLolUi, ShopSwd, ShopWarlordsUi } from './ContestShop.ts';

const pages = { [kfTabType.warlords]: ShopWarlordsUi, [kfTabType.kfLol]: ShopKfLolUi, [kfTabType.swd]: ShopSwd, [kfTabType.dzr]: ShopDzrUi };
type Tab = keyof typeof pages;
/**
 * Object keys are strings, so they are turned back into numbers; otherwise the comparison with the
 * chosen tab would never match.
 */
const tabs = Object.keys(pages).map(Number) as Tab[];

/** The shops of the contests between servers. */
export class ShopKfUi extends ViewUiBase {
  override hasPages = true;
  declare group: Group;
  declare contentGroup: Group;
  declare bg1: CustomImage;
  /** Below the picture it lies once more, upside down, where the window is taller. */
  declare imgBgDown: CustomImage;
  declare tabScroll: Scroller;
  declare backBtn: DisplayObject;
  private tab?: Tab;
  private page?: ViewUiBase;

  constructor() {
    super();
    this.aSkCplLit();
    this.skinName = 'ShopKfMainSkin';
    this.isMainUp = true;
    this.vCtrl = g.ShopCtrl;
    this.tabScroll.scrollBars = false;
    // Where the window has no extra height, the lower copy is left without a picture to load.
    for (const image of g.GameWorld.isEqualHeight ? [this.bg1] : [this.bg1, this.imgBgDown]) {
      this.addLoadIcon(image, 'assets/ui/welfare/fl_bg_diban.jpg', true);
    }
    for (const tab of tabs) this.button(this.buttonOf(tab), () => this.select(tab));
    this.button(this.backBtn, this.onHide, EBtnSoundType.voice3);
  }

  override onShow(): void {
    super.onShow();
    this.select(g.ShopCtrl.m_curModel.currentMain as Tab);
  }

  private buttonOf(tab: Tab): Group {
    return this.getChildByName(`tabBtn${tab}`) as Group;
  }

  /** Only the page of the chosen tab exists. */
  private select(tab: Tab) {
    // The value from the model is merely cast to a tab, so one without a page ends here and leaves
    // everything as it was. Choosing the open tab again does not rebuild its page.
    if (tab === this.tab || !pages[tab]) return;
    this.tab = tab;
    for (const one of tabs) this.buttonOf(one).getChildByName('select')!.visible = one === tab;
    this.dropPage();
    this.page = this.contentGroup.addChild(new pages[tab]());
    this.page.onShow();
  }

  private dropPage() {
    this.page?.onDestroy();
    this.page?.removeFromParent();
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    this.page?.resize(width, height);
  }

  override onDestroy(): void {
    // The page lives inside this window, so it is released before the window itself.
    this.dropPage();
    super.onDestroy();
  }
}
