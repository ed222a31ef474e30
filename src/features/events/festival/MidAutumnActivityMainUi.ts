import { g } from '../../../core/g.ts';
import { Lantern } from '../../../ui/scenery/living.ts';
import { ActivityHallUi } from '../halls/ActivityHallUi.ts';
import { festivalPages } from './pages.ts';

const landscape = {
  picture: 'assets/ui/festival/lanternLake.jpg', above: 'assets/ui/festival/lanternLakeUp.jpg', below: 'assets/ui/festival/lanternLakeDown.jpg',
};

/** They hang from the cord that is painted above, clear of the titles. */
const lanterns = [[58, 238], [136, 244], [584, 244], [662, 238]];

/** Where a festival takes place: by a lake, under lanterns. Pages without a landscape of their own show it. */
export class MidAutumnActivityMainUi extends ActivityHallUi {
  constructor() {
    super(g.MidAutumnActivityCtrl, festivalPages);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    Object.assign(this.landscape!, landscape);
    for (const [x, y] of lanterns) this.landscape!.addChild(Object.assign(new Lantern(), { x, y, scaleX: .6, scaleY: .6 }));
  }

  protected override get firstTab(): number | undefined {
    return this.getLastOpenIdx();
  }
}
