import type { Group } from '../engine/display/Group.ts';
import type { Button } from '../engine/ui/Button.ts';
import { g } from '../core/g.ts';
import { ViewUiBase } from '../core/view/ViewUiBase.ts';

/** What lies over the land of the idle campaign. */
export class HangupUi extends ViewUiBase {
  /** The landscape of the city: it shows until the stage's land has come. */
  declare before: Group;
  declare challengeBtn: Button;

  constructor() {
    super();
    this.isMainUp = this.isMainDown = true;
    this.aSkCplLit();
    this.skinName = 'HangupUiSkin';
    this.vRegUiClkEft(this.challengeBtn);
    this.addVTapLit(this.challengeBtn, () => g.HangupCtrl.reqChanllgeStage());
    const scene = g.GameWorld.m_openSceneNode!;
    this.before.visible = !scene.sceneMap?.isInit;
    this.addObjEvtLit(scene, 'entered', () => this.before.visible = false, this);
  }
}
