import { g } from '../core/g.ts';
import { CtrlBase } from '../core/mvc/CtrlBase.ts';
import { ModelBase } from '../core/mvc/ModelBase.ts';
import { ViewConst } from '../core/view/ViewConst.ts';

/** The button of an activity that comes and goes: a row of the table of functions. */
export interface ActivityRow {
  id: number;
  name: string;
  icon_res: string;
  /** Where it stands: 1 in the block at the top, 2 at the left edge, 3 at the right. */
  icon_type: number;
  sort: number;
  /** The role's level from which it shows. */
  lev: number;
  /** 1: it shows by itself; others wait until their feature says so. */
  is_always: number;
}

/** Who trains in the court: base ids of heroes. */
export const trainees = [302020, 405020, 105020];

/** Carries the rows whose buttons show, in their order. */
export const SHOW_ACTIVITY_BTN_EVT = 'SHOW_ACTIVITY_BTN_EVT';

export class CityModel extends ModelBase {
  getAcitivtyBtnData(): Record<string, ActivityRow> | undefined {
    return this.gConfData('system_data_json', 'system_icon');
  }
  getAcitivtyBtnDataById(id: number): ActivityRow | undefined {
    return this.getAcitivtyBtnData()?.[id];
  }
}

/** The home city, and the buttons by which activities show themselves there. */
export class CityCtrl extends CtrlBase<CityModel> {
  override m_curModel = new CityModel();
  /** What shows; none until the role is known. */
  private activity_show_btn_list?: ActivityRow[];

  override clearCtrlState(): void {
    this.activity_show_btn_list = undefined;
  }

  /** Those who train stand there as soon as the city opens. */
  preLoadTrainees(): void {
    for (const baseId of trainees) {
      const model = g.GlobalCtrl.getCurlModel().getModelData(g.GlobalCtrl.getHeroModelId(baseId));
      if (model) g.BonesMgr.preLoadBonesRes(model.filePath);
    }
  }

  showCityView(): void {
    this.showView(ViewConst.cityMainUi);
  }

  /** The role has come, or the city has opened: tells which buttons show. */
  initShowBtnList(): void {
    const role = g.RoleCtrl.getRoleInfo();
    if (!role) return;
    this.activity_show_btn_list ??= Object.values(this.m_curModel.getAcitivtyBtnData() ?? {})
      .filter(row => row.is_always === 1 && role.lev >= row.lev)
      .sort((a, b) => a.icon_type - b.icon_type || a.sort - b.sort);
    this.sendEvent(SHOW_ACTIVITY_BTN_EVT, this.activity_show_btn_list);
  }

  /** Whether the channel has gifts to offer. */
  get sfGiftShow(): boolean {
    return Number(g.UpdateCtrl.m_remoteInfo?.xcopen) === 1;
  }

  /** Whether an activity has a button in the city now. */
  isHasShow(activity: number): boolean {
    return !!this.activity_show_btn_list?.some(row => row.id === activity);
  }

  // ---- taps: none of these features is built yet

  clickActivityBtn(_activity: number): void {
    g.ViewMgr.showTips('暂未开放');
  }

  /** A building was tapped. */
  selectFunc(_building: number): void {
    g.ViewMgr.showTips('暂未开放');
  }

  /** One of the round buttons at the foot was tapped. */
  selectAction(_action: number): void {
    g.ViewMgr.showTips('暂未开放');
  }
}
