/*
 * Shows what the garden yields at its present level and, beside it, at the next. show() gets the
 * level and the tables from the SpiritAnimalCtrl, fills in the present yields and passes the
 * following row on to showNext. It listens to no events, so it has to be called again when the
 * level changes.
 */
import type { Group } from '../engine/display/Group.ts';
import type { Label } from '../engine/text/Label.ts';
import { Component } from '../engine/ui/Component.ts';
import { ask, g, tell } from '../core/g.ts';
import { setVisibleAndLayout } from '../core/utils/display.ts';
import { toFixedNumber } from '../core/utils/numbers.ts';
import type { SmallIcon } from '../ui/item/SmallIcon.ts';

/** What a level of the beasts' garden yields: up to two kinds of things, and how many seconds each takes. */
interface YieldRow {
  items_one: string;
  time_one: number;
  items_two: string;
  time_two: number;
}

/**
 * Turns seconds into minutes for each piece: 90 seconds become 1.5.
 */
const pace = (seconds: number) => `${toFixedNumber(seconds / 60, 1)}分/个`;
/**
 * Looks at the first reward alone; an empty list gives undefined, which hides the second kind
 * below.
 */
const firstOf = (rewards: string) => g.PropsCtrl.getRewardListByReward(rewards)[0]?.base_id;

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
    const type = ask('SpiritAnimalCtrl', 'sAHomeType');
    const level = (tell('SpiritAnimalCtrl', 'getProduceInfo', type) as { lv: number } | undefined)?.lv ?? 0;
    const tables = tell('SpiritAnimalCtrl', 'getCurlModel') as
      { getSpiritAnimalProduceCofById(type: unknown, level: number): YieldRow | undefined } | undefined;
    this.levLb.text = `等级：${level}`;
    // Rows are looked up one below the level. At level 3 the present yields come from 2 and the
    // next ones from 3, which showNext labels as 4.
    const now = tables?.getSpiritAnimalProduceCofById(type, level - 1);
    if (!now) return;
    this.smallIcon1.data = firstOf(now.items_one) ?? 0;
    this.rewardLb.text = pace(now.time_one);
    const second = firstOf(now.items_two);
    setVisibleAndLayout(this.itemGp2, !!second);
    this.smallIcon2.data = second;
    this.rewardLb2.text = pace(now.time_two);
    this.showNext(level + 1, tables!.getSpiritAnimalProduceCofById(type, level));
  }

  private showNext(level: number, next?: YieldRow) {
    // No further row means the highest level, and the whole part about the next one is hidden.
    setVisibleAndLayout(this.nextGp, !!next);
    if (!next) return;
    this.nextLevLb.text = `${level}`;
    this.nextRewardLb.text = pace(next.time_one);
    setVisibleAndLayout(this.nextItemGp2, !!firstOf(next.items_two));
    this.nextRewardLb2.text = pace(next.time_two);
  }
}
