import { Image } from '../../engine/display/Image.ts';
import { startTick, stopTick } from '../../engine/ticker.ts';
import { removeTweens, tween } from '../../engine/tween.ts';
import { ViewUiBase } from './ViewUiBase.ts';

/** The wheel that turns while a screen's files are on their way. */
export class ViewLoadUi extends ViewUiBase {
  private readonly wheel = this.addChild(Object.assign(new Image('sys_pic_loading'), {
    anchorOffsetX: 77, anchorOffsetY: 77, horizontalCenter: 0, verticalCenter: 0, touchEnabled: false,
  }));

  constructor() {
    super();
    this.skinName = '';
    this.skinLoadComplete();
    startTick(this.turn, this);
    // Nobody needs to see it for what comes at once.
    this.wheel.alpha = 0;
    tween(this.wheel).wait(300).to({ alpha: 1 }, 200);
  }

  private turn() {
    this.wheel.rotation += 10;
  }

  override onDestroy(): void {
    super.onDestroy();
    stopTick(this.turn, this);
    removeTweens(this.wheel);
  }
}
