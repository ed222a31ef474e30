import { g } from '../../../../core/g.ts';
import { TabViewBase } from '../../../../core/view/TabViewBase.ts';
import { XianYuanHaoLiUI } from '../../../social/teams/XianYuanHaoLiUI.ts';
import { RedType } from '../../../../ui/red/RedType.ts';
import { HangUpMainIdx } from '../HangupConst.ts';
import { HangupHaoLiUI } from './HangupHaoLiUI.ts';
import { HangupLogin } from './HangupLogin.ts';

/** The gifts that a player gets for coming here, for stages that he has passed, and with his team. */
export class HangUpMain extends TabViewBase {
  constructor() {
    super();
    this.isMainUp = true;
    this.vCtrl = g.HangupCtrl;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { login10, hangupHaoLi, xianYuanHaoLi } = HangUpMainIdx;
    this.initTabList([
      { idx: login10, label: '登录豪礼', resName: 'ljdl_tab_dlhl', clz: HangupLogin, checkOpenFun: () => !g.WelfareCtrl.isLogin10AllGet },
      { idx: hangupHaoLi, label: '征战豪礼', resName: 'zxcg_tab_zzhl', clz: HangupHaoLiUI, checkOpenFun: () => !g.HangupCtrl.zzhlIsGetAll },
      {
        idx: xianYuanHaoLi, label: '仙缘豪礼', resName: 'zxcg_tab_zzhl', clz: XianYuanHaoLiUI,
        checkOpenFun: () => g.XianYuanCtrl.xianYuanIsOpen(),
      },
    ]);
    this.bindTabRedType(login10, RedType.HangupUiRed);
    this.bindTabRedType(hangupHaoLi, RedType.HangupHaoLiUIRed);
    this.bindTabRedType(xianYuanHaoLi, RedType.XianYuanHaoLiUIRed);
    this.setSelectIdx(this.getTabIsOpen(this.exData) ? this.exData : this.getFirstOpenIdx());
  }
}
