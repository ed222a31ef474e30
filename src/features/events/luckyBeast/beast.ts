/** Operations of the beast's controller: feeding it, its treasures, its bag and its shop. */
import { g } from '../../../core/g.ts';
import { EActivityId } from '../../../core/lists/NCityConst.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { goalStatus } from '../activityHall/goals.ts';
import {
  LUCKY_BAG_EVT, LUCKY_BEAST_EVT, LUCKY_BEAST_GIFT_EVT, LUCKY_BEAST_GOODS_BOUGHT_EVT, LUCKY_BEAST_GROWN_EVT, LUCKY_BEAST_SHOP_EVT,
  LUCKY_BEAST_TREASURE_TAKEN_EVT,
} from './PropitiousActivityConst.ts';

const getModel = () => g.PropitiousActivityCtrl.getCurlModel();

/** How it stands: its page is still to be seen when it's over. */
const [running, ended] = [1, 2];
export const bagStatus = { open: 1, taken: 2 };

export const isOver = (): boolean => getModel().scmd19060Data?.activity_status === ended;

/** Whether a treasure can be taken: only who has given something gets any. */
export function hasTreasure(): boolean {
  const { join_flag, buy_list = [] } = getModel().scmd19060Data ?? {};
  return join_flag === 1 && buy_list.some(({ treasure_status }) => treasure_status === goalStatus.due);
}

// ---- the server

export function hearBeast(): void {
  const ctrl = g.PropitiousActivityCtrl;
  const tell = (granted: { res: number; msg: string }, act: () => void) => {
    if (ctrl.isGranted(granted)) act();
  };
  ctrl.aNetLit(19060, beastCame);
  ctrl.aNetLit(19061, growth => change(growth, () => ctrl.sendEvent(LUCKY_BEAST_GROWN_EVT)));
  ctrl.aNetLit(19062, gift => {
    const { res, devote_silver_num, devote_copper_num } = gift;
    if (ctrl.isGranted(gift)) change({ devote_silver_num, devote_copper_num });
    if (!res || getModel().scmd19060Data) ctrl.sendEvent(LUCKY_BEAST_GIFT_EVT, gift);
  });
  ctrl.aNetLit(19063, bagCame);
  ctrl.aNetLit(19064, answer => tell(answer, () => {
    const { gift_next_time, gift_end_time } = answer;
    ctrl.closePropitiousActivityLuckyBagUi();
    if (getModel().scmd19063Data) bagCame({ gift_next_time, gift_end_time, gift_status: bagStatus.taken });
  }));
  ctrl.aNetLit(19065, answer => tell(answer, () => {
    const { join_flag, buy_list = [] } = getModel().scmd19060Data ?? {};
    const taken = buy_list.map(one => one.lev === answer.lev && join_flag ? { ...one, treasure_status: goalStatus.taken } : one);
    change({ buy_list: taken }, () => ctrl.sendEvent(LUCKY_BEAST_TREASURE_TAKEN_EVT, answer.lev));
  }));
  ctrl.aNetLit(19066, shop => {
    getModel().scmd19066Data = shop;
    ctrl.sendEvent(LUCKY_BEAST_SHOP_EVT);
  });
  ctrl.aNetLit(19067, answer => tell(answer, () => sold(answer)));
}

function beastCame(beast: Answer<19060>) {
  getModel().scmd19060Data = beast;
  showMark();
  if ([running, ended].includes(beast.activity_status)) g.PropitiousActivityCtrl.sendEvent(LUCKY_BEAST_EVT);
}

/** What came later of a beast that is known. */
function change(news: Partial<Answer<19060>>, then?: () => void) {
  const model = getModel();
  if (!model.scmd19060Data) return;
  model.scmd19060Data = { ...model.scmd19060Data, ...news };
  showMark();
  then?.();
}

function bagCame(bag: Answer<19063>) {
  getModel().scmd19063Data = bag;
  const { gift_end_time: end, gift_status } = bag;
  const button = EActivityId.propitiousMoney;
  if (end > 0 && gift_status !== bagStatus.taken) {
    g.CityCtrl.addAcivityBtn(button);
    g.CityCtrl.setAcivityBtnTime(button, end);
    g.CityCtrl.setAcivityBtnRed(button, gift_status === bagStatus.open);
  } else {
    g.CityCtrl.delAcivityBtn(button);
  }
  showMark();
  g.PropitiousActivityCtrl.sendEvent(LUCKY_BAG_EVT);
}

/** Its page is in the festivals' hall: there it's lit while a bag is open or a treasure waits. */
function showMark() {
  const { scmd19060Data: beast, scmd19063Data: bag } = getModel();
  if (!beast) return;
  const isShown = [running, ended].includes(beast.activity_status);
  g.MidAutumnActivityCtrl.getCurlModel().setActivity(beast.activity_id, isShown, isShown && (bag?.gift_status === bagStatus.open || hasTreasure()));
}

function sold({ shop_id, num: buy_num }: Answer<19067>) {
  const model = getModel();
  if (!model.scmd19066Data) return;
  const others = model.scmd19066Data.shop_list.filter(one => one.shop_id !== shop_id);
  model.scmd19066Data = { ...model.scmd19066Data, shop_list: [...others, { shop_id, buy_num }] };
  g.PropitiousActivityCtrl.sendEvent(LUCKY_BEAST_GOODS_BOUGHT_EVT, shop_id);
}

export function send19060(): void {
  g.PropitiousActivityCtrl.snMsg(19060);
}

/** Gives coins: 3 copper, 2 silver, 1 gold. */
export function send19062(type: number, num: number): void {
  g.PropitiousActivityCtrl.snMsg(19062, { type, num });
}

export function send19063(): void {
  g.PropitiousActivityCtrl.snMsg(19063);
}

/** Takes the bag. */
export function send19064(): void {
  g.PropitiousActivityCtrl.snMsg(19064);
}

/** Takes the treasure of a level. */
export function send19065(lev: number): void {
  g.PropitiousActivityCtrl.snMsg(19065, { lev });
}

export function send19066(activity_id: number): void {
  g.PropitiousActivityCtrl.snMsg(19066, { activity_id });
}

export function send19067(shop_id: number, num: number): void {
  g.PropitiousActivityCtrl.snMsg(19067, { shop_id, num });
}
