import { g } from '../core/g.ts';
import { ViewUiBase } from '../core/view/ViewUiBase.ts';
import type { DisplayObject } from '../engine/display/DisplayObject.ts';
import type { Label } from '../engine/text/Label.ts';
import { tween } from '../engine/tween.ts';
import { UPDATE_PROGRESS_EVENT } from './LoadConst.ts';

/** How long the bar is when everything has come. */
const barLength = 586;

/** The way into the game, while its files come. */
export class LoadUi extends ViewUiBase {
  declare progressImg: DisplayObject;
  declare progressLabel: Label;

  constructor() {
    super();
    this.aSkCplLit();
    this.skinName = 'LoadUiSkin';
    this.vCtrl = g.LoadCtrl;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aDEvtLit(UPDATE_PROGRESS_EVENT, event => this.showProgress(event.getData()), this);
    this.progressImg.width = 0;
    // The files may have begun to come while the player chose a zone.
    this.showProgress(g.LoadCtrl.progress);
  }

  private showProgress(percent: number) {
    this.progressLabel.text = `正在加载游戏资源,请耐心等待${percent}%`;
    tween(this.progressImg).to({ width: barLength * percent / 100 }, 120);
  }
}
