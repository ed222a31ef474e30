import { g } from '../../../core/g.ts';
import { embattleHelpType as helps } from '../../../core/lists/EmbattleConst.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import { joined } from '../../../core/utils/join.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import { BattleChain } from '../../battles/fight/BattleChain.ts';
import type { BuffRow } from '../../battles/fight/FightModel.ts';
import { type RulesSection, TRIAL_RULES_EVT } from './ETConst.ts';
import { ETModel } from './ETModel.ts';
import * as lending from './lending.ts';
import * as rewards from './rewards.ts';
import * as run from './run.ts';

/** The trial without end; heroes that players lend each other; and the popup in which the whole game explains its rules. */
export class ETCtrl extends joined(CtrlBase<ETModel>, run, rewards, lending) {
  override m_curModel = new ETModel();
  /** How the trial stands, once the server has told. */
  endLsData?: run.TrialState;
  /** The stage that shows, and the highest one below it that was passed. */
  fightId = 0;
  maxId = 0;
  /** The player's place on the board; 0 without one. */
  myRank = 0;

  // ---- the run
  /** Another player's hero, whom the line-up has for it. */
  helpD?: run.Helper;
  /** Stages were asked for, and haven't come. */
  is_send_11031 = false;
  readonly chain = new BattleChain(id => this.sendCVideo(id), () => this.endChain());
  /** The stages that it shows, the buff that was chosen for them, whether all were won, and whether the run has ended with them. */
  fightIdLs: number[] = [];
  fResult?: BuffRow;
  isCgeSess = false;
  is_quit = false;
  /** A stage was passed in this run. */
  hasPassed = false;
  /** The player has given up. */
  is_quit_fight = false;
  /** Stages that were seen since the main screen opened last, and that the server's count doesn't have yet. */
  hFightIdLs: number[] = [];

  // ---- lent heroes
  /** By the mode in which they help. */
  readonly assists = new Map<number, lending.AssistLists>();
  /** The faction whose tower they are shown for; 0 for the trial. */
  ScType = 0;

  override regNetLit(): void {
    this.aNetLit(11030, this.rv11030);
    this.aNetLit(11031, this.rv11031);
    this.aNetLit(11032, this.rv11032);
    this.aNetLit(11033, this.rv11033);
    this.aNetLit(11034, this.rv11034);
    this.aNetLit(11035, this.rv11035);
    g.NetMgr.addUnheardListener(11031, () => this.is_send_11031 = false, this);
    g.NetMgr.addUnheardListener(11034, () => this.chain.unheard(), this);
    this.aNetLit(14020, this.rv14020);
    this.aNetLit(14021, this.rv14021);
    this.aNetLit(14022, this.rv14022);
    this.aNetLit(14023, this.rv14023);
  }

  /** Who comes far enough while he plays sees that something waits there. */
  override initBeforeData(): void {
    const { ET_LV, SING_CAMP } = FunOpenType;
    this.reqDataBeforeArr = ([[ET_LV, helps.emdless], [SING_CAMP, helps.singCamp]] as const)
      .map(([id, kind]) => ({ level: g.FunOpenCtrl.getFunOpenLev(id), fun: () => this.assists.has(kind) && this.updateRed(kind) }));
  }

  override reqDataBeforeEnter(): void {
    this.sd11030(1);
    for (const kind of Object.values(helps)) this.sd14020(kind);
  }

  override clearCtrlState(): void {
    this.chain.forget();
    this.beginAnew(new ETCtrl() as this, 'chain');
  }

  /** What was asked for over the old line never comes: the trial says by itself how it stands now. */
  override finishAutoConnect(): void {
    this.chain.lineStands();
    if (!this.is_send_11031) return;
    this.is_send_11031 = false;
    this.clsEBuffUi();
    this.sd11030();
  }

  /** Shows rules, section by section. */
  opETdescUi(sections: RulesSection[]): void {
    this.showViewThen(ViewConst.eTDescUi, () => this.sendEvent(TRIAL_RULES_EVT, sections));
  }
}
