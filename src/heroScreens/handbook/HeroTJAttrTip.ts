import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/text/Label.ts';
import type { Button } from '../../engine/ui/Button.ts';
import { g } from '../../core/g.ts';
import { ViewUiBase } from '../../core/view/ViewUiBase.ts';
import { gainsOfStar } from './gains.ts';

/** What all entries of the handbook together give to the player's heroes. */
export class HeroTJAttrTip extends ViewUiBase {
  declare window: Group;
  declare currAtt1: Label;
  declare currAtt2: Label;
  declare currAtt3: Label;
  declare closeBtn: Button;

  constructor() {
    super();
    this.aSkCplLit();
    this.vCtrl = g.HeroCtrl;
    this.skinName = 'HeroTJAttrTipSkin';
    this.showMask();
    this.setMaskClickFunc();
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.setTweenObject(this.window);
    this.vRegUiClkEft(this.closeBtn);
    this.addVTapLit(this.closeBtn, () => this.onHide());
    const gains = (g.HeroCtrl.getHeroTuJianList() ?? []).map(({ star }) => gainsOfStar(star));
    for (const [i, label] of [this.currAtt1, this.currAtt2, this.currAtt3].entries()) {
      label.text = `${gains.reduce((sum, values) => sum + values[i], 0)}`;
    }
  }
}
