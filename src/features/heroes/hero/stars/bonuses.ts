/** What the stages of a high star add to a hero's attributes. */
import type { Label } from '../../../../engine/text/Label.ts';
import {
  getAttArr, Player_dmg_per, Player_hp_max_per, Player_phy_def_per, Player_spell_def_per,
} from '../../../../core/role/AttrNameConst.ts';
import type { AttVo } from '../../../../core/role/AttVo.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import type { SuperStarRow } from '../kinds/rows.ts';

export interface HeroSuperStarAttItemVo {
  attVo: AttVo;
}

/** In the order in which they show. */
const rates = [Player_hp_max_per, Player_dmg_per, Player_phy_def_per, Player_spell_def_per];

/** What some stages add together. */
export function bonusesOf(rows: (SuperStarRow | undefined)[]): HeroSuperStarAttItemVo[] {
  const sums = Object.fromEntries(rates.map(id => [id, rows.reduce((sum, row) => sum + (row?.attr[id] ?? 0), 0)]));
  return getAttArr(sums, rates).map(attVo => ({ attVo }));
}

export class HeroSuperStarAttItem extends VRdBase<HeroSuperStarAttItemVo | undefined> {
  declare attLb: Label;
  declare valLb: Label;

  constructor() {
    super();
    this.skinName = 'HeroSuperStarAttItemSkin';
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    this.attLb.text = `${this.data.attVo.attName}:`;
    this.valLb.text = this.data.attVo.valueStr;
  }
}
