/** Destiny: once the player's six best heroes have reached a level together, all of his heroes gain by it. */
import { g } from '../../../../core/g.ts';
import { HERO_DESTINY_EVT, HERO_RESONANCE_EVT } from '../../../../core/lists/HeroConst.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import type { HeroVo } from '../roster/HeroVo.ts';
import type { DestinyRow } from '../kinds/rows.ts';
import { tables } from '../kinds/tables.ts';

/** What the server has told of it; nothing yet at first. */
export interface HeroDestinyData {
  /** The level that the six have reached together, and the master level that the player has made of it. */
  destiny_lev?: number;
  destiny_big_lev?: number;
  /** The six; null for one that the player hasn't. */
  hero_list?: (HeroVo | null)[];
}

export function getHeroDestinyLvConfig(level: number): DestinyRow | null {
  return tables().getHeroDestinyConfig()[level] ?? null;
}

/** The next master level; null after the last, and until the server has told of the present one. */
export function getNextDestiny(): DestinyRow | null {
  const { destiny_big_lev } = g.HeroCtrl.heroDestinyData;
  return destiny_big_lev === undefined ? null : getHeroDestinyLvConfig(destiny_big_lev + 1);
}

/** Whether the master level can be raised. */
export function getHeroDestinyRed(): boolean {
  const next = getNextDestiny();
  return !!next && (g.HeroCtrl.heroDestinyData.destiny_lev ?? 0) >= next.need_all_hero_lv;
}

/** Whether a hero is one of the six; a mere kind isn't. */
export function checkInDestinyHero(heroId: number | undefined): boolean {
  return !!g.HeroCtrl.heroDestinyData.hero_list?.some(hero => hero && hero.id === heroId);
}

// ---- screens

export function opHeroDestinyUi(): void {
  g.ViewMgr.showViewThen(ViewConst.heroDestinyUi, send31901, ['hero.json', 'hero1.json']);
}

export function closeHeroDestinyUi(): void {
  g.ViewMgr.closeView(ViewConst.heroDestinyUi);
}

/** Opens the screen of one of the six, by its place. */
export function chkHeroDt(index: number): void {
  const hero = g.HeroCtrl.heroDestinyData.hero_list?.[index];
  if (hero) g.HeroCtrl.send20001(hero.id);
}

/** Tells who resonates with a hero. */
export function opHeroResonanceUi(hero: HeroVo): void {
  g.ViewMgr.showViewThen(ViewConst.heroResonanceUi, () => g.HeroCtrl.sendEvent(HERO_RESONANCE_EVT, hero), ['hero.json', 'hero1.json']);
}

export function cpHeroResonanceUi(): void {
  g.ViewMgr.closeView(ViewConst.heroResonanceUi);
}

// ---- the server

export function send31901(): void {
  g.HeroCtrl.snMsg(31901);
}

export function send31902(): void {
  g.HeroCtrl.snMsg(31902);
}

export function on31901({ res, msg, destiny_lev, destiny_big_lev, hero_list }: Answer<31901>): void {
  if (!res) return g.GlobalCtrl.showErrorMsg(msg);
  const ids = hero_list.map(({ hero_id }) => hero_id).filter(id => id);
  g.HeroCtrl.heroDestinyData = { destiny_lev, destiny_big_lev, hero_list: ids.map(g.HeroCtrl.getHeroDataByHeroId) };
  g.HeroCtrl.sendEvent(HERO_DESTINY_EVT);
}

export function on31902({ res, msg, destiny_big_lev }: Answer<31902>): void {
  if (!res) return g.GlobalCtrl.showErrorMsg(msg);
  if (destiny_big_lev) g.HeroCtrl.heroDestinyData.destiny_big_lev = destiny_big_lev;
  g.HeroCtrl.sendEvent(HERO_DESTINY_EVT, true);
}
