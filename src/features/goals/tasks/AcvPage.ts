/*
 * Lists the achievements and keeps the list in step with the controller. Showing the page makes
 * the controller send the whole list, which replaces the rows; later events change, insert or
 * remove single rows, found by their id. Taps on a row go to the controller, and the list changes
 * only when an event comes back.
 */
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../engine/ui/List.ts';
import { g } from '../../../core/g.ts';
import type { Notice } from '../../../core/mvc/event.ts';
import * as StringUtil from '../../../core/text/StringUtil.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import {
  ACHIEVEMENT_ADDED_EVT, ACHIEVEMENT_CLAIMED_EVT, ACHIEVEMENT_PROGRESS_EVT, ACHIEVEMENTS_EVT, type AchievementVo, EState,
} from './AcvConst.ts';
import { rowsMoved, TaskRow } from './TaskRow.ts';

/** What can be reached, step by step. */
export class AcvPage extends ViewUiBase {
  declare itemList: List;
  private readonly rows = new ArrayCollection<AchievementVo>();

  constructor() {
    super();
    this.aSkCplLit();
    this.skinName = 'AcvPageSk';
    this.vCtrl = g.AcvCtrl;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.itemList.itemRenderer = AcvRndr;
    this.itemList.dataProvider = this.rows;
    this.aDEvtLit(ACHIEVEMENTS_EVT, event => this.rows.source = event.getData(), this);
    this.aDEvtLit(ACHIEVEMENT_PROGRESS_EVT, this.update, this);
    this.aDEvtLit(ACHIEVEMENT_ADDED_EVT, this.add, this);
    this.aDEvtLit(ACHIEVEMENT_CLAIMED_EVT, this.remove, this);
  }

  override onShow(): void {
    super.onShow();
    // Sends nothing while the controller has no achievements yet; the answer to 12501 then fills
    // the page through the same event.
    g.AcvCtrl.upAcvPage();
  }

  private indexOf(id: number) {
    return this.rows.source.findIndex(row => row.achieveId === id);
  }

  private update(event: Notice<typeof ACHIEVEMENT_PROGRESS_EVT>) {
    const [id, curValue, state] = event.getDataArray();
    const row = this.rows.getItemAt(this.indexOf(id));
    // The row is changed in place, so the collection has to be told. A row that becomes claimable
    // stays where it is until the whole list is sent again.
    if (row) this.rows.itemUpdated(Object.assign(row, { curValue, state }));
  }

  private add(event: Notice<typeof ACHIEVEMENT_ADDED_EVT>) {
    const [row, isFirst] = event.getDataArray();
    this.rows.addItemAt(row, isFirst ? 0 : this.rows.length);
    // A row put at the top pushes the others down; one added at the end moves none.
    if (isFirst) rowsMoved(this.itemList, 0);
  }

  private remove(event: Notice<typeof ACHIEVEMENT_CLAIMED_EVT>) {
    const index = this.indexOf(event.getData());
    this.rows.removeItemAt(index);
    // With row 2 removed, the old row 3 stands at 2, so rows from `index` on have moved.
    rowsMoved(this.itemList, index);
  }

  override onDestroy(): void {
    disposeDataGroup(this.itemList);
    super.onDestroy();
  }
}

export class AcvRndr extends TaskRow<AchievementVo> {
  protected override go({ achiType }: AchievementVo): void {
    g.AcvCtrl.jumpToFunc(achiType);
  }

  protected override claim({ achieveId }: AchievementVo): void {
    g.AcvCtrl.send12503(achieveId);
  }

  protected override dataChanged(): void {
    super.dataChanged();
    if (!this.data) return;
    const { curValue, maxValue, state } = this.data;
    Object.assign(this.bar, { maximum: maxValue, value: curValue });
    this.barLb.style = 'AcvRndr_bar_Acv';
    this.barLb.text = [curValue, maxValue].map(value => StringUtil.convertNumber(value)).join('/');
    // With `EState.none` neither button is offered.
    this.offer(state === EState.doing ? 'go' : state === EState.finish ? 'claim' : undefined);
  }
}
