/** Operations of the god animals: their screens, and what each is told to show. */
import { g } from '../../../core/g.ts';
import { ECjType } from '../../../core/lists/RechargeConst.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import {
  EBtnIndex, EGodAnimalListUiType, EUiST, EUiT, GOD_ANIMAL_BONUSES_EVT, GOD_ANIMAL_CANDIDATES_EVT, GOD_ANIMAL_DRAWS_TODAY_EVT,
  GOD_ANIMAL_LEVEL_EVT, GOD_ANIMAL_PIECES_EVT, GOD_ANIMAL_PLACES_EVT, GOD_ANIMAL_PRESENTED_EVT, GOD_ANIMAL_REBIRTH_EVT,
  GOD_ANIMAL_SHOW_PAGE_EVT, GOD_ANIMAL_SHOWN_EVT, GOD_ANIMAL_SKILLS_EVT, GOD_ANIMAL_STAR_EVT, GOD_ANIMAL_STAR_RESULT_EVT,
  GOD_ANIMALS_OWNED_EVT, mainPage,
} from './GAConst.ts';
import { getAdditions, getRsAwrdLsById } from './growth.ts';
import {
  getGAUiDt, getLsByUiType, getSkillData, levelsOf, levelsOfKind, mainOf, mainOfKind, piecesOwned, starsOf,
} from './lists.ts';
import { getIdByPos, getPosById, isFight } from './lookups.ts';
import type { StarResultVo } from './records.ts';

const hall = ['godAnimal.json', 'godAnimal/ss_bg_cj.jpg'];
const draw = ['godAnimal.json', ...['', '_shang', '_xia'].map(part => `godAnimal/ss_bg_cq${part}.jpg`)];
const furnace = ['godAnimal.json', ...[14, 15, 16].map(part => `tianGongLu/tg_${part}.jpg`)];

// ---- the overview

/** Answers whether they are open at all; a tip says why not. */
export function showUpUi(): boolean {
  if (!g.RoleCtrl.getRoleInfo() || !g.FunOpenCtrl.check(FunOpenType.GOD_ANIMAL)) return false;
  g.GACtrl.showView(ViewConst.gAUp, hall);
  return true;
}
export function closeUpUi(): void {
  g.GACtrl.closeView(ViewConst.gAUp);
}
export function exeUpUi(): void {
  const places = g.ViewMgr.viewIsVisible(ViewConst.gAUp) && getGAUiDt();
  if (places) g.GACtrl.sendEvent(GOD_ANIMAL_PLACES_EVT, places);
}

const buttons: Readonly<Record<number, () => void>> = {
  [EBtnIndex.myAnimal]: showGALsSysUi, [EBtnIndex.handBook]: showHbook, [EBtnIndex.jiacheng]: showGAAdtnUi,
  [EBtnIndex.huishou]: () => showGAResUi(), [EBtnIndex.Lotto]: showLtUi, [EBtnIndex.shop]: showLtShop,
};

export function clkBtFunc(index: number): void {
  buttons[index]?.();
}

// ---- lists

export function showGALsSysUi(): void {
  g.GACtrl.showView(ViewConst.gALsSysUi, ['godAnimal.json']);
}
export function closeGALsSysUi(): void {
  g.GACtrl.closeView(ViewConst.gALsSysUi);
}
export function getMyLsDt(): void {
  g.GACtrl.sendEvent(GOD_ANIMALS_OWNED_EVT, getLsByUiType());
}
export function getDebLsDt(): void {
  if (g.ViewMgr.viewIsVisible(ViewConst.gALsSysUi)) g.GACtrl.sendEvent(GOD_ANIMAL_PIECES_EVT, piecesOwned());
}

/** Those that can take a place. */
export function openLsUi(_type: number, pos?: number): void {
  if (pos) g.GACtrl.selPos = pos;
  const list = getLsByUiType(EGodAnimalListUiType.animalList, pos);
  g.GACtrl.showViewThen(ViewConst.gALsUi, () => g.GACtrl.sendEvent(GOD_ANIMAL_CANDIDATES_EVT, list), ['godAnimal.json']);
}
export function closeLsUi(): void {
  g.GACtrl.closeView(ViewConst.gALsUi);
  g.GACtrl.selPos = undefined;
}

// ---- one of them

function openMain(chosen: { cSelId?: number; cSelBId?: number; cSelIdx: number; isNoChange: boolean }) {
  if (g.ViewMgr.viewIsVisible(ViewConst.gAMain)) return;
  closeGALsSysUi();
  Object.assign(g.GACtrl, { cSelId: undefined, cSelBId: undefined, cSelPos: undefined, ...chosen });
  g.GACtrl.showView(ViewConst.gAMain, hall);
}

/** One that the player has. The screen follows its place, unless it `keep`s the one. */
export function showMain(id: number, page: number, keep = false): void {
  openMain({ cSelId: id, cSelIdx: page, isNoChange: keep });
}
/** A kind that he may not have. */
export function showMainByBId(baseId: number): void {
  openMain({ cSelBId: baseId, cSelIdx: mainPage.level, isNoChange: true });
}

export function exeMainUi(): void {
  if (!g.ViewMgr.viewIsVisible(ViewConst.gAMain)) return;
  const { isNoChange, cSelPos, cSelBId } = g.GACtrl;
  if (!isNoChange && cSelPos && !isFight(g.GACtrl.cSelId ?? 0)) g.GACtrl.cSelId = getIdByPos(cSelPos);
  const { cSelId } = g.GACtrl;
  if (cSelId || cSelBId) {
    const record = cSelId ? mainOf(cSelId) : mainOfKind(cSelBId!);
    if (!record) return;
    if (cSelId) g.GACtrl.cSelPos = getPosById(cSelId);
    g.GACtrl.sendEvent(GOD_ANIMAL_SHOWN_EVT, record);
  }
  if (g.GACtrl.cSelIdx) g.GACtrl.sendEvent(GOD_ANIMAL_SHOW_PAGE_EVT, g.GACtrl.cSelIdx);
}

export function closeMainUi(): void {
  g.GACtrl.closeView(ViewConst.gAMain);
  Object.assign(g.GACtrl, { isNoChange: false, cSelBId: undefined, cSelId: undefined, cSelIdx: undefined });
}

/** The deployed one so many places further, as the server lists them. */
function neighbour(step: number): number | undefined {
  const places = g.GACtrl.posLs ?? [];
  const index = places.findIndex(one => one.id === g.GACtrl.cSelId);
  return index < 0 ? undefined : places[index + step]?.id;
}
function turn(step: number) {
  const id = neighbour(step);
  if (!id) return;
  g.GACtrl.cSelId = id;
  exeMainUi();
}
export const checkLeft = (): boolean => !!neighbour(-1);
export const checkRight = (): boolean => !!neighbour(1);
export const clickLeft = (): void => turn(-1);
export const clickRight = (): void => turn(1);

/** Each page of the main screen asks for what it shows. */
export function getCulDt(id: number): void {
  g.GACtrl.cSelIdx = mainPage.level;
  const record = levelsOf(id);
  if (record) g.GACtrl.sendEvent(GOD_ANIMAL_LEVEL_EVT, record);
}
export function getCulDtByBId(baseId: number): void {
  g.GACtrl.cSelIdx = mainPage.level;
  const record = levelsOfKind(baseId);
  if (record) g.GACtrl.sendEvent(GOD_ANIMAL_LEVEL_EVT, record);
}
export function getStUpDt(id: number): void {
  g.GACtrl.cSelIdx = mainPage.star;
  const record = starsOf(id);
  if (record) g.GACtrl.sendEvent(GOD_ANIMAL_STAR_EVT, record);
}

export function openResetUi(id: number): void {
  const returns = getRsAwrdLsById(id);
  if (returns?.length) g.GACtrl.showViewThen(ViewConst.gARslt, () => g.GACtrl.sendEvent(GOD_ANIMAL_REBIRTH_EVT, returns, id));
}
export function closeResetUi(): void {
  g.GACtrl.closeView(ViewConst.gARslt);
}

export function openSkillUi(baseId: number): void {
  const skills = getSkillData(baseId);
  if (skills) g.GACtrl.showViewThen(ViewConst.gASkUi, () => g.GACtrl.sendEvent(GOD_ANIMAL_SKILLS_EVT, skills));
}
export function closeSkillUi(): void {
  g.GACtrl.closeView(ViewConst.gASkUi);
}

/** A new star is celebrated. */
export function showGAStRslt(record: StarResultVo): void {
  g.GACtrl.stUpRsltDt = record;
  g.GACtrl.showView(ViewConst.gAStRslt, ['hero1.json', 'hero/wj_bg_sx.jpg']);
}
export function exeGAStRslt(): void {
  const { stUpRsltDt } = g.GACtrl;
  if (!stUpRsltDt || !g.ViewMgr.viewIsVisible(ViewConst.gAStRslt)) return;
  g.GACtrl.sendEvent(GOD_ANIMAL_STAR_RESULT_EVT, stUpRsltDt);
  g.GACtrl.stUpRsltDt = undefined;
}
export function closeGAStRslt(): void {
  g.GACtrl.closeView(ViewConst.gAStRslt);
  g.GACtrl.stUpRsltDt = undefined;
}

// ---- the handbook, and what all heroes gain

export function showHbook(): void {
  g.GACtrl.showViewThen(ViewConst.gAHbookUi, () => g.GACtrl.send31302(), ['godAnimal.json']);
}
export function closeHbook(): void {
  g.GACtrl.closeView(ViewConst.gAHbookUi);
}

export function showGAAdtnUi(): void {
  g.GACtrl.showViewThen(ViewConst.gAAdtnUi, () => g.GACtrl.sendEvent(GOD_ANIMAL_BONUSES_EVT, getAdditions()));
}
export function closeGAAdtnUi(): void {
  g.GACtrl.closeView(ViewConst.gAAdtnUi);
}

// ---- breaking down

/** The page begins with flying swords by itself. */
export function showGAResUi(uiType: number = EUiT.ui0): void {
  g.GACtrl.showViewThen(ViewConst.gAResUi, () => {
    g.GACtrl.uiType = uiType;
    g.GACtrl.cleResData();
    g.GACtrl.gResData(EUiST.item);
  }, furnace);
}

// ---- the draw

export function showLtUi(): void {
  if (g.FunOpenCtrl.check(FunOpenType.GOD_ANIMAL)) g.GACtrl.showView(ViewConst.gALtUi, draw);
}
export function exeLtUi(): void {
  upDayNums();
}
export function closeLtUi(): void {
  g.GACtrl.closeView(ViewConst.gALtUi);
}
export function upDayNums(): void {
  const counter = g.RechargeCtrl.getCjInfo(ECjType.sxsq);
  if (counter) g.GACtrl.sendEvent(GOD_ANIMAL_DRAWS_TODAY_EVT, counter);
}

export function showLtShop(): void {
  g.GACtrl.showView(ViewConst.gALtShop, ['godAnimal.json']);
}
/** The odds, group after group. */
export function showLtAwrdUi(): void {
  const rows = g.GACtrl.m_curModel.getProbabilityListByType(g.GACtrl.selLtType);
  g.GnrlCtrl.openOdds([...new Set(rows.map(row => row.award_title))].map(title => ({
    title, itemList: rows.filter(row => row.award_title === title).map(({ item_id: bId, number: num, prob }) => ({ bId, num, probability: parseFloat(prob) * 100 })),
  })));
}

/** One appears alone in its light. */
export function showLtRslt(baseId: number): void {
  g.GACtrl.showViewThen(ViewConst.gALtRslt, () => g.GACtrl.sendEvent(GOD_ANIMAL_PRESENTED_EVT, baseId), ['godAnimal.json']);
}
export function closeGetAwardUi(): void {
  g.GACtrl.closeView(ViewConst.gALtRslt);
}
