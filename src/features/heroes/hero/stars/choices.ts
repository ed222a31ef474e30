/** The heroes and items that the player has chosen as material: a list for each kind that is asked for. */
import { g } from '../../../../core/g.ts';
import {
  HERO_MATERIAL_COUNT_EVT, HERO_MATERIAL_TICKED_EVT, HERO_MATERIAL_WANTED_EVT, starUpDataType,
} from '../../../../core/lists/HeroConst.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { HeroStarUpNeedVo, HeroStarUpNodeVo, IHeroStarUpChoiceData } from '../records.ts';

/** What counts, and what is being chosen while the screen for that is open. */
const saved = ['saveCLs1', 'saveCLs2', 'saveCLs3'] as const;
const temporary = ['tempCLs1', 'tempCLs2', 'tempCLs3'] as const;

const everyList = [0, 1, 2];
const listsOf = (index: number) => index === starUpDataType.all ? everyList : [index];

export function getTmpOrSaveArr(index: number, isTemporary: boolean): IHeroStarUpChoiceData[] {
  return g.HeroCtrl[(isTemporary ? temporary : saved)[index]] ?? [];
}

export function getStarUpSaveCtrNum(index: number, isTemporary = false): number {
  return getTmpOrSaveArr(index, isTemporary).length;
}

/** Whether a list holds copies of the hero himself. */
export function getIsSelfType(index: number): boolean {
  return g.HeroCtrl.starUpSelfArr.includes(index);
}

const isIn = (choice: number | IHeroStarUpChoiceData, indices: number[], isTemporary: boolean) =>
  indices.some(index => getTmpOrSaveArr(index, isTemporary).some(one =>
    typeof choice === 'number' ? one.id === choice && !one.isItem : one.onlyId === choice.onlyId));

export function isSaveChoice(choice: number | IHeroStarUpChoiceData, indices = everyList): boolean {
  return isIn(choice, indices, false);
}

export function isTempChoice(choice: number | IHeroStarUpChoiceData, indices = everyList): boolean {
  return isIn(choice, indices, true);
}

// ---- what counts

export function addStarUpSaveChoiceData(index: number, { id, base_id }: { id: number; base_id: number }): void {
  if (isSaveChoice(id, [index])) return;
  getTmpOrSaveArr(index, false).push({ id, isSelf: getIsSelfType(index), baseId: base_id, isItem: false, onlyId: `0_${id}` });
}

export function clearSaveStarUpChoiceData(index: number): void {
  for (const nodeIndex of listsOf(index)) {
    g.HeroCtrl[saved[nodeIndex]] = [];
    g.HeroCtrl.sendEvent(HERO_MATERIAL_COUNT_EVT, { nodeIndex, num: 0 });
  }
  cTStarUp(index);
}

/** These heroes are gone: nobody can give them any more. */
export function forgetChosen(ids: readonly number[]): void {
  for (const nodeIndex of everyList) {
    const chosen = getTmpOrSaveArr(nodeIndex, false);
    const left = chosen.filter(({ id, isItem }) => isItem || !ids.includes(id));
    if (left.length === chosen.length) continue;
    g.HeroCtrl[saved[nodeIndex]] = left;
    g.HeroCtrl.sendEvent(HERO_MATERIAL_COUNT_EVT, { nodeIndex, num: left.length });
  }
}

/** What was chosen on the screen for it counts from now on. */
export function saveStarUpDataByType(nodeIndex: number): void {
  g.HeroCtrl[saved[nodeIndex]] = [...getTmpOrSaveArr(nodeIndex, true)];
  g.HeroCtrl.sendEvent(HERO_MATERIAL_COUNT_EVT, { nodeIndex, num: getStarUpSaveCtrNum(nodeIndex) });
}

/** What a screen lists for a star: free copies of the hero are chosen by themselves, everything else by the player. */
export type StarUpMaterial = HeroStarUpNodeVo | { isItem: true; base_id: number; num: number; crtNum: number; listIndex?: undefined };

export function layOutMaterials(need: HeroStarUpNeedVo | null): StarUpMaterial[] {
  g.HeroCtrl.starUpSelfArr = [];
  if (!need) return [];
  for (const node of need.list) {
    if (node.isSelf) chooseCopies(node);
    countChosen(node, getStarUpSaveCtrNum(node.listIndex));
  }
  const items = (need.need_item_arr ?? []).flatMap(item => item ?? []);
  return [...need.list, ...items.map(({ base_id, quantity }) =>
    ({ isItem: true as const, base_id, num: quantity, crtNum: g.PropsCtrl.findGoodsNum(base_id) }))];
}

function chooseCopies(node: HeroStarUpNodeVo) {
  const { HeroCtrl } = g;
  HeroCtrl.starUpSelfArr.push(node.listIndex);
  const free = HeroCtrl.getHeroListByNodeData(node).filter(hero => !HeroCtrl.gLock(hero) && !isSaveChoice(hero.id, [node.listIndex]));
  const missing = Math.max(0, node.num - getStarUpSaveCtrNum(node.listIndex));
  for (const hero of free.slice(0, missing)) addStarUpSaveChoiceData(node.listIndex, hero);
}

/** So many are chosen now; a mark tells whether the player has the others. */
export function countChosen(node: HeroStarUpNodeVo, count: number): void {
  node.crtNum = count;
  node.isShowRed = g.HeroCtrl.checkStarUpItemRedByNode(node, false, true);
}

// ---- the screen where the player chooses

export function opHCUiFun(node: HeroStarUpNodeVo): void {
  g.HeroCtrl.setChoiceUiType(node.listIndex);
  g.HeroCtrl.setCurChoiceUiNodeData(node);
  g.ViewMgr.showViewThen(ViewConst.heroChoiceUi, reqHeroChoieveData);
}

/** Has the screen list anew who can be chosen. */
export function reqHeroChoieveData(): void {
  const nodeData = getCurChoiceUiNodeData();
  if (nodeData) g.HeroCtrl.sendEvent(HERO_MATERIAL_WANTED_EVT, { nodeData });
}

export function cHCUiFun(): void {
  g.ViewMgr.closeView(ViewConst.heroChoiceUi);
  cTStarUp(starUpDataType.all);
}

export function setChoiceUiType(index: number): void {
  g.HeroCtrl.cCiceUiIdx = index;
}
export function getChoiceUiType(): number {
  return g.HeroCtrl.cCiceUiIdx;
}

export function setCurChoiceUiNodeData(node: HeroStarUpNodeVo): void {
  g.HeroCtrl.curCiceUNDt = node;
}
export function getCurChoiceUiNodeData(): HeroStarUpNodeVo | null {
  return g.HeroCtrl.curCiceUNDt;
}

/** What counts is chosen there at first. */
export function initTempList(index: number): void {
  g.HeroCtrl[temporary[index]] = [...getTmpOrSaveArr(index, false)];
  g.HeroCtrl.cCiceUiCNum = getStarUpSaveCtrNum(index, true);
}

export function cTStarUp(index: number): void {
  for (const one of listsOf(index)) g.HeroCtrl[temporary[one]] = [];
}

export function checkCanChoice(): boolean {
  const { cCiceUiCNum, curCiceUNDt } = g.HeroCtrl;
  if (cCiceUiCNum < (curCiceUNDt?.num ?? 0)) return true;
  g.ViewMgr.showTips('选择数量已满');
  return false;
}

/** Chooses somebody, or something, or takes that back. */
export function choiceHeroItem1(choice: IHeroStarUpChoiceData): void {
  const index = getChoiceUiType();
  if (isTempChoice(choice)) delStarUpChoiceData(index, choice);
  else if (checkCanChoice()) addStarUpChoiceData(index, choice);
}

export function addStarUpChoiceData(index: number, choice: IHeroStarUpChoiceData): void {
  const { id, baseId, isSelf, isItem, onlyId } = choice;
  getTmpOrSaveArr(index, true).push({ id, baseId, isSelf, isItem, onlyId });
  tellChoice(index, choice);
}

export function delStarUpChoiceData(index: number, choice: IHeroStarUpChoiceData): void {
  g.HeroCtrl[temporary[index]] = getTmpOrSaveArr(index, true).filter(one => one.onlyId !== choice.onlyId);
  tellChoice(index, choice);
}

function tellChoice(nodeIndex: number, itemVo: IHeroStarUpChoiceData) {
  const idList = getTmpOrSaveArr(nodeIndex, true);
  g.HeroCtrl.cCiceUiCNum = idList.length;
  g.HeroCtrl.sendEvent(HERO_MATERIAL_TICKED_EVT, { nodeIndex, idList, hero_id: itemVo.id, itemVo });
}
