/** The words for bounties: their records, and the events of their model. */
import { eventNamed } from '../../../core/mvc/event.ts';
import type { HeroCell } from '../../../ui/heads/HeroItemSlot.ts';
import type { KnownItem } from '../../../ui/item/ItemRecord.ts';

/** A bounty on the board. */
export interface TravelTask {
  id: number;
  base_id: number;
  /** When its heroes are back, in seconds; 0 while nobody was sent. */
  finish_time: number;
  /** How long they are away, in minutes, and the points that sending them takes. */
  rare_time: number;
  travel_value: number;
  item_list: KnownItem[];
  /** What its heroes have to be, by rows of the conditions. */
  cond_list: { id: number }[];
}

export interface TravelBoard {
  event_list: TravelTask[];
  /** The heroes who are away. */
  exe_id_list: { id: number }[];
  /** Free refreshes left today. */
  left_ref_times: number;
  status: number;
}

export const BOUNTY_BOARD_EVT = eventNamed<[board: TravelBoard]>('SCMD_30201');
export const BOUNTY_HEROES_SENT_EVT = eventNamed<[board: TravelBoard, id: number, finishTime: number]>('SCMD_30202');
export const BOUNTY_REWARD_TAKEN_EVT = eventNamed<[id: number]>('SCMD_30203');
export const BOUNTY_HERO_CHOICE_EVT = eventNamed<[task: TravelTask]>('TRA_EVT1');
/** Where heroes are chosen for a journey; and where the chosen ones stand. */
export const BOUNTY_HERO_TAPPED_EVT = eventNamed<[hero: HeroCell]>('TRA_EVT2');
export const BOUNTY_CHOSEN_HERO_TAPPED_EVT = eventNamed<[hero: HeroCell]>('TRA_EVT3');
export const BOUNTY_HEROES_BACK_EVT = eventNamed('TRA_TIMEOUT_EVT');

/** The names of the rarities; so many stars as its place show beside a bounty. */
export const rarityNames = ['', '普通', '精良', '稀有', '史诗', '传说', '不朽'];
/** From this rarity on the player is asked before others take its place. */
export const leastRare = 4;
