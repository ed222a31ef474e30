import type { Group } from '../../../../../engine/display/Group.ts';
import { g } from '../../../../../core/g.ts';
import { EUiT } from '../../GAConst.ts';
import { VRdBase } from '../../../../../core/view/VRdBase.ts';
import { HeroEquipItemSlot } from '../../../../../ui/heads/HeroEquipItemSlot.ts';
import { EWayType } from '../../../../../ui/tips/TipsConst.ts';
import { keyOf } from '../../breaking.ts';
import type { Candidate, Tapped } from '../../records.ts';

/** A whole artefact or flying sword that can be broken down, or pieces of one kind. A tap chooses it, or takes that back. */
export class GAResItemRdr extends VRdBase<Candidate | undefined> {
  declare cp0: Group;
  private readonly cell: HeroEquipItemSlot;

  constructor() {
    super();
    this.skinName = 'GAResItemRdrSk';
    this.cell = this.hold(Object.assign(new HeroEquipItemSlot(this.cp0), { wayType: EWayType.resolve }));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    if ('itemDt' in this.data) {
      const { itemDt, base_id, uiType, strengLev, starLev } = this.data;
      const isSword = uiType === EUiT.ui1;
      const { id, quantity, exattr } = itemDt;
      const tapped: Tapped = { base_id, id, quantity, exattr, tag: isSword ? keyOf(this.data) : undefined };
      this.cell.updateData(tapped);
      this.cell.setStarNum(starLev);
      this.cell.setStrengLev(isSword ? 0 : strengLev);
      this.cell.sTopLeft(isSword && strengLev ? `+${strengLev}` : '');
      g.GACtrl.updateSel(keyOf(this.data), this.cell);
    } else {
      this.cell.updateData(this.data);
      this.cell.setNum(this.data.quantity);
      this.cell.setSuipian(true);
      this.cell.setSelect(!!this.data.isSelect);
    }
  }
}
