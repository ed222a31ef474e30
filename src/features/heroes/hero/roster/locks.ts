/** What keeps a hero from being given away: the player's lock, line-ups, and others who hold it. */
import { g } from '../../../../core/g.ts';
import { HERO_LEFT_LINEUPS_EVT, HERO_LOCK_CHANGED_EVT } from '../../../../core/lists/HeroConst.ts';
import type { Answer } from '../../../../net/schema/index.ts';

export { gLock } from './held.ts';

/** 1 locks a hero, 0 unlocks it. */
export function send20014(heroId: number, status: number): void {
  g.HeroCtrl.snMsg(20014, { hero_id: heroId, status });
}

export function on20014(lock: Answer<20014>): void {
  if (!lock.res) return g.GlobalCtrl.showErrorMsg(lock.msg);
  g.ViewMgr.showTips(lock.status === 1 ? '锁定成功' : '解锁成功');
  g.HeroCtrl.sendEvent(HERO_LOCK_CHANGED_EVT, lock);
}

/** Takes a hero out of all line-ups. */
export function csRemove(heroId: number): void {
  g.HeroCtrl.snMsg(14024, { id: heroId });
}

export function scRemove({ res, msg }: Answer<14024>): void {
  if (!res) return g.GlobalCtrl.showErrorMsg(msg);
  g.ViewMgr.showTips('下阵成功');
  g.HeroCtrl.sendEvent(HERO_LEFT_LINEUPS_EVT);
}
