import { CtrlBase } from '../core/mvc/CtrlBase.ts';
import { ModelBase } from '../core/mvc/ModelBase.ts';

/** The daily dungeons. */
export class DailyDungeonCtrl extends CtrlBase {
  override m_curModel = new ModelBase();
  /** 1 while the privilege of the fairyland is active. */
  isActive = 0;

  override regNetLit(): void {
    this.aNetLit(11008, ({ is_active }) => this.isActive = is_active);
  }

  override clearCtrlState(): void {
    this.isActive = 0;
  }
}
