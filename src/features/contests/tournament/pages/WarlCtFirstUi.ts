import type { BracketEntry } from '../records.ts';
import type { TournamentCtrl } from '../TournamentCtrl.ts';
import { BracketPage } from './BracketPage.ts';

const [of4, final, champion] = [5, 6, 7];

/** The last four, who of them fight for the crown, and who wears it. */
export class WarlCtFirstUi extends BracketPage {
  constructor(ctrl: TournamentCtrl) {
    super('WarlCtFirstSk', ctrl, 6, '四强决出后，在此争夺魁首');
  }

  protected override showBracket(): void {
    const list = this.bracket?.list ?? [];
    const entries: BracketEntry[] = [];
    for (const one of list) {
      if (one.stage === of4) entries[one.c_group - 1] = one;
      if (one.stage === final) entries[4 + Math.floor((one.c_group - 1) / 2)] = one;
    }
    this.draw(entries, list.find(({ stage }) => stage === champion));
  }
}
