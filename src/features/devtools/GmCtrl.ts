import { whenAllThere } from '../../core/doors.ts';
import { g } from '../../core/g.ts';
import { demoShield } from '../../core/lists/GlobalConst.ts';
import { CtrlBase } from '../../core/mvc/CtrlBase.ts';
import { openFeature } from '../../core/view/openFeature.ts';
import { ViewConst } from '../../core/view/ViewConst.ts';
import type { HgModelTest } from './HgModelTest.ts';

/** The testers' console: the zone carries out what they type, but for what only the client can show. */
export class GmCtrl extends CtrlBase {
  /** What begins with these two letters stays here; a blank, and what is to be shown, follow. */
  private readonly own: Record<string, (word: string) => void> = {
    mt: word => whenAllThere(['HangupHeroActor'], () => g.ViewMgr.showViewThen(ViewConst.hgModelTest, view => (view as HgModelTest).setData(word)),
      () => g.ViewMgr.showTips('资源加载失败，请稍后再试')),
    yx: word => openFeature('HeroCtrl', 'sPrevLs', [parseInt(word)]),
    yd: word => openFeature('GuideCtrl', 'starGuide', parseInt(word)),
  };

  /** For testers only: players hear that it isn't open. */
  openConsole(): void {
    if (g.GameConfig.showGm && !demoShield) this.showView(ViewConst.gmUi);
    else g.ViewMgr.showTips('暂未开放');
  }

  send10110Msg(text: string): void {
    const show = text.length > 2 && this.own[text.slice(0, 2)];
    if (show) show(text.slice(3));
    else this.snMsg(10110, { cmd: text });
  }
}
