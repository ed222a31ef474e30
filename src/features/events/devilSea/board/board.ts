/** Operations of the devil sea's controller: the board, what lies under its seals, and what is around it. */
import { g } from '../../../../core/g.ts';
import type { DevilSeaGridAwardVo } from '../../../../net/schema/events/devilSea.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { DEVIL_SEA_BOARD_EVT, DEVIL_SEA_REWARD_CELLS_EVT, DEVIL_SEA_SEALS_UNDONE_EVT, treasureStatus } from '../DevilSeaConst.ts';
import type { BoxRow } from '../DevilSeaModel.ts';

export type FoundItem = DevilSeaGridAwardVo['items'][number];

export function send19370(): void {
  g.DevilSeaCtrl.snMsg(19370);
}

/** Undoes 1 or 5 seals. */
export function send19371(times: number): void {
  g.DevilSeaCtrl.snMsg(19371, { times });
}

/** Takes all reward cells that wait. */
export function send19372(): void {
  g.DevilSeaCtrl.snMsg(19372);
}

/** Opens the next box. */
export function send19373(): void {
  g.DevilSeaCtrl.snMsg(19373);
}

export function rv19370({ times, round, get_times, unlock_grid_list, grid_award_list }: Answer<19370>): void {
  const ctrl = g.DevilSeaCtrl;
  Object.assign(ctrl, { times, round, get_times });
  for (const known of [ctrl.unlockGridDic, ctrl.unlockGridItemsDic, ctrl.gridAwardDic]) known.clear();
  noteOpen(unlock_grid_list);
  for (const one of grid_award_list) ctrl.gridAwardDic.set(one.id, one);
  ctrl.sendEvent(DEVIL_SEA_BOARD_EVT);
}

function noteOpen(cells: Answer<19370>['unlock_grid_list']) {
  for (const { id, items } of cells) {
    g.DevilSeaCtrl.unlockGridDic.set(id, true);
    g.DevilSeaCtrl.unlockGridItemsDic.set(id, items);
  }
}

export function rv19371({ res, msg, unlock_grid_list, times }: Answer<19371>): void {
  if (res !== 1) return g.GlobalCtrl.showErrorMsg(msg);
  noteOpen(unlock_grid_list);
  g.DevilSeaCtrl.times = times;
  g.DevilSeaCtrl.sendEvent(DEVIL_SEA_SEALS_UNDONE_EVT, unlock_grid_list.map(({ id }) => id));
}

export function rv19372({ res, msg, grid_id_list }: Answer<19372>): void {
  if (res !== 1) return g.GlobalCtrl.showErrorMsg(msg);
  for (const { grid_id } of grid_id_list) setState(grid_id, treasureStatus.HAS_GET);
  g.DevilSeaCtrl.sendEvent(DEVIL_SEA_BOARD_EVT);
}

export function rv19373({ res, msg, times, get_times }: Answer<19373>): void {
  if (res !== 1) return g.GlobalCtrl.showErrorMsg(msg);
  Object.assign(g.DevilSeaCtrl, { times, get_times });
  g.DevilSeaCtrl.sendEvent(DEVIL_SEA_BOARD_EVT);
}

export function rv19374({ list }: Answer<19374>): void {
  for (const { id, state } of list) setState(id, state);
  g.DevilSeaCtrl.sendEvent(DEVIL_SEA_REWARD_CELLS_EVT);
}

function setState(id: number, state: number) {
  const cell = getGridAwardVo(id);
  if (cell) cell.state = state;
}

export const getIsGridUnlock = (id: number): boolean => g.DevilSeaCtrl.unlockGridDic.has(id);

export const getGridUnlockItemsVo = (id: number): FoundItem[] | undefined => g.DevilSeaCtrl.unlockGridItemsDic.get(id);

export const getGridAwardVo = (id: number): DevilSeaGridAwardVo | undefined => g.DevilSeaCtrl.gridAwardDic.get(id);

/** The box that comes next; none after the last one. */
export const nextBox = (): BoxRow | undefined => g.DevilSeaCtrl.m_curModel.getDevilseaBoxCfgVo(g.DevilSeaCtrl.get_times + 1);

export function isBoxDue(): boolean {
  const box = nextBox();
  return !!box && g.DevilSeaCtrl.times >= box.num;
}
