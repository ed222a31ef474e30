import { g } from '../../../../core/g.ts';
import { FunOpenType } from '../../../../core/role/FunOpenConst.ts';
import { type TabVo, TabViewBase } from '../../../../core/view/TabViewBase.ts';
import { RedType } from '../../../../ui/red/RedType.ts';
import { RunningManUi } from './RunningManUi.ts';
import { SCampCopyUi } from './SCampCopyUi.ts';
import { tabType } from './TowerConst.ts';

const tabs = (): TabVo[] => [
  { idx: tabType.runningMan, label: '通天塔', resName: 'sxt_tab_ttt', clz: RunningManUi },
  { idx: tabType.singCamp, label: '四灵塔', resName: 'sxt_tab_sxt', clz: SCampCopyUi, funOpenType: FunOpenType.SING_CAMP },
];

/** The way into all towers: a page for that of heaven, and one for those of the factions. */
export class BabelEntraceUi extends TabViewBase {
  constructor() {
    super();
    this.isMainUp = true;
    this.vCtrl = g.DailyDungeonCtrl;
    this.showMask();
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.initTabList(tabs());
    this.bindTabRedType(tabType.runningMan, RedType.BabelEntrace_runningMan);
    this.bindTabRedType(tabType.singCamp, RedType.BabelEntrace_singCamp);
  }

  override onShow(): void {
    super.onShow();
    const wanted = g.DailyDungeonCtrl.m_curModel.m_select_scp_index ? tabType.singCamp : tabType.runningMan;
    this.setSelectIdx(this.getTabIsOpen(wanted) ? wanted : this.getFirstOpenIdx());
  }

  override onTabChanged(): void {
    if (this.getSelectIdx() === tabType.runningMan) g.DailyDungeonCtrl.exeRunMan();
    else g.DailyDungeonCtrl.exeSCpCy();
  }

  /** Its page shows the tower of heaven from the first moment on. */
  override selectButton(button: Parameters<TabViewBase['selectButton']>[0]): void {
    if (button.vo.idx === tabType.runningMan) g.DailyDungeonCtrl.RmType = 0;
    super.selectButton(button);
  }
}
