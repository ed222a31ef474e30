/** Operations of the general office: a hero is swapped for another of his faction, who waits until he is kept or refused. */
import { g } from '../../../core/g.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { gLock } from '../../heroes/hero/roster/held.ts';
import type { HeroVo } from '../../heroes/hero/roster/HeroVo.ts';
import { OFFICE_SWAP_EVT, OFFICE_SWAP_HERO_CHOSEN_EVT, OFFICE_SWAPPABLE_HEROES_EVT, type Swap, unswappable } from './GnrlConst.ts';

const nobody: Swap = { heroDt: null, bId: 0, isCancel: false, isSave: false, isMthBack: false };

const isFree = (hero: HeroVo) => (hero.star === 4 || hero.star === 5) && !gLock(hero, unswappable);

/** Lists those who can be swapped, of a faction or of all (0). */
export function listSwappable(realm: number): void {
  const heroes = g.HeroCtrl.getHeroDataByRealm(realm).filter(isFree);
  g.GnrlCtrl.sendEvent(OFFICE_SWAPPABLE_HEROES_EVT, g.HeroCtrl.sortHeroList(heroes));
}

export function clickHeroItem(id: number): void {
  const heroDt = g.HeroCtrl.getHeroDataByHeroId(id);
  if (g.GnrlCtrl.isSave) g.ViewMgr.showTips('请先保存或者取消当前置换的修士信息');
  else if (heroDt) g.GnrlCtrl.sendEvent(OFFICE_SWAP_HERO_CHOSEN_EVT, { ...nobody, heroDt });
}

export function send30302(): void {
  g.GnrlCtrl.snMsg(30302);
}
export function send30303(id: number): void {
  g.GnrlCtrl.snMsg(30303, { id });
}
export function send30304(id: number): void {
  g.GnrlCtrl.snMsg(30304, { id });
}
export function send30305(id: number): void {
  g.GnrlCtrl.snMsg(30305, { id });
}

function show(id: number, bId: number, isMthBack = false) {
  const isWaiting = bId > 0;
  g.GnrlCtrl.isSave = isWaiting;
  const heroDt = g.HeroCtrl.getHeroDataByHeroId(id) ?? null;
  g.GnrlCtrl.sendEvent(OFFICE_SWAP_EVT, { heroDt, bId, isCancel: isWaiting, isSave: isWaiting, isMthBack });
}

/** Whoever waits since the last time is found as he was. */
export function recvSwapInfo({ res, msg, change_list: [waiting] }: Answer<30302>): void {
  if (!g.GnrlCtrl.isGranted({ res, msg })) return;
  if (waiting) return show(waiting.id, waiting.base_id);
  g.GnrlCtrl.isSave = false;
  g.GnrlCtrl.sendEvent(OFFICE_SWAP_EVT, nobody);
}

export function recvSwapped(answer: Answer<30303>): void {
  if (g.GnrlCtrl.isGranted(answer)) show(answer.id, answer.base_id, true);
}

/** The new one was kept, or refused. */
export function recvDecided(answer: Answer<30304> | Answer<30305>): void {
  if (g.GnrlCtrl.isGranted(answer)) show(answer.id, 0);
}
