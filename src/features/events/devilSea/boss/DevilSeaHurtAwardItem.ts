import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { g } from '../../../../core/g.ts';
import * as StringUtil from '../../../../core/text/StringUtil.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { getRewardVo } from '../../../../ui/item/rewards.ts';

/** A reward on the bar of the day's damage. */
export class DevilSeaHurtAwardItem {
  /** What takes its taps. */
  readonly clickGp: Group;
  private readonly slot: ItemSlot;
  private readonly targetHurt: number;
  private curHurt = 0;
  private bGetAward?: boolean;

  /** Shows itself in a part of the page's skin. */
  constructor(private readonly view: Group, readonly gridIndex: number) {
    const row = g.DevilSeaCtrl.m_curModel.getDevilseaChallengeConfig().find(({ id }) => id === gridIndex);
    const frame = view.getChildByName('comGp') as Group;
    this.clickGp = frame.getChildByName('clickGp') as Group;
    this.slot = new ItemSlot(this.clickGp.getChildByName('goodCom') as Group, true);
    this.slot.updateData(getRewardVo(row?.harm_award[0]));
    this.targetHurt = row?.harm ?? 0;
    this.part<Label>('hurtLb').text = StringUtil.convertNumber(this.targetHurt);
  }

  private part<Part extends DisplayObject>(name: string): Part {
    return this.view.getChildByName(name) as Part;
  }

  private get isReached(): boolean {
    return this.curHurt >= this.targetHurt;
  }

  update(damage: number, isTaken: boolean): void {
    this.curHurt = damage;
    this.bGetAward = isTaken;
    const { isReached } = this;
    this.part<Image>('pointImg').source = `mhxb_bg_5_${isReached ? 1 : 2}`;
    this.part<Label>('hurtLb').style = `DevilSealHurtAwardItem${isReached ? 0 : 1}`;
    const shown = { maskImg: isTaken || !isReached, haveGetImg: isTaken, canGetImg: isReached && !isTaken, suoImg: !isTaken && !isReached };
    for (const [name, isShown] of Object.entries(shown)) this.clickGp.getChildByName(name)!.visible = isShown;
  }

  tap(): void {
    if (this.bGetAward) g.ViewMgr.showTips('奖励已领取');
    else if (this.bGetAward === false && this.isReached) g.DevilSeaCtrl.send19377();
    else this.slot.itemClick();
  }

  destroy(): void {
    this.slot.destroy();
  }
}
