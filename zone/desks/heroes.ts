import type { HeroInfo } from '../../src/net/schema/hero.ts';
import type { Answer } from '../../src/net/schema/index.ts';
import { answer, type Desk, type Message, type Orders, refuse } from '../desk.ts';
import { hero, heroIds } from '../heroes.ts';
import type { Role } from '../role.ts';

/** How many heroes a player has room for. */
export const room = 100;

export const listHeroes = (role: Role): Answer<20000> => ({ list: role.heroes, resolve_flag: 0, max_num: room, buy_count: 0 });

/** Heroes join the player, who has room for them; `more` tells what is different from their tables. */
export function recruit(role: Role, baseIds: number[], more: Partial<HeroInfo> = {}): Message {
  const firstId = Math.max(0, ...role.heroes.map(one => one.id)) + 1;
  const list = baseIds.map((base_id, i) => hero(firstId + i, base_id, more));
  role.heroes.push(...list);
  return answer(20002, { flag: 0, list });
}

/** The player's heroes. */
export const heroes = {
  20000: listHeroes,
  20001: (role, { id }) => role.heroes.find(hero => hero.id === id),
  // Skins aren't given out yet.
  20045: (_, { hero_base_id }) => ({ res: 1, msg: '', hero_base_id, active_skin_list: [] }),
} satisfies Desk;

/** So many stars a hero can have. */
const mostStars = 20;

function activate(role: Role, baseIds: number[], star?: number): Message {
  if (!baseIds.every(id => heroIds.includes(id))) refuse(12096, '没有这位修士');
  if (star !== undefined && !(Number.isInteger(star) && star >= 1 && star <= mostStars)) refuse(12096, `星级须为1至${mostStars}`);
  if (role.heroes.length + baseIds.length > room) refuse(12096, '修士席位不足');
  return recruit(role, baseIds, star ? { star } : {});
}

export const heroOrders = {
  激活修士: (role, [id]) => activate(role, [Number(id)]),
  激活N星修士: (role, [id, star]) => activate(role, [Number(id)], Number(star)),
  激活全部修士: role => activate(role, heroIds),
  激活全部15星修士: role => activate(role, heroIds, 15),
} satisfies Orders;
