import { g } from '../core/g.ts';
import { CtrlBase } from '../core/mvc/CtrlBase.ts';
import { ViewConst } from '../core/view/ViewConst.ts';

/** A hero as its card tells of it. */
export interface HeroTip {
  base_id: number;
  star: number;
  stage: number;
  lev: number;
}

/** The general office, and the card of a hero that others show. */
export class GnrlCtrl extends CtrlBase {
  /** The card of a hero that nobody owns; null for what is no hero. */
  getIHeroTipsDt(hero: HeroTip, _isPreview = true): HeroTip | null {
    return g.HeroCtrl.getHeroBaseByBaseId(hero.base_id) ? hero : null;
  }

  openHeroTips(hero: HeroTip | null | undefined): void {
    if (hero) this.showView(ViewConst.heroTips, [], hero);
  }
}
