import type { Group } from '../../../engine/display/Group.ts';
import { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import type { ProgressBar } from '../../../engine/ui/ProgressBar.ts';
import { convertToChineseUnits } from '../../../core/utils/numbers.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import { type CountColumn, FightCountUiIndex, type HeroCount } from '../fight/ends/statistics.ts';
import { ComHeroHeadSlot } from '../../../ui/heads/ComHeroHeadSlot.ts';
import { HeroItemSlot } from '../../../ui/heads/HeroItemSlot.ts';
import { IconCell } from '../../../ui/parts/IconCell.ts';
import { EItemType } from '../../../ui/tips/TipsConst.ts';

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
    this.slot ??= Object.assign(new HeroItemSlot(this.heroItem, true), { itemType: EItemType.itemType, isShowName: false });
    this.slot.updateData(countVo.heroHeadData);
    this.heroName.text = countVo.heroName;
    this.bar.value = Math.floor(100 * share);
    this.valueLb.text = convertToChineseUnits(value, 0);
  }

  override vRDestroy(): void {
    super.vRDestroy();
    this.slot?.destroy();
  }
}

/** What the older rows of the statistics show. */
export interface HurtCount extends Pick<HeroCount, 'heroHeadData' | 'heroName' | 'starCount' | 'isDead' | 'isLeft'> {
  hurtValue: number;
  /** The share of the highest damage. */
  hurtPrecent: number;
}

/** How wide their bars are, and where these begin on either side. */
const barWidth = 144;
const barStart = { left: 99, right: 9 };

/** A hero's damage, drawn into a part of somebody else's skin. No screen has such parts any more. */
export class FightCountItem1 extends IconCell {
  private readonly head = new ComHeroHeadSlot(this.part('heroItem'));
  /** Cuts the bar off where the value ends. */
  private readonly cover = Object.assign(new Image('sys_mask_hei'), { width: barWidth, height: 16, y: 45, scale9Grid: [5, 5, 5, 5] });

  constructor(view: Group) {
    super(view, '');
    view.addChild(this.cover);
    const bar = this.part('hurtProcess');
    if (bar) bar.mask = this.cover;
  }

  updateData({ heroHeadData, heroName, hurtValue, hurtPrecent, starCount, isDead, isLeft }: HurtCount): void {
    this.head.updateData(heroHeadData);
    this.setText('heroName', heroName);
    this.setText('hurtLabel', hurtValue);
    this.setText('starLabel', starCount);
    this.showPart('deadImage', isDead);
    Object.assign(this.cover, { x: isLeft ? barStart.left : barStart.right, width: Math.floor(barWidth * hurtPrecent) });
  }

  override destroy(): void {
    this.head.destroy();
    super.destroy();
  }
}
