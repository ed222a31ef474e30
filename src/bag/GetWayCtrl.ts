import { CtrlBase } from '../core/mvc/CtrlBase.ts';
import { ModelBase } from '../core/mvc/ModelBase.ts';
import { g } from '../core/g.ts';
import { printER } from '../core/log/Logger.ts';
import { ViewConst } from '../core/view/ViewConst.ts';

/** A way to an item, or to the feature that uses it. */
export interface WayRow {
  name: string;
  /** Which feature it leads to. */
  value: number;
}

/** Where items come from. */
export class GetWayCtrl extends CtrlBase {
  override m_curModel = new ModelBase();

  /** Tells where an item can be had: by its base id, or any record that carries one. */
  showGetWayUi(item: number | { base_id: number }): void {
    const baseId = typeof item === 'number' ? item : item.base_id;
    if (g.PropsCtrl.getItemDataConfigByBaseId(baseId)) this.showView(ViewConst.backpackNorGetWayTips);
    else printER(`GetWayCtrl.showGetWayUi,异常,配置表获取失败, base_id:${baseId}`);
  }

  getGetWayDataByKey(id: number): WayRow | null {
    return this.m_curModel.gConfData('client_data_json', 1)?.[id] ?? null;
  }

  /** Goes where a way leads. None of the features that it could lead to is open yet. */
  getWayHandler(way: WayRow | null): void {
    if (!way?.value) return;
    g.TipsCtrl.closeAllTips();
    g.ViewMgr.showTips('暂未开放');
  }
}
