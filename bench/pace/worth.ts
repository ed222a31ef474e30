/** Which heroes are worth growing. */
import table from '../../resource/config/game/hero_data.json' with { type: 'json' };
import { getFighting } from '../../src/core/global/fighting.ts';
import type { HeroBaseRow, StarRow } from '../../src/features/heroes/hero/kinds/rows.ts';
import type { HeroInfo } from '../../src/net/schema/heroes/hero.ts';
import { attributesOf } from '../../zone/rules/heroes/heroes.ts';

export const kinds: Record<number, HeroBaseRow> = table.heroBase;
export const stars = Object.values(table.star) as StarRow[];
const stages = Object.values(table.stage);

const worths = new Map<number, number>();

/** The power that a hero's star lets it reach, or would at this level. */
export function worthOf({ base_id, star }: HeroInfo, level = 60): number {
  const key = (1000 * base_id + level) * 100 + star;
  let worth = worths.get(key);
  if (worth === undefined) {
    const lev = Math.min(level, stars.find(row => row.star === star)!.lv_limit);
    const stage = 1 + stages.findIndex(({ lev_limit }) => lev <= lev_limit);
    worths.set(key, worth = getFighting(attributesOf({ base_id, star, lev, stage })));
  }
  return worth;
}

export const byWorth = (heroes: readonly HeroInfo[]): HeroInfo[] => heroes.toSorted((one, other) => worthOf(other) - worthOf(one));

/** Others end at their sixth star. */
export const canRiseFar = ({ base_id }: HeroInfo): boolean => kinds[base_id].max_star > 6;
