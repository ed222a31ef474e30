/** Operations of the battle controller: a battle has ended, and its kind says what follows. */
import { ask, g, tell } from '../../../../core/g.ts';
import * as FightConst from '../../../../core/lists/FightConst.ts';
import { funcGroup, type MainFunc } from '../../../../core/lists/MainConst.ts';
import { pringtAll } from '../../../../core/log/Logger.ts';
import { turn } from '../../../../core/view/Turns.ts';
import { showCampaign } from './closing.ts';
import { showExchange, showFightFailUi, showRun } from './results.ts';

const { EFinghtExchangType: exchanges, ERoundFightType: kinds, FightPreViewId } = FightConst;
const { city, lilian } = funcGroup;

interface Ended {
  isWon: boolean;
  /** It was watched once more. */
  isRecord: boolean;
  isSkipped: boolean;
}

/** What follows; true where nothing does after that, and the kind stays until the next battle. */
type End = (battle: Ended) => unknown;

const each = (several: readonly number[], end: End) => Object.fromEntries(several.map(kind => [kind, end]));

/** By the kind of the battle. What is told to a feature that is still on its way is passed over. */
const ends: Readonly<Record<number, End | undefined>> = {
  [kinds.hangup]: ({ isWon }) => {
    showCampaign();
    if (isWon) return void g.FightCtrl.showFightSuccess();
    showFightFailUi();
    g.FightCtrl.sendEvent(FightConst.CAMPAIGN_BATTLE_LOST_EVT);
  },
  [kinds.cstCd]: ({ isRecord }) => {
    showCampaign();
    return isRecord;
  },
  [kinds.guildWar]: showCampaign,

  // ---- towers and dungeons
  [kinds.runningMan]: () => {
    g.DailyDungeonCtrl.rMFightSta = false;
    climbOn();
    showRun(kinds.runningMan);
  },
  ...each([kinds.dungeon, kinds.singCamp_wei, kinds.singCamp_shu, kinds.singCamp_wu, kinds.singCamp_qun], endDungeon),
  ...each([kinds.fairyland_wei, kinds.fairyland_shu, kinds.fairyland_wu, kinds.fairyland_qun], () => {
    backTo(city, () => {
      g.DailyDungeonCtrl.openFaMainUi();
      g.DailyDungeonCtrl.openFightBack();
    });
    showRun();
  }),
  [kinds.endlessTrial]: ({ isRecord, isSkipped }) => {
    const isGoingOn = g.FightCtrl.isStillEndlessFight();
    if (isSkipped || !isGoingOn) g.FightCtrl.m_isShowEndless = false;
    if (isRecord) tell('ETCtrl', 'endReplay');
    else tell('ETCtrl', isSkipped ? 'finishEtFight' : 'exeStageShow');
  },

  // ---- adventures
  [kinds.adventure]: ({ isWon }) => {
    const showResult = () => isWon ? g.AdvCtrl.triggerGridAward() : showFightFailUi();
    // A defeat lies above the floor, which may have to load.
    if (g.MainCtrl.isCurFunc(funcGroup.fight)) backTo(city, () => g.AdvCtrl.clkAdv(false, showResult));
    else showResult();
  },
  [kinds.maze]: ({ isWon, isRecord }) => {
    // The map shows the result as soon as it stands.
    if (g.MainCtrl.isCurFunc(funcGroup.fight)) backTo(lilian, () => g.MzCtrl.opMzUi(true, isWon, isRecord));
    else opMzRsl(isWon, isRecord);
  },
  [kinds.qmbg]: ({ isWon, isRecord }) => {
    if (g.MainCtrl.isCurFunc(funcGroup.fight)) backTo(city, () => g.ElrCtrl.opMain(true, isWon, isRecord));
    else opQmRsl(isWon, isRecord);
  },

  // ---- bosses
  [kinds.guild]: () => g.FightCtrl.showDungeonFightSuccess(),
  [kinds.guildBoss]: () => {
    openGuildBoss();
    const result = g.GldBsCtrl.get31204Data();
    showExchange(exchanges.guildJg, result && { value1: result.damage, value2: result.get_boss_score });
  },
  [kinds.guildBossSnatch]: ({ isWon }) => {
    openGuildBoss();
    const result = g.GldBsCtrl.get31206Data();
    if (isWon) showExchange(exchanges.guildQd, result && { value1: result.get_snatch_score });
    else showFightFailUi();
  },
  [kinds.actBs]: ({ isWon }) => {
    backTo(city, () => tell('ActBsCtrl', 'opActBsUi'));
    if (isWon) g.FightCtrl.opActBsSucc();
    else showFightFailUi();
  },
  [kinds.hyBs]: () => {
    backTo(city, () => tell('SwingGiftCtrl', 'openHyBsUi'));
    g.FightCtrl.showHyBsFightSuccess();
  },
  [kinds.devilsea]: () => {
    backTo(city);
    tell('DevilSeaCtrl', 'openDevilSeaHall', devilSeaBattles);
    g.FightCtrl.showDevilSeaFightSuccess();
  },
  [kinds.spiritAnimal_home_fight]: () => g.FightCtrl.showSpiritAnimalHomeFight(),

  // ---- against other players
  [kinds.challenge]: ({ isWon, isRecord }) => {
    showCampaign();
    if (isRecord) {
      tellHall();
      return true;
    }
    if (isWon) return showExchange(exchanges.qiecuo);
    showFightFailUi(kinds.challenge);
    g.FightCtrl.showExchangeEndUiData();
  },
  [kinds.arena]: ({ isWon, isRecord }) => {
    if (isRecord && tell('ArenaCtrl', 'isShowRcrd')) {
      tell('ArenaCtrl', 'backToArena');
      tell('ArenaCtrl', 'showRecordUi');
      tellHall();
    }
    tell('ArenaCtrl', isWon ? 'showChnlgeSuc' : 'showChnlgeFail');
    g.ViewMgr.turns.next(turn.offer);
  },
  [kinds.swd]: ({ isWon, isRecord }) => {
    // Who leaves a replay has its list forgotten.
    const isOfList = isRecord && (g.FightCtrl.isUnwatched || !!ask('SwdCtrl', '_isVdo'));
    backTo(city, () => tell('SwdCtrl', 'opMain', isOfList));
    if (!isOfList) opSwdRsl(isWon);
  },
  [kinds.gldWr]: () => g.FightCtrl.showGldWrScsUi(),
  [kinds.warlords]: () => backTo(city, () => tell('WarlordsCtrl', 'openWarMainUi', lastTab('WarlordsCtrl'))),
  [kinds.warlordsKf]: () => backTo(city, () => tell('WarlordsKfCtrl', 'openWarMainUi', lastTab('WarlordsKfCtrl'))),
  [kinds.kflol]: () => goOnWithSeries('KfLolCtrl'),
  [kinds.dzrVd]: () => goOnWithSeries('DzrCtrl'),

  // ---- films
  [kinds.kflolVd]: () => tell('KfLolCtrl', 'lookVdEnd'),
  [kinds.dzrfVd]: () => tell('DzrCtrl', 'lookVdEnd'),
  [kinds.video]: () => {
    backTo(city, () => tell('VdoCtrl', 'showVideoUi'));
    tellHall();
  },
  [kinds.share]: () => {
    backTo(city, () => g.ChatCtrl.openChatMainUi());
    tellHall();
  },
  [kinds.preView]: preViewFightResult,
};

/** Leads on from a battle that has been played, or skipped, as its kind wants it. */
export function executeFinishFight(isSkipped = false): void {
  const { FightCtrl, MainCtrl } = g;
  FightCtrl.isUnwatched = !MainCtrl.isCurFunc(funcGroup.fight);
  pringtAll(`executeFinishFight, type:${FightCtrl.m_fightType}, isSkipped:${isSkipped}`);
  const end = ends[FightCtrl.m_fightType] ?? (() => MainCtrl.selectMainFunc(MainCtrl.getSelectFuncIndex()));
  const isOver = end({ isWon: FightCtrl.getIsFightSuccess(), isRecord: FightCtrl.getIsRecord(), isSkipped }) === true;
  FightCtrl.isUnwatched = false;
  if (isOver) return;
  FightCtrl.resetFightType();
  g.HangupCtrl.comfirmUpdateChallengeView();
}

/** Who still watches on the tab of battles gets back to where he came from, and to the mode's screen there. */
function backTo(tab: MainFunc, open?: () => unknown) {
  if (!g.MainCtrl.isCurFunc(funcGroup.fight)) return;
  g.MainCtrl.returnFromBattle(tab);
  open?.();
}

// ---- towers and dungeons

/** The tower that is being climbed opens again. */
function climbOn() {
  g.MainCtrl.selectMainFunc(lilian);
  g.DailyDungeonCtrl.opSCpCyUi(g.DailyDungeonCtrl.RmType, true);
}

/** Of the daily dungeons, and the towers of the factions. */
function endDungeon(): boolean {
  const { DailyDungeonCtrl, FightCtrl } = g;
  const isTower = !FightCtrl.isJudgeFightType(kinds.dungeon);
  if (DailyDungeonCtrl.dunFightSta) {
    DailyDungeonCtrl.dunFightSta = false;
    backTo(lilian, () => g.DailyDungeonCtrl.openDDgn(DailyDungeonCtrl.dailyDungeonPage));
    showRun(kinds.dungeon);
  } else if (DailyDungeonCtrl.rMFightSta) {
    DailyDungeonCtrl.rMFightSta = false;
    if (g.MainCtrl.isCurFunc(funcGroup.fight)) climbOn();
    const progress = g.HeroCtrl.passjhNum;
    if (isTower && progress) {
      g.HeroCtrl.opMgJhUi(progress, () => FightCtrl.scFightBack());
      return true;
    }
    FightCtrl.scFightBack();
  } else if (isTower) {
    climbOn();
    showRun(kinds.dungeon);
  } else {
    // It was watched once more, and has no result to put away.
    g.MainCtrl.selectMainFunc(city);
    g.ViewMgr.turns.next();
  }
  g.BackpackCtrl.showFightEndReward();
  return false;
}

export function opMzRsl(isWon: boolean, isRecord: boolean): void {
  if (isWon) return g.FightCtrl.showExpeditionFightSuccess();
  showFightFailUi();
  if (!isRecord) g.MzCtrl.altSaveHp();
}

export function opQmRsl(isWon: boolean, _isRecord: boolean): void {
  if (isWon) g.FightCtrl.showExpeditionFightSuccess();
  else showFightFailUi();
}

// ---- bosses

/** The page of the devil sea for its battles. */
const devilSeaBattles = 1;

function openGuildBoss() {
  g.MainCtrl.returnFromBattle(lilian);
  g.GldBsCtrl.openGldBsUi();
}

// ---- against other players

/** The arena's result screens also serve the duels of swords. */
const swordDuels = 1;

export function opSwdRsl(isWon: boolean): void {
  tell('ArenaCtrl', isWon ? 'showChnlgeSuc' : 'showChnlgeFail', swordDuels);
}

/** The page that its contests showed last. */
function lastTab(contest: 'WarlordsCtrl' | 'WarlordsKfCtrl') {
  return (tell(contest, 'getCurlModel') as { select_tab_index: number } | undefined)?.select_tab_index;
}

/** Several battles follow each other; after the last one the campaign waits. */
function goOnWithSeries(series: 'KfLolCtrl' | 'DzrCtrl') {
  if (tell(series, 'isStageEmpty') !== false) showCampaign();
  tell(series, 'remainStage');
}

// ---- films

/** The hall of battles hears what was watched. */
function tellHall() {
  tell('VdoCtrl', 'opRslt', g.FightCtrl.m_roundFightData);
}

/** Back to what the battle was shown by. */
export function preViewFightResult(): void {
  const { curPreViewId, backFromPreview } = g.FightCtrl;
  backTo(city, backFromPreview);
  if (curPreViewId === FightPreViewId.NewFirstCharge) g.RechargeCtrl.showFirstChargeView();
  if (curPreViewId === FightPreViewId.MxAct) g.MxActCtrl.openMxActUi();
}
