import type { Label } from '../../../engine/text/Label.ts';
import { activityStatus } from '../../../core/global/ComCt.ts';
import { g } from '../../../core/g.ts';
import type { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { getTimeFormat2 } from '../../../core/utils/time.ts';
import type { TabViewBase } from '../../../core/view/TabViewBase.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import { Countdown } from '../../../core/world/Countdown.ts';
import type { int64 } from '../../../net/int64.ts';
import type { CustomImage } from '../../../ui/parts/CustomImage.ts';
import type { Landscape } from '../../../ui/parts/Landscape.ts';

/** A page of a hall that belongs to an activity: it tells how long that runs, and does nothing when it's over. */
export abstract class EventPage extends ViewUiBase {
  declare timeLab?: Label;
  // ---- where several pages share a skin
  declare scene?: Landscape;
  declare titleImg?: CustomImage;
  private readonly endCountdown = new Countdown();

  constructor(skin: string, ctrl: CtrlBase, protected readonly activity: number) {
    super();
    this.aSkCplLit();
    this.vCtrl = ctrl;
    this.skinName = skin;
  }

  /** Shows its own landscape, which goes on above and below, and its own title. */
  protected dress(path: string): void {
    const [picture, above, below] = ['Bg', 'BgUp', 'BgDown'].map(part => `assets/ui/${path}${part}.jpg`);
    Object.assign(this.scene!, { picture, above, below });
    this.titleImg!.source = `resource/assets/ui/${path}Title.png`;
  }

  /** Its hall may stand open since before the end: then nothing more is heard of it. */
  override onShow(): void {
    super.onShow();
    if (this.timeLab && this.activity && !g.DesenoActivityCtrl.getCurlModel().checkActIsOpen(this.activity)) this.tellTime('活动已结束');
  }

  protected countTo(end: number, format: (seconds: number) => string = getTimeFormat2): void {
    this.endCountdown.start(end, left => this.tellTime(left ? format(left) : '活动已结束'));
  }

  protected tellTime(left: string): void {
    this.timeLab!.text = `剩余时间：${left}`;
  }

  /** What a button does while the activity is open. */
  protected ifOpen(act: () => void): void {
    ifOpen(this.activity, act);
  }

  /** Shows a battle with what is promised, and leads back to this page. */
  protected watch(record: int64): void {
    const hall = this.screen as TabViewBase;
    const { name } = hall;
    const tab = hall.getSelectIdx();
    g.FightCtrl.showBattle(record, () => this.ifOpen(() => g.ViewMgr.showView(name, [], tab)));
    hall.onHide();
  }

  override onDestroy(): void {
    this.endCountdown.stop();
    super.onDestroy();
  }
}

export function ifOpen(activity: number, act: () => void): void {
  if (g.DesenoActivityCtrl.getCurlModel().getActivityStatus(activity) === activityStatus.open) act();
  else g.ViewMgr.showTips('活动已结束');
}
