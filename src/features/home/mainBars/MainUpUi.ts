import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import { Shape } from '../../../engine/display/Shape.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { tween } from '../../../engine/tween.ts';
import { g, tell } from '../../../core/g.ts';
import { bagChanged } from '../../../core/lists/BackpackConst.ts';
import { EventName } from '../../../core/lists/EventName.ts';
import { update_role_attribute, update_role_data, UPDATE_ROLE_LOOK } from '../../../core/lists/GlobalConst.ts';
import * as MainConst from '../../../core/lists/MainConst.ts';
import { tabType as rechargeTab } from '../../../core/lists/RechargeConst.ts';
import { lookType } from '../../../core/lists/SettingConst.ts';
import { REALM_CHANGED_EVT } from '../../../core/lists/VipConst.ts';
import type { Notice } from '../../../core/mvc/event.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import * as StringUtil from '../../../core/text/StringUtil.ts';
import { setReamLevLab } from '../../../core/UiUtil.ts';
import { setVisibleAndLayout } from '../../../core/utils/display.ts';
import { openFeature } from '../../../core/view/openFeature.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import type { GuideStep } from '../guide/GuideCtrl.ts';
import { HeadSlot } from '../../../ui/heads/HeadSlot.ts';
import { BASE_ID_EXP, defaultMoneyTypeArr, TO_ID } from '../../../ui/item/PropsConst.ts';
import { RedType } from '../../../ui/red/RedType.ts';
import { EHeadWayType } from '../../../ui/tips/TipsConst.ts';
import { CurrencyItem, sources } from './CurrencyItem.ts';
import type { RollNotices } from './RollNotices.ts';

/** How wide the experience is when the next level is reached. */
const expMaxW = 623;

const { funcGroup } = MainConst;

interface Tab {
  /** Its button's number. */
  button: number;
  func: MainConst.MainFunc;
  /** The name of its pictures. */
  icon: string;
  /** By which its red point is told; the others hang on the tree of badges. */
  name?: MainConst.FuncName;
  /** The function that opens it. */
  opens?: number;
}

/** Takes the gold out of a tab that waits for a level. */
const lockedTint = 0xa3b1ba;
/** In ms: so often it is asked whether a battle has ended. */
const glance = 200;
/** A battle plays, or is about to: what it has brought isn't given away. */
const isBattleOn = () => !!tell('FightCtrl', 'isShowOn');

const tabs: Tab[] = [
  { button: 1, func: funcGroup.city, icon: 'zc', name: 'city' },
  { button: 2, func: funcGroup.hero, icon: 'dy', name: 'hero' },
  { button: 3, func: funcGroup.zhuzhen, icon: 'zz', opens: FunOpenType.ZHU_ZHAN },
  { button: 4, func: funcGroup.lilian, icon: 'll', name: 'lilian', opens: FunOpenType.LI_LIAN },
  { button: 7, func: funcGroup.fight, icon: 'md' },
];

/** The bars of the main screen: who plays, and the tabs. They stand in whichever open screen hosts them. */
export class MainUpUi extends ViewUiBase {
  declare mainUpGroup: Group;
  declare mainDownGroup: Group;
  declare noticeGroup: RollNotices;
  declare head: Group;
  declare nameLabel: Label;
  declare levLabel: Label;
  declare realmLab: Label;
  declare fightLabel: Label;
  declare expImg: Image;
  declare vipGp: Group;
  declare vipLv: Label;
  declare vipRedImg: Image;
  declare currency1: Group;
  declare currency2: Group;
  override needPushOpenPopList = false;
  override forceParent = g.ViewMgr.topViewNode;
  private headSlot!: HeadSlot;
  /** Cuts the portrait. */
  private readonly medallion = new Shape();
  private currencies: CurrencyItem[] = [];
  /** The base ids of the currencies that show. */
  private showMoneyIdArr: readonly [number, number] = defaultMoneyTypeArr;
  /** Those that showed before. */
  private moneyBefore: readonly [number, number] = defaultMoneyTypeArr;
  /** The call that looks whether tabs can open now. */
  private opening = 0;

  constructor() {
    super();
    this.aSkCplLit();
    this.skinName = 'MainUpUiSkin';
    this.vCtrl = g.MainCtrl;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.fitBars();
    this.makeHead();
    this.currencies = [new CurrencyItem(this.currency1), new CurrencyItem(this.currency2)];
    this.answerTaps();
    this.bindReds();
    this.follow();
    this.newRole();
    this.showTab(g.MainCtrl.getSelectFuncIndex());
  }

  override onDestroy(): void {
    super.onDestroy();
    g.Schedule.removeTimesCall(this.opening);
    for (const other of [g.RoleCtrl, g.GlobalCtrl, g.BackpackCtrl, g.VipCtrl]) other.getCurlModel().removeListenersOf(this);
    for (const bar of [this.mainUpGroup, this.mainDownGroup]) bar.removeFromParent();
    for (const part of [this.headSlot, ...this.currencies, this.noticeGroup]) part.destroy();
  }

  private answerTaps() {
    for (const tab of tabs) this.button(this.buttonOf(tab.button), () => this.funcBtnClick(tab));
    this.currencies.forEach(({ view }, index) => this.button(view, () => explainCurrency(this.showMoneyIdArr[index])));
    this.button(this.vipGp, () => openFeature('RechargeCtrl', 'showRechargeView', rechargeTab.godVip));
    this.vSRegUiClkEft(this.head);
  }

  private bindReds() {
    this.bindRedType(RedType.MainTab_ZZ, this.getChildByName('funcRed3')!);
    this.bindRedType(RedType.MainTab_MD, this.getChildByName('funcRed7')!);
    this.bindRedType(RedType.RechargeHall_GodVip, this.vipRedImg);
  }

  /** What it shows changes with all these. */
  private follow() {
    this.aDEvtLit(MainConst.updateFuncSelectEvent, event => this.showTab(event.getData()), this);
    this.aDEvtLit(MainConst.NEW_LEVEL_EVT, this.showLocks, this);
    this.aDEvtLit(MainConst.MAIN_TAB_RED_EVT, this.setRedVisible, this);
    this.aDEvtLit(MainConst.TOP_BAR_CURRENCIES_EVT, this.setMoneyType, this);
    this.aDEvtLit(MainConst.TOP_BAR_CURRENCIES_RESTORED_EVT, this.restoreMoneyType, this);
    this.aDEvtLit(MainConst.CHAT_SHOW_NOTICE_SCROLL, event => this.noticeGroup.add(event.getData()), this);
    this.aDEvtLit(MainConst.GAIN_LANDED_EVT, this.showTvlEft, this);
    this.aDEvtLit(MainConst.FREE_TAX_LEVY_EVT, this.updateMoneyData, this);
    const role = g.RoleCtrl.getCurlModel();
    role.addEventListener(update_role_data, this.newRole, this);
    role.addEventListener(update_role_attribute, this.updateAttribute, this);
    role.addEventListener(UPDATE_ROLE_LOOK, this.lookChanged, this);
    g.VipCtrl.addEventListener(REALM_CHANGED_EVT, this.updateRole, this);
    g.BackpackCtrl.addEventListener(bagChanged, this.updateMoneyData, this);
    const everybody = g.GlobalCtrl.getCurlModel();
    everybody.addEventListener(EventName.UPDATE_TOPUI_PARENT, () => seat(this.mainUpGroup, g.ViewMgr.showTopParent), this);
    everybody.addEventListener(EventName.UPDATE_BOTTOM_MENU_UI_PARENT, this.bottomSetParent, this);
    everybody.addEventListener(EventName.FEATURES_THERE, this.waysOpened, this);
  }

  // ---- the bars

  private fitBars() {
    for (const bar of [this.mainUpGroup, this.mainDownGroup, this.noticeGroup]) bar.scaleX = bar.scaleY = g.GameWorld.winWidth / 720;
    const { haireHeight } = g.GameWorld;
    // The screen that hosts it begins below a notch; it reaches up a little.
    this.mainUpGroup.top = -Math.min(19, haireHeight);
    this.noticeGroup.top! += haireHeight;
  }

  private bottomSetParent() {
    seat(this.mainDownGroup, g.ViewMgr.showDownParent);
    if (this.guideData1) this.guideProgress(this.guideData1);
  }

  /** A step waits as long as no screen hosts the tabs. */
  override guideProgress(step: GuideStep) {
    if (this.mainDownGroup?.stage) return super.guideProgress(step);
    this.guideData1 = step;
    return undefined;
  }

  // ---- the tabs

  private buttonOf(number: number): Group {
    return this.getChildByName(`funcBtn${number}`) as Group;
  }

  private funcBtnClick({ button, func, opens }: Tab) {
    const isGuided = tell('GuideCtrl', 'checkCrtGuideRuKouUiName', 'mainUpUi');
    // The first battles can't be left; a tip says so.
    if (func !== funcGroup.fight && !isGuided && tell('HangupCtrl', 'checkGuideHookCanOutFight') === false) return;
    if (g.MainCtrl.isCurFunc(func) || opens && !g.FunOpenCtrl.check(opens)) return;
    if (this.getChildByName(`lock${button}`)!.visible && isBattleOn()) return g.GlobalCtrl.showErrorMsg(this.lockText(button).text);
    g.LoadCtrl.whenScreensLoaded(() => {
      g.MainCtrl.handJumpToOther();
      g.MainCtrl.selectMainFunc(func);
    });
  }

  private showTab(open: MainConst.MainFunc) {
    for (const { button, func, icon } of tabs) {
      (this.buttonOf(button).getChildAt(0) as Image).source = `zc_icon_${icon}_${func === open ? 2 : 1}`;
    }
    // Testers also take levels back, of which no news comes.
    this.showLocks();
  }

  private waysOpened() {
    this.bindReds();
    this.showLocks();
    this.updateMoneyData();
  }

  private lockText(button: number): Label {
    return this.getChildByName(`openLevLab${button}`) as Label;
  }

  /** Tabs that wait for a level say which, and wear no badge. Those that a battle opens wait until it has ended, however it does. */
  private showLocks() {
    g.Schedule.removeTimesCall(this.opening);
    this.opening = isBattleOn() ? g.Schedule.onceCall(glance, this.showLocks, this) : 0;
    if (this.opening) return;
    for (const { button, opens = 0 } of tabs) {
      const level = g.FunOpenCtrl.getFunOpenLev(opens);
      const isEarly = g.RoleCtrl.getRoleLv() < level;
      this.lockText(button).text = StringUtil.format('[0]级解锁', level);
      this.getChildByName(`lock${button}`)!.visible = isEarly;
      this.getChildByName(`marks${button}`)!.visible = !isEarly;
      // It looks out over the lock.
      this.buttonOf(button).getChildAt(0)!.y = isEarly ? -13 : 0;
      // A filter would be drawn anew in every frame.
      this.getChildByName(`funcGp${button}`)!.tint = isEarly ? lockedTint : 0xffffff;
    }
  }

  private setRedVisible(event: Notice<typeof MainConst.MAIN_TAB_RED_EVT>) {
    const [name, shown] = event.getDataArray();
    const tab = tabs.find(one => one.name === name);
    if (tab) this.getChildByName(`funcRed${tab.button}`)!.visible = shown;
  }

  // ---- the role

  private makeHead() {
    this.headSlot = Object.assign(new HeadSlot(this.head), { wayType: EHeadWayType.mainUpUi });
    this.medallion.graphics.circle(44, 42, 43).fill(0);
  }

  /** A round portrait; in a border, which is square, it fills that. */
  private showHead() {
    const role = g.RoleCtrl.getRoleInfo();
    const isFramed = !!role?.looks.some(({ key, val }) => key === lookType.headBorder && val);
    this.currentState = isFramed ? 'framed' : undefined;
    this.head.getChildByName('iconImg')!.mask = isFramed ? null : this.medallion;
    this.headSlot.updateData(role && { id: role.rid, looks: role.looks });
  }

  /** It begins with the usual currencies. */
  private newRole() {
    this.updateRole();
    this.showLocks();
    this.showHead();
    this.sendViewEvent(MainConst.TOP_BAR_CURRENCIES_EVT, ...defaultMoneyTypeArr);
  }

  private lookChanged(event: Notice<typeof UPDATE_ROLE_LOOK>) {
    const kind = event.getData();
    if (kind === lookType.head || kind === lookType.headBorder) this.showHead();
  }

  private updateRole() {
    const role = g.RoleCtrl.getRoleInfo();
    if (!role) return;
    this.nameLabel.text = role.name;
    this.levLabel.text = `${role.lev}级`;
    this.fightLabel.text = `${StringUtil.convertNumber(role.fc, 1)}`;
    this.expImg.width = expMaxW * Math.min(1, role.exp.dataNum / role.exp_max.dataNum || 0);
    setReamLevLab(this.realmLab, g.VipCtrl.jingJieLev);
    this.vipLv.text = g.VipCtrl.getCurlModel().getTQNameByVipLv(role.vip_lev);
    setVisibleAndLayout(this.vipGp, !!this.vipLv.text);
    this.updateMoneyData();
  }

  private updateAttribute(event: Notice<typeof update_role_attribute>) {
    const field = event.getData();
    if (TO_ID(field)) this.updateMoneyData();
    if (['lev', 'name', 'fc', 'exp', 'exp_max', 'vip_lev'].includes(field)) this.updateRole();
  }

  // ---- currencies

  private updateMoneyData() {
    this.currencies.forEach((slot, index) => slot.setData(this.showMoneyIdArr[index]));
  }

  private setMoneyType(event: Notice<typeof MainConst.TOP_BAR_CURRENCIES_EVT>) {
    this.moneyBefore = this.showMoneyIdArr;
    this.showMoneyIdArr = event.getDataArray();
    this.updateMoneyData();
  }

  private restoreMoneyType() {
    this.sendViewEvent(MainConst.TOP_BAR_CURRENCIES_EVT, ...this.moneyBefore);
  }

  /** What has gained something swells for a moment. */
  private showTvlEft(event: Notice<typeof MainConst.GAIN_LANDED_EVT>) {
    const gain = event.getData();
    if (gain === BASE_ID_EXP) swell(this.head, 1.2);
    else swell(this.currencies[this.showMoneyIdArr.indexOf(gain)]?.view, 1.03);
  }
}

function swell(part: Group | undefined, scale: number) {
  if (part) tween(part).to({ scaleX: scale, scaleY: scale }, 100).to({ scaleX: 1, scaleY: 1 }, 100);
}

/** Leads to more of a currency, or tells what it is. */
function explainCurrency(baseId: number) {
  const source = sources[baseId];
  if (source) openFeature(...source);
  else g.BackpackCtrl.showItemTips([], g.PropsCtrl.getItemDataConfigByBaseId(baseId));
}

/** Moves a bar into its new host; without one it doesn't show. */
function seat(bar: Group, host: Group | undefined) {
  if (bar.parent === (host ?? null)) return;
  bar.removeFromParent();
  host?.addChild(bar);
}
