import { g } from '../../../core/g.ts';
import { tabType } from '../../../core/lists/SettingConst.ts';
import { TabViewBase } from '../../../core/view/TabViewBase.ts';
import { ChangeLookTabUi } from './looks/ChangeLookTabUi.ts';
import { SettingUi } from './SettingUi.ts';

/** Who the player is, and how he looks. */
export class SettingTabUi extends TabViewBase {
  constructor() {
    super();
    this.isMainUp = true;
    this.vCtrl = g.SettingCtrl;
  }

  /** All pages are set in the same room. */
  protected override childrenCreated(): void {
    super.childrenCreated();
    Object.assign(this.landscape!, { picture: 'assets/ui/setting/zb_8.jpg', above: 'assets/ui/setting/zb_8Up.jpg', below: 'assets/ui/setting/zb_8Down.jpg' });
    this.initTabList([
      { idx: tabType.Info, label: '个人信息', resName: 'zhuangban_grxx_zb', clz: SettingUi },
      { idx: tabType.ChangeLook, label: '装扮', resName: 'zhuangban_tab_zb', clz: ChangeLookTabUi },
    ]);
    this.setSelectIdx(g.SettingCtrl.getCurlModel().tabType);
  }
}
