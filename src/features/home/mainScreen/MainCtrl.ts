import { areFeaturesThere, ask, g, tell } from '../../../core/g.ts';
import { EventName } from '../../../core/lists/EventName.ts';
import { ERoundFightType } from '../../../core/lists/FightConst.ts';
import * as MainConst from '../../../core/lists/MainConst.ts';
import { CITY_SYSTEM_RED_MAIN } from '../../../core/lists/NCityConst.ts';
import { pringtAll } from '../../../core/log/Logger.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { ModelBase } from '../../../core/mvc/ModelBase.ts';
import { openFeature, type Way, way } from '../../../core/view/openFeature.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import { defaultMoneyTypeArr } from '../../../ui/item/PropsConst.ts';

const { funcGroup } = MainConst;

/** A notice that rolls across the top: what the chat has made of it. */
export interface RollNotice {
  /** Markup. */
  showString: string;
}

export class MainModel extends ModelBase {
  showNotice(record: RollNotice): void {
    this.sendEvent(MainConst.CHAT_SHOW_NOTICE_SCROLL, record);
  }
}

/** The screens of the other tabs, each opened by its own feature. */
const screens: Partial<Record<MainConst.MainFunc, Way>> = {
  [funcGroup.hero]: way('HeroCtrl', 'opHSysUi'),
  [funcGroup.zhuzhen]: way('EpncCtrl', 'showZhuZhen'),
  [funcGroup.lilian]: way('EpncCtrl', 'showMain'),
};

/** The city's halls that lead to several kinds of battles. */
const halls: readonly (readonly [view: string, way: Way])[] = [
  [ViewConst.douXianTaiMainUi, way('ArenaCtrl', 'openArenaMainUi')], [ViewConst.guildMainUi, way('GuildCtrl', 'openGuildMainFunc')],
];
const hallOpen = () => halls.find(([view]) => g.ViewMgr.viewIsVisible(view))?.[1];

/** The main screen: which of its tabs is open, and what all features show through its bars. */
export class MainCtrl extends CtrlBase<MainModel> {
  override m_curModel = new MainModel();
  cur_select_func_index: MainConst.MainFunc = funcGroup.city;
  /** The hall from which the player has gone to the battle under way. */
  private hall?: Way;

  override clearCtrlState(): void {
    this.hall = undefined;
  }

  /** Switches to a tab; the present one is opened anew. */
  selectMainFunc(tab: MainConst.MainFunc): void {
    if (tab !== funcGroup.city && !areFeaturesThere()) return g.LoadCtrl.whenScreensLoaded(() => this.selectMainFunc(tab));
    g.ViewMgr.giveUpLoading();
    const screen = screens[tab];
    // A battle that follows another one is reached from no hall.
    if (tab === funcGroup.fight) this.hall = hallOpen() ?? (this.isCurFunc(tab) ? this.hall : undefined);
    this.cur_select_func_index = tab;
    // The heroes' screen closes the others when it stands, and confirms its tab then.
    if (tab === funcGroup.hero) openFeature(...screen!);
    else if (screen || tab === funcGroup.city || tab === funcGroup.fight) this.confirmSelectMainFunc(tab);
    if (tab !== funcGroup.fight) tell('HangupCtrl', 'finishHangupFight');
  }

  /** Back from a battle to the mode's tab, or to the hall through which the player has come: the mode's screen then opens over that. */
  returnFromBattle(tab: MainConst.MainFunc = funcGroup.city): void {
    const hall = hallOpen() ?? this.hall;
    this.hall = undefined;
    this.selectMainFunc(hall ? funcGroup.city : tab);
    if (hall) openFeature(...hall);
  }

  /** Shows a tab, unless the player has left it by now. */
  confirmSelectMainFunc(tab: MainConst.MainFunc): void {
    if (!this.isCurFunc(tab)) return;
    tell('EntityMgr', 'setOpenSceneVisible', false);
    this.sendEvent(MainConst.TOP_BAR_CURRENCIES_EVT, ...defaultMoneyTypeArr);
    this.setMainUpVisible(true);
    // The heroes' screen stands already.
    if (tab !== funcGroup.hero) this.openTab(tab);
    this.sendEvent(MainConst.updateFuncSelectEvent, tab);
    // The files of sounds let those of the screen go first.
    this.playSounds(tab === funcGroup.fight);
  }

  private openTab(tab: MainConst.MainFunc) {
    g.ViewMgr.awaitPictures(tab);
    g.ViewMgr.closeExceptMainView();
    if (tab === funcGroup.fight) this.showFight();
    else if (tab === funcGroup.city) this.showCity();
    else openFeature(...screens[tab]!);
  }

  private showCity() {
    g.CityCtrl.showCityView();
    tell('GldWrCtrl', 'setGldwrIcon');
  }

  /** The idle campaign on its stage, or the battle that is on. */
  private showFight() {
    if (tell('FightCtrl', 'isJudgeFightType', ERoundFightType.endlessTrial)) tell('ETCtrl', 'opETFightUi');
    tell('EntityMgr', 'setOpenSceneVisible', true);
    if (!g.EntityMgr.isHangUping) tell('HangupCtrl', 'reEnterScene');
    if (g.GameWorld.isFighting) this.setMainUpVisible(false);
    else g.HangupCtrl.openHangupUi();
  }

  private playSounds(isFight: boolean) {
    g.SoundMgr.playMusic(isFight ? 'fight' : 'city');
    if (isFight) g.SoundMgr.resumeAllSkillSound();
    else g.SoundMgr.quietAllSkillSound();
  }

  getSelectFuncIndex(): MainConst.MainFunc {
    return this.cur_select_func_index;
  }

  isCurFunc(tab: MainConst.MainFunc): boolean {
    return tab === this.cur_select_func_index;
  }

  /** Features forget the replays that they show: the player goes somewhere else. */
  handJumpToOther(): void {
    tell('ArenaCtrl', 'resetRcrdSt');
    tell('SwdCtrl', 'resetIsVdo');
  }

  /** Seats the main bars anew; or hands the bottom menu to the battle. */
  setMainUpVisible(visible: boolean): void {
    pringtAll(`setMainUpVisible, isVisible:${visible}`);
    if (visible) return g.ViewMgr.updateOpenPopListUpAndDown();
    g.ViewMgr.showDownParent = g.GameWorld.fightUi;
    g.GlobalCtrl.sendGlobalEvent(EventName.UPDATE_BOTTOM_MENU_UI_PARENT);
  }

  setFuncRedPointVisible(name: MainConst.FuncName, shown: boolean): void {
    this.sendEvent(MainConst.MAIN_TAB_RED_EVT, name, shown);
  }

  /** The city's tab is lit while anything in the city is. */
  checkCityBtnRed(): void {
    this.setFuncRedPointVisible('city', g.RedCtrl.getRedDotIsShow(CITY_SYSTEM_RED_MAIN));
  }

  /** Has a text float up as a tip. */
  showStringTips(text: string): void {
    this.sendEvent(MainConst.FLOATING_TEXT_EVT, text);
  }

  /** A gain has landed in the top bar. */
  sendTvlEft(kind: number): void {
    this.sendEvent(MainConst.GAIN_LANDED_EVT, kind);
  }

  /** Tells the top bar whether a free tax levy waits. */
  uptTaxRed(): void {
    this.sendEvent(MainConst.FREE_TAX_LEVY_EVT, !!ask('TaxLyCtrl', 'Red'));
  }

  /** What the player typed into the floating chat box: for developers, one word opens their console. */
  sendTalkChat(text: string): void {
    if (g.GameConfig.showGm && text && text === g.GameConfig.getDynamicValue('consoleWord')) g.GmCtrl.openConsole();
  }
}
