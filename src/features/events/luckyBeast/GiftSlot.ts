import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { Component } from '../../../engine/ui/Component.ts';
import { rUiClkEft, uRUiClkEft } from '../../../core/utils/clickEffect.ts';
import { g } from '../../../core/g.ts';
import type { CustomImage } from '../../../ui/parts/CustomImage.ts';
import type { Gift } from './gifts.ts';

/** Who holds a coin gives so often, in ms. */
const pause = 200;

/** A dish with coins: a tap gives one of them, and as long as it is held it goes on giving. */
export class GiftSlot extends Component {
  /** A finger's place. */
  declare coin: Group;
  declare icon: CustomImage;
  declare numLab: Label;
  declare worthLab: Label;
  declare addBtn: DisplayObject;
  /** Of the coin, below the folder of icons. */
  picture = '';
  private repeat = 0;
  /** This finger has been refused: its end gives nothing more. */
  private isRefused = false;

  constructor() {
    super();
    this.skinName = 'GiftSlotSkin';
    rUiClkEft(this.coin, .88);
    rUiClkEft(this.addBtn);
  }

  /** Says what lies here, and how one is given. */
  set({ item, worth }: Gift, give: () => void): void {
    this.worthLab.text = `+${worth}`;
    this.picture = `item/${g.PropsCtrl.getItemDataConfigByBaseId(item)?.icon}.png`;
    this.icon.loadRemoteIcon(this.picture);
    this.coin.addEventListener('touchBegin', () => this.hold(give));
    for (const end of ['touchEnd', 'touchCancel', 'releaseOutside']) this.coin.addEventListener(end, () => this.letGo());
    this.coin.addEventListener('tap', () => {
      if (!this.isRefused) give();
    });
  }

  showCount(item: number): void {
    const count = g.PropsCtrl.findGoodsNum(item);
    this.numLab.text = `${count}`;
    this.addBtn.visible = !count;
  }

  private hold(give: () => void) {
    this.letGo();
    this.isRefused = false;
    this.repeat = g.Schedule.timesCall(pause, 0, give, this);
  }

  /** Nothing more is given, whatever the finger does. */
  letGo(): void {
    g.Schedule.removeTimesCall(this.repeat);
    this.repeat = 0;
  }

  refuse(): void {
    this.letGo();
    this.isRefused = true;
  }

  override destroy(): void {
    this.letGo();
    for (const part of [this.coin, this.addBtn]) uRUiClkEft(part);
    super.destroy();
  }
}
