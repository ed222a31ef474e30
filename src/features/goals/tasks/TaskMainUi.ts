/*
 * Holds the daily tasks and the achievements as two tabs, over a landscape that changes with the
 * tab. The index 0 or 1 links the tab list, the landscapes, the badges and the page number that
 * the controller sends, so all of them have to keep the same order.
 */
import { g } from '../../../core/g.ts';
import { type TabVo, TabViewBase } from '../../../core/view/TabViewBase.ts';
import { RedType } from '../../../ui/red/RedType.ts';
import { SHOW_TASK_PAGE_EVT } from './AcvConst.ts';
import { AcvPage } from './AcvPage.ts';
import { TaskPage } from './TaskPage.ts';

const tabs = (): TabVo[] => [
  { idx: 0, label: '任务', resName: 'rwcj_tab_rw', clz: TaskPage },
  { idx: 1, label: '成就', resName: 'rwcj_tab_cj', clz: AcvPage },
];

/** The landscape behind each of them, with what follows above and below in tall windows. */
const landscapes = [
  { picture: 'assets/icon/task/rwcj-rcrwBg.jpg', above: 'assets/icon/task/rwcj-rcrwBgUp.jpg', below: 'assets/icon/task/rwcj-rcrwBgDown.jpg' },
  { picture: 'assets/icon/task/rwcjBg.jpg', above: 'assets/icon/task/rwcjBgUp.jpg', below: 'assets/icon/task/rwcjBgDown.jpg' },
];

/** What there is to do each day, and what can be reached. */
export class TaskMainUi extends TabViewBase {
  constructor() {
    super();
    this.isMainUp = true;
    this.vCtrl = g.AcvCtrl;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.initTabList(tabs());
    this.bindTabRedType(0, RedType.task_view_task_index);
    this.bindTabRedType(1, RedType.task_view_achieve_index);
    this.aDEvtLit(SHOW_TASK_PAGE_EVT, event => this.setSelectIdx(event.getData()), this);
    // A start only: the controller's `exeAcvAct` sends the page that was asked for, and the
    // listener above turns to it.
    this.setSelectIdx(0);
  }

  override onTabChanged(): void {
    Object.assign(this.landscape!, landscapes[this.getSelectIdx()]);
  }
}
