import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import { g, isThere } from '../../../core/g.ts';
import { SHARING_REWARDED_EVT, SIGN_IN_PAGE_READY_EVT, tabType } from '../../../core/lists/WelfareConst.ts';
import { type TabVo, TabViewBase } from '../../../core/view/TabViewBase.ts';
import type { GuideStep } from '../../home/guide/GuideCtrl.ts';
import { RedType } from '../../../ui/red/RedType.ts';
import { AmassChargeDaysUi } from './AmassChargeDaysUi.ts';
import { GiftZhiGouMain } from './GiftZhiGouMain.ts';
import { GrowUpFundUi } from './GrowUpFundUi.ts';
import { MonthCardUi } from './MonthCardUi.ts';
import type { SignInListItemUi } from './signIn/SignInListItemUi.ts';
import { SignInNewUi } from './signIn/SignInNewUi.ts';

const { signIn, monthCard, growUpFund, xianGouGift, jiTianHaoLi, shareGift } = tabType;

/** From the right. */
const tabs: TabVo[] = [
  { idx: signIn, label: '每日签到', resName: 'mrqd_tab_mrqd', clz: SignInNewUi },
  { idx: monthCard, label: '超值月卡', resName: 'yk_tab_czyk', clz: MonthCardUi },
  { idx: growUpFund, label: '成长基金', resName: 'jj_tab_czjj', clz: GrowUpFundUi },
  { idx: xianGouGift, label: '限购礼包', resName: 'xglb_tab_xglb', clz: GiftZhiGouMain },
  { idx: jiTianHaoLi, label: '积天豪礼', resName: 'jthl_tab', clz: AmassChargeDaysUi },
];

/** The badges of the tabs. */
const reds = {
  [signIn]: RedType.WelfareHall_SignIn, [monthCard]: RedType.WelfareHall_MonthCard, [growUpFund]: RedType.WelfareHall_GrowUpFund,
  [xianGouGift]: RedType.WelfareHall_XianGouGift, [jiTianHaoLi]: RedType.WelfareHall_JiTianGift,
};

/** What the guide points at: the first day. */
const firstDay = 'SignInUi_itemGroup_item1';

/** The gifts of every day: for signing in, for month cards, for growing, and packs that can be had so often. */
export class WelfareHallUi extends TabViewBase {
  /** Sharing the game is rewarded. */
  bOpenZG = false;

  constructor() {
    super();
    this.isMainUp = true;
    this.vCtrl = g.WelfareCtrl;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.initTabList(tabs.map(tab => ({ ...tab, checkOpenFun: () => this.isTabOpen(tab.idx) })));
    const wanted = g.WelfareCtrl.m_curModel.m_cur_index;
    this.setSelectIdx(this.getTabIsOpen(wanted) ? wanted : this.getFirstOpenIdx());
    for (const [idx, red] of Object.entries(reds)) this.bindTabRedType(Number(idx), red);
    this.aDEvtLit(SHARING_REWARDED_EVT, event => this.showSharing(event.getData()), this);
    this.aDEvtLit(SIGN_IN_PAGE_READY_EVT, () => this.guideData1 && this.guideProgress(this.guideData1), this);
  }

  /** Editions that are being reviewed sell nothing. */
  private isTabOpen(idx: number): boolean {
    if (idx === signIn) return true;
    if (idx === shareGift) return this.bOpenZG;
    // The events, whose page it is, come last.
    if (idx === jiTianHaoLi && !isThere('DesenoActivityCtrl')) return false;
    return !g.GameConfig.isShieldCharge && (idx !== growUpFund || !g.WelfareCtrl.m_curModel.getHaveGetAllFund());
  }

  private showSharing(isRewarded: boolean) {
    this.bOpenZG = isRewarded;
    this.refreshTabList();
    if (!isRewarded && this.getSelectIdx() === shareGift) this.setSelectIdx(this.getFirstOpenIdx());
  }

  /** Points at the first day of the calendar; until that is there, the step waits. */
  override guideProgress(step: GuideStep): DisplayObject | undefined {
    if (step.targetPath !== firstDay) return undefined;
    this.validateNow();
    const page = this.getViewByIdx(signIn) as SignInNewUi | undefined;
    const row = page?.getShopList.getRow(0) as SignInListItemUi | undefined;
    this.guideData1 = row ? undefined : step;
    return row && this.pointAt(row.item1, step);
  }
}
