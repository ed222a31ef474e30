/** What a seal gives back when it is resolved: alike for the previews and for the zone that pays. */
import { sealLevelKey } from '../seals/rules.ts';
import type { SealLevelRow, SealRow, SealSpiritRow } from '../gear/TrinketTables.ts';

type Sheet<Row> = Record<number, Row | undefined>;

/** The sheets of the tables that tell it. */
export interface SealSheets {
  seals: Sheet<SealRow>;
  strengthening: Sheet<SealLevelRow>;
  refining: Sheet<SealLevelRow>;
  /** By 10000 * colour + level. */
  spirits: Sheet<SealSpiritRow>;
  /** By 10 * seal + colour: the seal of the same family in that colour. */
  families: Sheet<{ to_bid: number }>;
}

/** A seal, and how far it has grown. */
export interface GrownSeal {
  base_id: number;
  type: number;
  color: number;
  strengthened: number;
  refined: number;
  spirit: number;
}

/** The colours and counts of the seals that refining has used up: "{3,1},{4,2}". */
const usedUp = ({ return_num = '' }: SealLevelRow) => Array.from(return_num.matchAll(/{(\d+),(\d+)}/g), pair => pair.slice(1).map(Number));

/** As tables write rewards: one that never grew melts down; any other stays a seal, and gives back what its levels have cost. */
export function sealReturnsOf({ seals, strengthening, refining, spirits, families }: SealSheets, seal: GrownSeal): string[] {
  const { base_id, color, strengthened, refined, spirit } = seal;
  const refinedRow = refining[sealLevelKey(seal, refined)];
  const copies = refinedRow ? usedUp(refinedRow) : [];
  return [
    strengthened || refined || spirit ? `${base_id},0,1` : `ware_soul,${seals[base_id]?.resolve_soul ?? 0}`,
    ...strengthening[sealLevelKey(seal, strengthened)]?.back ?? [],
    ...refinedRow?.back ?? [],
    ...copies.flatMap(([of, count]) => families[10 * base_id + of] ? `${families[10 * base_id + of]!.to_bid},0,${count}` : []),
    ...spirits[10_000 * color + spirit]?.return ?? [],
  ];
}
