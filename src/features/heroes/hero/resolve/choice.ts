/** Heroes whom the player resolves: who is chosen, what they bring, and how they go. */
import { g } from '../../../../core/g.ts';
import { IEquipAttrType } from '../../../../core/lists/BackpackConst.ts';
import { embattleType } from '../../../../core/lists/EmbattleConst.ts';
import {
  HERO_RESOLVE_RETURNS_EVT, HEROES_RESOLVED_EVT, RESOLVE_HERO_ADDED_EVT, RESOLVE_HERO_REMOVED_EVT,
} from '../../../../core/lists/HeroConst.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { levelOf, type WornPiece } from '../gear/pieces.ts';
import type { HeroVo } from '../roster/HeroVo.ts';
import { tables } from '../kinds/tables.ts';
import { resolveKind, type ReturnedVo } from './records.ts';
import { askToResolve, isDestined, rewardsIn, summed } from './returned.ts';
import { returnsOf } from './returns.ts';

/** The quick choice takes nobody with more stars. */
const plainStar = 3;

// ---- the choice

export const isResolveChoice = (heroId: number): boolean => g.HeroCtrl.resolveList.includes(heroId);
export const isResolveSelect = isResolveChoice;
export const isResolveCanChoice = (heroId: number): boolean => !isResolveChoice(heroId);

/** `index`: which one of several that are chosen together. */
export function addResolveById(hero: HeroVo | null | undefined, index = 0): void {
  if (!hero || isResolveChoice(hero.id)) return;
  g.HeroCtrl.resolveList.push(hero.id);
  g.HeroCtrl.sendEvent(RESOLVE_HERO_ADDED_EVT, hero, index);
}

export function delResolveById(hero: HeroVo): void {
  const { resolveList } = g.HeroCtrl;
  if (!isResolveChoice(hero.id)) return;
  resolveList.splice(resolveList.indexOf(hero.id), 1);
  g.HeroCtrl.sendEvent(RESOLVE_HERO_REMOVED_EVT, hero);
}

/** A tap on a hero chooses him, or takes that back. */
export function resolveClickItem({ id }: { id?: number }): void {
  const hero = id && g.HeroCtrl.getHeroDataByHeroId(id);
  if (!hero) return;
  if (isResolveChoice(hero.id)) delResolveById(hero);
  else addResolveById(hero);
}

export function clearAllResolve(): void {
  g.HeroCtrl.resolveList = [];
}

/** Chooses all plain heroes of a list who are free, those with the fewest stars first. */
export function quickAddResolve(listed: readonly HeroVo[]): void {
  const sorted = [...listed].sort((a, b) => a.star - b.star || a.base_id - b.base_id);
  const isFree = (hero: HeroVo) => !g.HeroCtrl.gLock(hero) && !hero.field_list.includes(embattleType.trial);
  const added = sorted.filter(hero => hero.star <= plainStar && isResolveCanChoice(hero.id) && isFree(hero));
  added.forEach(addResolveById);
  if (!added.length && sorted.some(({ star }) => star > plainStar)) g.ViewMgr.showTips('当前没有可分解的修士');
}

// ---- what comes back

const piece = (one: WornPiece): ReturnedVo => ({ base_id: one.base_id, quantity: 1 });
/** With its levels. */
const grownPiece = (one: WornPiece): ReturnedVo => ({ ...piece(one), scmdData: one as ReturnedVo['scmdData'] });

/** What one hero brings. What his levels have cost is only promised for those who are bound by destiny; it comes back for all. */
export function getRewardByHeroData(hero: HeroVo): ReturnedVo[] {
  const destined = isDestined(hero);
  const { stars, stages, levels } = returnsOf(tables().returnSheets, destined ? hero : { ...hero, lev: 1 });
  return [
    ...hero.eqm_list.map(piece),
    ...hero.weapon_list.map(one => ({
      base_id: one.base_id, quantity: levelOf(one, IEquipAttrType.weaponStren), sbTipsData: g.TipsCtrl.getShenBingTipsData(one.base_id, hero.id, undefined, one),
    })),
    ...hero.jinnang_list.map(piece),
    ...hero.seal_list.map(grownPiece),
    ...rewardsIn([...stars, ...destined ? stages : [], ...levels]),
    ...[...hero.ysList, ...hero.horse_list].map(grownPiece),
  ];
}

/** What all who are chosen bring together; nothing while nobody is. */
export function getResolveRewardData(): ReturnedVo[] | null {
  const { resolveList } = g.HeroCtrl;
  if (!resolveList.length) return null;
  return summed(resolveList.flatMap(id => {
    const hero = g.HeroCtrl.getHeroDataByHeroId(id);
    return hero ? getRewardByHeroData(hero) : [];
  }));
}

export function getHeroResolvedReward(): void {
  g.HeroCtrl.sendEvent(HERO_RESOLVE_RETURNS_EVT, getResolveRewardData());
}

// ---- resolving

export function csResolve(heroes: readonly { id: number }[]): void {
  g.HeroCtrl.snMsg(20012, { ids: heroes.map(({ id }) => ({ id })) });
}

export function send20012(): void {
  const { resolveList } = g.HeroCtrl;
  if (resolveList.length) csResolve(resolveList.map(id => ({ id })));
  else g.ViewMgr.showTips('请选择需要分解的修士');
}

export function on20012({ res, msg }: Answer<20012>): void {
  if (res) g.HeroCtrl.sendEvent(HEROES_RESOLVED_EVT);
  else g.GlobalCtrl.showErrorMsg(msg);
}

// ---- screens

export function openHeroResolveUi(): void {
  g.HeroCtrl.showView(ViewConst.resolveSystemUi, ['hero1.json', 'hero/wj_bg_fjdi.jpg', 'hero/wj_bg_fjdi_shang.jpg', 'hero/wj_bg_fjdi_xia.jpg']);
}

export function closeHeroResolveUi(): void {
  g.HeroCtrl.closeView(ViewConst.resolveSystemUi);
}

/** Language texts: the title of the question, the question itself, and what is said while nobody is chosen. */
const [questionTitle, question, nobodyChosen] = [3425, 5608, 3418];

/** Asks before those who are chosen go. */
export function openHeroResolveRewardUi(): void {
  const returned = getResolveRewardData();
  if (returned) askToResolve(resolveKind.heroes, questionTitle, question, returned);
  else g.HeroCtrl.shLang(nobodyChosen);
}

export function closeHeroResolveRewardUi(): void {
  g.HeroCtrl.closeView(ViewConst.heroResolveRewardUi);
}
