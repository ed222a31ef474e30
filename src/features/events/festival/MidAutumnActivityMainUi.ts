import { g } from '../../../core/g.ts';
import { Lantern } from '../../../ui/scenery/living.ts';
import { UPDATE_SWING_GIFT_ACTIVITY_RED } from '../halls/HallModel.ts';
import { HallUi } from '../halls/HallUi.ts';
import { festivalPages } from './pages.ts';

const landscape = {
  picture: 'assets/ui/festival/lanternLake.jpg', above: 'assets/ui/festival/lanternLakeUp.jpg', below: 'assets/ui/festival/lanternLakeDown.jpg',
};

/** They hang from the cord that is painted above, clear of the titles. */
const lanterns = [[58, 238], [136, 244], [584, 244], [662, 238]];

/** Where a festival takes place: by a lake, under lanterns. Pages without a landscape of their own show it. */
export class MidAutumnActivityMainUi extends HallUi {
  constructor() {
    super(g.MidAutumnActivityCtrl, festivalPages);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    Object.assign(this.landscape!, landscape);
    for (const [x, y] of lanterns) this.landscape!.addChild(Object.assign(new Lantern(), { x, y, scaleX: .6, scaleY: .6 }));
    this.aDEvtLit(UPDATE_SWING_GIFT_ACTIVITY_RED, this.showReds, this);
  }

  protected override get firstTab(): number | undefined {
    return this.getLastOpenIdx();
  }

  protected override isRed(tab: number): boolean {
    return festivalPages.some(({ idx, clzCtorParam }) => idx === tab && g.MidAutumnActivityCtrl.getCurlModel().getRedById(clzCtorParam));
  }
}
