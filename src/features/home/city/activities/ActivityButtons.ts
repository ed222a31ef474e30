import { g, tell } from '../../../../core/g.ts';
import {
  CITY_SYSTEM_RED_ACTIVITY_BTN_, CITY_SYSTEM_RED_MAIN, EActivityId, SET_ACTIVITY_BTN_DESC_EVT, SET_ACTIVITY_BTN_RED_EVT,
  SET_ACTIVITY_BTN_TIME_EVT, SHOW_ACTIVITY_BTN_EVT,
} from '../../../../core/lists/NCityConst.ts';
import { CtrlBase } from '../../../../core/mvc/CtrlBase.ts';
import type { EventWith } from '../../../../core/mvc/event.ts';
import { compareUpMore } from '../../../../core/utils/sorting.ts';
import { type ActivityRow, CityModel } from './CityModel.ts';

/** What a button says below itself: how long something still takes, or a fixed caption. */
export type TimeData = { time: number; timeType: string } | { desc: string };

/** A row, and what its feature has told of it since play began. */
export interface ActivityButton extends ActivityRow {
  timeData?: TimeData;
  isRed?: boolean;
}

/** Two in the same place stand as their ids do, whichever of them is told first. */
const byPlace = compareUpMore<ActivityButton>('icon_type', compareUpMore('sort', compareUpMore('id')));

/** The buttons by which activities show themselves in the city: their features add them, take them away, time and flag them. */
export abstract class ActivityButtons extends CtrlBase<CityModel> {
  override m_curModel = new CityModel();
  /** All there are; made once for each role. */
  private activity_btn_list?: ActivityButton[];
  /** Those that show, in their order; none before the role has come. */
  private activity_show_btn_list?: ActivityButton[];
  /** Those that were added before the role was allowed to see them, or before there was a way to them. */
  private activity_scmd_data_list: ActivityButton[] = [];
  /** The badges of what doesn't show, by the activity's id. */
  private readonly activity_scmd_red_list = new Map<number, boolean>();

  /** Whether the channel has gifts to offer. */
  abstract get sfGiftShow(): boolean;
  /** Whether an activity's button leads somewhere. */
  abstract hasWay(id: number): boolean;

  override clearCtrlState(): void {
    this.activity_btn_list = this.activity_show_btn_list = undefined;
    this.activity_scmd_data_list = [];
    this.activity_scmd_red_list.clear();
  }

  getActivityBtnList(): ActivityButton[] {
    return this.activity_btn_list ??= Object.values(this.m_curModel.getAcitivtyBtnData() ?? {}).map(row => ({ ...row }));
  }

  /** The role has come, or the city has opened: tells which buttons show. */
  initShowBtnList(): void {
    if (!g.RoleCtrl.getRoleInfo()) return;
    if (!this.activity_show_btn_list) {
      g.RedCtrl.destroyRedDot(CITY_SYSTEM_RED_MAIN);
      this.activity_show_btn_list = this.getActivityBtnList().filter(one => this.showsByItself(one));
    }
    this.showBtn();
  }

  /** The role has reached another level, or all features have come: some may show now. */
  checkBtn(level: number): void {
    if (!this.activity_show_btn_list) return;
    const waiting = this.activity_scmd_data_list.filter(one => this.isAllowed(one, level) && this.isOffered(one));
    const found = new Set([...this.getActivityBtnList().filter(one => this.showsByItself(one, level)), ...waiting]);
    const added = [...found].filter(one => !this.isHasShow(one.id));
    if (!added.length) return;
    this.activity_show_btn_list.push(...added);
    for (const { id } of added) this.setAcivityBtnRed(id, !!this.activity_scmd_red_list.get(id));
    this.showBtn();
  }

  private showsByItself(button: ActivityButton, level?: number): boolean {
    return button.is_always === 1 && this.isAllowed(button, level) && this.isOffered(button)
      && (button.id !== EActivityId.superVip || !!tell('SuperVipCtrl', 'isShowSuperVip'));
  }

  /** The channel's gifts need a channel that has some. */
  private isOffered({ id }: ActivityButton): boolean {
    return id !== EActivityId.sfGift || this.sfGiftShow;
  }

  private isAllowed({ id, lev, open_day }: ActivityButton, level = g.RoleCtrl.getRoleLv()): boolean {
    return level >= lev && (!open_day || g.NetMgr.getTheServerDay() >= open_day) && this.hasWay(id);
  }

  private showBtn() {
    this.sendEvent(SHOW_ACTIVITY_BTN_EVT, this.activity_show_btn_list!.sort(byPlace));
  }

  // ---- what features say

  /** Whether an activity has a button in the city now. */
  isHasShow(id: number): boolean {
    return !!this.activity_show_btn_list?.some(one => one.id === id);
  }

  /** An activity has begun: its button shows as soon as the role's level and the server's day allow it. */
  addAcivityBtn(id: number): void {
    const button = this.getActivityBtnList().find(one => one.id === id);
    if (!button || !g.RoleCtrl.getRoleInfo() || !this.isOffered(button)) return;
    if (!this.isAllowed(button)) {
      if (!this.activity_scmd_data_list.includes(button)) this.activity_scmd_data_list.push(button);
    } else if (this.activity_show_btn_list && !this.isHasShow(id)) {
      this.activity_show_btn_list.push(button);
      this.light(button);
      this.showBtn();
    }
  }

  /** It is over. */
  delAcivityBtn(id: number): void {
    if (!this.activity_show_btn_list) return;
    this.activity_show_btn_list = this.activity_show_btn_list.filter(one => one.id !== id);
    this.activity_scmd_data_list = this.activity_scmd_data_list.filter(one => one.id !== id);
    this.light({ id });
    this.showBtn();
  }

  /** Counts down to an end in the server's seconds; the kind decides about the words. */
  setAcivityBtnTime(id: number, time: number, timeType = ''): void {
    this.setTimeData(id, { time, timeType }, SET_ACTIVITY_BTN_TIME_EVT);
  }

  setActivyBtnDesc(id: number, desc: string): void {
    this.setTimeData(id, { desc }, SET_ACTIVITY_BTN_DESC_EVT);
  }

  /** What waits for its level keeps it until then. */
  private setTimeData(id: number, timeData: TimeData, event: EventWith<[button: ActivityButton]>) {
    const button = [...this.activity_show_btn_list ?? [], ...this.activity_scmd_data_list].find(one => one.id === id);
    if (!this.activity_show_btn_list || !button) return;
    button.timeData = timeData;
    if (this.isHasShow(id)) this.sendEvent(event, button);
  }

  /** `source` is the badge that this one repeats, if there is one. */
  setAcivityBtnRed(id: number, isRed: boolean, source?: string): void {
    g.RedCtrl.setSource(CITY_SYSTEM_RED_ACTIVITY_BTN_ + id, source);
    if (!this.activity_show_btn_list) return;
    const button = this.activity_show_btn_list.find(one => one.id === id);
    if (!button) return void this.activity_scmd_red_list.set(id, isRed);
    button.isRed = isRed;
    this.light(button);
    this.sendEvent(SET_ACTIVITY_BTN_RED_EVT, button);
  }

  /** The city's tab is lit with it. */
  private light({ id, isRed = false }: Pick<ActivityButton, 'id' | 'isRed'>) {
    this.setCityRed(CITY_SYSTEM_RED_ACTIVITY_BTN_ + id, isRed);
  }

  /** One of the badges in the city has gone on or off: so may the one on the city's tab. */
  protected setCityRed(name: string, isRed: boolean, source?: string): void {
    g.RedCtrl.setSource(name, source);
    g.RedCtrl.setRedDotState(name, CITY_SYSTEM_RED_MAIN, isRed);
    g.MainCtrl.checkCityBtnRed();
  }
}
