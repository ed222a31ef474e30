import { CtrlBase } from '../core/mvc/CtrlBase.ts';
import { ModelBase } from '../core/mvc/ModelBase.ts';
import { ViewConst } from '../core/view/ViewConst.ts';
import { eventNamed } from '../core/mvc/event.ts';

/** What is known of the realm has changed. */
export const SCMD_12401_EVT = eventNamed('VIP_EVT1');

/** What leads to the next realm. */
export interface RealmTask {
  name: string;
  progress: number;
  /** The progress to reach. */
  client_value: number;
  /** 0 in progress, 1 claimable, 2 done. */
  status: number;
}

/** How far the player has come in his realm. */
export interface RealmInfo {
  vip_lv: number;
  /** The same at the top. */
  next_level: number;
  /** How many tasks there are, and how many are done. */
  task_num: number;
  num: number;
  task_list: RealmTask[];
}

/** A realm. */
export interface RealmRow {
  lev: number;
  name: string;
  /** What reaching the next one brings. */
  reward_text: string;
}

/** A privilege of a VIP rank; rates are in ten thousandths. */
export interface PrivilegeRow {
  lev: number;
  type: string;
  value: number;
}

/** The tables of realms, and of VIP ranks and their privileges. */
export class VipModel extends ModelBase {
  private rows<Row>(sheet: number): Row[] {
    return Object.values(this.gConfData<Record<string, Row>>('vip_data_json', sheet) ?? {});
  }

  getJingJieCofVoByLev(level: number): RealmRow | undefined {
    return this.rows<RealmRow>(1).find(row => row.lev === level);
  }
  getTqCofByLevAndType(rank: number, type: string): PrivilegeRow | undefined {
    return this.rows<PrivilegeRow>(2).find(row => row.lev === rank && row.type === type);
  }
  /** The name of a VIP rank, "" if it has none. */
  getTQNameByVipLv(rank: number): string {
    return this.rows<{ vip_lev: number; name: string }>(4).find(row => row.vip_lev === rank)?.name ?? '';
  }
}

/** The player's realm, and what the VIP rank grants. */
export class VipCtrl extends CtrlBase<VipModel> {
  override m_curModel = new VipModel();
  /** None until the server has told it. */
  vipInfo?: RealmInfo;

  /** The player's realm; 0 until it is known. */
  get jingJieLev(): number {
    return this.vipInfo?.vip_lv ?? 0;
  }

  /** Whether the reward of a task waits. */
  get jingJieRedStatus(): boolean {
    return !!this.vipInfo?.task_list.some(task => task.status === 1);
  }

  /** The task to show: one whose reward waits, or one to be done. */
  getCurShowTaskVo(): RealmTask | undefined {
    const { task_list = [] } = this.vipInfo ?? {};
    return task_list.find(task => task.status === 1) ?? task_list.find(task => !task.status) ?? task_list[0];
  }

  override clearCtrlState(): void {
    this.vipInfo = undefined;
  }

  openVipUi(): void {
    this.showView(ViewConst.vipUi);
  }

  /** The name of a realm level, "" if it has none. */
  getJingJieName(level: number): string {
    return this.m_curModel.getJingJieCofVoByLev(level)?.name ?? '';
  }

  getTqCfg(rank: number, type: string): PrivilegeRow | undefined {
    return this.m_curModel.getTqCofByLevAndType(rank, type);
  }
}
