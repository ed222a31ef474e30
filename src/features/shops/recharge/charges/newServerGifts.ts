/** Operations of the recharges' controller: limited gifts that a new server sells for money. */
import { g } from '../../../../core/g.ts';
import { funcGroup } from '../../../../core/lists/MainConst.ts';
import { NEW_SERVER_GIFTS_EVT } from '../../../../core/lists/RechargeConst.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { Answer } from '../../../../net/schema/index.ts';

/** One of the gifts: how often it was bought and can be, and what it costs and is worth, in yuan. */
export interface NewServerGift {
  /** Its charge id. */
  id: number;
  name: string;
  bNums: number;
  aNums: number;
  isAll: boolean;
  worth: number;
  price: number;
  items: Answer<19328>['show_list'][number]['items'];
}

export interface NewServerOffer {
  isOpen: boolean;
  /** When it ends, in the server's seconds; 0 if that isn't known. */
  eTime: number;
  /** Those that are sold out stand last. */
  gifts: NewServerGift[];
}

export function sn19328(): void {
  g.RechargeCtrl.snMsg(19328);
}

export function rv19328({ res, msg, stutas, end_time, show_list }: Answer<19328>): void {
  if (!res) return g.GlobalCtrl.showErrorMsg(msg);
  const gifts = show_list.map(({ gift_id: id, gift_name: name, buy_num: bNums, limit_num: aNums, cost: price, worth, items }): NewServerGift =>
    ({ id, name, bNums, aNums, isAll: bNums >= aNums, worth, price, items }));
  const offer = { isOpen: stutas === 1, eTime: end_time, gifts: gifts.sort((one, other) => Number(one.isAll) - Number(other.isAll)) };
  // What the player looks at is over.
  if (getXfzgIsOpen() && !offer.isOpen) {
    g.RechargeCtrl.closeView(ViewConst.rechargeHallUi);
    g.MainCtrl.selectMainFunc(funcGroup.city);
  }
  g.RechargeCtrl.xfzgBsDt = offer;
  g.RechargeCtrl.sendEvent(NEW_SERVER_GIFTS_EVT, offer);
}

/** It ends in time, also if nobody says so. */
export function getXfzgIsOpen(): boolean {
  const end = getXfzgEndTime();
  return !!g.RechargeCtrl.xfzgBsDt?.isOpen && (!end || end > g.NetMgr.getTime());
}

export function getXfzgEndTime(): number {
  return g.RechargeCtrl.xfzgBsDt?.eTime ?? 0;
}
