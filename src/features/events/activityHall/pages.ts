/** The pages of both halls, from the right. */
import type { HallTab } from '../halls/openHall.ts';
import { activityIds, tabType } from './DesenoActivityConst.ts';
import { checkDesenoActivityOpen } from './tabs.ts';

const tab = (idx: number, label: string, resName: string, page: string): HallTab =>
  ({ idx, label, resName, page, checkOpenFun: () => checkDesenoActivityOpen(idx) });

export const limitedPages: readonly HallTab[] = [
  tab(tabType.tgys, '禁制招募', 'jjzm_tab', 'TgysActUi'),
  tab(tabType.charger, '飞剑招募', 'fjzm_tab_fjzm', 'ChargerUi'),
  tab(tabType.weekendActivity, '每周福利', 'mzfl_tab', 'WeekendActivityUi'),
  tab(tabType.giftBagSnapUp, '礼包抢购', 'lbqg_tab', 'GiftBagSnapUpUi'),
  tab(tabType.jjth, '进阶礼包', 'jjlb_tab_jjlb', 'AdvDisCountUi'),
  tab(tabType.pjSetis, '点将台', 'djt_tab', 'PjSetsUi'),
];

export const newServerPages: readonly HallTab[] = [
  tab(tabType.newActLimit, '新服限购', 'xfxg_tab_xfxg', 'RcgXFZG'),
  tab(tabType.zzlc, '征战累充', 'zzlc_tab', 'ZzlcActUi'),
  tab(tabType.taxes, '灵石豪礼', 'lshl_tab', 'TaxesActivityUi'),
  tab(tabType.upLevelGift, '升级豪礼', 'sjhl_tab', 'UplevelGiftUi'),
  { ...tab(tabType.cycleExchange, '穹衡碎片', 'tnsp_tab', 'CycleExchangeUi'), clzCtorParam: activityIds.newServer },
];
