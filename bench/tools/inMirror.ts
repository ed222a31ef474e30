/** The side of the benchmark of the artefacts' mirror that runs in the page, beside the game. */
import { g } from '../../src/core/g.ts';
import { showInPage } from '../../test/inPage.ts';
import { type Opening, timeOpenings } from './inLineUp.ts';

export async function open(): Promise<Opening[]> {
  await showInPage('gALtUi', false);
  return timeOpenings('gALtUi', () => g.GACtrl.showLtUi());
}
