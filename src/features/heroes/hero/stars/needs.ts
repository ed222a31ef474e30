/** What the next star of a hero takes, and whether the player has it. */
import { g } from '../../../../core/g.ts';
import { OPEN_SUPER_STAR_STAR } from '../../../../core/lists/HeroConst.ts';
import { toRewardList } from '../../../../core/global/ComCt.ts';
import type { HeroVo } from '../roster/HeroVo.ts';
import type { HeroStarUpNeedVo, HeroStarUpNodeVo } from '../records.ts';
import { tables } from '../kinds/tables.ts';
import { fits, materialsOf } from './materials.ts';

/** From here on a star rises in four stages. */
export function isCanSuperStar({ star }: { star: number }): boolean {
  return star >= OPEN_SUPER_STAR_STAR;
}

/** What the step from a star takes, or one of its stages; null where it leads no further. */
export function getHeroStarUpDataListByStar(baseId: number, star: number, starStage = 0): HeroStarUpNeedVo | null {
  const kind = g.HeroCtrl.getHeroBaseByBaseId(baseId);
  if (!kind || star >= kind.max_star) return null;
  const row = isCanSuperStar({ star })
    ? tables().getSuperStarCfgVo_realm_star_starStage(kind.realm, star, starStage) : g.HeroCtrl.getStarConfigByStar(star, kind.realm);
  if (!row) return null;
  const need: HeroStarUpNeedVo = { need_item_arr: toRewardList(row, 'item_loss'), list: [], list1: [], list2: [], list3: [] };
  getlossData(baseId, row.loss, need);
  return need;
}

/** Adds the heroes that a text of the tables asks for. */
export function getlossData(baseId: number, text: string, need: HeroStarUpNeedVo): void {
  const kind = g.HeroCtrl.getHeroBaseByBaseId(baseId);
  if (!kind) return;
  for (const node of materialsOf({ ...kind, id: baseId }, text)) {
    need.list.push(node);
    [need.list1, need.list2, need.list3].find(list => !list.length)?.push(node);
  }
}

const shownHero = () => g.HeroCtrl.curHDt?.id;

/** Whom a player can choose for it: all but the hero himself, and those who are chosen for something else. */
export function getHeroListByNodeData(node: HeroStarUpNodeVo, exceptId = shownHero(), withoutOthers = true, isSorted = true): HeroVo[] {
  const others = [0, 1, 2].filter(index => index !== node.listIndex);
  const heroes = g.HeroCtrl.getHeroDataByRealm(0).filter(hero =>
    hero.id !== exceptId && fits(node, hero) && !(withoutOthers && g.HeroCtrl.isSaveChoice(hero.id, others)));
  return isSorted ? g.HeroCtrl.sortHeroList(heroes) : heroes;
}

/**
 * Whether the player has what it takes. On screens this marks what he could still choose: nothing that is complete by now, with
 * `withoutChosen`, and no copies, which are chosen by themselves. For badges everything counts, by `isWhole`.
 */
export function checkStarUpItemRedByNode(node: HeroStarUpNodeVo, isWhole = false, withoutChosen = false, heroId = shownHero()): boolean {
  const chosen = withoutChosen ? node.crtNum ?? 0 : 0;
  if (!isWhole && (node.isSelf || chosen >= node.num)) return false;
  const items = (node.itemIdArr ?? []).reduce((sum, id) => sum + g.PropsCtrl.findGoodsNum(id), 0);
  if (items >= node.num) return true;
  const free = g.HeroCtrl.getHeroDataByRealm(0).filter(hero => hero.id !== heroId && fits(node, hero) && !g.HeroCtrl.gLock(hero));
  const copies = node.isSelf ? 0 : free.filter(({ base_id }) => base_id === node.needSelfBaseId).length;
  return items + free.length - Math.min(copies, node.needSelfNum) >= node.num;
}

// ---- badges

/** Whether the hero's next star can be had, or one of its stages. */
export function gHSOrWRed(hero: HeroVo | null | undefined, starStage = 0): boolean {
  if (!hero || starStage && hero.starStageDic[starStage]) return false;
  const need = getHeroStarUpDataListByStar(hero.base_id, hero.star, starStage);
  if (!need || need.need_item_arr && !g.PropsCtrl.checkReachRewardVoList(need.need_item_arr)) return false;
  return [need.list1, need.list2, need.list3].flat().every(node => checkStarUpItemRedByNode(node, true, false, hero.id));
}

export function getHeroSuperStarRed(hero: HeroVo): boolean {
  return isCanSuperStar(hero)
    && tables().getSuperStarCfgVo_realm_star_arr(hero.realm, hero.star).some(row => gHSOrWRed(hero, row.star_stage));
}
