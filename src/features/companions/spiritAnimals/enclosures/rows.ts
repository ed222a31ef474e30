/** Rows of the garden's windows. */
import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { toRewardList } from '../../../../core/global/ComCt.ts';
import { g } from '../../../../core/g.ts';
import { setHtml } from '../../../../core/text/HtmlUtil.ts';
import { disposeDataGroup, setComponentGray, setVisibleAndLayout } from '../../../../core/utils/display.ts';
import { toFixedNumber } from '../../../../core/utils/numbers.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import type { SmallIcon } from '../../../../ui/item/SmallIcon.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';
import type { GardenRow } from '../rows.ts';
import { colourOf, pictureOf } from './looks.ts';

/** How long one unit of a product takes. */
export const paceOf = (seconds: number): string => `${toFixedNumber(seconds / 60, 1)}分/个`;

/** The reward of a garden level. */
export interface GardenLevelReward {
  /**
   * Also what is sent to claim the reward.
   */
  home_lv: number;
  /**
   * The whole table row, from which the renderer takes the reward itself.
   */
  cofVo: GardenRow;
  /** 1: it was claimed. */
  isGet: number;
  /**
   * Reached and not yet claimed. It is false both for a claimed level and for one out of reach;
   * isGet tells these apart.
   */
  isCan: boolean;
}

/**
 * A row has three states: claimed shows gotImg and no button, claimable shows a live button, and
 * out of reach shows a greyed one with another label.
 */
export class SpiritAnimalHomeLevItem extends VRdBase<GardenLevelReward> {
  declare desLb: Label;
  declare rewardList: List;
  declare getBtn: Button;
  declare gotImg: DisplayObject;

  constructor() {
    super();
    this.skinName = 'SpiritAnimalHomeLevItemSkin';
    // Reads the data at the click, so the claim is for the level the row shows at that moment.
    this.button(this.getBtn, () => g.SpiritAnimalCtrl.send32021(this.data!.home_lv));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { home_lv, cofVo, isGet, isCan } = this.data;
    this.desLb.text = `豢兽园等级达到${home_lv}级`;
    // Falls back to an empty list, so that a row given new data doesn't keep the rewards of its
    // former level.
    this.rewardList.dataProvider = new ArrayCollection(toRewardList(cofVo, 'reward') ?? []);
    this.getBtn.visible = !isGet;
    this.getBtn.label = isCan ? '领取' : '未达成';
    setComponentGray(this.getBtn, isCan, true);
    this.gotImg.visible = !!isGet;
  }

  /**
   * The row owns a list of its own, which has to be given up with it.
   */
  override vRDestroy(): void {
    disposeDataGroup(this.rewardList);
    super.vRDestroy();
  }
}

/** An enclosure by its kind: how fast its products grow, and the way to it. */
export class SpiritAnimalHomeListItem extends VRdBase<number> {
  declare typeImg: CustomImage;
  declare nameLb: Label;
  /** Of the first product, and of the second. */
  declare itemGp1: Group;
  declare itemGp2: Group;
  declare smallIcon1: SmallIcon;
  declare smallIcon2: SmallIcon;
  declare paceLb1: Label;
  declare paceLb2: Label;
  declare lookBtn: Button;
  /** Its next level can be fought for. */
  declare redImg: DisplayObject;
  /**
   * Takes the place of lookBtn at the last level; exactly one of the two is visible.
   */
  declare maxImg: DisplayObject;

  constructor() {
    super();
    this.skinName = 'SpiritAnimalHomeListItemSkin';
    this.button(this.lookBtn, () => g.SpiritAnimalCtrl.openSpiritAnimalTypeInfoUi(this.data!));
  }

  protected override dataChanged(): void {
    const { SpiritAnimalCtrl: ctrl } = g;
    const type = this.data;
    // Kinds count from 1, so 0 is treated like no data.
    if (!type) return;
    // An enclosure the server has not told of counts as level 0, and the row for that level
    // supplies its name and paces.
    const level = ctrl.getProduceInfo(type)?.lv ?? 0;
    const row = ctrl.getCurlModel().getSpiritAnimalProduceCofById(type, level);
    this.typeImg.source = pictureOf(type);
    if (row) {
      setHtml(this.nameLb, `<font color=${colourOf(type)}>${row.name}(灵气值：${row.current_reiki})</font>`);
      // Only the first item of each product list is shown. The optional chaining gives undefined
      // for an empty list, which hides that product's group.
      this.showProduct(this.itemGp1, this.smallIcon1, this.paceLb1, toRewardList(row, 'items_one')?.[0]?.base_id, row.time_one);
      this.showProduct(this.itemGp2, this.smallIcon2, this.paceLb2, toRewardList(row, 'items_two')?.[0]?.base_id, row.time_two);
    }
    // The enclosure's level is measured against the highest level of the garden, not against a
    // table of its own.
    const isLast = level >= ctrl.getCurlModel().getSpiritAnimalHomeMaxLev();
    this.lookBtn.visible = !isLast;
    // The garden must be above the enclosure: at garden 3 and enclosure 3 the button is grey, at
    // garden 4 it is live. The red mark asks for more, namely the next row's home_lv and enough
    // fight strength, so a live button may have no mark.
    setComponentGray(this.lookBtn, ctrl.spiritHomeLevel > level, true);
    this.redImg.visible = ctrl.isCanUpLevSpiritAnimalType(type);
    this.maxImg.visible = isLast;
  }

  /**
   * The icon and the label are set even when the group is hidden, so nothing of an earlier kind
   * stays in them. The time is in seconds: 90 reads as 1.5 minutes for each unit.
   */
  private showProduct(group: Group, icon: SmallIcon, pace: Label, item: number | undefined, seconds: number) {
    setVisibleAndLayout(group, !!item);
    icon.data = item;
    pace.text = paceOf(seconds);
  }
}

/** Something that has risen with the garden. */
export interface GardenLevelChange {
  label: string;
  /**
   * Text is allowed as well as numbers, so a value can come already formatted.
   */
  lastVal: number | string;
  curVal: number | string;
}

/**
 * Shows one change as two labels with the same caption: "A" with 3 and 4 reads "A：3" and "A：4".
 */
export class SpiritAnimalHomeUpLevItem extends VRdBase<GardenLevelChange> {
  declare lastLb: Label;
  declare curLb: Label;

  constructor() {
    super();
    this.skinName = 'SpiritAnimalHomeUpLevItemSkin';
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { label, lastVal, curVal } = this.data;
    this.lastLb.text = `${label}：${lastVal}`;
    this.curLb.text = `${label}：${curVal}`;
  }
}
