/** What comes after a floor: the next one, or the end. */
import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { g } from '../../../../core/g.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { MAZE_ENCOUNTER_STATE_EVT } from '../MzConst.ts';

/** The way to the next floor parts: one is harder, and brings more. */
export class MzNext extends Popup {
  declare descLab: Label;
  declare easyBtn: DisplayObject;
  declare hardBtn: DisplayObject;

  constructor() {
    super('MzNextSk', g.MzCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.descLab.text = this.gLang(7710);
    for (const [isHard, part] of [this.easyBtn, this.hardBtn].entries()) {
      this.button(part, () => {
        g.MzCtrl.sd20204(isHard as 0 | 1);
        this.onHide();
      });
    }
    this.aDEvtLit(MAZE_ENCOUNTER_STATE_EVT, event => this.easyBtn.visible = this.hardBtn.visible = event.getData().isCanMv, this);
  }
}

/** All three floors lie behind the player. */
export class MzFinish extends Popup {
  constructor() {
    super('ElrFnsSk', g.MzCtrl, 'panel');
    this.currentState = 'maze';
  }
}
