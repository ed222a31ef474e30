/** Operations of the battle controller: who did what in a battle. */
import { g } from '../../../../core/g.ts';
import { BATTLE_STATISTICS_COLUMN_EVT, BATTLE_STATISTICS_EVT } from '../../../../core/lists/FightConst.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { isAttacker } from '../reports.ts';
import type { HeroStat } from './successInfo.ts';

/** The columns of the statistics: damage, what was suffered, healing. */
export const FightCountUiIndex = { hurt: 0, beHut: 1, zhiLiao: 2 } as const;
export type CountColumn = (typeof FightCountUiIndex)[keyof typeof FightCountUiIndex];

/** What one hero did. The shares are those of the highest value on either side. */
export interface HeroCount {
  heroHeadData: { base_id: number; star: number; lev: number; wakeLev: number; realm: number };
  heroName: string;
  total_dmg: number;
  total_be_hurt: number;
  total_heal: number;
  dmgPrecent: number;
  beHurtPrecent: number;
  healPrecent: number;
  starCount: number;
  isDead: boolean;
  isLeft: boolean;
}

type Columns = Record<CountColumn, HeroCount[]>;

/** Attackers stand on the left. */
export interface BattleStats {
  leftListDic: Columns;
  rightListDic: Columns;
  leftName: string;
  rightName: string;
  result: number;
  isWin: boolean;
}

/** Shows what each hero did: in a recorded battle, or in the last one. */
export function showFightCountUi(stats: Answer<14014> | null = null): void {
  const source = stats ?? g.FightCtrl.m_roundFightData;
  if (!source?.hero_stat.length) return;
  const told = statsOf(source);
  g.ViewMgr.showViewThen(ViewConst.fightCountUi, () => {
    g.FightCtrl.sendEvent(BATTLE_STATISTICS_EVT, told);
    g.FightCtrl.selectCountStatus(FightCountUiIndex.hurt);
  });
}

export function closeFightCountUi(): void {
  g.ViewMgr.closeView(ViewConst.fightCountUi);
}

export function selectCountStatus(column: CountColumn): void {
  g.FightCtrl.sendEvent(BATTLE_STATISTICS_COLUMN_EVT, column);
}

function statsOf({ hero_stat, role_list, result }: Pick<Answer<14014>, 'hero_stat' | 'role_list' | 'result'>): BattleStats {
  const known = hero_stat.filter(one => g.HeroCtrl.getHeroBaseByBaseId(one.base_id));
  const most = (field: 'total_dmg' | 'total_be_hurt' | 'total_heal') => Math.max(1, ...known.map(one => one[field]));
  const highest = { dmg: most('total_dmg'), beHurt: most('total_be_hurt'), heal: most('total_heal') };
  const heroes = known.map(one => countOf(one, highest));
  const columns = (isLeft: boolean): Columns => {
    const side = heroes.filter(one => one.isLeft === isLeft);
    return { [FightCountUiIndex.hurt]: side, [FightCountUiIndex.beHut]: side, [FightCountUiIndex.zhiLiao]: side };
  };
  const nameOf = (isLeft: boolean) => role_list.findLast(one => isAttacker(one.group) === isLeft)?.name ?? '';
  return {
    leftListDic: columns(true), rightListDic: columns(false), leftName: nameOf(true), rightName: nameOf(false), result, isWin: result === 1,
  };
}

function countOf(hero: HeroStat, highest: Record<'dmg' | 'beHurt' | 'heal', number>): HeroCount {
  const { base_id, star, lev, wake_lev, name, total_dmg, total_be_hurt, total_heal, is_die } = hero;
  return {
    heroHeadData: { base_id, star, lev, wakeLev: wake_lev, realm: g.HeroCtrl.getHeroBaseByBaseId(base_id)!.realm },
    heroName: g.HeroCtrl.getHName(wake_lev, name),
    total_dmg, total_be_hurt, total_heal,
    dmgPrecent: total_dmg / highest.dmg, beHurtPrecent: total_be_hurt / highest.beHurt, healPrecent: total_heal / highest.heal,
    starCount: star, isDead: is_die === 1, isLeft: isAttacker(hero.group),
  };
}
