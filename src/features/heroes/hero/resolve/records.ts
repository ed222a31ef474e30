/** What the screens of resolving are told. */
import type { ItemRow } from '../../../../ui/item/PropsCtrl.ts';
import type { ItemRecord } from '../../../../ui/item/ItemRecord.ts';
import type { DivineWeaponTip } from '../../../../ui/tips/records/divineWeapons.ts';

/** Something that the player gets back. */
export interface ReturnedVo {
  base_id: number;
  /** Of a divine weapon that was worn: its level. */
  quantity: number;
  /** The tip of that very weapon. */
  sbTipsData?: DivineWeaponTip;
  /** A piece that was worn, with its levels. */
  scmdData?: ItemRecord['scmdData'];
  /** A hero himself, not pieces of him. */
  hideSpall?: boolean;
  base_data?: ItemRow;
}

/** What the question before resolving is about. */
export const resolveKind = { heroes: 1, seals: 2 } as const;

export interface ResolveQuestion {
  /** One of `resolveKind`. */
  viewType: number;
  titleName: string;
  /** Markup. */
  desc: string;
  goodsLs: ReturnedVo[];
}
