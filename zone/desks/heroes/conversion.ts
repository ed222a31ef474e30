import table from '../../../resource/config/game/hero_change_data.json' with { type: 'json' };
import heroTables from '../../../resource/config/game/hero_data.json' with { type: 'json' };
import type { HeroBaseRow } from '../../../src/features/heroes/hero/kinds/rows.ts';
import type { HeroInfo } from '../../../src/net/schema/heroes/hero.ts';
import { charge, missing } from '../../rules/shops/costs.ts';
import { type Desk, type Feature, refuse } from '../../desk.ts';
import { weaponOf } from '../../rules/heroes/divineWeapons.ts';
import { suits as suitsSword } from '../../rules/heroes/flyingSwords.ts';
import { strip } from '../../rules/heroes/gear.ts';
import { heroOf } from '../../rules/heroes/heroes.ts';
import { skinOn } from '../../rules/heroes/heroSkins.ts';
import { setLineUp } from '../../rules/battles/lineups.ts';
import { ladderTeams } from '../../rules/contests/ladder/teams.ts';
import { attackers, defenders } from '../../rules/contests/threeTeams/rivals.ts';
import type { Role } from '../../role.ts';
import { giveUp, isFree } from '../../rules/heroes/roster.ts';
import { suits as suitsSilk } from '../../rules/heroes/silkBags.ts';

const kinds: Record<number, HeroBaseRow | undefined> = heroTables.heroBase;
const prices = Object.values(table.hero_change_data);

const openLevel = 70;
/** Who is given has so many stars, and could rise to so many. */
const [copyStar, copyMaximum] = [5, 15];

/** Contests in which several teams fight, none with a hero who is in another one too. */
const contests = [ladderTeams, attackers, defenders];

/** He leaves the line-ups where another of his kind stands. */
function leaveTwins(role: Role, hero: HeroInfo) {
  const twins = role.heroes.filter(one => one !== hero && one.base_id === hero.base_id);
  for (const { type } of hero.field_list) {
    const teams = contests.find(all => all.includes(type)) ?? [type];
    const isTwinThere = twins.some(({ field_list }) => field_list.some(one => teams.includes(one.type)));
    if (isTwinThere) setLineUp(role, type, role.lineups[type].filter(({ id }) => id !== hero.id));
  }
}

/** A hero becomes one of another kind. He keeps what he is; his divine weapon changes with him, and what the new one can't wear comes off. */
export function become(role: Role, hero: HeroInfo, baseId: number) {
  const { name, career } = kinds[baseId]!;
  Object.assign(hero, { base_id: baseId, name, career, skin_id: skinOn(role, baseId) });
  hero.weapon_list = hero.weapon_list.map(weapon => ({ ...weapon, base_id: weaponOf(baseId)! }));
  const bare = { ...hero, jinnang_list: [] };
  strip(role, hero, (list, place) => {
    const { base_id } = hero[list].find(({ pos }) => pos === place)!;
    return list === 'jinnang_list' && !suitsSilk(bare, base_id) || list === 'horse_list' && !suitsSword(hero, base_id, place);
  });
  leaveTwins(role, hero);
}

const desk = {
  20048: (role, { id, obj_base_id, consume_list }) => {
    if (role.lev < openLevel) refuse(20048, `${openLevel}级开启修士转化！`);
    const hero = heroOf(role, id, 20048);
    const { base_id, star, wake_lev, realm } = hero;
    const price = prices.find(row => row.star === star && row.wake_lev === wake_lev && row.realm === realm) ?? refuse(20048, '该修士无法转化');
    const target = kinds[obj_base_id];
    if (target?.realm !== realm || target.max_star !== copyMaximum || obj_base_id === base_id) refuse(20048, '无法转化为该修士');
    const copies = [...new Set(consume_list.map(one => one.id))].map(one => heroOf(role, one, 20048));
    const isRight = copies.every(copy => copy.base_id === obj_base_id && copy.star === copyStar);
    if (!isRight || copies.length !== price.five_num || consume_list.length !== price.five_num) refuse(20048, '材料修士数量不够');
    if (![hero, ...copies].every(isFree)) refuse(20048, '所选修士已锁定或已上阵');
    if (missing(role, price.loss)) refuse(20048, '转化丹数量不够');
    charge(role, price.loss);
    giveUp(role, copies);
    become(role, hero, obj_base_id);
    return { res: 1, msg: '' };
  },
} satisfies Desk;

/** Heroes turn into others of their faction. */
export const conversion = { desk } satisfies Feature;
