import type { DisplayObject } from '../../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../../engine/display/Group.ts';
import type { Label } from '../../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../../engine/ui/Button.ts';
import type { List } from '../../../../../engine/ui/List.ts';
import { g } from '../../../../../core/g.ts';
import { GOD_ANIMAL_HANDBOOK_EVT } from '../../GAConst.ts';
import { GETATTRNAME, ISSPECIALPROPETRY } from '../../../../../core/role/AttrNameConst.ts';
import { disposeDataGroup } from '../../../../../core/utils/display.ts';
import { Popup } from '../../../../../core/view/Popup.ts';
import { VRdBase } from '../../../../../core/view/VRdBase.ts';
import { ItemSlot } from '../../../../../ui/item/ItemSlot.ts';
import type { PairVo } from '../../records.ts';

/** The key of the power that a pair brings in all. */
const power = 999;
const [waiting, ready] = [0, 1];

/** A pair of artefacts: who has had both gains by it. */
export class GAHbookItem extends VRdBase<PairVo | undefined> {
  declare titleLabel: Label;
  declare item1: Group;
  declare item2: Group;
  declare nameLabel1: Label;
  declare nameLabel2: Label;
  declare txtLabel1: Label;
  declare txtLabel2: Label;
  declare txtLabel3: Label;
  declare txtLabel4: Label;
  declare btn: Button;
  declare redImg: DisplayObject;
  /** It is activated. */
  declare yjhImg: DisplayObject;
  private readonly cells: ItemSlot[];

  constructor() {
    super();
    this.touchChildren = true;
    this.skinName = 'GAHbookItemSk';
    this.cells = [this.item1, this.item2].map(place => this.hold(new ItemSlot(place)));
    this.button(this.btn, () => this.data && g.GACtrl.send31308(this.data.id));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { titleName, name1, name2, bId1, bId2, isJh1, isJh2, status, attrList } = this.data;
    this.titleLabel.text = titleName ?? '';
    this.nameLabel1.text = name1 ?? '';
    this.nameLabel2.text = name2 ?? '';
    [[bId1, isJh1], [bId2, isJh2]].forEach(([baseId, isCollected], index) => {
      this.cells[index].updateData([], g.PropsCtrl.getItemDataConfigByBaseId(Number(baseId)));
      this.cells[index].setGray(!!isCollected);
    });
    this.btn.visible = status === waiting || status === ready;
    this.btn.enabled = this.redImg.visible = status === ready;
    this.yjhImg.visible = !this.btn.visible;
    [this.txtLabel1, this.txtLabel2, this.txtLabel3, this.txtLabel4].forEach((label, index) => {
      const gain = attrList?.[index];
      label.visible = !!gain;
      if (gain) label.text = write(gain.key, gain.value);
    });
  }
}

function write(key: number, value: number): string {
  if (key === power) return `总战力：${value}`;
  return `${GETATTRNAME(key)}：${ISSPECIALPROPETRY(key) ? `${value / 100}%` : value}`;
}

/** All pairs. */
export class GAHbookUi extends Popup {
  declare goodsList: List;
  private readonly pairs = new ArrayCollection<PairVo>();

  constructor() {
    super('GAHbookUiSk', g.GACtrl, 'panel');
    this.goodsList.itemRenderer = GAHbookItem;
    this.goodsList.dataProvider = this.pairs;
    this.aDEvtLit(GOD_ANIMAL_HANDBOOK_EVT, event => this.pairs.source = event.getData(), this);
  }

  override onDestroy(): void {
    disposeDataGroup(this.goodsList);
    super.onDestroy();
  }
}
