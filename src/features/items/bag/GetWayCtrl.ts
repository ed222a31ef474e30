import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { ModelBase } from '../../../core/mvc/ModelBase.ts';
import { g } from '../../../core/g.ts';
import { printER } from '../../../core/log/Logger.ts';
import { openFeature } from '../../../core/view/openFeature.ts';
import type { KnownItem } from '../../../ui/item/ItemRecord.ts';
import { activityWays, itemWays, openActivity } from './ways.ts';

/** A way to an item, or to the feature that uses it. */
export interface WayRow {
  name: string;
  /** Which feature it leads to. */
  value: number;
  /** The function that has to be open for it; none for "". */
  function_open_id: string;
}

/** Where items come from. */
export class GetWayCtrl extends CtrlBase {
  override m_curModel = new ModelBase();

  /** Tells where an item can be had: by its base id, or any record that carries one. */
  showGetWayUi(item: number | KnownItem | null | undefined): void {
    if (!item) return;
    const baseId = typeof item === 'number' ? item : item.base_id;
    const row = g.PropsCtrl.getItemDataConfigByBaseId(baseId);
    if (row) g.BackpackCtrl.openBagGetWayTips(typeof item === 'number' ? [] : item, row);
    else printER(`GetWayCtrl.showGetWayUi,异常,配置表获取失败, base_id:${baseId}`);
  }

  getGetWayDataByKey(id: number | string): WayRow | null {
    return this.m_curModel.gConfData('client_data_json', 1)?.[Number(id)] ?? null;
  }

  /** Goes where a way leads; tips of items make room. */
  getWayHandler(way: WayRow | null | undefined): void {
    if (!way?.value) return;
    g.TipsCtrl.closeAllTips();
    const feature = itemWays[way.value];
    const activities = activityWays[way.value];
    if (feature) openFeature(...feature);
    else if (activities && !openActivity(activities)) g.ViewMgr.showTips('活动已结束');
  }
}
