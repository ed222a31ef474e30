import { g } from '../core/g.ts';
import { CtrlBase } from '../core/mvc/CtrlBase.ts';
import { FunOpenType } from '../core/role/FunOpenConst.ts';

/** The page on which heroes are resolved. */
const resolving = 3;

/** The workshop of the city: so far it combines, and leads to where heroes are resolved. */
export class TianGongLuCtrl extends CtrlBase {
  /** Its other pages aren't open yet. Answers whether the player may enter. */
  openUi(page?: number): boolean {
    const { FunOpenCtrl } = g;
    if (!FunOpenCtrl.check(FunOpenType.TIAN_GONG_LU) || page === resolving && !FunOpenCtrl.check(FunOpenType.HERO_DECOMPOSE)) return false;
    if (page === undefined) g.CombCtrl.openCombUi();
    else if (page === resolving) g.HeroCtrl.openHeroResolveUi();
    else g.ViewMgr.showTips('暂未开放');
    return true;
  }
}
