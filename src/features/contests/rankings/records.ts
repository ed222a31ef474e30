/** What the rows of boards show. */
import type { RankListVo } from '../../../net/schema/contests/rankings.ts';
import type { PlayerHead } from '../../../ui/heads/HeadSlot.ts';

/** A player on a board, or a row that the caller of a popup has made. */
export interface RankListItemVo {
  /** The player's own. */
  isMy?: boolean;
  rankType?: number;
  /** 0: none. */
  rank?: number;
  name?: string;
  desc?: string;
  val1?: number;
  /** Combat power. */
  val2?: number;
  realm_lev?: number;
  zoneId?: number;
  heroHeadData?: PlayerHead;
  /** The entry of the board that it was made from. */
  rankListVo?: RankListVo;
}
