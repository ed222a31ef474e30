import type { ExAttrVo } from '../bag/BackpackCtrl.ts';

/** A piece of gear with levels of its own, in the bag or worn. */
export interface Piece {
  base_id: number;
  /** Its levels; none of one that is only known by its kind. */
  exattr?: Pick<ExAttrVo, 'type' | 'value'>[];
}

/** One that a hero wears, and where. */
export interface WornPiece extends Piece {
  id: number;
  hero_id: number;
  pos: number;
}
