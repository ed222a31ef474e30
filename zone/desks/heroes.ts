import type { Answer } from '../../src/net/schema/index.ts';
import type { Desk } from '../desk.ts';
import type { Role } from '../role.ts';

/** How many heroes a player has room for. */
export const room = 100;

export const listHeroes = (role: Role): Answer<20000> => ({ list: role.heroes, resolve_flag: 0, max_num: room, buy_count: 0 });

/** The player's heroes. */
export const heroes = {
  20000: listHeroes,
  20001: (role, { id }) => role.heroes.find(hero => hero.id === id),
  // Skins aren't given out yet.
  20045: (_, { hero_base_id }) => ({ res: 1, msg: '', hero_base_id, active_skin_list: [] }),
} satisfies Desk;
