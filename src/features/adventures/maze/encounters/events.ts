/** Operations of the maze's controller: what a tap on a cell does, fights, relics, pedlars, and the way out. */
import { g } from '../../../../core/g.ts';
import { embattleSecType, embattleType } from '../../../../core/lists/EmbattleConst.ts';
import { tabType } from '../../../../core/lists/ShopConst.ts';
import * as StringUtil from '../../../../core/text/StringUtil.ts';
import { openFeature } from '../../../../core/view/openFeature.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import { alertType } from '../../../../ui/notices/AlertConst.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { rewardsOf } from '../../../goals/passes/steps.ts';
import { tellFloor } from '../map/floor.ts';
import {
  EEvtSt, EEvtTp, EMapT, ERmUi, lastFloor, MAZE_CURE_EVT, MAZE_ENCOUNTER_STATE_EVT, MAZE_GOODS_EVT, MAZE_GUARDS_EVT, MAZE_RELIC_BAG_EVT,
  MAZE_RELIC_CHOICE_EVT, MAZE_RELIC_EVT, type MzBtnVo, type MzEvtVo, type MzGoodsVo,
} from '../MzConst.ts';

// ---- cells

/** The cell at a place of the list, from 1, was tapped. */
export function dealEvt(place: number): void {
  const { MzCtrl } = g;
  const cell = MzCtrl.mapDtLs?.[place - 1];
  if (!cell) return;
  if (cell.mapT === EMapT.toNxt) return reachExit(cell.idx, cell.isOpr);
  if (!cell.evtId || cell.mapT === EMapT.walk) return;
  MzCtrl.gridIndex = cell.idx;
  MzCtrl.isCanMv = cell.isOpr;
  oprEvt(cell.idx);
}

/** The chest first, then the way on; from afar one only sees what the chest holds. */
function reachExit(cell: number, isOpen: boolean) {
  const { baseDt, mapDtLs } = g.MzCtrl;
  if (!baseDt || !mapDtLs) return;
  const isThere = baseDt.index === mapDtLs.length - 1;
  if (!isThere) return opPrev();
  if (!baseDt.isAwrd) return g.MzCtrl.sd20219();
  if (baseDt.layer >= lastFloor) return;
  if (baseDt.isCod) opNext(cell, isOpen);
  else g.AlertCtrl.confirm(g.MzCtrl.gLang(7734), () => g.MzCtrl.sd20204(0));
}

function opNext(cell: number, isOpen: boolean): void {
  g.MzCtrl.gridIndex = cell;
  g.MzCtrl.isCanMv = isOpen;
  openEvent(ViewConst.mzNext, { isCanMv: isOpen });
}

/** What the chest of the floor holds. */
function opPrev(): void {
  g.GlobalCtrl.showBoxPreviewAward(g.MzCtrl.baseDt?.awrdLs.map(({ base_id: itemId, quantity: count }) =>
    ({ count, itemId, data: g.PropsCtrl.getItemDataConfigByBaseId(itemId) })));
}

const openEvent = (view: string, state: MzBtnVo, more?: () => void) => g.MzCtrl.showViewThen(view, () => {
  more?.();
  g.MzCtrl.sendEvent(MAZE_ENCOUNTER_STATE_EVT, state);
});

/** Opens the event of a cell. */
function oprEvt(cell: number): void {
  const { MzCtrl } = g;
  const event = MzCtrl.cEvtDic?.[cell];
  if (!event || !MzCtrl.m_curModel.gEvtCfg(event.evtId)) return;
  const isFirst = MzCtrl.isFstF;
  MzCtrl.isFstF = false;
  (openings[event.eType] ?? (() => {}))(event, { evtSt: event.evtSt, isCanMv: MzCtrl.isCanMv }, isFirst);
}

type Opening = (event: MzEvtVo, state: MzBtnVo, isFirst: boolean) => void;

const meetGuards: Opening = (event, state, isFirst) => {
  if (event.evtSt === EEvtSt.isRm) return opRelics(event);
  g.MzCtrl._emBattleFightIndex = event.index;
  if (isFirst) return opBtle();
  openEvent(ViewConst.mzStFight, state, () => g.MzCtrl.snMsg(20206, { index: event.index }));
};

const meetHelpers: Opening = ({ index }, state) => {
  g.MzCtrl.pubIdx = -1;
  // One of them may want to be beaten first.
  g.MzCtrl._emBattleFightIndex = index;
  openEvent(ViewConst.mzPub, state, () => g.MzCtrl.snMsg(20210, { index }));
};

const cure: Opening = ({ eType }, state) => openEvent(ViewConst.mzHp, state, () => g.MzCtrl.sendEvent(MAZE_CURE_EVT, eType));

const openings: Record<number, Opening | undefined> = {
  [EEvtTp.type1]: meetGuards, [EEvtTp.type2]: meetGuards, [EEvtTp.type8]: meetGuards, [EEvtTp.type10]: meetGuards,
  [EEvtTp.type3]: (event, state, isFirst) => event.evtSt === EEvtSt.seled ? g.MzCtrl.sd20205() : meetHelpers(event, state, isFirst),
  [EEvtTp.type4]: meetHelpers, [EEvtTp.type5]: cure, [EEvtTp.type6]: cure,
  [EEvtTp.type7]: ({ index }, state) => openEvent(ViewConst.mzShop, state, () => g.MzCtrl.snMsg(20213, { index })),
};

/** Opens the event that was opened last once more. */
export function delayMvIdx(): void {
  oprEvt(g.MzCtrl.gridIndex);
}

export function sIsFstF(isFirst: boolean): void {
  g.MzCtrl.isFstF = isFirst;
}
export function gIsFstF(): boolean {
  return g.MzCtrl.isFstF;
}

// ---- fights

export function getEmBattleFightIndex(): number {
  return g.MzCtrl._emBattleFightIndex;
}

export function opBtle(): void {
  g.EmbattleCtrl.openEmbattle(embattleType.maze, embattleSecType.maze);
}

/** The line-up stands: the battle begins. */
export function chanllenge(): void {
  if (!g.FightCtrl.gCanFight()) return;
  g.MzCtrl.foughtIndex = g.MzCtrl.gridIndex;
  g.MzCtrl.sd20205();
}

export function rd20206(answer: Answer<20206>): void {
  if (!answer.res) return g.GlobalCtrl.showErrorMsg(answer.msg);
  const { index, role_name: name, role_fc: fight, role_id, role_lev: level, role_looks: looks, enemy_hero_list } = answer;
  const event = g.MzCtrl.cEvtDic?.[index];
  g.MzCtrl.sendEvent(MAZE_GUARDS_EVT, {
    index, name, fight, head: { id: role_id, level, looks }, itemLs: rewardsOf(g.MzCtrl.m_curModel.gEAwrdCfg(event?.evtId ?? 0) ?? []),
    heroLs: enemy_hero_list.map(({ hp: hpValue, hp_max: maxHpValue, ...hero }) =>
      ({ ...g.HeroCtrl.get20001Data(hero, false), role_id, hpValue, maxHpValue })),
    evtTp: event?.eType ?? EEvtTp.type1,
  });
}

/** A fight was lost: the player may want it to count. Who guards a treasure doesn't offer it. */
export function altSaveHp(): void {
  const { cEvtDic, foughtIndex } = g.MzCtrl;
  if (cEvtDic?.[foughtIndex]?.eType === EEvtTp.type10) return g.MzCtrl.shLang(7733);
  g.AlertCtrl.showAlert({
    type: alertType.normal, title: '提示', str: g.MzCtrl.gLang(7704), leftName: '不保留', rightName: '保留', backFun: () => g.MzCtrl.sd20207(),
  });
}

// ---- relics

function opRelics({ rmLs }: MzEvtVo) {
  g.MzCtrl.showViewThen(ViewConst.mzRmSel, () => g.MzCtrl.sendEvent(MAZE_RELIC_CHOICE_EVT, rmLs));
}

/** The screen of a victory has closed: there may be relics to choose from. */
export function opRmSel(): void {
  const event = g.MzCtrl.cEvtDic?.[g.MzCtrl.foughtIndex];
  if (!g.MzCtrl.isRm || !event) return;
  g.MzCtrl.gridIndex = event.index;
  opRelics(event);
}

export function opRmBag(): void {
  g.MzCtrl.showViewThen(
    ViewConst.mzRmBag,
    () => g.MzCtrl.sendEvent(MAZE_RELIC_BAG_EVT, (g.MzCtrl.rmLs ?? []).map(relic => ({ ...relic, ui: ERmUi.bag }))),
  );
}

export function opRmInfo(relicId: number): void {
  const row = g.MzCtrl.m_curModel.gRmCfg(relicId);
  if (row) g.MzCtrl.showViewThen(ViewConst.mzRmInfo, () => g.MzCtrl.sendEvent(MAZE_RELIC_EVT, row));
}

// ---- goods

/** The market that takes what the maze pays. */
export function opShop(): void {
  openFeature('ShopCtrl', 'openShopUi', tabType.Expedition);
}

export function rd20213({ res, msg, goods_list }: Answer<20213>): void {
  if (!res) return g.GlobalCtrl.showErrorMsg(msg);
  const goods = goods_list.map((one): MzGoodsVo => ({
    shopId: one.shop_id, sNum: one.left_num, id: one.item_id || 1, iNum: one.item_num, costId: one.consume_id || 1, cNum: one.consume_num || 1,
    dsc: one.discount, config: g.PropsCtrl.getItemDataConfigByBaseId(one.item_id),
  }));
  g.MzCtrl.sendEvent(MAZE_GOODS_EVT, goods);
  if (goods.some(({ sNum }) => sNum > 0)) return;
  g.MzCtrl.sd20205();
  g.MzCtrl.closeView(ViewConst.mzShop);
}

export function altBuy(good: MzGoodsVo): void {
  const { cNum, costId, config } = good;
  const text = "是否花费<font color='#177a06'>[0][1]</font>购买 [2]？";
  const question = StringUtil.format(text, cNum, g.PropsCtrl.getItemNameByBaseId(costId), config?.name ?? '');
  g.AlertCtrl.confirm(question, () => g.MzCtrl.sd20214(good.shopId, good.sNum));
}

// ---- the end

export function rd20219({ res, msg }: Answer<20219>): void {
  const { baseDt } = g.MzCtrl;
  if (!res) {
    // Who has asked twice still sees the end behind what the first time has brought.
    if (!baseDt?.isAwrd) g.MzCtrl.isCAwrd = false;
    return g.GlobalCtrl.showErrorMsg(msg);
  }
  if (!baseDt) return;
  baseDt.isAwrd = true;
  tellFloor(true);
}

/** A popup of rewards has closed: behind that of the last chest the maze is done. */
export function altAll(): void {
  const { MzCtrl } = g;
  if (!MzCtrl.isAll || !MzCtrl.isCAwrd) return;
  MzCtrl.isCAwrd = false;
  MzCtrl.showView(ViewConst.mzFinish);
}
