/** Operations of the battle controller: a battle has ended. */
import type { Answer } from '../net/schema/index.ts';
import { g, tell } from '../core/g.ts';

/** Leads on from a battle that has been played, or skipped, as its kind wants it. */
export function executeFinishFight(_isSkipped = false): void {
  g.FightCtrl.resetFightType();
  tell('HangupCtrl', 'comfirmUpdateChallengeView');
}

export function showFightCountUi(_stats?: Answer<14014>): void {}
