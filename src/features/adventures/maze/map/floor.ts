/** Operations of the maze's controller: the floor as the zone tells it, and what changes there. */
import { g } from '../../../../core/g.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { cellsOf } from '../cells.ts';
import {
  EEvtSt, EEvtTp, lastFloor, MAZE_CELLS_CLOSED_EVT, MAZE_FLOOR_EVT, type MzCellVo, type MzEvtVo, type MzRelicVo, SGC4,
} from '../MzConst.ts';

/**
 * rd20201 feeds its events through the same eventOf, so both answers share this shape.
 */
type SentEvent = Answer<20208>['event_list'][number];

// ---- the floor

export function rd20201(answer: Answer<20201>): void {
  const { MzCtrl } = g;
  if (!answer.res) return g.GlobalCtrl.showErrorMsg(answer.msg);
  const { baseDt: before } = MzCtrl;
  // Another layer starts afresh; the same one asked for again keeps both flags.
  if (before?.layer !== answer.layer) MzCtrl.isAll = MzCtrl.isCAwrd = false;
  // An answer may come without a chest; then isAwrd and awrdLs are carried over from the former
  // floor data.
  const [chest] = answer.boos_reward;
  // Has to be set before the events are read, as figureOf looks at isDif and layer. The index is
  // provisional until sMapDtLs replaces it.
  MzCtrl.baseDt = {
    layer: answer.layer || 1, index: 4, eTime: answer.reset_time, isOp: answer.is_activity_open === 1, isCod: answer.open_diff === 1,
    isDif: answer.is_diff === 1, isAwrd: chest ? chest.status === 1 : !!before?.isAwrd,
    awrdLs: chest ? chest.item_list.map(({ id: base_id, num: quantity }) => ({ base_id, quantity, bind: 0 })) : before?.awrdLs ?? [],
    ...MzCtrl.passFlags(),
  };
  MzCtrl.cEvtDic = {};
  for (const event of answer.event_list) MzCtrl.cEvtDic[event.index] = eventOf(event);
  // Whoever comes back for the last chest has been through as well.
  if (isThrough()) MzCtrl.isAll = true;
  // relicOf needs an index and a selection; with 0 these relics count as not selected.
  MzCtrl.rmLs = answer.relic_list.map(({ id, num }) => relicOf({ id, num, index: 0, selected: 0 }));
  MzCtrl.rentHeroes(answer.rent_list);
  MzCtrl.pubIdx = -1;
  // Needs the events above, and makes the list without which tellFloor sends nothing.
  sMapDtLs();
  tellFloor(true);
}

const isThrough = () => g.MzCtrl.baseDt?.layer === lastFloor && g.MzCtrl.cEvtDic?.[SGC4]?.evtSt === EEvtSt.fns;

export function tellFloor(isScrolling: boolean): void {
  const { mapDtLs, baseDt, cEvtDic } = g.MzCtrl;
  if (mapDtLs && baseDt) g.MzCtrl.sendEvent(MAZE_FLOOR_EVT, mapDtLs, baseDt, cEvtDic ?? {}, isScrolling);
}

/** Builds the list of cells, and finds the player there. */
function sMapDtLs(): void {
  const { baseDt, cEvtDic = {}, m_curModel: { gMapCfg } } = g.MzCtrl;
  // Until the map's configuration is there, the former list stays.
  if (!baseDt || !gMapCfg) return;
  const { cells, index } = cellsOf(gMapCfg, cell => cEvtDic[cell]);
  g.MzCtrl.mapDtLs = cells;
  baseDt.index = index;
  // Counted from 0; rd20208 reports closed cells to the view by this number.
  for (const [place, { idx }] of cells.entries()) if (cEvtDic[idx]) cEvtDic[idx].pos = place;
}

export function gMapDtLs(): MzCellVo[] | undefined {
  return g.MzCtrl.mapDtLs;
}

// ---- events

function eventOf({ event_id: evtId, index, status: evtSt, fc: fight, relic_list }: SentEvent): MzEvtVo {
  const { m_curModel: model } = g.MzCtrl;
  return {
    evtId, index, evtSt, fight, eType: model.gETypeCfg(evtId), strImg: model.gEPathCfg(evtId, true) ?? '', ...figureOf(evtId, index),
    rmLs: relic_list.map(relicOf), pos: 0,
  };
}

/** Who stands there: the last leader of a difficult maze is somebody else, and who guards treasures may wear a skin. */
function figureOf(eventId: number, cell: number): Pick<MzEvtVo, 'modId' | 'fsnId'> {
  const { baseDt, m_curModel: model } = g.MzCtrl;
  if (baseDt?.isDif && baseDt.layer === lastFloor && cell === SGC4) return { modId: model.gDifBsId, fsnId: model.gDifFsnId };
  const path = model.gEPathCfg(eventId, false) ?? '';
  if (model.gETypeCfg(eventId) !== EEvtTp.type10) return { modId: path, fsnId: 0 };
  // For example, "abc;7" gives modId "abc" and fsnId 7; without a semicolon the skin is 0.
  const [modId, skin = 0] = path.split(';');
  return { modId, fsnId: Number(skin) };
}

const relicOf = ({ index, id: rmId, num: count, selected }: SentEvent['relic_list'][number]): MzRelicVo =>
  ({ index, rmId, count, isSel: selected === 1, config: g.MzCtrl.m_curModel.gRmCfg(rmId) });

/** Events have changed: cells close, or one is done. */
export function rd20208({ res, msg, event_list }: Answer<20208>): void {
  if (!res) return g.GlobalCtrl.showErrorMsg(msg);
  const { MzCtrl } = g;
  const events = MzCtrl.cEvtDic ??= {};
  MzCtrl.isRm = false;
  const closed: number[] = [];
  let finished: number | undefined;
  let isLeaderChosen = false;
  for (const sent of event_list) {
    // Read before the event is overwritten below, since what happened is told from the old state
    // and the new one together. An event not known yet counts as not chosen, at place 0.
    const { evtSt: before = EEvtSt.nSel, pos = 0 } = events[sent.index] ?? {};
    const { status: now, index } = sent;
    if (before === EEvtSt.nSel && now === EEvtSt.dsty) closed.push(pos);
    if (before === EEvtSt.seled && now === EEvtSt.isRm) MzCtrl.isRm = true;
    if ((before === EEvtSt.seled || before === EEvtSt.isRm) && now === EEvtSt.fns) finished = index;
    if (index === SGC4 && now === EEvtSt.seled) isLeaderChosen = true;
    events[index] = { ...eventOf(sent), pos };
  }
  // With the leader beaten, the chest is still to be taken.
  if (finished === SGC4 && MzCtrl.baseDt) MzCtrl.baseDt.isAwrd = false;
  sMapDtLs();
  // One outcome is told, closed cells first: the view then calls delayMvIdx itself after they have
  // crumbled. Where a leader is chosen and nothing closes, there is nothing to wait for, so
  // delayMvIdx is called here at once.
  if (closed.length && MzCtrl.mapDtLs) {
    MzCtrl.sendEvent(MAZE_CELLS_CLOSED_EVT, closed, MzCtrl.mapDtLs);
  } else if (finished !== undefined || MzCtrl.isRm) {
    tellFloor(false);
  } else if (isLeaderChosen) {
    MzCtrl.isFstF = true;
    MzCtrl.delayMvIdx();
  }
  if (isThrough()) MzCtrl.isAll = true;
}
