/** What the tables of growth must hold, or heroes would be stuck, and buttons and badges promise what can't be had. */
import { expect, test } from 'vitest';
import heroes from '../resource/config/game/hero_data.json' with { type: 'json' };
import talents from '../resource/config/game/hero_talent_data.json' with { type: 'json' };
import type { Cost, HeroBaseRow, LevelRow, StageRow, StarRow, SuperStarRow } from '../src/features/heroes/hero/kinds/rows.ts';

const kinds: Record<string, HeroBaseRow> = heroes.heroBase;
const stages: Record<number, StageRow> = heroes.stage;
const stars = Object.values(heroes.star) as StarRow[];
const superStars = Object.values(heroes.heroSuperStarData) as SuperStarRow[];
const numbers = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, i) => from + i);
const mostStars = Math.max(...stars.map(({ star }) => star));
const capOf = (star: number) => stars.find(row => row.star === star)!.lv_limit;

test('levels end at the same cap in all factions; no stage is lower than the highest star, none out of reach', () => {
  for (const { star, lv_limit } of stars) expect(lv_limit).toBe(capOf(star));
  expect(stages[5].lev_limit).toBeGreaterThanOrEqual(capOf(mostStars));
  for (const stage of [1, 2, 3, 4]) {
    const caps = numbers(stage + 1, mostStars).map(capOf);
    expect(stages[stage].need_lev).toBeLessThanOrEqual(Math.min(stages[stage].lev_limit, ...caps));
  }
  expect(Object.values(heroes.careerstage).filter(row => row.stage === 5 && row.loss)).toEqual([]);
});

test('each level costs more than the one before, down to the last one', () => {
  const rows = heroes.lev as unknown as Record<number, LevelRow>;
  for (const career of [1, 2, 3, 4]) {
    const costs = numbers(1, capOf(mostStars) - 1).map(level => rows[10_000 * career + level].loss as Cost[]);
    for (const [i, cost] of costs.slice(1).entries()) for (const [j, { num }] of cost.entries()) expect(num).toBeGreaterThan(costs[i][j].num);
    expect(rows[10_000 * career + capOf(mostStars)].loss).toBe('');
  }
});

test('no hero fits two nodes of one star-up, apart from copies that are reserved', () => {
  const starsOf = (loss: string) => [...loss.matchAll(/\{(?!self)\w+,(\d+)/g)].map(found => found[1]);
  const all = [...stars, ...superStars].map(row => starsOf(row.loss));
  expect(all.filter(found => new Set(found).size < found.length)).toEqual([]);
});

test('every star and stage says which talent it opens; a hero has room for all that its talents give', () => {
  const levels: Record<number, { level: number }> = talents.talent_level;
  expect(numbers(1, mostStars).flatMap(star => numbers(0, 6).filter(stage => !levels[10 * star + stage]))).toEqual([]);
  const homeless = Object.entries(talents.talent).filter(([key, { attr }]) =>
    Object.keys(attr).some(id => !(id in kinds[Math.floor(Number(key) / 100)].attr)));
  expect(homeless).toEqual([]);
});

test('who stand by each other know it, and their text says by how much', () => {
  for (const [id, { group_hero, buff_desc, attr }] of Object.entries(heroes.heroResonance)) {
    expect(group_hero.split(',').map(one => kinds[one].group)).toEqual(group_hero.split(',').map(() => Number(id)));
    expect(buff_desc).toContain(`${Object.values(attr)[0] / 100}%`);
  }
});
