/**
 * The pages of the lucky beast's hall, from the right. Each shows while its activity runs in this hall; it is named by its class, which
 * may come with another room, and is given its activity.
 */
import { g } from '../../../core/g.ts';
import { activityIds, EEnterType } from '../activityHall/DesenoActivityConst.ts';
import type { ActivityTab } from '../halls/openHall.ts';
import { tabType } from './PropitiousActivityConst.ts';

const tab = (idx: number, activity: number, label: string, resName: string, page: string, lev = 1): ActivityTab => ({
  idx, label, resName, page, clzCtorParam: activity, checkOpenFun() {
    const model = g.DesenoActivityCtrl.getCurlModel();
    return g.RoleCtrl.getRoleLv() >= lev && model.checkActIsOpen(activity) && model.getActDat(activity)?.entrance === EEnterType.propi;
  },
});

export const beastPages: readonly ActivityTab[] = [
  // These three come here only where the server says so.
  tab(tabType.pawnshop, activityIds.pawnshop, '洛阳典当', 'festival_pawnshop', 'YbShop'),
  tab(tabType.numbers, activityIds.numberDraw, '天机号签', 'tjhy_tab', 'TjhyActUi'),
  tab(tabType.dig, activityIds.treasureDig, '掘地寻宝', 'sdgz_tab', 'SdgcActUi'),
  tab(tabType.rechargeDays, activityIds.rechargeDays, '连充馈赠', 'festival_rechargeDays', 'MidAutumnActivityPage4'),
  tab(tabType.signIn, activityIds.beastSignIn, '签到好礼', 'festival_signIn', 'MidAutumnActivityPage7'),
  tab(tabType.market, activityIds.beastMarket, '限时商市', 'xssd_tab', 'MidAutumnActivityPage5'),
  tab(tabType.skins, activityIds.skins, '时装礼包', 'szlb_tab', 'SwingGiftFashionGiftUi'),
  tab(tabType.artifactPacks, activityIds.beastArtifactPacks, '神器特惠', 'sqth_tab', 'SwingGiftLimitTimeGiftUi', 80),
  tab(tabType.packs, activityIds.beastPacks, '限时好礼', 'xshl_tab', 'MidAutumnActivityPage2'),
  tab(tabType.artifacts, activityIds.beastArtifacts, '神器宝阁', 'sqbg_tab_sqbg', 'GodAnimalLottoShootUpUi', 80),
  tab(tabType.treasures, activityIds.beastTreasures, '东汉秘宝', 'dhmb_tab', 'MidAutumnActivityPage3'),
  tab(tabType.feast, activityIds.beastFeast, '群贤宴', 'qxy_tab_qxy', 'SwingGiftHeroRecruitUi'),
  tab(tabType.tasks, activityIds.beastTasks, '远见卓识', 'festival_tasks', 'MidAutumnActivityPage1'),
];
