import type { Group } from '../../engine/display/Group.ts';
import type { SkinName } from '../../engine/ui/skins.ts';
import { g } from '../../core/g.ts';
import { Popup } from '../../core/view/Popup.ts';

/** A tip with words. A tap beside it closes it. */
abstract class TipSheet extends Popup {
  declare panel: Group;

  constructor(skin: SkinName) {
    super(skin, g.TipsCtrl, 'panel');
  }
}

/** It leaves the game behind it as light as it is. */
export abstract class ClearTip extends TipSheet {
  constructor(skin: SkinName) {
    super(skin);
    this.m_maskImage!.source = undefined;
  }
}

/** Over the darkened game. Its button closes it; a tap beside it closes all tips that led here too. */
export abstract class DarkTip extends TipSheet {
  constructor(skin: SkinName) {
    super(skin);
    this.setMaskClickFunc(() => g.TipsCtrl.closeAllTips());
  }
}
