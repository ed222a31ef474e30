import { g } from '../../../core/g.ts';
import { PLIMO_VANTORO } from '../../../core/lists/PlatformConst.ts';
import { setHtml } from '../../../core/text/HtmlUtil.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { GameEvent } from '../../../engine/events.ts';
import type { Label } from '../../../engine/text/Label.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { CheckBox } from '../../../engine/ui/ToggleButton.ts';
import { EGgType, GGT_SGC, OPERATOR_NOTICES_EVT, POLICIES_AGREED_EVT, POLICIES_ASKED_EVT, ZONE_CHOSEN_EVT } from './LoginConst.ts';
import type { ServerZoneVo } from './ServerZoneVo.ts';
import { isMaintained } from './ZoneChoice.ts';

/** With these the button shows; the others only join them. */
const news = [GGT_SGC[EGgType.t1], GGT_SGC[EGgType.t2]];

const policy = (type: number, name: string) => `<a href = 'event:${type}'><u><font color=#8ff0c4>${name}</font></u></a>`;
const consent = `我已经详细阅读并同意${policy(0, '用户协议')}和${policy(1, '隐私协议')}`;

/** The light before a zone's name: out, new, or open. */
export const stateIcon = (isInMaintenance: boolean, isNew: boolean): string =>
  `login_icon_${isInMaintenance ? 'huidian' : isNew ? 'lvdian' : 'hongdian'}`;

/** The gate of a zone: which one, what players agree to, and the way in. */
export class SelectServerUi extends ViewUiBase {
  /** Leads to the notices. */
  declare cp0: Button;
  /** The zone: a tap leads to the others, or into it. Its state as a light, and its name. */
  declare cp1: Group;
  declare cp2: Image;
  declare cp3: Label;
  /** Says that a tap there leads to others. */
  declare changeLabel: Label;
  /** Enters it. */
  declare cp4: Button;
  /** The policies: all of it, the box to tick, and the text with its links. */
  declare cp5: Group;
  declare cp6: CheckBox;
  declare cp7: Label;

  constructor() {
    super();
    this.aSkCplLit();
    this.skinName = 'SelectServerUiSkin';
    this.vCtrl = g.LoginCtrl;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.cp0.visible = false;
    this.cp0.y += g.GameWorld.haireHeight;
    setHtml(this.cp7, consent);
    this.aDEvtLit(OPERATOR_NOTICES_EVT, event => this.showNews(event.getData()), this);
    this.aDEvtLit(ZONE_CHOSEN_EVT, event => this.showZone(event.getData()), this);
    this.aDEvtLit(POLICIES_ASKED_EVT, event => this.cp5.visible = event.getData(), this);
    this.aDEvtLit(POLICIES_AGREED_EVT, event => this.cp6.selected = event.getData(), this);
    this.button(this.cp0, () => g.LoginCtrl.showGgUi());
    this.button(this.cp1, () => g.LoginCtrl.showServerListView());
    this.button(this.cp4, () => g.LoginCtrl.connectServer());
    this.addObjEvtLit(this.cp6, 'change', () => g.LoginCtrl.poyIsSlt = this.cp6.selected, this);
    this.addObjEvtLit(this.cp7, 'link', ({ data }: GameEvent) => g.LoginCtrl.jumpPoy(Number(data)), this);
  }

  private showZone(zone: ServerZoneVo) {
    this.cp3.text = g.GameConfig.localTest ? '稳定服测试' : zone.zone_name;
    this.cp2.source = stateIcon(isMaintained(zone), zone.isnew === 1);
    this.changeLabel.visible = !g.LoginCtrl.hasNoChoice;
  }

  private showNews(titles: string[]) {
    const wasVisible = this.cp0.visible;
    this.cp0.visible = titles.some(title => news.includes(title));
    // There players see them without being asked.
    if (this.cp0.visible && !wasVisible && g.PlatformMgr.isPlatform(PLIMO_VANTORO)) g.LoginCtrl.showGgUi();
  }
}
