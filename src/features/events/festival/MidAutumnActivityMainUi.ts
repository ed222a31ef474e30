import { g } from '../../../core/g.ts';
import { UPDATE_SWING_GIFT_ACTIVITY_RED } from '../halls/HallModel.ts';
import { HallUi } from '../halls/HallUi.ts';
import { festivalPages } from './pages.ts';

const landscape = {
  picture: 'assets/ui/festival/lanternLake.jpg', above: 'assets/ui/festival/lanternLakeUp.jpg', below: 'assets/ui/festival/lanternLakeDown.jpg',
};

/** Where a festival takes place: by a lake, under lanterns. Pages without a landscape of their own show it. */
export class MidAutumnActivityMainUi extends HallUi {
  constructor() {
    super(g.MidAutumnActivityCtrl, festivalPages);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    Object.assign(this.landscape!, landscape);
    this.aDEvtLit(UPDATE_SWING_GIFT_ACTIVITY_RED, this.showReds, this);
  }

  protected override get firstTab(): number | undefined {
    return this.getLastOpenIdx();
  }

  protected override isRed(tab: number): boolean {
    return festivalPages.some(({ idx, clzCtorParam }) => idx === tab && g.MidAutumnActivityCtrl.getCurlModel().getRedById(clzCtorParam));
  }
}
