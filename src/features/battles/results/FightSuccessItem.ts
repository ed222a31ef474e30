import type { Label } from '../../../engine/text/Label.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import type { HangupInfoItemVo } from '../campaign/records.ts';
import type { SmallIcon } from '../../../ui/item/SmallIcon.ts';

/** What the campaign yields in a minute, and how much more at the next stage. */
export class FightSuccessItem extends VRdBase<HangupInfoItemVo | undefined> {
  declare icon: SmallIcon;
  declare curLb: Label;
  declare addLb: Label;

  constructor() {
    super();
    this.skinName = 'FightSuccessItemSkin';
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { icon, crtVal, nextVal } = this.data;
    const more = Math.max(nextVal - crtVal, 0);
    this.icon.data = icon;
    this.curLb.text = `${crtVal}/m`;
    this.addLb.text = `+${more}/m`;
    this.addLb.visible = more > 0;
  }
}
