import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import { removeTweens, tween } from '../../../engine/tween.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import { Component } from '../../../engine/ui/Component.ts';
import { g } from '../../../core/g.ts';
import { EffID } from '../../../core/global/ComCt.ts';
import { starUpItemType } from '../../../core/lists/HeroConst.ts';
import { PageBase } from '../../../core/view/PageBase.ts';
import { FUSION_ENTRY_TAPPED_EVT, FUSION_MATERIAL_COUNT_EVT, ONE_STAR_GAINED_EVT } from '../hero/HeroFuseConst.ts';
import { arrivalTime } from './flyCard.ts';
import { awaited, type FusionSpot } from './FusionSpot.ts';
import { HeroStarUpItemSlot } from './HeroStarUpItemSlot.ts';
import type { TappedRecord } from './records.ts';

/** In ms: how long material burns before it flies to him, and for how long it does. */
const [burning, flight] = [300, 300];
/** The middle of a cell, and how large it stands here. */
const cell = { anchorOffsetX: 78, anchorOffsetY: 99, scaleX: .8, scaleY: .8 };
/** So high above his feet the light of a hero gathers. */
const heartHeight = 110;

/** Makes heroes of 5 and 6 stars: who he will be in the middle, around him the heroes that it takes. */
export class FusionPage extends PageBase {
  declare mainSpot: FusionSpot;
  declare slot0: Group;
  declare slot1: Group;
  declare slot2: Group;
  declare slot3: Group;
  /** All four places are full. */
  declare readyImg: DisplayObject;
  declare hintLabel: DisplayObject;
  /** Tells of the hero that will come of it. */
  declare detailBtn: Group;
  declare fuseBtn: Button;
  declare animationGroup: Group;
  private materialsList: HeroStarUpItemSlot[] = [];
  /** Who comes next. */
  private readonly arrival = {};
  private isTween = false;

  constructor() {
    super();
    this.vCtrl = g.HeroFuseCtrl;
    this.skinName = 'FusionPageSkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.materialsList = this.places.map(part =>
      Object.assign(new HeroStarUpItemSlot(part), { type: starUpItemType.heroFuse, itemScale: cell.scaleX }));
    this.button(this.detailBtn, () => {
      const { hBData } = g.HeroFuseCtrl;
      if (hBData) g.HeroFuseCtrl.clickGthBtn(hBData);
    });
    this.button(this.fuseBtn, () => g.HeroFuseCtrl.send20006());
    this.aDEvtLit(FUSION_ENTRY_TAPPED_EVT, event => this.visible && this.clickHeroItem(event.getData()), this);
    this.aDEvtLit(FUSION_MATERIAL_COUNT_EVT, event => this.updateItemNum(event.getData()), this);
    this.aDEvtLit(ONE_STAR_GAINED_EVT, this.tweenStarUpItem, this);
  }

  private get places() {
    return [this.slot0, this.slot1, this.slot2, this.slot3];
  }

  override onShow(): void {
    super.onShow();
    removeTweens(this.arrival);
    for (const slot of this.materialsList) slot.updateData();
    this.readyImg.visible = this.detailBtn.visible = false;
    this.hintLabel.visible = true;
    this.mainSpot.await(awaited.anybody);
  }

  private clickHeroItem(target: TappedRecord) {
    this.hintLabel.visible = false;
    this.detailBtn.visible = true;
    this.mainSpot.hidePicture();
    removeTweens(this.arrival);
    tween(this.arrival).wait(arrivalTime).call(() => {
      this.mainSpot.show(target);
      this.updateMaterials(target);
    });
  }

  // ---- what it takes

  private updateMaterials(target: TappedRecord) {
    const nodes = g.HeroFuseCtrl.gHFuMats(target);
    this.materialsList.forEach((slot, index) => {
      const node = nodes[index];
      slot.updateData(node);
      if (!node) return;
      slot.setNum(g.HeroFuseCtrl.aSIdList[index].length, node.num);
      slot.setTween();
    });
    this.checkItemRed();
  }

  private updateItemNum({ nodeIndex, num }: { nodeIndex: number; num: number }) {
    const slot = this.filled.find(one => one.m_itemData!.listIndex === nodeIndex);
    if (!slot) return;
    slot.setNum(num, slot.m_itemData!.num);
    this.checkItemRed();
  }

  private get filled() {
    return this.materialsList.filter(({ m_itemData }) => m_itemData);
  }

  /** A mark shows where the player could still choose enough. */
  checkItemRed(): void {
    const isFull = ({ curNum, m_itemData }: HeroStarUpItemSlot) => curNum >= m_itemData!.num;
    for (const slot of this.filled) {
      if (isFull(slot)) slot.setRed(false, true);
      else slot.setRed(g.HeroFuseCtrl.chkSUpIRed(slot.m_itemData!));
    }
    this.readyImg.visible = this.filled.filter(isFull).length === this.materialsList.length;
  }

  // ---- it is done

  /** The heroes go up in light, which flies to him who rises. */
  private tweenStarUpItem() {
    if (this.isTween) return g.ViewMgr.showTips('操作过快');
    this.isTween = true;
    const { x, y } = this.mainSpot;
    for (const { m_itemData: node } of this.filled) {
      const { x: left, y: top } = this.places[node!.listIndex];
      const view = this.animationGroup.addChild(Object.assign(new Component(), { skinName: 'HeroStarUpItemSlotSkin', ...cell, x: left, y: top }));
      const copy = Object.assign(new HeroStarUpItemSlot(view, true), { itemScale: cell.scaleX });
      copy.updateData(node);
      copy.setNum(node!.num, node!.num);
      copy.playRongHeEffect();
      tween(view).wait(burning).to({ x, y: y - heartHeight }, flight).call(() => {
        copy.destroy();
        view.removeFromParent();
      });
    }
    tween(this as FusionPage).wait(burning + flight).call(() => {
      this.isTween = false;
      this.mainSpot.flash(EffID.EFF_1000014, 4);
    });
  }

  override onDestroy(): void {
    for (const one of [this, this.arrival]) removeTweens(one);
    for (const slot of this.materialsList) slot.destroy();
    this.mainSpot.destroy();
    super.onDestroy();
  }
}
