/** Somebody in a zone of his own, who has been told all that clients keep. */
import { packetOf } from '../../src/net/packets.ts';
import { type Ask, type RequestNumber, requests } from '../../src/net/schema/index.ts';
import type { Feature } from '../../zone/desk.ts';
import { gate } from '../../zone/desks/index.ts';
import { Role } from '../../zone/role.ts';
import { Store } from '../../zone/server/store.ts';
import { Zone } from '../../zone/zone.ts';

/**
 * Opens a zone on the given folder, connects a session whose answers go nowhere, and stores a role
 * for it. The returned role is the one the zone works on, so callers may change it between
 * requests.
 */
export function enterZone(folder: string, offered: readonly Feature[], more: Partial<Role> = {}) {
  const zone = new Zone(new Store(folder), gate, offered);
  const session = zone.connect({ bufferedAmount: 0, send() {}, close() {}, terminate() {} });
  const ask = <N extends RequestNumber>(command: N, record: Ask<N>) => session.receive(packetOf(command, requests[command], record)!);
  // What callers pass comes last, so a lev of 90 replaces the 70.
  const role = zone.store.add(Object.assign(new Role(), { account: 'bench', name: 'bench', zone_id: 1, reg_time: zone.seconds, lev: 70, ...more }));
  // Ties the session to the role without a login, before the first request.
  Object.assign(session, { account: role.account, zoneId: role.zone_id });
  ask(10007, { rid: role.rid, time: 0, ticket: '', currentpf: '' });
  return { zone, role, ask };
}
