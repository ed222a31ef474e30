import type { Group } from '../../../engine/display/Group.ts';
import { removeTweens, tween } from '../../../engine/tween.ts';
import { g } from '../../../core/g.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import { ItemSlot } from '../../../ui/item/ItemSlot.ts';
import type { RewardSource } from '../../../ui/item/rewards.ts';

/** In ms: a finger that stays so long wants to know what it is. */
const holdTime = 200;

/** A thing that can be chosen by a tap, and explains itself to a finger that stays. */
export abstract class ChoiceRow<Row> extends VRdBase<Row> {
  declare group: Group;
  declare item: Group;
  private readonly slot: ItemSlot;
  private baseId = 0;

  constructor() {
    super();
    this.skinName = 'RecruitFaBaoSelectItemSkin';
    this.slot = new ItemSlot(this.item, true);
    this.aRdTapLit(this.group, () => this.data && this.toggle(this.data));
    this.aRdObjEvtLit(this.group, 'touchBegin', () => tween(this.group).wait(holdTime).call(() => this.explain(this.baseId)), this);
    for (const type of ['touchEnd', 'touchCancel', 'releaseOutside']) this.aRdObjEvtLit(this.group, type, () => removeTweens(this.group), this);
  }

  protected abstract toggle(row: Row): void;
  protected abstract explain(baseId: number): void;

  protected draw(reward: string | RewardSource | undefined, isChosen: boolean): void {
    const item = g.PropsCtrl.getRewardVo(reward);
    this.baseId = item?.base_id ?? 0;
    this.slot.updateData(item && { base_id: item.base_id });
    this.slot.setSelect(isChosen);
  }

  override vRDestroy(): void {
    removeTweens(this.group);
    super.vRDestroy();
    this.slot.destroy();
  }
}
