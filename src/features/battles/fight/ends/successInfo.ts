/** Operations of the battle controller: what the result screens show of the last battle. */
import { EPlayerType } from '../../../land/actors/EntityConst.ts';
import { g } from '../../../../core/g.ts';
import type { int64 } from '../../../../net/int64.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import type { ItemRow } from '../../../../ui/item/PropsCtrl.ts';

type Report = Answer<14002>;
export type HeroStat = Report['hero_stat'][number];
export type Reward = Answer<17021>['list'][number];

/** A reward as the result screens show it. */
export interface Award {
  itemId: number;
  count: number;
  data?: ItemRow;
  name?: string;
}

/** What the result screens show; the modes add to it. */
export interface SuccessInfo {
  role_list?: Report['role_list'];
  /** Who of the attackers has done the most damage. */
  bestHero?: HeroStat;
  lv?: number;
  curExp?: int64;
  maxExp?: int64;
  headData?: { lev: number };
  /** The experience from before, and what the level before took, if the level has risen since. */
  lastCurExp?: number;
  lastMaxExp?: number;
  /** None if there was nothing to gain. */
  awardsInfo?: Award[];
  /** The damage done, where that counts. */
  hurt?: int64;
  /** What the mode is called, where its screen doesn't know. */
  wanfaStr?: string;
}

/** What a battle against a guild's boss has brought: the damage and the score, or the score alone. */
export interface ExchangeValues {
  value1: int64;
  value2?: int64;
}

/** What a battle against an activity's boss has brought. */
export interface BossResult {
  /** The score gained, the difficulty reached, and by how many levels that has risen. */
  gSc: number;
  hDif: number;
  cDif: number;
  /** Lasting effects that it has opened. */
  bfDts: { config: { buff_icon: string | number; skill_name: string } }[];
  bestHero?: HeroStat;
}

export function getFightSuccessInfo(rewards?: readonly Reward[] | null, hasSides = true, hasLevel = true): SuccessInfo {
  const report = g.FightCtrl.m_roundFightData;
  return {
    ...hasSides && report && { role_list: report.role_list, bestHero: bestOf(report.hero_stat) },
    ...hasLevel && levelInfo(),
    awardsInfo: getAwardsInfoGroup(rewards),
  };
}

/** Of equals the first. */
function bestOf(heroes: readonly HeroStat[]): HeroStat | undefined {
  const attackers = heroes.filter(one => one.group === EPlayerType.attack);
  const most = Math.max(...attackers.map(one => one.total_dmg));
  return attackers.find(one => one.total_dmg === most);
}

function levelInfo(): SuccessInfo {
  const { lev, exp, exp_max } = g.RoleCtrl.getRoleInfo()!;
  const info: SuccessInfo = { lv: lev, curExp: exp, maxExp: exp_max, headData: { lev } };
  g.HangupCtrl.setFightSuccessInfoExp(info);
  return exp_max.dataNum > info.lastMaxExp! ? info : { ...info, lastMaxExp: 0 };
}

export function getAwardsInfoGroup(rewards?: readonly Reward[] | null): Award[] | undefined {
  return rewards?.map(({ base_id, num }) => {
    const data = g.PropsCtrl.getItemDataConfigByBaseId(base_id);
    return { itemId: base_id, count: num, data, name: data?.name };
  });
}

/** The rewards of the last battle, if they wait to be shown. */
export const getComAwardsInfoGroup = (): Award[] | undefined => getAwardsInfoGroup(g.BackpackCtrl.getRealFightReward());
