/** The four heroes whom events promise by turns of weeks. */
import table from '../../../resource/config/game/activity_famous_call_data.json' with { type: 'json' };
import { showRecords } from '../../battle/shows.ts';
import type { Zone } from '../../zone.ts';
import { weekOf } from '../calendar.ts';

/** The rows of the draws that promise them. */
export const runs = Object.keys(table[1]).map(Number);

const promised = Object.values(table[5]).filter(({ type }) => type === 1);

/** Whom each promises, and a battle with him. */
export const guests = runs.map((run, turn) =>
  ({ hero: promised.find(({ unique_id }) => unique_id === run)!.hero_id, record: showRecords.feast + turn }));

export const turnOf = (zone: Zone, now = zone.now()): number => weekOf(now) % runs.length;

/** Who is promised in the week of a moment. */
export const guestOf = (zone: Zone, now?: number): (typeof guests)[number] => guests[turnOf(zone, now)];
