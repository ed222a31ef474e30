import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { Panel } from '../../engine/ui/Panel.ts';
import { rUiClkEft, uRUiClkEft } from '../../core/utils/clickEffect.ts';

/** The frame of a dialog. Screens show its closing button when they want one. */
export class LayeroutWindowSkin extends Panel {
  declare closeBtn: DisplayObject;
  /** The words below a window that a tap beside it closes. */
  declare closeImgCon?: DisplayObject;
  private isCloseTold = false;

  constructor() {
    super();
    this.touchEnabled = false;
    this.skinName = 'WindowFrameSkin';
  }

  protected override childrenCreated(): void {
    this.closeBtn.visible = false;
    rUiClkEft(this.closeBtn);
  }

  get needCloseImgCon(): boolean {
    return this.isCloseTold;
  }
  set needCloseImgCon(value: boolean) {
    this.isCloseTold = value;
    if (this.closeImgCon) this.closeImgCon.visible = value;
  }

  dispose(): void {
    uRUiClkEft(this.closeBtn);
  }
}
