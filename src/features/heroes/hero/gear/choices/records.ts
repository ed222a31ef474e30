/** Silk bags, jade and flying swords are chosen on one screen: what it shows, and what each kind says to it. */
import type { ExAttrVo } from '../../../../items/bag/BackpackCtrl.ts';
import type { Piece } from '../pieces.ts';

/** A piece that the current hero could wear: from the bag, or from another hero. */
export interface HCSRItemVo {
  /** An `ICType`. */
  vType: number;
  /** A `choicePage`. */
  pageIndex: number;
  silk_base_id: number;
  /** Its entry in the bag; 0 for what another hero wears. */
  silk_id: number;
  /** Its place in the bag, or on its wearer. */
  silk_pos: number;
  /** What it does. */
  silk_desc: string;
  /** Its level or star. */
  star: number;
  exattr?: ExAttrVo[];
  /** How many of them there are; silk bags tell none. */
  num?: number;
  /** The training and the colour of a flying sword. */
  lv?: number;
  color?: number;
  /** It suits the hero for whom it is chosen. */
  is_sy: boolean;
  /** That hero, and the place where he is to wear it. */
  target_id: number;
  target_base_id: number;
  target_pos: number;
  /** Who wears it now. */
  hero_id?: number;
  hero_name?: string;
}

export const choicePage = { bag: 0, heroes: 1 } as const;

/** What the bag and the server tell of a piece alike. */
export interface OfferedPiece extends Piece {
  pos: number;
  exattr?: ExAttrVo[];
  /** In the bag. */
  id?: number;
  quantity?: number;
  /** On a hero. */
  hero_id?: number;
  hero_name?: string;
}

/** A kind of gear on the choice screen. */
export interface GearChoice {
  title: string;
  /** The tabs of the bag and of other heroes, and what they say when there is nothing. */
  tabs: readonly [string, string];
  nothing: readonly [string, string];
  /** Where more is found: the name of the place, and what one does there. */
  source: readonly [place: string, verb: string];
  findMore(): void;
  /** What is written on the buttons of both pages. */
  buttons: readonly [string, string];
  /** The pieces of the bag that go into a place. */
  inBag(place: number): OfferedPiece[];
  /** Asks the server for what other heroes wear. */
  askHeroes(heroId: number, place: number): void;
  /** Whether what another hero wears is offered for a place; without this all of it. */
  isOffered?(piece: OfferedPiece, place: number): boolean;
  /** What its row tells. */
  describe(piece: OfferedPiece, place: number): Pick<HCSRItemVo, 'silk_desc' | 'star' | 'is_sy' | 'num' | 'lv' | 'color'>;
  /** What comes first: the highest of the first, among equals of the second, and so on. */
  ranks: readonly ((offer: HCSRItemVo) => number)[];
  putOn(offer: HCSRItemVo): void;
  takeOver(offer: HCSRItemVo & { hero_id: number }): void;
}
