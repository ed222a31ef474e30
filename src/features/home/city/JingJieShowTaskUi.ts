/*
 * Fills two labels and a red mark from the state that VipCtrl holds and from the task given as
 * data. When the data changes, all of them are set anew, with the words chosen in one getter; a
 * tap on the group opens the VIP view.
 */
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { g } from '../../../core/g.ts';
import * as StringUtil from '../../../core/text/StringUtil.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import type { RealmTask } from '../../shops/recharge/VipCtrl.ts';

/** One line about the realm: what the player reaches next, and the task that leads there. Its data is that task. */
export class JingJieShowTaskUi extends VRdBase<RealmTask | null> {
  declare jingJieGp: Group;
  declare jingJieTaskLb1: Label;
  declare jingJieTaskLb2: Label;
  declare redImg: Image;

  constructor() {
    super();
    this.skinName = 'JingJieShowTaskUiSkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.jingJieGp, () => g.VipCtrl.openVipUi());
  }

  protected override dataChanged(): void {
    const lines = this.lines;
    this.jingJieGp.visible = !!lines;
    [this.jingJieTaskLb1.text, this.jingJieTaskLb2.text] = lines ?? ['', ''];
    this.redImg.visible = g.VipCtrl.jingJieRedStatus;
  }

  /** None as long as nothing is known of the realm. */
  private get lines(): [string, string] | undefined {
    const { vipInfo } = g.VipCtrl;
    const realm = vipInfo && g.VipCtrl.getCurlModel().getJingJieCofVoByLev(vipInfo.vip_lv);
    if (!realm) return undefined;
    const isDone = vipInfo.num >= vipInfo.task_num;
    // Has to come before the next line, as both conditions hold at the top. With num 5 of task_num
    // 5, vip_lv 9 and next_level 9 give the realm's name; next_level 10 gives the call to break
    // through.
    if (isDone && vipInfo.vip_lv === vipInfo.next_level) return [realm.name, '达到最高境界'];
    if (isDone) return ['已完成境界目标', '前往突破'];
    const { name, progress, client_value } = this.data ?? {};
    // Without a task the second label is empty, yet the group stays visible, because a pair is
    // returned.
    return [realm.reward_text, this.data ? StringUtil.format('[0]([1]/[2])', name, progress, client_value) : ''];
  }
}
