/*
 * Draws one hero's line in the statistics of a battle: head, name, a figure and a bar. The row's
 * data names a column; the table of functions picks that column's total and share from the hero,
 * and dataChanged writes them to label and bar. The head slot is made with the first data, used
 * again for later ones, and destroyed with the row.
 */
import type { Group } from '../engine/display/Group.ts';
import type { Label } from '../engine/text/Label.ts';
import type { ProgressBar } from '../engine/ui/ProgressBar.ts';
import { convertToChineseUnits } from '../core/utils/numbers.ts';
import { VRdBase } from '../core/view/VRdBase.ts';
import { type CountColumn, FightCountUiIndex, type HeroCount } from '../fight/ends/statistics.ts';
import { HeroItemSlot } from '../ui/heads/HeroItemSlot.ts';
import { EItemType } from '../ui/tips/TipsConst.ts';

/** A hero of the statistics, and which of his deeds counts. */
export interface FightCountItemVo {
  countVo: HeroCount;
  indexId: CountColumn;
}

/** The value of a column, and its share of the highest one. */
const deeds: Record<CountColumn, (hero: HeroCount) => [value: number, share: number]> = {
  [FightCountUiIndex.hurt]: hero => [hero.total_dmg, hero.dmgPrecent],
  [FightCountUiIndex.beHut]: hero => [hero.total_be_hurt, hero.beHurtPrecent],
  [FightCountUiIndex.zhiLiao]: hero => [hero.total_heal, hero.healPrecent],
};

/** One hero in the statistics of a battle. */
export class FightCountItem extends VRdBase<FightCountItemVo | undefined> {
  declare heroItem: Group;
  declare heroName: Label;
  declare bar: ProgressBar;
  declare valueLb: Label;
  private slot?: HeroItemSlot;

  protected override dataChanged(): void {
    if (!this.data) return;
    const { countVo, indexId } = this.data;
    const [value, share] = deeds[indexId](countVo);
    this.slot ??= Object.assign(new HeroItemSlot(this.heroItem), { itemType: EItemType.itemType, isShowName: false });
    this.slot.updateData(countVo.heroHeadData);
    this.heroName.text = countVo.heroName;
    // The share is a fraction: 0.456 gives 45. Rounding down keeps anything short of 1 below 100.
    this.bar.value = Math.floor(100 * share);
    this.valueLb.text = convertToChineseUnits(value, 0);
  }

  override vRDestroy(): void {
    super.vRDestroy();
    // A row that never received data has no slot.
    this.slot?.destroy();
  }
}
