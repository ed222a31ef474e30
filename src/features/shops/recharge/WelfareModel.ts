import { g } from '../../../core/g.ts';
import { EActivityId } from '../../../core/lists/NCityConst.ts';
import { GROWTH_GIFT_TYPE, tabType } from '../../../core/lists/WelfareConst.ts';
import { ModelBase } from '../../../core/mvc/ModelBase.ts';
import { compare, compareUp } from '../../../core/utils/sorting.ts';
import type { Answer } from '../../../net/schema/index.ts';
import type { RewardSource } from '../../../ui/item/rewards.ts';
import { RedType } from '../../../ui/red/RedType.ts';

/** Rows that hold for some rounds of what they belong to. */
interface Cyclic {
  cycle_start: number;
  cycle_end: number;
}

/** What a day of signing in brings, or a box for several. */
export interface SignInRow extends Cyclic {
  /** A `signInType`. */
  sign_type: number;
  day: number;
  award: RewardSource[];
}

/** A month card: so many yuan in all start it; the first entry is what it pays each day. */
export interface MonthCardRow {
  month_id: number;
  price: number;
  days_award: RewardSource[];
}

/** A pack, which is sold under its id. */
export interface GiftPackRow extends Cyclic {
  gift_id: number;
  /** One of the `…_GIFT_TYPE`. */
  gift_type: number;
  lev: number;
  open_day?: number;
  sort: number;
  /** In yuan, 0 if it is free. */
  price: number;
  gold: number;
  /** How often it can be had in a round. */
  purchase_time: number;
  show_name: string;
  award: RewardSource[];
}

/** A level of the growth fund, and what the role gets there; the price is that of its grade. */
export interface FundRow {
  id: number;
  /** The grade. */
  type: number;
  level: number;
  price: number;
  award: RewardSource[];
}

/** A growth gift for gold, for who has paid so many yuan in all. */
export interface GrowthGiftRow {
  id: number;
  gift_id: number;
  price: number;
  /** From so many yuan on it is listed. */
  show_price: number;
  original_price: number;
  present_price: number;
  purchase_time: number;
  award: RewardSource[];
}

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
  desc: string;
  sort: number;
  /** How long it lasts: 0 for good, 1 a week, 2 a month, 3 fifteen days. */
  limit: number;
  /** Its price in gold; "" if it is sold for money. */
  loss: '' | string[];
  /** An item that stands for it. */
  desc_item: '' | number;
  award: RewardSource[];
  lev: number;
  open_day: number;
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

type Rows<Row> = Record<string, Row>;

/** What the server has told of presents and privileges, each none until then, and their tables. */
export class WelfareModel extends ModelBase {
  scmd30101Data?: Answer<30101>;
  /** The dearest card first. */
  scmd30105Data?: Answer<30105>;
  scmd30108Data?: Answer<30108>;
  scmd30112Data?: Answer<30112>;
  scmd30116Data?: Answer<30116>;
  scmd30118Data?: Answer<30118>;
  scmd31001Data?: Answer<31001>;

  /** The free gift of the day waits; so does something in the privilege shop, or among the growth gifts; these are on offer. */
  dayChargeFlag = false;
  privilegeShopFlag = false;
  groupUpGiftFlag = false;
  growUpGiftOpenStatus = false;
  /** Badges that tell of an offer only once after each login: nothing was told yet. */
  init_grow_gift = true;
  init_privilege = true;

  /** The tab at which the welfare hall opens. */
  m_cur_index: number = tabType.signIn;

  /** Play has ended: all that is the player's is forgotten. */
  clear(): void {
    this.scmd30101Data = this.scmd30105Data = this.scmd30108Data = this.scmd30112Data = undefined;
    this.scmd30116Data = this.scmd30118Data = this.scmd31001Data = undefined;
    this.dayChargeFlag = this.privilegeShopFlag = this.groupUpGiftFlag = this.growUpGiftOpenStatus = false;
    this.init_grow_gift = this.init_privilege = true;
  }

  /** A sheet of the table of presents. */
  private sheet<Row>(number: number): Rows<Row> | undefined {
    return this.gConfData('welfare_data_json', number);
  }

  private rows<Row>(number: number): Row[] {
    return Object.values(this.sheet<Row>(number) ?? {});
  }

  // ---- the sign-in

  getSignInListByCycle(type: number, cycle: number): SignInRow[] {
    return this.rows<SignInRow>(1).filter(row => row.sign_type === type && isIn(row, cycle)).sort(compareUp('day'));
  }

  // ---- month cards

  getMonthCardList(): MonthCardRow[] {
    return this.rows<MonthCardRow>(2).sort(compare('month_id'));
  }

  getMonthCardConfigById(id: number): MonthCardRow | undefined {
    return this.sheet<MonthCardRow>(2)?.[id];
  }

  getMonthCardDataById(id: number): Answer<30105>['card_list'][number] | null {
    return this.scmd30105Data?.card_list.find(({ card_id }) => card_id === id) ?? null;
  }

  // ---- gift packs

  /** Those that the player can see in a round; none at all without a role. */
  getGiftListByType(type: number, cycle: number): GiftPackRow[] | undefined {
    const role = g.RoleCtrl.getRoleInfo();
    return role && this.rows<GiftPackRow>(3)
      .filter(row => row.gift_type === type && isIn(row, cycle) && row.lev <= role.lev && isDayReached(row.open_day)).sort(compareUp('sort'));
  }

  getGiftDataById(giftId: number): Purchase | null {
    return purchaseIn(this.scmd30108Data, giftId);
  }

  /** The free one of each day. */
  getFreeGift(): { award: RewardSource[] } | undefined {
    return this.sheet<{ award: RewardSource[] }>(7)?.[1];
  }

  // ---- the growth fund

  /** The levels of a grade, and whether the player has taken each. */
  getFundListByType(grade: number): (FundRow & { is_reward: number })[] {
    return this.rows<FundRow>(5).filter(({ type }) => type === grade)
      .map(row => ({ ...row, is_reward: this.getFundDataById(row.id)?.is_reward ?? 0 }));
  }

  getFundConfigByid(id: number): FundRow | undefined {
    return this.sheet<FundRow>(5)?.[id];
  }

  getFundMaxType(): number {
    return Math.max(0, ...this.rows<FundRow>(5).map(({ type }) => type));
  }

  /** Its id is that under which the grade is sold. */
  getFundConfigByType(grade: number): { type: number; id: number } | undefined {
    return this.rows<{ type: number; id: number }>(6).find(({ type }) => Number(type) === grade);
  }

  getFundDataById(id: number): Answer<30112>['fund_list'][number] | null {
    return this.scmd30112Data?.fund_list.find(({ fund_id }) => fund_id === id) ?? null;
  }

  /** Nothing is left of the highest grade. */
  getHaveGetAllFund(): boolean {
    const { grade, fund_list = [] } = this.scmd30112Data ?? {};
    return grade === this.getFundMaxType() && !!fund_list.length && fund_list.every(one => one.is_reach === 1 && one.is_reward === 1);
  }

  // ---- growth gifts: for money, and for gold

  getGrowUpGiftById(giftId: number): Purchase | null {
    return purchaseIn(this.scmd30116Data, giftId);
  }

  getGrowUpGiftNewById(giftId: number): Purchase | null {
    return purchaseIn(this.scmd30118Data, giftId);
  }

  /** Those for gold that show to who has paid so many yuan. */
  getGrowGiftList(money = 0): GrowthGiftRow[] {
    const rows = this.gConfData<Rows<GrowthGiftRow>>('grow_gift_data_json', 1);
    return g.RoleCtrl.getRoleInfo() ? Object.values(rows ?? {}).filter(row => row.show_price <= money).sort(compareUp('id')) : [];
  }

  getGrowUpGiftOpenStatus(): boolean {
    return this.growUpGiftOpenStatus;
  }

  setGrowUpGiftRed(isLit: boolean): void {
    this.groupUpGiftFlag = isLit;
  }

  /** Whether one for money can be had for nothing. */
  hasFreeGrowthGift(): boolean {
    return !!this.getGiftListByType(GROWTH_GIFT_TYPE, 1)?.some(row => !row.price && !row.gold && !this.getGrowUpGiftById(row.gift_id));
  }

  // ---- gifts for logging in

  getWelfareLoginConfig(): Rows<LoginGiftRow> | undefined {
    return this.sheet(9);
  }

  getWelfareLoginCofVo(id: number): LoginGiftRow | undefined {
    return this.getWelfareLoginConfig()?.[id];
  }

  getWelfareLoginArr(): LoginGiftRow[] {
    return this.rows(9);
  }

  // ---- gifts beside draws

  getLimitGiftById(id: number): LimitGiftRow | undefined {
    return this.sheet<LimitGiftRow>(8)?.[id];
  }

  getLimitGiftByType(type: number): LimitGiftRow[] | null {
    const rows = this.sheet<LimitGiftRow>(8);
    return rows ? Object.values(rows).filter(row => row.type === type) : null;
  }

  // ---- privileges

  getPrivilegeShopCfgDic(): Rows<PrivilegeGiftRow> {
    return this.gConfData('privilege_data_json', 1) ?? {};
  }

  /** Those that the player can see. */
  getPrivilegeShopCfgList(): PrivilegeGiftRow[] {
    const level = g.RoleCtrl.getRoleInfo()?.lev ?? 0;
    return Object.values(this.getPrivilegeShopCfgDic())
      .filter(row => row.lev <= level && isDayReached(row.open_day)).sort(compareUp('sort'));
  }

  /** One that the player has; what has run out is his no more. */
  getPrivilegeShopById(giftId: number): Answer<31001>['privilege_list'][number] | null {
    const owned = this.scmd31001Data?.privilege_list.find(({ gift_id }) => gift_id === giftId);
    return owned && (owned.expire_date === -1 || owned.expire_date > g.NetMgr.getTime()) ? owned : null;
  }

  getPrivilegeGiftSats(giftId: number): boolean {
    return !!this.getPrivilegeShopById(giftId);
  }

  /** In the server's seconds; -1 if it lasts for good, 0 without it. */
  getPrivilegeGiftEndTime(giftId: number): number {
    return this.getPrivilegeShopById(giftId)?.expire_date ?? 0;
  }

  // ---- the badges of the two halls in the city

  updateRechargeRed(): void {
    g.CityCtrl.setAcivityBtnRed(EActivityId.rechargeGroup, g.RedMgr.getStatus(RedType.RechargeHall), RedType.RechargeHall);
  }

  updateWelfareRed(): void {
    g.CityCtrl.setAcivityBtnRed(EActivityId.welfareGroup, g.RedMgr.getStatus(RedType.WelfareHall), RedType.WelfareHall);
  }
}

/** How often a gift was bought. */
type Purchase = Answer<30118>['gift_list'][number];

const purchaseIn = (record: { gift_list: Purchase[] } | undefined, giftId: number) =>
  record?.gift_list.find(({ id }) => id === giftId) ?? null;
const isIn = ({ cycle_start, cycle_end }: Cyclic, cycle: number) => cycle_start <= cycle && cycle <= cycle_end;
const isDayReached = (day = 0) => !day || g.NetMgr.getTheServerDay() >= day;
