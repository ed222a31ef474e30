/** Who leads in what these activities count, in windows of their own; the pages lead to the boards of the rankings. */
import { g } from '../../../../core/g.ts';
import { embattleType } from '../../../../core/lists/EmbattleConst.ts';
import type { int64 } from '../../../../net/int64.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { RANKING_BOARD_EVT, RankType } from '../../../contests/rankings/RankConst.ts';
import { Statue } from '../../../contests/rankings/Statue.ts';
import { EventRanking, type RankRow } from '../../halls/ranking/EventRanking.ts';

abstract class RankBoard extends EventRanking {
  private readonly statue: Statue;
  /** A tap on his figure opens his card. */
  private leader?: int64;

  constructor(private readonly board: number, score: string, title?: string, private readonly count = 100) {
    super(g.RankCtrl, { title, score });
    this.statue = this.modelGroup.addChild(Object.assign(new Statue(), { scaleX: .65, scaleY: .65 }));
    this.modelGroup.hitArea = { contains: (x, y) => Math.abs(x) < 90 && y > -230 && y < 0 };
    this.button(this.modelGroup, () => this.leader && g.RoleCtrl.Send12064(this.leader, embattleType.base));
    this.aDEvtLit(RANKING_BOARD_EVT, event => void (event.getData().type === board && this.showBoard(event.getData())), this);
  }

  override onShow(): void {
    super.onShow();
    g.RankCtrl.send15001(this.board, 1, this.count);
  }

  /** What a value of the board counts, and what is told beside it. */
  protected read(val1: number, _val2: number): { aSc: number; note?: string } {
    return { aSc: val1 };
  }

  private showBoard({ self_rank: mRank, self_val1, self_val2, list }: Answer<15001>) {
    const rows = list.map(({ rank, name, role_id, lev, looks, val1, val2 }): RankRow => ({ rank, name, head: { role_id, lev, looks }, ...this.read(val1.dataNum, val2) }));
    const own = this.read(self_val1.dataNum, self_val2);
    this.showRanking({ mRank, mSc: own.aSc, mNote: own.note, first: rows.find(({ rank }) => rank === 1), rankLs: rows.filter(({ rank }) => rank !== 1) });
  }

  protected override showFigure({ head: { looks, role_id } }: RankRow): void {
    this.statue.show(looks);
    this.leader = role_id;
  }
}

export class RankTaxesViewUi extends RankBoard {
  constructor() {
    super(RankType.taxes, '征收次数', undefined, 200);
  }
}
export class RankQuickUi extends RankBoard {
  constructor() {
    super(RankType.quick, '速战次数', '速战排行榜');
  }
}
export class RankTravelUi extends RankBoard {
  constructor() {
    super(RankType.travel, '游历次数', '游历排行榜');
  }
}
export class RankFireUi extends RankBoard {
  constructor() {
    super(RankType.expedition, '通关积分', '单骑救主排行榜');
  }
}
export class RankMaoXianUi extends RankBoard {
  constructor() {
    super(RankType.maoxian, '探索度', '皇陵排行榜');
  }

  protected override read(floors: number, explored: number): { aSc: number; note: string } {
    return { aSc: explored, note: `${floors}层` };
  }
}
