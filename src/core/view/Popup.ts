import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { SkinName } from '../../engine/ui/skins.ts';
import type { CtrlBase } from '../mvc/CtrlBase.ts';
import { ViewUiBase } from './ViewUiBase.ts';

/** A window over the darkened game: a tap beside it closes it, and so does its cross. */
export abstract class Popup extends ViewUiBase {
  declare closeBtn?: DisplayObject;

  /** @param panel the part that grows when it opens. */
  constructor(skin: SkinName, ctrl: CtrlBase<any>, panel?: string) {
    super();
    this.aSkCplLit();
    this.vCtrl = ctrl;
    this.skinName = skin;
    this.showMask();
    this.setMaskClickFunc();
    if (panel) this.setTweenObject(this.getChildByName(panel)!);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    if (this.closeBtn) this.button(this.closeBtn, this.onHide);
  }
}
