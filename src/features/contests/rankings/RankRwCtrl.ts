import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { eventNamed } from '../../../core/mvc/event.ts';
import { ModelBase } from '../../../core/mvc/ModelBase.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';

interface Reward {
  base_id: number;
  quantity: number;
}

/** The ranks from `rank1` to `rank2`, and what each of them gets. */
export interface RankBand {
  rank1: number;
  rank2: number;
  rwDtLs: Reward[];
}

/** What a mode pays by ranks. */
export interface RankRewards {
  /** When and how it is paid. */
  descTxt: string;
  /** The player's own rank; 0: none. */
  rank: number;
  rwLs?: RankBand[];
  /** What the player's own rank gets. */
  myLt?: Reward[];
}

export const SHOW_RANK_REWARDS_EVT = eventNamed<[rewards: RankRewards]>('e1');

/** Shows what any mode pays by ranks. */
export class RankRwCtrl extends CtrlBase {
  override m_curModel = new ModelBase();

  opRankRw(rewards: RankRewards): void {
    this.showViewThen(ViewConst.rankRwUi, () => this.sendEvent(SHOW_RANK_REWARDS_EVT, rewards));
  }
}
