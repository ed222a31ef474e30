/** Battles that are fought to be watched, where an offer shows what it brings: always the same ones. */
import { ERoundFightType, FightPreViewId } from '../../src/core/lists/FightConst.ts';
import { fight } from './fight.ts';
import { sideOfUnit } from './lineups.ts';

type Report = ReturnType<typeof fight>['report'];

const show = (attackers: number, defenders: number, seed: number) => (): Report =>
  fight({ type: ERoundFightType.preView, scene: 1, sides: [sideOfUnit(attackers), sideOfUnit(defenders)], seed }).report;

/** By `FightPreViewId`. */
export const previews: Record<number, (() => Report) | undefined> = {
  [FightPreViewId.NewFirstCharge]: show(900011, 900012, 1), [FightPreViewId.MxAct]: show(900021, 900022, 2),
};

/** What looks like the record of a battle, under a number that no record of a player has. */
export const showRecords = { doubleGift: 30_001, feast: 30_011 } as const;

/** The teams of the heroes whom the feast promises by turns. */
const guests = [900031, 900032, 900033, 900034];

export const shownRecords: typeof previews = {
  [showRecords.doubleGift]: show(900021, 900012, 3),
  ...Object.fromEntries(guests.map((team, turn) => [showRecords.feast + turn, show(team, 900012, 4 + turn)])),
};
