import heroes from '../resource/config/game/hero_data.json' with { type: 'json' };
import { getFighting2 } from '../src/core/global/fighting.ts';
import type { HeroBaseRow } from '../src/hero/HeroModel.ts';
import type { HeroInfo } from '../src/net/schema/hero.ts';
import { answers } from '../src/net/schema/index.ts';
import { emptyRecord } from '../src/net/schema/kinds.ts';

const rows: Record<number, HeroBaseRow> = heroes.heroBase;

/** A hero of the tables, as it joins a player; `more` tells what is different. */
export function hero(id: number, base_id: number, more: Partial<HeroInfo> = {}): HeroInfo {
  const { name, realm, career, star, attr } = rows[base_id];
  const attr_list = Object.entries(attr).map(([key, value]) => ({ key: Number(key), value }));
  const joined = { id, base_id, name, realm, career, star, lev: 1, attr_list, fc: getFighting2(attr_list) };
  return { ...emptyRecord(answers[20001]), ...joined, ...more };
}
