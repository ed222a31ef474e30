/** The badges of the devil sea: one for each thing that waits on its pages. */
import type { EventDispatcher } from '../../../engine/events.ts';
import { g } from '../../../core/g.ts';
import { EVT_UPDATE_ZL_INFO, EVT_UPDATE_ZL_VALUE, ZhanLingType } from '../../../core/lists/RechargeConst.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import type { RedTrigger } from '../../../ui/red/RedMgr.ts';
import { RedType } from '../../../ui/red/RedType.ts';
import { ETaskState } from '../../goals/tasks/AcvConst.ts';
import { getGridAwardVo, isBoxDue } from './board/board.ts';
import {
  ACTIVITY_ENDTIME_EVT, CHALLENGE_INFO_EVT, GETHURTAWARD_INFO_EVT, GETSOULAWARD_INFO_EVT, GIFT_INFO_EVT, OPEN_TREASURE_EXCHANGE_EVT, PLAY_TREASURE_EFF_EVT,
  SOUL_INFO_EVT, TASK_INFO_EVT, taskGroup, TASKPROGRESS_INFO_EVT, TASKSTATUS_INFO_EVT, treasureGridMaxNum, treasureStatus, UPDATE_TREASURE_INFO_EVT,
  UPDATE_TREASURE_REWARD_GRID_EVT,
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
  const pass = after(g.RechargeCtrl.m_curModel, EVT_UPDATE_ZL_INFO, EVT_UPDATE_ZL_VALUE);

  g.RedMgr.register(RedType.DevilSeaHallUi, { childs: [
    RedType.DevilSeaHallUi_treasure, RedType.DevilSeaHallUi_fight, RedType.DevilSeaHallUi_zhanling, RedType.DevilSeaHallUi_gift, RedType.DevilSeaHallUi_soul,
  ] });
  g.RedMgr.register(RedType.DevilSeaHallUi_treasure, { childs: [
    RedType.DevilSeaHallUi_treasure_box, RedType.DevilSeaHallUi_treasure_reward, RedType.DevilSeaHallUi_treasure_exchange,
  ] });
  g.RedMgr.register(RedType.DevilSeaHallUi_zhanling, { childs: [RedType.DevilSeaHallUi_zhanling_award, RedType.DevilSeaHallUi_zhanling_task] });

  // The board stays open for longer than all else.
  leaf(RedType.DevilSeaHallUi_treasure_box, isBoxDue, own(UPDATE_TREASURE_INFO_EVT, PLAY_TREASURE_EFF_EVT));
  leaf(RedType.DevilSeaHallUi_treasure_exchange, () => !DevilSeaCtrl.isOpenTreasureExchange, own(OPEN_TREASURE_EXCHANGE_EVT));
  leaf(RedType.DevilSeaHallUi_treasure_reward, isRewardCellDue, own(UPDATE_TREASURE_INFO_EVT, PLAY_TREASURE_EFF_EVT, UPDATE_TREASURE_REWARD_GRID_EVT));

  const timed = (key: string, isDue: () => boolean, events: RedTrigger[]) =>
    leaf(key, () => DevilSeaCtrl.bInActTime() && isDue(), [...events, ...own(ACTIVITY_ENDTIME_EVT)]);
  timed(RedType.DevilSeaHallUi_fight, isHarmDue, own(CHALLENGE_INFO_EVT, GETHURTAWARD_INFO_EVT));
  timed(RedType.DevilSeaHallUi_zhanling_award, () => g.RechargeCtrl.isShowTermRedByTermId(ZhanLingType.zhanLingType_3, 1), pass);
  timed(RedType.DevilSeaHallUi_zhanling_task, () => !!getTaskInfo(taskGroup)?.some(({ status }) => status === ETaskState.finish),
    own(TASK_INFO_EVT, TASKSTATUS_INFO_EVT, TASKPROGRESS_INFO_EVT));
  timed(RedType.DevilSeaHallUi_gift, isPackFree, own(GIFT_INFO_EVT));
  timed(RedType.DevilSeaHallUi_soul, isPaymentDue, own(SOUL_INFO_EVT, GETSOULAWARD_INFO_EVT));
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
