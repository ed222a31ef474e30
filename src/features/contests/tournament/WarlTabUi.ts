import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { g } from '../../../core/g.ts';
import { setHtml } from '../../../core/text/HtmlUtil.ts';
import { getTimeFormat2 } from '../../../core/utils/time.ts';
import { TabViewBase, type TabVo } from '../../../core/view/TabViewBase.ts';
import { Countdown } from '../../../core/world/Countdown.ts';
import { alertType } from '../../../ui/notices/AlertConst.ts';
import { isEvening, isUndrawn } from './evenings.ts';
import { WarlCtFirstUi } from './pages/WarlCtFirstUi.ts';
import { WarlCtTTwoUi } from './pages/WarlCtTTwoUi.ts';
import { WarlGueUi } from './pages/WarlGueUi.ts';
import { WarlMyCtUi } from './pages/WarlMyCtUi.ts';
import { WarlTopUi } from './pages/WarlTopUi.ts';
import type { TournamentCtrl } from './TournamentCtrl.ts';
import {
  tabType, TOURNAMENT_BET_BADGE_EVT, TOURNAMENT_HONOURS_EVT, TOURNAMENT_SHOW_PAGE_EVT, TOURNAMENT_STATE_EVT,
} from './WarlordsConst.ts';

/** The pages, in the order of the tabs. */
const pages: Pick<TabVo, 'clz'>[] = [{ clz: WarlTopUi }, { clz: WarlMyCtUi }, { clz: WarlGueUi }, { clz: WarlCtTTwoUi }, { clz: WarlCtFirstUi }];

/** The window of a tournament: five pages, and above them when the next one begins. */
abstract class TournamentUi extends TabViewBase {
  declare timeGrp: Group;
  declare timeLab: Label;
  declare rankBtn: DisplayObject;
  declare giftBtn: DisplayObject;
  declare shopBtn: DisplayObject;
  private readonly countdown = new Countdown();

  constructor(private readonly ctrl: TournamentCtrl) {
    super();
    this.isMainUp = true;
    this.vCtrl = ctrl;
  }

  private get model() {
    return this.ctrl.m_curModel;
  }

  override getSkinName(): string {
    return 'WarlTabSkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { tabs, landscape, shop } = this.ctrl.edition;
    Object.assign(this.landscape!, landscape);
    this.rankBtn.visible = !g.GameConfig.iosAudit;
    this.button(this.rankBtn, () => this.ctrl.showRanking());
    this.button(this.giftBtn, () => this.ctrl.oWarARankUi());
    this.button(this.shopBtn, () => g.ShopCtrl.openShopUi(shop));
    this.initTabList(tabs.map(([label, resName], idx) => ({ idx, label, resName, clzCtorParam: this.ctrl, ...pages[idx] })));
    this.setSelectIdx(this.model.select_tab_index);
    this.aDEvtLit(TOURNAMENT_STATE_EVT, this.showTime, this);
    this.aDEvtLit(TOURNAMENT_HONOURS_EVT, this.showLastResult, this);
    this.aDEvtLit(TOURNAMENT_SHOW_PAGE_EVT, event => this.setSelectIdx(event.getData()), this);
    this.aDEvtLit(TOURNAMENT_BET_BADGE_EVT, event => this.setRed(tabType.tabIndex_3, event.getData()), this);
  }

  override onShow(): void {
    super.onShow();
    this.ctrl.askState();
    this.ctrl.askHonours();
    this.setRed(tabType.tabIndex_3, this.model.guessRedStatus);
    const isWaiting = !!this.model.state && !this.model.isRunning;
    if (this.ctrl.edition.kind === 'cross' && isWaiting && isUndrawn(g.NetMgr.getTime())) {
      g.AlertCtrl.showAlert({ type: alertType.normal, title: '提示', str: '乾坤大会分组情况需要周五7点后才能查看' });
    }
  }

  override onTabChanged(): void {
    this.model.select_tab_index = this.getSelectIdx();
    this.showTime();
  }

  /** How the player did in the last one, he is told once. */
  private showLastResult() {
    if (this.model.honours?.is_recent_record === 0) this.ctrl.oWarLInfoUi();
  }

  /** The first page has a schedule of its own. */
  private showTime() {
    this.countdown.stop();
    const next = this.model.getOpenTime();
    this.timeGrp.visible = this.getSelectIdx() !== tabType.tabIndex_1 && next !== 0;
    if (!this.timeGrp.visible) return;
    if (next < 0) this.timeLab.text = this.ctrl.edition.rule;
    else if (isEvening(this.ctrl.edition.kind, g.NetMgr.getTime())) this.timeLab.text = '活动已结束';
    else this.countdown.start(next, left => this.tellLeft(left));
  }

  private tellLeft(left: number) {
    this.timeGrp.visible = left > 0;
    setHtml(this.timeLab, `距离开始：<font color='#9CFF88'>${getTimeFormat2(left)}</font>`);
  }

  override onDestroy(): void {
    this.countdown.stop();
    super.onDestroy();
  }
}

/** 群仙夺魁. */
export class WarlTabUi extends TournamentUi {
  constructor() {
    super(g.WarlordsCtrl);
  }
}

/** 乾坤大会. */
export class WarlTabUi_c extends TournamentUi {
  constructor() {
    super(g.WarlordsKfCtrl);
  }
}
