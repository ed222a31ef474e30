import type { SealItem } from '../tips/records/seals.ts';
import type { WayType } from '../tips/TipsConst.ts';

/** An item as its owner describes it to a cell: a reward, an entry of the bag, or a record made for the purpose. */
export interface ItemRecord {
  /** Its entry in the bag; none of a reward. */
  id?: number;
  base_id?: number;
  quantity?: number;
  /** Whether a count of 1 is written; it is unless this says no. */
  is_show_one?: boolean;
  /** These two come before what the item's row says. */
  star?: number;
  realm?: number;
  /** Without stars a grey one shows. */
  isShowGrayStar?: boolean;
  /** An icon in place of the row's own. */
  remoteIcon?: string | number;
  isShowGrayMask?: boolean;
  exattr?: SealItem['exattr'];
  /** The server's record of a piece that was worn, or is returned: then this one holds the levels. */
  scmdData?: SealItem;
  /** Who wears it. */
  hero_id?: number;
  group?: number;
  /** What its owner needs when it is tapped. */
  exData?: any;
  /** Where it was tapped. */
  wayType?: WayType;
}

/** At least its kind is known. */
export type KnownItem = ItemRecord & { base_id: number };
