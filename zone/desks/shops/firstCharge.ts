import table from '../../../resource/config/game/charge_first_acc_data.json' with { type: 'json' };
import { NOTICE_TYPE } from '../../../src/core/lists/BackpackConst.ts';
import { chargeType } from '../../../src/core/lists/RechargeConst.ts';
import type { FirstChargeRow, RechargeAwardRow, RechargeGoalRow } from '../../../src/features/shops/recharge/RechargeModel.ts';
import { type Desk, type Feature, refuse } from '../../desk.ts';
import type { Gain } from '../../rules/items.ts';
import { sendEarned } from '../../rules/letters.ts';
import { dayReached, Ladder } from '../../rules/shops/ladders.ts';
import type { Sale } from '../../rules/shops/pay.ts';
import type { Role } from '../../role.ts';
import { hasRoomFor } from '../../rules/heroes/roster.ts';
import { keptByClient } from '../../server/told.ts';
import type { Zone } from '../../zone.ts';
import { reward } from '../items/bag.ts';

type Award = Omit<RechargeAwardRow, 'award'> & { award: Gain[] };

const awards: Record<number, Award | undefined> = table[2];
const tiers: Record<number, FirstChargeRow> = table[3];
const goal = Object.values<RechargeGoalRow>(table[1]).find(({ type }) => type === chargeType.type3)!;

// ---- the first charge

/** What each tier pays day by day. */
const ladders = new Map(Object.entries(tiers).map(([type, { award_id }]) =>
  [Number(type), new Ladder(award_id.split(',').flatMap(id => awards[Number(id)] ?? []), ({ day }) => day)]));

const firstCharges = keptByClient(12312, ({ first_charges }) => ({
  list: Object.entries(first_charges).map(([type, bought]) =>
    ({ type: Number(type), time: bought!.time, reward_ids: bought!.taken.map(reward_id => ({ reward_id })) })),
}));

const tier = (type: number, { imme_award }: FirstChargeRow): Sale => ({
  obstacle: role => role.first_charges[type] ? '已经购买过了' : hasRoomFor(role, imme_award) ? undefined : '修士剩余空间不足',
  deliver(role, zone) {
    role.first_charges[type] = { time: zone.seconds, taken: [] };
    reward(role, imme_award, NOTICE_TYPE.popup);
  },
});

// ---- the reward for recharging today

const today = keptByClient(12301, role =>
  ({ reward_his: [], is_reward_dfc: Number(role.is_daily_recharge_taken), six_time: 0, hundred_time: 0 }));

const desk = {
  12301: (role, _, zone) => today.list(role, zone),
  12302: (role, { type, reward_id }) => {
    if (type !== chargeType.type3 || reward_id !== goal.award_id) refuse(12302, '没有这份奖励');
    if (role.is_daily_recharge_taken) refuse(12302, '今日奖励已经领取');
    if (role.every_day_charge < goal.charge) refuse(12302, `今日充值未满${goal.charge}元`);
    role.is_daily_recharge_taken = true;
    reward(role, awards[reward_id]!.award);
    return { res: 1, msg: '', reward_id };
  },
  12312: (role, _, zone) => firstCharges.list(role, zone),
  12313: (role, { type, reward_id }, zone) => {
    const bought = role.first_charges[type] ?? refuse(12313, '请先购买');
    const [due] = ladders.get(type)!.take(dayReached(bought.time, zone.now()), bought.taken, reward_id);
    if (!due) refuse(12313, '奖励尚不可领取');
    reward(role, due.award);
    return { res: 1, msg: '', type, reward_id };
  },
} satisfies Desk;

/** The first charge, whose tiers are sold once, and what a day with a recharge brings. */
export const firstCharge = {
  desk,
  sales: Object.fromEntries(Object.entries(tiers).map(([type, row]) => [row.charge_id, tier(Number(type), row)])),
  newDay(role, zone, lastDay) {
    const isDue = !role.is_daily_recharge_taken && (role.charged_on[lastDay] ?? 0) >= goal.charge;
    role.is_daily_recharge_taken = false;
    if (isDue) sendEarned(role, { title: '每日充值奖励', text: '道友当日充值已满，奖励尚未领取，特此奉上。', gains: awards[goal.award_id]!.award }, zone);
  },
  tell(role, zone) {
    firstCharges.tell(role, zone);
    today.tell(role, zone);
  },
  missed: (role: Role, zone: Zone) => [...firstCharges.missed(role, zone), ...today.missed(role, zone)],
} satisfies Feature;
