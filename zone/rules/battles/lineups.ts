/** A player's line-ups: who stands where, for which battles. */
import { embattleType } from '../../../src/core/lists/EmbattleConst.ts';
import type { HeroInfo } from '../../../src/net/schema/heroes/hero.ts';
import type { Role } from '../../role.ts';

/** Places count from 1: three in front, three behind them. */
export type Places = { pos: number; id: number }[];

const placeCount = 6;

const { fairyland_wei, fairyland_qun, singCamp_wei, singCamp_qun } = embattleType;

/** Only heroes of one faction fight there: the main line-up would hardly do. */
const isOfOneFaction = (kind: number) => kind >= fairyland_wei && kind <= fairyland_qun || kind >= singCamp_wei && kind <= singCamp_qun;

/** One that was never set, or whose heroes have all left it, is that of the main team. */
export function lineUpOf(role: Readonly<Role>, kind: number): Places {
  const places = (role.lineups[kind] ?? []).filter(({ id }) => role.heroes.some(one => one.id === id));
  return places.length || kind === embattleType.base || isOfOneFaction(kind) ? places : lineUpOf(role, embattleType.base);
}

/** The same, with the heroes themselves and the power of them all, as others see it. */
export function teamOf(role: Readonly<Role>, kind: number): { fc: number; hero_list: HeroInfo[]; pos_list: Places } {
  const pos_list = lineUpOf(role, kind);
  const hero_list = role.heroes.filter(({ id }) => pos_list.some(one => one.id === id));
  return { fc: powerOf(hero_list), hero_list, pos_list };
}

const powerOf = (heroes: readonly HeroInfo[]) => heroes.reduce((sum, { fc }) => sum + fc, 0);

/** The strongest six who could stand together: each kind once. */
export function strongestTeam(heroes: readonly HeroInfo[]): HeroInfo[] {
  const byPower = heroes.toSorted((one, other) => other.fc - one.fc);
  return byPower.filter(({ base_id }, index) => byPower.findIndex(one => one.base_id === base_id) === index).slice(0, placeCount);
}

/** What these are worth together. */
export const powerOfBest = ({ heroes }: Readonly<Role>): number => powerOf(strongestTeam(heroes));

/** What is wrong with a team, or with several that fight one after another; "" if they can stand so. */
export function faultOf({ heroes }: { readonly heroes: readonly Pick<HeroInfo, 'id' | 'base_id'>[] }, ...teams: Places[]): string {
  const kinds = teams.flat().map(({ id }) => heroes.find(one => one.id === id)?.base_id);
  if (kinds.includes(undefined)) return '没有这位修士';
  if (new Set(kinds).size < kinds.length) return '不能上阵2个同样的修士';
  if (teams.flat().some(({ pos }) => !Number.isInteger(pos) || pos < 1 || pos > placeCount)) return '没有这个位置';
  return teams.some(team => new Set(team.map(one => one.pos)).size < team.length) ? '一个位置只能上阵一个修士' : '';
}

/** From now on they fight so; each hero knows the line-ups in which he stands. */
export function setLineUp(role: Role, kind: number, places: Places): void {
  role.lineups[kind] = places.map(({ pos, id }) => ({ pos, id }));
  for (const one of role.heroes) {
    const others = one.field_list.filter(({ type }) => type !== kind);
    one.field_list = places.some(({ id }) => id === one.id) ? [...others, { type: kind }] : others;
  }
}
