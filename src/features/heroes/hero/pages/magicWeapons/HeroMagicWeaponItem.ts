import { g } from '../../../../../core/g.ts';
import { WeaponPlace } from '../../../magicWeapons/wearing/WeaponPlace.ts';

/** A place on the tree. What is worn there answers its own taps. */
export class HeroMagicWeaponItem extends WeaponPlace {
  constructor() {
    super('HeroMagicWeaponItemSkin', true);
    this.button(this, this.open);
  }

  private open() {
    if (!this.data) return;
    const { isOpen, equipVo, pos, heroId } = this.data;
    if (!isOpen) g.ViewMgr.showTips('修士未达到孔位解锁条件');
    else if (!equipVo) g.HeroCtrl.openMagicWeaponReplaceUi(pos, heroId);
  }
}
