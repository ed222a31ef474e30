import { g } from '../../../core/g.ts';
import { ERoundFightType, FIGHT_ENEMY_INFO_EVT } from '../../../core/lists/FightConst.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { joined } from '../../../core/utils/join.ts';
import type { Answer } from '../../../net/schema/index.ts';
import type { BattleChain } from './BattleChain.ts';
import * as closing from './ends/closing.ts';
import * as results from './ends/results.ts';
import * as routes from './ends/routes.ts';
import * as statistics from './ends/statistics.ts';
import * as successInfo from './ends/successInfo.ts';
import { FightModel } from './FightModel.ts';
import * as reports from './reports.ts';
import * as requests from './requests.ts';
import * as skills from './skills.ts';

/** Battles: takes the server's reports, has them played, and leads on from their ends. */
export class FightCtrl extends joined(
  CtrlBase<FightModel>, closing, reports, requests, results, routes, skills, statistics, successInfo,
) {
  override m_curModel = new FightModel();
  /** The battle that was accepted last, until its result screen closes. */
  m_roundFightData?: Answer<14002>;
  /** Its show is still on its way. */
  isBattleComing = false;
  /** The kind of battle under way. */
  m_fightType: number = ERoundFightType.none;
  /** A battle ends while the player is on another tab. */
  isUnwatched = false;
  /** The call that looks whether the player has time for a battle's result; 0 when none waits. */
  waitingResult = 0;
  /** The endless trial is on: the next report goes on with the same heroes. */
  m_isShowEndless = false;
  /** Battles that are watched one after another. */
  chain?: BattleChain<any>;
  /** The record that was asked for last was shown in the chat. */
  isShownInChat = false;
  /** The offer's battle that was asked for last (`FightPreViewId`). */
  curPreViewId = 0;
  /** Opens again what has shown the battle under way. */
  backFromPreview?: () => void;
  /** What an attack on another guild's booty changed; none before the first. */
  scmd_14048?: Answer<14048>;

  override regNetLit(): void {
    g.ViewMgr.turns.holdWhile(() => this.isShowOn());
    this.aNetLit(14002, this.recvFightFrame);
    this.aNetLit(14009, answer => {
      if (!answer.res) this.isShownInChat = false;
      this.tellFailure(answer);
    });
    this.aNetLit(14013, this.tellFailure);
    this.aNetLit(14014, stats => this.showFightCountUi(stats));
    this.aNetLit(14015, enemies => g.EmbattleCtrl.sendEvent(FIGHT_ENEMY_INFO_EVT, enemies));
    this.aNetLit(14048, change => this.scmd_14048 = change);
  }

  /** Play has ended: so has the battle, without a result. */
  override clearCtrlState(): void {
    g.EntityMgr.dropRoundFight();
    g.Schedule.removeTimesCall(this.waitingResult);
    this.waitingResult = 0;
    this.m_roundFightData = this.scmd_14048 = this.chain = undefined;
    this.m_fightType = ERoundFightType.none;
    this.m_isShowEndless = this.isBattleComing = this.isShownInChat = false;
  }
}
