/** Operations of the arena's controller: what waits for the player there. */
import { g } from '../../../../core/g.ts';
import { FunOpenType } from '../../../../core/role/FunOpenConst.ts';
import { EAwardStatus } from '../../arena/ArenaConst.ts';
import { figureKind, THREE_TEAMS_BADGES_EVT } from '../DzrConst.ts';

/** `hasChampions`: the best three are known anew. */
export function udRed(hasChampions = false): void {
  const { DzrCtrl } = g;
  const { mainDt } = DzrCtrl;
  if (!mainDt || !g.FunOpenCtrl.check(FunOpenType.DZR, false)) return;
  if (hasChampions) DzrCtrl.dzrMbRed = mainDt.itLs.some(one => one.type === figureKind.champion && !one.isMb);
  DzrCtrl.dzrBoxRed = mainDt.awardLs.some(({ status }) => status === EAwardStatus.canGain);
  g.CFightCtrl.udDzrRed(DzrCtrl.dzrRed);
  DzrCtrl.sendEvent(THREE_TEAMS_BADGES_EVT, DzrCtrl.dzrMbRed, DzrCtrl.dzrRzRed, DzrCtrl.dzrBoxRed);
}

/** Somebody has attacked the player, or he has read of it. */
export function tellRecords(isNew: boolean): void {
  g.DzrCtrl.dzrRzRed = isNew;
  udRed();
}
