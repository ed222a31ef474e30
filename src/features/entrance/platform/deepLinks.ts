/** Addresses that open the app and lead to one of its screens. */
import { g, tell } from '../../../core/g.ts';
import { EActivityId } from '../../../core/lists/NCityConst.ts';

/** What opens, and the button that must show in the city for it. */
interface Target {
  activity?: number;
  /** The tab of the hall of activities that must be open. */
  tab?: number;
  open(): void;
}

const hallTab = { giftBagSnapUp: 4, weekendActivity: 11 };
const hall = (tab: number): Target => ({
  activity: EActivityId.LimitedTimeActivities, tab, open: () => tell('DesenoActivityCtrl', 'openDesenoActivityUi', tab),
});
const gift = (activity: number): Target => ({ activity, open: () => tell('RechargeCtrl', 'openThemeGiftUi', activity) });

/** By the number at the end of the address. */
const targets: Record<string, Target> = {
  1: { activity: EActivityId.dailyUpStar, open: () => tell('DesenoActivityCtrl', 'openDailyUpStar') },
  2: { activity: EActivityId.sevenDayTarget, open: () => tell('SeTgtCtrl', 'openSevenTargetUi') },
  3: { activity: EActivityId.eightDays, open: () => tell('SevenLoginCtrl', 'openSevenLoginUi') },
  4: gift(EActivityId.themeGift_2),
  5: { open: () => tell('GldWrCtrl', 'showMainUi') },
  6: hall(hallTab.giftBagSnapUp),
  7: hall(hallTab.weekendActivity),
  8: { activity: EActivityId.noobActivities, open: () => tell('MxActCtrl', 'openMxActUi') },
  9: { activity: EActivityId.newAct, open: () => tell('DesenoActivityCtrl', 'openNewActivityMainUI') },
  10: gift(EActivityId.themeGift_1),
};

/** Opens what an address leads to, if the player has it. Only addresses of this app's own kind lead anywhere. */
export function openDeepLink(address: string, appid: number): void {
  const prefix = `${g.GameConfig.getDynamicValue('deepLinkBaseURL') ?? ''}/sdk/${appid}`;
  g.StatisticsMgr.reportErrorLog(`IOS深链调试: ${prefix}, ${address}`);
  if (!address.includes(prefix)) return;
  const target = targets[Number(address.slice(address.lastIndexOf('/') + 1))];
  if (!target || target.activity && !g.CityCtrl.isHasShow(target.activity)) return;
  if (!target.tab || tell('DesenoActivityCtrl', 'checkDesenoActivityOpen', target.tab)) target.open();
}
