import { g } from '../core/g.ts';
import { update_role_attribute } from '../core/lists/GlobalConst.ts';
import { EActivityId } from '../core/lists/NCityConst.ts';
import { CtrlBase } from '../core/mvc/CtrlBase.ts';
import { ModelBase } from '../core/mvc/ModelBase.ts';
import type { NotifyViewEvent } from '../core/mvc/NotifyViewEvent.ts';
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
/** The badge of an activity's button has gone on or off. */
export const SET_ACTIVITY_BTN_RED_EVT = 'SET_ACTIVITY_BTN_RED_EVT';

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
  /** The activities that their features have opened. */
  private readonly opened = new Set<number>();
  /** Those whose buttons have a badge. */
  private readonly lit = new Set<number>();

  override regNetLit(): void {
    g.RoleCtrl.addEventListener(update_role_attribute, this.attributeChanged, this);
  }

  override clearCtrlState(): void {
    this.opened.clear();
    this.lit.clear();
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

  /** Whether the channel has gifts to offer. */
  get sfGiftShow(): boolean {
    return Number(g.UpdateCtrl.m_remoteInfo?.xcopen) === 1;
  }

  // ---- the buttons of activities

  /** The role has come, or the city has opened: tells which buttons show. */
  initShowBtnList(): void {
    this.sendEvent(SHOW_ACTIVITY_BTN_EVT, this.shownRows.sort((a, b) => a.icon_type - b.icon_type || a.sort - b.sort));
  }

  private get shownRows(): ActivityRow[] {
    const level = g.RoleCtrl.getRoleLv();
    return Object.values(this.m_curModel.getAcitivtyBtnData() ?? {})
      .filter(row => (row.is_always === 1 || this.opened.has(row.id)) && level >= row.lev);
  }

  private attributeChanged(event: NotifyViewEvent) {
    if (event.getData() === 'lev') this.initShowBtnList();
  }

  /** Whether an activity has a button in the city now. */
  isHasShow(activity: number): boolean {
    return this.shownRows.some(row => row.id === activity);
  }

  /** An activity has begun: its button shows as soon as the role's level allows it. */
  addAcivityBtn(activity: number): void {
    this.opened.add(activity);
    this.initShowBtnList();
  }

  setAcivityBtnRed(activity: number, isRed: boolean): void {
    if (isRed) this.lit.add(activity);
    else this.lit.delete(activity);
    this.sendEvent(SET_ACTIVITY_BTN_RED_EVT);
  }

  hasRed(activity: number): boolean {
    return this.lit.has(activity);
  }

  // ---- taps: most of these features aren't built yet

  clickActivityBtn(activity: number): void {
    if (activity === EActivityId.wxGameHub) g.WeixinCtrl.openWeixinShareUi();
    else if (activity === EActivityId.addDesktop) g.PlatformMgr.addDeskTop();
    else g.ViewMgr.showTips('暂未开放');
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
