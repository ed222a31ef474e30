import { CtrlBase } from '../core/mvc/CtrlBase.ts';
import { ModelBase } from '../core/mvc/ModelBase.ts';

export class CityModel extends ModelBase {}

/** The home city, and the buttons by which limited activities show themselves there. */
export class CityCtrl extends CtrlBase<CityModel> {
  override m_curModel = new CityModel();

  /** Whether an activity has a button in the city now. */
  isHasShow(_activity: number): boolean {
    return false;
  }

  showCityView(): void {
    this.showView('cityMainUi');
  }
}
