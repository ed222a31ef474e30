import { g } from '../../../core/g.ts';
import { ActivityHallUi } from '../halls/ActivityHallUi.ts';
import { garden } from './landscape.ts';
import { beastPages } from './pages.ts';

/** What goes on in the weeks of the lucky beast. Pages without a landscape of their own stand in its garden. */
export class PropitiousActivityMainUi extends ActivityHallUi {
  constructor() {
    super(g.PropitiousActivityCtrl, beastPages);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    Object.assign(this.landscape!, garden);
  }

  protected override get firstTab(): number | undefined {
    return this.getLastOpenIdx();
  }
}
