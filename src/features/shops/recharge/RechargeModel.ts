import { ModelBase } from '../../../core/mvc/ModelBase.ts';
import { joined } from '../../../core/utils/join.ts';
import { compareUp } from '../../../core/utils/sorting.ts';
import type { Answer } from '../../../net/schema/index.ts';
import type { FirstChargeInfo } from '../../../net/schema/shops/recharge.ts';
import type { RewardSource } from '../../../ui/item/rewards.ts';
import * as battlePassRows from './battlePasses/battlePassRows.ts';
import * as firstChargeRecords from './charges/firstChargeRecords.ts';

/** What recharging today brings, or first charges: so many yuan, and the row of its reward. */
export interface RechargeGoalRow {
  /** A `chargeType`. */
  type: number;
  charge: number;
  award_id: number;
}

/** A reward for recharging: for a tier of the first charge on one of its days, or for today. */
export interface RechargeAwardRow {
  id: number;
  type: number;
  day: number;
  award: RewardSource[];
}

/** A tier of the first charge: what it brings at once, and by the ids of their rows, separated by commas, on each day. */
export interface FirstChargeRow {
  charge_id: number;
  award_id: string;
  imme_award: { base_id: number; num: number }[];
  /** What all of it is worth. */
  value: number;
}

/** What a pack of 仙元 brings beside it, so often. */
export interface CrystalRebateRow {
  /** The pack whose rebates are counted. */
  charge_id: number;
  limit: number;
  rebate: RewardSource[];
}

/** A gift of a theme, which is sold from a day of the server on. */
export interface ThemeGiftRow {
  id: number;
  activity_id: number;
  day: number;
  star: number;
  quality: number;
  charge_id: number;
  reward: RewardSource[];
}

/** So many yuan win a turn of the voucher wheel. */
export interface VoucherWheelRow {
  id: number;
  activity_id: number;
  need_recharge: number;
  /** So much 仙元 has to be put in; and the prizes that it may win. */
  invest: number;
  pool: number;
}

/** A prize of that wheel, and its place there. */
export interface VoucherPrizeRow {
  id: number;
  pool: number;
  seat: number;
  /** What it pays back, in ten-thousandths of what was put in. */
  multiple: number;
}

/** The tables of all that is sold for money. */
export class RechargeModel extends joined(ModelBase, battlePassRows, firstChargeRecords) {
  /** The tab of the recharge hall that was asked for last. */
  m_cur_select_index = 0;
  /** The reward for recharging today: whether it isn't taken yet, whether it can be, and what the server told. */
  first_charge_status = false;
  first_charge_red = false;
  scmd12301Data?: Answer<12301>;
  /** The tiers of the first charge that were bought, by their types. */
  fcDatDic = new Map<number, FirstChargeInfo>();

  private table<Row>(name: string, sheet: number | string): Record<string, Row> {
    return this.gConfData(name, sheet) ?? {};
  }

  getFirstChargeRed(): boolean {
    return this.first_charge_red;
  }

  // ---- the reward for recharging today, and the first charge

  getRechargeConfigByType(type: number): RechargeGoalRow | null {
    return Object.values(this.table<RechargeGoalRow>('charge_first_acc_data_json', 1)).find(row => row.type === type) ?? null;
  }

  getRechargeAwardConfig(id: number | string): RechargeAwardRow | null {
    return this.table<RechargeAwardRow>('charge_first_acc_data_json', 2)[id] ?? null;
  }

  /** The tiers of the first charge, by their types. */
  getNewFirstChargeCfg(): Record<string, FirstChargeRow> {
    return this.table<FirstChargeRow>('charge_first_acc_data_json', 3);
  }

  // ---- the rebate on 仙元

  getXianYuanReturnBaseCfgVo(chargeId: number): CrystalRebateRow | undefined {
    return this.table<CrystalRebateRow>('activity_voucher_rebate_data_json', 'xianYuanReturnBaseData')[chargeId];
  }

  // ---- gifts of themes

  private get themeGifts() {
    return this.table<ThemeGiftRow>('activity_theme_gift_data_json', 1);
  }

  getThemeGiftCofVo(id: number): ThemeGiftRow | undefined {
    return this.themeGifts[id];
  }

  getThemeGiftListByActId(theme: number): ThemeGiftRow[] {
    return Object.values(this.themeGifts).filter(row => row.activity_id === theme);
  }

  getThemeGiftListByIdAndDay(theme: number, day: number): ThemeGiftRow[] {
    return this.getThemeGiftListByActId(theme).filter(row => row.day === day);
  }

  /** The days on which a theme has other gifts. */
  getThemeGiftDayListById(theme: number): number[] {
    return [...new Set(this.getThemeGiftListByActId(theme).map(({ day }) => day))];
  }

  // ---- the voucher wheel

  private get wheelSteps() {
    return this.table<VoucherWheelRow>('activity_voucher_wheel_data_json', 'voucherWheelBaseData');
  }
  private get wheelPrizes() {
    return this.table<VoucherPrizeRow>('activity_voucher_wheel_data_json', 'voucherWheelPoolData');
  }

  getVoucherWheelBaseCfgVo(id: number): VoucherWheelRow | undefined {
    return this.wheelSteps[id];
  }

  getVoucherWheelIdList(activity: number): VoucherWheelRow[] {
    return Object.values(this.wheelSteps).filter(row => row.activity_id === activity).sort(compareUp('id'));
  }

  /** How many turns so many yuan have won. */
  getVoucherWheelCount(activity: number, yuan: number): number {
    return this.getVoucherWheelIdList(activity).filter(row => row.need_recharge <= yuan).length;
  }

  getVoucherWheelPoolVo(id: number): VoucherPrizeRow | undefined {
    return this.wheelPrizes[id];
  }

  getVoucherWheelPoolList(pool: number): VoucherPrizeRow[] {
    return Object.values(this.wheelPrizes).filter(row => row.pool === pool).sort(compareUp('seat'));
  }
}
