import { g } from '../../../core/g.ts';
import { update_role_attribute } from '../../../core/lists/GlobalConst.ts';
import { funcGroup } from '../../../core/lists/MainConst.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import type { Notice } from '../../../core/mvc/event.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import { Countdown } from '../../../core/world/Countdown.ts';
import type { HeroVo } from '../../heroes/hero/roster/HeroVo.ts';
import type { Answer } from '../../../net/schema/index.ts';
import type { HeroCell } from '../../../ui/heads/HeroItemSlot.ts';
import { areMet, chooseHeroes, type ConditionRow, speedUpPrice } from './rules.ts';
import {
  BOUNTY_BOARD_EVT, BOUNTY_CHOSEN_HERO_TAPPED_EVT, BOUNTY_HERO_TAPPED_EVT, BOUNTY_HEROES_SENT_EVT, BOUNTY_REWARD_TAKEN_EVT, leastRare,
  type TravelBoard, type TravelTask,
} from './TravelConst.ts';
import { type EventRow, type RarityRow, TravelModel } from './TravelModel.ts';

/** The zone says so of a bounty that isn't on the board any more. */
const isGone = '事件不存在';

/** Bounties: heroes are sent out for them, and points are paid. */
export class TravelCtrl extends CtrlBase<TravelModel> {
  override m_curModel = new TravelModel();
  /** The board, as soon as the zone has told it. */
  travelInfo?: TravelBoard;
  /** Heroes are chosen by themselves. */
  isAutomaticDispatch = false;
  /** The player is asked before he pays for an early return, and before rare bounties are taken down. */
  isShowJiaSuTip = true;
  isShowRefresh = true;
  private isRed = false;
  /** Until the next heroes are back. */
  private readonly nextReturn = new Countdown();

  // ---- its life

  override regNetLit(): void {
    this.aNetLit(30201, this.on30201);
    this.aNetLit(30202, this.on30202);
    this.aNetLit(30203, this.on30203);
    this.aNetLit(30204, this.askAgain);
    this.aNetLit(30205, this.askAgain);
    g.RoleCtrl.addEventListener(update_role_attribute, this.pointsChanged, this);
  }

  override initBeforeData(): void {
    this.reqDataBeforeArr = [{ level: 0, fun: this.send30201 }];
  }

  override clearCtrlState(): void {
    this.nextReturn.stop();
    this.travelInfo = undefined;
    this.TrlRed = false;
    // Whoever plays next is asked himself.
    Object.assign(this, { isAutomaticDispatch: false, isShowJiaSuTip: true, isShowRefresh: true });
  }

  openTravelViewWithOut(): void {
    if (!g.RoleCtrl.getRoleInfo() || !g.FunOpenCtrl.check(FunOpenType.BOUNTY)) return;
    // Opened anew, the campaign would flicker behind it.
    if (!g.ViewMgr.viewIsVisible(ViewConst.hangupUi)) g.MainCtrl.selectMainFunc(funcGroup.fight);
    this.showView(ViewConst.travelUi);
  }

  // ---- the zone

  send30201(): void {
    this.snMsg(30201);
  }

  send30202(id: number, heroes: readonly { id: number }[]): void {
    this.snMsg(30202, { id, hero_id_list: heroes.map(hero => ({ id: hero.id })) });
  }

  /** A reward is asked for: the next tap waits until that is answered. */
  get m_complete_status(): boolean {
    return g.NetMgr.waitsFor(30203);
  }

  /** Takes a reward; whose heroes are still away come back at once, for 仙玉. */
  send30203(id: number): void {
    if (!this.m_complete_status) this.snMsg(30203, { id });
  }

  send30204(): void {
    this.snMsg(30204);
  }

  send30205(): void {
    this.snMsg(30205);
  }

  private on30201({ event_list, exe_id_list, left_ref_times, is_activity_open }: Answer<30201>) {
    this.travelInfo = { event_list: event_list.map(one => this.taskOf(one)), exe_id_list: [...exe_id_list], left_ref_times, status: is_activity_open };
    this.updateRed();
    this.sendEvent(BOUNTY_BOARD_EVT, this.travelInfo);
  }

  private taskOf({ id, base_id, finish_time, item_list, cond_list }: Answer<30201>['event_list'][number]): TravelTask {
    const { time = 0, travel_value = 0 } = this.rarityOf(base_id) ?? {};
    const rewards = item_list.map(item => ({ base_id: item.base_id, quantity: item.num }));
    return { id, base_id, finish_time, rare_time: time, travel_value, item_list: rewards, cond_list };
  }

  private on30202({ res, msg, id, finish_time, hero_id_list }: Answer<30202>) {
    if (!res) return g.GlobalCtrl.showErrorMsg(msg);
    const board = this.travelInfo;
    if (!board) return this.send30201();
    this.closeView(ViewConst.travelDispatchUi);
    const task = board.event_list.find(one => one.id === id);
    if (task) task.finish_time = finish_time;
    board.exe_id_list.push(...hero_id_list);
    this.updateRed();
    this.sendEvent(BOUNTY_HEROES_SENT_EVT, board, id, finish_time);
  }

  private on30203({ res, msg, id }: Answer<30203>) {
    if (msg === isGone) this.send30201();
    else if (!res) g.GlobalCtrl.showErrorMsg(msg);
    else this.sendEvent(BOUNTY_REWARD_TAKEN_EVT, id);
  }

  private askAgain({ res, msg }: Answer<30204> | Answer<30205>) {
    if (res) this.send30201();
    else g.GlobalCtrl.showErrorMsg(msg);
  }

  private pointsChanged(event: Notice<typeof update_role_attribute>) {
    if (event.getData() !== 'travel') return;
    if (g.ViewMgr.viewIsVisible(ViewConst.travelUi)) this.updateRed();
    else this.send30201();
  }

  // ---- the badge

  /** There is something to take, or to send heroes for, or points are lost while bounties wait. */
  get TrlRed(): boolean {
    return this.isRed;
  }
  set TrlRed(value: boolean) {
    this.isRed = value;
    g.HangupCtrl.setTravelRed(value);
  }

  /** Lights it by the board, and again when the next heroes are back. */
  private updateRed() {
    const tasks = this.travelInfo?.event_list ?? [];
    const isFull = this.points >= this.getCurMaxTravelVal();
    this.TrlRed = tasks.some(one => this.isDone(one) || this.canSend(one) || isFull && !one.finish_time);
    const returns = tasks.filter(one => this.isRunning(one)).map(one => one.finish_time);
    if (returns.length) this.nextReturn.start(Math.min(...returns), left => left || this.updateRed());
    else this.nextReturn.stop();
  }

  isRunning({ finish_time }: TravelTask): boolean {
    return finish_time > g.NetMgr.getTime();
  }

  isDone(task: TravelTask): boolean {
    return task.finish_time > 0 && !this.isRunning(task);
  }

  private canSend({ finish_time, travel_value, cond_list }: TravelTask): boolean {
    return !finish_time && this.points >= travel_value && areMet(this.conditionsOf(cond_list), this.getHeroList(cond_list));
  }

  // ---- points

  get points(): number {
    return g.RoleCtrl.getRoleInfo()?.travel ?? 0;
  }

  /** So many the player can have. */
  getCurMaxTravelVal(): number {
    return g.VipCtrl.getTqCfg(g.RoleCtrl.getRoleInfo()?.vip_lev ?? 0, 'add_travel_val')?.value ?? 0;
  }

  /** What the cheapest bounty takes. */
  getMinTraveValue(): number {
    return Math.min(...this.m_curModel.getRareConfig().map(row => row.travel_value));
  }

  /** What it costs to have heroes back that are away for so many seconds more. */
  getCostByTime(left: number): number | undefined {
    return speedUpPrice(this.m_curModel.getCostConfig(), left);
  }

  // ---- tables

  getRareConfigById(rarity: number): RarityRow | undefined {
    return this.m_curModel.getRareConfig().find(row => row.rare_id === rarity);
  }

  getEventConfigByBaseId(baseId: number): EventRow | undefined {
    return this.m_curModel.getEventConfig().find(row => row.base_id === baseId);
  }

  getConditionConfigById(id: number): ConditionRow | undefined {
    return this.m_curModel.getConditionConfig().find(row => row.condition_id === id);
  }

  rarityOf(baseId: number): RarityRow | undefined {
    return this.getRareConfigById(this.getEventConfigByBaseId(baseId)?.rare_id ?? 0);
  }

  conditionsOf(list: TravelTask['cond_list']): ConditionRow[] {
    return list.flatMap(({ id }) => this.getConditionConfigById(id) ?? []);
  }

  /** A rare one waits on the board. */
  isShiShiUp(): boolean {
    return !!this.travelInfo?.event_list.some(one => !one.finish_time && (this.rarityOf(one.base_id)?.rare_id ?? 0) >= leastRare);
  }

  // ---- heroes

  getIsHeroCarryOut(heroId: number): boolean {
    return !!this.travelInfo?.exe_id_list.some(({ id }) => id === heroId);
  }

  /** The weakest of those at home who meet the conditions of a bounty. */
  getHeroList(conditions: TravelTask['cond_list']): HeroVo[] {
    const atHome = g.HeroCtrl.getHeroDataByRealm(0).filter(({ id }) => !this.getIsHeroCarryOut(id));
    return chooseHeroes(this.conditionsOf(conditions), atHome.sort((a, b) => a.star - b.star || a.base_id - b.base_id));
  }

  clickHeroItem(hero: HeroCell): void {
    this.sendEvent(BOUNTY_HERO_TAPPED_EVT, hero);
  }

  cancelSelectHeroItem(hero: HeroCell): void {
    this.sendEvent(BOUNTY_CHOSEN_HERO_TAPPED_EVT, hero);
  }
}
