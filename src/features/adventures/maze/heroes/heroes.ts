/** Operations of the maze's controller: what is left of the heroes, who can be hired, and the exchange. */
import { g } from '../../../../core/g.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { HeroVo } from '../../../heroes/hero/roster/HeroVo.ts';
import { int64 } from '../../../../net/int64.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import {
  exchangeToken, type ItemCount, MAZE_EXCHANGEABLE_HEROES_EVT, MAZE_HEROES_EVT, MAZE_HEROES_FOR_HIRE_EVT, MAZE_ITEM_COUNT_EVT, SGC5,
  starsToExchange, type WoundedHero,
} from '../MzConst.ts';

/** All the life that a hero can have. */
const fullLife = 10_000;

// ---- their life

export function rd20217({ res, msg, hp_list }: Answer<20217>): void {
  if (!res) return g.GlobalCtrl.showErrorMsg(msg);
  g.MzCtrl.bloodDtLs = hp_list.map(({ role_id: rId, id: uId, hp }) => ({ rId, uId, hp }));
  tellHeroes();
  upItems();
}

function tellHeroes() {
  g.MzCtrl.sendEvent(MAZE_HEROES_EVT, gHeroLs());
}

/** One by himself. */
export function gHeroBl(id: number, roleId: int64): number {
  if (!g.RoleCtrl.getRoleInfo()) return 0;
  return g.MzCtrl.bloodDtLs?.find(one => one.uId === id && one.rId.isEqual(roleId))?.hp ?? fullLife;
}

/** Those whom the player has hired, then his own. */
export function gHeroLs(): WoundedHero[] {
  const own = g.HeroCtrl.sortHeroList(g.HeroCtrl.getHeroDataByRealm(0));
  return [...gLeaseLs(), ...own].map(hero => ({ ...hero, hp: gHeroBl(hero.id, hero.role_id), hp_max: fullLife }));
}

export function opHBag(): void {
  g.MzCtrl.showViewThen(ViewConst.mzHBag, tellHeroes);
}

// ---- the potion

const count = (base_id: number): ItemCount => ({ base_id, quantity: g.PropsCtrl.findGoodsNum(base_id) });

/** There may be more or fewer in the bag. */
export function upItems(): void {
  g.MzCtrl.sendEvent(MAZE_ITEM_COUNT_EVT, count(g.MzCtrl.m_curModel.gBloodCs));
}

export function opCstl(): void {
  g.MzCtrl.showViewThen(ViewConst.mzCstl, () => {
    tellHeroes();
    upItems();
  });
}

export function altCstl(): void {
  g.AlertCtrl.confirm(g.MzCtrl.gLang(7702), sd20218);
}

function sd20218(): void {
  if (count(g.MzCtrl.m_curModel.gBloodCs).quantity) g.MzCtrl.snMsg(20218);
  else g.ViewMgr.showTips('丹药不足');
}

export function tipsCstl(): void {
  g.BackpackCtrl.showItemTips([], g.PropsCtrl.getItemDataConfigByBaseId(g.MzCtrl.m_curModel.gBloodCs), true);
}

// ---- for hire

export function gLeaseLs(): HeroVo[] {
  return g.MzCtrl.leaseLs ?? [];
}

/** They belong to nobody. */
export function rentHeroes(heroes: Answer<20211>['rent_list']): void {
  g.MzCtrl.leaseLs = heroes.map(hero => ({ ...g.HeroCtrl.get20001Data(hero, false), role_id: new int64(0, 0) }));
}

export function rd20210({ res, msg, index: cell, hero_list }: Answer<20210>): void {
  if (!res) return g.GlobalCtrl.showErrorMsg(msg);
  const { cPubHDic, isCanMv } = g.MzCtrl;
  cPubHDic[cell] = hero_list.map((hero, index) => ({
    index, heroDt: { ...g.HeroCtrl.get20001Data(hero, false), role_id: new int64(0, 0) }, isBoss: hero_list.length === 1, isSel: false, isCanMv,
  }));
  g.MzCtrl.sendEvent(MAZE_HEROES_FOR_HIRE_EVT, cPubHDic[cell]);
}

/** One of those on offer was tapped. */
export function sPubIdx(index: number): void {
  const offer = g.MzCtrl.cPubHDic[g.MzCtrl.gridIndex];
  g.MzCtrl.pubIdx = index;
  if (!offer) return;
  for (const one of offer) one.isSel = one.index === index;
  g.MzCtrl.sendEvent(MAZE_HEROES_FOR_HIRE_EVT, offer);
}
export function gPubIdx(): number {
  return g.MzCtrl.pubIdx;
}

// ---- the exchange

/** Heroes who can be exchanged. */
function gZhHeroLs(): (HeroVo & { is_herotran_choice: boolean })[] {
  const heroes = g.HeroCtrl.getHeroDataByRealm(0).filter(({ base_id, star }) => SGC5.includes(base_id) && star === starsToExchange);
  return g.HeroCtrl.sortHeroList(heroes).map(hero => ({ ...hero, is_herotran_choice: hero.id === g.MzCtrl.zhSelHero?.id }));
}

export function opZhdjUi(): void {
  g.MzCtrl.showViewThen(ViewConst.cngItem, () => {
    g.MzCtrl.sendEvent(MAZE_EXCHANGEABLE_HEROES_EVT, gZhHeroLs());
    g.MzCtrl.sendEvent(MAZE_ITEM_COUNT_EVT, count(exchangeToken));
  });
}

/** He is the one to be exchanged. */
export function clickHeroItem(hero: { id?: number }): void {
  g.MzCtrl.zhSelHero = hero;
  g.MzCtrl.sendEvent(MAZE_EXCHANGEABLE_HEROES_EVT, gZhHeroLs());
}

export function sd30310(): void {
  const { zhSelHero } = g.MzCtrl;
  if (zhSelHero?.id) g.MzCtrl.snMsg(30310, { id: zhSelHero.id });
  else g.ViewMgr.showTips('请选择进行置换的修士');
}

export function rd30310({ res, msg, new_base_id }: Answer<30310>): void {
  if (!res) return g.GlobalCtrl.showErrorMsg(msg);
  g.MzCtrl.zhSelHero = undefined;
  g.MzCtrl.closeView(ViewConst.cngItem);
  g.HeroCtrl.opPrevUi(new_base_id);
}
