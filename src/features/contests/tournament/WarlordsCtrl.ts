import { g } from '../../../core/g.ts';
import type { int64 } from '../../../net/int64.ts';
import { RankType } from '../rankings/RankConst.ts';
import { localEdition } from './editions.ts';
import { TournamentCtrl } from './TournamentCtrl.ts';
import { contestStatus } from './WarlordsConst.ts';

/** 群仙夺魁, the tournament of a zone. */
export class WarlordsCtrl extends TournamentCtrl {
  protected override readonly buttonTexts = { [contestStatus.runs]: '开启中' };

  constructor() {
    super(localEdition);
  }

  override reqDataBeforeEnter(): void {
    super.reqDataBeforeEnter();
    this.askHonours();
  }

  protected override play(recordId: int64): void {
    g.FightCtrl.send14009(recordId);
  }

  override showRanking(): void {
    g.RankCtrl.showRankListPopUi(RankType.warlords);
  }
}
