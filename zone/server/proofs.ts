/** What the zone vouches for: nobody else can, and it knows its own word again after a restart. */
import { createHmac, timingSafeEqual } from 'node:crypto';
import type { Zone } from '../zone.ts';

export const proofOf = ({ store }: Zone, ...facts: (string | number)[]): string =>
  createHmac('sha256', store.world.secret).update(JSON.stringify(facts.map(String))).digest('hex');

export function isProven(zone: Zone, proof: string, ...facts: (string | number)[]): boolean {
  const [given, right] = [proof, proofOf(zone, ...facts)].map(text => Buffer.from(text));
  return given.length === right.length && timingSafeEqual(given, right);
}
