import type { Group } from '../../../../engine/display/Group.ts';
import { ComHeroHeadSlot } from '../../../../ui/heads/ComHeroHeadSlot.ts';
import { type HeroHeadType, itemType } from '../../../../ui/heads/NComHeroHeadConst.ts';
import type { SlotVo } from '../DzrConst.ts';

/** The heads of a team over the parts `item1` to `item6` of a group, by their places. */
export class TeamHeads {
  private readonly cells: ComHeroHeadSlot[];

  constructor(view: Group, type: HeroHeadType = itemType.normal) {
    this.cells = [1, 2, 3, 4, 5, 6].map(place => new ComHeroHeadSlot(view.getChildByName(`item${place}`) as Group));
    for (const cell of this.cells) cell.setType(type);
  }

  /** Of a hidden team nobody knows who stands there. */
  show(heroes: readonly (SlotVo | null)[], isHidden = false): void {
    this.cells.forEach((cell, place) => {
      cell.updateData(isHidden ? null : heroes[place]);
      cell.whVisb(isHidden);
    });
  }

  destroy(): void {
    for (const cell of this.cells) cell.destroy();
  }
}
