import { g } from '../../../../core/g.ts';
import { TOP_BAR_CURRENCIES_EVT } from '../../../../core/lists/MainConst.ts';
import { NEW_SERVER_GIFTS_OPEN_EVT, tabType } from '../../../../core/lists/RechargeConst.ts';
import { FunOpenType } from '../../../../core/role/FunOpenConst.ts';
import { type TabVo, TabViewBase } from '../../../../core/view/TabViewBase.ts';
import { BASE_ID_GOLD, defaultMoneyTypeArr, YUAN_JING_BASE_ID } from '../../../../ui/item/PropsConst.ts';
import { RedType } from '../../../../ui/red/RedType.ts';
import { GodVipUi } from './GodVipUi.ts';
import { RechargeDayGiftUi } from './RechargeDayGiftUi.ts';
import { RechargeMoneyUi } from './RechargeMoneyUi.ts';
import { RechargePrivilegeShopUi } from './RechargePrivilegeShopUi.ts';
import { TabButton2 } from './TabButton2.ts';
import { YuanJingShopUi } from './YuanJingShopUi.ts';

const { charge, dayGift, godVip, privilegeShop, yuanJing } = tabType;

/** From the right. */
const tabs = (): TabVo[] => [
  { idx: charge, label: '仙玉充值', resName: 'chongzhi_tab_xycz', clz: RechargeMoneyUi },
  { idx: yuanJing, label: '仙元充值', resName: 'yuanjingchongzhi_tab_yjcz', clz: YuanJingShopUi, funOpenType: FunOpenType.XIAN_YUAN_RECHARGE },
  { idx: godVip, label: '仙师阶级', resName: 'gushenxingji_tab_gsxj', clz: GodVipUi },
  { idx: dayGift, label: '每日礼包', resName: 'meirilibao_tab_mrlb', clz: RechargeDayGiftUi },
  { idx: privilegeShop, label: '岚枢特权', resName: 'tequanstore_tab_tqsc', clz: RechargePrivilegeShopUi },
];

/** The badges of its tabs. */
const reds = {
  [dayGift]: RedType.RechargeHall_DailyGift, [privilegeShop]: RedType.RechargeHall_Privilege, [godVip]: RedType.RechargeHall_GodVip,
};

/** All that is sold for money in one place. */
export class RechargeHallUi extends TabViewBase {
  /** The limited gifts of a new server are sold. */
  bOpenZG = false;

  constructor() {
    super();
    this.isMainUp = true;
    this.vCtrl = g.RechargeCtrl;
    this.showMask();
  }

  override getTabIconUrl(): string {
    return 'commonBg/sys_bg_ejtc3.png';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // Editions that are being reviewed sell nothing else.
    this.initTabList(tabs().filter(({ idx }) => idx === charge || !g.GameConfig.isShieldCharge)
      .map(tab => ({ ...tab, btnClz: TabButton2 })));
    for (const [idx, red] of Object.entries(reds)) this.bindTabRedType(Number(idx), red);
    this.aDEvtLit(NEW_SERVER_GIFTS_OPEN_EVT, event => {
      this.bOpenZG = event.getData();
      this.refreshTabList();
    }, this);
  }

  /** It was asked for, perhaps for another tab. */
  override updateUpAndDown(): void {
    super.updateUpAndDown();
    this.setSelectIdx(this.getTabIsOpen(this.exData) ? this.exData : this.getFirstOpenIdx());
  }

  override onTabChanged(): void {
    const [left, right] = this.getSelectIdx() === yuanJing ? [YUAN_JING_BASE_ID, BASE_ID_GOLD] : defaultMoneyTypeArr;
    g.MainCtrl.sendEvent(TOP_BAR_CURRENCIES_EVT, left, right);
  }

  override onDestroy(): void {
    super.onDestroy();
    g.MainCtrl.sendEvent(TOP_BAR_CURRENCIES_EVT, ...defaultMoneyTypeArr);
  }
}
