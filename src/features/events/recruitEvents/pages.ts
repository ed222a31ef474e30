/** The pages of the hall where heroes are recruited, from the right. */
import { g } from '../../../core/g.ts';
import { activityIds, EEnterType } from '../activityHall/DesenoActivityConst.ts';
import type { ActivityTab } from '../halls/openHall.ts';
import { tabType } from './SwingGiftConst.ts';

const tab = (idx: number, activity: number, label: string, resName: string, page: string, files?: string[]): ActivityTab =>
  ({ idx, label, resName, page, files, clzCtorParam: activity, checkOpenFun: () => g.DesenoActivityCtrl.getCurlModel().checkActIsOpen(activity) });

/** Another hall may have these. */
const ifHere = (one: ActivityTab): ActivityTab =>
  ({ ...one, checkOpenFun: () => g.DesenoActivityCtrl.getCurlModel().getActDat(one.clzCtorParam)?.entrance === EEnterType.swing });

/** These are for who has artifacts. */
const lateOn = (one: ActivityTab): ActivityTab => ({ ...one, checkOpenFun: () => g.RoleCtrl.getRoleLv() >= 80 && one.checkOpenFun!() });

const artifacts = ['godAnimal.json'];

export const feastPages: readonly ActivityTab[] = [
  tab(tabType.feast, activityIds.feast, '群贤宴', 'qxy_tab_qxy', 'SwingGiftHeroRecruitUi'),
  tab(tabType.treasureDig, activityIds.treasureDig, '仙道古藏', 'sdgz_tab', 'SdgcActUi'),
  tab(tabType.numberDraw, activityIds.numberDraw, '天降鸿运', 'tjhy_tab', 'TjhyActUi'),
  tab(tabType.exchange, activityIds.exchange, '穹衡碎片', 'tnsp_tab', 'CycleExchangeUi'),
  tab(tabType.market, activityIds.feastMarket, '限时商市', 'xssd_tab', 'MidAutumnActivityPage5'),
  tab(tabType.packs, activityIds.feastPacks, '限时好礼', 'xshl_tab', 'MidAutumnActivityPage2'),
  tab(tabType.spending, activityIds.spending, '散玉有礼', 'ljxf_tab', 'LjxfActUi'),
  lateOn(tab(tabType.artifacts, activityIds.artifacts, '神器宝阁', 'sqbg_tab_sqbg', 'GodAnimalLottoShootUpUi', artifacts)),
  tab(tabType.heroStars, activityIds.heroStars, '升星贺礼', 'sxhl_tab', 'MidAutumnActivityPage6'),
  tab(tabType.treasures, activityIds.feastTreasures, '东汉秘宝', 'dhmb_tab', 'MidAutumnActivityPage3'),
  // These come where the server says so.
  tab(tabType.tasks, activityIds.feastTasks, '远见卓识', 'festival_tasks', 'MidAutumnActivityPage1', ['festival.json']),
  lateOn(tab(tabType.artifactPacks, activityIds.feastArtifactPacks, '神器特惠', 'sqth_tab', 'SwingGiftLimitTimeGiftUi')),
  lateOn(tab(tabType.otherArtifactPacks, activityIds.moreArtifactPacks, '神器特惠', 'sqth_tab', 'SwingGiftLimitTimeGiftUi')),
  tab(tabType.skins, activityIds.feastSkins, '时装礼包', 'szlb_tab', 'SwingGiftFashionGiftUi'),
  tab(tabType.morePacks, activityIds.morePacks, '限时好礼', 'xshl_tab', 'MidAutumnActivityPage2'),
  tab(tabType.otherPacks, activityIds.otherPacks, '限时好礼', 'xshl_tab', 'MidAutumnActivityPage2'),
  tab(tabType.otherMarket, activityIds.otherMarket, '限时商市', 'xssd_tab', 'MidAutumnActivityPage5'),
  tab(tabType.rarities, activityIds.feastRarities, '珍奇宝阁', 'zqbg_tab', 'SwingGiftLimitTimeMarketUi'),
  tab(tabType.payments, activityIds.feastPayments, '累充有礼', 'ljcz_tab', 'SwingGiftAmassChargeDaysUi'),
  ifHere(tab(tabType.signIn, activityIds.beastSignIn, '签到好礼', 'festival_signIn', 'MidAutumnActivityPage7', ['festival.json'])),
  ifHere(tab(tabType.beastTasks, activityIds.beastTasks, '远见卓识', 'festival_tasks', 'MidAutumnActivityPage1', ['festival.json'])),
  ifHere(tab(tabType.beastFeast, activityIds.beastFeast, '群贤宴', 'qxy_tab_qxy', 'SwingGiftHeroRecruitUi')),
  ifHere(tab(tabType.beastTreasures, activityIds.beastTreasures, '东汉秘宝', 'dhmb_tab', 'MidAutumnActivityPage3')),
  ifHere(tab(tabType.beastArtifacts, activityIds.beastArtifacts, '神器宝阁', 'sqbg_tab_sqbg', 'GodAnimalLottoShootUpUi', artifacts)),
  ifHere(tab(tabType.archery, activityIds.archery, '箭无虚发', 'festival_archery', 'SwingGiftArrowUi', ['festival.json', 'archery.json'])),
  ifHere(tab(tabType.boss, activityIds.boss, '魏将来袭', 'festival_boss', 'HyBossUi', ['festival.json', 'actboss.json'])),
];
