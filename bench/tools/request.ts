/** What any request costs the zone once a player has come far: it looks for all that has changed. */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { Random } from '../../zone/battle/random.ts';
import { features } from '../../zone/desks/index.ts';
import { outfits } from '../../zone/people/outfits.ts';
import { heroIds } from '../../zone/rules/heroes/heroes.ts';
import { roomOf } from '../../zone/rules/heroes/roster.ts';
import { compare, type Result } from './compare.ts';
import { enterZone } from './zone.ts';

/**
 * Fills a player's roster in a zone of his own and times a small request of his beside turning the
 * same role into JSON. Both are measured in turn within a round, so a slow spell of the machine
 * touches the two alike.
 */
const name = 'a request of somebody with a hundred heroes';
/** The first rounds only warm up. */
const [warmUps, rounds, requests] = [10, 40, 20];

/** Theirs is writing all that he owns down once. */
export async function measureRequest(word: string): Promise<Result[]> {
  if (!name.includes(word)) return [];
  const folder = mkdtempSync(join(tmpdir(), 'request-'));
  const { zone, role, ask } = enterZone(folder, features, { lev: 90 });
  // Fills just the places still free, which depend on the role as it stands; ids repeat once the
  // list is used up.
  role.recruit(Array.from({ length: roomOf(role) - role.heroes.length }, (_, index) => heroIds[index % heroIds.length]), { star: 10, lev: 100 });
  for (const dress of outfits) dress(role, new Random(1));
  ask(20000, {});
  const time = (work: (index: number) => void) => {
    const start = performance.now();
    for (let index = 0; index < requests; index++) work(index);
    return (performance.now() - start) / requests;
  };
  const [{ id }] = role.heroes;
  // Status goes 0, 1, 0, 1; as a round has an even 20 requests, the next one carries the
  // alternation on.
  const lock = (index: number) => ask(20014, { hero_id: id, status: index % 2 });
  try {
    const times = Array.from({ length: warmUps + rounds }, () => [time(lock), time(() => JSON.stringify(role))]).slice(warmUps);
    return [compare(name, times.map(([ours]) => ours), times.map(([, theirs]) => theirs), 3)];
  } finally {
    // The zone's store was given this folder, so the zone closes first.
    await zone.close();
    rmSync(folder, { recursive: true });
  }
}
