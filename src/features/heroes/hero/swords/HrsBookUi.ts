import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { SWORD_BOOK_PAIRS_EVT } from '../../../../core/lists/HeroConst.ts';
import { GETATTRNAME, ISSPECIALPROPETRY } from '../../../../core/role/AttrNameConst.ts';
import { disposeDataGroup, setComponentGray, setVisibleAndLayout } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { type HrsBIRdrVo, pairPowerKey, pairStatus } from './records.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { getItemLbStyle } from '../../../../ui/item/PropsConst.ts';

/** The book of flying swords, pair by pair. */
export class HrsBookUi extends Popup {
  declare pairList: List;
  private readonly pairs = new ArrayCollection<HrsBIRdrVo>();

  constructor() {
    super('HrsBookSk', g.HeroCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.pairList.itemRenderer = HrsBIRdr;
    this.pairList.dataProvider = this.pairs;
    this.aDEvtLit(SWORD_BOOK_PAIRS_EVT, event => this.pairs.source = event.getData(), this);
  }

  override onDestroy(): void {
    disposeDataGroup(this.pairList);
    super.onDestroy();
  }
}

/** Two swords, and what they do for all heroes once the player has owned both. */
export class HrsBIRdr extends VRdBase<HrsBIRdrVo> {
  declare cp0: Group;
  declare cp1: Group;
  declare cp3: Label;
  declare cp4: Label;
  /** Activates the pair; the mark says that this is done. */
  declare cp5: Button;
  declare cp11: DisplayObject;
  declare cp12: DisplayObject;
  declare cp6: Label;
  declare cp7: Label;
  declare cp8: Label;
  declare cp10: Label;
  declare fightLb: Label;
  private readonly cells: ItemSlot[];

  constructor() {
    super();
    this.skinName = 'HrsBIRdrSk';
    this.cells = [this.cp0, this.cp1].map(cell => new ItemSlot(cell));
    this.button(this.cp5, () => this.data && g.HeroCtrl.sd20064(this.data.id));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { titleName, data1, data2, isJh1, isJh2, status, attrList } = this.data;
    this.cp10.text = titleName;
    for (const [index, row] of [data1, data2].entries()) {
      Object.assign([this.cp3, this.cp4][index], { text: row?.name ?? '', style: getItemLbStyle(row?.color ?? 0) });
      this.cells[index].updateData([], row);
      this.cells[index].setGray([isJh1, isJh2][index]);
    }
    const isReady = status === pairStatus.ready;
    this.cp5.visible = isReady || status === pairStatus.open;
    this.cp5.enabled = isReady;
    setComponentGray(this.cp5, isReady);
    this.cp11.visible = isReady;
    this.cp12.visible = !this.cp5.visible;
    this.showGains(attrList);
  }

  private showGains(gains: HrsBIRdrVo['attrList']) {
    const attributes = gains.filter(({ key }) => key !== pairPowerKey);
    for (const [index, label] of [this.cp6, this.cp7, this.cp8].entries()) {
      const one = attributes[index];
      setVisibleAndLayout(label, !!one);
      if (one) label.text = `${GETATTRNAME(one.key)}：${ISSPECIALPROPETRY(one.key) ? `${one.value / 100}%` : one.value}`;
    }
    this.fightLb.text = `${gains.find(({ key }) => key === pairPowerKey)?.value ?? 0}`;
  }

  override vRDestroy(): void {
    for (const cell of this.cells) cell.destroy();
    super.vRDestroy();
  }
}
