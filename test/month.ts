import { readFileSync } from 'node:fs';
import { gunzipSync } from 'node:zlib';
import type { Role } from '../zone/role.ts';

/** What the zone had on disk after somebody's first month, on the third of February 2026. */
const { role, world } = JSON.parse(`${gunzipSync(readFileSync(new URL('month.json.gz', import.meta.url)))}`) as { role: Role; world: object };
const saved = { '100001.json': JSON.stringify(role), 'world.json': JSON.stringify(world) };

export { role, saved };
