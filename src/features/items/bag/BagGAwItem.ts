import type { Group } from '../../../engine/display/Group.ts';
import { removeTweens, tween } from '../../../engine/tween.ts';
import { Component } from '../../../engine/ui/Component.ts';
import { g } from '../../../core/g.ts';
import { type HeroCell, HeroItemSlot } from '../../../ui/heads/HeroItemSlot.ts';
import { ItemSlot } from '../../../ui/item/ItemSlot.ts';
import { EItemType } from '../../../ui/tips/TipsConst.ts';

/** Something to be gained: an item, or a hero given as one. */
export interface AwardRecord {
  base_id: number;
  num?: number;
  quantity?: number;
  is_hero?: boolean;
}

/** So long its place shows before it does, in ms. */
const emptyTime = 100;

/** A reward in a cell, which appears when it is its turn: an item, or with `isHero` a hero of the player's. */
export class BagGAwItem extends Component {
  declare item: Group;
  declare itemHero: Group;
  private readonly slot: ItemSlot | HeroItemSlot;

  constructor(record?: AwardRecord | HeroCell, isHero = false) {
    super();
    this.skinName = 'BagGAwItemSkin';
    this.item.visible = !isHero;
    this.itemHero.visible = isHero;
    Object.assign(this, { anchorOffsetX: this.width / 2, anchorOffsetY: this.height / 2 });
    this.slot = isHero ? this.showHero(record as HeroCell | undefined) : this.showItem(record as AwardRecord | undefined);
  }

  private showHero(hero?: HeroCell): HeroItemSlot {
    const slot = Object.assign(new HeroItemSlot(this.itemHero), { itemType: EItemType.itemType, isShowName: false, isShowLev: false });
    if (hero) slot.updateData(hero);
    return slot;
  }

  private showItem(reward?: AwardRecord): ItemSlot {
    const slot = new ItemSlot(this.item);
    const row = reward && g.PropsCtrl.getItemDataConfigByBaseId(reward.base_id);
    if (!row) return slot;
    slot.setIsHero(reward.is_hero ?? !!g.HeroCtrl.getHeroBaseByBaseId(reward.base_id));
    slot.updateData({ base_id: reward.base_id }, row);
    slot.setNum(reward.num || reward.quantity || 0);
    return slot;
  }

  setPos(x: number, y: number): void {
    Object.assign(this, { x, y });
  }

  setNum(count: number): void {
    if (this.slot instanceof ItemSlot) this.slot.setNum(count);
  }

  startTween(): void {
    const icon = this.item.visible ? this.item : this.itemHero;
    icon.visible = false;
    this.visible = true;
    removeTweens(this);
    tween(this).wait(emptyTime).call(() => icon.visible = true);
  }

  override destroy(): void {
    removeTweens(this);
    this.slot.destroy();
    super.destroy();
  }
}
