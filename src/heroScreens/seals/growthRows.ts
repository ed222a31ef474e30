/** What the lists of the screen show on which seals grow. */
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/text/Label.ts';
import { g } from '../../core/g.ts';
import { EffID } from '../../core/global/ComCt.ts';
import { EVT_FLUSH_LIST_END } from '../../core/lists/HeroConst.ts';
import { GETATTRNAME } from '../../core/role/AttrNameConst.ts';
import { color, setHtml } from '../../core/text/HtmlUtil.ts';
import { convertNumber } from '../../core/text/StringUtil.ts';
import { VRdBase } from '../../core/view/VRdBase.ts';
import { colorOf } from '../../hero/gear/pieces.ts';
import type { HSCItRenVo, SealCostVo, SealUpLevelItemVo } from '../../hero/gear/seals/records.ts';
import { HeroSealItemSlot } from '../../ui/heads/HeroSealItemSlot.ts';
import { ItemSlot } from '../../ui/item/ItemSlot.ts';
import { getItemLbStyle } from '../../ui/item/PropsConst.ts';
import { valueText } from '../../ui/tips/records/words.ts';
import { RowFlash } from '../gear/RowFlash.ts';

/** A seal and who wears it. */
export class HSPYIt extends VRdBase<HSCItRenVo> {
  declare cp1: Label;
  /** Round the one that is being raised. */
  declare cp2: DisplayObject;
  declare cp3: Group;
  declare cp4: Group;
  declare cp5: DisplayObject;
  private readonly cell: HeroSealItemSlot;

  constructor() {
    super();
    this.skinName = 'HSPYItSk';
    this.cell = new HeroSealItemSlot(this.cp3, true);
    this.button(this.cp4, () => g.HeroCtrl.cHSCitem(this.data));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { seal, hName, select, red } = this.data;
    this.cell.updateData(seal);
    this.cp1.style = getItemLbStyle(colorOf(seal));
    this.cp1.text = hName;
    this.cp2.visible = select;
    this.cp5.visible = red;
  }

  override vRDestroy(): void {
    this.cell.destroy();
    super.vRDestroy();
  }
}

/** An attribute of a seal, now and at its next level; at its highest one only what it is. */
export class HSCAIt extends VRdBase<SealUpLevelItemVo> {
  /** From how many floors of the camp towers on it counts. */
  declare cp1: Label;
  declare cp2: Label;
  declare cp3: Label;
  declare cp4: Label;
  /** How much more that is, with its arrow. */
  declare cp5: DisplayObject;
  declare cp6: Label;
  declare cp7: Group;
  /** What shows while it grows, and at the highest level. */
  declare cp8: Group;
  declare cp11: Group;
  declare cp9: Label;
  declare cp10: Label;
  /** The same for a spirit. */
  declare cp15: Group;
  declare cp12: Label;
  declare cp13: Label;
  declare cp14: Label;
  private readonly flash: RowFlash;

  constructor() {
    super();
    this.skinName = 'HSCAItSk';
    this.flash = new RowFlash(this.cp7, EffID.EFF_1000150);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { key, curValue, nextValue, addValue, isMax, index, showEff, viewType, isActivate, activateLev } = this.data;
    const isSpirit = viewType === 2;
    const isComing = isSpirit && !isActivate;
    const condition = `（${activateLev}层激活）`;
    this.cp8.visible = !isMax;
    this.cp11.visible = isMax && !isSpirit;
    this.cp15.visible = isMax && isSpirit;
    for (const label of [this.cp2, this.cp9, this.cp12]) label.text = GETATTRNAME(key);
    for (const label of [this.cp3, this.cp10, this.cp13]) label.text = valueText(key, curValue);
    this.cp4.text = valueText(key, nextValue);
    this.cp6.text = addValue > 0 ? valueText(key, addValue) : '';
    this.cp5.visible = this.cp6.visible = addValue > 0 && !isComing;
    this.cp1.visible = isComing;
    this.cp1.text = this.cp14.text = condition;
    if (showEff) this.flash.plan(index);
    this.data.showEff = false;
    g.HeroCtrl.sendEvent(EVT_FLUSH_LIST_END, index);
  }

  override vRDestroy(): void {
    this.flash.clear();
    super.vRDestroy();
  }
}

/** What a step costs, and how much of it the player has. */
export class HSCCostItem extends VRdBase<SealCostVo> {
  declare costItem: Group;
  declare costLab: Label;
  private readonly cell: ItemSlot;

  constructor() {
    super();
    this.skinName = 'HSCCostItemSk';
    this.cell = Object.assign(new ItemSlot(this.costItem), { isShowNum: false });
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { base_id, curNum, needNum } = this.data;
    this.cell.updateData({ base_id });
    setHtml(this.costLab, `${color(convertNumber(curNum, 1), curNum >= needNum ? '#2D8948' : '#CF5949')}/${needNum}`);
  }

  override vRDestroy(): void {
    this.cell.destroy();
    super.vRDestroy();
  }
}
