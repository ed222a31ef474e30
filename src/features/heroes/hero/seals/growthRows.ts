/** What the lists of the screen show on which seals grow. */
import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { g } from '../../../../core/g.ts';
import { SEAL_GROWTH_ROW_DRAWN_EVT } from '../../../../core/lists/HeroConst.ts';
import { onPaper } from '../../../../core/text/colours.ts';
import { color, setHtml } from '../../../../core/text/HtmlUtil.ts';
import { convertNumber } from '../../../../core/text/StringUtil.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { colorOf } from '../gear/pieces.ts';
import type { HSCItRenVo, SealCostVo, SealUpLevelItemVo } from './records.ts';
import { HeroSealItemSlot } from '../../../../ui/heads/HeroSealItemSlot.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { getItemLbStyle } from '../../../../ui/item/PropsConst.ts';
import { ChangeRow } from '../gear/ChangeRow.ts';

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
    this.cell = this.hold(new HeroSealItemSlot(this.cp3, true));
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
}

/** An attribute of a seal; that of a spirit counts only from so many floors of the camp towers on. */
export class HSCAIt extends ChangeRow<SealUpLevelItemVo> {
  /** From how many floors on, while that isn't reached. */
  declare cp1: Label;
  /** A spirit's attribute at its highest level. */
  declare cp15: DisplayObject;
  declare cp12: Label;
  declare cp13: Label;
  declare cp14: Label;

  constructor() {
    super('HSCAItSk');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    super.dataChanged();
    const { isMax, index, viewType, isActivate, activateLev } = this.data;
    const isSpirit = viewType === 2;
    const isComing = isSpirit && !isActivate;
    if (isComing) this.cp5.visible = this.cp6.visible = false;
    this.cp1.visible = isComing;
    this.cp1.text = this.cp14.text = `（${activateLev}层激活）`;
    this.cp11.visible = isMax && !isSpirit;
    this.cp15.visible = isMax && isSpirit;
    this.cp12.text = this.cp9.text;
    this.cp13.text = this.cp10.text;
    this.data.showEff = false;
    g.HeroCtrl.sendEvent(SEAL_GROWTH_ROW_DRAWN_EVT, index);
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
    this.cell = this.hold(Object.assign(new ItemSlot(this.costItem), { isShowNum: false }));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { base_id, curNum, needNum } = this.data;
    this.cell.updateData({ base_id });
    setHtml(this.costLab, `${color(convertNumber(curNum, 1), curNum >= needNum ? onPaper.green : onPaper.red)}/${needNum}`);
  }
}
