/** Where the links of notices lead that open a feature, by their ids; the table of notices has their words. */
import { g, tell } from '../../../core/g.ts';
import { openFeature, type Way, way } from '../../../core/view/openFeature.ts';
import { activityWays, openActivity } from '../../items/bag/ways.ts';

const activities = (tab: number) => way('DesenoActivityCtrl', 'openDesenoActivityUi', tab);
const welfare = { monthCards: 1, growthFund: 4 };
const privileges = 2;

/** 6, 18 and 19 lead nowhere. */
const ways: Readonly<Record<number, Way>> = {
  1: way('GuildCtrl', 'openGuildDungeonUi'),
  2: way('WelfareCtrl', 'openWelfareUi', welfare.monthCards),
  3: way('RechargeCtrl', 'sRecharge'),
  4: way('RechargeCtrl', 'showRechargeView', privileges),
  5: way('FundsCtrl', 'openFundsMainView'),
  7: way('GuildCtrl', 'openGuildHelpUi', 1),
  8: way('WelfareCtrl', 'openWelfareUi', welfare.growthFund),
  10: way('RecruitCtrl', 'showRecruitView'),
  11: way('AcvCtrl', 'openAcvAct', 1),
  14: way('GzlCtrl', 'showZlView'),
  15: way('KfLolCtrl', 'openKfLolUi'),
  16: way('SwdCtrl', 'opMain'),
  17: activities(14),
  20: activities(12),
  21: activities(13),
};

/** Activities of which the first that there is counts. */
const events: Readonly<Record<number, Parameters<typeof openActivity>[0]>> = {
  9: activityWays[50],
  12: activityWays[10004],
  22: activityWays[78],
};

/** Recruiting in the hall of events: the way leads there as long as this activity isn't over. */
const [recruiting, recruitEvent] = [13, 2801];

export function follow(id: number): void {
  if (ways[id]) return openFeature(...ways[id]);
  const isThere = id === recruiting ? openRecruitEvent() : !events[id] || openActivity(events[id]);
  if (!isThere) g.ViewMgr.showTips('活动已结束');
}

function openRecruitEvent(): boolean {
  const isOn = !!tell('DesenoActivityCtrl', 'getCurlModel')?.getActDat(recruitEvent)?.status;
  if (isOn) openFeature('SwingGiftCtrl', 'showSwingGiftMainUi', 2);
  return isOn;
}
