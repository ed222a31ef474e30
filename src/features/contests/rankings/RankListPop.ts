import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../engine/ui/List.ts';
import { g } from '../../../core/g.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { RANKING_BOARD_EVT, RankType } from './RankConst.ts';
import type { RankListItemVo } from './records.ts';
import { ownRow, RankListPopItem, RankListPopItem2, rowOf } from './rows.ts';

/** A plain list of players in a window, and the player himself below it. */
abstract class RankPopup extends Popup {
  declare rankList: List;
  declare ownPlace: Group;
  declare emptyLabel: DisplayObject;
  private readonly rows = new ArrayCollection<RankListItemVo>();
  private readonly ownItem: RankListPopItem2;

  constructor(Row: typeof RankListPopItem2) {
    super('RankListPopSkin', g.RankCtrl);
    this.rankList.itemRenderer = Row;
    this.rankList.dataProvider = this.rows;
    this.ownItem = this.ownPlace.addChild(new Row());
    this.ownPlace.visible = false;
  }

  protected fill(own: RankListItemVo, rows: RankListItemVo[]): void {
    this.ownItem.data = own;
    this.rows.source = rows;
    this.ownPlace.visible = rows.length > 0;
    this.emptyLabel.visible = !rows.length;
  }

  override onDestroy(): void {
    this.ownItem.vRDestroy();
    disposeDataGroup(this.rankList);
    super.onDestroy();
  }
}

/** Shows a board. */
export class RankListPop extends RankPopup {
  constructor() {
    super(RankListPopItem);
    this.aDEvtLit(RANKING_BOARD_EVT, event => {
      const { type, list, self_rank: rank, self_val1, desc } = event.getData();
      if (type === this.board) this.fill({ ...ownRow(type), rank, val1: self_val1.dataNum, desc }, list.map(one => rowOf(type, one)));
    }, this);
  }

  protected get board(): number {
    return this.exData ?? RankType.level;
  }

  override onShow(): void {
    super.onShow();
    g.RankCtrl.send15001(this.board);
  }
}

/** Shows what its caller has made: the player's own row, and all rows. */
export class RankListPop2 extends RankPopup {
  constructor() {
    super(RankListPopItem2);
  }

  override onShow(): void {
    super.onShow();
    if (!Array.isArray(this.exData) || this.exData.length !== 2) return;
    const [{ rank, val2, desc }, rows]: [RankListItemVo, RankListItemVo[]] = this.exData as [RankListItemVo, RankListItemVo[]];
    this.fill({ ...ownRow(), rank, val2, desc }, rows);
  }
}
