/** Operations of the adventure's controller: one hero fights one guard, and what the guard leaves is taken afterwards. */
import { g } from '../../../../core/g.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { ADVENTURE_FIGHTER_EVT, ADVENTURE_GUARD_EVT } from '../AdvConst.ts';
import { copyOf, heroOf } from '../floor/floor.ts';
import type { AdvFightVo, AdvGridVo, AdvHeroVo } from '../records.ts';

/** In ms, between one thing that is taken and the next. */
const pause = 250;

export function regFights(): void {
  g.AdvCtrl.aNetLit(11066, answer => {
    if (g.AdvCtrl.isGranted(answer)) closeFightUi();
  });
  g.AdvCtrl.aNetLit(11075, recvFighter);
  g.AdvCtrl.aNetLit(11077, recvGuard);
}

// ---- who fights

export function send11075(hero_id: number): void {
  g.AdvCtrl.snMsg(11075, { hero_id });
}

export function clkFightItem({ hp, heroDt }: AdvHeroVo): void {
  if (hp) send11075(heroDt.id);
  else g.ViewMgr.showTips('死亡修士无法选择');
}

function recvFighter(answer: Answer<11075>) {
  const { mainUiDt } = g.AdvCtrl;
  if (!g.AdvCtrl.isGranted(answer) || !mainUiDt) return;
  mainUiDt.sHeroId = answer.hero_id;
  g.AdvCtrl.sendEvent(ADVENTURE_FIGHTER_EVT, answer.hero_id, g.AdvCtrl.heroOfRun(answer.hero_id));
}

// ---- against whom

/** Asks who stands on a cell. */
export function send11077({ id }: AdvGridVo): void {
  const { mainUiDt } = g.AdvCtrl;
  if (!mainUiDt) return;
  if (mainUiDt.heroLs.some(({ hp }) => hp > 0)) g.AdvCtrl.snMsg(11077, { grid_id: id });
  else g.ViewMgr.showTips('修士已全部阵亡，无法继续挑战');
}

function recvGuard({ grid_id: gridId, hero_list: [guard] }: Answer<11077>) {
  const { mainUiDt } = g.AdvCtrl;
  if (!mainUiDt) return;
  g.AdvCtrl.chooseLiving();
  openFightUi({
    gridId, heroList: mainUiDt.heroLs.map(copyOf), bossData: guard && heroOf(guard), myData: g.AdvCtrl.heroOfRun(mainUiDt.sHeroId),
  });
}

function openFightUi(record: AdvFightVo): void {
  g.AdvCtrl.showViewThen(ViewConst.adventureFightUi, () => g.AdvCtrl.sendEvent(ADVENTURE_GUARD_EVT, record));
}

function closeFightUi(): void {
  g.AdvCtrl.closeView(ViewConst.adventureFightUi);
}

// ---- the fight

export function send11066(grid_id: number): void {
  const { mainUiDt } = g.AdvCtrl;
  if (!mainUiDt) return;
  if (!mainUiDt.sHeroId) return g.ViewMgr.showTips('请先选择出战修士');
  if (!g.FightCtrl.gCanFight()) return;
  g.AdvCtrl.mstrFightDt = { hero_id: mainUiDt.sHeroId, grid_id, is_skip: mainUiDt.isSkip };
  g.AdvCtrl.snMsg(11066, g.AdvCtrl.mstrFightDt);
}

/** The same guard once more, by whoever is chosen now. */
export function againHandler(): void {
  if (g.AdvCtrl.mstrFightDt) send11066(g.AdvCtrl.mstrFightDt.grid_id);
}

/** Whether fights are to be skipped. */
export function send11089(is_skip: number): void {
  if (g.AdvCtrl.mainUiDt) g.AdvCtrl.mainUiDt.isSkip = is_skip;
  g.AdvCtrl.snMsg(11089, { is_skip });
}

// ---- what the guard leaves

/** The fight was won, and watched: takes what it has brought, one thing after another. */
export function triggerGridAward(): void {
  const waiting = g.AdvCtrl.mFightGridIdList;
  const id = waiting.shift();
  if (id === undefined) return;
  // Who came to the floor sooner has taken it there.
  if (g.AdvCtrl.getGridDtById(id)?.atOpen) g.AdvCtrl.send11063(id);
  if (waiting.length) g.AdvCtrl.awardTimer = g.Schedule.onceCall(pause, triggerGridAward, g.AdvCtrl);
}

export function stopGridAwards(): void {
  g.Schedule.removeTimesCall(g.AdvCtrl.awardTimer);
  g.AdvCtrl.mFightGridIdList = [];
}
