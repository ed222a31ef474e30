/** Heroes who help out: those of other players in the trial and the towers, hired ones in the maze. */
import { g } from '../../../../core/g.ts';
import { embattleType } from '../../../../core/lists/EmbattleConst.ts';
import { type HeroVo, heroVo } from '../../../heroes/hero/roster/HeroVo.ts';
import { int64 } from '../../../../net/int64.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { EMBATTLE_MAX_COUNT, Team } from '../Team.ts';

const { maze, trial, singCamp_wei, singCamp_qun, fairyland_wei, fairyland_qun } = embattleType;

/** The faction that a tower, or a land of the fairies, asks for; 0 elsewhere. */
export const towerFaction = (type: number): number => type >= singCamp_wei && type <= singCamp_qun ? type - singCamp_wei + 1 : 0;
export const fairylandFaction = (type: number): number => type >= fairyland_wei && type <= fairyland_qun ? type - fairyland_wei + 1 : 0;

/** Hit points in the maze are told out of so many. */
export const fullLife = 10_000;

/** In the trial's lists: those whom the player has picked. */
const picked = 1;

const isOwn = ({ role_id }: HeroVo) => !!g.RoleCtrl.getRoleInfo()?.rid.isEqual(role_id);

/** What is left of a hero who has fought already, as the line-up tells it. */
const lifeLeft = ({ id, role_id }: Pick<HeroVo, 'id' | 'role_id'>) =>
  g.EmbattleCtrl.scmd14012Data?.hp_list.find(one => one.id === id && one.rid.isEqual(role_id))?.hp;

/** 2: one of the player's own; 1: he has helped out already; 0: he still can. */
export function getHelpStatus(hero: HeroVo): 0 | 1 | 2 {
  return isOwn(hero) ? 2 : lifeLeft(hero) === undefined ? 0 : 1;
}

/** Who could help out in a line-up. */
export function helpersFor(type: number): HeroVo[] {
  if (type === maze) return g.MzCtrl.gLeaseLs();
  if (type !== trial && !towerFaction(type)) return [];
  const assists = g.ETCtrl.gAslsByType(picked, towerFaction(type) ? type : 0);
  return assists.map(({ bId, rId, ...one }) => ({ ...one, base_id: bId, role_id: rId, field_list: [] as number[] }) as unknown as HeroVo);
}

/** In the maze wounds last. */
export function lifeOf({ id, role_id }: HeroVo, type: number): number {
  return type === maze ? g.MzCtrl.gHeroBl(id, role_id) : fullLife;
}

/** Why a hero can't join for what he is or has done; "" if he can. */
export function helperRefusal(hero: HeroVo, { type, heroes }: Team): string {
  if (towerFaction(type) && getHelpStatus(hero) === 1) return '该修士已出战';
  if (!lifeOf(hero, type)) return '该修士已阵亡';
  return type !== maze && !isOwn(hero) && heroes.some(one => !isOwn(one)) ? '只能上阵一个援助修士' : '';
}

/** The first who helps out, and his place. */
export function helperIn({ places }: Team): { role_id: int64; pos: number; hero_data: HeroVo } | undefined {
  const place = places.findIndex(one => one && !isOwn(one));
  const hero = places[place];
  return hero && { role_id: hero.role_id, pos: place + 1, hero_data: hero };
}

/** The player's own, as a save takes them. */
export const ownPlaces = ({ places, list }: Team): Team['list'] => list.filter(({ pos }) => isOwn(places[pos - 1]!));
/** Those of them who help out. */
export const helpersPlaces = ({ places, list }: Team): Team['list'] => list.filter(({ pos }) => !isOwn(places[pos - 1]!));

/** A line-up as the server tells it, without the fallen; hired heroes stand in it only where there is room for all of them. */
export function teamOf({ type, pos_list, assist_list }: Answer<14012>): Team {
  const role_id = g.RoleCtrl.getRoleInfo()?.rid ?? new int64(0, 0);
  const team = new Team(type, pos_list.filter(({ id }) => lifeLeft({ id, role_id }) !== 0));
  if (pos_list.length + assist_list.length > EMBATTLE_MAX_COUNT) return team;
  for (const { pos, ...hero } of assist_list) team.places[pos - 1] = { ...heroVo(hero, false, []), role_id: new int64(0, 0) };
  return team;
}
