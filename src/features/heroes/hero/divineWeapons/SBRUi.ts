import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import { g } from '../../../../core/g.ts';
import { DIVINE_WEAPON_RECYCLING_EVT, HSBOM_SGC } from '../../../../core/lists/HeroConst.ts';
import { setHtml } from '../../../../core/text/HtmlUtil.ts';
import { setVisibleAndLayout } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { recyclingPrice } from './weaponPrices.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import type { GearItem } from '../../../../ui/tips/records/items.ts';

/** Turns a divine weapon of the bag into what it has taken. */
export class SBRUi extends Popup {
  /** The icon of the currency lies over the gap in its first line. */
  declare descLabel: Label;
  /** Holds a cell for each thing that comes back, three at most. */
  declare backGroup: Group;
  declare okBtn: Button;
  declare noBtn: Button;
  private weapon?: GearItem;
  private readonly cells: ItemSlot[];

  constructor() {
    super('SBRUiSk', g.HeroCtrl, 'panel');
    this.cells = this.backGroup.children.map(place => new ItemSlot(place as Group));
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.noBtn, this.onHide);
    this.button(this.okBtn, () => g.HeroCtrl.send20023(this.weapon?.id ?? 0));
    this.aDEvtLit(DIVINE_WEAPON_RECYCLING_EVT, event => this.show(event.getData()), this);
  }

  private show(weapon: GearItem) {
    this.weapon = weapon;
    const level = g.BackpackCtrl.gSbStrengLev(weapon);
    setHtml(this.descLabel, `回收需要消耗        ${recyclingPrice(level)}，回收神兵将会消失，同时<font color='#448822'>100%返还</font>`
      + `神兵升级所消耗的材料（本体神兵将会转化为兵魂返还，材料统一使用${g.PropsCtrl.getItemNameByBaseId(HSBOM_SGC)}返还）`);
    const returned = g.HeroCtrl.getShenBingBackGoodsList(weapon.base_id, level);
    for (const [place, cell] of this.cells.entries()) {
      cell.updateData(returned[place]);
      setVisibleAndLayout(this.backGroup.children[place], !!returned[place]);
    }
  }

  override onDestroy(): void {
    for (const cell of this.cells) cell.destroy();
    super.onDestroy();
  }
}
