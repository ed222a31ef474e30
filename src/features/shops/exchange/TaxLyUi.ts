/*
 * Shows a card for each kind of coin and sends the kind when its card is pressed. The cards don't
 * change on the press itself: the controller takes the zone's answer and raises an event with the
 * whole record, from which all cards are filled anew. A timer asks the controller every second for
 * the time left, which comes back as a second event and fills the label.
 */
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import { g } from '../../../core/g.ts';
import * as StringUtil from '../../../core/text/StringUtil.ts';
import { setComponentGray, setVisibleAndLayout } from '../../../core/utils/display.ts';
import { getTimeFormat } from '../../../core/utils/time.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { COIN_EXCHANGE_EVT, COIN_EXCHANGE_RENEWAL_EVT, ETypes, type Levy, levyOffers, type LevyRecord } from './TaxLyConst.ts';

const helpText = 600;

/** Where coin is taken, for nothing or for 仙玉. */
export class TaxLyUi extends Popup {
  /** By kind: its card, how much it is, and how often more it can be taken. */
  declare levy1: Group;
  declare levy2: Group;
  declare levy3: Group;
  declare award1: Label;
  declare award2: Label;
  declare award3: Label;
  declare times1: Label;
  declare times2: Label;
  declare times3: Label;
  declare timeLabel: Label;
  declare tipBtn: Button;
  private record?: LevyRecord;
  private timer = 0;

  constructor() {
    super('TaxesLevySkin', g.TaxLyCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // The values 1 to 3 are also the endings of the field names, so a new kind needs its own levy,
    // award and times parts.
    for (const type of Object.values(ETypes)) {
      this.button(this[`levy${type}`], () => g.TaxLyCtrl.send30702(type));
      this.showPrice(type);
    }
    this.button(this.tipBtn, () => g.TipsCtrl.showStringTips({ str: g.TaxLyCtrl.gLang(helpText) }));
    this.aDEvtLit(COIN_EXCHANGE_EVT, event => this.show(event.getData()), this);
    this.aDEvtLit(COIN_EXCHANGE_RENEWAL_EVT, event => this.timeLabel.text = getTimeFormat(event.getData()), this);
    // Must follow the listeners: show ticks at once, and the time left comes back through the
    // event above. A record from before fills the cards until the new answer is there.
    if (g.TaxLyCtrl.tDat) this.show(g.TaxLyCtrl.tDat);
  }

  /**
   * A price of 0 reads 免费, and the picture of the money goes.
   */
  private showPrice(type: (typeof ETypes)[keyof typeof ETypes]) {
    const group = this[`levy${type}`].getChildByName('priceGroup') as Group;
    const { price } = levyOffers[type]!;
    (group.getChildByName('price') as Label).text = price ? `${price}` : '免费';
    setVisibleAndLayout(group.getChildByName('moneyImg')!, price > 0);
  }

  override onShow(): void {
    super.onShow();
    g.TaxLyCtrl.send30701();
  }

  private show(record: LevyRecord) {
    this.record = record;
    for (const levy of record.taxList) this.showLevy(levy);
    // Each record starts a timer, so the one before has to go, or they would pile up with every
    // answer.
    g.Schedule.removeTimesCall(this.timer);
    this.timer = g.Schedule.timesCall(1000, 0, this.tick, this);
    // Fills the label now instead of a second later.
    this.tick();
  }

  private tick() {
    if (this.record) g.TaxLyCtrl.uptTime(this.record.time);
  }

  /**
   * Expects a kind that has a card here; the cast doesn't check it.
   */
  private showLevy({ type, times, award }: Levy) {
    const kind = type as (typeof ETypes)[keyof typeof ETypes];
    const card = this[`levy${kind}`];
    const [btn, price] = ['btn', 'priceGroup'].map(name => card.getChildByName(name)!) as [Button, Group];
    this[`award${kind}`].text = `${award?.quantity ?? 0}`;
    this[`times${kind}`].text = StringUtil.format('剩余：[0]次', times);
    card.touchEnabled = card.touchChildren = times > 0;
    setComponentGray(card, times > 0);
    btn.enabled = times > 0;
    // While some are left, the price group shows in place of a label; at 0 it hides, and the
    // button reads 已领完.
    btn.label = times ? '' : '已领完';
    price.visible = times > 0;
  }

  override onDestroy(): void {
    g.Schedule.removeTimesCall(this.timer);
    this.record = undefined;
    super.onDestroy();
  }
}
