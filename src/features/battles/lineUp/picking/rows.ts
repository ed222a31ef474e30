/** The rows of the lists from which teams are set: a tap brings a hero into the team, or out of it. */
import type { Group } from '../../../../engine/display/Group.ts';
import { embattleType } from '../../../../core/lists/EmbattleConst.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import type { HeroVo } from '../../../heroes/hero/roster/HeroVo.ts';
import { HeroItemSlot } from '../../../../ui/heads/HeroItemSlot.ts';
import { HIBarSlot } from '../../../../ui/heads/HIBarSlot.ts';
import { CustomImage } from '../../../../ui/parts/CustomImage.ts';
import { EItemType, EWayType, type WayType } from '../../../../ui/tips/TipsConst.ts';
import { fullLife, getHelpStatus, lifeOf } from './helpers.ts';
import type { Candidate } from './HeroPicker.ts';

/** A hero who may fight. */
export class ERenItem extends VRdBase<Candidate | undefined> {
  protected readonly slot: HeroItemSlot;

  constructor(wayType: WayType = EWayType.embattle) {
    super();
    this.touchChildren = true;
    this.skinName = 'HeroItemSlotSkin1';
    this.slot = this.hold(Object.assign(new HeroItemSlot(this), { wayType, itemType: EItemType.itemType }));
  }

  protected override dataChanged(): void {
    const { slot, data } = this;
    slot.updateData(data?.hero);
    if (!data) return;
    slot.setSelect(data.isChosen);
    const help = getHelpStatus(data.hero);
    slot.setYuanZhu(help !== 2);
    slot.setUse(help === 1);
  }
}

/** A hero with the life that he has left; those of others bear a mark. */
export abstract class LifeRow<Data> extends VRdBase<Data | undefined> {
  protected readonly slot: HIBarSlot;

  constructor(wayType: WayType) {
    super();
    this.touchChildren = true;
    this.skinName = 'HFuISk';
    this.slot = this.hold(new HIBarSlot(this));
    this.slot.setWayType(wayType);
    this.slot.setItemType(EItemType.itemType);
  }

  protected show(hero: HeroVo, hpValue: number, maxHpValue: number): void {
    this.slot.updateData({ ...hero, hpValue, maxHpValue });
    this.slot.setYuanZhu(getHelpStatus(hero) !== 2);
  }
}

/** Who may fight in the maze. */
export class ERenItem2 extends LifeRow<Candidate> {
  constructor() {
    super(EWayType.expedition);
  }

  protected override dataChanged(): void {
    if (!this.data) return this.slot.updateData();
    const { hero, isChosen } = this.data;
    this.show(hero, lifeOf(hero, embattleType.maze), fullLife);
    this.slot.setSelect(isChosen);
  }
}

/** Who may fight where several teams are set: who stands in another one bears its number. */
export class CEmbRen extends ERenItem {
  private troop?: CustomImage;

  constructor() {
    super(EWayType.comEmbattle);
  }

  protected override dataChanged(): void {
    super.dataChanged();
    const number = this.data?.troop;
    if (number) this.badge.loadRemoteIcon(`commonBg/common_troop${number}.png`);
    if (this.troop) this.troop.visible = !!number;
  }

  private get badge(): CustomImage {
    const place = (this.getChildByName('itemGroup') as Group).getChildByName('upGroup') as Group;
    return this.troop ??= place.addChild(Object.assign(new CustomImage(), { x: 26, y: 28, width: 48, height: 48 }));
  }

  override vRDestroy(): void {
    this.troop?.destroy();
    super.vRDestroy();
  }
}
