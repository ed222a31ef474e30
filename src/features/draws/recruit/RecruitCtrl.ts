import { g } from '../../../core/g.ts';
import { ECjType } from '../../../core/lists/RechargeConst.ts';
import { TOP_BAR_CURRENCIES_EVT } from '../../../core/lists/MainConst.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import { joined } from '../../../core/utils/join.ts';
import { openFeature } from '../../../core/view/openFeature.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import { Countdown } from '../../../core/world/Countdown.ts';
import { EResHttpItemType } from '../../../core/lists/NResMgrConst.ts';
import {
  ERecruitIndex, ERecruitType, EShowType, RARE_HEROES_PRESENTED_EVT, RECRUIT_AGAIN_EVT, RECRUIT_DAILY_DRAWS_EVT, RECRUIT_EFFECTS_EVT,
  RECRUIT_GOLD_QUESTION_EVT, RECRUIT_OWN_EFFECTS_EVT, RECRUIT_TEN_COUNT, type RecruitAgainVo, RECRUITED_HEROES_EVT, type RecruitEffect,
  type RecruitType, type ShowType, VIEW_VISIBLE_EVT,
} from '../../../core/lists/RecruitConst.ts';
import * as StorageUtils from '../../../core/utils/StorageUtils.ts';
import { alertType } from '../../../ui/notices/AlertConst.ts';
import * as heroPools from './heroPools.ts';
import { landscapes, resultEffects } from './landscapes.ts';
import * as otherPools from './otherPools.ts';
import { type CardDraw, emptyFaBaoPool, emptySpiritAnimalPool, type RecruitBaseInfoVo } from './records.ts';
import { RecruitModel } from './RecruitModel.ts';

/** The answers to draws for which there is no room, here and at events. */
const noRoom = ['修士剩余空间不足', '修士纳戒剩余空间不足'];
/** The workshop's tab where heroes are dismissed. */
const dismissing = 3;

/** Draws: of heroes, of magic weapons, of spirit animals, of cards. */
export class RecruitCtrl extends joined(CtrlBase<RecruitModel>, heroPools, otherPools) {
  override m_curModel = new RecruitModel();
  /** The tab and the pool with which the hall opens. */
  m_openType: number = ERecruitIndex.hero_recruit_type;
  cur_open_recruit_type: RecruitType = ERecruitType.famous;

  // ---- heroes

  /** None until the server has told it. */
  m_recruitBaseInfo?: RecruitBaseInfoVo;
  readonly untilFree = { war: new Countdown(), famous: new Countdown() };
  /** The pools from which heroes are on their way. */
  readonly m_recruitStatus = new Set<RecruitType>();
  /** From the request until the heroes were shown. */
  m_isRecruiting = false;
  /** Before the last request there was no room for more recruit points: it brings none. */
  werePointsFull = false;
  /** What is on its way from either pool costs nothing. */
  m_isFreeWRe = false;
  m_isFreeFRe = false;
  /** The page of heroes shows: it gathers light before it gives way to the result. */
  isHeroPageShown = false;
  /** Whose draws the player is asked to pay with gold, and how many: 1 or 10. */
  m_wayType: ShowType = EShowType.recruit;
  m_goldTime = 0;
  /** The effects of the last result. */
  m_reStartEfts: RecruitEffect[] = [];

  // ---- other pools

  recruitFaBaoNetInfo = emptyFaBaoPool();
  /** The three weapons that the player is choosing; and whether he chooses them, or one that is certain. */
  faBaoItem_ids: { id: number }[] = [];
  cur_faBao_opt_type = 0;
  spiritAnimalNet = emptySpiritAnimalPool();
  /** The cell that the player is choosing; 0 for none. */
  cur_selected_spirit_animal_id = 0;
  /** The cells won last. */
  spiritAnimalRewardNet: { grid: number }[] = [];
  /** By their ids. */
  readonly drawIdDic = new Map<number, CardDraw>();

  override regNetLit(): void {
    this.aNetLit(30401, this.recvRecruitInfo);
    this.aNetLit(30402, this.recvRecruitHero);
    this.aNetLit(30403, this.recvFaBaoPool);
    this.aNetLit(30404, this.recvFaBao);
    this.aNetLit(30405, this.recvFaBaoOption);
    this.aNetLit(30406, this.recvSpiritAnimalPool);
    this.aNetLit(30407, this.recvSpiritAnimals);
    this.aNetLit(30408, this.recvSpiritAnimalGrid);
    this.aNetLit(30420, this.recvCardDraws);
    this.aNetLit(30421, this.recvCard);
    this.aNetLit(30422, this.recvCardPlace);
    this.aNetLit(30423, this.recvTakenCard);
  }

  override reqDataBeforeEnter(): void {
    for (const command of [30401, 30403, 30406, 30420] as const) this.snMsg(command);
  }

  /** Pools change with the weeks, and another draw of cards may have begun. */
  override newDay(): void {
    this.checkTmqcActIcon();
    this.reqDataBeforeEnter();
  }

  /** Whatever was on its way is lost; heroes that were drawn are in the bag. */
  override finishAutoConnect(): void {
    this.resetReStatus();
    this.reqDataBeforeEnter();
  }

  override clearCtrlState(): void {
    this.untilFree.war.stop();
    this.untilFree.famous.stop();
    this.m_recruitBaseInfo = undefined;
    this.m_wayType = EShowType.recruit;
    this.cur_open_recruit_type = ERecruitType.famous;
    this.m_goldTime = 0;
    this.resetReStatus();
    this.recruitFaBaoNetInfo = emptyFaBaoPool();
    this.spiritAnimalNet = emptySpiritAnimalPool();
    this.drawIdDic.clear();
  }

  // ---- what the player doesn't want to see, on this device

  get no_tips_recruit_eff(): boolean {
    return isTicked(StorageUtils.CHECK_TIPS_RECRUIT_EFFECT);
  }
  set no_tips_recruit_eff(isSkipped: boolean) {
    tick(StorageUtils.CHECK_TIPS_RECRUIT_EFFECT, isSkipped);
  }

  get noTips_recruit_faBao(): boolean {
    return isTicked(StorageUtils.CHECK_SKIP_RECRUIT_FABAO_EFFECT);
  }
  set noTips_recruit_faBao(isSkipped: boolean) {
    tick(StorageUtils.CHECK_SKIP_RECRUIT_FABAO_EFFECT, isSkipped);
  }

  get no_tips_recruit_spiritAnimal(): boolean {
    return isTicked(StorageUtils.CHECK_SKIP_RECRUIT_LINGSHOU_EFFECT);
  }
  set no_tips_recruit_spiritAnimal(isSkipped: boolean) {
    tick(StorageUtils.CHECK_SKIP_RECRUIT_LINGSHOU_EFFECT, isSkipped);
  }

  // ---- the hall

  /** Opens the hall with a tab, and that of heroes with a pool; false while recruiting isn't open. */
  showRecruitView(tab: number = ERecruitIndex.hero_recruit_type, recruitType: number = ERecruitType.famous): boolean {
    if (!g.FunOpenCtrl.check(FunOpenType.RECRUIT)) return false;
    this.m_openType = tab;
    if (tab === ERecruitIndex.hero_recruit_type) {
      this.cur_open_recruit_type = recruitType as RecruitType;
      this.reqRecruitInfo();
    } else if (tab === ERecruitIndex.fabao_type) {
      this.snMsg(30403);
    }
    // Nobody wants to see an empty hall.
    const [landscape] = landscapes[tab] ?? landscapes[ERecruitIndex.hero_recruit_type];
    this.showView(ViewConst.recruitMainUi, ['recruit.json', `recruit/${landscape}.jpg`], tab);
    return true;
  }

  /** The top bar counts what a draw takes, unless a shop lies over the hall. */
  showPurses(left: number, right: number): void {
    if (![ViewConst.shopUi, ViewConst.marketUi].some(shop => g.ViewMgr.viewIsVisible(shop))) g.MainCtrl.sendEvent(TOP_BAR_CURRENCIES_EVT, left, right);
  }

  exeAfterRecruitView(): void {
    this.updateRecruitBase();
    this.exeEffUi();
  }

  closeRecruitView(): void {
    g.ChatCtrl.displayChatView(true);
    this.closeView(ViewConst.recruitMainUi);
    this.closeView(ViewConst.recruitEffectUi);
    this.m_isRecruiting = false;
  }

  // ---- results

  /** Opens a result with the heroes that were drawn; `again` says what the same draw would cost. */
  showGainHeroEffect(viewName: string, heroes: { base_id: number }[], again?: RecruitAgainVo, extra?: unknown): void {
    this.showViewThen(viewName, () => {
      for (const one of this.m_reStartEfts) one.destroy();
      this.m_reStartEfts = resultEffects.map(id => g.GlobalCtrl.getComAni(id, EResHttpItemType.uiEft));
      this.sendEvent(RECRUIT_EFFECTS_EVT, this.m_reStartEfts);
      this.sendEvent(RECRUIT_AGAIN_EVT, again);
      this.exeEffUi();
      this.sendEvent(RECRUIT_OWN_EFFECTS_EVT);
      this.sendEvent(RECRUITED_HEROES_EVT, heroes.map(({ base_id }) => g.HeroCtrl.getHeroInfoDataByParam(base_id)));
    }, [], extra);
  }

  closeRecruitEffectView(): void {
    this.closeView(ViewConst.recruitEffectUi);
    this.sendEvent(VIEW_VISIBLE_EVT, true);
    this.m_isRecruiting = false;
  }

  /** All rare heroes were presented. */
  previewEndHandler(): void {
    this.sendEvent(RARE_HEROES_PRESENTED_EVT);
  }

  /** Says why a draw was refused. */
  tellFailure(message: string): void {
    if (noRoom.includes(message)) this.showMaxAlert();
    else g.GlobalCtrl.showErrorMsg(message);
  }

  showMaxAlert(): void {
    g.AlertCtrl.showAlert({
      type: alertType.normal, title: '提示', str: '当前修士空间剩余不足，您可以分解修士或是扩充修士空间，是否前往分解或扩充？', showClose: true,
      rightName: '前往扩充', backFun: () => openFeature('HeroCtrl', 'openHeroBuyGirdUi'),
      leftName: '前往分解', backFun2: () => {
        this.closeRecruitEffectView();
        openFeature('TianGongLuCtrl', 'openUi', dismissing);
      },
    });
  }

  // ---- paying with gold

  /** Asks whether gold is to pay for draws, of heroes or of another feature. */
  showTips(count: number, way: ShowType = EShowType.recruit): void {
    this.m_wayType = way;
    this.m_goldTime = count === RECRUIT_TEN_COUNT ? count : 1;
    this.showViewThen(ViewConst.recruitTipsUi, () => this.sendEvent(RECRUIT_GOLD_QUESTION_EVT, count, way));
  }

  // ---- how many draws a day allows

  upDayNums(kind: number): void {
    this.sendEvent(RECRUIT_DAILY_DRAWS_EVT, g.RechargeCtrl.getCjInfo(kind) ?? undefined);
  }

  exeEffUi(): void {
    for (const kind of [ECjType.jg1, ECjType.jg2, ECjType.jg3]) this.upDayNums(kind);
  }

  // ---- two popups of the recharge, which have their buttons in the city

  openXianYuanReturnUi(): void {
    this.showView(ViewConst.xianYuanReturnUi);
  }

  openSuperVipUi(): void {
    this.showView(ViewConst.superVipPopUi);
  }
}

const isTicked = (key: string) => StorageUtils.getItem(key) === 'true';

function tick(key: string, value: boolean) {
  if (isTicked(key) !== value) StorageUtils.setItem(key, value);
}
