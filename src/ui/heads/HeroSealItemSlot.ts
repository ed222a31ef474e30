import type { Group } from '../../engine/display/Group.ts';
import { g } from '../../core/g.ts';
import { getRealmIconUrl } from '../../core/lists/HeroConst.ts';
import type { ItemRow } from '../item/PropsCtrl.ts';
import { IconCell } from '../parts/IconCell.ts';

/** A seal in a cell, with the levels that it was given. */
export class HeroSealItemSlot extends IconCell {
  constructor(view: Group) {
    super(view, 'iconImg');
  }

  updateData({ icon, color, realm = 0 }: ItemRow): void {
    this.icon?.load(`item/${icon}.png`);
    this.setSource('bgImg', g.PropsCtrl.getQualityByColor(color));
    this.setSource('realmImg', getRealmIconUrl(realm));
    this.showPart('realmImg', realm > 0);
  }

  /** The levels of refining, strengthening, and of its spirit; 0 hides them. */
  setJlLev(level: number): void {
    this.setLevel('jlLabel', 'jlLabel', level);
  }
  setStrengLev(level: number): void {
    this.setLevel('levLabel', 'levLabel', level);
  }
  setMgLev(level: number): void {
    this.setLevel('mgLev', 'mgGp', level);
  }

  private setLevel(label: string, part: string, level: number) {
    this.showPart(part, level > 0);
    this.setText(label, `+${level}`);
  }
}
