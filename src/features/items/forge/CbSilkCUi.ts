/*
 * Lets silk bags be ticked and hands the selection over on confirmation. The ticks are kept in
 * `CombCtrl`, not in the rows: a tap goes to the controller, whose event brings the new count and
 * the id of the bag, and the row is then drawn again from the controller's state. Closing drops
 * the pending selection, so it has to be saved first.
 */
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import { g } from '../../../core/g.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { ItemSlot } from '../../../ui/item/ItemSlot.ts';
import { cbType, FORGE_SILK_BAG_CHOICES_EVT, FORGE_SILK_BAG_TICKED_EVT, type SilkChoice } from './CombConst.ts';

/** Where the player chooses which silk bags he gives. */
export class CbSilkCUi extends Popup {
  declare goodsList: List;
  /** The title. */
  declare cp1: Label;
  declare numLabel: Label;
  declare emptyLabel: Label;
  declare btn: Button;
  /**
   * One collection serves the popup for its whole life; new choices replace its source, so the
   * list needs no new provider.
   */
  private readonly choices = new ArrayCollection<SilkChoice>();

  constructor() {
    super('CbSilkCUiSk', g.CombCtrl);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.goodsList.itemRenderer = CbSilkCIRdr;
    this.goodsList.dataProvider = this.choices;
    this.button(this.btn, () => {
      // Must come before `onHide`, since `onDestroy` clears the pending selection.
      g.CombCtrl.saveSelectSilk();
      this.onHide();
    });
    this.aDEvtLit(FORGE_SILK_BAG_CHOICES_EVT, event => {
      const [choices, need, type] = event.getDataArray()!;
      this.choices.source = choices;
      this.emptyLabel.visible = !choices.length;
      if (type === cbType.silk) this.cp1.text = '锦囊选择';
      // Fresh choices start with none ticked, for example 0/3 where three are needed.
      this.count(0, need);
    }, this);
    this.aDEvtLit(FORGE_SILK_BAG_TICKED_EVT, event => {
      const [id, ticked, need] = event.getDataArray()!;
      this.count(ticked, need);
      const row = this.choices.source.find(({ goods }) => goods.id === id);
      // Makes the list refresh just this row, whose renderer then asks `isHasChoice` again; an id
      // that isn't listed changes only the count.
      if (row) this.choices.itemUpdated(row);
    }, this);
  }

  private count(ticked: number, need: number) {
    this.numLabel.text = `（已选择：${ticked}/${need}）`;
  }

  /** What wasn't confirmed is forgotten. */
  override onDestroy(): void {
    g.CombCtrl.tSiChList = undefined;
    disposeDataGroup(this.goodsList);
    super.onDestroy();
  }
}

/** A silk bag that can be ticked. */
export class CbSilkCIRdr extends VRdBase<SilkChoice> {
  declare cp1: Group;
  private slot!: ItemSlot;

  constructor() {
    super();
    this.skinName = 'CbItemSk';
    // The tap changes nothing in the row itself; the tick appears when the controller's event
    // comes back. A row without data ignores taps.
    this.button(this, () => this.data && g.CombCtrl.clickSilkItem(this.data));
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.slot = this.hold(new ItemSlot(this.cp1, true));
  }

  protected override dataChanged(): void {
    const goods = this.data?.goods;
    this.slot.updateData(goods && { base_id: goods.base_id });
    // The tick is read anew whenever data is set, so a row reused for another bag doesn't keep the
    // old one.
    this.slot.setSelect(!!goods && g.CombCtrl.isHasChoice(goods.id));
  }
}
