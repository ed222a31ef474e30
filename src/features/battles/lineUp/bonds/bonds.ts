/** What heroes gain by standing side by side: a halo by their factions, and resonance with those who belong to them. */

/** Each is a row of the table. */
export const EbHaloType = { none: 0, san: 1, tong: 2, dang: 3, ming: 4, an: 5, yi: 6 } as const;

/** Two factions, or three, that share a full team. */
const shared: Record<string, number> = { '3,3': EbHaloType.dang, '2,2,2': EbHaloType.san };
/** By how many there are of the largest faction. */
const largest: Record<number, number> = { 3: EbHaloType.tong, 4: EbHaloType.ming, 5: EbHaloType.an, 6: EbHaloType.yi };

/** The halo of heroes of these factions. */
export function haloOf(factions: readonly number[]): number {
  const counts = [...new Set(factions)].map(one => factions.filter(other => other === one).length);
  return shared[counts.join()] ?? largest[Math.max(0, ...counts)] ?? EbHaloType.none;
}

/** With so many stars a hero resonates by himself. */
export const aloneFrom = 15;

/** Whether a hero resonates in a team; `group` names his own kind, and mostly one more. */
export function isResonant({ star }: { star: number }, group: string, team: readonly { base_id: number }[]): boolean {
  return star >= aloneFrom || group.split(',').every(id => team.some(({ base_id }) => base_id === Number(id)));
}
