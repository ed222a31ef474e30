import type { Group } from '../../../../engine/display/Group.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import { getTimer } from '../../../../engine/ticker.ts';
import { g } from '../../../../core/g.ts';
import { setComponentGray } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { ADVENTURE_LOTTERY_DRAWN_EVT, ADVENTURE_LOTTERY_EVT } from '../AdvConst.ts';
import type { AdvLotteryPrizeVo } from '../records.ts';
import { places, Wheel } from './wheel.ts';

/** In ms: so long the prize is admired. */
const pause = 1500;

/** A lottery: lights run around twelve prizes, and stop at the one that the zone has drawn. */
export class AdvLtryUi extends Popup {
  declare startBtn: Button;
  private readonly items: AdvLtryItem[];
  private grid_id = 0;
  private wheel?: Wheel;
  private lastStep = 0;
  private timer = 0;

  constructor() {
    super('AdvLtryUiSk', g.AdvCtrl, 'panel');
    this.items = Array.from({ length: places }, (_, index) => new AdvLtryItem(this.getChildByName(`item${index}`) as Group, index + 1));
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.startBtn, this.start);
    this.aDEvtLit(ADVENTURE_LOTTERY_EVT, event => {
      const { id, list } = event.getData();
      this.grid_id = id;
      for (const [index, item] of this.items.entries()) item.updateData(list[index]);
    }, this);
    this.aDEvtLit(ADVENTURE_LOTTERY_DRAWN_EVT, event => this.spin(event.getData()), this);
  }

  private start() {
    if (this.wheel?.hasEnded) return;
    g.AdvCtrl.send11092(this.grid_id);
    setComponentGray(this.startBtn, false, true);
  }

  private spin(position: number) {
    this.wheel = new Wheel(position);
    this.lastStep = getTimer();
    g.Schedule.removeTimesCall(this.timer);
    this.timer = g.Schedule.timesCall(10, 0, this.turn, this);
  }

  private turn() {
    const now = getTimer();
    if (!this.wheel || now - this.lastStep < this.wheel.wait) return;
    this.lastStep = now;
    const place = this.wheel.step();
    for (const item of this.items) item.setSelectStatus(item.getPos === place);
    if (!this.wheel.hasEnded) return;
    g.Schedule.removeTimesCall(this.timer);
    this.timer = g.Schedule.onceCall(pause, this.onHide, this);
  }

  /** The prize is shown as soon as the wheel is left, however far it has come. */
  override onHide(): void {
    g.BackpackCtrl.showAdventureReward();
    g.AdvCtrl.closeLtryUi();
  }

  override onCLickMaskImg(): void {
    this.maskClickFuncCall();
    this.onHide();
  }

  override onDestroy(): void {
    g.Schedule.removeTimesCall(this.timer);
    for (const one of this.items) one.destroy();
    super.onDestroy();
  }
}

/** A prize, and the light around it. */
class AdvLtryItem {
  private readonly slot: ItemSlot;

  constructor(private readonly view: Group, readonly getPos: number) {
    this.slot = new ItemSlot(view.getChildByName('itemCom') as Group);
    this.updateData();
  }

  updateData(prize?: AdvLotteryPrizeVo): void {
    this.setSelectStatus(false);
    this.slot.updateData(prize && { base_id: prize.baseId, quantity: prize.num });
  }

  setSelectStatus(isLit: boolean): void {
    this.view.getChildByName('lightImg')!.visible = isLit;
  }

  destroy(): void {
    this.slot.destroy();
  }
}
