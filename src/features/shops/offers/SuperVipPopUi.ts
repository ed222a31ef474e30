import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../engine/ui/List.ts';
import { g } from '../../../core/g.ts';
import { askAdmin } from '../../../core/http/adminRequests.ts';
import { parseRecord } from '../../../core/utils/data.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { CustomImage } from '../../../ui/parts/CustomImage.ts';

/** The row of constants that says what friends get. */
const awardRow = 10;

interface Contact {
  data?: { qq?: string | number; qrcode_url?: string };
}

/** For players who have paid very much: whom they can turn to, and what they get there. */
export class SuperVipPopUi extends Popup {
  declare goodList: List;
  declare contactLab: Label;
  /** A code to be read by a phone. */
  declare codeGroup: Group;

  constructor() {
    super('SuperVipPopUiSkin', g.SuperVipCtrl, 'panel');
  }

  override onShow(): void {
    super.onShow();
    const { data } = g.GlobalCtrl.getCurlModel().getConstDefineDataVo(awardRow) ?? {};
    this.goodList.dataProvider = new ArrayCollection(g.PropsCtrl.getRewardListByReward(data));
    const role = g.LoginCtrl.getPayRoleInfo();
    if (!role) return;
    askAdmin('/Client/super_info', { platform: g.PlatformMgr.getPlatformName(), server_id: role.serverId }, 3, text => {
      const contact = parseRecord<Contact>(text)?.data;
      if (!contact || !this.stage) return;
      this.contactLab.text = `${contact.qq ?? ''}`;
      if (contact.qrcode_url) this.showCode(contact.qrcode_url);
    });
  }

  /** As large as its place allows. */
  private showCode(address: string) {
    const code = this.codeGroup.addChild(new CustomImage());
    code.loadCb = () => {
      const scale = Math.min(this.codeGroup.width / code.width, this.codeGroup.height / code.height);
      Object.assign(code, { scaleX: scale, scaleY: scale });
    };
    code.loadRemoteIcon(address, true);
  }

  override onDestroy(): void {
    for (const list of [this.goodList, this.codeGroup]) disposeDataGroup(list);
    super.onDestroy();
  }
}
