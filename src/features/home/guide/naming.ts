/** Operations of the guide: a new player gives his role its first name. */
import { g } from '../../../core/g.ts';
import { printf } from '../../../core/log/Logger.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import { getTimer } from '../../../engine/ticker.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { guidePictures, NAMING_EVT } from './GuideConst.ts';

/** In ms. */
const patience = 10_000;

/** Without a name no guide begins: should the screen's files fail to come, they are asked for again. */
export function openGuideNameUi(): void {
  if (!g.RoleCtrl.getRoleInfo() || g.GuideCtrl.havePlayer) return;
  if (!g.ViewMgr.viewIsVisible(ViewConst.guideNameUi)) g.GuideCtrl.showView(ViewConst.guideNameUi, guidePictures);
  g.Schedule.onceCall(patience, openGuideNameUi);
}

export function closeGuideNameUi(): void {
  g.GuideCtrl.closeView(ViewConst.guideNameUi);
}

export function send12071(name: string, sex: number): void {
  printf('创角发起', name, sex);
  g.GuideCtrl.startTime = getTimer();
  g.GuideCtrl.snMsg(12071, { name, sex });
  g.GuideCtrl.sendEvent(NAMING_EVT, true);
}

export function recvNaming({ res, msg }: Answer<12071>): void {
  printf('创角返回', res, `耗时:${getTimer() - g.GuideCtrl.startTime}`);
  if (!res) {
    g.GuideCtrl.sendEvent(NAMING_EVT, false);
    return g.GlobalCtrl.showErrorMsg(msg);
  }
  closeGuideNameUi();
  g.GuideCtrl.send11201();
}
