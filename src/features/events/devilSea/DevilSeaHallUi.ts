import { g } from '../../../core/g.ts';
import { EventName } from '../../../core/lists/EventName.ts';
import { TOP_BAR_CURRENCIES_EVT } from '../../../core/lists/MainConst.ts';
import { type TabVo, TabViewBase } from '../../../core/view/TabViewBase.ts';
import { Countdown } from '../../../core/world/Countdown.ts';
import { BASE_ID_DEVILSEA_TREASURE, BASE_ID_GOLD, defaultMoneyTypeArr } from '../../../ui/item/PropsConst.ts';
import { RedType } from '../../../ui/red/RedType.ts';
import { activityIds } from '../activityHall/DesenoActivityConst.ts';
import { DEVIL_SEA_WEEK_OVER_EVT, tabType } from './DevilSeaConst.ts';
import { DevilSeaFightUi } from './boss/DevilSeaFightUi.ts';
import { DevilSeaGiftUi } from './offers/DevilSeaGiftUi.ts';
import { DevilSeaSoulUi } from './offers/DevilSeaSoulUi.ts';
import { DevilSeaTreasureUi } from './board/DevilSeaTreasureUi.ts';
import { DevilSeaZhanlingUi } from './pass/DevilSeaZhanlingUi.ts';

const { treasure, fight, zhanling, gift, soul } = tabType;

/** All but the first close with the event's week. */
const tabs = (): TabVo[] => {
  const checkOpenFun = () => g.DevilSeaCtrl.bInActTime();
  return [
    { idx: treasure, label: '魔海觅宝', resName: 'mhxb_tab_mhmb', clz: DevilSeaTreasureUi },
    { idx: fight, label: '魔海挑战', resName: 'mhxb_tab_mhtz', clz: DevilSeaFightUi, checkOpenFun },
    { idx: zhanling, label: '魔海战令', resName: 'mhxb_tab_mhlc', clz: DevilSeaZhanlingUi, checkOpenFun },
    { idx: gift, label: '魔海礼包', resName: 'mhxb_tab_mhlb', clz: DevilSeaGiftUi, checkOpenFun },
    { idx: soul, label: '魔海累充', resName: 'mhxb_tab_hjzl', clz: DevilSeaSoulUi, checkOpenFun },
  ];
};

const reds = {
  [treasure]: RedType.DevilSeaHallUi_treasure, [fight]: RedType.DevilSeaHallUi_fight, [zhanling]: RedType.DevilSeaHallUi_zhanling,
  [gift]: RedType.DevilSeaHallUi_gift, [soul]: RedType.DevilSeaHallUi_soul,
};

/** The one window of the devil sea. */
export class DevilSeaHallUi extends TabViewBase {
  private readonly countdown = new Countdown();

  constructor() {
    super();
    this.isMainUp = true;
    this.vCtrl = g.DevilSeaCtrl;
    this.showMask();
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.initTabList(tabs());
    for (const [idx, red] of Object.entries(reds)) this.bindTabRedType(Number(idx), red);
    this.addObjEvtLit(g.GlobalCtrl.getCurlModel(), EventName.UPDATE_TOPUI_PARENT, this.onTabChanged, this);
  }

  override onShow(): void {
    super.onShow();
    this.countdown.start(g.DesenoActivityCtrl.m_curModel.getActEndTime(activityIds.devilSea), left => {
      if (!left) this.endWeek();
    });
  }

  private endWeek() {
    this.refreshTabList();
    this.setSelectIdx(this.getFirstOpenIdx());
    this.sendViewEvent(DEVIL_SEA_WEEK_OVER_EVT);
  }

  /** It was asked for, perhaps for another tab. */
  override updateUpAndDown(): void {
    super.updateUpAndDown();
    this.setSelectIdx(this.getTabIsOpen(this.exData) ? this.exData : this.getFirstOpenIdx());
  }

  /** The main bar tells what counts here, also when it comes back to this screen. */
  override onTabChanged(): void {
    if (g.ViewMgr.showTopParent !== this) return;
    const [left, right] = this.getSelectIdx() === treasure ? [BASE_ID_DEVILSEA_TREASURE, BASE_ID_GOLD] : defaultMoneyTypeArr;
    g.MainCtrl.sendEvent(TOP_BAR_CURRENCIES_EVT, left, right);
  }

  override onDestroy(): void {
    this.countdown.stop();
    super.onDestroy();
    g.MainCtrl.sendEvent(TOP_BAR_CURRENCIES_EVT, ...defaultMoneyTypeArr);
  }
}
