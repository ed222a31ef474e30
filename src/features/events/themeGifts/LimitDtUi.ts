import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { Component } from '../../../engine/ui/Component.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import { g } from '../../../core/g.ts';
import type { Notice } from '../../../core/mvc/event.ts';
import { timeLeft } from '../../../core/utils/time.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { Countdown } from '../../../core/world/Countdown.ts';
import { DISCOUNT_PACKS_EVT, type DiscountPack } from '../recruitEvents/SwingGiftConst.ts';
import { ItemSlot } from '../../../ui/item/ItemSlot.ts';

/** Where the items of a pack stand, by how many they are. */
const places: Record<number, [x: number, y: number][] | undefined> = {
  1: [[62, 106]],
  2: [[12, 106], [112, 106]],
  3: [[62, 58], [12, 155], [112, 155]],
  4: [[12, 58], [112, 58], [12, 155], [112, 155]],
};
const mostItems = 4;

/** Packs at a discount, each a limited number of times. */
export class LimitDtUi extends Popup {
  declare sloganLab: Label;
  declare timeLab: Label;
  declare pack0: DiscountPackCell;
  declare pack1: DiscountPackCell;
  declare pack2: DiscountPackCell;
  private readonly countdown = new Countdown();

  constructor() {
    super('LimitDtUiSkin', g.SwingGiftCtrl, 'panel');
  }

  private get cells(): DiscountPackCell[] {
    return [this.pack0, this.pack1, this.pack2];
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.cells.forEach((cell, place) => this.button(cell.buyBtn, () => g.SwingGiftCtrl.rechargeMoney(place)));
    this.aDEvtLit(DISCOUNT_PACKS_EVT, this.showOffer, this);
  }

  override onShow(): void {
    super.onShow();
    g.SwingGiftCtrl.send19074();
  }

  override onCLickMaskImg(): void {
    if (!g.GuideCtrl.isGuideIng) super.onCLickMaskImg();
  }

  private showOffer(event: Notice<typeof DISCOUNT_PACKS_EVT>) {
    const { slogan, list, eTime } = event.getData();
    this.sloganLab.text = slogan || '超值特惠限时贩售，错过商会就不知何时才会遇上了！';
    this.cells.forEach((cell, place) => cell.show(list[place]));
    this.countdown.start(eTime, left => this.timeLab.text = timeLeft(left));
  }

  override onDestroy(): void {
    this.countdown.stop();
    for (const cell of this.cells) cell.end();
    super.onDestroy();
  }
}

/** One of them. */
export class DiscountPackCell extends Component {
  declare nameLab: Label;
  declare itemGroup: Group;
  declare countLab: Label;
  declare buyBtn: Button;
  private readonly slots: ItemSlot[];

  constructor() {
    super();
    this.skinName = 'DiscountPackCellSkin';
    this.visible = false;
    this.slots = (this.itemGroup.children as Group[]).slice(0, mostItems).map(view => new ItemSlot(view));
  }

  show(pack?: DiscountPack): void {
    this.visible = !!pack;
    if (!pack) return;
    const { name, price, times, limit, items } = pack;
    const isSoldOut = times >= limit;
    this.nameLab.text = name;
    this.countLab.text = `限购：${times}/${limit}次`;
    this.buyBtn.label = isSoldOut ? '已购买' : `${price} 元抢购`;
    this.buyBtn.enabled = !isSoldOut;
    const points = places[Math.min(items.length, mostItems)] ?? [];
    this.slots.forEach((slot, index) => {
      slot.updateData(items[index]?.rewVo, items[index]?.proVo);
      if (points[index]) slot.setPos(...points[index]);
    });
  }

  end(): void {
    for (const slot of this.slots) slot.destroy();
  }
}
