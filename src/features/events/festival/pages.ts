/**
 * The pages of the festivals' hall, from the right. Each shows while its activity runs; it is named by its class, which may come with
 * another room, and is given its activity.
 */
import { g } from '../../../core/g.ts';
import { activityIds } from '../activityHall/DesenoActivityConst.ts';
import type { ActivityTab } from '../halls/openHall.ts';
import { tabType } from './MidAutumnActivityConst.ts';

/**
 * Builds one entry. The same activity id goes to the page's constructor and into the check, so a
 * tab can't open for one activity and show another. The level defaults to 1 and the extra files to
 * none.
 */
const tab = (idx: number, activity: number, label: string, resName: string, page: string, lev = 1, files: string[] = []): ActivityTab => ({
  idx, label, resName, page, files, clzCtorParam: activity,
  // Level and activity are read at each call, so a tab can appear or vanish while the game runs.
  // With a level of 80, a player of level 79 is turned away before the activity is even asked
  // about; from 80 on the activity alone decides.
  checkOpenFun: () => g.RoleCtrl.getRoleLv() >= lev && g.DesenoActivityCtrl.getCurlModel().checkActIsOpen(activity),
});

/**
 * The index comes from tabType, not from the place in this list, so moving a row doesn't change
 * which tab a link opens. The page is a plain string that the compiler doesn't check against a
 * class: renaming a page class means changing it here too. Rows that name files but need no
 * special level still pass 1, because the files come after the level.
 */
export const festivalPages: readonly ActivityTab[] = [
  tab(tabType.pawnshop, activityIds.pawnshop, '洛阳典当', 'festival_pawnshop', 'YbShop'),
  tab(tabType.rechargeDays, activityIds.rechargeDays, '连充馈赠', 'festival_rechargeDays', 'MidAutumnActivityPage4'),
  tab(tabType.payments, activityIds.festivalPayments, '累充有礼', 'ljcz_tab', 'SwingGiftAmassChargeDaysUi'),
  tab(tabType.signIn, activityIds.signIn, '签到好礼', 'festival_signIn', 'MidAutumnActivityPage7'),
  tab(tabType.risingStars, activityIds.risingStars, '升星有礼', 'wjsx_tab', 'SwingGiftRisingStarUi'),
  tab(tabType.archery, activityIds.archery, '箭无虚发', 'festival_archery', 'SwingGiftArrowUi', 1, ['archery.json']),
  tab(tabType.rarities, activityIds.rarities, '珍奇宝阁', 'zqbg_tab', 'SwingGiftLimitTimeMarketUi'),
  tab(tabType.market, activityIds.festivalMarket, '限时商市', 'xssd_tab', 'MidAutumnActivityPage5'),
  tab(tabType.jade, activityIds.jade, '玉石特惠', 'yslb_tab', 'JadeDrawLimitTimeGiftUi', 125),
  tab(tabType.artifactPacks, activityIds.artifactPacks, '神器特惠', 'sqth_tab', 'SwingGiftLimitTimeGiftUi', 80),
  tab(tabType.skins, activityIds.skins, '时装礼包', 'szlb_tab', 'SwingGiftFashionGiftUi'),
  tab(tabType.packs, activityIds.festivalPacks, '限时好礼', 'xshl_tab', 'MidAutumnActivityPage2'),
  tab(tabType.artifacts, activityIds.festivalArtifacts, '神器宝阁', 'sqbg_tab_sqbg', 'GodAnimalLottoShootUpUi', 80, ['godAnimal.json', 'desenoActivity.json']),
  tab(tabType.treasures, activityIds.treasures, '东汉秘宝', 'dhmb_tab', 'MidAutumnActivityPage3'),
  tab(tabType.chosenRecruit, activityIds.chosenRecruit, '新将招募', 'festival_chosenRecruit', 'XjRecruitUi', 1, ['desenoActivity.json']),
  tab(tabType.tasks, activityIds.festivalTasks, '远见卓识', 'festival_tasks', 'MidAutumnActivityPage1'),
  tab(tabType.luckyBeast, activityIds.luckyBeast, '金玉良缘', 'festival_luckyBeast', 'PropitiousActivityPage1', 1, ['propitiousActivity.json']),
  tab(tabType.boss, activityIds.boss, '魏将来袭', 'festival_boss', 'HyBossUi', 1, ['actboss.json']),
];
