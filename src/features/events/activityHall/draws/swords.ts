/** Operations of the hall's controller: flying swords are drawn. */
import { g } from '../../../../core/g.ts';
import { EShowType } from '../../../../core/lists/RecruitConst.ts';
import { tabType as shop } from '../../../../core/lists/ShopConst.ts';
import { BASE_ID_CHARGER_ID } from '../../../../ui/item/PropsConst.ts';
import type { EventDraw } from '../../halls/draws/EventDraw.ts';
import { HALL_SWORD_DRAW_EVT } from '../DesenoActivityConst.ts';
import { goalStatus } from '../goals.ts';

const getModel = () => g.DesenoActivityCtrl.getCurlModel();

export const swordDraw: EventDraw = {
  name: '飞剑招募', token: BASE_ID_CHARGER_ID, tokenIcon: `tubiao_${BASE_ID_CHARGER_ID}`, way: EShowType.charger, show: { effect: 1000019 },
  record: () => getModel().scmd30611Data,
  row: () => getModel().swords.run(getModel().scmd30611Data?.term_id),
  send: times => sd30612(times),
  claim: stage => sd30613(stage),
};

export function hearSwords(): void {
  const { DesenoActivityCtrl: ctrl } = g;
  ctrl.aNetLit(30611, record => {
    if (!record.status || g.RoleCtrl.getRoleLv() < (getModel().swords.setting('horse_draw_role_lev') ?? Infinity)) return;
    getModel().scmd30611Data = record;
    told();
  });
  ctrl.aNetLit(30612, ({ res, msg, ...drawn }) => {
    if (!ctrl.isGranted({ res, msg })) return ctrl.drawing.end();
    update(drawn);
    ctrl.drawing.show();
  });
  ctrl.aNetLit(30613, ({ res, msg, ...stages }) => ctrl.isGranted({ res, msg }) && update(stages));
}

function update(changed: object) {
  const record = getModel().scmd30611Data;
  if (!record) return;
  Object.assign(record, changed);
  told();
}

/** What is known has changed: something may be free, or to take. */
function told() {
  const model = getModel();
  const { left_free_times, stage_list } = model.scmd30611Data!;
  model.chargerRed = left_free_times > 0 || stage_list.some(({ status }) => status === goalStatus.due);
  model.checkXianShiActOpen();
  model.setRed();
  model.sendEvent(HALL_SWORD_DRAW_EVT);
}

export function sd30611(): void {
  g.DesenoActivityCtrl.snMsg(30611);
}
/** Draws once or ten times. */
export function sd30612(times: number): void {
  g.DesenoActivityCtrl.drawing.begin(() => g.DesenoActivityCtrl.snMsg(30612, { times }));
}
/** Takes what a number of draws has earned. */
export function sd30613(stage: number): void {
  g.DesenoActivityCtrl.snMsg(30613, { stage });
}

/** Where swords and their pieces are sold. */
export function showZmscView(): void {
  g.ShopCtrl.openShopUi(shop.hrs);
}
