import type { DisplayObject } from '../../../../../engine/display/DisplayObject.ts';
import type { Label } from '../../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../../../engine/ui/List.ts';
import { g } from '../../../../../core/g.ts';
import { disposeDataGroup } from '../../../../../core/utils/display.ts';
import { Popup } from '../../../../../core/view/Popup.ts';
import { EGodAnimalListUiType, GOD_ANIMAL_CANDIDATES_EVT } from '../../GAConst.ts';
import type { GodAnimalVo } from '../../records.ts';
import { GALsRndr } from './GALsRndr.ts';

/** Who may take a place. Who has nobody for it is led to where artefacts are found. */
export class GALsUi extends Popup {
  declare titleLabel: Label;
  declare goodsList: List;
  declare gotoGroup: DisplayObject;
  private readonly candidates = new ArrayCollection<GodAnimalVo>();

  constructor() {
    super('GALsUiSk', g.GACtrl, 'panel');
    this.goodsList.itemRenderer = GALsRndr;
    this.goodsList.dataProvider = this.candidates;
    this.button(this.gotoGroup, () => {
      g.GACtrl.closeLsUi();
      g.GACtrl.showLtUi();
    });
    this.aDEvtLit(GOD_ANIMAL_CANDIDATES_EVT, event => {
      const { type, dtLs } = event.getData();
      this.titleLabel.text = type === EGodAnimalListUiType.myAnimal ? '我的神器' : '神器上阵';
      this.candidates.source = dtLs;
      this.gotoGroup.visible = !dtLs.length;
    }, this);
  }

  /** The place for which it was opened is forgotten with it. */
  override onHide(): void {
    super.onHide();
    g.GACtrl.selPos = undefined;
  }

  override onDestroy(): void {
    disposeDataGroup(this.goodsList);
    super.onDestroy();
  }
}
