import { g } from '../../../core/g.ts';
import { HallUi } from '../halls/HallUi.ts';
import { UPDATE_DESENO_ACTIVITY_RED, UPDATE_NEW_ACTIVITY_RED } from './DesenoActivityConst.ts';
import { limitedPages, newServerPages } from './pages.ts';

/** What runs without an end, by terms: draws, and packs for who has come far. */
export class DesenoActivityUi extends HallUi {
  constructor() {
    super(g.DesenoActivityCtrl, limitedPages);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aDEvtLit(UPDATE_DESENO_ACTIVITY_RED, this.showReds, this);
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
    this.aDEvtLit(UPDATE_NEW_ACTIVITY_RED, this.showReds, this);
  }

  protected override isRed(tab: number): boolean {
    return g.DesenoActivityCtrl.getCurlModel().isTabRed(tab);
  }
}
