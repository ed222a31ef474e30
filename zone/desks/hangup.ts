import { ERoundFightType } from '../../src/core/lists/FightConst.ts';
import { battle } from '../battle/battle.ts';
import { sideOfUnit } from '../battle/lineups.ts';
import { answer, type Desk } from '../desk.ts';
import { gainOf } from '../items.ts';

/** The units that guard the stages, the first one's first. */
const guards = [1, 2, 3];
const spoils = ['coin,2000', 'gold,20', '1002010,0,1'].map(gainOf);

/** The idle campaign. */
export const hangup = {
  14102: (role, _, zone) => {
    const unit = guards[Math.min(role.stage, guards.length) - 1];
    const { isWon, messages } = battle(role, sideOfUnit(unit), ERoundFightType.hangup, zone, spoils);
    if (isWon) role.stage++;
    return [...messages, answer(14102, { res: isWon ? 1 : 0, msg: '', pass_all: 0, next_id: role.stage })];
  },
} satisfies Desk;
