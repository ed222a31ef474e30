/**
 * Operations of the god animals: what is broken down on one page, god animals with their pieces, or flying swords with theirs. Of whole
 * ones several are chosen, of pieces one kind.
 */
import { g } from '../../../core/g.ts';
import { EItmGp, storageTypeGroup } from '../../../core/lists/BackpackConst.ts';
import { compareUp, compareUpMore } from '../../../core/utils/sorting.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import { BASE_ID_ANCIENT_ICRON } from '../../../ui/item/PropsConst.ts';
import type { ItemMarks } from '../../../ui/item/ItemMarks.ts';
import { checkRed, chkComRed } from './badges.ts';
import {
  BREAKING_DOWN_DONE_EVT, EGodAnimalListUiType, EUiST, EUiT, GOD_ANIMAL_BREAKABLES_EVT, GOD_ANIMAL_BREAKING_GAINS_EVT,
  GOD_ANIMAL_BREAKING_QUESTION_EVT, GOD_ANIMAL_PIECES_CHOSEN_EVT, GOD_ANIMAL_TICKED_EVT, GOD_ANIMAL_UNTICKED_EVT, RMN_SGC,
} from './GAConst.ts';
import { itemRowOf, rewardsOf } from './growth.ts';
import { getLsByUiType } from './lists.ts';
import { getBaseInfo, getLvUpCfg, getStUpCfg } from './lookups.ts';
import type { BreakingVo, BrokenReward, Candidate, GodAnimalVo, PieceChoice, Tapped } from './records.ts';

/** The quick choice leaves these and better ones alone. */
const valuable = 3;

const isAnimals = () => g.GACtrl.uiType === EUiT.ui0;
const wordOf = () => isAnimals() ? '神器' : '飞剑';
const fullTip = () => `每次最多可分解${RMN_SGC}个${wordOf()}`;

// ---- what there is

const spareAnimals = (): GodAnimalVo[] =>
  getLsByUiType(EGodAnimalListUiType.animalList).dtLs.sort(compareUpMore('base_id', compareUpMore('starLev')));

const animalPieces = (): PieceChoice[] =>
  g.PropsCtrl.findGoodsByGroupAndType(EItmGp.gp14).map(one => Object.assign(one, { isSelect: false })).sort(compareUp('base_id'));

const whole = () => isAnimals() ? spareAnimals() : g.HeroCtrl.gHrsRsvLs();
const pieces = () => isAnimals() ? animalPieces() : g.HeroCtrl.gHrsRsvChips();

function list(candidates: Candidate[]) {
  g.GACtrl.sendEvent(GOD_ANIMAL_BREAKABLES_EVT, candidates, g.GACtrl.uiType);
}

/** Lists what can be broken down: an `EUiST`. */
export function gResData(view: number): void {
  list(view === EUiST.item ? whole() : pieces());
  g.GACtrl.sendEvent(GOD_ANIMAL_BREAKING_GAINS_EVT, []);
}

// ---- choosing

/** By what the chosen ones are remembered: each sword of a stack by a tag of its own. */
export const keyOf = ({ id, tag }: { id?: number; tag?: number }): number => tag ?? id ?? 0;

export function iResGodSel(key: number): boolean {
  return g.GACtrl.rslvLs.includes(key);
}

/** Whether one can still be chosen. */
export function iResGodCCho(key: number): boolean {
  if (iResGodSel(key)) return false;
  const isFree = g.GACtrl.rslvLs.length < RMN_SGC;
  if (!isFree) g.GlobalCtrl.showErrorMsg(fullTip());
  return isFree;
}

export function updateSel(key: number, cell: Pick<ItemMarks, 'setSelect'>): void {
  cell.setSelect(iResGodSel(key));
}

/** One is tapped: a whole one (1), or pieces (2). */
export function resGaCliItem(one: Tapped, mode = 1): void {
  if (mode === 2) return choosePieces(one);
  const key = keyOf(one);
  if (iResGodSel(key)) delResList(one);
  else if (iResGodCCho(key)) addResList(one);
}

function choosePieces(data: Tapped) {
  const { base_id: new_id, id = 0 } = data;
  const { selPieBId: old_id } = g.GACtrl;
  // The page answers with a number, and is told what so many of these bring.
  Object.assign(g.GACtrl, { selPieBId: new_id, selPieId: id });
  g.GACtrl.sendEvent(GOD_ANIMAL_PIECES_CHOSEN_EVT, { old_id, new_id, data, base_data: itemRowOf(new_id) });
}

/** `order` is its place among several that are chosen at once. */
export function addResList(one: Tapped, order?: number): void {
  if (iResGodSel(keyOf(one))) return;
  g.GACtrl.rslvLs.push(keyOf(one));
  g.GACtrl.sendEvent(GOD_ANIMAL_TICKED_EVT, one, order);
}

export function delResList(one: Tapped): void {
  if (!iResGodSel(keyOf(one))) return;
  g.GACtrl.rslvLs = g.GACtrl.rslvLs.filter(key => key !== keyOf(one));
  g.GACtrl.sendEvent(GOD_ANIMAL_UNTICKED_EVT, one);
}

/** Chooses plain ones until no more fit. */
export function quickARes(): void {
  const room = RMN_SGC - g.GACtrl.rslvLs.length;
  const chosen = whole().filter(one => one.color < valuable && !iResGodSel(keyOf(one))).slice(0, room);
  for (const [order, one] of chosen.entries()) addResList(one, order);
  if (!chosen.length) g.ViewMgr.showTips(room || isAnimals() ? `当前没有可放入的${wordOf()}` : fullTip());
}

/** Nothing is chosen any more. */
export function cleResData(): void {
  Object.assign(g.GACtrl, { rslvLs: [], selPieBId: 0, selPieId: 0, selPieNum: 0, pieResReward: [] });
}

// ---- what it brings

/** The copies in its stars multiply the iron. */
function rewardsFor({ base_id, color, strengLev, starLev }: GodAnimalVo): BrokenReward[] {
  const ofStar = getStUpCfg(color, starLev);
  const times = ofStar?.num || 1;
  return [...rewardsOf(getBaseInfo(base_id), 'soul_score'), ...rewardsOf(getLvUpCfg(color, strengLev), 'return'), ...rewardsOf(ofStar, 'return')]
    .map(one => ({ ...one, quantity: one.quantity * (one.base_id === BASE_ID_ANCIENT_ICRON ? times : 1) }));
}

/** What the chosen god animals bring, each kind of reward once. */
function gResRewData(): BrokenReward[] {
  const candidates = spareAnimals();
  const sums = new Map<number, number>();
  for (const { base_id, quantity } of g.GACtrl.rslvLs.flatMap(key => candidates.filter(one => one.id === key).flatMap(rewardsFor))) {
    if (quantity > 0) sums.set(base_id, (sums.get(base_id) ?? 0) + quantity);
  }
  return [...sums].map(([base_id, quantity]) => ({ base_id, quantity, base_data: itemRowOf(base_id) })).sort(compareUp('base_id'));
}

const rewardsOfChosen = () => isAnimals() ? gResRewData() : g.HeroCtrl.gHrsRsvAwrd(g.GACtrl.rslvLs);

export function gGAResReward(): void {
  g.GACtrl.sendEvent(GOD_ANIMAL_BREAKING_GAINS_EVT, rewardsOfChosen());
}

/** What so many of the chosen pieces bring. */
export function gPieReward(count: number): void {
  const row = itemRowOf(g.GACtrl.selPieBId);
  if (!row) return;
  const price = isAnimals() ? g.PropsCtrl.getRewardVo(row.sell_prize?.[0]) : null;
  g.GACtrl.pieResReward = isAnimals()
    ? price ? [{ base_id: price.base_id, quantity: price.quantity * count, base_data: itemRowOf(price.base_id) }] : []
    : g.HeroCtrl.gHrsChipRb(g.GACtrl.selPieBId, count);
  g.GACtrl.sendEvent(GOD_ANIMAL_BREAKING_GAINS_EVT, g.GACtrl.pieResReward);
}

// ---- doing it

/** Asks before anything is broken down: what was chosen, or so many pieces. */
export function openGResRewUi(view: number, count = 0): void {
  const { rslvLs, selPieBId: pieceBid, selPieId: pieceId, pieResReward } = g.GACtrl;
  const isWhole = view === EUiST.item;
  if (isWhole ? !rslvLs.length : !pieceBid) return g.ViewMgr.showTips(`请放入需要分解的${wordOf()}${isWhole ? '' : '碎片'}`);
  g.GACtrl.viewType = view;
  g.GACtrl.selPieNum = count;
  const question: BreakingVo = isWhole ? { list: rewardsOfChosen(), viewType: view }
    : { list: pieResReward, pieceId, pieceBid, name: itemRowOf(pieceBid)?.name, pieceNum: count, viewType: view };
  g.GACtrl.showViewThen(ViewConst.gAResRewUi, () => g.GACtrl.sendEvent(GOD_ANIMAL_BREAKING_QUESTION_EVT, question, g.GACtrl.uiType));
}
export function closeGResRewUi(): void {
  g.GACtrl.closeView(ViewConst.gAResRewUi);
}

/** The player has agreed; of pieces, to so many of an entry. */
export function resRedUiClick({ id, quantity }: { id: number; quantity: number }): void {
  if (g.GACtrl.viewType === EUiST.item) {
    if (isAnimals()) send31305();
    else rsvHrs();
  } else if (isAnimals()) g.BackpackCtrl.sendSellGoods(storageTypeGroup.backpack, [{ id, quantity }]);
  else rsvHrsChips(id, quantity);
  closeGResRewUi();
}

export function send31305(): void {
  const list = g.GACtrl.rslvLs.map(id => ({ id }));
  if (list.length) g.GACtrl.snMsg(31305, { list });
  else g.ViewMgr.showTips('请选择需要分解的神器');
}

export function rsvHrs(): void {
  const swords = g.HeroCtrl.gHrsRsvLs();
  const list = g.GACtrl.rslvLs.flatMap(tag => swords.filter(one => one.tag === tag)).map(({ id }) => ({ id, num: 1 }));
  if (list.length) g.HeroCtrl.sd20061(list);
}
export function rsvHrsChips(id: number, num: number): void {
  g.HeroCtrl.sd20061([{ id, num }]);
}

// ---- it is done

/** The page begins anew, with the same view. */
function begin(candidates: Candidate[]) {
  cleResData();
  list(candidates);
  g.GACtrl.sendEvent(GOD_ANIMAL_BREAKING_GAINS_EVT, []);
  g.GACtrl.sendEvent(BREAKING_DOWN_DONE_EVT);
}

/** God animals are broken down; swords or their pieces; and something of the bag was sold. */
export function upAnimals(): void {
  begin(spareAnimals());
}
export function upHrsRsv(): void {
  begin(g.GACtrl.viewType === EUiST.item ? g.HeroCtrl.gHrsRsvLs() : g.HeroCtrl.gHrsRsvChips());
}
export function upRsvView(): void {
  chkComRed();
  checkRed();
  begin(pieces());
}

/** What was broken down shows its reward as the page closes. */
export function showRwd(): void {
  g.BackpackCtrl.showHeroResolveReward();
}
