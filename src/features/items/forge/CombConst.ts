/** The kinds of combining, and what its model tells. */
import { eventNamed } from '../../../core/mvc/event.ts';
import type { ItemRow } from '../../../ui/item/PropsCtrl.ts';
import type { BagItemVo } from '../bag/BackpackCtrl.ts';
import type { CombineCost, CombineTarget } from './recipes.ts';

export const cbType = {
  equip: 1, seal: 2,
  /** Jade, and jade skills. */
  ys: 3, skYs: 100,
  silk: 99,
} as const;
/** The pages of equipment: weapons, clothes, hats, boots. */
export const combBarIndex = { wuqi: 1, yifu: 2, maozi: 3, xiezi: 4 } as const;
/** The pages of seals: the factions. */
export const combGuanIndex = { wei: 1, shu: 2, wu: 3, qun: 4 } as const;
/** So many silk bags make another one. */
export const COMB_SILK_NEED_NUM = 3;
/** The levels of the role from which seals, and silk bags, are combined. */
export const COMB_GUAN_TAB_LEV = 75;
export const COMB_SILK_TAB_LEV = 90;
/** Silk bags in a row. */
export const COLUMN_MAX_COUNT = 4;

/** What is about to be made. */
export interface Selection {
  base_id: number;
  need_data?: CombineCost;
  base_data?: ItemRow;
}

/** What one tap would make of all there is on a page, and for how many coins. */
export interface AutoCombine {
  coin: number;
  group: number;
  type: number;
  goodsList: { base_id: number; num: number }[];
}

/** Whether there is something to make, faction by faction. */
export interface FactionMarks {
  red1: boolean;
  red2: boolean;
  red3: boolean;
  red4: boolean;
}

/** A silk bag that could be given. */
export interface SilkChoice {
  goods: BagItemVo;
  select: boolean;
  type: number;
}

/** A silk bag that is given. */
export interface SilkMaterial {
  item_data: BagItemVo | null;
  base_id: number;
}

// ---- events

/** What can be made of equipment, and whether the first is chosen; what was chosen there, and among the seals. */
export const FORGE_EQUIPMENT_TARGETS_EVT = eventNamed<[targets: CombineTarget[], selectsFirst: boolean]>('SCBEQL_EVT');
export const FORGE_EQUIPMENT_CHOSEN_EVT = eventNamed<[selection: Selection]>('SCBSEQ_EVT');
export const FORGE_SEAL_CHOSEN_EVT = eventNamed<[selection: Selection]>('e17');
/** What can be made of a faction's seals, with the marks of all factions; and only these. */
export const FORGE_SEAL_TARGETS_EVT = eventNamed<[page: FactionMarks & { list: CombineTarget[] }]>('e16');
export const FORGE_SEAL_MARKS_EVT = eventNamed<[marks: FactionMarks]>('e14');
/** The same marks of equipment. */
export const FORGE_EQUIPMENT_MARKS_EVT = eventNamed<[marks: FactionMarks]>('e15');
/** Equipment or seals were made. */
export const FORGE_MADE_EVT = eventNamed('e18');
export const FORGE_AUTOMATIC_PREVIEW_EVT = eventNamed<[preview: AutoCombine]>('SCAUYL_EVT');
/** The page of silk bags asks what can be made, and hears it; then what was chosen, and for how many coins. */
export const FORGE_ASK_SILK_BAGS_EVT = eventNamed('GCBSKL_EVT');
export const FORGE_SILK_BAG_TARGETS_EVT = eventNamed<[baseIds: number[]]>('SCBSKL_EVT');
export const FORGE_SILK_BAG_CHOSEN_EVT = eventNamed<[baseId: number, coins: number]>('SCBSSK_EVT');
/** Silk bags to choose from; one was ticked or not; those that are given; another one was made of them. */
export const FORGE_SILK_BAG_CHOICES_EVT = eventNamed<[choices: SilkChoice[], need: number, type: number]>('evt13');
export const FORGE_SILK_BAG_TICKED_EVT = eventNamed<[id: number, ticked: number, need: number]>('evt6');
export const FORGE_SILK_BAGS_GIVEN_EVT = eventNamed<[materials: SilkMaterial[]]>('evt7');
export const FORGE_SILK_BAG_MADE_EVT = eventNamed('evt8');
/** Equipment has come, or changed. */
export const FORGE_EQUIPMENT_CHANGED_EVT = eventNamed('evt5');
