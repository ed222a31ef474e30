import { g } from '../../../core/g.ts';
import type { Notice } from '../../../core/mvc/event.ts';
import { setHtml } from '../../../core/text/HtmlUtil.ts';
import { PageBase } from '../../../core/view/PageBase.ts';
import { SystemBaseWin } from '../../../core/view/SystemBaseWin.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { Label } from '../../../engine/text/Label.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { Scroller } from '../../../engine/ui/Scroller.ts';
import { OPERATOR_NOTICES_EVT } from './LoginConst.ts';

/** The notices, each on a tab of its own: they come after the window has opened. */
export class GgSysUi extends SystemBaseWin {
  constructor() {
    super();
    this.vCtrl = g.LoginCtrl;
    this.setSize(612, 888);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.setTitle('公告');
    this.aDEvtLit(OPERATOR_NOTICES_EVT, this.showNotices, this);
  }

  private showNotices(event: Notice<typeof OPERATOR_NOTICES_EVT>) {
    const [titles, pages, buttons, contents] = event.getDataArray();
    if (!titles.length) {
      g.ViewMgr.closeView(ViewConst.ggSysUi);
      return g.GlobalCtrl.showErrorMsg('暂无公告！');
    }
    this.addTabGroup(titles, pages, buttons, contents);
    this.selectTab(0);
  }
}

/** One notice. */
export class GgUi extends PageBase {
  /** Closes the window. */
  declare cp0: Button;
  declare cp1: Scroller;
  /** The text, which is as long as it is. */
  declare cp2: Label;

  constructor() {
    super();
    this.aSkCplLit();
    this.skinName = 'GgUiSk';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.cp0, () => g.ViewMgr.closeView(ViewConst.ggSysUi));
  }

  override onShow(): void {
    super.onShow();
    const tab = (this.parent as GgSysUi).m_listCollection.source.find(one => one.isSelect);
    setHtml(this.cp2, `${tab?.extraData ?? ''}`);
  }
}
