import type { Group } from '../../../../engine/display/Group.ts';
import { type HeroCell, HeroItemSlot } from '../../../../ui/heads/HeroItemSlot.ts';
import { EItemType } from '../../../../ui/tips/TipsConst.ts';

/** Heroes of a team side by side, without their names. */
export class TeamRow {
  private readonly cells: HeroItemSlot[];

  constructor(private readonly views: Group[]) {
    this.cells = views.map(view => Object.assign(new HeroItemSlot(view, true), { itemType: EItemType.itemType, isShowName: false }));
  }

  /** From the first place on, without gaps. */
  show(heroes: (HeroCell & { pos: number })[]): void {
    const standing = heroes.toSorted((one, other) => one.pos - other.pos);
    for (const [place, cell] of this.cells.entries()) {
      this.views[place].visible = !!standing[place];
      if (standing[place]) cell.updateData(standing[place]);
    }
  }

  destroy(): void {
    for (const cell of this.cells) cell.destroy();
  }
}
