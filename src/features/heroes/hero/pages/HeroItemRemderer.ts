import type { Group } from '../../../../engine/display/Group.ts';
import { ItemRenderer } from '../../../../engine/ui/ItemRenderer.ts';
import { g } from '../../../../core/g.ts';
import type { HeroVo } from '../roster/HeroVo.ts';
import { HeroItemSlot } from '../../../../ui/heads/HeroItemSlot.ts';
import { EWayType } from '../../../../ui/tips/TipsConst.ts';

/** A row of up to four of the player's heroes. */
export class HeroItemRemderer extends ItemRenderer<HeroVo[] | undefined> {
  declare itemGroup: Group;
  private slots: HeroItemSlot[] = [];

  constructor() {
    super();
    this.skinName = 'HeroItemRendererSkin';
    // Each hero is tapped by itself.
    this.touchChildren = true;
  }

  protected override dataChanged(): void {
    if (!Array.isArray(this.data)) return this.drop();
    if (!this.slots.length) this.slots = [1, 2, 3, 4].map(place => this.makeSlot(place));
    for (const [i, slot] of this.slots.entries()) {
      const hero = this.data[i];
      slot.updateData(hero);
      if (hero) slot.showRed(g.HeroCtrl.getSzRed(hero.id));
    }
  }

  private makeSlot(place: number): HeroItemSlot {
    const slot = new HeroItemSlot(this.itemGroup.getChildByName(`item${place}`) as Group);
    return Object.assign(slot, { wayType: EWayType.backpack, isShowCareer: true, isShowDestiny: true });
  }

  private drop() {
    for (const slot of this.slots) slot.destroy();
    this.slots = [];
  }

  override destroy(): void {
    this.drop();
    super.destroy();
  }
}
