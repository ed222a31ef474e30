import type { Group } from '../../../../engine/display/Group.ts';
import type { ProgressBar } from '../../../../engine/ui/ProgressBar.ts';
import { g } from '../../../../core/g.ts';
import { addTapLit, remEvtLit } from '../../../../core/utils/listeners.ts';
import { ComHeroHeadSlot } from '../../../../ui/heads/ComHeroHeadSlot.ts';
import type { AdvHeroVo } from '../records.ts';
import { type AdvSlotType, itemType } from './NAdvHeroItemCnt.ts';

/** A hero of the run, or a guard: its head, and the life that it has left. */
export class AdvHeroSlot {
  data?: AdvHeroVo;
  isSelected = false;
  private type: AdvSlotType = itemType.normal;
  private readonly head: ComHeroHeadSlot;
  private readonly group: Group;

  constructor(private readonly view: Group, private readonly noTap = false) {
    this.group = view.getChildByName('itemGroup') as Group;
    this.head = new ComHeroHeadSlot(this.group.getChildByName('item') as Group);
    if (!noTap) addTapLit(this.group, this.itemClick, this);
  }

  setSlotType(type: AdvSlotType): void {
    this.type = type;
  }

  /** Shows a hero, or nothing. */
  updateData(hero?: AdvHeroVo): void {
    this.data = hero;
    this.view.visible = !!hero;
    if (!hero) return;
    this.head.updateData(hero.heroDt);
    this.head.setStatusType(hero.hp ? 0 : 1);
    Object.assign(this.group.getChildByName('bar') as ProgressBar, { maximum: hero.mHp, value: hero.hp });
  }

  select(isSelected: boolean): void {
    this.isSelected = isSelected;
    this.head.setSelect(isSelected);
  }

  private itemClick() {
    if (!this.data) return;
    if (this.type === itemType.normal) g.AdvCtrl.clkFightItem(this.data);
    else g.AdvCtrl.clkUseItem(this.data);
  }

  destroy(): void {
    if (!this.noTap) remEvtLit(this.group);
    this.head.destroy();
  }
}

/** Marks the slot of a hero who lives, and no other; answers who that is. */
export function selectHero(slots: readonly AdvHeroSlot[], heroId: number): AdvHeroVo | undefined {
  const chosen = slots.find(({ data }) => data && data.hp > 0 && data.heroDt.id === heroId);
  for (const slot of slots) slot.select(slot === chosen);
  return chosen?.data;
}
