import { g } from '../../../../core/g.ts';
import { whenAllThere } from '../../../../core/doors.ts';
import { CtrlBase } from '../../../../core/mvc/CtrlBase.ts';
import { ModelBase } from '../../../../core/mvc/ModelBase.ts';
import { FunOpenType } from '../../../../core/role/FunOpenConst.ts';
import type { TabViewBase } from '../../../../core/view/TabViewBase.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { HeroVo } from '../../../heroes/hero/roster/HeroVo.ts';
import { type AutoStarPickVo, findRaisable, type HeroKind, raisedKinds } from './automatic.ts';
import { tabType, WORKSHOP_RESET_HERO_EVT, WORKSHOP_STAR_HERO_EVT } from './TianGongLuConst.ts';

class TianGongLuModel extends ModelBase {
  /** The tab with which the workshop opens. */
  currentMain = 1;
}

/** Some of the workshop's pages come with the screens of heroes and companions. */
const borrowedPages = ['HRlveUi', 'GAResUi'];
const files = ['tianGongLu.json'];
const nobody: ReadonlySet<number> = new Set();

/** The workshop of the city, where heroes, gear and pieces of animals become something else: which page opens, and what is picked there. */
export class TianGongLuCtrl extends CtrlBase<TianGongLuModel> {
  override m_curModel = new TianGongLuModel();
  /** The kind that is to be raised. */
  currStarUpHero: HeroKind | null = null;
  /** The hero who is to go back to his first stars. */
  currRelifeHero: HeroVo | null = null;
  /** Who is given up when all are raised together, by the hero whose star rises. */
  autoStarDict: Record<number, AutoStarPickVo> = {};

  override clearCtrlState(): void {
    this.currStarUpHero = this.currRelifeHero = null;
    this.autoStarDict = {};
  }

  /** Answers whether the player may enter. */
  openUi(tab: number = tabType.CbEquip): boolean {
    if (!g.FunOpenCtrl.check(FunOpenType.TIAN_GONG_LU)) return false;
    this.m_curModel.currentMain = tab;
    whenAllThere(borrowedPages, () => this.show(tab), () => g.ViewMgr.showTips('资源加载失败，请稍后再试'));
    return true;
  }

  /** Who is there already only changes the page. */
  private show(tab: number) {
    const open = g.ViewMgr.viewIsVisible(ViewConst.tianGongLuUi) && g.ViewMgr.getViewByName(ViewConst.tianGongLuUi);
    if (open) (open as TabViewBase).setSelectIdx(tab);
    else this.showView(ViewConst.tianGongLuUi, files, tab);
  }

  openAutoStarUi(): void {
    this.showView(ViewConst.heroAutoStarUi, files);
  }

  // ---- stars

  clickStarHeroItem(hero: { base_id: number } | null): void {
    const kind = hero && raisedKinds().find(({ base_id }) => base_id === hero.base_id) || null;
    if (kind?.base_id === this.currStarUpHero?.base_id) return;
    this.currStarUpHero = kind;
    g.HeroCtrl.sendEvent(WORKSHOP_STAR_HERO_EVT);
  }

  /** Whether one of a kind can have his next star at once. */
  canAutoStar(kind: HeroKind): boolean {
    return !!findRaisable(kind, nobody);
  }

  getHeroUpStarRed(): boolean {
    return g.FunOpenCtrl.check(FunOpenType.HERO_STAR_UP, false) && raisedKinds().some(kind => this.canAutoStar(kind));
  }

  // ---- going back

  /** Who stands in a line-up has to leave it first. */
  clickRelifeHeroItem(hero: { id?: number } | null): void {
    const owned = hero && g.HeroCtrl.getHeroDataByHeroId(hero.id ?? 0);
    if (!owned?.field_list.length) return this.sureClickRelifeHeroItem(owned);
    g.AlertCtrl.confirm('该修士已在玩法布阵中上阵，是否解除当前所有该修士的上阵？', () => {
        g.HeroCtrl.csRemove(owned.id);
        this.sureClickRelifeHeroItem(owned);
      });
  }

  sureClickRelifeHeroItem(hero: HeroVo | null): void {
    if (hero && hero.id === this.currRelifeHero?.id) return;
    this.currRelifeHero = hero;
    g.HeroCtrl.sendEvent(WORKSHOP_RESET_HERO_EVT);
  }
}
