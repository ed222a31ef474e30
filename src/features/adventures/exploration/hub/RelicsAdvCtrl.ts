import { g, tell } from '../../../../core/g.ts';
import { CtrlBase } from '../../../../core/mvc/CtrlBase.ts';
import { ModelBase } from '../../../../core/mvc/ModelBase.ts';
import { openFeature } from '../../../../core/view/openFeature.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import { dailyDungeonType } from '../../dungeons/DailyDungeonConst.ts';
import { EXPLORATION_WAYS_EVT, IFightType, type RelicsItem, type RelicsRow } from './RelicsAdvConst.ts';

class RelicsAdvModel extends ModelBase {
  getConfig(): Record<string, RelicsRow> {
    return this.gConfData('relics_adv_data_json', 'relicsAdv') ?? {};
  }
}

/** By type: whether something waits there, and how the player gets there. */
const features: Record<number, { isRed: () => unknown; open: () => void } | undefined> = {
  [IFightType.dahan]: { isRed: () => g.AdvCtrl.getRed(), open: () => openFeature('AdvCtrl', 'clkAdv') },
  [IFightType.penglai]: { isRed: () => g.DailyDungeonCtrl.gFaRP(), open: () => openFeature('DailyDungeonCtrl', 'openFaMainUi') },
  [IFightType.ysEct]: { isRed: () => g.YsEctCtrl._isRed, open: () => g.YsEctCtrl.opYsEct() },
  [IFightType.yytx]: { isRed: () => tell('DiceCtrl', 'getRed'), open: () => openFeature('DiceCtrl', 'opDiceUi') },
};

/** The hub of explorations: four ways into the unknown, each with the level that opens it. */
export class RelicsAdvCtrl extends CtrlBase<RelicsAdvModel> {
  override m_curModel = new RelicsAdvModel();

  openRelAdvUi(): void {
    this.checkRed();
    this.showView(ViewConst.relicsAdvUi, ['hero/ll_bg_1.jpg']);
  }

  /** It has been created. */
  exeRelAdvUi(): void {
    g.DailyDungeonCtrl.send11004(dailyDungeonType.fairyland);
    this.sendEvent(EXPLORATION_WAYS_EVT, this.getDataList());
  }

  closeRelAdvUi(): void {
    this.closeView(ViewConst.relicsAdvUi);
  }

  getDataList(): RelicsItem[] {
    const role = g.RoleCtrl.getRoleInfo();
    if (!role) return [];
    return Object.entries(this.m_curModel.getConfig()).map(([key, row]) => {
      const type = Number(key);
      return { ...row, type, isOpen: role.lev >= row.lev, red: this.checkRelAdvRp(type) };
    });
  }

  checkRelAdvRp(type: number): boolean {
    return !!features[type]?.isRed();
  }

  /** Something may wait in one of them, or no longer. */
  checkRed(): void {
    if (g.ViewMgr.viewIsVisible(ViewConst.relicsAdvUi)) this.sendEvent(EXPLORATION_WAYS_EVT, this.getDataList());
  }

  clickItem({ type }: RelicsItem): void {
    features[type]?.open();
  }
}
