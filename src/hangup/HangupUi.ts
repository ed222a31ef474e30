import type { Group } from '../engine/display/Group.ts';
import { resources } from '../engine/resources/ResourceManager.ts';
import type { Button } from '../engine/ui/Button.ts';
import { g } from '../core/g.ts';
import { ViewUiBase } from '../core/view/ViewUiBase.ts';
import type { CustomImage } from '../ui/parts/CustomImage.ts';

/** The idle campaign: so far the road on which it will take place. */
export class HangupUi extends ViewUiBase {
  /** The landscape of the city shows until this one has come. */
  declare road: Group;
  declare picture: CustomImage;
  declare challengeBtn: Button;

  constructor() {
    super();
    this.isMainUp = this.isMainDown = true;
    this.aSkCplLit();
    this.skinName = 'HangupUiSkin';
    this.vRegUiClkEft(this.challengeBtn);
    this.addVTapLit(this.challengeBtn, () => g.HangupCtrl.reqChanllgeStage());
    if (resources.get(this.picture.source as string)) this.road.alpha = 1;
    else this.picture.loadCb = () => this.road.alpha = 1;
  }
}
