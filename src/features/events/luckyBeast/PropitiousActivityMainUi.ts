import { g } from '../../../core/g.ts';
import { UPDATE_SWING_GIFT_ACTIVITY_RED } from '../halls/HallModel.ts';
import { HallUi } from '../halls/HallUi.ts';
import { garden } from './landscape.ts';
import { beastPages } from './pages.ts';

/** What goes on in the weeks of the lucky beast. Pages without a landscape of their own stand in its garden. */
export class PropitiousActivityMainUi extends HallUi {
  constructor() {
    super(g.PropitiousActivityCtrl, beastPages);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    Object.assign(this.landscape!, garden);
    this.aDEvtLit(UPDATE_SWING_GIFT_ACTIVITY_RED, this.showReds, this);
  }

  protected override get firstTab(): number | undefined {
    return this.getLastOpenIdx();
  }

  protected override isRed(tab: number): boolean {
    return beastPages.some(({ idx, clzCtorParam }) => idx === tab && g.PropitiousActivityCtrl.getCurlModel().getRedById(clzCtorParam));
  }
}
