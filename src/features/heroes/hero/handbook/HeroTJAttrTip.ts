import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { g } from '../../../../core/g.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { gainsOfStar } from './gains.ts';

/** What all entries of the handbook together give to the player's heroes. */
export class HeroTJAttrTip extends Popup {
  declare window: Group;
  declare currAtt1: Label;
  declare currAtt2: Label;
  declare currAtt3: Label;

  constructor() {
    super('HeroTJAttrTipSkin', g.HeroCtrl);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.setTweenObject(this.window);
    const gains = (g.HeroCtrl.getHeroTuJianList() ?? []).map(({ star }) => gainsOfStar(star));
    for (const [i, label] of [this.currAtt1, this.currAtt2, this.currAtt3].entries()) {
      label.text = `${gains.reduce((sum, values) => sum + values[i], 0)}`;
    }
  }
}
