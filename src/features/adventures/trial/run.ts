/** Operations of the trial's controller: a run, from the choice of a buff over the stages that it brings to the result. */
import { g } from '../../../core/g.ts';
import { embattleType } from '../../../core/lists/EmbattleConst.ts';
import { ENDLESS_TRIAL_RESULT_EVT } from '../../../core/lists/FightConst.ts';
import { funcGroup } from '../../../core/lists/MainConst.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { HeroVo } from '../../heroes/hero/roster/HeroVo.ts';
import { int64 } from '../../../net/int64.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { EState, TRIAL_BUFF_OFFER_EVT, TRIAL_STAGE_CHANGED_EVT, TRIAL_STAGES_FOUGHT_EVT, TRIAL_STATE_EVT } from './ETConst.ts';
import { addHFightId } from './rewards.ts';

/** How the trial stands. */
export interface TrialState {
  /** The highest stage that was ever passed, and the one that a run starts from. */
  maxId: number;
  sId: number;
  /** An `EState`. */
  status: number;
  /** How many stages were passed today. */
  maxNums: number;
  /** The stages whose reward for the first clear was taken, and those that were passed today; the lowest first. */
  fAwrdIds: number[];
  psIds: number[];
}

/** Another player's hero in the line-up. */
export interface Helper {
  role_id: int64;
  pos: number;
  hero_data: HeroVo;
}

const files = ['endlesstrial.json'];
const mainFiles = [...files, 'endlesstrial/swzmBg.jpg'];
const idsOf = (list: { id: number }[]) => list.map(({ id }) => id).sort((one, other) => one - other);

// ---- how it stands

/** 0: the player enters the trial; 1: only the state is wanted. */
export function sd11030(sign = 0): void {
  g.ETCtrl.snMsg(11030, { sign });
}

export function rv11030(answer: Answer<11030>): void {
  const { ETCtrl } = g;
  const { sign, max_id: maxId, start_id: sId, status, today_max_count: maxNums, first_award_ids, today_pass_ids } = answer;
  const state = ETCtrl.endLsData = { maxId, sId, status, maxNums, fAwrdIds: idsOf(first_award_ids), psIds: idsOf(today_pass_ids) };
  ETCtrl.maxId = maxId;
  // A run that goes on has passed its first stages.
  ETCtrl.hasPassed ||= status === EState.fighting;
  ETCtrl.updateRed();
  if (sign) ETCtrl.sendEvent(TRIAL_STATE_EVT, state);
  else if (status !== EState.fighting) opElessTUi();
  else if (!ETCtrl.is_quit_fight) opEBuffUi();
  ETCtrl.is_quit_fight = false;
}

/** The way into the trial. */
export function opLessUi(): void {
  if (g.FunOpenCtrl.check(FunOpenType.ET_LV)) sd11030();
}

function opElessTUi(): void {
  const { ETCtrl, ViewMgr } = g;
  ETCtrl.hFightIdLs = [];
  if (ViewMgr.viewIsVisible(ViewConst.eTFightUi)) return;
  // What nobody has seen of the run before belongs to no other one.
  ETCtrl.hasPassed = false;
  g.BackpackCtrl.clearEndFRw();
  // It is only brought to the front if it was open.
  if (ViewMgr.viewIsVisible(ViewConst.eTMainUi)) ETCtrl.sendEvent(TRIAL_STATE_EVT, ETCtrl.endLsData!);
  ETCtrl.showView(ViewConst.eTMainUi, mainFiles);
}

/** The main screen has been created. */
export function exeElessTUi(): void {
  const { ETCtrl } = g;
  if (ETCtrl.endLsData) ETCtrl.sendEvent(TRIAL_STATE_EVT, ETCtrl.endLsData);
  ETCtrl.sd14020(1);
}

export function clsElessTUi(): void {
  g.ETCtrl.closeView(ViewConst.eTMainUi);
}

/** Who waits where a run begins; 0 for nobody. */
export const getEmBattleFightIndex = (): number => g.ETCtrl.m_curModel.getTriaGuanKa(g.ETCtrl.endLsData?.sId ?? 0)?.unit_id ?? 0;

// ---- the choice of a buff

/** The line-up stands behind it. `helper`: whom somebody has lent for the run. */
export function opEBuffUi(helper?: Helper): void {
  g.ETCtrl.helpD = helper;
  if (!g.ViewMgr.viewIsVisible(ViewConst.embattleUi)) g.EmbattleCtrl.openEmbattle(embattleType.trial);
  g.ETCtrl.showView(ViewConst.eTBfUi, files);
}

const helperSent = () => ({ assist_role_id: g.ETCtrl.helpD?.role_id ?? new int64(0, 0), assist_pos: g.ETCtrl.helpD?.pos ?? 0 });

/** The screen of the choice has been created. */
export function exeEBuffUi(): void {
  g.ETCtrl.snMsg(11033, helperSent());
}

export function clsEBuffUi(): void {
  g.ETCtrl.closeView(ViewConst.eTBfUi);
}

/** Without a stage there is nothing to choose: why, was said already. */
export function rv11033({ enter_id: eId, buff_list, hero_list: heroList }: Answer<11033>): void {
  if (!eId) return clsEBuffUi();
  setFightId(eId);
  g.ETCtrl.sendEvent(TRIAL_BUFF_OFFER_EVT, { eId, heroList, bfLs: buff_list.map(({ id }) => ({ id, bBuff: g.FightCtrl.m_curModel.getBuffData(id) })) });
}

export function choiceBuffId(buff_id: number): void {
  if (!g.FightCtrl.gCanFight()) return clsEBuffUi();
  if (g.ETCtrl.is_send_11031) return;
  g.ETCtrl.is_send_11031 = true;
  g.ETCtrl.snMsg(11031, { ...helperSent(), buff_id });
}

// ---- stages, one after another

/** All of them were fought at once. */
export function rv11031({ res, msg, is_win, buff_id, ids, is_quit }: Answer<11031>): void {
  const { ETCtrl } = g;
  ETCtrl.is_send_11031 = false;
  if (!res) return g.GlobalCtrl.showErrorMsg(msg);
  const fightIdLs = ids.map(({ id }) => id);
  Object.assign(ETCtrl, { is_quit: !!is_quit, isCgeSess: is_win === 1, fightIdLs, fResult: g.FightCtrl.m_curModel.getBuffData(buff_id) });
  if (!fightIdLs.length) return;
  ETCtrl.chain.begin(fightIdLs);
  ETCtrl.sendEvent(TRIAL_STAGES_FOUGHT_EVT, ETCtrl.fResult ?? null);
}

/** Asks for the battle on a stage. */
export function sendCVideo(id: number): void {
  g.ETCtrl.snMsg(11034, { id });
}

export function rv11034({ res, msg, id }: Answer<11034>): void {
  const { ETCtrl } = g;
  if (!res) {
    g.GlobalCtrl.showErrorMsg(msg);
  } else if (!ETCtrl.chain.isEmpty) {
    setFightId(id);
    if (ETCtrl.fightIdLs.includes(id - 1)) addHFightId(id - 1);
  }
  ETCtrl.chain.answered(!!res);
}

/** The stage that shows. Those below it are passed. */
function setFightId(id: number): void {
  const { ETCtrl } = g;
  ETCtrl.fightId = id;
  ETCtrl.maxId = Math.max(ETCtrl.maxId, id - 1);
  ETCtrl.sendEvent(TRIAL_STAGE_CHANGED_EVT);
}

/** A battle has ended; the player has skipped the rest. */
export const exeStageShow = (): void => g.ETCtrl.chain.goOn();
export const finishEtFight = (): void => g.ETCtrl.chain.stop();
export const isStageEmpty = (): boolean => g.ETCtrl.chain.isEmpty;

/** What shows over the battles. */
export function opETFightUi(): void {
  const { MainCtrl, ETCtrl } = g;
  if (!MainCtrl.isCurFunc(funcGroup.fight)) MainCtrl.selectMainFunc(funcGroup.fight);
  ETCtrl.showView(ViewConst.eTFightUi, files);
  clsEBuffUi();
}

/** There is no more to see: who has watched it gets to the result, or to the next buff. */
export function endChain(): void {
  const { ETCtrl } = g;
  const passed = ETCtrl.isCgeSess ? ETCtrl.fightIdLs : ETCtrl.fightIdLs.slice(0, -1);
  ETCtrl.hasPassed ||= passed.length > 0;
  leaveBattle(ETCtrl.isCgeSess && !ETCtrl.is_quit_fight && !ETCtrl.is_quit ? opEBuffUi : showRunResult);
  for (const id of passed) addHFightId(id);
}

/** The run's last battle was watched once more. */
export function endReplay(): void {
  leaveBattle(showRunResult);
}

function leaveBattle(goOn: () => void) {
  const { ETCtrl, MainCtrl } = g;
  if (MainCtrl.isCurFunc(funcGroup.fight)) {
    MainCtrl.selectMainFunc(funcGroup.city);
    goOn();
  } else {
    ETCtrl.closeView(ViewConst.eTFightUi);
  }
  MainCtrl.setMainUpVisible(true);
}

function showRunResult() {
  const { ETCtrl } = g;
  // Whoever has passed no stage at all has lost.
  if (!ETCtrl.isCgeSess && !ETCtrl.hasPassed) {
    sd11030(1);
    return ETCtrl.showViewThen(ViewConst.eTMainUi, () => g.FightCtrl.showFightFailUi(), mainFiles);
  }
  // Whoever has skipped the last battles has no report of them.
  const last = ETCtrl.fightIdLs.at(-1);
  g.FightCtrl.showFightSuccess(!!g.BackpackCtrl.gEndFightRw(), ENDLESS_TRIAL_RESULT_EVT, last ? { wanfaStr: `第${last}关` } : {});
  ETCtrl.is_quit_fight = false;
}

/** Gives up the run. */
export function sd11035(): void {
  g.ETCtrl.snMsg(11035);
}

/** The battle that shows ends at once, and leads to the result. */
export function rv11035({ res, msg }: Answer<11035>): void {
  if (!res) return g.GlobalCtrl.showErrorMsg(msg);
  g.ETCtrl.is_quit_fight = true;
  g.EntityMgr.fightPass(true);
}
