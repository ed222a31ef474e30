import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import { setComponentGray } from '../../../core/utils/display.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import { ItemSlot } from '../../../ui/item/ItemSlot.ts';
import type { RewardVo } from '../../../ui/item/rewards.ts';
import { claimOf, isDue, isGradeDue, isNormalDue, type PassStep } from './steps.ts';

/** A reward in the row of a pass: an item's cell, and the padlock of what has to be paid for. */
class ZLBuyLvItem {
  private readonly slot: ItemSlot;
  private readonly lockImg: DisplayObject;

  constructor(view: Group) {
    const group = view.getChildByName('itemGroup') as Group;
    this.slot = new ItemSlot(group.getChildByName('item') as Group);
    this.lockImg = group.getChildByName('lockImg')!;
  }

  /** Shows a reward, or nothing. What can be taken shines. */
  updateData(reward: RewardVo | undefined, isTaken: boolean, isReady: boolean, isLocked = false): void {
    this.slot.updateData(reward);
    this.lockImg.visible = isLocked && !!reward;
    if (!reward) return;
    this.slot.setNum(reward.quantity);
    this.slot.setSelect(isTaken);
    if (isReady) this.slot.playEff();
    else this.slot.removeEff();
  }

  destroy(): void {
    this.slot.destroy();
  }
}

/** A threshold of a pass: its rewards, its part of the bar that runs through all rows, and one button for all that it brings. */
export abstract class PassRow extends VRdBase<PassStep | undefined> {
  declare numLab: Label;
  declare progressImg: DisplayObject;
  declare normalItem: Group;
  /** Holds the rewards for those who have paid: "specialItem0" and "specialItem1". */
  declare gradeGroup: Group;
  declare getBtn: Button;
  private readonly normal: ZLBuyLvItem;
  private readonly grade: ZLBuyLvItem[];

  constructor() {
    super();
    this.skinName = 'GzlItemSk';
    this.normal = new ZLBuyLvItem(this.normalItem);
    this.grade = [0, 1].map(place => new ZLBuyLvItem(this.gradeGroup.getChildByName(`specialItem${place}`) as Group));
    this.button(this.getBtn, this.tapped);
  }

  /** Takes all that a threshold brings. */
  protected abstract claim(num: number): void;
  /** Offers the paid side. */
  protected abstract sell(): void;

  private tapped() {
    const step = this.data;
    if (!step || !claimOf(step).enabled) return;
    if (isDue(step)) this.claim(step.num);
    else this.sell();
  }

  protected override dataChanged(): void {
    const step = this.data;
    if (!step) return;
    this.numLab.text = `${step.num}`;
    this.progressImg.height = step.progress * this.height;
    this.normal.updateData(step.normalGoods[0], step.getNormal, isNormalDue(step));
    for (const [place, cell] of this.grade.entries()) cell.updateData(step.gradeGoods[place], step.getGrade, isGradeDue(step), !step.isUpgrade);
    const { label, enabled } = claimOf(step);
    this.getBtn.label = label;
    this.getBtn.skinName = isDue(step) ? 'CinnabarButtonSkin' : 'ButtonSkin';
    setComponentGray(this.getBtn, enabled, true);
  }

  override vRDestroy(): void {
    super.vRDestroy();
    for (const cell of [this.normal, ...this.grade]) cell.destroy();
  }
}
