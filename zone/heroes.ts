import heroes from '../resource/config/game/hero_data.json' with { type: 'json' };
import { getFighting2 } from '../src/core/global/fighting.ts';
import type { HeroBaseRow } from '../src/hero/HeroModel.ts';
import type { HeroInfo } from '../src/net/schema/hero.ts';
import { answers } from '../src/net/schema/index.ts';
import { emptyRecord } from '../src/net/schema/kinds.ts';

const rows: Record<number, HeroBaseRow> = heroes.heroBase;
export const heroIds = Object.keys(rows).map(Number);

/** How far a hero has come. */
export type Growth = Pick<HeroInfo, 'base_id' | 'lev' | 'stage' | 'star'>;

/** What a level, a stage and a star add, in percent of what the hero begins with. */
const growth = { lev: 2, stage: 10, star: 10 };

/** A hero's attributes by their numbers. */
export function attributesOf({ base_id, lev, stage, star }: Growth): Record<number, number> {
  const row = rows[base_id];
  const percent = 100 + (lev - 1) * growth.lev + stage * growth.stage + (star - row.star) * growth.star;
  return Object.fromEntries(Object.entries(row.attr).map(([id, value]) => [id, Math.round(value * percent / 100)]));
}

/** A hero of the tables, as it joins a player; `more` tells what is different. */
export function hero(id: number, base_id: number, more: Partial<HeroInfo> = {}): HeroInfo {
  const { name, realm, career, star } = rows[base_id];
  const begun = { base_id, lev: 1, stage: 0, star };
  const attr_list = Object.entries(attributesOf(begun)).map(([key, value]) => ({ key: Number(key), value }));
  return { ...emptyRecord(answers[20001]), id, name, realm, career, ...begun, attr_list, fc: getFighting2(attr_list), ...more };
}
