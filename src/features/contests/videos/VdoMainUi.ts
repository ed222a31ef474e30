import { g } from '../../../core/g.ts';
import { disposeDataGroup, isWithin } from '../../../core/utils/display.ts';
import { PageBase } from '../../../core/view/PageBase.ts';
import { SystemBaseWin } from '../../../core/view/SystemBaseWin.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import type { Scroller } from '../../../engine/ui/Scroller.ts';
import { Landscape } from '../../../ui/parts/Landscape.ts';
import { UiTabRenderer15 } from '../../../ui/tabs/UiTabRenderers.ts';
import { SGC0, SGC1, VIDEO_LIKES_TODAY_EVT, VIDEO_LIST_EVT, VIDEO_PAGE_CHOSEN_EVT, VIDEO_PAGE_LISTS_EVT } from './VdoConst.ts';
import type { ListRow } from './VdoModel.ts';
import { VideoRows } from './VideoRows.ts';

/** The frame's size, and how far it stands above the middle. */
const [width, height, raised] = [660, 932, 70];

/** All contests lie in this country. */
const ground = {
  picture: 'assets/ui/douXianTai/dfcBg.jpg', above: 'assets/ui/douXianTai/dfcBgUp.jpg', below: 'assets/ui/douXianTai/dfcBgDown.jpg',
};

/** The hall of recorded battles, a page for each kind. */
export class VdoMainUi extends SystemBaseWin {
  private footer?: VdoMainBtm;

  constructor() {
    super();
    this.vCtrl = g.VdoCtrl;
    this.setSize(width, height);
    this.setMidH(-raised);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.setTitle('录像馆');
    // Above what darkens the game.
    this.addChildAt(Object.assign(new Landscape(), ground), 1);
    this.tabList.itemRenderer = VdoTab;
    this.footer = this.contentGroup.addChild(new VdoMainBtm());
    this.addTabGroup([...SGC0], SGC0.map(() => VdoChildUi));
  }

  override onDestroy(): void {
    this.footer?.onDestroy();
    super.onDestroy();
  }
}

/** Narrow enough for all to stand side by side. */
class VdoTab extends UiTabRenderer15 {
  constructor() {
    super();
    this.width = this.tabBtn.width = 92;
  }

  protected override dataChanged(): void {
    super.dataChanged();
    Object.assign(this.tabBtn.labelDisplay!, { size: 20 });
  }
}

/** Leads from the hall to the player's own battles, and to those that he keeps. */
class VdoMainBtm extends PageBase {
  declare cp0: Button;
  declare cp1: Button;

  constructor() {
    super();
    this.skinName = 'VdoMainBtmSk';
    Object.assign(this, { horizontalCenter: 0, verticalCenter: (height + this.height) / 2 - raised });
    this.button(this.cp0, () => g.VdoCtrl.showRecordUi());
    this.button(this.cp1, () => g.VdoCtrl.showCollectUi());
  }
}

/** In the drop-down each list takes so much room, besides its rim. */
const [heightOfList, rim] = [40, 20];

/** A page of the hall: one of its lists, and a menu of them all. */
export class VdoChildUi extends PageBase {
  /** Opens the menu. */
  declare cp0: Group;
  /** The likes that the player has left, and what the list is called. */
  declare cp2: Label;
  declare cp3: Label;
  declare cp4: Scroller;
  declare cp5: List;
  /** The menu. */
  declare cp6: Group;
  declare cp7: Scroller;
  declare cp8: List;
  declare emptyLabel: DisplayObject;
  private readonly rows: VideoRows;
  private readonly lists = new ArrayCollection<ListRow>();
  private page = 0;

  constructor() {
    super();
    this.aSkCplLit();
    this.vCtrl = g.VdoCtrl;
    this.skinName = 'VdoChildUiSk';
    this.rows = new VideoRows(this.cp4, this.cp5, this.emptyLabel);
    this.cp7.scrollBars = false;
    this.cp8.dataProvider = this.lists;
    this.addVTapLit(this, event => this.tapped(event.target as DisplayObject));
  }

  override onShow(): void {
    super.onShow();
    this.aDEvtLit(VIDEO_PAGE_CHOSEN_EVT, event => this.begin(event.getData()), this);
    this.aDEvtLit(VIDEO_PAGE_LISTS_EVT, event => this.showLists(event.getData()), this);
    this.aDEvtLit(VIDEO_LIST_EVT, event => {
      const [list, type] = event.getDataArray();
      if (type - 1 !== this.page) return;
      this.cp3.text = list.lbSort;
      this.rows.show(list);
    }, this);
    this.aDEvtLit(VIDEO_LIKES_TODAY_EVT, event => this.cp2.text = `点赞数:${event.getData()}/${SGC1}`, this);
  }

  /** Only the page that shows hears of lists. */
  override onHide(): void {
    this.removeAllDataListener();
  }

  override onDestroy(): void {
    disposeDataGroup(this.cp5);
    disposeDataGroup(this.cp8);
    super.onDestroy();
  }

  private begin(page: number) {
    this.page = page;
    this.rows.clear();
    this.cp6.visible = false;
  }

  private showLists(lists: ListRow[]) {
    this.cp6.height = lists.length * heightOfList + rim;
    this.lists.source = lists;
  }

  /** Any tap closes the menu, also one on a list in it, after that has been asked for. */
  private tapped(target: DisplayObject) {
    this.cp6.visible = !this.cp6.visible && isWithin(target, this.cp0);
    if (this.cp6.visible) g.VdoCtrl.showSortLs(this.page);
  }
}

/** A list in the menu. */
export class VdoSortRndr extends VRdBase<ListRow> {
  declare cp0: Label;

  constructor() {
    super();
    this.skinName = 'VdoSortRndrSk';
    this.button(this, () => g.VdoCtrl.send14040(this.data.id));
  }

  protected override dataChanged(): void {
    this.cp0.text = this.data.ft_txt;
  }
}
