import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../../engine/ui/List.ts';
import type { CtrlBase } from '../../../../core/mvc/CtrlBase.ts';
import { setHtml } from '../../../../core/text/HtmlUtil.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { timeLayout } from '../../../../core/utils/time.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import type { DrawRow, DrawTable, Grade } from './DrawTable.ts';

/** What a draw tells of itself. */
interface DrawInfo {
  table: DrawTable;
  /** The run or term that is on; without one there is nothing to tell. */
  run: number | undefined;
  /** Those of the table by default. */
  grades?: Grade[];
  /** Opens the other window, where that groups them in another way. */
  showOdds?: () => void;
  /** While these chances hold, in seconds; some terms follow each other without an end. */
  times?: { start_time: number; end_time: number };
  /** The items that it favours. */
  prizes?: number[];
}

/** What a draw promises, its rules, and how often each grade comes; another window tells all that can come. */
export abstract class DrawInfoUi extends Popup {
  declare prizeList: List;
  declare upNameLab: Label;
  declare contentLab: Label;
  declare timeLab: Label;
  declare gradeList: List;
  declare lookBtn: DisplayObject;

  constructor(ctrl: CtrlBase<any>, info: DrawInfo) {
    super('DrawInfoSkin', ctrl, 'panel');
    const row = info.table.run(info.run);
    if (row) this.fill(row, info);
  }

  private fill({ name, desc }: DrawRow, { table, run = 0, grades = table.grades(run), showOdds = () => table.openOdds(run, grades), times, prizes }: DrawInfo) {
    this.upNameLab.text = name;
    setHtml(this.contentLab, desc);
    if (times) this.timeLab.text = `概率有效期：${timeLayout(times.start_time, false)}~${timeLayout(times.end_time, false)}`;
    this.prizeList.dataProvider = new ArrayCollection(prizes?.map(base_id => ({ base_id, quantity: 1, hideSpall: true })));
    for (const [part, isShown] of [[this.timeLab, times], [this.prizeList, prizes]] as const) part.visible = part.includeInLayout = !!isShown;
    this.gradeList.dataProvider = new ArrayCollection(grades);
    this.button(this.lookBtn, showOdds);
  }

  override onDestroy(): void {
    for (const list of [this.prizeList, this.gradeList]) disposeDataGroup(list);
    super.onDestroy();
  }
}
