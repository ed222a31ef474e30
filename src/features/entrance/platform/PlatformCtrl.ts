import { g } from '../../../core/g.ts';
import { EActivityId } from '../../../core/lists/NCityConst.ts';
import { PLIMO_TXVIDEO_H5 } from '../../../core/lists/PlatformConst.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { ModelBase } from '../../../core/mvc/ModelBase.ts';
import { H5Platform } from './channels/H5Platform.ts';

/** The button in the city by which a video platform puts the game on the desktop. */
export class PlatformCtrl extends CtrlBase {
  override m_curModel = new ModelBase();

  override initBeforeData(): void {
    this.reqDataBeforeArr = [];
    if (!g.PlatformMgr.isPlatform(PLIMO_TXVIDEO_H5) || H5Platform.showdeskicon !== 1) return;
    const row = g.CityCtrl.getCurlModel().getAcitivtyBtnDataById(EActivityId.addDesktop);
    if (row) this.reqDataBeforeArr.push({ level: row.lev, fun: () => g.CityCtrl.addAcivityBtn(row.id) });
  }
}
