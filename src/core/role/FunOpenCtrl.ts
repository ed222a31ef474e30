import { ask, g } from '../g.ts';
import { pringtAll } from '../log/Logger.ts';
import { CtrlBase } from '../mvc/CtrlBase.ts';
import * as StringUtil from '../text/StringUtil.ts';
import { FUNCTION_LEVEL_REACHED_EVT, FUNCTIONS_KNOWN_EVT, FunOpenInitType } from './FunOpenConst.ts';
import { FunOpenModel, type FunOpenVo } from './FunOpenModel.ts';

type InitType = (typeof FunOpenInitType)[keyof typeof FunOpenInitType];

/** Knows which functions of the game are open to the role, and tells when its level opens more. */
export class FunOpenCtrl extends CtrlBase<FunOpenModel> {
  override m_curModel = new FunOpenModel();
  /** Everything is known that opening hangs on. */
  isInitFunOpen = false;
  private readonly known = new Set<InitType>();
  /** The role's level when functions were announced last. */
  private oldLevel = 0;

  override clearCtrlState(): void {
    this.known.clear();
    this.oldLevel = 0;
    this.closeAll();
  }

  /** Whether a function is open; if not, a tip says why, unless told otherwise. */
  check(id: number, showTip = true): boolean {
    const row = this.m_curModel.getFunOpenBaseVo(id);
    if (!row || row.isOpen) return true;
    const tip = isRoleShort(row) ? roleTip(row) : isStageShort(row) ? `主线通关(${stage()}/${row.main_guard})关开启${row.name}` : '';
    row.isOpen = !tip;
    if (tip && showTip) g.GlobalCtrl.showErrorMsg(tip);
    return row.isOpen;
  }

  /** What a function still lacks, with how far the player has come; "" if nothing. */
  getWayFunOpenTips(id: number): string {
    const row = this.m_curModel.getFunOpenBaseVo(id);
    if (!row) return '';
    const { role_level, open_day, main_guard } = row;
    if (isRoleShort(row)) {
      return open_day ? StringUtil.format('开服([0]/[1])天,角色[2]级开启', g.NetMgr.getTheServerDay(), open_day, role_level)
        : StringUtil.format('角色[0]级开启', role_level);
    }
    return isStageShort(row) ? StringUtil.format('主线通关([0]/[1])关开启', stage(), main_guard) : '';
  }

  getFunOpenLev(id: number): number {
    return this.m_curModel.getFunOpenBaseVo(id)?.role_level ?? 0;
  }

  getFunOpenDay(id: number): number {
    return this.m_curModel.getFunOpenBaseVo(id)?.open_day ?? 0;
  }

  /** One of the things is known that opening hangs on; from the last one on, each time is told. */
  initFun(type: InitType): void {
    if (!this.known.has(type)) pringtAll(`${type} 初始化完成`);
    this.known.add(type);
    if (this.known.size < Object.keys(FunOpenInitType).length) return;
    pringtAll('FunOpenCtrl.FunOpen,数据集齐！,');
    this.oldLevel = g.RoleCtrl.getRoleLv();
    this.isInitFunOpen = true;
    this.m_curModel.sendEvent(FUNCTIONS_KNOWN_EVT);
  }

  /** Tells each function whose level the role has just reached, whatever else it may lack. */
  udpateRoleLevel(level: number): void {
    const before = this.oldLevel;
    this.oldLevel = level;
    for (const { id, role_level } of this.m_curModel.getFunOpenBaseList()) {
      if (role_level > before && role_level <= level) this.m_curModel.sendEvent(FUNCTION_LEVEL_REACHED_EVT, id);
    }
  }

  /** For developers: takes the role back to a level, with nothing found open. */
  closeAllFunOpen(level = 1): void {
    this.closeAll();
    g.GmCtrl.send10110Msg(`设等级 ${level}`);
    g.GlobalCtrl.showErrorMsg('清功能开启成功');
  }

  private closeAll() {
    for (const row of this.m_curModel.getFunOpenBaseList()) row.isOpen = false;
  }
}

const stage = () => ask('HangupCtrl', 'm_curStageId') ?? 0;

/** The role's level or the server's day isn't there yet. Before the server has told its time, any day will do. */
function isRoleShort({ role_level, open_day }: FunOpenVo): boolean {
  const isDayShort = open_day > 0 && g.NetMgr.getTime() > 0 && g.NetMgr.getTheServerDay() < open_day;
  return g.RoleCtrl.getRoleLv() < role_level || isDayShort;
}

function isStageShort({ main_guard }: FunOpenVo): boolean {
  return main_guard > 0 && stage() < main_guard;
}

function roleTip({ role_level, open_day, name }: FunOpenVo): string {
  return open_day ? `角色${role_level}级且开服第${open_day}天开启${name}` : `角色${role_level}级开启${name}`;
}
