import { g } from '../../../core/g.ts';
import { type TabVo, TabViewBase } from '../../../core/view/TabViewBase.ts';
import { RedType } from '../../../ui/red/RedType.ts';
import { tabType } from './FriendConst.ts';
import { XianYuanMainUi } from '../teams/XianYuanMainUi.ts';
import { FrApplyUi, FrEnemyUi, FriendUi } from './pages.ts';

const tabs = (): TabVo[] => [
  { idx: tabType.hy, label: '好友', resName: 'hy_tab_hy', clz: FriendUi },
  { idx: tabType.sqlb, label: '申请列表', resName: 'hy_tab_sqlb', clz: FrApplyUi },
  { idx: tabType.hmd, label: '黑名单', resName: 'hy_tab_hmd', clz: FrEnemyUi },
  { idx: tabType.xy, label: '仙缘', resName: 'hy_tab_xy', clz: XianYuanMainUi, checkOpenFun: () => g.XianYuanCtrl.xianYuanIsOpen() },
];

/** Friends, who wants to be one, the black list, and small teams. It opens on the tab that it is handed, if that is there. */
export class FrSystemUi extends TabViewBase {
  constructor() {
    super();
    this.isMainUp = true;
    this.vCtrl = g.FriendCtrl;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    Object.assign(this.landscape!, {
      picture: 'assets/ui/friend/friendBg.jpg', above: 'assets/ui/friend/friendBgUp.jpg', below: 'assets/ui/friend/friendBgDown.jpg',
    });
    g.FriendCtrl.send11801Msg();
    g.FriendCtrl.send11811Msg();
    this.initTabList(tabs());
    this.bindTabRedType(tabType.hy, RedType.friendHYRed);
    this.bindTabRedType(tabType.sqlb, RedType.friendSQLBRed);
    this.bindTabRedType(tabType.xy, RedType.XY_Sys_Red);
  }

  override onShow(): void {
    super.onShow();
    const wanted = this.exData as number;
    this.setSelectIdx(this.getTabIsOpen(wanted) ? wanted : this.getFirstOpenIdx());
  }
}
