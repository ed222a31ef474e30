/** Operations of the devil sea's controller: the boss, and what damage brings. */
import { g } from '../../../../core/g.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { DEVIL_SEA_BOSS_EVT, DEVIL_SEA_DAMAGE_REWARDED_EVT } from '../DevilSeaConst.ts';

/** The place of the boss's unit in the table. */
const unit = 1;

export function send19375(): void {
  g.DevilSeaCtrl.snMsg(19375);
}

/** Fights it, with the line-up that was just saved. */
export function send19376(): void {
  g.DevilSeaCtrl.snMsg(19376);
}

/** Takes all that the day's damage has brought. */
export function send19377(): void {
  g.DevilSeaCtrl.snMsg(19377);
}

export function rv19375(record: Answer<19375>): void {
  g.DevilSeaCtrl.scmd19375Data = record;
  g.DevilSeaCtrl.sendEvent(DEVIL_SEA_BOSS_EVT, record);
}

export function rv19376({ res, msg, hurt }: Answer<19376>): void {
  if (res !== 1) return g.GlobalCtrl.showErrorMsg(msg);
  g.DevilSeaCtrl.hurt = hurt;
}

export function rv19377(answer: Answer<19377>): void {
  if (answer.res !== 1) return g.GlobalCtrl.showErrorMsg(answer.msg);
  const { scmd19375Data: record } = g.DevilSeaCtrl;
  if (!record) return;
  record.hurt_award_ids = answer.hurt_award_ids;
  g.DevilSeaCtrl.sendEvent(DEVIL_SEA_DAMAGE_REWARDED_EVT, answer);
}

export const getChallengeUnitId = (): number => g.DevilSeaCtrl.m_curModel.getDevilseaChallengeBaseCfgVo(unit)?.val ?? 0;
