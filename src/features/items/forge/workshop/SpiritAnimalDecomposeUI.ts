import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import type { Scroller } from '../../../../engine/ui/Scroller.ts';
import { g } from '../../../../core/g.ts';
import { storageTypeGroup } from '../../../../core/lists/BackpackConst.ts';
import { BREAKING_DOWN_DONE_EVT } from '../../../../core/lists/GAConst.ts';
import { COMMON_NUMBER_BAR_CHANGE } from '../../../../core/lists/GlobalConst.ts';
import { ERecruitIndex } from '../../../../core/lists/RecruitConst.ts';
import { color, link, setHtml } from '../../../../core/text/HtmlUtil.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { openFeature } from '../../../../core/view/openFeature.ts';
import { PageBase } from '../../../../core/view/PageBase.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { GoodsRndr } from '../../../../ui/item/GoodsRndr.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import type { ComNumberBarUi } from '../../../../ui/parts/ComNumberBarUi.ts';

/** Pieces of an animal that the player has already, and how many. */
interface SpiritAnimalDecomposeItemVo {
  suiPianBaseId: number;
  hasNum: number;
}

/** Pieces of spirit animals become iron, by which others can be had. */
export class SpiritAnimalDecomposeUI extends PageBase {
  declare decomposeList: List;
  declare decomposeScroller: Scroller;
  declare itemList: List;
  declare itemGroup: Group;
  declare pageBar: ComNumberBarUi;
  declare tipsGroup: Group;
  declare emptyGroup: Group;
  declare emptyLabel: Label;
  declare resolveBtn: Button;
  /** The pieces that are chosen; 0 without any. */
  private ctrSuiPianBaseId = 0;
  private readonly pieces = new ArrayCollection<SpiritAnimalDecomposeItemVo>();
  private readonly returned = new ArrayCollection<{ base_id: number; quantity: number }>();

  constructor() {
    super();
    this.vCtrl = g.SpiritAnimalCtrl;
    this.skinName = 'SpiritAnimalDecomposeUISkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.decomposeList.itemRenderer = SpiritAnimalDecomposeItem;
    this.decomposeList.dataProvider = this.pieces;
    this.itemList.itemRenderer = GoodsRndr;
    this.itemList.dataProvider = this.returned;
    setHtml(this.emptyLabel, `当前没有可回收的灵兽碎片\n${color(link('前往获取'), '#2D8948')}`);
    this.addObjEvtLit(this.emptyLabel, 'link', () => openFeature('RecruitCtrl', 'showRecruitView', ERecruitIndex.spirit_animal_type), this);
    this.addObjEvtLit(this.decomposeList, 'itemTap', this.choose, this);
    this.addObjEvtLit(this.pageBar, COMMON_NUMBER_BAR_CHANGE, this.updateitemList, this);
    this.button(this.resolveBtn, this.recycle);
  }

  override onShow(): void {
    super.onShow();
    g.GACtrl.removeEventListener(BREAKING_DOWN_DONE_EVT, this.begin, this);
    g.GACtrl.addEventListener(BREAKING_DOWN_DONE_EVT, this.begin, this);
    this.begin();
  }

  override onHide(): void {
    this.removeAllDataListener();
    g.GACtrl.removeEventListener(BREAKING_DOWN_DONE_EVT, this.begin, this);
  }

  override onDestroy(): void {
    g.GACtrl.removeEventListener(BREAKING_DOWN_DONE_EVT, this.begin, this);
    this.pageBar.onDestroy();
    disposeDataGroup(this.decomposeList);
    disposeDataGroup(this.itemList);
    super.onDestroy();
  }

  private begin() {
    this.ctrSuiPianBaseId = 0;
    this.decomposeList.selectedIndex = -1;
    this.updateDecomposeList();
  }

  private updateDecomposeList() {
    const { SpiritAnimalCtrl, PropsCtrl } = g;
    const owned = SpiritAnimalCtrl.getCurlModel().getSpiritAnimalUpStarAllZeroArr().filter(({ base_id }) => SpiritAnimalCtrl.getAnimalInfo(base_id));
    this.pieces.source = owned.flatMap(({ loss }) => {
      const suiPianBaseId = PropsCtrl.getRewardVo(loss[0])?.base_id ?? 0;
      const hasNum = PropsCtrl.findGoodsNum(suiPianBaseId);
      return hasNum > 0 ? { suiPianBaseId, hasNum } : [];
    });
    const isEmpty = !this.pieces.length;
    this.decomposeScroller.visible = this.resolveBtn.visible = !isEmpty;
    this.emptyGroup.visible = isEmpty;
    this.updateitemList();
  }

  private choose() {
    const { suiPianBaseId, hasNum } = this.decomposeList.selectedItem as SpiritAnimalDecomposeItemVo;
    this.ctrSuiPianBaseId = suiPianBaseId;
    this.pageBar.setMaxNum(hasNum);
    this.pageBar.setCurNum(hasNum);
  }

  private updateitemList() {
    const isChosen = this.ctrSuiPianBaseId > 0;
    this.itemGroup.visible = isChosen;
    this.tipsGroup.visible = !isChosen;
    if (!isChosen) return;
    const prices = g.PropsCtrl.getRewardVoList(g.PropsCtrl.getItemDataConfigByBaseId(this.ctrSuiPianBaseId)?.sell_prize || undefined);
    this.returned.source = prices.flatMap(one => one ? { base_id: one.base_id, quantity: one.quantity * this.pageBar.getCurNumber() } : []);
  }

  private recycle() {
    if (!this.ctrSuiPianBaseId) return g.ViewMgr.showTips('请选择要回收的灵兽碎片');
    let missing = this.pageBar.getCurNumber();
    // Many of them lie in several stacks.
    const sold = g.PropsCtrl.findGoodsByBaseId(this.ctrSuiPianBaseId).flatMap(({ id, quantity }) => {
      const part = Math.min(quantity, missing);
      missing -= part;
      return part ? { id, quantity: part } : [];
    });
    if (missing) g.ViewMgr.showTips('背包数量不足');
    else g.BackpackCtrl.sendSellGoods(storageTypeGroup.backpack, sold);
  }
}

/** Pieces that can be recycled. */
class SpiritAnimalDecomposeItem extends VRdBase<SpiritAnimalDecomposeItemVo | undefined> {
  declare item: Group;
  private readonly slot: ItemSlot;

  constructor() {
    super();
    this.skinName = 'SpiritAnimalDecomposeItemSkin';
    this.slot = this.hold(new ItemSlot(this.item, true));
  }

  protected override dataChanged(): void {
    if (this.data) this.slot.updateData({ base_id: this.data.suiPianBaseId, quantity: this.data.hasNum });
  }
}
