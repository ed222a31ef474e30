import { onTestFinished } from 'vitest';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Ask, RequestNumber } from '../src/net/schema/index.ts';
import { Message } from '../zone/desk.ts';
import { hero } from '../zone/rules/heroes/heroes.ts';
import { openZone } from '../zone/index.ts';
import { Role } from '../zone/role.ts';
import { passTime } from '../zone/server/time.ts';
import type { Zone } from '../zone/zone.ts';

const team = [305020, 105020, 205030, 304020, 104010, 403010];

/** Six heroes as far as the player has come, who can stand before a boss. */
export function lead(role: Role): void {
  role.heroes = team.map((id, place) => hero(place + 1, id, { lev: role.lev, star: 5 }));
  role.lineups = { 1: team.map((_, place) => ({ pos: place + 1, id: place + 1 })) };
}

/** A zone that is gone with the test; its clock is the true one, or that of the test. */
export function ownZone(now?: () => number): Zone {
  const folder = mkdtempSync(join(tmpdir(), 'zone-'));
  const zone = openZone({ folder, now });
  onTestFinished(async () => {
    await zone.close();
    rmSync(folder, { recursive: true });
  });
  return zone;
}

/** A zone with some players, by their levels; what they ask is answered as the whole zone would. */
export function meet(levels: readonly number[]) {
  let time = new Date(2026, 0, 5, 10).getTime();
  const zone = ownZone(() => time);
  const roles = levels.map((lev, index) => zone.store.add(Object.assign(new Role(), { name: `散修${index}`, zone_id: 1, lev, gold: 1000 })));
  const ask = <N extends RequestNumber>(role: Role, command: N, request: Ask<N>): any => {
    try {
      const desk = zone.desk[command] as (role: Role, request: Ask<N>, all: typeof zone) => unknown;
      return desk(role, request, zone);
    } catch (reply) {
      if (reply instanceof Message) return reply.record;
      throw reply;
    }
  };
  const wait = (seconds: number) => {
    time += seconds * 1000;
    for (const role of roles) passTime(role, zone);
  };
  return { zone, roles, ask, wait };
}
