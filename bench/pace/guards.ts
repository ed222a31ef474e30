/**
 * npm run pace:guards: makes the guards of all training modes, and the campaign's bosses from chapter 6 on, as strong as they should be
 * beside the zone's people, and writes them, with the power that other tables name of them. For whenever these people have got a new way
 * to grow.
 */
import { readFileSync, writeFileSync } from 'node:fs';
import campaign from '../../resource/config/game/main_guard_data.json' with { type: 'json' };
import { sideOf, sideOfUnit } from '../../zone/battle/lineups.ts';
import { firstGuard, guardsFor, lastGuard } from '../../zone/rules/guards.ts';
import { peopleOf } from '../../zone/people/people.ts';
import { zones } from '../../zone/server/zones.ts';

const table = (name: string) => new URL(`../../resource/config/game/${name}.json`, import.meta.url);
/** Shares of what people of a level have: guards, and the campaign's first and last stage of a chapter. */
const [guardShare, firstShare, lastShare] = [.75, .7, 1.12];
const [firstChapter, stagesOfChapter] = [6, 10];

const people = zones.flatMap((_, index) => peopleOf(index + 1)).map(role => ({ lev: role.lev, power: Math.log(sideOf(role).fc) }));

/** What people of a level usually have: a line through those around it, the nearest ones counting most. */
function powerAt(lev: number): number {
  const near = people.map(one => ({ x: one.lev - lev, y: one.power, weight: Math.exp(-(((one.lev - lev) / 4) ** 2)) }));
  const sum = (of: (one: typeof near[number]) => number) => near.reduce((total, one) => total + one.weight * of(one), 0);
  const [weight, x, y, xx, xy] = [sum(() => 1), sum(one => one.x), sum(one => one.y), sum(one => one.x ** 2), sum(one => one.x * one.y)];
  return Math.exp((y * xx - x * xy) / (weight * xx - x * x));
}

let units = readFileSync(table('unit_data'), 'utf8');

/** These tables name the power of their guards, each in its own place of a row. */
const naming = [
  { file: table('dungeon_data'), power: (unit: number) => `(?<="fc":)\\d+(?=,"unit_id":${unit},)` },
  { file: table('spirit_animal_data'), power: (unit: number) => `(?<="unit_id":${unit},"home_lv":\\d+,"fight_num":)\\d+` },
].map(one => ({ ...one, text: readFileSync(one.file, 'utf8') }));

/** Brings a unit's strength to a power: attributes go by it in proportion. */
function fit(unit: number, power: number) {
  const factor = power / sideOfUnit(unit).fc;
  units = units.replaceAll(new RegExp(`("id":${unit},.*"strength":)(\\d+)`, 'g'), (_, before: string, strength: string) => before + Math.round(Number(strength) * factor));
  for (const one of naming) one.text = one.text.replaceAll(new RegExp(one.power(unit), 'g'), `${Math.round(power / 10) * 10}`);
}

for (let lev = firstGuard; lev <= lastGuard; lev++) fit(guardsFor(lev), guardShare * powerAt(lev));
for (const { chapter, lev_limit, unit_id } of Object.values(campaign.stageData)) {
  if (chapter < firstChapter) continue;
  const part = (unit_id - 1) % stagesOfChapter / (stagesOfChapter - 1);
  fit(unit_id, (firstShare + part * (lastShare - firstShare)) * powerAt(lev_limit));
}
writeFileSync(table('unit_data'), units);
for (const { file, text } of naming) writeFileSync(file, text);
for (const lev of [20, 30, 45, 60, 70, 90, 110]) console.log(`level ${lev}: people ${Math.round(powerAt(lev))}`);
