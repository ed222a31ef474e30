import { ask, g } from '../../../../core/g.ts';
import { TOP_BAR_CURRENCIES_EVT, TOP_BAR_CURRENCIES_RESTORED_EVT } from '../../../../core/lists/MainConst.ts';
import { refreshShopType, SHOP_DRAWN_GOODS_BOUGHT_EVT, SHOP_GOODS_BOUGHT_EVT, tabType } from '../../../../core/lists/ShopConst.ts';
import { FunOpenType } from '../../../../core/role/FunOpenConst.ts';
import { type TabVo, TabViewBase } from '../../../../core/view/TabViewBase.ts';
import { CustomImage } from '../../../../ui/parts/CustomImage.ts';
import { defaultMoneyTypeArr } from '../../../../ui/item/PropsConst.ts';
import { ShopFront } from './ShopFront.ts';
import { ShopRefreshSubUi, ShopRefreshSubUiWithFree } from './ShopRefreshSubUi.ts';
import { ShopSubUi, ShopSubUiWithTab } from './ShopSubUi.ts';

/** A shop whose goods are always the same. */
const fixed = (idx: number, label: string, resName: string, funOpenType: number, checkOpenFun?: () => boolean): TabVo =>
  ({ idx, label, resName, funOpenType, checkOpenFun, clz: ShopSubUi, clzCtorParam: idx });

/** One that draws them. */
const drawn = (idx: number, type: number, label: string, resName: string, funOpenType: number, clz = ShopRefreshSubUi): TabVo =>
  ({ idx, label, resName, funOpenType, clz, clzCtorParam: [idx, type] });

/** From the right. */
const tabs = (): TabVo[] => [
  fixed(tabType.Normal, '道具坊市', 'fs_tab_djfs', FunOpenType.NORMAL_SHOP),
  drawn(tabType.Hero, refreshShopType.Hero, '修士坊市', 'fs_tab_xsfs', FunOpenType.HERO_SHOP),
  fixed(tabType.Arena, '斗仙坊市', 'fs_tab_dxfs', FunOpenType.ARENA_SHOP),
  drawn(tabType.Spirit, refreshShopType.Spirit, '神秘坊市', 'fs_tab_smfs', FunOpenType.SPIRIT_SHOP, ShopRefreshSubUiWithFree),
  drawn(tabType.Treasure, refreshShopType.Treasure, '妖灵坊市', 'fs_tab_ylfs', FunOpenType.TREASURE_SHOP),
  fixed(tabType.Guild, '宗门坊市', 'fs_tab_zmfs', FunOpenType.GUILD_SHOP),
  { ...fixed(tabType.Exchange, '兑换坊市', 'fs_tab_dhfs', FunOpenType.EXCHANGE_SHOP), clz: ShopSubUiWithTab },
  drawn(tabType.Kit, refreshShopType.Kit, '法宝坊市', 'fs_tab_fbfs', FunOpenType.KIT_SHOP, ShopRefreshSubUiWithFree),
  fixed(tabType.xian_jie, '仙界坊市', 'fs_tab_fbfs', FunOpenType.FA_BAO_RECRUIT),
  fixed(tabType.Expedition, '丹气坊市', 'fs_tab_dqfs', FunOpenType.EXPEDITION_SHOP),
  fixed(tabType.hrs, '飞剑坊市', 'fs_tab_fjfs', FunOpenType.HRS_SHOP),
  fixed(tabType.warlords, '乾坤坊市', 'qkfs_tab_qkfs', FunOpenType.WARLORDS_SHOP, () => !!g.GlobalCtrl.crossWarlords),
  fixed(tabType.Swd, '论道坊市', 'fs_tab_ldfs', FunOpenType.SWD_SHOP, () => !!ask('SwdCtrl', 'opSwd')),
  fixed(tabType.kfLol, '天道坊市', 'tdfs_tab_tdfs', FunOpenType.KFLOL_SHOP, () => !!ask('KfLolCtrl', 'kfLolStatus')),
];

/** All shops of the player's own server, a tab for each. */
export class ShopTabUi extends TabViewBase {
  /** The room: in taller windows only the boards of its wall grow. */
  private readonly wall = Object.assign(new CustomImage(), {
    width: 576, percentHeight: 80, scaleX: 1.25, scaleY: 1.25, scale9Grid: [0, 350, 576, 450],
  });
  private readonly front = new ShopFront();

  constructor() {
    super();
    this.isMainUp = true;
    this.vCtrl = g.ShopCtrl;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addLoadIcon(this.wall, 'assets/ui/shop/bg.jpg', true);
    for (const part of [this.front, this.wall]) this.addChildAt(part, 1);
    // He thanks who buys.
    for (const event of [SHOP_GOODS_BOUGHT_EVT, SHOP_DRAWN_GOODS_BOUGHT_EVT]) this.aDEvtLit(event, () => this.front.greet(), this);
    g.MainCtrl.sendEvent(TOP_BAR_CURRENCIES_EVT, ...defaultMoneyTypeArr);
    this.initTabList(tabs());
    const { currentMain } = g.ShopCtrl.m_curModel;
    this.setSelectIdx(this.getTabIsOpen(currentMain) ? currentMain : this.getFirstOpenIdx());
  }

  /** Whatever lies below had purses of its own. */
  override onDestroy(): void {
    super.onDestroy();
    g.MainCtrl.sendEvent(TOP_BAR_CURRENCIES_RESTORED_EVT);
  }
}
