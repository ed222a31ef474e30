import { embattleType } from '../../../src/core/lists/EmbattleConst.ts';
import { answer, type Desk, type Feature, type Orders, refuse } from '../../desk.ts';
import { heroIds, heroOf, isHero } from '../../rules/heroes/heroes.ts';
import type { Role } from '../../role.ts';
import { appraiseAll, leaveLineups, listHeroes, roomOf, tellHeroes } from '../../rules/heroes/roster.ts';

const desk = {
  20000: listHeroes,
  20001: (role, { id }) => heroOf(role, id, 12096),
  20014: (role, { hero_id, status }) => {
    const hero = heroOf(role, hero_id, 20014);
    hero.lock_status = Number(status === 1);
    return { res: 1, msg: '', hero_id, status: hero.lock_status };
  },
  14024: (role, { id }) => {
    const main = role.lineups[embattleType.base] ?? [];
    if (main.some(one => one.id === id) && main.length === 1) refuse(14024, '主阵容至少要留一位修士');
    leaveLineups(role, heroOf(role, id, 14024));
    return { res: 1, msg: '' };
  },
} satisfies Desk;

/** So many stars a hero can have. */
const mostStars = 20;

function activate(role: Role, baseIds: number[], star?: number): void {
  if (!baseIds.every(isHero)) refuse(12096, '没有这位修士');
  if (star !== undefined && !(Number.isInteger(star) && star >= 1 && star <= mostStars)) refuse(12096, `星级须为1至${mostStars}`);
  if (role.heroes.length + baseIds.length > roomOf(role)) refuse(12096, '修士席位不足');
  role.recruit(baseIds, star ? { star } : {});
}

const orders = {
  激活修士: (role, [id]) => activate(role, [Number(id)]),
  激活N星修士: (role, [id, star]) => activate(role, [Number(id)], Number(star)),
  激活全部修士: role => activate(role, heroIds),
  激活全部15星修士: role => activate(role, heroIds, 15),
} satisfies Orders;

/** The player's heroes. */
export const heroes = {
  desk, orders,
  tell(role) {
    appraiseAll(role);
    tellHeroes(role);
  },
  missed: role => [answer(20000, listHeroes(role))],
  mend(role) {
    // Once there were no stages, and ids weren't counted.
    for (const one of role.heroes) one.stage ||= 1;
    role.last_hero_id = Math.max(role.last_hero_id, ...role.heroes.map(({ id }) => id));
    appraiseAll(role);
  },
} satisfies Feature;
