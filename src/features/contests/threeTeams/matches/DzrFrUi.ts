import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { g } from '../../../../core/g.ts';
import { SectionToChinese } from '../../../../core/utils/numbers.ts';
import { ViewUiBase } from '../../../../core/view/ViewUiBase.ts';
import { type BoutVo, THREE_TEAMS_BOUTS_EVT } from '../DzrConst.ts';

/** Lies over the bouts of a match: which one it is, and how those before it went. */
export class DzrFrUi extends ViewUiBase {
  declare img0: Image;
  declare img1: Image;
  declare img2: Image;
  declare boutLb: Label;

  constructor() {
    super();
    this.aSkCplLit();
    this.vCtrl = g.DzrCtrl;
    this.skinName = 'DzrFrUiSk';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aDEvtLit(THREE_TEAMS_BOUTS_EVT, event => this.showBouts(event.getData()), this);
  }

  private showBouts(begun: BoutVo[]) {
    this.boutLb.text = `当前：第${SectionToChinese(begun.length)}局`;
    begun.slice(0, -1).forEach(({ lResult }, index) => [this.img0, this.img1, this.img2][index].source = lResult ? 'kf_icon_jinji1' : 'kf_icon_jinji2');
  }
}
