import type { Group } from '../engine/display/Group.ts';
import type { Image } from '../engine/display/Image.ts';
import { Shape } from '../engine/display/Shape.ts';
import type { Label } from '../engine/text/Label.ts';
import { g } from '../core/g.ts';
import { EventName } from '../core/lists/EventName.ts';
import { update_role_attribute, update_role_data, UPDATE_ROLE_LOOK } from '../core/lists/GlobalConst.ts';
import * as MainConst from '../core/lists/MainConst.ts';
import { lookType } from '../core/lists/SettingConst.ts';
import type { NotifyViewEvent } from '../core/mvc/NotifyViewEvent.ts';
import * as StringUtil from '../core/text/StringUtil.ts';
import { ViewUiBase } from '../core/view/ViewUiBase.ts';
import { HeadSlot } from '../ui/heads/HeadSlot.ts';
import { defaultMoneyTypeArr, TO_ID } from '../ui/item/PropsConst.ts';
import { EHeadWayType } from '../ui/tips/TipsConst.ts';
import { CurrencyItem } from './CurrencyItem.ts';

/** How wide the experience is when the next level is reached. */
const expMaxW = 623;

const { funcGroup } = MainConst;

/** The tabs: the number of the button, what it opens, the name of its pictures, and by which name its red point is told. */
const tabs: { button: number; func: MainConst.MainFunc; icon: string; name?: MainConst.FuncName }[] = [
  { button: 1, func: funcGroup.city, icon: 'zc', name: 'city' },
  { button: 2, func: funcGroup.hero, icon: 'dy', name: 'hero' },
  { button: 3, func: funcGroup.zhuzhen, icon: 'zz' },
  { button: 4, func: funcGroup.lilian, icon: 'll', name: 'lilian' },
  { button: 7, func: funcGroup.fight, icon: 'md' },
];

/** The bars of the main screen: who plays, and the tabs. They stand in whichever open screen hosts them. */
export class MainUpUi extends ViewUiBase {
  declare mainUpGroup: Group;
  declare mainDownGroup: Group;
  declare head: Group;
  declare nameLabel: Label;
  declare levLabel: Label;
  declare fightLabel: Label;
  declare expImg: Image;
  declare currency1: Group;
  declare currency2: Group;
  override needPushOpenPopList = false;
  override forceParent = g.ViewMgr.topViewNode;
  private headSlot!: HeadSlot;
  /** Cuts the portrait. */
  private readonly medallion = new Shape();
  private currencies: CurrencyItem[] = [];
  /** The base ids of the currencies that show. */
  private showMoneyIdArr: readonly number[] = defaultMoneyTypeArr;
  /** Those that showed before. */
  private moneyBefore: readonly number[] = defaultMoneyTypeArr;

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
    for (const { button, func } of tabs) this.addVTapLit(this.button(button), () => this.funcBtnClick(func));
    for (const slot of [this.currency1, this.currency2]) this.addVTapLit(slot, () => g.ViewMgr.showTips('暂未开放'));
    this.vRegUiClkEft(tabs.map(tab => this.button(tab.button)), this.head, this.currency1, this.currency2);
    this.follow();
    this.updateRole();
    this.showHead();
    this.showTab(g.MainCtrl.getSelectFuncIndex());
  }

  override onDestroy(): void {
    super.onDestroy();
    for (const other of [g.RoleCtrl, g.GlobalCtrl]) other.getCurlModel().removeListenersOf(this);
    for (const bar of [this.mainUpGroup, this.mainDownGroup]) bar.removeFromParent();
    this.headSlot.destroy();
  }

  /** What it shows changes with all these. */
  private follow() {
    this.aDEvtLit(MainConst.updateFuncSelectEvent, event => this.showTab(event.getData()), this);
    this.aDEvtLit(MainConst.SET_MAIN_UP_BTN_VISIBLE, this.setRedVisible, this);
    this.aDEvtLit(MainConst.SET_MAIN_UP_MONEY_TYPE, this.setMoneyType, this);
    this.aDEvtLit(MainConst.RESTORE_MAIN_UP_MONEY_TYPE, this.restoreMoneyType, this);
    const role = g.RoleCtrl.getCurlModel();
    role.addEventListener(update_role_data, this.updateRole, this);
    role.addEventListener(update_role_attribute, this.updateAttribute, this);
    for (const event of [update_role_data, UPDATE_ROLE_LOOK]) role.addEventListener(event, this.showHead, this);
    const everybody = g.GlobalCtrl.getCurlModel();
    everybody.addEventListener(EventName.UPDATE_TOPUI_PARENT, () => seat(this.mainUpGroup, g.ViewMgr.showTopParent), this);
    everybody.addEventListener(EventName.UPDATE_BOTTOM_MENU_UI_PARENT, () => seat(this.mainDownGroup, g.ViewMgr.showDownParent), this);
  }

  // ---- the bars

  private fitBars() {
    for (const bar of [this.mainUpGroup, this.mainDownGroup]) bar.scaleX = bar.scaleY = g.GameWorld.winWidth / 720;
    if (g.GameWorld.isLiuHaiPing) this.mainUpGroup.top = g.GameWorld.haireHeight - 19;
  }

  private button(number: number): Group {
    return this.getChildByName(`funcBtn${number}`) as Group;
  }

  private funcBtnClick(func: MainConst.MainFunc) {
    if (!g.MainCtrl.isCurFunc(func)) g.MainCtrl.selectMainFunc(func);
  }

  private showTab(open: MainConst.MainFunc) {
    for (const { button, func, icon } of tabs) {
      (this.button(button).getChildAt(0) as Image).source = `zc_icon_${icon}_${func === open ? 2 : 1}`;
    }
  }

  private setRedVisible(event: NotifyViewEvent) {
    const [name, shown] = event.getDataArray()!;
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

  private updateRole() {
    const role = g.RoleCtrl.getRoleInfo();
    if (!role) return;
    this.nameLabel.text = role.name;
    this.levLabel.text = `${role.lev}级`;
    this.fightLabel.text = `${StringUtil.convertNumber(role.fc, 1)}`;
    this.expImg.width = expMaxW * Math.min(1, role.exp.dataNum / role.exp_max.dataNum || 0);
    this.updateMoneyData();
  }

  private updateAttribute(event: NotifyViewEvent) {
    const field = event.getData();
    if (TO_ID(field)) this.updateMoneyData();
    if (['lev', 'name', 'fc', 'exp', 'exp_max'].includes(field)) this.updateRole();
  }

  // ---- currencies

  private updateMoneyData() {
    this.currencies.forEach((slot, index) => slot.setData(this.showMoneyIdArr[index]));
  }

  private setMoneyType(event: NotifyViewEvent) {
    const pair = event.getDataArray();
    if (!pair) return;
    this.moneyBefore = this.showMoneyIdArr;
    this.showMoneyIdArr = pair;
    this.updateMoneyData();
  }

  private restoreMoneyType() {
    this.sendViewEvent(MainConst.SET_MAIN_UP_MONEY_TYPE, ...this.moneyBefore);
  }
}

/** Moves a bar into its new host; without one it doesn't show. */
function seat(bar: Group, host: Group | undefined) {
  if (bar.parent === (host ?? null)) return;
  bar.removeFromParent();
  host?.addChild(bar);
}
