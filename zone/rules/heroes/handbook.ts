/** The handbook of a player: the kinds of heroes that were ever there, and what it does for those who are there now. */
import heroes from '../../../resource/config/game/hero_data.json' with { type: 'json' };
import type { AttributeMap } from '../../../src/core/role/AttrNameConst.ts';
import type { HeroBaseRow, StrategyRow } from '../../../src/features/heroes/hero/kinds/rows.ts';
import { heroIds, isHero, together } from './heroes.ts';
import type { Role } from '../../role.ts';
import { keptByClient } from '../../server/told.ts';

export const kinds: Record<number, HeroBaseRow> = heroes.heroBase;
/** The heroes of whom something is true. */
export const heroesWhere = (isTrue: (row: HeroBaseRow) => boolean): number[] => heroIds.filter(id => isTrue(kinds[id]));

export const strategies: Record<number, StrategyRow> = heroes[13];
const gains = heroes.heroTuJianAttr as Record<number, { attr: AttributeMap | '' }>;

/** Enters new kinds, and the best star that any of a kind has reached. */
export function enterHeroes(role: Role): void {
  for (const { base_id, star } of role.heroes.filter(one => isHero(one.base_id))) {
    const row = kinds[base_id];
    const best = Math.max(row.star, Math.min(star, row.max_star));
    const entry = entryOf(role, base_id);
    if (!entry) role.handbook.push({ base_id, star: 0, max_star: best });
    else if (entry.max_star < best) entry.max_star = best;
  }
}

export const entryOf = ({ handbook }: Role, baseId: number): Role['handbook'][number] | undefined =>
  handbook.find(one => one.base_id === baseId);

/** What it gives to every hero. */
export const handbookGains = ({ handbook }: Readonly<Role>): AttributeMap => together(...handbook.map(({ star }) => gains[star]?.attr || undefined));

/** What clients know of it. */
export const handbookList = keptByClient(20013, role => {
  enterHeroes(role);
  return { ids: role.handbook };
});
