/** Operations of the adventure's controller: rewards for kills, the ranking, and what the zone tells at the end. */
import { g } from '../../../../core/g.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { RankType } from '../../../contests/rankings/RankConst.ts';
import {
  ADVENTURE_KILL_PROGRESS_EVT, ADVENTURE_KILL_TARGETS_EVT, ADVENTURE_RANKING_EVT, ADVENTURE_RESULT_EVT, KILLS_EVT, resources,
} from '../AdvConst.ts';
import { killsOf } from '../floor/floor.ts';
import type { AdvResultItemVo } from '../records.ts';


export function regRewards(): void {
  const { AdvCtrl } = g;
  AdvCtrl.aNetLit(11081, ({ list }) => {
    if (list.length) openResultUi(list.map(({ base_id: baseId, num }) => ({ baseId, num })));
  });
  AdvCtrl.aNetLit(11084, answer => {
    AdvCtrl.isGranted(answer);
    exeAwardUi();
  });
  AdvCtrl.aNetLit(11085, recvKills);
}

// ---- for kills

export function openAwardUi(): void {
  g.AdvCtrl.showViewThen(ViewConst.adventureTarAwardUi, exeAwardUi, resources);
}

/** Tells what there is to take. */
function exeAwardUi(): void {
  g.AdvCtrl.sendEvent(ADVENTURE_KILL_TARGETS_EVT, { award: g.AdvCtrl.m_curModel.getAwdCfg(), info: g.AdvCtrl.mainUiDt?.killLs ?? [] });
}

export function closeAwardUi(): void {
  g.AdvCtrl.closeView(ViewConst.adventureTarAwardUi);
}

export function send11084(num: number): void {
  g.AdvCtrl.snMsg(11084, { num });
}

export function getKillNum(): number {
  return g.AdvCtrl.mainUiDt?.killNum ?? 0;
}

function recvKills({ kill_process_list, kill_num: killNum }: Answer<11085>) {
  const { mainUiDt } = g.AdvCtrl;
  if (!mainUiDt) return;
  const { killLs, killMNum, isGot } = Object.assign(mainUiDt, killsOf(kill_process_list), { killNum });
  g.AdvCtrl.sendEvent(ADVENTURE_KILL_PROGRESS_EVT, killLs);
  g.AdvCtrl.sendEvent(KILLS_EVT, killNum, killMNum, isGot);
  g.AdvCtrl.checkRed();
}

// ---- the ranking

export function openRankUi(): void {
  g.AdvCtrl.showViewThen(ViewConst.adventureRankUi, () => g.RankCtrl.send15001(RankType.adventure, 1, 100), resources);
}

export function closeRankUi(): void {
  g.AdvCtrl.closeView(ViewConst.adventureRankUi);
}

/** The rankings hand on every board that comes. */
export function getAdvDt(board?: Answer<15001>): void {
  if (board) g.AdvCtrl.sendEvent(ADVENTURE_RANKING_EVT, board);
}

// ---- the result

function openResultUi(items: AdvResultItemVo[]): void {
  g.AdvCtrl.showViewThen(ViewConst.adventureResultUi, () => g.AdvCtrl.sendEvent(ADVENTURE_RESULT_EVT, items));
}

export function closeResultUi(): void {
  g.AdvCtrl.closeView(ViewConst.adventureResultUi);
}
