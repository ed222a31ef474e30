/** Operations of the hall's controller: which of its tabs are open. */
import { activityStatus } from '../../../core/global/ComCt.ts';
import { g } from '../../../core/g.ts';
import { ADVANCE_GIFT_TYPE } from '../../../core/lists/WelfareConst.ts';
import { activityIds, tabType } from './DesenoActivityConst.ts';

const isOldEnough = (level: number | undefined) => level !== undefined && g.RoleCtrl.getRoleLv() >= level;
const getModel = () => g.DesenoActivityCtrl.getCurlModel();
const isRunning = (activity: number) => getModel().getActivityStatus(activity) === activityStatus.open;

/** By their tabs. Each page brings its own. */
const conditions: Record<number, (() => boolean) | undefined> = {
  [tabType.newActLimit]: () => g.RechargeCtrl.getXfzgIsOpen(),
  [tabType.upLevelGift]: () => isRunning(activityIds.levelGifts),
  [tabType.taxes]: () => isRunning(activityIds.taxes),
  [tabType.zzlc]: () => getModel().scmd19329Data?.status === 1,
  [tabType.giftBagSnapUp]: () => getModel().checkActIsOpen(activityIds.snapUp),
  [tabType.weekendActivity]: () => !!getModel().scmd31501Data?.status,
  [tabType.cycleExchange]: () => getModel().checkActIsOpen(activityIds.newServer),
  [tabType.jjth]() {
    const { m_curModel: welfare } = g.WelfareCtrl;
    return !!welfare.scmd30108Data && !!welfare.getGiftListByType(ADVANCE_GIFT_TYPE, welfare.scmd30108Data.advance_cycle)?.length;
  },
  [tabType.tgys]: () => isOldEnough(getModel().restrictions.setting(1)) && [1, 2].includes(getModel().scmd19305Data?.status ?? 0),
  [tabType.charger]: () => isOldEnough(getModel().swords.setting('horse_draw_role_lev')) && !!getModel().scmd30611Data,
  [tabType.pjSetis]: () => isOldEnough(getModel().wishes.setting('point_hero_role_lev')) && !!getModel().scmd30607Data
    && g.NetMgr.getTheServerDay() >= (getModel().wishes.setting('point_hero_server_open_day') ?? Infinity),
};

export function checkDesenoActivityOpen(tab: number): boolean {
  return !!conditions[tab]?.();
}
