import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import type { EventWith } from '../../../../core/mvc/event.ts';
import { setHtml } from '../../../../core/text/HtmlUtil.ts';
import { inRows } from '../../../../core/utils/data.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { PageBase } from '../../../../core/view/PageBase.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';
import type { FigureShow } from '../FigureShow.ts';
import { type Look, LookRow } from './LookRow.ts';

const columns = 5;
const lasting = '时　效：';

/** A page of the dressing room: all looks of a kind, and the one that the player looks at before the moon gate. */
export abstract class LookPage extends PageBase {
  /** What can stand before the gate: a body, a head, a picture. */
  declare figure: FigureShow;
  declare head: Group;
  declare picture: CustomImage;
  declare detailLabel: Label;
  declare timeLabel: Label;
  declare changeBtn: Button;
  declare lookList: List;
  declare emptyTips: Label;
  m_selectId = 0;
  private looks: Look[] = [];
  private readonly rows = new ArrayCollection<Look[]>();
  private timerKey = 0;

  /** Asks who has chosen nothing yet. */
  protected abstract readonly prompt: string;
  protected abstract readonly selectEvent: EventWith<[id: number]>;

  constructor() {
    super();
    this.aSkCplLit();
    this.skinName = 'LookPageSkin';
    this.vCtrl = g.SettingCtrl;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.lookList.itemRenderer = LookRow;
    this.lookList.dataProvider = this.rows;
    this.button(this.changeBtn, this.btnClick);
  }

  override onDestroy(): void {
    super.onDestroy();
    this.stopTimer();
    disposeDataGroup(this.lookList);
    this.figure.destroy();
    this.picture.destroy();
  }

  // ---- what each kind adds

  protected abstract listLooks(isListedAnew: boolean): Omit<Look, 'selected' | 'event'>[];
  /** Shows a look before the gate, and tells of it. */
  protected abstract showDetail(look: Look): void;
  protected abstract putOn(id: number): void;
  /** Leads to where a look can be had. */
  protected obtain(): void {}

  // ---- the list

  /** What the player looks at stays chosen; at first it's the first look. */
  protected fill(isListedAnew = true): void {
    this.looks = this.listLooks(isListedAnew).map(look => ({ ...look, selected: look.id === this.m_selectId, event: this.selectEvent }));
    this.currentState = this.looks.length ? 'normal' : 'empty';
    this.rows.source = inRows(this.looks, columns);
    if (!this.m_selectId && this.looks.length) this.m_curCtrl!.sendEvent(this.selectEvent, this.looks[0].id);
  }

  /** Only the mark moves: until the next list comes, each look keeps its place. */
  protected use(id: number): void {
    for (const look of this.looks) look.isUsed = look.id === id;
    this.showMarks();
  }

  private showMarks() {
    for (const row of this.rows.source) this.rows.itemUpdated(row);
  }

  protected select(id: number): void {
    this.m_selectId = id;
    for (const look of this.looks) look.selected = look.id === id;
    this.showMarks();
    const look = this.chosen;
    if (!look) return;
    this.stopTimer();
    this.timeLabel.text = '';
    this.showDetail(look);
  }

  private get chosen() {
    return this.looks.find(look => look.selected);
  }

  private btnClick() {
    const look = this.chosen;
    if (!look) return g.ViewMgr.showTips(this.prompt);
    if (!look.isOwned) return this.obtain();
    if (look.isUsed) return g.ViewMgr.showTips('当前使用中......');
    this.putOn(look.id);
  }

  // ---- how long a look lasts

  protected showLasting(text: string): void {
    this.timeLabel.text = lasting + text;
  }

  /** Counts down to a moment; 0 never comes. */
  protected countDown(endTime: number, format: (seconds: number) => string): void {
    if (!endTime) return this.showLasting('永久');
    const tick = () => {
      const left = endTime - g.NetMgr.getTime();
      setHtml(this.timeLabel, `${lasting}<font color=#EBD25D>${left > 0 ? format(left) : '00:00:00'}</font>`);
      if (left <= 0) this.stopTimer();
    };
    this.timerKey = g.Schedule.timesCall(1000, 0, tick);
    tick();
  }

  private stopTimer() {
    g.Schedule.removeTimesCall(this.timerKey);
    this.timerKey = 0;
  }
}
