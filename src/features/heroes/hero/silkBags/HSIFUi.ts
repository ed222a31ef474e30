import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { GEAR_EFFECTS_EVT, IXqType } from '../../../../core/lists/HeroConst.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { HSIFRen } from '../gear/HSIFRen.ts';

/** What the silk bags, or the jade, of a hero do. */
export class HSIFUi extends Popup {
  declare infoList: List;
  declare emptyBox: DisplayObject;
  declare emptyLabel: Label;

  constructor() {
    super('HSIFUiSk', g.HeroCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.infoList.itemRenderer = HSIFRen;
    this.aDEvtLit(GEAR_EFFECTS_EVT, event => {
      const [rows, kind] = event.getDataArray();
      const gear = kind === IXqType.ys ? '禁制' : '锦囊';
      this.title = `${gear}详情`;
      this.emptyLabel.text = `当前修士没有穿戴${gear}`;
      this.emptyBox.visible = !rows.length;
      this.infoList.dataProvider = new ArrayCollection(rows);
    }, this);
  }

  override onDestroy(): void {
    disposeDataGroup(this.infoList);
    super.onDestroy();
  }
}
