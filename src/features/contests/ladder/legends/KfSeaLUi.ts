import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { type KfLolZoneVo, LADDER_AREAS_EVT } from '../KfLolConst.ts';

const titleOf = ({ seasonNum, seasonZoneName }: KfLolZoneVo) => `第${seasonNum}赛季 ${seasonZoneName}`;

/** The areas of a season, each with its own best. */
export class KfSeaLUi extends Popup {
  declare cp1: List;

  constructor() {
    super('KfSLUiSk', g.KfLolCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aDEvtLit(LADDER_AREAS_EVT, event => this.cp1.dataProvider = new ArrayCollection(event.getData()), this);
  }

  override onDestroy(): void {
    disposeDataGroup(this.cp1);
    super.onDestroy();
  }
}

export class KfSeaLRdr extends VRdBase<KfLolZoneVo | undefined> {
  declare cp1: Label;
  /** Shows its best. */
  declare cp2: Button;

  constructor() {
    super();
    this.skinName = 'KfSLIRdrSk';
    this.button(this.cp2, () => {
      if (this.data) g.KfLolCtrl.send14317(this.data.seasonNum, this.data.seasonZone);
      g.KfLolCtrl.clSeaListUi();
    });
  }

  protected override dataChanged(): void {
    if (this.data) this.cp1.text = titleOf(this.data);
  }
}
