import { ModelBase } from '../core/mvc/ModelBase.ts';
import type { Answer } from '../net/schema/index.ts';
import type { RewardSource } from '../ui/item/rewards.ts';

/** A gift for staying online, or for coming back. */
export interface LoginGiftRow {
  id: number;
  /** What is counted: 1 the time online, 2 the days with a login. */
  type: number;
  /** In seconds, or days. */
  time: number;
  award: RewardSource[];
}

/** A privilege that is sold. */
export interface PrivilegeGiftRow {
  id: number;
  name: string;
  award: RewardSource[];
}

/** A gift beside a kind of draws. */
export interface LimitGiftRow {
  gift_id: number;
  /** A `LimitGiftType`. */
  type: number;
  name: string;
  /** In money, or in gold; without either it is free. */
  price?: number;
  gold?: number;
  /** How often it can be had: 1 in a day, 2 in a week, else ever. */
  purchase_times: number;
  limit_buy_type: number;
  award: RewardSource[];
}

export class WelfareModel extends ModelBase {
  /** The privilege gifts that the player has; none until the server has told them. */
  scmd31001Data?: Answer<31001>;

  // ---- gifts for logging in

  getWelfareLoginConfig(): Record<string, LoginGiftRow> | undefined {
    return this.gConfData('welfare_data_json', 9);
  }

  getWelfareLoginCofVo(id: number): LoginGiftRow | undefined {
    return this.getWelfareLoginConfig()?.[id];
  }

  getWelfareLoginArr(): LoginGiftRow[] {
    return Object.values(this.getWelfareLoginConfig() ?? {});
  }

  // ---- gifts beside draws

  getLimitGiftByType(type: number): LimitGiftRow[] | null {
    const rows = this.gConfData<Record<string, LimitGiftRow>>('welfare_data_json', 8);
    return rows ? Object.values(rows).filter(row => row.type === type) : null;
  }

  // ---- privileges

  getPrivilegeShopById(giftId: number): Answer<31001>['privilege_list'][number] | null {
    return this.scmd31001Data?.privilege_list.find(({ gift_id }) => gift_id === giftId) ?? null;
  }

  /** Whether the player has it. */
  getPrivilegeGiftSats(giftId: number): boolean {
    return !!this.getPrivilegeShopById(giftId);
  }

  /** In the server's seconds; -1 if it lasts for good, 0 without it. */
  getPrivilegeGiftEndTime(giftId: number): number {
    return this.getPrivilegeShopById(giftId)?.expire_date ?? 0;
  }
}
