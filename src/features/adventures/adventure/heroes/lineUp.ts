/** Operations of the adventure's controller: who goes is chosen once, before a run. */
import { g } from '../../../../core/g.ts';
import { FunOpenType } from '../../../../core/role/FunOpenConst.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { HeroVo } from '../../../heroes/hero/roster/HeroVo.ts';
import { ADVENTURE_LINE_UP_EVT, support } from '../AdvConst.ts';

export const emptySlots = (): (HeroVo | undefined)[] => Array.from({ length: 6 }, () => undefined);

export function regLineUp(): void {
  g.AdvCtrl.aNetLit(11065, answer => {
    if (!g.AdvCtrl.isGranted(answer)) return;
    closeHeroMainUi();
    g.AdvCtrl.clkAdv();
  });
}

export function openHeroMainUi(): void {
  if (g.FunOpenCtrl.check(FunOpenType.GSZD_DUNGEON)) g.AdvCtrl.showView(ViewConst.adventureHeroMainUi);
}

export function closeHeroMainUi(): void {
  resetFightLs();
  g.AdvCtrl.closeView(ViewConst.adventureHeroMainUi);
}

function resetFightLs(): void {
  g.AdvCtrl.selFightLs = emptySlots();
}

/** A hero of the same kind was chosen; this one was. */
const chkIsSameChs = ({ base_id }: HeroVo): boolean => g.AdvCtrl.selFightLs.some(one => one?.base_id === base_id);
export const chkIsChsFgtLs = ({ id }: HeroVo): boolean => g.AdvCtrl.selFightLs.some(one => one?.id === id);

/** A hero was tapped: he joins the others, or leaves them. */
export function clkCzItem({ id }: { base_id: number; id?: number }): void {
  const hero = g.HeroCtrl.getHeroDataByRealm(0).find(one => one.id === id);
  if (!hero) return;
  const slots = g.AdvCtrl.selFightLs;
  const index = slots.findIndex(one => one?.id === id);
  if (index >= 0) slots[index] = undefined;
  else if (slots.every(one => one)) return g.ViewMgr.showTips('上阵人数已满');
  else if (chkIsSameChs(hero)) return g.ViewMgr.showTips('不能同时上阵2个相同修士');
  else if (hero.career === support) g.ViewMgr.showTips('不能上阵治疗修士');
  else slots[slots.indexOf(undefined)] = hero;
  g.AdvCtrl.sendEvent(ADVENTURE_LINE_UP_EVT, slots, hero);
}

/** Fills the empty slots with the best of those who are listed. */
export function clkAtBattle(tab: number, filter: number): void {
  const slots = g.AdvCtrl.selFightLs;
  if (slots.every(one => one)) return g.ViewMgr.showTips('上阵人数已满');
  const heroes = getDtByRlm(tab, filter).filter(({ career }) => career !== support);
  for (const [index, slot] of slots.entries()) {
    const next = slot ? undefined : heroes.find(one => !chkIsSameChs(one));
    if (!next) continue;
    slots[index] = next;
    g.AdvCtrl.sendEvent(ADVENTURE_LINE_UP_EVT, slots, next);
  }
}

/** The player's heroes of a faction, or with `filter` of a career; 0 for all. */
export function getDtByRlm(tab: number, filter: number): HeroVo[] {
  return g.HeroCtrl.sortHeroList(filter ? g.HeroCtrl.getHeroDataByCareer(tab) : g.HeroCtrl.getHeroDataByRealm(tab));
}

export function send11065(): void {
  const list = g.AdvCtrl.selFightLs.flatMap(one => one ? [{ id: one.id }] : []);
  if (list.length) g.AdvCtrl.snMsg(11065, { list });
  else g.AdvCtrl.shLang(15002);
}
