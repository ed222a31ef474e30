import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { removeTweens, tween } from '../../../engine/tween.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import { g } from '../../../core/g.ts';
import { EffID } from '../../../core/global/ComCt.ts';
import { inRows } from '../../../core/utils/data.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { openFeature } from '../../../core/view/openFeature.ts';
import { PageBase } from '../../../core/view/PageBase.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import { ItemSlot } from '../../../ui/item/ItemSlot.ts';
import { getItemLbStyle } from '../../../ui/item/PropsConst.ts';
import { playOnce } from '../../../ui/parts/playOnce.ts';
import { UiTabRenderer7 } from '../../../ui/tabs/UiTabRenderers.ts';
import { CbSilkISlot, itemType } from './CbSilkISlot.ts';
import {
  cbType, COLUMN_MAX_COUNT, FORGE_ASK_SILK_BAGS_EVT, FORGE_SILK_BAG_CHOSEN_EVT, FORGE_SILK_BAG_MADE_EVT, FORGE_SILK_BAG_TARGETS_EVT,
  FORGE_SILK_BAGS_GIVEN_EVT, type SilkMaterial,
} from './CombConst.ts';

/** What plays when a silk bag is made, one after the other: its delay in ms, where, how large, and turned how far. */
const flare = { effect: 1000071, delay: 0, scale: 1, rotation: 0 };
const streak = { effect: 1000072, delay: 233, scale: 1, rotation: -45 };
const blaze = { effect: EffID.EFF_1000070, delay: 466, scale: 2, rotation: 0 };

const highlight = 1000012;

/** Three silk bags make another one, which the player chooses. */
export class CbSilkUi extends PageBase {
  declare tabList: List;
  declare goodsList: List;
  declare targetItem: Group;
  declare item1: Group;
  declare item2: Group;
  declare item3: Group;
  declare nameLabel: Label;
  declare moneyLabel: Label;
  declare hechengBtn: Button;
  declare tjBtn: Button;
  declare effectGroup: Group;
  declare tweenEffectGroup: Group;
  /** What is to be made. */
  private selBid = 0;
  /** The fire burns: nothing else can be made. */
  private ishowEff = false;
  private targetSlot!: ItemSlot;
  private materials: CbSilkISlot[] = [];
  /** In rows. */
  private readonly targets = new ArrayCollection<number[]>();
  /** The effects wait for their turn on this. */
  private readonly turns = {};

  constructor() {
    super();
    this.vCtrl = g.CombCtrl;
    this.skinName = 'CbSilkUiSk';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.goodsList.itemRenderer = CbSilkIRdr;
    this.goodsList.dataProvider = this.targets;
    this.targetSlot = new ItemSlot(this.targetItem);
    this.targetSlot.setScale(this.targetItem.scaleX);
    this.materials = [this.item1, this.item2, this.item3].map(part => {
      const slot = new CbSilkISlot(part, itemType.materials);
      slot.setBackFun(() => this.selBid && g.CombCtrl.opCbChoiceUi(this.selBid, cbType.silk));
      return slot;
    });
    this.showMaterials([]);
    this.aDEvtLit(FORGE_SILK_BAG_TARGETS_EVT, event => this.showTargets(event.getData()), this);
    this.aDEvtLit(FORGE_SILK_BAG_CHOSEN_EVT, event => this.showTarget(...event.getDataArray()!), this);
    this.aDEvtLit(FORGE_SILK_BAGS_GIVEN_EVT, event => this.showMaterials(event.getData()), this);
    this.aDEvtLit(FORGE_SILK_BAG_MADE_EVT, this.made, this);
    this.button(this.hechengBtn, () => this.ishowEff ? g.ViewMgr.showTips('操作过快') : g.CombCtrl.sd17054());
    this.button(this.tjBtn, () => openFeature('HeroCtrl', 'openHeroSilkBookSystemUi'));
    this.tabList.itemRenderer = UiTabRenderer7;
    this.selectTab();
  }

  /** There is only one. */
  private selectTab() {
    const tab = { tabName: 'bb_art_4jn', isSelect: true, clickCb: () => this.selectTab(), isVisible: true, isRedVisible: false };
    this.tabList.dataProvider = new ArrayCollection([tab]);
    this.sendViewEvent(FORGE_ASK_SILK_BAGS_EVT);
  }

  override onDestroy(): void {
    this.stopEffects();
    disposeDataGroup(this.tweenEffectGroup);
    disposeDataGroup(this.goodsList);
    disposeDataGroup(this.tabList);
    for (const slot of [this.targetSlot, ...this.materials]) slot.destroy();
    super.onDestroy();
  }

  // ---- what shows

  private showTargets(baseIds: number[]) {
    this.targets.source = inRows(baseIds, COLUMN_MAX_COUNT);
  }

  private showTarget(base_id: number, coins: number) {
    const isNew = base_id !== this.selBid;
    this.selBid = base_id;
    const row = g.PropsCtrl.getItemDataConfigByBaseId(base_id);
    Object.assign(this.nameLabel, { text: row?.name ?? '', style: getItemLbStyle(row?.color ?? 0) });
    if (coins) this.moneyLabel.text = `${coins}`;
    if (isNew) {
      this.targetSlot.updateData({ base_id });
      this.targetSlot.setTween();
      disposeDataGroup(this.tweenEffectGroup);
      playOnce(this.tweenEffectGroup, highlight);
    }
    this.targets.refresh();
  }

  private showMaterials(materials: SilkMaterial[]) {
    for (const [index, slot] of this.materials.entries()) slot.updateData(materials[index]);
  }

  // ---- making it

  /** Fire takes hold of what was given, leaps over, and flares up; then shows what has come of it. */
  private made() {
    this.showMaterials([]);
    this.stopEffects();
    this.ishowEff = true;
    this.play(flare, this.item1);
    tween(this.turns).wait(streak.delay).call(() => this.play(streak, this.item1))
      .wait(blaze.delay - streak.delay).call(() => this.play(blaze, this.targetItem, () => {
        this.stopEffects();
        g.BackpackCtrl.showCombEndReward();
      }));
  }

  private play({ effect, scale, rotation }: typeof flare | typeof blaze, { x, y, width, height, scaleX }: Group, ended?: () => void) {
    const middle = { x: x + width * scaleX / 2, y: y + height * scaleX / 2 };
    const player = playOnce(this.effectGroup, effect, ended);
    Object.assign(player, { ...middle, scaleX: scale, scaleY: scale, rotation });
    this.vSABlend(player);
  }

  private stopEffects() {
    removeTweens(this.turns);
    disposeDataGroup(this.effectGroup);
    this.ishowEff = false;
  }
}

/** Four silk bags that can be made. */
export class CbSilkIRdr extends VRdBase<number[]> {
  declare itemGroup: Group;
  private slots: CbSilkISlot[] = [];

  constructor() {
    super();
    this.skinName = 'CbSilkIRdrSk';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.slots = Array.from({ length: COLUMN_MAX_COUNT }, (_, index) =>
      new CbSilkISlot(this.itemGroup.getChildByName(`item${index}`) as Group, itemType.target));
  }

  protected override dataChanged(): void {
    for (const [index, slot] of this.slots.entries()) {
      const base_id = this.data?.[index];
      slot.updateData(base_id ? { item_data: null, base_id } : undefined);
      slot.setSelectStatus(!!base_id && base_id === g.CombCtrl.getTargetSilkBaseId());
    }
  }

  override vRDestroy(): void {
    super.vRDestroy();
    for (const slot of this.slots) slot.destroy();
  }
}
