/** The four heroes whom events promise by turns of weeks. */
import table from '../../../resource/config/game/activity_famous_call_data.json' with { type: 'json' };
import { showRecords } from '../../battle/shows.ts';
import type { Zone } from '../../zone.ts';
import { weekOf } from '../calendar.ts';

/** The rows of the draws that promise them. */
export const runs = Object.keys(table[1]).map(Number);

const promised = Object.values(table[5]).filter(({ type }) => type === 1);

export const turnOf = (zone: Zone, now = zone.now()): number => weekOf(now) % runs.length;

/** Who is promised in the week of a moment, and a battle with him. */
export function guestOf(zone: Zone, now?: number): { hero: number; record: number } {
  const turn = turnOf(zone, now);
  return { hero: promised.find(({ unique_id }) => unique_id === runs[turn])!.hero_id, record: showRecords.feast + turn };
}
