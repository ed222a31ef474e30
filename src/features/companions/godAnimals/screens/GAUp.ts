import type { Group } from '../../../../engine/display/Group.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import { g } from '../../../../core/g.ts';
import { GOD_ANIMAL_BADGES_EVT, GOD_ANIMAL_PLACES_EVT } from '../GAConst.ts';
import { EBtnSoundType } from '../../../../core/utils/clickEffect.ts';
import { ViewUiBase } from '../../../../core/view/ViewUiBase.ts';
import type { PlaceVo } from '../records.ts';
import { GAItemSlot } from './GAItemSlot.ts';

type Place = [x: number, y: number];

/** Where the islands float, by how many there are: to the right and to the left in turn. A single one stays where it is. */
const places: Record<number, Place[]> = {
  2: [[375, 400], [16, 531]],
  3: [[375, 263], [16, 334], [375, 581]],
  4: [[375, 263], [16, 334], [375, 581], [16, 652]],
  5: [[375, 142], [16, 213], [375, 460], [16, 531], [375, 780]],
  6: [[375, 142], [16, 213], [375, 460], [16, 531], [375, 780], [16, 851]],
};
/** From an island's corner to that of its part that can be tapped. */
const inset = 27;
const islands = 6;

/** The artefacts that strike along, each on its island, and the way to all else that has to do with them. */
export class GAUp extends ViewUiBase {
  /** Holds `item0` to `item5`, and over them `cg0` to `cg5`, which are tapped. */
  declare itemGroup: Group;
  declare btnGroup: Group;
  declare closeBtn: Button;
  declare tjRed: DisplayObject;
  declare myRed: DisplayObject;
  declare sxRed: DisplayObject;
  private slots: GAItemSlot[] = [];

  constructor() {
    super();
    this.aSkCplLit();
    this.isMainUp = true;
    this.vCtrl = g.GACtrl;
    this.skinName = 'GAUpSk';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.slots = Array.from({ length: islands }, (_, index) => new GAItemSlot(this.itemGroup.getChildByName(`item${index}`) as Group));
    this.slots.forEach((slot, index) => this.addVTapLit(this.areaOf(index), () => this.enter(slot.m_itemData)));
    this.btnGroup.children.forEach((button, index) => this.button(button, () => g.GACtrl.clkBtFunc(index + 1)));
    this.button(this.closeBtn, () => g.GACtrl.closeUpUi(), EBtnSoundType.voice3);
    this.aDEvtLit(GOD_ANIMAL_PLACES_EVT, event => this.layOutPlaces(event.getData().itemList), this);
    this.aDEvtLit(GOD_ANIMAL_BADGES_EVT, this.showReds, this);
    this.layOutPlaces([]);
    this.showReds();
  }

  private areaOf(index: number) {
    return this.itemGroup.getChildByName(`cg${index}`)!;
  }

  private layOutPlaces(entries: PlaceVo[]) {
    this.slots.forEach((slot, index) => {
      const [island, area] = [this.itemGroup.getChildByName(`item${index}`)!, this.areaOf(index)];
      const place = places[entries.length]?.[index];
      island.visible = area.visible = !!entries[index];
      slot.updateData(entries[index]);
      if (!place) return;
      const [x, y] = place;
      Object.assign(island, { x, y });
      Object.assign(area, { x: x + inset, y: y + inset });
    });
  }

  private enter(entry?: PlaceVo) {
    if (!entry) return;
    if (!entry.isOpen) g.ViewMgr.showTips(`${entry.openLv}级开启`);
    else if (entry.id) g.GACtrl.showMain(entry.id, 1);
    else g.GACtrl.openLsUi(1, entry.pos);
  }

  private showReds() {
    const { tj_red, my_red, sx_red, pos_red } = g.GACtrl.redDt;
    this.tjRed.visible = tj_red;
    this.myRed.visible = my_red;
    this.sxRed.visible = sx_red;
    for (const slot of this.slots) if (slot.m_itemData) slot.updateRed(pos_red[slot.m_itemData.pos]);
  }

  override onDestroy(): void {
    for (const slot of this.slots) slot.destroy();
    super.onDestroy();
  }
}
