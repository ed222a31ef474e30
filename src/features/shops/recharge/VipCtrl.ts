import { areFeaturesThere, g } from '../../../core/g.ts';
import { update_role_attribute } from '../../../core/lists/GlobalConst.ts';
import { BATTLE_PASS_CHANGED_EVT, ZhanLingType } from '../../../core/lists/RechargeConst.ts';
import { REALM_CHANGED_EVT, VIP_CHANGED_EVT } from '../../../core/lists/VipConst.ts';
import { printER } from '../../../core/log/Logger.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import type { Notice } from '../../../core/mvc/event.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { taskReport } from '../../entrance/platform/StatisticsMgr.ts';
import { getRewardVo, type RewardVo } from '../../../ui/item/rewards.ts';
import { RedType } from '../../../ui/red/RedType.ts';
import { type PrivilegeRow, type RankRow, VipModel } from './VipModel.ts';

type TaskState = Answer<12401>['task_list'][number];

/** What leads to the next realm. Status: 0 in progress, 1 claimable, 2 claimed. */
export interface RealmTask extends TaskState {
  /** An `EType`. */
  type: number;
  name: string;
  /** The progress to reach. */
  client_value: number;
  rewardVo: RewardVo | null;
}

/** How far the player has come in his realm. */
export interface RealmInfo {
  vip_lv: number;
  /** The same at the top. */
  next_level: number;
  /** How many tasks there are to claim, and how many are claimed. */
  task_num: number;
  num: number;
  task_list: RealmTask[];
}

/** The player's realm and the tasks that lead to the next one; his VIP rank, its gifts and its daily sign-in. */
export class VipCtrl extends CtrlBase<VipModel> {
  override m_curModel = new VipModel();
  /** None until the server has told it. */
  vipInfo?: RealmInfo;
  scmd12407?: Answer<12407>;
  /** What `vipInfo` is made of. */
  private scmd12401?: Answer<12401>;

  override regNetLit(): void {
    this.aNetLit(12401, this.rv12401);
    this.aNetLit(12402, this.rv12402);
    this.aNetLit(12403, this.rv12403);
    this.aNetLit(12404, this.rv12404);
    this.aNetLit(12405, this.rv12405);
    this.aNetLit(12407, this.rv12407);
    this.aNetLit(12408, this.rv12408);
    g.RechargeCtrl.addEventListener(BATTLE_PASS_CHANGED_EVT, this.passChanged, this);
  }

  /** Whoever shows the realm shows its battle pass too. */
  private passChanged(event: Notice<typeof BATTLE_PASS_CHANGED_EVT>) {
    if (this.vipInfo && event.getData() === ZhanLingType.zhanLingType_1) this.sendEvent(REALM_CHANGED_EVT, this.vipInfo);
  }

  override initBeforeData(): void {
    const level = g.FunOpenCtrl.getFunOpenLev(FunOpenType.JINGJI_TASK);
    this.reqDataBeforeArr = [{ fun: this.send12401, level }, { fun: this.send12407, level }];
  }

  override clearCtrlState(): void {
    this.vipInfo = this.scmd12401 = this.scmd12407 = undefined;
  }

  // ---- the realm

  /** The player's realm; 0 until it is known. */
  get jingJieLev(): number {
    return this.vipInfo?.vip_lv ?? 0;
  }

  /** Whether the reward of a task waits, or one of the realm's battle pass. */
  get jingJieRedStatus(): boolean {
    return !!this.vipInfo?.task_list.some(task => task.status === 1)
      // Its table comes with the features.
      || areFeaturesThere() && g.RechargeCtrl.isCanGetZlRed(ZhanLingType.zhanLingType_1);
  }

  /** The task to show: one whose reward waits, or one to be done. */
  getCurShowTaskVo(): RealmTask | null {
    const { task_list = [] } = this.vipInfo ?? {};
    return task_list.find(task => task.status === 1) ?? task_list.find(task => !task.status) ?? task_list[0] ?? null;
  }

  /** The name of a realm level, "" if it has none. */
  getJingJieName(level: number): string {
    return this.m_curModel.getJingJieCofVoByLev(level)?.name ?? '';
  }

  send12401(): void {
    this.snMsg(12401);
  }
  send12403(task_id: number): void {
    this.snMsg(12403, { task_id });
    g.StatisticsMgr.reportTask(task_id, taskReport.vip);
  }
  /** Breaks through to a realm. */
  send12405(vip_lev: number): void {
    this.snMsg(12405, { vip_lev });
  }

  private rv12401(answer: Answer<12401>) {
    const { m_curModel: tables } = this;
    const { vip_lv, task_list } = this.scmd12401 = answer;
    const row = tables.getJingJieCofVoByLev(vip_lv);
    if (!row) return printER('VipCtrl.updateScmd12401,异常,拿不到当前vip配置表:', vip_lv);
    const tasks = row.task_list.split(',').flatMap((id): RealmTask[] => {
      const task = tables.getTaskConfig()[id];
      if (!task) return [];
      const { task_id, type, name, client_value, award } = task;
      // What the server doesn't list any more is claimed.
      const state = task_list.find(one => one.task_id === task_id) ?? { progress: client_value, status: 2 };
      return [{ task_id, type, name, client_value, rewardVo: getRewardVo(award[0]), progress: state.progress, status: state.status }];
    });
    this.vipInfo = {
      vip_lv, next_level: tables.getJingJieCofVoByLev(vip_lv + 1) ? vip_lv + 1 : vip_lv, task_num: row.task_num ?? 0,
      num: tasks.filter(task => task.status === 2).length, task_list: tasks,
    };
    this.sendEvent(REALM_CHANGED_EVT, this.vipInfo);
  }

  private rv12402({ task_list }: Answer<12402>) {
    const known = this.scmd12401;
    if (!known) return this.send12401();
    const isNews = ({ task_id }: TaskState) => task_list.some(one => one.task_id === task_id);
    if (!known.task_list.some(isNews)) return;
    this.rv12401({ ...known, task_list: known.task_list.map(task => ({ ...task, ...task_list.find(one => one.task_id === task.task_id) })) });
  }

  private rv12403({ res, msg, task_id }: Answer<12403>) {
    if (!res) return g.GlobalCtrl.showErrorMsg(msg);
    const known = this.scmd12401;
    if (!known) return this.send12401();
    const task_list = known.task_list.filter(task => task.task_id !== task_id);
    if (task_list.length < known.task_list.length) this.rv12401({ ...known, task_list });
  }

  private rv12405({ res, msg, vip_lev }: Answer<12405>) {
    if (!res) return g.GlobalCtrl.showErrorMsg(msg);
    this.openJingJieUpSuccess(vip_lev);
    this.send12401();
    g.RechargeCtrl.send12321(ZhanLingType.zhanLingType_1);
  }

  // ---- the VIP rank

  /** The rank as the server sees it. */
  get vip_Level(): number {
    return this.scmd12407?.vip_lv ?? 0;
  }

  isHasBuyVipGiftByLev(rank: number): boolean {
    return !!this.scmd12407?.list.some(one => one.vip_lv === rank);
  }

  /** Whether he has signed in today. */
  isSignVip(): boolean {
    return !!this.scmd12407?.is_sign;
  }

  getTqCfg(rank: number, type: string): PrivilegeRow | undefined {
    return this.m_curModel.getTqCofByLevAndType(rank, type);
  }

  /** What a privilege is worth at a rank: as much as at the highest rank up to there that has it. */
  getVipValueByType(type: string, rank: number): number {
    return this.m_curModel.getTqConfig().findLast(row => row.type === type && row.lev <= rank)?.value ?? 0;
  }

  /** The ranks that a player of some rank is shown. */
  getVipShowList(rank: number): RankRow[] {
    return this.m_curModel.getVipLevelList().filter(row => row.show <= rank);
  }

  send12404(vip_lev: number): void {
    this.snMsg(12404, { vip_lev });
  }
  send12407(): void {
    this.snMsg(12407);
  }
  send12408(): void {
    this.snMsg(12408);
  }

  private rv12404({ res, msg, vip_lev }: Answer<12404>) {
    if (!res) return g.GlobalCtrl.showErrorMsg(msg);
    if (!this.isHasBuyVipGiftByLev(vip_lev)) this.scmd12407?.list.push({ vip_lv: vip_lev });
    this.sendEvent(VIP_CHANGED_EVT);
  }

  private rv12407(answer: Answer<12407>) {
    this.scmd12407 = answer;
    this.sendEvent(VIP_CHANGED_EVT, answer);
  }

  private rv12408(answer: Answer<12408>) {
    if (!answer.res) return g.GlobalCtrl.showErrorMsg(answer.msg);
    if (this.scmd12407) this.scmd12407.is_sign = 1;
    this.sendEvent(VIP_CHANGED_EVT, answer);
  }

  // ---- badges

  override registerRed(): void {
    const events = [
      { name: VIP_CHANGED_EVT, target: this.m_curModel }, { name: update_role_attribute, target: g.RoleCtrl.m_curModel, params: ['vip_lev'] },
    ];
    const { RechargeHall_GodVip: page, RechargeHall_GodVip_SIGN_RED: sign, RechargeHall_GodVip_GIFT0_RED: gifts } = RedType;
    g.RedMgr.register(page, { childs: [sign, gifts] });
    g.RedMgr.register(sign, { redFunc: () => this.signRed(), events });
    const ranks = this.m_curModel.getVipLevelList().map(({ vip_lev }) => vip_lev);
    for (const rank of ranks) g.RedMgr.register(gifts + rank, { redFunc: () => this.getGift0Red(rank), events });
    g.RedMgr.register(gifts, { childs: ranks.map(rank => gifts + rank) });
  }

  /** Whether he can sign in today. */
  signRed(): boolean {
    const row = this.m_curModel.getVipLevelConfigByLev(this.vip_Level);
    return !!row && row.open <= this.vip_Level && !this.isSignVip();
  }

  /** Whether the free gift of a rank waits. */
  getGift0Red(rank: number): boolean {
    const row = this.m_curModel.getVipLevelConfigByLev(rank);
    const isReached = (g.RoleCtrl.getRoleInfo()?.vip_lev ?? 0) >= rank;
    return !!row && isReached && !this.isHasBuyVipGiftByLev(rank) && !getRewardVo(row.loss[0])?.quantity;
  }

  // ---- screens

  openVipUi(): void {
    this.showView(ViewConst.vipUi, ['jingJie.json', 'jingJie/jjBg_02.jpg']);
  }

  openJingJieCheckUi(): void {
    this.showView(ViewConst.jingJieCheckUi, ['jingJie.json']);
  }

  openJingJieUpSuccess(level: number): void {
    this.showView(ViewConst.jingJieUpSuccessUi, ['jingJie.json'], level);
  }

  openVipSignUi(): void {
    this.showView(ViewConst.godVipSignUi);
  }
}
