import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { Component } from '../../../engine/ui/Component.ts';
import { g } from '../../../core/g.ts';
import { setVisibleAndLayout } from '../../../core/utils/display.ts';
import { toFixedNumber } from '../../../core/utils/numbers.ts';
import type { EnclosureRow } from '../../companions/spiritAnimals/rows.ts';
import type { SmallIcon } from '../../../ui/item/SmallIcon.ts';

const pace = (seconds: number) => `${toFixedNumber(seconds / 60, 1)}分/个`;
const firstOf = ([reward]: string[]) => g.PropsCtrl.getRewardVo(reward)?.base_id;

/** What the beasts' garden yields now, and at its next level. */
export class GardenYield extends Component {
  declare levLb: Label;
  declare smallIcon1: SmallIcon;
  declare rewardLb: Label;
  declare itemGp2: Group;
  declare smallIcon2: SmallIcon;
  declare rewardLb2: Label;
  declare nextGp: Group;
  declare nextLevLb: Label;
  declare nextRewardLb: Label;
  declare nextItemGp2: Group;
  declare nextRewardLb2: Label;

  constructor() {
    super();
    this.skinName = 'GardenYieldSkin';
  }

  show(): void {
    const { SpiritAnimalCtrl } = g;
    const type = SpiritAnimalCtrl.sAHomeType;
    const level = SpiritAnimalCtrl.getProduceInfo(type)?.lv ?? 0;
    const [now, next] = [level, level + 1].map(one => SpiritAnimalCtrl.getCurlModel().getSpiritAnimalProduceCofById(type, one));
    this.levLb.text = `等级：${level}`;
    if (!now) return;
    this.smallIcon1.data = firstOf(now.items_one) ?? 0;
    this.rewardLb.text = pace(now.time_one);
    const second = firstOf(now.items_two);
    setVisibleAndLayout(this.itemGp2, !!second);
    this.smallIcon2.data = second;
    this.rewardLb2.text = pace(now.time_two);
    this.showNext(level + 1, next);
  }

  private showNext(level: number, next?: EnclosureRow) {
    setVisibleAndLayout(this.nextGp, !!next);
    if (!next) return;
    this.nextLevLb.text = `${level}`;
    this.nextRewardLb.text = pace(next.time_one);
    setVisibleAndLayout(this.nextItemGp2, !!firstOf(next.items_two));
    this.nextRewardLb2.text = pace(next.time_two);
  }
}
