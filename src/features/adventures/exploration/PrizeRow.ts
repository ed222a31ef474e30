import { Group } from '../../../engine/display/Group.ts';
import { Image } from '../../../engine/display/Image.ts';
import { Label } from '../../../engine/text/Label.ts';
import { rUiClkEft, uRUiClkEft } from '../../../core/utils/clickEffect.ts';
import { getItemLbStyle } from '../../../ui/item/PropsConst.ts';
import { CustomImage } from '../../../ui/parts/CustomImage.ts';
import type { ElrItem } from './ElrConst.ts';

/** The size of a card, and how far it is from one to the next. */
const [width, height, step] = [176, 208, 186];

/** One of the prizes: its picture, and below it how many there are. One that can be chosen lies on a card. */
class Prize extends Group {
  readonly icon = new CustomImage();
  private readonly nameLab = new Label();
  private readonly countLab = new Label();

  /** @param isNamed it can be chosen; others are only shown, and smaller. */
  constructor(place: number, private readonly isNamed: boolean) {
    super();
    const [scale, top] = isNamed ? [1, 16] : [0.8, 0];
    Object.assign(this, { name: `prize${place}`, x: step * place, touchEnabled: isNamed });
    if (isNamed) this.addChild(Object.assign(new Image('card'), { width, height }));
    this.addChild(Object.assign(this.icon, { x: width / 2, y: top + 50, width: 100, height: 100, anchorOffsetX: 50, anchorOffsetY: 50, scaleX: scale, scaleY: scale }));
    if (isNamed) this.addChild(Object.assign(this.nameLab, { y: top + 112, width, textAlign: 'center', size: 22, bold: true }));
    this.addChild(Object.assign(this.countLab, { y: isNamed ? top + 142 : 92, width, textAlign: 'center' }));
  }

  show({ quantity, base_data }: ElrItem): void {
    this.icon.loadRemoteIcon(`item/${base_data?.icon}.png`);
    this.nameLab.style = getItemLbStyle(base_data?.color ?? 1);
    this.nameLab.text = base_data?.name ?? '';
    this.countLab.style = this.isNamed ? 'strong' : 'light';
    this.countLab.text = `${quantity}`;
  }
}

/** Prizes side by side. Each is made once, and shows others later. */
export class PrizeRow {
  private readonly prizes: Prize[] = [];

  /** @param choose takes the place of a prize that was tapped; without it they can't be chosen. */
  constructor(private readonly place: Group, private readonly choose?: (place: number) => void) {}

  show(items: readonly ElrItem[]): void {
    for (const [index, item] of items.entries()) (this.prizes[index] ??= this.add(index)).show(item);
    this.prizes.forEach((prize, index) => prize.visible = index < items.length);
  }

  private add(index: number): Prize {
    const prize = this.place.addChild(new Prize(index, !!this.choose));
    if (!this.choose) return prize;
    rUiClkEft(prize);
    prize.addEventListener('tap', () => this.choose!(index));
    return prize;
  }

  clear(): void {
    for (const prize of this.prizes) {
      if (this.choose) uRUiClkEft(prize);
      prize.icon.destroy();
      prize.destroy();
    }
    this.prizes.length = 0;
  }
}
