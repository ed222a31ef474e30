import { g } from '../../../../core/g.ts';
import { EActivityId } from '../../../../core/lists/NCityConst.ts';
import { CtrlBase } from '../../../../core/mvc/CtrlBase.ts';
import { compareUp } from '../../../../core/utils/sorting.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { dayStatus, LOGIN_CALENDAR_EVT, type SevenLoginDayVo, type SevenLoginInfoVo } from './SevenLoginConst.ts';
import { type LoginDayRow, SevenLoginModel } from './SevenLoginModel.ts';

const { waiting, due, taken } = dayStatus;

/** The last day of the shorter calendar. */
const lastDay = 7;

/** The login calendar: a reward for each of the first days on which a player comes. */
export class SevenLoginCtrl extends CtrlBase<SevenLoginModel> {
  override m_curModel = new SevenLoginModel();
  /** 1 for the calendar of eight days. */
  private is_new = 0;
  /** None until the server has told it. */
  private calendar?: SevenLoginInfoVo;

  override regNetLit(): void {
    this.aNetLit(30801, this.recvCalendar);
    this.aNetLit(30802, this.recvReward);
  }

  override reqDataBeforeEnter(): void {
    this.send30801();
  }

  override clearCtrlState(): void {
    this.calendar = undefined;
  }

  openSevenLoginUi(): void {
    if (this.is_new) this.showView(ViewConst.sevenLoginNewUi, ['sevenLogin3.json', 'hero1.json']);
    else this.showView(ViewConst.sevenLoginUi, ['sevenLogin.json', 'sevenLogin2.json']);
  }

  get isNew(): number {
    return this.is_new;
  }

  /** The day that a player is most likely to look for. */
  get selectDay(): number {
    if (!this.calendar) return 1;
    const { day, day_list } = this.calendar;
    if (day >= lastDay) return lastDay;
    return day_list.find(({ status }) => status !== taken)?.day ?? day + 1;
  }

  // ---- the server

  send30801(): void {
    this.snMsg(30801);
  }

  /** Takes the reward of a day. */
  send30802(day: number): void {
    this.snMsg(30802, { day });
  }

  private recvCalendar({ is_new, day: today, day_list }: Answer<30801>) {
    this.is_new = is_new;
    const describe = ({ day, award, title = '', effect_id = 0 }: LoginDayRow): SevenLoginDayVo => ({
      day, title, effect_id, award: award.map(reward => g.PropsCtrl.getRewardVo(reward)!),
      status: day_list.some(one => one.day === day) ? taken : day <= today ? due : waiting,
    });
    const rows = Object.values(is_new ? this.m_curModel.getNewConfig() : this.m_curModel.getConfig());
    this.calendar = { day: today, day_list: rows.map(describe).sort(compareUp('day')) };
    this.tellCalendar(this.calendar);
  }

  private recvReward({ res, msg, day }: Answer<30802>) {
    if (!res) return g.GlobalCtrl.showErrorMsg(msg);
    if (!this.calendar) return this.send30801();
    const found = this.calendar.day_list.find(one => one.day === day);
    if (found) found.status = taken;
    this.tellCalendar(this.calendar);
  }

  private tellCalendar(calendar: SevenLoginInfoVo) {
    this.showButton(calendar);
    this.sendEvent(LOGIN_CALENDAR_EVT, calendar, this.selectDay);
  }

  // ---- the city

  /** Its button says what comes next, and goes with the last reward. */
  private showButton({ day, day_list }: SevenLoginInfoVo) {
    const button = this.is_new ? EActivityId.eightDays : EActivityId.sevenDays;
    const takenDays = day_list.filter(({ status }) => status === taken).length;
    if (takenDays === day_list.length) return g.CityCtrl.delAcivityBtn(button);
    g.CityCtrl.addAcivityBtn(button);
    g.CityCtrl.setActivyBtnDesc(button, `${takenDays === day ? '明日领' : '领'}${day_list[takenDays].title}`);
    g.CityCtrl.setAcivityBtnRed(button, day_list.some(({ status }) => status === due));
  }
}
