/** Operations of the presents' controller: gifts for staying online and for coming back. */
import { g } from '../../../../core/g.ts';
import { forTimeOnline, LOGIN_GIFTS_CHANGED_EVT } from '../../../../core/lists/WelfareConst.ts';
import { NEW_DAY_EVT } from '../../../../core/lists/GlobalConst.ts';
import { CAMPAIGN_OTHER_BADGES_EVT } from '../../../battles/campaign/HangupConst.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { RedType } from '../../../../ui/red/RedType.ts';

export function send30122(): void {
  g.WelfareCtrl.snMsg(30122);
}

export function rv30122(state: Answer<30122>): void {
  g.WelfareCtrl.login10Data = state;
  tellLoginGifts();
}

/** Takes those that are due. */
export function send30123(id_list: { id: number }[]): void {
  g.WelfareCtrl.snMsg(30123, { id_list });
}

export function rv30123({ res, msg, id_list }: Answer<30123>): void {
  if (res !== 1) return g.GlobalCtrl.showErrorMsg(msg);
  g.WelfareCtrl.login10Data?.id_list.push(...id_list);
  tellLoginGifts();
}

function tellLoginGifts() {
  const { login10Data, m_curModel } = g.WelfareCtrl;
  if (!login10Data) return;
  const rows = m_curModel.getWelfareLoginArr();
  g.WelfareCtrl.isLogin10AllGet = login10Data.id_list.length >= rows.length;
  g.WelfareCtrl.crtLogin10NoGetCof = rows.find(row => !getLogin10IsGet(row.id));
  g.WelfareCtrl.sendEvent(LOGIN_GIFTS_CHANGED_EVT);
}

/** Whether a gift is taken. */
export function getLogin10IsGet(id: number): boolean {
  return !!g.WelfareCtrl.login10Data?.id_list.some(one => one.id === id);
}

/** Whether it is due. */
export function getLogin10IsCanGet(id: number): boolean {
  const { login10Data: state, m_curModel } = g.WelfareCtrl;
  const row = m_curModel.getWelfareLoginCofVo(id);
  if (!state || !row || getLogin10IsGet(id)) return false;
  return row.time <= (row.type === forTimeOnline ? g.NetMgr.getTime() - state.login_time + state.online_time : state.login_day);
}

/** When the next gift is due, by the server's clock, if that hangs on the time online; else 0. */
export function nextLoginGiftTime(): number {
  const { crtLogin10NoGetCof: gift, login10Data: state } = g.WelfareCtrl;
  return gift?.type === forTimeOnline && state ? state.login_time - state.online_time + gift.time : 0;
}

/** What is said of the next gift once its time isn't counted down. */
export function nextLoginGiftState(): string {
  const gift = g.WelfareCtrl.crtLogin10NoGetCof;
  if (!gift) return '';
  return getLogin10IsCanGet(gift.id) ? '可领取' : gift.type === forTimeOnline ? '' : '次日0点可领';
}

/** The badges of these gifts, and those above them up to the campaign's tab. */
export function registerLoginReds(): void {
  g.RedMgr.register(RedType.MainTab_MD, { childs: [
    RedType.HangupUi_zzhlCon_red, RedType.HangupUi_other_red, RedType.HangupUi_gainHg_red, RedType.HangupUi_bossAward_red,
  ] });
  g.RedMgr.register(RedType.HangupUi_zzhlCon_red, { childs: [RedType.HangupUiRed, RedType.HangupHaoLiUIRed, RedType.XianYuanHaoLiUIRed] });
  const events = [
    { name: LOGIN_GIFTS_CHANGED_EVT, target: g.WelfareCtrl.m_curModel }, { name: NEW_DAY_EVT, target: g.DailyDungeonCtrl.m_curModel },
  ];
  const gifts = g.WelfareCtrl.m_curModel.getWelfareLoginArr();
  for (const { id } of gifts) g.RedMgr.register(RedType.HangupUiRed + id, { redFunc: () => getLogin10IsCanGet(id), events });
  g.RedMgr.register(RedType.HangupUiRed, { childs: gifts.map(({ id }) => RedType.HangupUiRed + id) });
  g.RedMgr.register(RedType.HangupUi_other_red, {
    redFunc: () => g.HangupCtrl.checkHgRed(), events: [{ name: CAMPAIGN_OTHER_BADGES_EVT, target: g.HangupCtrl.m_curModel }],
  });
}
