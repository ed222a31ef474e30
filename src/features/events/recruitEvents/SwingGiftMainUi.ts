import { g } from '../../../core/g.ts';
import { HallUi } from '../halls/HallUi.ts';
import { UPDATE_SWING_GIFT_ACTIVITY_RED } from '../halls/HallModel.ts';
import { feastPages } from './pages.ts';

/** Where heroes are recruited while a feast is on. */
export class SwingGiftMainUi extends HallUi {
  constructor() {
    super(g.SwingGiftCtrl, feastPages);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aDEvtLit(UPDATE_SWING_GIFT_ACTIVITY_RED, this.showReds, this);
  }

  protected override isRed(tab: number): boolean {
    return feastPages.some(({ idx, clzCtorParam }) => idx === tab && g.SwingGiftCtrl.getCurlModel().getRedById(clzCtorParam));
  }
}
