/** What each of the hall's draws promises. */
import { g } from '../../../core/g.ts';
import { DrawInfoUi } from '../halls/draws/DrawInfoUi.ts';
import { restrictionGrades, wishGrades } from './drawOdds.ts';

const getModel = () => g.DesenoActivityCtrl.getCurlModel();

export class TgysAwardUi extends DrawInfoUi {
  constructor() {
    const { restrictions: table, scmd19305Data } = getModel();
    super(g.DesenoActivityCtrl, { table, run: scmd19305Data?.unique_id, grades: restrictionGrades() });
  }
}

export class PjSetsAwardUi extends DrawInfoUi {
  constructor() {
    const { wishes: table, scmd30607Data } = getModel();
    const run = scmd30607Data?.term_id ?? 0;
    super(g.DesenoActivityCtrl, { table, run, grades: wishGrades(), showOdds: () => table.openOdds(run) });
  }
}

export class ChargerAwardUi extends DrawInfoUi {
  constructor() {
    const { swords: table, scmd30611Data } = getModel();
    super(g.DesenoActivityCtrl, { table, run: scmd30611Data?.term_id });
  }
}
