/** The heroes whom the player gives: he chooses them on a screen for that, and there they count once he says so. */
import { g } from '../../../core/g.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import {
  CONVERSION_COPIES_EVT, FUSION_CANDIDATE_DROPPED_EVT, FUSION_CANDIDATE_TICKED_EVT, FUSION_CANDIDATES_EVT, FUSION_MATERIAL_COUNT_EVT,
  hFViewDtType, IHFuTIndex,
} from '../hero/HeroFuseConst.ts';
import { fits } from '../hero/stars/materials.ts';
import type { HeroCell } from '../../../ui/heads/HeroItemSlot.ts';
import type { Candidate, MaterialNode } from './records.ts';

/** Who can be given for a conversion: heroes of 5 stars who could rise to 15. */
const [copyStar, copyMaximum] = [5, 15];

const isFusion = ({ type }: MaterialNode) => type === hFViewDtType.fuse;

/** The ids that are being chosen. */
const choiceFor = (node: MaterialNode) => isFusion(node) ? g.HeroFuseCtrl.aTIdList[node.listIndex] : g.HeroFuseCtrl.tTIdlist;

/** Nobody is being chosen any more; with `false` all who were chosen before are free again too. */
export function initList(keepsSaved = true): void {
  const ctrl = g.HeroFuseCtrl;
  ctrl.aTIdList = [[], [], [], []];
  ctrl.tTIdlist = [];
  if (keepsSaved) return;
  ctrl.sTIdlist = [];
  ctrl.aSIdList.forEach((_, nodeIndex) => save(nodeIndex, []));
}

function save(nodeIndex: number, ids: number[]) {
  g.HeroFuseCtrl.aSIdList[nodeIndex] = ids;
  g.HeroFuseCtrl.sendEvent(FUSION_MATERIAL_COUNT_EVT, { nodeIndex, num: ids.length });
}

/** Whether a hero is given for any place of a fusion. */
export function isSaveChoice(heroId: number): boolean {
  return g.HeroFuseCtrl.aSIdList.some(ids => ids.includes(heroId));
}

// ---- the screen for it

export function opHCUiFun(node: MaterialNode | undefined): void {
  if (!node) return;
  const ctrl = g.HeroFuseCtrl;
  initList();
  ctrl.cChUiNdata = node;
  if (isFusion(node)) ctrl.aTIdList[node.listIndex] = [...ctrl.aSIdList[node.listIndex]];
  else ctrl.tTIdlist = [...ctrl.sTIdlist];
  ctrl.showViewThen(ViewConst.heroFuseChoiceUi, listCandidates);
}

/** Has the screen list who can be chosen. */
export function listCandidates(): void {
  const node = g.HeroFuseCtrl.cChUiNdata;
  if (node) g.HeroFuseCtrl.sendEvent(FUSION_CANDIDATES_EVT, { list: candidatesFor(node), nodeData: node, num: choiceFor(node).length, type: node.type });
}

function candidatesFor(node: MaterialNode): Candidate[] {
  const { aSIdList } = g.HeroFuseCtrl;
  const chosen = choiceFor(node);
  const heroes = g.HeroCtrl.getHeroDataByRealm(node.realm).sort((a, b) => b.base_id - a.base_id);
  if (isFusion(node)) {
    const isElsewhere = (id: number) => aSIdList.some((ids, index) => index !== node.listIndex && ids.includes(id));
    return heroes.filter(hero => fits(node, hero) && !isElsewhere(hero.id))
      .map(hero => ({ ...hero, is_herofuse_choice: chosen.includes(hero.id), herofuse_choice_index: node.listIndex }));
  }
  const kinds = copiesFor(node);
  return heroes.filter(({ base_id, star }) => star === copyStar && kinds.some(kind => kind.base_id === base_id))
    .map(hero => ({ ...hero, is_herotran_choice: chosen.includes(hero.id) }));
}

/** Whom a hero can become: the others of his faction who rise as far. */
function copiesFor({ realm }: MaterialNode) {
  const kinds = Object.entries(g.HeroCtrl.getCurlModel().getHeroBaseData() ?? {}).map(([id, row]) => ({ ...row, base_id: Number(id) }));
  return kinds.filter(kind => kind.realm === realm && kind.max_star === copyMaximum && kind.base_id !== g.HeroFuseCtrl.hBData?.base_id);
}

/** What the player lacks when nobody can be chosen. */
export function missingFor(node: MaterialNode): string {
  return isFusion(node) ? '没有合适的修士' : `尚无${copyStar}星的${copiesFor(node).map(({ name }) => name).join('、')}`;
}

/** Chooses a hero, or takes that back. */
export function choHItem(data: HeroCell): void {
  const node = g.HeroFuseCtrl.cChUiNdata;
  if (!node) return;
  const ids = choiceFor(node);
  const { id = 0, base_id } = data;
  const place = ids.indexOf(id);
  const refusal = place < 0 && refusalOf(node, ids, base_id);
  if (refusal) return g.ViewMgr.showTips(refusal);
  if (place < 0) ids.push(id);
  else ids.splice(place, 1);
  g.HeroFuseCtrl.sendEvent(FUSION_CANDIDATE_TICKED_EVT, { data, num: ids.length });
}

/** Copies of one hero decide who another becomes. */
function refusalOf(node: MaterialNode, ids: number[], baseId: number): string | undefined {
  if (ids.length >= node.num) return isFusion(node) ? '选择数量已满' : '选择数量已满!';
  const isOther = (id: number) => g.HeroCtrl.getHeroDataByHeroId(id)?.base_id !== baseId;
  return !isFusion(node) && ids.some(isOther) ? '请选择相同修士!' : undefined;
}

/** Fills a place of a fusion with the first who are free; the hero who rises himself may be busy. */
export function autoChoice(node: MaterialNode): void {
  for (const id of [...choiceFor(node)].reverse()) delChioce(node.listIndex, id);
  const free = candidatesFor(node).filter(hero => node.listIndex === IHFuTIndex.list1 || !g.HeroCtrl.gLock(hero));
  for (const hero of free.slice(0, node.num)) choHItem(hero);
}

export function delChioce(nodeIndex: number, heroId: number): void {
  g.HeroFuseCtrl.aTIdList[nodeIndex] = g.HeroFuseCtrl.aTIdList[nodeIndex].filter(id => id !== heroId);
  g.HeroFuseCtrl.sendEvent(FUSION_CANDIDATE_DROPPED_EVT, heroId);
}

/** From now on those count who are chosen. */
export function saSUpData(node: MaterialNode): void {
  const ids = choiceFor(node);
  if (isFusion(node)) return save(node.listIndex, [...ids]);
  g.HeroFuseCtrl.sTIdlist = [...ids];
  const copy = g.HeroCtrl.getHeroDataByHeroId(ids[0]);
  const hero_base = copy && g.HeroCtrl.getHeroBaseByBaseId(copy.base_id);
  g.HeroFuseCtrl.sendEvent(CONVERSION_COPIES_EVT, hero_base
    ? { num: ids.length, id: copy.base_id, hero_base, tName: g.HeroCtrl.getHName(node.wakeLev ?? 0, hero_base.name) } : { num: 0, id: 0 });
}
