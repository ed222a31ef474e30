/** What idling earns: client and zone reckon with the same rules. */
import { getHangupInfoVipKey, HANGUP_INFO_BASE_RATE } from './HangupConst.ts';
import type { StageRow } from './HangupModel.ts';
import type { HangupInfoItemVo, MinuteGains } from './records.ts';

/** The things that idling earns, as they are listed: their base ids, and where their numbers stand. */
export const idleGains = [
  { baseId: 1, column: 'pm_role_exp', name: 'roleExp' },
  { baseId: 13, column: 'pm_hero_exp', name: 'heroExp' },
  { baseId: 4, column: 'pm_coin', name: 'coinCount' },
  { baseId: 14, column: 'pm_info', name: 'intelligence' },
] as const;

/** So many minutes at once are a quick idling. */
export const quickMinutes = 120;

/** An amount with a bonus, in ten thousandths: a hundred with 1500 more are 114. */
export function withBonus(amount: number, bonus: number): number {
  return Math.floor(amount * ((bonus + HANGUP_INFO_BASE_RATE) / HANGUP_INFO_BASE_RATE));
}

/** What a minute earns of one thing, bonuses included. */
export const rateOf = ({ crtVal, vipAddVal, tqAddVal }: HangupInfoItemVo): number => withBonus(crtVal, vipAddVal + tqAddVal);

/** What a minute earns at a stage. The privilege gift adds to everything, a VIP rank's privileges to what they are for. */
export function minuteGains(stage: StageRow, giftBonus: number, vipBonus: (privilege: string) => number): MinuteGains {
  return Object.fromEntries(idleGains.map(({ baseId, column, name }) => {
    const privilege = getHangupInfoVipKey(baseId);
    return [name, withBonus(stage[column], giftBonus + (privilege ? vipBonus(privilege) : 0))];
  })) as unknown as MinuteGains;
}
