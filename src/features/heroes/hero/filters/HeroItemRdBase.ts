import { g } from '../../../../core/g.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { HeroItemSlot } from '../../../../ui/heads/HeroItemSlot.ts';
import { EItemType } from '../../../../ui/tips/TipsConst.ts';
import type { HeroVo } from '../roster/HeroVo.ts';

/** A row of a filtered list: one of the player's heroes, as it is now. */
export class HeroItemRdBase extends VRdBase<{ id: number } | undefined> {
  protected readonly itemSolt: HeroItemSlot;
  dataVo?: HeroVo | null;

  constructor() {
    super();
    this.skinName = 'HeroItemSlotSkin1';
    this.itemSolt = this.hold(Object.assign(new HeroItemSlot(this), { itemType: EItemType.itemType, isShowName: false, isShowLev: false }));
  }

  protected override dataChanged(): void {
    this.dataVo = this.data && g.HeroCtrl.getHeroDataByHeroId(this.data.id);
    this.itemSolt.updateData(this.dataVo);
    this.update();
  }

  /** What rows of a kind show besides. */
  update(): void {}
}
