import type { Image } from '../../../../../engine/display/Image.ts';
import type { Label } from '../../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../../engine/ui/ArrayCollection.ts';
import { ItemRenderer } from '../../../../../engine/ui/ItemRenderer.ts';
import type { List } from '../../../../../engine/ui/List.ts';
import { g } from '../../../../../core/g.ts';
import { GOD_ANIMAL_BONUSES_EVT } from '../../GAConst.ts';
import { GETATTRNAME, GETATTRTYPEICONIMG } from '../../../../../core/role/AttrNameConst.ts';
import { disposeDataGroup } from '../../../../../core/utils/display.ts';
import { Popup } from '../../../../../core/view/Popup.ts';
import type { AttVo } from '../../records.ts';

export class GAAdtnItem extends ItemRenderer<AttVo> {
  declare iconImg: Image;
  declare txtLabel: Label;
  declare valueLabel: Label;

  constructor() {
    super();
    this.skinName = 'GAAdtnItemSk';
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    this.iconImg.source = GETATTRTYPEICONIMG(this.data.key);
    this.txtLabel.text = GETATTRNAME(this.data.key);
    this.valueLabel.text = `+${this.data.value}`;
  }
}

/** What the deployed artefacts add to every hero. */
export class GAAdtnUi extends Popup {
  declare itemList: List;

  constructor() {
    super('GAAdtnUiSk', g.GACtrl, 'panel');
    this.itemList.itemRenderer = GAAdtnItem;
    this.aDEvtLit(GOD_ANIMAL_BONUSES_EVT, event => this.itemList.dataProvider = new ArrayCollection(event.getData()), this);
  }

  override onDestroy(): void {
    disposeDataGroup(this.itemList);
    super.onDestroy();
  }
}
