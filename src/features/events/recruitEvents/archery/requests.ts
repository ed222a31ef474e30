/** Operations of the events' controller: archery, where each arrow wins one of nine prizes. The festivals' hall shows it. */
import { g } from '../../../../core/g.ts';
import { compareUp } from '../../../../core/utils/sorting.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { findGoodsNum } from '../../../../ui/item/owned.ts';
import { BASE_ID_ARROW } from '../../../../ui/item/PropsConst.ts';
import { EEnterType } from '../../activityHall/DesenoActivityConst.ts';
import { getModel, isOpen, light, place } from '../standing.ts';
import { ARCHERY_ARROWS_BOUGHT_EVT, ARCHERY_SHOT_EVT, ARCHERY_TARGETS_EVT } from '../SwingGiftConst.ts';
import { costOfShot } from './table.ts';

export function hearArchery(): void {
  const { SwingGiftCtrl: ctrl } = g;
  ctrl.aNetLit(19085, targets => {
    getModel().scmd19085Data = targets;
    targets.turntable_items.sort(compareUp('index'));
    place(placed(targets), isOpen(targets) && isAnyLeft(targets), isOpen(targets) && canShoot(targets));
    if (isOpen(targets)) ctrl.sendEvent(ARCHERY_TARGETS_EVT, targets);
  });
  ctrl.aNetLit(19086, shot => {
    const { scmd19085Data: targets } = getModel();
    if (!ctrl.isGranted(shot) || !targets) return;
    targets.total = shot.total;
    for (const prize of targets.turntable_items) if (prize.index === shot.index) prize.status = 1;
    light(placed(targets), canShoot(targets));
    // Who has left meanwhile sees no arrow fly.
    if (getModel().hasEventListener(ARCHERY_SHOT_EVT)) ctrl.sendEvent(ARCHERY_SHOT_EVT, shot);
    else g.BackpackCtrl.showArrowEndReward();
  });
  ctrl.aNetLit(19087, bought => {
    const { scmd19085Data: targets } = getModel();
    if (!ctrl.isGranted(bought) || !targets) return;
    light(placed(targets), true);
    ctrl.sendEvent(ARCHERY_ARROWS_BOUGHT_EVT);
  });
}

export function send19085(activity_id: number): void {
  g.SwingGiftCtrl.snMsg(19085, { activity_id });
}
/** Shoots an arrow. */
export function send19086(): void {
  g.SwingGiftCtrl.snMsg(19086);
}
/** The player has more arrows, or fewer. */
export function countArrows(): void {
  const { scmd19085Data: targets } = getModel();
  if (targets) light(placed(targets), isOpen(targets) && canShoot(targets));
}
/** Buys arrows. */
export function send19087(buy_num: number): void {
  g.SwingGiftCtrl.snMsg(19087, { buy_num });
}

const placed = ({ activity_id }: Answer<19085>) => ({ activity_id, entrance: EEnterType.midm });
const isAnyLeft = ({ turntable_items }: Answer<19085>) => turntable_items.some(({ status }) => !status);

/** Whether there is a prize left, and the arrows for the next shot. */
function canShoot(targets: Answer<19085>): boolean {
  const cost = costOfShot(targets.unique_id, targets.total + 1);
  return cost !== undefined && isAnyLeft(targets) && cost <= findGoodsNum(BASE_ID_ARROW);
}
