import { g } from '../core/g.ts';
import type { NotifyViewEvent } from '../core/mvc/NotifyViewEvent.ts';
import { ViewUiBase } from '../core/view/ViewUiBase.ts';
import type { Group } from '../engine/display/Group.ts';
import type { Image } from '../engine/display/Image.ts';
import type { Label } from '../engine/text/Label.ts';
import type { Button } from '../engine/ui/Button.ts';
import { zoneChosenEvent } from './LoginCtrl.ts';
import type { ServerZoneVo } from './servers.ts';

/** The gate of a zone: which one, and the way in. */
export class SelectServerUi extends ViewUiBase {
  /** The zone: a tap leads to the others. Its state as a light, and its name. */
  declare cp1: Group;
  declare cp2: Image;
  declare cp3: Label;
  /** Enters it. */
  declare cp4: Button;

  constructor() {
    super();
    this.aSkCplLit();
    this.skinName = 'SelectServerUiSkin';
    this.vCtrl = g.LoginCtrl;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aDEvtLit(zoneChosenEvent, (event: NotifyViewEvent) => this.showZone(event.getData()), this);
    this.vRegUiClkEft(this.cp1, this.cp4);
    this.addVTapLit(this.cp1, () => g.LoginCtrl.showServerListView());
    this.addVTapLit(this.cp4, () => g.LoginCtrl.connectServer());
  }

  private showZone({ zone_name, is_maintain, isnew }: ServerZoneVo) {
    this.cp3.text = zone_name;
    this.cp2.source = `login_icon_${Number(is_maintain) ? 'huidian' : isnew ? 'lvdian' : 'hongdian'}`;
  }
}
