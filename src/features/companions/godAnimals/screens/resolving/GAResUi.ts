import type { DisplayObject } from '../../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../../engine/display/Group.ts';
import type { Label } from '../../../../../engine/text/Label.ts';
import { removeTweens, tween } from '../../../../../engine/tween.ts';
import { ArrayCollection } from '../../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../../engine/ui/Button.ts';
import type { List } from '../../../../../engine/ui/List.ts';
import type { Scroller } from '../../../../../engine/ui/Scroller.ts';
import { g } from '../../../../../core/g.ts';
import { keyOf } from '../../breaking.ts';
import {
  BREAKING_DOWN_DONE_EVT, EUiST, EUiT, GOD_ANIMAL_BREAKABLES_EVT, GOD_ANIMAL_BREAKING_GAINS_EVT, GOD_ANIMAL_PIECES_CHOSEN_EVT,
  GOD_ANIMAL_TICKED_EVT, GOD_ANIMAL_UNTICKED_EVT,
} from '../../GAConst.ts';
import { COMMON_NUMBER_BAR_CHANGE } from '../../../../../core/lists/GlobalConst.ts';
import { EBtnSoundType } from '../../../../../core/utils/clickEffect.ts';
import { disposeDataGroup, setVisibleAndLayout } from '../../../../../core/utils/display.ts';
import { ViewUiBase } from '../../../../../core/view/ViewUiBase.ts';
import { ItemSlot } from '../../../../../ui/item/ItemSlot.ts';
import type { ComNumberBarUi } from '../../../../../ui/parts/ComNumberBarUi.ts';
import { GnrlTabItem } from '../../../../../ui/tabs/GnrlTabItem.ts';
import { HRlveRIt } from '../../../../heroes/hero/resolve/HRlveRUi.ts';
import type { BrokenReward, Candidate, PieceChange, Tapped } from '../../records.ts';
import { GAResItemRdr } from './GAResItemRdr.ts';

const [topBar, designHeight] = [118, 1280];
/** In ms, from one to the next when many are chosen at once. */
const inTurn = 100;

/** Something that comes back: it pops up. */
class ReturnedItem extends HRlveRIt {
  protected override dataChanged(): void {
    super.dataChanged();
    if (this.data) this.cell.setTween();
  }
}

/**
 * Whole artefacts, or pieces of one kind, are broken down for what they are made of. In the workshop the same is done to flying
 * swords: there it is a page, elsewhere a screen of its own.
 */
export class GAResUi extends ViewUiBase {
  declare pageGroup: Group;
  declare itemListScrol: Scroller;
  declare itemList: List;
  declare tab0: Group;
  declare tab1: Group;
  declare quickBtn: Button;
  declare decomposeBtn: Button;
  declare numberBar: ComNumberBarUi;
  declare canGetLb: Label;
  /** Asks how many pieces. */
  declare suiPianGetCon: Group;
  /** What comes out of the furnace; before it, the piece that goes in. */
  declare previewGroup: Group;
  declare chosenGroup: Group;
  declare selectItem: Group;
  declare getItemListCrol: Scroller;
  declare getItemList: List;
  declare emptyGroup: DisplayObject;
  declare emptyLabel: Label;
  declare closeBtn: Button;
  declare titleLabel: Label;
  private readonly candidates = new ArrayCollection<Candidate>();
  private readonly returned = new ArrayCollection<BrokenReward>();
  private readonly chosen: ItemSlot;
  private tabs: GnrlTabItem[] = [];
  private viewType: number = EUiST.item;
  /** What was chosen at once lights up on this, one after the other. */
  private readonly lighting = {};

  constructor() {
    super();
    this.vCtrl = g.GACtrl;
    this.skinName = 'GAResUiSk';
    this.chosen = new ItemSlot(this.selectItem, true);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.itemList.itemRenderer = GAResItemRdr;
    this.itemList.dataProvider = this.candidates;
    this.getItemList.itemRenderer = ReturnedItem;
    this.getItemList.dataProvider = this.returned;
    this.tabs = [this.tab0, this.tab1].map((part, index) => Object.assign(new GnrlTabItem(part, index), { backFun: (one: number) => this.clickTab(one) }));
    this.button(this.quickBtn, () => g.GACtrl.quickARes());
    this.button(this.decomposeBtn, () => g.GACtrl.openGResRewUi(this.viewType, this.selPieNum));
    this.button(this.closeBtn, this.onHide, EBtnSoundType.voice3);
    this.addObjEvtLit(this.numberBar, COMMON_NUMBER_BAR_CHANGE, () => this.selPieNum && g.GACtrl.gPieReward(this.selPieNum), this);
    this.aDEvtLit(GOD_ANIMAL_BREAKABLES_EVT, event => this.setData(...event.getDataArray()), this);
    this.aDEvtLit(GOD_ANIMAL_PIECES_CHOSEN_EVT, event => this.choosePieces(event.getData()), this);
    this.aDEvtLit(GOD_ANIMAL_BREAKING_GAINS_EVT, event => this.preview(event.getData()), this);
    this.aDEvtLit(BREAKING_DOWN_DONE_EVT, () => g.GACtrl.showRwd(), this);
    this.aDEvtLit(GOD_ANIMAL_TICKED_EVT, event => {
      const [entry, order = 0] = event.getDataArray();
      tween(this.lighting).wait(order * inTurn).call(this.choiceChanged, this, entry);
    }, this);
    this.aDEvtLit(GOD_ANIMAL_UNTICKED_EVT, event => this.choiceChanged(event.getData()), this);
  }

  /** The screen manager knows it by name; the workshop's page has none. */
  private get isScreen() {
    return !!this.m_viewName;
  }

  override onShow(): void {
    if (this.isScreen) {
      this.currentState = 'screen';
      this.isMainUp = true;
      this.skinLoadComplete();
    } else {
      g.GACtrl.uiType = EUiT.ui1;
    }
    super.onShow();
    // The furnace keeps to the middle of higher windows; the workshop sees to that itself.
    if (this.isScreen) this.pageGroup.top = topBar + Math.max(0, Math.ceil((this.height - designHeight) / 2));
    this.clickTab(EUiST.item, true);
  }

  override onHide(): void {
    if (this.isScreen) super.onHide();
  }

  // ---- what can be broken down

  private clickTab(view: number, isForced = false) {
    if (view === this.viewType && !isForced) return;
    this.viewType = view;
    for (const tab of this.tabs) tab.setSelect(tab.index === view);
    const isWhole = view === EUiST.item;
    setVisibleAndLayout(this.quickBtn, isWhole);
    this.canGetLb.visible = isWhole;
    setVisibleAndLayout(this.chosenGroup, !isWhole);
    g.GACtrl.cleResData();
    g.GACtrl.gResData(view);
  }

  /** Another list: nothing of it is chosen yet. */
  private setData(list: Candidate[] | undefined, uiType: number) {
    g.GACtrl.cleResData();
    removeTweens(this.lighting);
    this.setNumber(0, 0);
    this.chosen.updateData();
    this.preview([]);
    this.itemListScrol.stopAnimation();
    this.itemListScrol.scrollV = 0;
    const kind = uiType === EUiT.ui1 ? '飞剑' : '神器';
    const names = [kind, `${kind}碎片`];
    [this.tab0, this.tab1].forEach((tab, index) => (tab.getChildByName('txtLabel') as Label).text = names[index]);
    this.titleLabel.text = `${kind}分解`;
    this.canGetLb.text = `可分解${kind}：${list?.length ?? 0}`;
    this.emptyLabel.text = `没有可分解的${names[this.viewType]}`;
    this.emptyGroup.visible = !list?.length;
    this.candidates.source = list ?? [];
  }

  // ---- the choice

  private get selPieNum() {
    return this.numberBar.getCurNumber();
  }

  private setNumber(minimum: number, maximum: number) {
    this.numberBar.setMinNum(minimum);
    this.numberBar.setMaxNum(maximum);
    this.numberBar.setCurNum(maximum);
    this.suiPianGetCon.visible = maximum > 0;
  }

  private choiceChanged(entry: Tapped | Candidate) {
    const row = this.candidates.source.find(one => keyOf(one) === keyOf(entry));
    if (row) this.candidates.itemUpdated(row);
    g.GACtrl.gGAResReward();
  }

  private choosePieces({ old_id, new_id, data, base_data }: PieceChange) {
    this.chosen.updateData({ base_id: new_id }, base_data);
    if (new_id === old_id) return;
    for (const one of this.candidates.source) {
      if ('itemDt' in one || one.base_id !== old_id && one.base_id !== new_id) continue;
      one.isSelect = one.base_id === new_id;
      this.candidates.itemUpdated(one);
    }
    this.setNumber(1, data.quantity ?? 1);
  }

  private preview(rewards: BrokenReward[] | null) {
    this.getItemListCrol.stopAnimation();
    this.getItemListCrol.scrollH = 0;
    this.returned.source = rewards ?? [];
    this.previewGroup.visible = this.returned.length > 0;
  }

  override onDestroy(): void {
    removeTweens(this.lighting);
    g.GACtrl.cleResData();
    for (const tab of this.tabs) tab.destroy();
    this.chosen.destroy();
    this.numberBar.onDestroy();
    for (const list of [this.itemList, this.getItemList]) disposeDataGroup(list);
    super.onDestroy();
    g.GACtrl.showRwd();
  }
}
