import type { Group } from '../../../engine/display/Group.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import { hFViewDtType } from '../hero/HeroFuseConst.ts';
import { HIBarSlot } from '../../../ui/heads/HIBarSlot.ts';
import type { FusedHero } from './records.ts';

/** A star that can be had, with how much of what it takes is there; or a hero who can be converted. */
export class HFuIRdr extends VRdBase<FusedHero | undefined> {
  declare cp0: Group;
  private readonly slot: HIBarSlot;

  constructor() {
    super();
    this.touchChildren = true;
    this.skinName = 'HFuIRdrSk';
    this.slot = this.hold(new HIBarSlot(this.cp0.getChildByName('item0') as Group));
  }

  protected override dataChanged(): void {
    this.slot.updateData(this.data);
    if (this.data?.type === hFViewDtType.tran) this.slot.setBarVis(false);
  }
}
