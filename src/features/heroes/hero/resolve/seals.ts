/** Seals that the player resolves: which are chosen, what they bring, and how they go. */
import type { BagItemVo } from '../../../items/bag/BackpackCtrl.ts';
import { g } from '../../../../core/g.ts';
import { EItmGp, IEquipAttrType } from '../../../../core/lists/BackpackConst.ts';
import {
  RESOLVABLE_SEALS_EVT, RESOLVE_SEAL_ADDED_EVT, RESOLVE_SEAL_REMOVED_EVT, SEAL_RESOLVE_RETURNS_EVT, SEALS_RESOLVED_EVT,
} from '../../../../core/lists/HeroConst.ts';
import { compareUp, compareUpMore } from '../../../../core/utils/sorting.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { itemOf, levelOf } from '../gear/pieces.ts';
import { tables } from '../kinds/tables.ts';
import { resolveKind, type ReturnedVo } from './records.ts';
import { askToResolve, rewardsIn, summed } from './returned.ts';
import { sealReturnsOf } from './sealReturns.ts';

/** Language texts: the title of the question, the question itself, and what is said while nothing is chosen. */
const [questionTitle, question, nothingChosen] = [3424, 5612, 3416];

// ---- the seals of the bag

export function getSDataBag(): BagItemVo[] {
  return g.PropsCtrl.findGoodsByGroupAndType(EItmGp.gp22);
}

export function getSDBysId(id: number): BagItemVo | null {
  return getSDataBag().find(one => one.id === id) ?? null;
}

/** The plainest first; 0 for all factions. */
const sorted = (realm = 0) => getSDataBag().filter(one => !realm || itemOf(one)?.realm === realm)
  .sort(compareUpMore('color', compareUp('base_id')));

/** Tells the page those of a faction. */
export function getReSealData(realm = 0): void {
  g.HeroCtrl.sendEvent(RESOLVABLE_SEALS_EVT, sorted(realm));
}

// ---- the choice

export const isResSealCho = (id: number): boolean => g.HeroCtrl.resSealList.includes(id);
export const isResSealCCho = (id: number): boolean => !isResSealCho(id);

/** A tap on a seal chooses it, or takes that back. */
export function rSealClick(seal: { id?: number }): void {
  const known = getSDBysId(seal.id ?? 0);
  if (!known) return;
  if (isResSealCho(known.id)) delResSeal(known);
  else addResSeal(known);
}

export function addResSeal(seal: BagItemVo | null | undefined): void {
  if (!seal || isResSealCho(seal.id)) return;
  g.HeroCtrl.resSealList.push(seal.id);
  g.HeroCtrl.sendEvent(RESOLVE_SEAL_ADDED_EVT, seal);
}

export function delResSeal(seal: BagItemVo): void {
  const { resSealList } = g.HeroCtrl;
  if (!isResSealCho(seal.id)) return;
  resSealList.splice(resSealList.indexOf(seal.id), 1);
  g.HeroCtrl.sendEvent(RESOLVE_SEAL_REMOVED_EVT, seal);
}

export function clearSReList(): void {
  g.HeroCtrl.resSealList = [];
}

/** Chooses just those of these factions and colours, empty for all, and asks whether they are to go. */
export function getSealKSFJ(realms: readonly number[], colors: readonly number[]): void {
  g.HeroCtrl.resSealList = sorted().filter(one =>
    (!colors.length || colors.includes(one.color)) && (!realms.length || realms.includes(itemOf(one)?.realm ?? 0))).map(({ id }) => id);
  getResRew();
  openSeResReUi();
}

// ---- what comes back

/** What one seal brings. */
export function getReward(seal: BagItemVo): ReturnedVo[] {
  const item = itemOf(seal);
  if (!item) return [];
  const [strengthened, refined, spirit] = [IEquipAttrType.sealStren, IEquipAttrType.sealRefine, IEquipAttrType.mgLev].map(kind => levelOf(seal, kind));
  return rewardsIn(sealReturnsOf(tables().sealSheets, { ...item, base_id: seal.base_id, strengthened, refined, spirit }));
}

/** What all that are chosen bring together; nothing while none is. */
export function getResReWData(): ReturnedVo[] | null {
  const { resSealList } = g.HeroCtrl;
  if (!resSealList.length) return null;
  const chosen = getSDataBag().filter(({ id }) => resSealList.includes(id));
  return summed(chosen.flatMap(getReward)).map(one => ({ ...one, base_data: itemOf(one) }));
}

/** Chosen ones may be gone: the workshop combines seals too. */
export function getResRew(): void {
  g.HeroCtrl.resSealList = g.HeroCtrl.resSealList.filter(getSDBysId);
  g.HeroCtrl.sendEvent(SEAL_RESOLVE_RETURNS_EVT, getResReWData());
}

// ---- resolving

export function openSeResReUi(): void {
  const returned = getResReWData();
  if (returned) askToResolve(resolveKind.seals, questionTitle, question, returned);
  else g.HeroCtrl.shLang(nothingChosen);
}

export function send20044(): void {
  const { resSealList } = g.HeroCtrl;
  if (resSealList.length) g.HeroCtrl.snMsg(20044, { list: resSealList.map(id => ({ id, num: 1 })) });
}

export function rv20044({ res, msg }: Answer<20044>): void {
  if (!res) return g.GlobalCtrl.showErrorMsg(msg);
  getReSealData();
  g.HeroCtrl.sendEvent(SEALS_RESOLVED_EVT);
}

/** Shows what was gained last by resolving, if the player hasn't seen it. */
export function showRwd(): void {
  g.BackpackCtrl.showHeroResolveReward();
}

// ---- the popup that chooses many at once

export function openSealKSFJUi(): void {
  g.HeroCtrl.showView(ViewConst.sealKSFJUi);
}

export function closeSealKSFJUi(): void {
  g.HeroCtrl.closeView(ViewConst.sealKSFJUi);
}
