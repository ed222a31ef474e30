/** Operations of the events' controller: packs that are sold at a discount for some days. */
import { activityStatus } from '../../../core/global/ComCt.ts';
import { g } from '../../../core/g.ts';
import { EActivityId } from '../../../core/lists/NCityConst.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { ifOpen } from '../halls/EventPage.ts';
import { DISCOUNT_PACKS_EVT, type LimitDtInfoVo } from './SwingGiftConst.ts';

export function hearDiscounts(): void {
  g.SwingGiftCtrl.aNetLit(19074, rv19074);
  g.SwingGiftCtrl.aNetLit(19075, rv19075);
}

export function openLimitDtUi(): void {
  g.SwingGiftCtrl.showView(ViewConst.limitDtUi, ['recharge2.json', 'swingGift/cz_bg_jzsh.png']);
}

export function send19074(): void {
  g.SwingGiftCtrl.snMsg(19074);
}

function rv19074(answer: Answer<19074>): void {
  const { activity_id: id, status, start_time: sTime, end_time: eTime, slogan } = answer;
  const list = answer.list.map(({ charge_id, origin, price, limit, buy_times: times, gift_name: name, items }) => ({
    id: charge_id, origin, price, limit, times, name,
    items: items.map(one => ({ rewVo: { ...one, bind: 0 }, proVo: g.PropsCtrl.getItemDataConfigByBaseId(one.base_id) })),
  }));
  tellOffer({ id, status, sTime, eTime, slogan, list });
}

/** One was bought. */
function rv19075({ res, msg, charge_id, buy_times }: Answer<19075>): void {
  if (res !== 1) return g.GlobalCtrl.showErrorMsg(msg);
  const { jzshInfo: offer } = g.SwingGiftCtrl;
  if (!offer) return send19074();
  const pack = offer.list.find(({ id }) => id === charge_id);
  if (pack) pack.times = buy_times;
  tellOffer(offer);
}

/** The city has its button as long as there is something to buy. */
function tellOffer(offer: LimitDtInfoVo) {
  const isSold = offer.status === activityStatus.open && offer.list.some(({ times, limit }) => times < limit);
  g.SwingGiftCtrl.jzshInfo = isSold ? offer : undefined;
  if (isSold) {
    g.CityCtrl.addAcivityBtn(EActivityId.jingShop);
    g.CityCtrl.setAcivityBtnTime(EActivityId.jingShop, offer.eTime);
  } else {
    g.CityCtrl.delAcivityBtn(EActivityId.jingShop);
  }
  g.SwingGiftCtrl.sendEvent(DISCOUNT_PACKS_EVT, offer);
}

/** Buys a pack, by its place. */
export function rechargeMoney(place: number): void {
  const { jzshInfo: offer } = g.SwingGiftCtrl;
  const pack = offer?.list[place];
  if (pack) ifOpen(offer.id, () => g.RechargeCtrl.rechargeMoney(pack.id));
}
