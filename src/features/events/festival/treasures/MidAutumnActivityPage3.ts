/*
 * Shows a chest that is opened once or ten times, together with some of its prizes and the number
 * of openings left until a silk bag is certain. Whenever the page is shown it asks for the record
 * of its activity; the answer is stored in the controller's model, and an event then makes the
 * page redraw itself from there. The day's count arrives by an event of its own. While a draw
 * runs, the buttons bound through act only give a hint, and the standing chest is hidden until the
 * show stops.
 */
import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { g } from '../../../../core/g.ts';
import { color, setHtml } from '../../../../core/text/HtmlUtil.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { DrawPage } from '../../halls/draws/DrawPage.ts';
import { FESTIVAL_TREASURES_EVT, FESTIVAL_TREASURES_TODAY_EVT } from '../MidAutumnActivityConst.ts';
import { treasureDraw } from './requests.ts';

const getModel = () => g.MidAutumnActivityCtrl.getCurlModel();

/** A vault of the Eastern Han: its chest holds silk bags and other treasures, and lanterns for the festival's shop. */
export class MidAutumnActivityPage3 extends DrawPage {
  declare chest: DisplayObject;
  /** When a silk bag is certain, a red one and an orange one. */
  declare redLab: Label;
  declare orangeLab: Label;
  declare recordBtn: DisplayObject;
  declare shopBtn: DisplayObject;
  /** Some of what lies in it. */
  declare prize1: Group;
  declare prize2: Group;
  declare prize3: Group;
  declare prize4: Group;
  declare prize5: Group;
  /**
   * In the order of the row's show_item: the first id goes to prize1. The slots belong to this
   * page, which destroys them.
   */
  private readonly prizes: ItemSlot[];

  /** In each hall it belongs to another activity. */
  constructor(activity: number) {
    super('MidAutumnActivityPage3Skin', g.MidAutumnActivityCtrl, treasureDraw, activity);
    // The five groups must be in place once super returns, since each slot is built around its
    // group here.
    this.prizes = [this.prize1, this.prize2, this.prize3, this.prize4, this.prize5].map(place => new ItemSlot(place));
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { freeBtn1, onceBtn1, onceBtn2 } = this.draws;
    [freeBtn1.label, onceBtn1.label, onceBtn2.label] = ['免费开启', '开启一次', '开启十次'];
    this.act(this.recordBtn, () => {
      // Read at the tap, not when the button is bound, so the battle shown is that of the latest
      // record. Before the first answer the tap does nothing.
      const record = getModel().scmd19055Data;
      if (record) this.watch(record.record_id);
    });
    this.act(this.shopBtn, () => g.MidAutumnActivityCtrl.openMidAutumnActivityShopMainUi());
    this.aDEvtLit(FESTIVAL_TREASURES_EVT, this.refresh, this);
    this.aDEvtLit(FESTIVAL_TREASURES_TODAY_EVT, this.showToday, this);
  }

  override onShow(): void {
    super.onShow();
    g.MidAutumnActivityCtrl.send19055(this.activity);
  }

  /**
   * The check runs at each tap. Leaving the page or opening the shop in the middle of a draw is
   * thus refused, and the same button works again once the draw has ended.
   */
  protected override act(part: DisplayObject | undefined, act: () => void): void {
    this.button(part, () => this.drawing.isBusy ? g.ViewMgr.showTips('抽奖正在进行中') : act());
  }

  protected override showAward(): void {
    g.MidAutumnActivityCtrl.showHeroRecruitAwardInfoUi();
  }

  protected override refresh(): void {
    super.refresh();
    const [record, row] = [getModel().scmd19055Data, treasureDraw.row()];
    // Both are needed: the record has the counts and the end, the table row has the prizes. Until
    // then the texts stay as they are.
    if (!record || !row) return;
    setHtml(this.redLab, `剩余${color(record.left_red_times, '#8bff70')}次必出红色锦囊`);
    setHtml(this.orangeLab, `剩余${color(record.left_orange_times, '#8bff70')}次必出橙色锦囊`);
    // A list such as 7,8,9 becomes three numbers; the fourth and fifth slots find nothing and are
    // cleared, so no prize of an earlier row remains.
    const shown = `${row.show_item}`.split(',').map(Number);
    for (const [place, slot] of this.prizes.entries()) slot.updateData(shown[place] ? { base_id: shown[place] } : undefined);
    this.countTo(record.end_time);
    this.showToday();
  }

  /** The chest that springs open takes the place of the one that stands there. */
  override play(): void {
    super.play();
    this.chest.visible = false;
    g.SoundMgr.playSound('ui/chestOpens');
  }

  protected override stopShow(): void {
    super.stopShow();
    // Undoes what play has hidden; without it the page would be left with no chest after the show.
    this.chest.visible = true;
  }

  override onDestroy(): void {
    for (const slot of this.prizes) slot.destroy();
    super.onDestroy();
  }
}
