import { eventNamed } from '../../../core/mvc/event.ts';
import type { ItemRecord } from '../../../ui/item/ItemRecord.ts';

/** Coin that can be taken, as its window shows it. */
export interface Levy {
  type: number;
  /** So often more. */
  times: number;
  /** The levels for which it is this much. */
  lower: number;
  upper: number;
  award?: ItemRecord;
}

export interface LevyRecord {
  /** When all can be taken anew, in seconds. */
  time: number;
  taxList: Levy[];
}

export interface LevyRow {
  type: number;
  level_lower: number;
  level_upper: number;
  award: string[];
}

/** The first is free, the others cost 仙玉. */
export const ETypes = { free: 1, gold1: 2, gold2: 3 } as const;

/** How often a day each can be taken, and what it costs. */
export const levyOffers: Record<number, { times: number; price: number } | undefined> = {
  [ETypes.free]: { times: 1, price: 0 }, [ETypes.gold1]: { times: 2, price: 20 }, [ETypes.gold2]: { times: 2, price: 50 },
};

/** What a level gets of a kind. */
export const levyFor = (rows: readonly LevyRow[], type: number, level: number): LevyRow | undefined =>
  rows.find(row => row.type === type && row.level_lower <= level && level <= row.level_upper);

export const COIN_EXCHANGE_EVT = eventNamed<[record: LevyRecord]>('EVT1');
/** The seconds until all can be taken anew. */
export const COIN_EXCHANGE_RENEWAL_EVT = eventNamed<[left: number]>('EVT2');
