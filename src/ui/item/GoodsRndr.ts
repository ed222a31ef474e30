import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/text/Label.ts';
import { g } from '../../core/g.ts';
import { VRdBase } from '../../core/view/VRdBase.ts';
import { ItemSlot } from './ItemSlot.ts';
import { getItemLbStyle } from './PropsConst.ts';

interface Goods {
  base_id: number;
  quantity: number;
  showName?: boolean;
  /** A hero shows as such, and pieces without their mark. */
  hideSpall?: boolean;
}

/** With a name below the cell a row is so high. */
const heightWithName = 156;

/** An item and, if wanted, its name. */
export class GoodsRndr extends VRdBase<Goods | [Goods?] | undefined> {
  /** The name, and the cell. */
  declare cp1: Label;
  declare cp2: Group;
  private readonly slot: ItemSlot;

  constructor() {
    super();
    this.skinName = 'GoodsRndrSk';
    this.slot = this.hold(new ItemSlot(this.cp2, false, true));
  }

  protected override dataChanged(): void {
    const item = Array.isArray(this.data) ? this.data[0] : this.data;
    if (!item) return;
    const { base_id, quantity, showName = false, hideSpall } = item;
    const row = g.PropsCtrl.getItemDataConfigByBaseId(base_id);
    this.slot.isShowSp = !hideSpall;
    this.slot.setIsHero(!!hideSpall && !!g.HeroCtrl.getHeroBaseByBaseId(base_id));
    this.slot.updateData({ base_id, quantity }, row);
    this.slot.setNum(quantity);
    this.cp1.visible = showName;
    this.height = showName ? heightWithName : NaN;
    if (showName) Object.assign(this.cp1, { text: row?.name ?? '', style: getItemLbStyle(row?.color ?? 0) });
  }
}
