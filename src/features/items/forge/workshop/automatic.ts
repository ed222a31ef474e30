/** Which heroes of 4 stars can have their fifth at once, and who would be given up for each. */
import { g } from '../../../../core/g.ts';
import type { HeroVo } from '../../../heroes/hero/roster/HeroVo.ts';
import type { HeroStarUpNeedVo } from '../../../heroes/hero/records.ts';
import { STAR_COND } from './TianGongLuConst.ts';

export type HeroKind = ReturnType<typeof g.HeroCtrl.getHeroCfgListByStar>[number];

/** Who is given up for a hero's star: copies of him apart from others. Only ticked ones are sent. */
export interface AutoStarPickVo {
  select: boolean;
  selfList: HeroVo[];
  lossList: HeroVo[];
}

/** A hero whose star can rise, his kind, and what that takes. */
export interface AutoStarRowVo {
  conf: HeroKind;
  selfVo: HeroVo;
  cost: HeroStarUpNeedVo;
}

/** So many heroes of one kind are raised at once. */
const mostOfKind = 20;

export const raisedKinds = (): HeroKind[] => g.HeroCtrl.getHeroCfgListByStar(STAR_COND, 0, 0);

/** The player's heroes of a kind who can be raised, the best first. */
export function copiesOf(baseId: number): HeroVo[] {
  return g.HeroCtrl.sortHeroList(g.HeroCtrl.getHeroDatasByBaseId(baseId).filter(({ star }) => star === STAR_COND));
}

/** The best hero of a kind, with all that his next star takes. Nobody who is `used` already serves again. */
export function findRaisable(conf: HeroKind, used: ReadonlySet<number>): [AutoStarRowVo, AutoStarPickVo] | undefined {
  const { HeroCtrl } = g;
  const selfVo = copiesOf(conf.base_id).find(({ id }) => !used.has(id));
  if (!selfVo) return undefined;
  const cost = HeroCtrl.getHeroStarUpDataListByStar(conf.base_id, conf.star);
  if (!cost?.list.length || cost.need_item_arr && !g.PropsCtrl.checkReachRewardVoList(cost.need_item_arr)) return undefined;
  const pick: AutoStarPickVo = { select: true, selfList: [], lossList: [] };
  const taken = new Set(used);
  for (const node of cost.list) {
    const free = HeroCtrl.getHeroListByNodeData(node, selfVo.id, false).filter(hero => !taken.has(hero.id) && !HeroCtrl.gLock(hero));
    if (free.length < node.num) return undefined;
    const given = free.slice(0, node.num);
    for (const { id } of given) taken.add(id);
    (node.isSelf ? pick.selfList : pick.lossList).push(...given);
  }
  return [{ conf, selfVo, cost }, pick];
}

/** All who can be raised together, and the picks for each by his id. */
export function findAllRaisable(): { rows: AutoStarRowVo[]; picks: Record<number, AutoStarPickVo> } {
  const [rows, picks, used]: [AutoStarRowVo[], Record<number, AutoStarPickVo>, Set<number>] = [[], {}, new Set()];
  for (const conf of raisedKinds()) {
    for (let count = 0; count < mostOfKind; count++) {
      const found = findRaisable(conf, used);
      if (!found) break;
      const [row, pick] = found;
      rows.push(row);
      picks[row.selfVo.id] = pick;
      for (const { id } of [row.selfVo, ...pick.selfList, ...pick.lossList]) used.add(id);
    }
  }
  return { rows, picks };
}
