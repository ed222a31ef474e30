/** Lists of heroes from which the workshop's pages choose; their rows belong to it. */
import type { ItemRenderer } from '../../../../engine/ui/ItemRenderer.ts';
import { g } from '../../../../core/g.ts';
import { classOf } from '../../../../core/registry.ts';
import { HeroFilterBaseComp } from '../filters/HeroFilterBaseComp.ts';
import type { HeroVo } from '../roster/HeroVo.ts';

const rowOf = (name: string) => classOf(name) as new () => ItemRenderer;

/** With so many stars a hero can begin anew. */
const relifeStar = 6;

/** Heroes who can go back to the stars that they came with. Another filter takes the choice back. */
export class HeroFilterRelife extends HeroFilterBaseComp {
  protected override getItemRenderer(): new () => ItemRenderer {
    return rowOf('HeroItemRd_Relife');
  }

  protected override filterHeroList(heroes: HeroVo[]): HeroVo[] {
    return g.HeroCtrl.sortHeroList(heroes.filter(({ star }) => star >= relifeStar));
  }

  override selectRadioBtn(index: number): void {
    g.TianGongLuCtrl.clickRelifeHeroItem(null);
    super.selectRadioBtn(index);
  }
}

/** Kinds that come with so many stars are raised many at once. */
const raisedStar = 4;

/** Kinds of heroes, whether the player has them or not. Another filter takes the choice back. */
export class HeroFilterUpStar extends HeroFilterBaseComp<ReturnType<typeof g.HeroCtrl.getHeroCfgListByStar>[number]> {
  protected override getItemRenderer(): new () => ItemRenderer {
    return rowOf('HeroItemRd_UpStar');
  }

  override refreshHeroList(): void {
    const { filterType, selectIndex } = this;
    this.show(g.HeroCtrl.getHeroCfgListByStar(raisedStar, filterType ? 0 : selectIndex, filterType ? selectIndex : 0));
  }

  override selectRadioBtn(index: number): void {
    g.TianGongLuCtrl.clickStarHeroItem(null);
    super.selectRadioBtn(index);
  }
}
