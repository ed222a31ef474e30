import type { Label } from '../../../../engine/text/Label.ts';
import { setHtml } from '../../../../core/text/HtmlUtil.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import type { HeroWakeResultVo } from '../records.ts';

/** A talent that awakening has changed. */
export class HWakeRtRen extends VRdBase<HeroWakeResultVo['tfList'][number] | undefined> {
  declare label: Label;

  constructor() {
    super();
    this.skinName = 'HWakeRtRenSkin';
    // Links in the text can be tapped.
    this.touchChildren = true;
  }

  protected override dataChanged(): void {
    if (this.data) setHtml(this.label, this.data.str);
  }
}
