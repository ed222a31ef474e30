import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../../engine/ui/List.ts';
import type { RadioButton } from '../../../../engine/ui/RadioButton.ts';
import { g } from '../../../../core/g.ts';
import * as HtmlUtil from '../../../../core/text/HtmlUtil.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { type KfLolRecordVo, LADDER_RECORD_EVT } from '../KfLolConst.ts';

/** So many rows stand above the others: tiers and points. */
const rowsAbove = 2;

/** What the player has reached on the ladder, ever or in a season. */
export class KfLZJUi extends Popup {
  declare tabBtn0: RadioButton;
  declare tabBtn1: RadioButton;
  /** The season; the ways to the ones before and after it. */
  declare cp2: Label;
  declare cp3: DisplayObject;
  declare cp4: DisplayObject;
  declare cp1: List;
  declare cp5: List;
  private record?: KfLolRecordVo;

  constructor() {
    super('KfLZJUiSk', g.KfLolCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const ask = () => g.KfLolCtrl.gKfZJData(Number(this.tabBtn1.selected));
    this.addObjEvtLit(this.tabBtn0.group, 'change', ask, this);
    this.button(this.cp3, () => this.turn(-1));
    this.button(this.cp4, () => this.turn(1));
    this.aDEvtLit(LADDER_RECORD_EVT, event => this.showRecord(event.getData()), this);
    this.tabBtn1.selected = true;
    ask();
  }

  private turn(step: number) {
    if (this.record) g.KfLolCtrl.gKfZJData(1, this.record.seasonNum + step);
  }

  private showRecord(record: KfLolRecordVo) {
    const { page, seasonNum, minSeasonNum, maxSeasonNum, txtList } = this.record = record;
    const rows = txtList.flatMap((line, index) => index % 2 ? [] : [[line, txtList[index + 1]]]);
    this.cp1.dataProvider = new ArrayCollection(rows.slice(0, rowsAbove));
    this.cp5.dataProvider = new ArrayCollection(rows.slice(rowsAbove));
    this.cp2.text = page ? `第${seasonNum}赛季` : '总赛季';
    this.cp3.visible = page === 1 && seasonNum > minSeasonNum;
    this.cp4.visible = page === 1 && seasonNum < maxSeasonNum;
  }

  override onDestroy(): void {
    for (const list of [this.cp1, this.cp5]) disposeDataGroup(list);
    super.onDestroy();
  }
}

/** Two lines of a record. */
export class KfLZJTRdr extends VRdBase<string[] | undefined> {
  declare cp1: Label;
  declare cp2: Label;

  constructor() {
    super();
    this.skinName = 'KfLZJTRdrSk';
  }

  protected override dataChanged(): void {
    const [first = '', second = ''] = this.data ?? [];
    HtmlUtil.setHtml(this.cp1, first);
    HtmlUtil.setHtml(this.cp2, second);
  }
}
