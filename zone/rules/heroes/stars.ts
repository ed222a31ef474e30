/** What a hero's next star takes, and whether a player has it. */
import heroTables from '../../../resource/config/game/hero_data.json' with { type: 'json' };
import { OPEN_SUPER_STAR_STAR } from '../../../src/core/lists/HeroConst.ts';
import type { HeroStarUpNodeVo } from '../../../src/features/heroes/hero/records.ts';
import type { HeroBaseRow, StarRow } from '../../../src/features/heroes/hero/kinds/rows.ts';
import { fits, materialsOf } from '../../../src/features/heroes/hero/stars/materials.ts';
import type { HeroInfo } from '../../../src/net/schema/heroes/hero.ts';
import type { Role } from '../../role.ts';
import { isFree } from './roster.ts';

const kinds: Record<number, HeroBaseRow> = heroTables.heroBase;
const rows = Object.values(heroTables.star) as StarRow[];

/** None from where on stars rise in stages. */
export const starRowOf = ({ star, realm }: HeroInfo): StarRow | undefined =>
  star < OPEN_SUPER_STAR_STAR ? rows.find(row => row.star === star && row.realm === realm) : undefined;

/** Takes out of a list those who are asked for, as many as there are. */
export function takeFitting(node: HeroStarUpNodeVo, heroes: HeroInfo[]): number {
  const found = heroes.filter(hero => fits(node, hero)).slice(0, node.num);
  for (const hero of found) heroes.splice(heroes.indexOf(hero), 1);
  return found.length;
}

/** Whether there are heroes enough to give up for somebody's next star. */
export function canRise(hero: HeroInfo, role: Readonly<Role>): boolean {
  const kind = kinds[hero.base_id];
  const row = hero.star < kind.max_star && starRowOf(hero);
  const free = role.heroes.filter(one => one !== hero && isFree(one));
  return !!row && !row.item_loss && materialsOf({ ...kind, id: hero.base_id }, row.loss).every(node => takeFitting(node, free) === node.num);
}
