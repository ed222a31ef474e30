import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import type { RadioButton } from '../../../engine/ui/RadioButton.ts';
import { g } from '../../../core/g.ts';
import { EffID } from '../../../core/global/ComCt.ts';
import { bagChanged } from '../../../core/lists/BackpackConst.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { PageBase } from '../../../core/view/PageBase.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import { HeroEquipItemSlot } from '../../../ui/heads/HeroEquipItemSlot.ts';
import { getItemLbStyle } from '../../../ui/item/PropsConst.ts';
import { ComNumberBarUi } from '../../../ui/parts/ComNumberBarUi.ts';
import { playOnce } from '../../../ui/parts/playOnce.ts';
import { EWayType } from '../../../ui/tips/TipsConst.ts';
import { type FactionMarks, FORGE_MADE_EVT, type Selection } from './CombConst.ts';
import { type CombineCost, type CombineTarget, isAffordable } from './recipes.ts';

/** The tabs: slots, or factions. */
const pages = [1, 2, 3, 4];
/** So many can be asked for at once. */
const mostAtOnce = 32_767;

/** The parts that both pages have, under names of their own. */
export interface CombineParts {
  list: List;
  target: Group;
  material: Group;
  /** How many of the material there are, and how many one piece takes. */
  count: Label;
  coins: Label;
  combineBtn: Button;
  autoBtn: Button;
  /** The marks of the four tabs. */
  reds: Image[];
}

/** Where several pieces become a better one: what can be made, what it takes, and how many of them the player wants. */
export abstract class CombPage extends PageBase {
  declare tab0: RadioButton;
  declare previewGrp: Group;
  declare effectGroup: Group;
  declare targetName: Label;
  /** The tab: 0 to 3. */
  protected curSelIndex = 0;
  /** What is to be made; −1 at first. */
  protected selBid = -1;
  protected readonly targets = new ArrayCollection<CombineTarget>();
  private hechengData?: CombineCost;
  /** The fire burns: nothing else can be made. */
  private ishowEff = false;
  private readonly stepper = new ComNumberBarUi(0, 1, 0, 10, 1);
  private targetSlot!: HeroEquipItemSlot;
  private materialSlot!: HeroEquipItemSlot;

  /** @param kind one of `cbType`. */
  constructor(skin: string, private readonly kind: number) {
    super();
    this.vCtrl = g.CombCtrl;
    this.skinName = skin;
  }

  protected abstract get parts(): CombineParts;
  /** Asks for what can be made on the page's tab. */
  protected abstract askForTargets(): void;
  protected abstract bagChanged(): void;
  /** Listens to what the page hears of combining. */
  protected abstract hearCombining(): void;

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { list, target, material, combineBtn, autoBtn } = this.parts;
    this.targetSlot = new HeroEquipItemSlot(target);
    this.materialSlot = new HeroEquipItemSlot(material);
    this.targetSlot.setScale(target.scaleX);
    list.itemRenderer = CbEqRdr;
    list.dataProvider = this.targets;
    this.stepper.hideTenBtn();
    this.stepper.setPos(187, 164);
    this.stepper.setBackFun(count => this.showCoins(count));
    this.previewGrp.addChild(this.stepper);
    this.button(combineBtn, this.combine);
    this.button(autoBtn, () => g.CombCtrl.sd17052(this.kind, this.curSelIndex + 1));
    this.addObjEvtLit(this.tab0.group, 'change', () => this.selectTab(Number(this.tab0.group!.selectedValue)), this);
  }

  // ---- it shows, and is left

  /** It opens where something can be made. */
  override onShow(): void {
    super.onShow();
    this.stopListening();
    this.hearCombining();
    this.aDEvtLit(FORGE_MADE_EVT, this.made, this);
    g.BackpackCtrl.addEventListener(bagChanged, this.bagChanged, this);
    const tab = Math.max(0, pages.findIndex(page => g.CombCtrl.gBarRed(page, this.kind)));
    this.tab0.group!.selectedValue = tab;
    this.selectTab(tab);
  }

  override onHide(): void {
    this.stopListening();
  }

  private stopListening() {
    this.removeAllDataListener();
    g.BackpackCtrl.removeEventListener(bagChanged, this.bagChanged, this);
  }

  override onDestroy(): void {
    this.stopListening();
    this.stopEffect();
    this.stepper.onDestroy();
    this.targetSlot.destroy();
    this.materialSlot.destroy();
    disposeDataGroup(this.parts.list);
    super.onDestroy();
  }

  private selectTab(index: number) {
    this.curSelIndex = index;
    this.askForTargets();
  }

  // ---- what can be made

  protected showTargets(targets: CombineTarget[]): void {
    this.targets.source = targets;
  }

  /** The first that can be made now; if none can, the first of all. */
  protected selectFirst(): void {
    const { source } = this.targets;
    const first = source.find(({ cost_data }) => cost_data && isAffordable(cost_data)) ?? source[0];
    if (first) g.CombCtrl.selectItem(first.base_id);
  }

  protected showMarks({ red1, red2, red3, red4 }: FactionMarks): void {
    [red1, red2, red3, red4].forEach((isLit, index) => this.parts.reds[index].visible = isLit);
  }

  protected markTargets(isLit: (cost: CombineCost) => boolean): void {
    for (const one of this.targets.source) {
      if (one.cost_data) one.is_red = isLit(one.cost_data);
      this.targets.itemUpdated(one);
    }
  }

  // ---- what was chosen

  protected preview({ base_id, need_data, base_data }: Selection): void {
    const { parts } = this;
    this.hechengData = need_data;
    if (base_id !== this.selBid) {
      this.selBid = base_id;
      this.targetSlot.updateData({ base_id });
      this.targetSlot.setTween();
      this.materialSlot.updateData(need_data && { base_id: need_data.base_id });
      Object.assign(this.targetName, { text: base_data?.name ?? '', style: getItemLbStyle(base_data?.color ?? 0) });
    }
    for (const one of this.targets.source) {
      one.is_select = one.base_id === base_id;
      this.targets.itemUpdated(one);
    }
    const { hasNum = 0, num = 1 } = need_data ?? {};
    const count = Math.min(Math.floor(hasNum / num), mostAtOnce);
    this.stepper.setMaxNum(count);
    this.stepper.setCurNum(count);
    parts.count.text = `${hasNum}/${num}`;
  }

  private showCoins(count: number) {
    this.parts.coins.text = `${count * (this.hechengData?.needMoney ?? 0)}`;
  }

  // ---- making it

  private combine() {
    if (this.ishowEff) g.ViewMgr.showTips('操作过快');
    else if (this.hechengData) g.CombCtrl.sd17050(this.hechengData.hecheng_id, this.stepper.getCurNumber(), 1);
  }

  /** The fire flares up; then shows what has come of it. */
  protected made(): void {
    this.stopEffect();
    this.ishowEff = true;
    playOnce(this.effectGroup, EffID.EFF_1000070, () => {
      this.stopEffect();
      g.CombCtrl.showRwd();
    });
  }

  private stopEffect() {
    disposeDataGroup(this.effectGroup);
    this.ishowEff = false;
  }
}

/** Something that can be made. */
export class CbEqRdr extends VRdBase<CombineTarget> {
  declare cp1: Group;
  private slot!: HeroEquipItemSlot;

  constructor() {
    super();
    this.skinName = 'CbEqRdrSk';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.slot = this.hold(Object.assign(new HeroEquipItemSlot(this.cp1), { wayType: EWayType.comb }));
  }

  /** The page marks what is chosen already: telling it so again would have it begin anew. */
  protected override dataChanged(): void {
    if (!this.data) return;
    const { base_id, is_select, is_red } = this.data;
    if (this.slot.m_itemData?.base_id !== base_id) this.slot.updateData({ base_id });
    this.slot.setSelect(is_select, false);
    this.slot.setRed(is_red);
  }
}
