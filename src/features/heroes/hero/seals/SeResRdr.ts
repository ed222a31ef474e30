import { g } from '../../../../core/g.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { BagItemVo } from '../../../items/bag/BackpackCtrl.ts';
import { HeroSealItemSlot } from '../../../../ui/heads/HeroSealItemSlot.ts';
import { EWayType } from '../../../../ui/tips/TipsConst.ts';

/** A seal of the bag that can be given up: a tap chooses it, or takes that back. */
export class SeResRdr extends VRdBase<BagItemVo> {
  declare cp0: Group;
  private readonly cell: HeroSealItemSlot;

  constructor() {
    super();
    this.skinName = 'SeResItRdrSk';
    this.cell = this.hold(Object.assign(new HeroSealItemSlot(this.cp0), { wayType: EWayType.resolve }));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    this.cell.updateData({ ...this.data });
    this.update();
  }

  /** Only whether it is chosen has changed. */
  update(): void {
    this.cell.setSelect(!!this.data && g.HeroCtrl.isResSealCho(this.data.id));
  }
}
