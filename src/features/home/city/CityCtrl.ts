import type { GameEvent } from '../../../engine/events.ts';
import { areFeaturesThere, ask, g, tell } from '../../../core/g.ts';
import { EventName } from '../../../core/lists/EventName.ts';
import { update_role_attribute } from '../../../core/lists/GlobalConst.ts';
import { funcGroup } from '../../../core/lists/MainConst.ts';
import {
  type ActType, CITY_BUILDING_RED_EVT, CITY_FOOT_BUTTON_RED_EVT, CITY_GUILD_WAR_SCOPE_EVT, CITY_HB_RED, CITY_RED_ENVELOPE_EVT,
  CITY_RED_ENVELOPE_OPENED_EVT, CITY_REMINDERS_EVT, CITY_SYSTEM_RED_ACT_BTN_, CITY_SYSTEM_RED_FUNC_BTN_, EActType, EFuncType,
  type FuncType, SHOW_CHANNEL_NOTICE_BUTTON_EVT, SHOW_EFFECT_EVT, SHOW_SURVEY_BTN_EVT, TRAINEES_EVT,
} from '../../../core/lists/NCityConst.ts';
import type { Notice } from '../../../core/mvc/event.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import { hasCome, openFeature, type Way } from '../../../core/view/openFeature.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { EResHttpType } from '../../../core/lists/NResMgrConst.ts';
import * as StorageUtils from '../../../core/utils/StorageUtils.ts';
import { usualHead } from '../settings/SettingModel.ts';
import { defaultMoneyTypeArr } from '../../../ui/item/PropsConst.ts';
import { RedEvent } from '../../../ui/red/RedMgr.ts';
import { RedType } from '../../../ui/red/RedType.ts';
import { ActivityButtons } from './activities/ActivityButtons.ts';
import { actionWays, activityWays, funcWays, reminderWays } from './ways.ts';

/** Those with whom every player begins: base ids of heroes. */
const companions = [205010, 103010, 302020];
/** From this level on hardly anybody fights with them alone. */
const experienced = 5;
/** Who trained last: by role, under its id, "_" and this. */
const lastTrainees = 'TRAINEES';

/** The activity that hands out a red envelope each day. */
const redEnvelopeActivity = 3701;

/** The kind of reminder that leads to the arena. */
const arenaReminder = 4;

/** The red envelope of the day. */
export interface RedEnvelope {
  /** 1 open; 2 and 3 over. */
  status: number;
  /** 1 while it may be taken. */
  canGain: number;
  /** 1 when it was taken. */
  hasGain: number;
  /** The skeleton that brings it, below the models of screens. */
  modelId: number;
  /** The greeting. */
  desc: string;
}

/** What the server reminds the player of: its kind leads somewhere. */
export type Reminder = Answer<11203>['type_list'][number];

/** The home city: its buttons and badges, and where they lead. */
export class CityCtrl extends ActivityButtons {
  /** None until the server has told it. */
  private _hbData?: RedEnvelope;
  /** The kinds of the last reminders: the next ones replace them. */
  private mTsTypeLs: number[] = [];
  /** How far the buildings were scrolled when the city was left. */
  private m_city_scrollH = 0;
  /** Who trains in the court, the foremost first; nobody before it is known. */
  trainees: readonly number[] = [];

  override regNetLit(): void {
    this.aNetLit(11203, this.recvReminders);
    this.aNetLit(19229, this.recvEnvelope);
    this.aNetLit(19230, this.recvEnvelopeTaken);
    g.RoleCtrl.addEventListener(update_role_attribute, this.attributeChanged, this);
    g.GlobalCtrl.addEventListener(EventName.FEATURES_THERE, this.waysOpened, this);
    g.RedMgr.addEventListener(RedEvent.StatusChanged, this.badgeChanged, this);
  }

  override clearCtrlState(): void {
    super.clearCtrlState();
    this._hbData = undefined;
    this.m_city_scrollH = 0;
    this.trainees = [];
  }

  private attributeChanged(event: Notice<typeof update_role_attribute>) {
    const [field, level] = event.getDataArray();
    if (field !== 'lev') return;
    this.checkBtn(level);
    this.initHBData();
  }

  private waysOpened() {
    this.checkBtn(g.RoleCtrl.getRoleLv());
    this.recallTrainees();
  }

  // ---- the city itself

  /** What the city's own sheets don't have is there when it opens: it comes while the role is let in. */
  preLoadPictures(): void {
    const pictures = defaultMoneyTypeArr.map(baseId => `icon/item/${g.PropsCtrl.getItemDataConfigByBaseId(baseId)?.icon}`);
    pictures.push(`icon/hero/${g.SettingCtrl.getCurlModel().getHeadConfigById(usualHead)?.icon}`);
    for (const picture of pictures) g.ResMgr.loadUrlRes(`assets/${picture}.png`, 'image');
  }

  private get traineesKey(): string {
    return `${g.LoginCtrl.getSubmitRoleInfo().roleId}_${lastTrainees}`;
  }

  /** Those of the last time; whoever comes from another device sees nobody before his own team. */
  private recallTrainees() {
    const role = g.RoleCtrl.getRoleInfo();
    if (!role || this.trainees.length || !areFeaturesThere()) return;
    const heroes = StorageUtils.getItemToDic(this.traineesKey) ?? (role.lev < experienced ? companions : undefined);
    if (heroes) this.setTrainees(heroes);
  }

  /** The player's line-up trains in the court, as soon as it is known; until then, as it was the last time. */
  setTrainees(heroes: readonly number[]): void {
    this.trainees = heroes;
    StorageUtils.setItem(this.traineesKey, heroes);
    this.sendEvent(TRAINEES_EVT, heroes);
  }

  showCityView(): void {
    this.showViewThen(ViewConst.cityMainUi, () => this.sendEvent(SHOW_EFFECT_EVT));
    tell('ChatHBCtrl', 'isShowEnter');
    this.snMsg(11203);
    tell('GuideCtrl', 'closeCampHd');
    this.updateAllCityTypeRed();
  }

  /** A city that has just opened hears of the red envelope and the questionnaire too. */
  override initShowBtnList(): void {
    super.initShowBtnList();
    this.recallTrainees();
    this.showSurveyBtn();
    if (this._hbData) this.tellEnvelope();
    else this.initHBData();
  }

  /** A guide expects the buildings where they stand at first. */
  get cityScrollH(): number {
    return ask('GuideCtrl', 'isGuideIng') ? 0 : this.m_city_scrollH;
  }
  set cityScrollH(position: number) {
    this.m_city_scrollH = position;
  }

  /** The guild war is on: its button shows whether other servers take part. */
  setGldwrIcon(isAcrossServers = false): void {
    this.sendEvent(CITY_GUILD_WAR_SCOPE_EVT, isAcrossServers);
  }

  // ---- taps

  override hasWay(id: number): boolean {
    return hasCome(activityWays[id]);
  }

  clickActivityBtn(id: number): void {
    follow(activityWays[id]);
  }

  /** A building was tapped. While the arena's battle is on, the way leads back to it. */
  selectFunc(funcType: number): void {
    if (funcType !== EFuncType.arena || !this.returnToArena()) follow(funcWays[funcType]);
  }

  /** One of the round buttons at the foot was tapped. */
  selectAction(actType: number): void {
    follow(actionWays[actType]);
  }

  /** A reminder was tapped. */
  cTsBtn(kind: number): void {
    if (kind !== arenaReminder || !this.returnToArena()) follow(reminderWays[kind]);
  }

  private returnToArena(): boolean {
    const isFighting = !!tell('FightCtrl', 'isArenaFight');
    if (isFighting) g.MainCtrl.selectMainFunc(funcGroup.fight);
    return isFighting;
  }

  // ---- badges

  private badgeChanged({ data: key }: GameEvent<string>) {
    if (key === RedType.CityArena) this.setArenaRed(g.RedMgr.getStatus(key));
  }

  /** `source` is the badge that this one repeats, if there is one. */
  setActBtnRed(actType: ActType, isRed: boolean, source?: string): void {
    this.setCityRed(CITY_SYSTEM_RED_ACT_BTN_ + actType, isRed, source);
    this.sendEvent(CITY_FOOT_BUTTON_RED_EVT, actType, isRed);
  }

  setFuncBtnRed(funcType: FuncType, isRed: boolean, source?: string): void {
    this.setCityRed(CITY_SYSTEM_RED_FUNC_BTN_ + funcType, isRed, source);
    this.sendEvent(CITY_BUILDING_RED_EVT, funcType, isRed);
  }

  setAchieveActRed(isRed: boolean): void {
    this.setActBtnRed(EActType.achieveact, isRed);
  }

  setArenaRed(isRed: boolean): void {
    this.setFuncBtnRed(EFuncType.arena, isRed, RedType.CityArena);
  }

  showArenaRed(): void {
    this.setArenaRed(!!tell('ArenaCtrl', 'isAnRed'));
  }

  /** Asks those to report again whose badges aren't in the newer tree, or may have changed with time alone. */
  updateAllCityTypeRed(): void {
    tell('GuildCtrl', 'getCurlModel')?.setGuildRed();
    tell('ArenaCtrl', 'setCityRed');
    tell('HeroCtrl', 'checkHeroSysRed');
  }

  // ---- reminders

  private recvReminders({ type_list }: Answer<11203>) {
    this.mTsTypeLs = type_list.map(one => one.type);
    this.sendEvent(CITY_REMINDERS_EVT, type_list);
  }

  /** Whether the last reminders had one of this kind. */
  gHasTsDt(kind: number): boolean {
    return this.mTsTypeLs.includes(kind);
  }

  /** The player has seen what a kind reminds of. */
  sd11204(kind: number): void {
    this.snMsg(11204, { type: kind });
  }

  // ---- the red envelope

  /** There is another one. */
  override newDay(): void {
    this._hbData = undefined;
    this.initHBData();
  }

  /** Asks for it, unless it is known. */
  initHBData(): void {
    if (this._hbData || !g.RoleCtrl.getRoleInfo() || g.RoleCtrl.getRoleLv() < g.FunOpenCtrl.getFunOpenLev(FunOpenType.HB)) return;
    this.snMsg(19229, { activity_id: redEnvelopeActivity });
  }

  private recvEnvelope({ res, msg, status, is_show: canGain, is_reward: hasGain, module_id: modelId, greetings: desc }: Answer<19229>) {
    if (!res) g.GlobalCtrl.showErrorMsg(msg);
    this._hbData = { status, canGain, hasGain, modelId, desc };
    this.tellEnvelope();
    // It was taken, though the answer to that was lost.
    if (hasGain) this.closeView(ViewConst.hbUi);
    // Its show begins as soon as it is opened.
    if (status === 1 && !hasGain) g.ResMgr.whenIdle(EResHttpType.model, () => g.BonesMgr.preLoadBonesRes(`ui/${modelId}`));
  }

  private recvEnvelopeTaken({ res, msg }: Answer<19230>) {
    if (!res) {
      g.GlobalCtrl.showErrorMsg(msg);
    } else if (this._hbData) {
      this._hbData.hasGain = 1;
      this.tellEnvelope();
    }
    this.closeView(ViewConst.hbUi);
  }

  /** Its button shows as long as there is something to take. */
  private tellEnvelope() {
    const envelope = this._hbData!;
    const { status, canGain, hasGain } = envelope;
    const isShown = status !== 2 && status !== 3 && canGain !== 0 && hasGain !== 1;
    const isRed = isShown && status === 1;
    this.sendEvent(CITY_RED_ENVELOPE_EVT, envelope, isShown, isRed);
    this.setCityRed(CITY_HB_RED, isRed);
  }

  showHBUi(): void {
    if (this._hbData?.status !== 1) return;
    if (!this._hbData.canGain) g.ViewMgr.showTips('不在可领取时间内！');
    else if (this._hbData.hasGain) g.ViewMgr.showTips('今日已领取过红包！');
    else g.LoadCtrl.whenScreensLoaded(() => this.showView(ViewConst.hbUi));
  }

  /** The popup has opened. */
  exeHBUi(): void {
    this.sendEvent(CITY_RED_ENVELOPE_OPENED_EVT, this._hbData);
  }

  send19230(): void {
    this.snMsg(19230);
  }

  // ---- the questionnaire, and the channel's notice

  showSurveyBtn(): void {
    this.sendEvent(SHOW_SURVEY_BTN_EVT, !!ask('SurveyCtrl', 'openStatus'));
  }

  showSurevyView(): void {
    tell('SurveyCtrl', 'showSurveyView');
  }

  showScsmBtn(): void {
    this.sendEvent(SHOW_CHANNEL_NOTICE_BUTTON_EVT, !!tell('ScsmCtrl', 'getIsShowScsmEnter'));
  }

  // ---- the channel's gifts

  get sfGiftShow(): boolean {
    const gifts = g.SettingCtrl.getCurlModel().getSFGiftConfig();
    return Number(g.UpdateCtrl.m_remoteInfo?.xcopen) === 1 && !!gifts?.[g.PlatformMgr.channelId];
  }

  openSfGift(): void {
    this.showView(ViewConst.sfGift, ['city/xh_artf_xchl.png']);
  }
}

function follow(way: Way | undefined) {
  if (way) openFeature(...way);
}
