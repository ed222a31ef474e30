import type { DisplayObject } from '../../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../../engine/display/Group.ts';
import type { Label } from '../../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../../engine/ui/Button.ts';
import type { List } from '../../../../../engine/ui/List.ts';
import { g } from '../../../../../core/g.ts';
import { GOD_ANIMAL_SHOW_PAGE_EVT, GOD_ANIMAL_SHOWN_EVT } from '../../GAConst.ts';
import { EBtnSoundType } from '../../../../../core/utils/clickEffect.ts';
import { disposeDataGroup } from '../../../../../core/utils/display.ts';
import { filling, Pages } from '../../../../../core/view/Pages.ts';
import { ViewUiBase } from '../../../../../core/view/ViewUiBase.ts';
import { getItemLbStyle } from '../../../../../ui/item/PropsConst.ts';
import { type UiTab, UiTabRenderer10 } from '../../../../../ui/tabs/UiTabRenderers.ts';
import type { MainVo } from '../../records.ts';
import { Artefact } from '../Artefact.ts';
import { lightStars } from '../stars.ts';
import { GACulUi } from './GACulUi.ts';
import { GAStUp } from './GAStUp.ts';

/** In the order of the tabs. */
const pages = { levUp: GACulUi, starUp: GAStUp };
type PageKey = keyof typeof pages;
const keys = Object.keys(pages) as PageKey[];

class GATab extends UiTabRenderer10 {
  constructor() {
    super('GATabSk');
  }
}

/** One artefact, with pages on which its level and its stars rise. One that the player doesn't have yet shows as it will be at first. */
export class GAMain extends ViewUiBase {
  declare modelGroup: Group;
  declare nameLabel: Label;
  declare levLabel: Label;
  declare posLabel: Label;
  declare starGroup: Group;
  declare yszImg: DisplayObject;
  declare leftBtn: DisplayObject;
  declare rightBtn: DisplayObject;
  /** Another one takes its place; it leaves; it is reborn. */
  declare ghBtn: DisplayObject;
  declare ghRedImg: DisplayObject;
  declare xxBtn: DisplayObject;
  declare csBtn: DisplayObject;
  declare backBtn: Button;
  declare tabList: List;
  declare panelGroup: Group;
  private readonly pages = new Pages<PageKey>(() => this.panelGroup, key => filling(new pages[key]()));
  private readonly tabs = new ArrayCollection<UiTab>();
  private readonly artefact: Artefact;
  private shown?: MainVo;
  private pageKey?: PageKey;

  constructor() {
    super();
    this.aSkCplLit();
    this.isMainUp = true;
    this.vCtrl = g.GACtrl;
    this.skinName = 'GAMainSk';
    this.artefact = new Artefact(this.modelGroup);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { GACtrl: ctrl } = g;
    this.tabList.itemRenderer = GATab;
    this.tabs.source = ['bb_art_1py', 'bb_art_3sx'].map((tabName, index) => (
      { tabName, tabKey: keys[index], isSelect: false, isVisible: true, isRedVisible: false, clickCb: (key: PageKey) => this.select(key) }));
    this.tabList.dataProvider = this.tabs;
    this.button(this.backBtn, () => ctrl.closeMainUi(), EBtnSoundType.voice3);
    this.button(this.leftBtn, () => this.shown && ctrl.clickLeft());
    this.button(this.rightBtn, () => this.shown && ctrl.clickRight());
    this.button(this.ghBtn, () => this.shown && ctrl.openLsUi(1, this.shown.pos));
    this.button(this.xxBtn, () => this.shown && ctrl.send31309(this.shown.id));
    this.button(this.csBtn, this.askRebirth);
    this.aDEvtLit(GOD_ANIMAL_SHOWN_EVT, event => this.show(event.getData()), this);
    this.aDEvtLit(GOD_ANIMAL_SHOW_PAGE_EVT, event => this.select(keys[event.getData() - 1]), this);
  }

  private askRebirth() {
    if (this.shown?.isSz) g.ViewMgr.showTips('已上阵的神器无法进行重生');
    else if (this.shown) g.GACtrl.openResetUi(this.shown.id);
  }

  private show(one: MainVo) {
    this.shown = one;
    lightStars(this.starGroup, one.star);
    this.levLabel.text = `${one.lev}级`;
    this.posLabel.text = one.pos ? `${one.pos}位` : '';
    Object.assign(this.nameLabel, { text: one.name, style: getItemLbStyle(one.color) });
    this.artefact.show(one.bId);
    const parts: [DisplayObject, boolean][] = [
      [this.leftBtn, one.showLeft], [this.rightBtn, one.showRight], [this.yszImg, one.isSz], [this.ghBtn, one.showGhBtn],
      [this.ghRedImg, one.showGhBtn && one.gh_red], [this.xxBtn, one.showXxBtn], [this.csBtn, one.showCsBtn], [this.starGroup, one.showStar],
    ];
    for (const [part, isShown] of parts) part.visible = isShown;
    const [levels, stars] = this.tabs.source;
    levels.isRedVisible = one.sjRed;
    Object.assign(stars, { isVisible: one.showSxTab, isRedVisible: one.sxRed });
    this.tabs.refresh();
    if (this.pageKey === 'starUp' && !one.showSxTab) this.select('levUp');
  }

  /** At the top star only levels are left to rise. */
  private select(wanted: PageKey) {
    const key = this.shown?.showSxTab ? wanted : 'levUp';
    for (const tab of this.tabs.source) tab.isSelect = tab.tabKey === key;
    this.tabs.refresh();
    this.pages.select(key);
    if (!this.shown) return;
    this.pageKey = key;
    const { id, bId } = this.shown;
    if (key === 'starUp') g.GACtrl.getStUpDt(id);
    else if (id) g.GACtrl.getCulDt(id);
    else g.GACtrl.getCulDtByBId(bId);
  }

  override onDestroy(): void {
    this.artefact.clear();
    this.pages.destroy();
    disposeDataGroup(this.tabList);
    super.onDestroy();
  }
}
