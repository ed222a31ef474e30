/** What a step up has brought: screens compare a hero with what he was when it was asked for. */
import { g } from '../../../../core/g.ts';
import { HERO_GROWTH_RESULT_EVT } from '../../../../core/lists/HeroConst.ts';
import { ATTR_POS_INDEX } from '../../../../core/role/attributes.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { HeroVo } from '../roster/HeroVo.ts';
import type { HeroAttrResultRowVo, HeroAttrResultVo } from '../records.ts';

/** Rows of a result that are no attributes: combat power, and the level cap of an awakened hero. */
export const resultKeys = { power: 999, cap: 888 } as const;

/** Keeps a hero as he is, before he asks to grow. */
export function keepHero(heroId: number): void {
  g.HeroCtrl.lastStarUpDt = g.HeroCtrl.getHeroDataByHeroId(heroId);
}

/** The main attributes of a hero, before and after, in their usual order. */
export function compareMainAttributes(before: HeroVo, after: HeroVo): HeroAttrResultRowVo[] {
  const valueOf = ({ attr_list }: HeroVo, key: number) => attr_list.find(one => one.key === key)?.value;
  return ATTR_POS_INDEX.flatMap(key => {
    const cur_value = valueOf(after, key);
    return cur_value === undefined ? [] : { key, cur_value, last_value: valueOf(before, key) ?? 0 };
  });
}

/** Shows what a promotion or a star has brought. */
export function openHeroAttributeResultUi(result: HeroAttrResultVo): void {
  g.ViewMgr.showViewThen(ViewConst.heroAttributeResultUi, () => g.HeroCtrl.sendEvent(HERO_GROWTH_RESULT_EVT, result), ['hero1.json']);
}
