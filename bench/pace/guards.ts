/**
 * npm run pace:guards: makes the guards of all training modes, and the campaign's bosses from chapter 6 on, as strong as they should be
 * beside the zone's people, and writes them, with the power that other tables name of them. For whenever these people have got a new way
 * to grow.
 */
import { readFileSync, writeFileSync } from 'node:fs';
import campaign from '../../resource/config/game/main_guard_data.json' with { type: 'json' };
import units from '../../resource/config/game/unit_data.json' with { type: 'json' };
import { sideOf, sideOfUnit, strengthOf } from '../../zone/battle/lineups.ts';
import { firstGuard, guardsFor, lastGuard } from '../../zone/rules/guards.ts';
import { peopleOf } from '../../zone/people/people.ts';
import { zones } from '../../zone/server/zones.ts';

/** Shares of what people of a level have: guards, and the campaign's first and last stage of a chapter. */
const [guardShare, firstShare, lastShare] = [.75, .7, 1.12];
const [firstChapter, stagesOfChapter] = [6, 10];

const people = zones.flatMap((_, index) => peopleOf(index + 1)).map(role => ({ lev: role.lev, power: Math.log(strengthOf(sideOf(role))) }));

/** What people of a level usually have: a line through those around it, the nearest ones counting most. */
function powerAt(lev: number): number {
  const near = people.map(one => ({ x: one.lev - lev, y: one.power, weight: Math.exp(-(((one.lev - lev) / 4) ** 2)) }));
  const sum = (of: (one: typeof near[number]) => number) => near.reduce((total, one) => total + one.weight * of(one), 0);
  const [weight, x, y, xx, xy] = [sum(() => 1), sum(one => one.x), sum(one => one.y), sum(one => one.x ** 2), sum(one => one.x * one.y)];
  return Math.exp((y * xx - x * xy) / (weight * xx - x * x));
}

const heroes: Record<string, { id: number; strength?: number }> = units.hero;

/** Brings a unit's strength to a power: attributes go by it in proportion. */
function fit(unit: number, power: number) {
  const factor = power / strengthOf(sideOfUnit(unit));
  for (const one of Object.values(heroes)) if (one.id === unit) one.strength = Math.round((one.strength ?? 100) * factor);
}

/** Rewrites in a table what stands at a place of some rows; `written` tells it by the key that the place has captured. */
function rewrite(name: string, place: RegExp, written: (key: string) => number | undefined) {
  const file = new URL(`../../resource/config/game/${name}.json`, import.meta.url);
  writeFileSync(file, readFileSync(file, 'utf8').replace(place, (_, before: string, key: string) => `${before}${written(key)}`));
}

for (let lev = firstGuard; lev <= lastGuard; lev++) fit(guardsFor(lev), guardShare * powerAt(lev));
for (const { chapter, lev_limit, unit_id } of Object.values(campaign.stageData)) {
  if (chapter < firstChapter) continue;
  const part = (unit_id - 1) % stagesOfChapter / (stagesOfChapter - 1);
  fit(unit_id, (firstShare + part * (lastShare - firstShare)) * powerAt(lev_limit));
}
rewrite('unit_data', /("(\d+)": \{"id":.*"strength":)\d+/g, key => heroes[key].strength);
// What players read of a unit elsewhere is what the line-up and the battle tell.
const told = (unit: string) => sideOfUnit(Number(unit)).fc;
rewrite('dungeon_data', /("fc":)\d+(?=,"unit_id":(\d+))/g, told);
rewrite('spirit_animal_data', /("unit_id":([1-9]\d*),"home_lv":\d+,"fight_num":)\d+/g, told);

for (const lev of [20, 30, 45, 60, 70, 90, 110]) console.log(`level ${lev}: people ${Math.round(powerAt(lev))}`);
