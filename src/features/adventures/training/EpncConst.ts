/** What the hubs of 历练 and 助阵 tell. */
import { eventNamed } from '../../../core/mvc/event.ts';
import type { ItemRecord } from '../../../ui/item/ItemRecord.ts';

/** The modes of the training hub: the keys of their rows. */
export const IType = {
  daily: 1,
  /** The tower of heaven and those of the factions. */
  ggzj: 2,
  /** The trial without end. */
  swjz: 3, hscb: 4, jtboss: 5, jinzhishang: 6, dice: 7,
  /** The fairyland. */
  sgmj: 8, adv: 9,
} as const;

/** What the assist hub leads to. */
export const ZZType = { Cangbaoge: 1, SpiritAnimal: 2 } as const;

/** A mode as the training hub shows it. */
export interface TrainingRow {
  type: number;
  /** The name of its picture. */
  bgImg: string;
  /** Markup. */
  desc: string;
  function_open_id: number;
  sortid: number;
  /** What it brings. */
  show: ItemRecord[];
  isOpen: boolean;
}

export interface AssistRow {
  id: number;
  name: string;
  function_open_id: number;
  isOpen: boolean;
}

export const TRAINING_MODES_EVT = eventNamed<[rows: TrainingRow[]]>('EPNC0_EVT');
/** The badge above those of all modes. */
export const TRAINING_RED = 'EPNC1_EVT';
/** The badges have changed; each mode's own is named after this and its type. */
export const TRAINING_BADGES_EVT = eventNamed('EPNC2_EVT');
