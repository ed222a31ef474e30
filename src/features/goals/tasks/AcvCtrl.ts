import { g } from '../../../core/g.ts';
import { pringtAll } from '../../../core/log/Logger.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import { joined } from '../../../core/utils/join.ts';
import { openFeature } from '../../../core/view/openFeature.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { Answer } from '../../../net/schema/index.ts';
import * as achievements from './achievements.ts';
import { SHOW_TASK_PAGE_EVT } from './AcvConst.ts';
import { AcvModel } from './AcvModel.ts';
import * as badges from './badges.ts';
import * as dailyTasks from './dailyTasks.ts';
import * as generalPass from './generalPass.ts';
import { dailyWays, taskWays } from './ways.ts';

/** What there is to do, what it brings, and how one gets there. */
export class AcvCtrl extends joined(CtrlBase<AcvModel>, achievements, badges, dailyTasks, generalPass) {
  override m_curModel = new AcvModel();
  /** Achievements, daily tasks, and the states of the boxes for the day's activity; none until the server has told them. */
  acvDt?: Answer<12501>['achieve_list'];
  taskDt?: Answer<30501>['task_list'];
  tskStateLs?: number[];
  curActive?: number;
  maxActive?: number;
  /** The general battle pass: its season, the free rewards of its levels, what was claimed and what there is to do. */
  zlInfoDt?: Omit<Answer<19121>, 'lev_award_list'>;
  zlLevRwDt?: Answer<19121>['lev_award_list'];
  zlTskDt?: Answer<19122>;
  /** What it keeps was asked for. */
  isSend = false;
  /** The page that the screen is to show: tasks, or achievements. */
  acvPage = 0;

  override regNetLit(): void {
    this.aNetLit(12501, this.scmd12501);
    this.aNetLit(12502, this.scmd12502);
    this.aNetLit(12503, this.scmd12503);
    this.aNetLit(30501, this.scmd30501);
    this.aNetLit(30502, this.scmd30502);
    this.aNetLit(30503, this.scmd30503);
    this.aNetLit(30504, this.scmd30504);
    this.aNetLit(30505, this.scmd30505);
    this.aNetLit(19121, this.scmd19121);
    this.aNetLit(19122, this.scmd19122);
    this.aNetLit(19123, this.scmd19123);
    this.aNetLit(19124, this.scmd19124);
    this.aNetLit(19125, this.scmd19125);
    for (const command of [19126, 19127, 19128, 19129, 19130, 19131] as const) this.aNetLit(command, this.showPassRefusal);
  }

  override initBeforeData(): void {
    this.reqDataBeforeArr = [{ level: g.FunOpenCtrl.getFunOpenLev(FunOpenType.TASK), fun: this.sendMsg }];
  }

  sendMsg(): void {
    if (this.isSend) return;
    this.isSend = true;
    this.send12501();
    this.send30501();
    this.send19121();
    this.send19122();
  }

  override clearCtrlState(): void {
    this.acvDt = this.taskDt = this.tskStateLs = this.curActive = this.maxActive = undefined;
    this.zlInfoDt = this.zlLevRwDt = this.zlTskDt = undefined;
    this.isSend = false;
    this.acvPage = 0;
  }

  /** Opens the screen at a page, or turns to it. */
  openAcvAct(page = 0): void {
    this.acvPage = page;
    if (this.showView(ViewConst.taskMainUi)) this.sendEvent(SHOW_TASK_PAGE_EVT, page);
  }

  /** The screen has been created. */
  exeAcvAct(): void {
    this.send12501();
    this.upTskPageRed();
    this.upPageRed();
    this.sendEvent(SHOW_TASK_PAGE_EVT, this.acvPage);
    if (this.zlInfoDt?.status !== 1) return;
    this.send19121();
    this.send19122();
  }

  /** Leads to where one does what a task counts, by its `EType`. */
  jumpToFunc(type: number): void {
    const ways = taskWays[type];
    if (!ways) return pringtAll(`AcvCtrl.jumpToFunc, ${type}`);
    for (const way of ways) openFeature(...way);
  }

  /** The same by the id of a daily task. */
  taskGoFunc(taskId: number): void {
    const way = dailyWays[taskId];
    if (way) openFeature(...way);
  }
}
