import { g } from '../../../core/g.ts';
import { HallUi } from '../halls/HallUi.ts';
import { ACTIVITY_HALL_BADGES_EVT, NEW_SERVER_HALL_BADGES_EVT } from './DesenoActivityConst.ts';
import { limitedPages, newServerPages } from './pages.ts';

/** What runs without an end, by terms: draws, and packs for who has come far. */
export class DesenoActivityUi extends HallUi {
  constructor() {
    super(g.DesenoActivityCtrl, limitedPages);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aDEvtLit(ACTIVITY_HALL_BADGES_EVT, this.showReds, this);
  }

  protected override get firstTab(): number | undefined {
    return this.getLastOpenIdx();
  }

  protected override isRed(tab: number): boolean {
    return g.DesenoActivityCtrl.getCurlModel().isTabRed(tab);
  }
}

/** What a new server offers. */
export class NewActivityMainUI extends HallUi {
  constructor() {
    super(g.DesenoActivityCtrl, newServerPages);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aDEvtLit(NEW_SERVER_HALL_BADGES_EVT, this.showReds, this);
  }

  protected override isRed(tab: number): boolean {
    return g.DesenoActivityCtrl.getCurlModel().isTabRed(tab);
  }
}
