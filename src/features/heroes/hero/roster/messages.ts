/** What the server tells of the player's heroes, and which of them the screens show. */
import { g } from '../../../../core/g.ts';
import { HERO_ROOM_EVT, HEROES_CHANGED_EVT } from '../../../../core/lists/HeroConst.ts';
import type { Notice } from '../../../../core/mvc/event.ts';
import type { FILTER_HEROES_EVT } from '../../../../core/lists/HeroConst.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { type Attributes, type HeroVo, heroVo, type SentHero } from './HeroVo.ts';

/** A hero as the server sends it, as the game knows it. One of another player brings what that player's guild adds. */
export function get20001Data(hero: SentHero, isOwn = true, more: Attributes = []): HeroVo {
  return heroVo(hero, isOwn, more);
}

export function send20000(): void {
  g.HeroCtrl.snMsg(20000);
}

/** Asks for a hero afresh: the answer opens its screen. */
export function send20001(heroId: number): void {
  g.HeroCtrl.snMsg(20001, { id: heroId });
}

/** All heroes; those that the tables don't know are left out. */
export function on20000({ list, resolve_flag, max_num, buy_count }: Answer<20000>): void {
  const ctrl = g.HeroCtrl;
  ctrl.heroScmdDt = {};
  ctrl.weaSkinList = [];
  for (const hero of list.filter(({ base_id }) => ctrl.getHeroBaseByBaseId(base_id))) {
    store(hero);
    ctrl.weaSkinList.push({ base_id: hero.base_id, skin_id: hero.skin_id });
  }
  ctrl.autoResolveHero = resolve_flag === 1;
  tellRoster();
  ctrl.maxN = max_num;
  ctrl.buyC = buy_count;
  ctrl.sendEvent(HERO_ROOM_EVT, max_num, buy_count);
}

/** One hero, asked for to open its screen. Its arrows lead through the list in which the player found it. */
export function on20001(sent: Answer<20001>): void {
  const hero = store(sent);
  const listed = tellRoster();
  if (!g.ViewMgr.viewIsVisible(ViewConst.heroMainUi)) g.HeroCtrl.heroIdLs = listed.map(({ id }) => id);
  g.HeroCtrl.opHMainFun(hero);
}

/** New heroes, or changed ones. */
export function on20002({ flag, list }: Answer<20002>): void {
  const ctrl = g.HeroCtrl;
  const known = ctrl.heroScmdDt;
  if (!known) return;
  const isChange = flag === 1;
  const stored = list.filter(({ id }) => !isChange || id in known).map(store);
  if (!isChange && ctrl.autoResolveHero) stored.forEach(ctrl.checkAutoResolve);
  ctrl.curHDt = ctrl.curHDt && (known[ctrl.curHDt.id] ?? ctrl.curHDt);
  tellRoster();
  for (const hero of list) wearSkin(hero);
}

export function on20003({ ids }: Answer<20003>): void {
  const ctrl = g.HeroCtrl;
  for (const { id } of ids) delete ctrl.heroScmdDt?.[id];
  ctrl.heroIdLs = ctrl.heroIdLs.filter(id => !ids.some(gone => gone.id === id));
  ctrl.forgetChosen(ids.map(({ id }) => id));
  tellRoster();
}

export function on20099({ msg }: Answer<20099>): void {
  g.GlobalCtrl.showErrorMsg(msg);
}

function store(hero: SentHero): HeroVo {
  return (g.HeroCtrl.heroScmdDt ??= {})[hero.id] = g.HeroCtrl.get20001Data(hero);
}

/** All heroes of a kind wear the same skin. */
function wearSkin({ base_id, skin_id }: SentHero) {
  const { weaSkinList } = g.HeroCtrl;
  const known = weaSkinList.filter(one => one.base_id === base_id);
  for (const one of known) one.skin_id = skin_id;
  if (!known.length) weaSkinList.push({ base_id, skin_id });
}

/** Tells all screens of the heroes of the chosen filter, in their order. */
function tellRoster(): HeroVo[] {
  g.HeroCtrl.checkHeroSysRed();
  return tellFiltered();
}

function tellFiltered(): HeroVo[] {
  const { cBSelctRealm, cBFilterSelectType, m_curModel } = g.HeroCtrl;
  const heroes = cBFilterSelectType === 1 ? g.HeroCtrl.getHeroDataByCareer(cBSelctRealm) : g.HeroCtrl.getHeroDataByRealm(cBSelctRealm);
  const sorted = g.HeroCtrl.sortHeroList(heroes);
  m_curModel.sendEvent(HEROES_CHANGED_EVT, sorted);
  return sorted;
}

/** A screen has chosen a faction or a career. */
export function gDtByRlm(event: Notice<typeof FILTER_HEROES_EVT>): void {
  const [value, filterType] = event.getDataArray()!;
  g.HeroCtrl.cBSelctRealm = value;
  g.HeroCtrl.cBFilterSelectType = filterType ? 1 : 0;
  tellFiltered();
}
