import { getTimer } from '../../../engine/ticker.ts';
import { g } from '../../../core/g.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import { joined } from '../../../core/utils/join.ts';
import type { int64 } from '../../../net/int64.ts';
import { BattleChain } from '../../battles/fight/BattleChain.ts';
import type { BoutVo, HallVo, ResultVo, TeamVo } from './DzrConst.ts';
import { DzrModel } from './DzrModel.ts';
import * as badges from './hall/badges.ts';
import * as hall from './hall/hall.ts';
import * as matches from './matches/matches.ts';
import * as records from './records/records.ts';
import * as teams from './teams/teams.ts';

/** 群英会: on three days a week players of all zones send three teams against three others. The server decides it all. */
export class DzrCtrl extends joined(CtrlBase<DzrModel>, hall, badges, teams, matches, records) {
  override m_curModel = new DzrModel();
  /** None before the server has told it. */
  mainDt?: HallVo;
  /** How many teams of the defence may be hidden, and the kinds of those that are marked so. */
  maxHide = 1;
  hideLs: number[] = [];
  /** The teams that the server told last. */
  fsDtLs?: TeamVo[];
  /** Whom the player looks at before a match. */
  tzIndex = 0;
  tzId?: int64;
  /** The bouts of a match that is watched: all of them, and those that have begun. */
  matchBouts: BoutVo[] = [];
  dzrFrLs: BoutVo[] = [];
  /** How it went, until that shows. */
  resultDt?: ResultVo;
  /** When two teams were swapped last, by the player's own clock. */
  lastTime = getTimer();
  /** The game has begun: it is also to be known whether there is somebody to worship. */
  isDlFlg = false;
  dzrRzRed = false;
  dzrMbRed = false;
  dzrBoxRed = false;
  readonly bouts = new BattleChain<int64>(id => g.KfLolCtrl.sendCVideo(id), () => this.finishFight());

  override regNetLit(): void {
    this.aNetLit(31801, this.on31801);
    this.aNetLit(31803, this.on31803);
    this.aNetLit(31805, this.on31805);
    this.aNetLit(31806, this.on31806);
    this.aNetLit(31807, () => this.tellRecords(true));
    this.aNetLit(31809, this.on31809);
    this.aNetLit(31810, this.on31810);
    this.aNetLit(31811, this.on31811);
    this.aNetLit(31812, this.on31812);
    this.aNetLit(31813, this.on31813);
    this.aNetLit(31814, ({ list }) => g.ComEmbattleCtrl.embattleBackList(list));
    this.aNetLit(31815, this.on31815);
    this.aNetLit(31816, this.on31816);
    this.aNetLit(31819, this.on31819);
    this.aNetLit(31820, this.on31820);
    this.aNetLit(31821, this.on31821);
    // What these change is told by itself.
    for (const command of [31802, 31804, 31817] as const) this.aNetLit(command, answer => void this.isGranted(answer));
  }

  override initBeforeData(): void {
    this.reqDataBeforeArr = [{ level: g.FunOpenCtrl.getFunOpenLev(FunOpenType.DZR), fun: this.sendEvt }];
  }

  override clearCtrlState(): void {
    this.bouts.forget();
    this.beginAnew(new DzrCtrl() as this, 'bouts');
  }

  override finishAutoConnect(): void {
    this.bouts.lineStands();
  }

  /** Whether something waits for the player there: its button in the hub of contests wears that. */
  get dzrRed(): boolean {
    return g.FunOpenCtrl.check(FunOpenType.DZR, false) && (this.dzrMbRed || this.dzrRzRed || this.dzrBoxRed);
  }

  /** Whether it is one of its days. */
  opStatus(): boolean {
    return g.GlobalCtrl.serverStatus?.kf_multiarena_status === 1;
  }
}
