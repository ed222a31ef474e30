import { CtrlBase } from '../core/mvc/CtrlBase.ts';
import { ModelBase } from '../core/mvc/ModelBase.ts';
import { ESwitchType, type SwitchType } from './UpdateConst.ts';

/** Brings the app's files up to the operator's version before the login. */
export class UpdateCtrl extends CtrlBase {
  override m_curModel = new ModelBase();

  checkUpdate(): void {}

  exeUpdateEvent(_code?: number, _params?: string): void {}

  recvClearResult(_isSuccess: boolean, _isReload: boolean): void {}

  getSwitchType(_platform: string, _zoneId: number): SwitchType {
    return ESwitchType.none;
  }

  isRdServer(_platform: string, _zoneId: number): boolean {
    return false;
  }
}
