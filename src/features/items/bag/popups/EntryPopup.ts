import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { SkinName } from '../../../../engine/ui/skins.ts';
import { g } from '../../../../core/g.ts';
import type { EventWith } from '../../../../core/mvc/event.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import type { ItemRecord } from '../../../../ui/item/ItemRecord.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { getItemLbStyle } from '../../../../ui/item/PropsConst.ts';
import type { ItemRow } from '../../../../ui/item/PropsCtrl.ts';

/** The base of the bag's popups: paper over the darkened bag, with a button for what is to be done. */
export abstract class BagPopup extends Popup {
  declare okBtn: Button;

  constructor(skin: SkinName, panel?: string) {
    super(skin, g.BackpackCtrl, panel);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.okBtn, this.confirm);
  }

  protected abstract confirm(): void;
}

/** The base of popups that ask how many of an entry are meant. */
export abstract class EntryPopup extends BagPopup {
  declare itemCell: Group;
  declare nameLabel: Label;
  protected cell!: ItemSlot;
  protected item: ItemRecord = {};

  /** The event brings the entry. */
  protected takeItem(event: EventWith<[item: ItemRecord]>, canTapCell = false): void {
    this.cell = Object.assign(new ItemSlot(this.itemCell, !canTapCell), { isShowNum: false });
    this.aDEvtLit(event, notice => {
      this.item = notice.getData();
      const row = g.PropsCtrl.getItemDataConfigByBaseId(this.item.base_id!);
      if (row) this.showItem(this.item, row);
    }, this);
  }

  protected showItem(item: ItemRecord, row: ItemRow): void {
    this.cell.updateData(item, row);
    this.nameLabel.style = getItemLbStyle(row.color);
    this.nameLabel.text = row.name;
  }

  override onDestroy(): void {
    super.onDestroy();
    this.cell.destroy();
  }
}
