/** The run as the zone tells it, in the terms of the screens. */
import { g } from '../../../../core/g.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { bossGrid, guardGrids } from '../AdvConst.ts';
import type { AdvBuffVo, AdvFloorVo, AdvGridVo, AdvHeroVo, AdvKillVo } from '../records.ts';

type Run = Answer<11060>;
type Grid = Run['grid_list'][number];

/** Closed cells that look like the second kind of cover. */
const otherCovers = [3, 8, 11, 12, 14, 15, 18, 23];

/** What can change about a cell. */
export function takeGrid(grid: AdvGridVo, { is_open, eid, is_fin, etype, icon, auto_open, unit_id }: Grid): void {
  const bossBsId = g.RoleCtrl.getCurlModel().getUnitConfig(unit_id)?.hero_base_id ?? 0;
  Object.assign(grid, { isOpen: is_open, eId: eid, isFsh: is_fin, eType: etype, icKey: icon, atOpen: auto_open, bossBsId });
}

function gridOf(sent: Grid): AdvGridVo {
  const { id } = sent;
  const grid = { id, isBsGrid: id === bossGrid, bossLv: guardGrids.indexOf(id) + 1, imgType: otherCovers.includes(id) ? 2 : 1 } as AdvGridVo;
  takeGrid(grid, sent);
  return grid;
}

export function heroOf({ hp, hp_max: mHp, wake_lev: wakeLev, ...hero }: Run['hero_list'][number], index?: number): AdvHeroVo {
  const { realm, base_id, id, lev, star, career, name, stage, fc, skin_id } = hero;
  const heroDt = { realm, base_id, id, lev, star, career, name, stage, fc, wakeLev, skin_id };
  return index === undefined ? { hp, mHp, heroDt } : { hp, mHp, pos: index + 1, heroDt };
}

/** Screens may keep it. */
export const copyOf = ({ hp, mHp, heroDt }: AdvHeroVo): AdvHeroVo => ({ hp, mHp, heroDt: { ...heroDt } });

export const buffOf = ({ buff_id: buffId, num }: Run['buff_list'][number]): AdvBuffVo => ({ buffId, num });

/** The rewards for kills, how many the next one takes, and whether all are taken. */
export function killsOf(list: Run['kill_process_list']): { killLs: AdvKillVo[]; killMNum: number; isGot: boolean } {
  const killLs = list.map(({ num, status }) => ({ num, status }));
  const next = killLs.find(({ status }) => !status)?.num;
  const highest = () => killLs.reduce((last, { num }, index) => !last || num > killLs[index - 1].num ? num : last, 0);
  return { killLs, killMNum: next ?? highest(), isGot: killLs.every(({ status }) => status === 2) };
}

export const floorOf = (run: Run): AdvFloorVo => ({
  eTime: run.end_time, cLayer: run.cur_layer, killNum: run.kill_num, ...killsOf(run.kill_process_list),
  lfPotion: run.life_potion, slPotion: run.soul_potion, cShop: run.call_shop,
  llfPotion: run.left_life_potion, lsPotion: run.left_soul_potion, isSkip: run.is_skip,
  gridLs: run.grid_list.map(gridOf), heroLs: run.hero_list.map(heroOf), sHeroId: run.select_hero_id, buffLs: run.buff_list.map(buffOf),
});
