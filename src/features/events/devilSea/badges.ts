/** The badges of the devil sea: one for each thing that waits on its pages. */
import type { EventDispatcher } from '../../../engine/events.ts';
import { g } from '../../../core/g.ts';
import { BATTLE_PASS_CHANGED_EVT, BATTLE_PASS_VALUE_EVT, ZhanLingType } from '../../../core/lists/RechargeConst.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import type { RedTrigger } from '../../../ui/red/RedMgr.ts';
import { RedType } from '../../../ui/red/RedType.ts';
import { ETaskState } from '../../goals/tasks/AcvConst.ts';
import { getGridAwardVo, isBoxDue } from './board/board.ts';
import {
  DEVIL_SEA_BOARD_EVT, DEVIL_SEA_BOSS_EVT, DEVIL_SEA_DAMAGE_REWARDED_EVT, DEVIL_SEA_EXCHANGE_SEEN_EVT, DEVIL_SEA_PACKS_EVT,
  DEVIL_SEA_PAYMENT_REWARDED_EVT, DEVIL_SEA_PAYMENTS_EVT, DEVIL_SEA_REWARD_CELLS_EVT, DEVIL_SEA_SEALS_UNDONE_EVT,
  DEVIL_SEA_TASK_CLAIMED_EVT, DEVIL_SEA_TASK_PROGRESS_EVT, DEVIL_SEA_TASKS_EVT, DEVIL_SEA_WEEK_OVER_EVT, taskGroup, treasureGridMaxNum,
  treasureStatus,
} from './DevilSeaConst.ts';
import { bSellOutState, getChargeAwardStatus } from './offers/payments.ts';
import { getTaskInfo } from './pass/tasks.ts';

const after = (target: EventDispatcher, ...names: RedTrigger['name'][]): RedTrigger[] => names.map(name => ({ name, target }));

function leaf(key: string, isDue: () => boolean, events: RedTrigger[]): void {
  const redFunc = () => g.FunOpenCtrl.check(FunOpenType.DEVILSEA, false) && isDue();
  g.RedMgr.register(key, { redFunc, events, funOpenId: FunOpenType.DEVILSEA });
}

/** As play begins. */
export function registerSeaReds(): void {
  const { DevilSeaCtrl } = g;
  const own = (...names: RedTrigger['name'][]) => after(DevilSeaCtrl.m_curModel, ...names);
  const pass = after(g.RechargeCtrl.m_curModel, BATTLE_PASS_CHANGED_EVT, BATTLE_PASS_VALUE_EVT);

  g.RedMgr.register(RedType.DevilSeaHallUi, { childs: [
    RedType.DevilSeaHallUi_treasure, RedType.DevilSeaHallUi_fight, RedType.DevilSeaHallUi_zhanling, RedType.DevilSeaHallUi_gift, RedType.DevilSeaHallUi_soul,
  ] });
  g.RedMgr.register(RedType.DevilSeaHallUi_treasure, { childs: [
    RedType.DevilSeaHallUi_treasure_box, RedType.DevilSeaHallUi_treasure_reward, RedType.DevilSeaHallUi_treasure_exchange,
  ] });
  g.RedMgr.register(RedType.DevilSeaHallUi_zhanling, { childs: [RedType.DevilSeaHallUi_zhanling_award, RedType.DevilSeaHallUi_zhanling_task] });

  // The board stays open for longer than all else.
  leaf(RedType.DevilSeaHallUi_treasure_box, isBoxDue, own(DEVIL_SEA_BOARD_EVT, DEVIL_SEA_SEALS_UNDONE_EVT));
  leaf(RedType.DevilSeaHallUi_treasure_exchange, () => !DevilSeaCtrl.isOpenTreasureExchange, own(DEVIL_SEA_EXCHANGE_SEEN_EVT));
  leaf(RedType.DevilSeaHallUi_treasure_reward, isRewardCellDue, own(DEVIL_SEA_BOARD_EVT, DEVIL_SEA_SEALS_UNDONE_EVT, DEVIL_SEA_REWARD_CELLS_EVT));

  const timed = (key: string, isDue: () => boolean, events: RedTrigger[]) =>
    leaf(key, () => DevilSeaCtrl.bInActTime() && isDue(), [...events, ...own(DEVIL_SEA_WEEK_OVER_EVT)]);
  timed(RedType.DevilSeaHallUi_fight, isHarmDue, own(DEVIL_SEA_BOSS_EVT, DEVIL_SEA_DAMAGE_REWARDED_EVT));
  timed(RedType.DevilSeaHallUi_zhanling_award, () => g.RechargeCtrl.isShowTermRedByTermId(ZhanLingType.zhanLingType_3, 1), pass);
  timed(RedType.DevilSeaHallUi_zhanling_task, () => !!getTaskInfo(taskGroup)?.some(({ status }) => status === ETaskState.finish),
    own(DEVIL_SEA_TASKS_EVT, DEVIL_SEA_TASK_CLAIMED_EVT, DEVIL_SEA_TASK_PROGRESS_EVT));
  timed(RedType.DevilSeaHallUi_gift, isPackFree, own(DEVIL_SEA_PACKS_EVT));
  timed(RedType.DevilSeaHallUi_soul, isPaymentDue, own(DEVIL_SEA_PAYMENTS_EVT, DEVIL_SEA_PAYMENT_REWARDED_EVT));
}

const isRewardCellDue = () =>
  Array.from({ length: treasureGridMaxNum }, (_, index) => getGridAwardVo(index + 1)).some(cell => cell?.state === treasureStatus.CAN_GET);

function isHarmDue(): boolean {
  const { scmd19375Data: record, m_curModel } = g.DevilSeaCtrl;
  return !!record && m_curModel.getDevilseaChallengeConfig()
    .some(({ id, harm }) => harm <= record.hurt.dataNum && !record.hurt_award_ids.some(one => one.id === id));
}

function isPackFree(): boolean {
  const pack = g.DevilSeaCtrl.m_curModel.getFreeGiftCfgVo();
  return !!g.DevilSeaCtrl.dic19380Data && !!pack && !bSellOutState(pack.gift_id);
}

function isPaymentDue(): boolean {
  const { scmd19378Data: record, m_curModel } = g.DevilSeaCtrl;
  return !!record && m_curModel.getDevilseaRechargeConfig().some(({ id, charge }) => charge <= record.charge_money && !getChargeAwardStatus(id));
}
