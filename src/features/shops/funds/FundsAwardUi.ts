import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../engine/ui/List.ts';
import { g } from '../../../core/g.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import { FUND_DAYS_EVT, type FundDay } from './FundsConst.ts';

/** Days in a row. */
const columns = 5;

/** All days of a fund at a glance; nothing leads here. */
export class FundsAwardUi extends Popup {
  declare rowList: List;

  constructor() {
    super('FundsAwardUiSkin', g.FundsCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aDEvtLit(FUND_DAYS_EVT, event => {
      const days = event.getData();
      const rows = Array.from({ length: Math.ceil(days.length / columns) }, (_, row) => days.slice(row * columns, (row + 1) * columns));
      this.rowList.dataProvider = new ArrayCollection(rows);
    }, this);
  }

  override onDestroy(): void {
    disposeDataGroup(this.rowList);
    super.onDestroy();
  }
}

export class FundsAwardListItem extends VRdBase<FundDay[] | undefined> {
  declare itemList: List;

  constructor() {
    super();
    this.skinName = 'FundsListItemSkin';
  }

  protected override dataChanged(): void {
    if (this.data) this.itemList.dataProvider = new ArrayCollection(this.data);
  }

  override vRDestroy(): void {
    super.vRDestroy();
    disposeDataGroup(this.itemList);
  }
}
