import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import { Image } from '../../engine/display/Image.ts';
import { g } from '../../core/g.ts';
import type { ItemRow } from '../item/PropsCtrl.ts';
import { IconCell } from '../parts/IconCell.ts';
import { loopEffect } from '../parts/loopEffect.ts';
import type { GearItem } from '../tips/records/items.ts';
import { EYsWType } from '../tips/TipsConst.ts';

/** A jade in its place. */
export interface JadeInSlot {
  baseId: number;
  baseDt: ItemRow;
  /** Its level. */
  star: number;
  /** The jade itself. */
  exa?: GearItem;
}

/** The level of a jade: a star for each up to 5, richer ones from there to 9, and a single one above. */
export function showJadeStars(place: Group, level: number): void {
  place.removeChildren();
  const [count, kind] = level >= 10 ? [1, 3] : level > 5 ? [level - 5, 2] : [level, 1];
  for (let i = 0; i < count; i++) place.addChild(new Image(`sys_icon_star${kind}`));
}

/** A jade in a cell, with its level as stars. A tap explains it. */
export class YsItemSlot extends IconCell {
  dt?: JadeInSlot;
  private eff?: DisplayObject;

  constructor(view: Group | undefined, noTap = false) {
    super(view, 'icon', noTap ? undefined : view?.getChildByName('itemGp'));
  }

  /** Shows a jade, or nothing. */
  updateData(jade?: JadeInSlot | null): void {
    this.resetView();
    this.dt = jade ?? undefined;
    if (!jade) return;
    const { color, icon, treasure_effect } = jade.baseDt;
    this.setSource('quality', `sys_icon_ysbg${color + 1}`);
    this.icon?.load(`item/${icon}.png`);
    this.sStar(jade.star);
    if (treasure_effect) this.showEff(treasure_effect);
  }

  /** The ground of an empty place. */
  setNormalBg(): void {
    this.setSource('quality', 'sys_icon_ysbg1');
  }

  private sStar(level: number) {
    const stars = this.part<Group>('starGp');
    if (!stars) return;
    stars.visible = true;
    showJadeStars(stars, level);
  }

  showEff(effectId: number): void {
    this.eff?.destroy();
    const place = this.part<Group>('effGp');
    this.eff = place && loopEffect(place, effectId);
  }

  resetView(): void {
    this.icon?.release();
    this.showPart('starGp', false);
    this.part<Group>('starGp')?.removeChildren();
    this.eff?.destroy();
    this.eff = undefined;
  }

  override itemClick(): void {
    if (this.dt) g.TipsCtrl.sYsTips(g.TipsCtrl.gYsTipsDt(this.dt.baseId, this.dt.exa, EYsWType.normal));
  }

  override destroy(): void {
    this.resetView();
    super.destroy();
  }
}
