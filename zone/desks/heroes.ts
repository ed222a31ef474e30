import { type Desk, type Orders, refuse } from '../desk.ts';
import { heroIds, isHero } from '../heroes.ts';
import type { Role } from '../role.ts';
import { listHeroes, recruit, room } from '../roster.ts';

/** The player's heroes. */
export const heroes = {
  20000: listHeroes,
  20001: (role, { id }) => role.heroes.find(hero => hero.id === id),
  // Skins aren't given out yet.
  20045: (_, { hero_base_id }) => ({ res: 1, msg: '', hero_base_id, active_skin_list: [] }),
} satisfies Desk;

/** So many stars a hero can have. */
const mostStars = 20;

function activate(role: Role, baseIds: number[], star?: number): void {
  if (!baseIds.every(isHero)) refuse(12096, '没有这位修士');
  if (star !== undefined && !(Number.isInteger(star) && star >= 1 && star <= mostStars)) refuse(12096, `星级须为1至${mostStars}`);
  if (role.heroes.length + baseIds.length > room) refuse(12096, '修士席位不足');
  recruit(role, baseIds, star ? { star } : {});
}

export const heroOrders = {
  激活修士: (role, [id]) => activate(role, [Number(id)]),
  激活N星修士: (role, [id, star]) => activate(role, [Number(id)], Number(star)),
  激活全部修士: role => activate(role, heroIds),
  激活全部15星修士: role => activate(role, heroIds, 15),
} satisfies Orders;
