/** Operations of the hall's controller: the theme whose gifts are sold, one for each of its days. */
import { activityStatus } from '../../../core/global/ComCt.ts';
import { g } from '../../../core/g.ts';
import { EActivityId } from '../../../core/lists/NCityConst.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { activityIds, THEME_GIFTS_EVT } from './DesenoActivityConst.ts';

/** Themes are numbered from this one on, and so are their buttons in the city. */
const firstTheme = 1_899_101;
const buttons = [
  EActivityId.themeGift_1, EActivityId.themeGift_2, EActivityId.themeGift_3, EActivityId.themeGift_4, EActivityId.themeGift_5, EActivityId.themeGift_6,
];

export function send19362(activity_id: number): void {
  g.DesenoActivityCtrl.snMsg(19362, { activity_id });
}

/** The server may begin to offer them with a level. */
export function askThemeAtLevel(): void {
  const { themeGifts } = activityIds;
  const isOpen = g.DesenoActivityCtrl.getCurlModel().getActivityStatus(themeGifts) === activityStatus.open;
  if (isOpen && g.RoleCtrl.getRoleLv() === g.FunOpenCtrl.getFunOpenLev(FunOpenType.THEME_GIFT)) send19362(themeGifts);
}

export function rv19362(record: Answer<19362>): void {
  if (!record.res) return g.GlobalCtrl.showErrorMsg(record.msg);
  g.DesenoActivityCtrl.themeGiftDic.set(record.activity_id, record);
  updateThemeIcon();
  g.DesenoActivityCtrl.sendEvent(THEME_GIFTS_EVT);
}

/** The city has the button of the theme that runs, and of no other. */
export function updateThemeIcon(): void {
  const { themeGiftDic, lastThmeId: last } = g.DesenoActivityCtrl;
  const { unique_id = 0, end_time = 0 } = themeGiftDic.get(activityIds.themeGifts) ?? {};
  const isOpen = g.DesenoActivityCtrl.getCurlModel().getActivityStatus(activityIds.themeGifts) === activityStatus.open && end_time > g.NetMgr.getTime();
  const button = isOpen ? buttons[unique_id - firstTheme] ?? EActivityId.themeGift_1 : 0;
  if (last && last !== button) g.CityCtrl.delAcivityBtn(last);
  g.DesenoActivityCtrl.lastThmeId = button;
  if (!button) return;
  g.CityCtrl.addAcivityBtn(button);
  g.CityCtrl.setAcivityBtnTime(button, end_time);
}

/** The theme that runs; 0 without one. */
export function getThemeGiftUnique_id(activity: number): number {
  return g.DesenoActivityCtrl.themeGiftDic.get(activity)?.unique_id ?? 0;
}

export function isBuyThemeGiftById(activity: number, gift: number): boolean {
  return !!g.DesenoActivityCtrl.themeGiftDic.get(activity)?.buy_list.some(({ id }) => id === gift);
}

/** When all themes have been they return: so many days later than their table says. */
export function getThemeDelay(theme: number): number {
  const days = g.RechargeCtrl.getCurlModel().getThemeGiftDayListById(theme);
  const begin = g.NetMgr.getTheServerDay(g.DesenoActivityCtrl.themeGiftDic.get(activityIds.themeGifts)?.start_time ?? 0);
  return begin > days.at(-1)! ? begin - days[0] : 0;
}

/** The day of a theme, from 1; its last one once all have come, 0 where it has none. Their numbers count from the server's first day. */
export function getCurDayByActivityId(theme: number): number {
  const days = g.RechargeCtrl.getCurlModel().getThemeGiftDayListById(theme);
  const today = g.NetMgr.getTheServerDay() - getThemeDelay(theme);
  return (days.at(-1) ?? 0) > today ? today % days.length : days.length;
}
