/** Operations of the hall's controller: what is given for points to who helps others to come back. The page is that of the pawnshop. */
import { activityStatus } from '../../../core/global/ComCt.ts';
import { g } from '../../../core/g.ts';
import { PAWNSHOP_EVT } from '../recruitEvents/SwingGiftConst.ts';
import { activityIds } from './DesenoActivityConst.ts';

export function hearReturnHelp(): void {
  const { DesenoActivityCtrl: ctrl } = g;
  ctrl.aNetLit(19096, shop => {
    ctrl.hasHelpShop = true;
    if (shop.status === activityStatus.open && shop.is_show_icon) g.SwingGiftCtrl.sendEvent(PAWNSHOP_EVT, shop);
  });
  ctrl.aNetLit(19097, result => ctrl.isGranted(result) && g.SwingGiftCtrl.closeYbShopBuyUi());
}

export function sd19096(activity_id: number): void {
  g.DesenoActivityCtrl.snMsg(19096, { activity_id });
}
export function sd19097(id: number, num: number): void {
  g.DesenoActivityCtrl.snMsg(19097, { id, num });
}
export function sd19098(): void {
  g.DesenoActivityCtrl.snMsg(19098);
}

export function helpPointsChanged(): void {
  if (g.DesenoActivityCtrl.hasHelpShop) sd19096(activityIds.returnHelp);
}
