import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import { g } from '../../../../core/g.ts';
import { setComponentGray } from '../../../../core/utils/display.ts';
import { timeLayout } from '../../../../core/utils/time.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { EventPage } from '../../halls/EventPage.ts';
import { HALL_WEEKEND_GIFTS_EVT } from '../DesenoActivityConst.ts';
import { weekendStatus } from '../goals.ts';

type Gift = Answer<31501>['gift_list'][number];

/** The days that have one, as weeks number them. */
const days = [{ day: 6, waits: '周六可领' }, { day: 7, waits: '周日可领' }, { day: 1, waits: '周一可领' }];
const itemsEach = 2;

/** A gift for each day of the weekend, and for the Monday behind it. */
export class WeekendActivityUi extends EventPage {
  // ---- of each day
  declare place0: Group;
  declare place1: Group;
  declare place2: Group;
  declare getBtn0: Button;
  declare getBtn1: Button;
  declare getBtn2: Button;
  declare getImg0: DisplayObject;
  declare getImg1: DisplayObject;
  declare getImg2: DisplayObject;
  declare redImg0: DisplayObject;
  declare redImg1: DisplayObject;
  declare redImg2: DisplayObject;
  private readonly slots: ItemSlot[][];

  constructor() {
    super('WeekendActivitySkin', g.DesenoActivityCtrl, 0);
    this.dress('desenoActivity/mzfl');
    this.slots = [this.place0, this.place1, this.place2].map(place =>
      Array.from({ length: itemsEach }, (_, index) => new ItemSlot(place.getChildByName(`item${index + 1}`) as Group)));
    this.buttons.forEach((button, index) => this.button(button, () => {
      const gift = this.giftOf(index);
      if (gift) g.DesenoActivityCtrl.send31502(gift.id);
    }));
    this.aDEvtLit(HALL_WEEKEND_GIFTS_EVT, this.showGifts, this);
  }

  private get buttons() {
    return [this.getBtn0, this.getBtn1, this.getBtn2];
  }

  override onShow(): void {
    super.onShow();
    g.DesenoActivityCtrl.send31501();
  }

  private giftOf(index: number): Gift | undefined {
    return g.DesenoActivityCtrl.getCurlModel().scmd31501Data?.gift_list.find(({ day }) => day === days[index].day);
  }

  private showGifts() {
    const { start_time, end_time } = g.DesenoActivityCtrl.getCurlModel().scmd31501Data!;
    this.timeLab!.text = `活动时间：${timeLayout(start_time, false)} - ${timeLayout(end_time, false)}`;
    days.forEach(({ waits }, index) => {
      const gift = this.giftOf(index);
      if (gift) this.showGift(gift, index, waits);
    });
  }

  private showGift({ status, item_list }: Gift, index: number, waits: string) {
    const isDue = status === weekendStatus.due;
    const button = this.buttons[index];
    [this.getImg0, this.getImg1, this.getImg2][index].visible = status === weekendStatus.taken;
    [this.redImg0, this.redImg1, this.redImg2][index].visible = isDue;
    button.visible = status !== weekendStatus.taken;
    button.label = isDue ? '领取' : status === weekendStatus.gone ? '已过期' : waits;
    setComponentGray(button, isDue);
    this.slots[index].forEach((slot, place) => {
      const item = item_list[place];
      if (!item) return;
      slot.updateData({ base_id: item.base_id, quantity: item.num });
      slot.setGetStatus(status === weekendStatus.taken);
      slot.setOverdueStatus(status === weekendStatus.gone);
    });
  }

  override onDestroy(): void {
    for (const slot of this.slots.flat()) slot.destroy();
    super.onDestroy();
  }
}
