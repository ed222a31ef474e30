import { CtrlBase } from '../core/mvc/CtrlBase.ts';
import { g } from '../core/g.ts';
import { printER } from '../core/log/Logger.ts';
import { ViewConst } from '../core/view/ViewConst.ts';

/** Where items come from. */
export class GetWayCtrl extends CtrlBase {
  /** Tells where an item can be had: by its base id, or any record that carries one. */
  showGetWayUi(item: number | { base_id: number }): void {
    const baseId = typeof item === 'number' ? item : item.base_id;
    if (g.PropsCtrl.getItemDataConfigByBaseId(baseId)) this.showView(ViewConst.backpackNorGetWayTips);
    else printER(`GetWayCtrl.showGetWayUi,异常,配置表获取失败, base_id:${baseId}`);
  }
}
