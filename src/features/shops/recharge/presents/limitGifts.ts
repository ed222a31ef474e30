/** Operations of the presents' controller: gifts beside the draws of magic weapons and spirit animals. */
import { g } from '../../../../core/g.ts';
import { EVT_LIMIT_GIFT_UPDATE, LimitGiftType } from '../../../../core/lists/WelfareConst.ts';
import type { Notice } from '../../../../core/mvc/event.ts';
import { FUNCTION_LEVEL_REACHED_EVT, FunOpenType } from '../../../../core/role/FunOpenConst.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { Answer } from '../../../../net/schema/index.ts';

/** What opens each kind. */
const functions: Record<number, number> = {
  [LimitGiftType.type_1]: FunOpenType.FA_BAO_RECRUIT, [LimitGiftType.type_2]: FunOpenType.SPIRIT_ANIMAL_RECRUIT,
};

const isOpen = (type: number) => g.FunOpenCtrl.check(functions[type], false);
const ask = (type: number) => g.WelfareCtrl.snMsg(30120, { type });

/** Asks what was bought of the kinds that are open. */
export function askLimitGifts(): void {
  for (const type of Object.keys(functions).map(Number)) if (isOpen(type)) ask(type);
}

/** A function has opened. */
export function limitGiftsOpened(event: Notice<typeof FUNCTION_LEVEL_REACHED_EVT>): void {
  const type = Object.keys(functions).find(one => functions[Number(one)] === event.getData());
  if (type) ask(Number(type));
}

export function openLimitGift(type: number): void {
  ask(type);
  g.ViewMgr.showView(ViewConst.recruitFaBaoGiftUi, ['recruit.json'], type);
}

/** Takes a free gift, or one that gold pays for. */
export function send30121(gift_id: number): void {
  g.WelfareCtrl.snMsg(30121, { gift_id });
}

export function rv30120({ res, msg, type, buy_list }: Answer<30120>): void {
  if (!res) return g.GlobalCtrl.showErrorMsg(msg);
  for (const one of buy_list) g.WelfareCtrl.limitGiftBuyIdDic.set(one.gift_id, one);
  g.WelfareCtrl.sendEvent(EVT_LIMIT_GIFT_UPDATE, type);
}

export function rv30121({ res, msg, gift_id, buy_times }: Answer<30121>): void {
  if (!res) return g.GlobalCtrl.showErrorMsg(msg);
  g.WelfareCtrl.limitGiftBuyIdDic.set(gift_id, { gift_id, buy_times });
  g.WelfareCtrl.sendEvent(EVT_LIMIT_GIFT_UPDATE);
}

/** How often a gift was bought; none if it never was. */
export function getLimitGiftBuyNetVo(id: number): { gift_id: number; buy_times: number } | undefined {
  return g.WelfareCtrl.limitGiftBuyIdDic.get(id);
}

/** Whether the free gift of a kind waits. */
export function isHasRedLimitGift(type: number): boolean {
  if (!isOpen(type)) return false;
  const free = g.WelfareCtrl.getCurlModel().getLimitGiftByType(type)?.find(({ price, gold }) => !price && !gold);
  return !!free && free.purchase_times > (getLimitGiftBuyNetVo(free.gift_id)?.buy_times ?? 0);
}
