/** Operations of the battle controller: the result screens open, each mode's with what it has to tell. */
import { EffID } from '../../../../core/global/ComCt.ts';
import { ask, g } from '../../../../core/g.ts';
import * as FightConst from '../../../../core/lists/FightConst.ts';
import { funcGroup } from '../../../../core/lists/MainConst.ts';
import type { EventWith } from '../../../../core/mvc/event.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { ViewUiBase } from '../../../../core/view/ViewUiBase.ts';
import type { int64 } from '../../../../net/int64.ts';
import { EResHttpItemType } from '../../../../core/lists/NResMgrConst.ts';
import { type BossResult, type ExchangeValues, getFightSuccessInfo, type SuccessInfo } from './successInfo.ts';

const { EFinghtExchangType: exchanges, ERoundFightType: kinds } = FightConst;

type ResultEvent = EventWith<[info: SuccessInfo]>;

/** The screens after a battle: each with the landscape behind it, and the word that it opens with. */
const screens = {
  won: { view: ViewConst.fightSuccessUi, landscape: 'fight_bg_win', title: EffID.EFF_1000073 },
  lost: { view: ViewConst.fightFailUi, landscape: 'fight_bg_fail', title: EffID.EFF_1000075 },
};
type ResultScreen = (typeof screens)[keyof typeof screens];

/** What stands behind a victory, or a defeat; a higher window shows more of it. */
export const landscapeOf = (isWon: boolean): string[] => filesOf(isWon ? screens.won : screens.lost);

const filesOf = ({ landscape }: ResultScreen) =>
  (g.GameWorld.isEqualHeight ? [''] : ['', '_up', '_down']).map(part => `fight/${landscape}${part}.jpg`);

/** So long, in ms, they wait for a battle to end. */
const longestBattle = 300_000;

/** How a battle will end is known before it begins: when it has, nobody waits for pictures. The screen may ask for them while they are under way. */
export function preloadResult(isWon: boolean): void {
  const screen = isWon ? screens.won : screens.lost;
  const holder = `${screen.view}, ahead`;
  g.ResMgr.loadUiUrlRes(holder, filesOf(screen), () => g.ResMgr.destroyUiViewRes(holder, longestBattle));
  g.GlobalCtrl.preLoadAniRes(screen.title, EResHttpItemType.uiEft);
}

/** Who was elsewhere when his battle ended isn't interrupted in these: draws, newcomers and questions. */
const occupations = [
  ViewConst.recruitEffectUi, ViewConst.TmqcHeroEffectUi, ViewConst.swingGiftEffectUi, ViewConst.heroPreviewUi, ViewConst.aletNormalUi,
];
/** In ms: so often it is asked whether they are over; and so long his next tap isn't meant for the result. */
const times = { glance: 200, notice: 1000 };

/** Opens a screen for the kind of battle that has ended, and tells it what to show, as soon as the player has time for it. */
export function openResult(name: string, fill: () => void, files: string[]): void {
  const { isUnwatched, m_fightType: kind } = g.FightCtrl;
  const open = () => {
    const isBusy = isUnwatched && occupations.some(one => g.ViewMgr.viewIsVisible(one));
    g.FightCtrl.waitingResult = isBusy ? g.Schedule.onceCall(times.glance, open) : 0;
    if (isBusy) return;
    g.ViewMgr.showViewThen(name, view => {
      fill();
      if (isUnwatched) letNotice(view);
    }, files, kind);
  };
  open();
}

const open = (screen: ResultScreen, fill: () => void) => openResult(screen.view, fill, filesOf(screen));

function letNotice(view: ViewUiBase) {
  view.touchEnabled = true;
  view.touchChildren = false;
  g.Schedule.onceCall(times.notice, () => view.touchChildren = true);
}

// ---- won

export function showFightSuccessUi(fill: () => void = () => {}): void {
  g.GuideCtrl.closeGuideUi();
  open(screens.won, fill);
}

/** With the player's level, and what the battle has brought, or all that a chain of battles has. */
export function showFightSuccess(isChain = false, event: ResultEvent = FightConst.UPDATE_SUCCESS_RESULT_EVT, more?: SuccessInfo): void {
  const { BackpackCtrl } = g;
  const info = { ...getFightSuccessInfo(isChain ? BackpackCtrl.gEndFightRw() : BackpackCtrl.getRealFightReward()), ...more };
  showFightSuccessUi(() => g.FightCtrl.sendEvent(event, info));
  if (isChain) BackpackCtrl.clearEndFRw();
  else BackpackCtrl.clearFightReward();
}

/** What the battle has brought, and what the mode adds. The rewards are taken with it. */
function takeInfo(more?: SuccessInfo): SuccessInfo {
  const info = { ...getFightSuccessInfo(g.BackpackCtrl.getRealFightReward(), true, false), ...more };
  g.BackpackCtrl.clearFightReward();
  return info;
}

function showMode(event: ResultEvent, more?: SuccessInfo) {
  const info = takeInfo(more);
  showFightSuccessUi(() => g.FightCtrl.sendEvent(event, info));
}

export function showExpeditionFightSuccess(): void {
  showMode(FightConst.UPDATE_EXPEDITION_SUCCESS_RESULT_EVT);
}

/** Of a guild. */
export function showDungeonFightSuccess(): void {
  showMode(FightConst.UPDATE_GUILD_DUNGEON_SUCCESS_RESULT_EVT, { hurt: g.GuildCtrl.hurt });
}

/** The boss of the recruit events; nothing without a reward. */
export function showHyBsFightSuccess(): void {
  if (!g.BackpackCtrl.getRealFightReward()) return;
  showMode(FightConst.RECRUIT_BOSS_RESULT_EVT, { hurt: ask('SwingGiftCtrl', '_hurt') as int64 | undefined });
}

export function showDevilSeaFightSuccess(): void {
  showMode(FightConst.DEVIL_SEA_RESULT_EVT, { hurt: ask('DevilSeaCtrl', 'hurt') as int64 | undefined, wanfaStr: '魔海挑战' });
}

/** Between guilds; without a reward only their map shows. */
export function showGldWrScsUi(): void {
  if (!g.BackpackCtrl.getRealFightReward()) return showGuildMap();
  const info = takeInfo({ hurt: g.GldWrCtrl._hurt });
  const { cityName } = g.GldWrCtrl.getCityDt() ?? {};
  showFightSuccessUi(() => g.FightCtrl.sendEvent(FightConst.GUILD_WAR_RESULT_EVT, info, ...cityName ? [{ cityName }] as const : []));
}

/** For who is still on the tab of battles. */
export function showGuildMap(): void {
  if (g.MainCtrl.isCurFunc(funcGroup.fight)) g.GldWrCtrl.showMainUi(true);
}

export function opActBsSucc(): void {
  const result = ask('ActBsCtrl', '_rslDt') as BossResult;
  const { bestHero } = getFightSuccessInfo(null, true, false);
  showFightSuccessUi(() => g.FightCtrl.sendEvent(FightConst.YEAR_BEAST_RESULT_EVT, { ...result, bestHero }));
  g.BackpackCtrl.clearFightReward();
}

/** The page of the spirit animals that shows their garden. */
const garden = 3;

export function showSpiritAnimalHomeFight(): void {
  g.MainCtrl.selectMainFunc(funcGroup.zhuzhen);
  g.SpiritAnimalCtrl.openSpiritAnimalMainUi(garden);
  const info = takeInfo();
  const send = () => g.FightCtrl.sendEvent(FightConst.SPIRIT_GARDEN_RESULT_EVT, info);
  if (g.FightCtrl.getIsFightSuccess()) return showFightSuccessUi(send);
  showFightFailUi();
  send();
}

/** A duel, or a battle against a guild's boss. */
export function showExchange(kind: FightConst.FightExchangeType, values?: ExchangeValues): void {
  const info = getFightSuccessInfo(null, true, false);
  const sides = copyOfSides();
  showFightSuccessUi(() => {
    g.FightCtrl.sendEvent(FightConst.DUEL_SIDES_EVT, sides);
    if (kind === exchanges.qiecuo) g.FightCtrl.sendEvent(FightConst.DUEL_RESULT_EVT, kind, info);
    else if (values) g.FightCtrl.sendEvent(FightConst.DUEL_RESULT_EVT, kind, values, info);
  });
}

const copyOfSides = () => [...g.FightCtrl.m_roundFightData?.role_list ?? []];

export function showExchangeEndUiData(): void {
  g.FightCtrl.sendEvent(FightConst.DUEL_SIDES_EVT, copyOfSides());
}

/** The screen of its own that duels had. */
export function showExchangSuccessUi(): void {
  g.ViewMgr.showViewThen(ViewConst.exchangSuccessUi, () => showExchangeEndUiData());
}

export function closeExchangSuccessUi(): void {
  g.ViewMgr.closeView(ViewConst.exchangSuccessUi);
}

// ---- lost

/** Opens the defeat screen for the kind of battle that has ended; `told` is a kind that stands for several. */
export function showFightFailUi(told?: number): void {
  const { FightCtrl } = g;
  const info = getFightSuccessInfo(null, true, false);
  open(screens.lost, () => {
    FightCtrl.sendEvent(FightConst.UPDATE_SUCCESS_RESULT_EVT, info);
    if (told !== undefined) FightCtrl.sendEvent(FightConst.SET_FIGHT_FAIL_TYPE, told);
  });
}

// ---- won or lost

/** Of a tower. */
export function scFightBack(): void {
  showRun(kinds.expedition);
}

export function showRun(told?: number): void {
  if (g.FightCtrl.getIsFightSuccess()) showExpeditionFightSuccess();
  else showFightFailUi(told);
}
