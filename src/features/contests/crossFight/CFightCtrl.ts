import { g } from '../../../core/g.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { openFeature, type Way, way } from '../../../core/view/openFeature.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { CROSS_SERVER_BADGES_EVT, CROSS_SERVER_CONTESTS_EVT, IFightType } from './CFConst.ts';
import { CFModel, type Contest } from './CFModel.ts';

/** By type: where the server tells whether a contest is open, and the way there. */
const features: Readonly<Record<number, { status: keyof Answer<12067>; way: Way } | undefined>> = {
  [IFightType.zhulu]: { status: 'kfwarlords_status', way: way('WarlordsKfCtrl', 'openWarMainUi') },
  [IFightType.duanwei]: { status: 'kfdan_status', way: way('KfLolCtrl', 'openKfLolUi') },
  [IFightType.swd]: { status: 'kfarena_status', way: way('SwdCtrl', 'opMain') },
  [IFightType.dzr]: { status: 'kf_multiarena_status', way: way('DzrCtrl', 'opDzrUi') },
};

/** The list of all contests between servers: what they ask for, and their badges, which each contest reports. */
export class CFightCtrl extends CtrlBase<CFModel> {
  override m_curModel = new CFModel();
  /** The contests with something to do, by `IFightType`. */
  private readonly lit = new Set<number>();

  override clearCtrlState(): void {
    this.lit.clear();
  }

  openCFight(): void {
    this.showViewThen(ViewConst.crossFightUi, () => this.sendEvent(CROSS_SERVER_CONTESTS_EVT, this.getDataList()));
  }

  getDataList(): Contest[] {
    const role = g.RoleCtrl.getRoleInfo();
    if (!role) return [];
    return Object.entries(this.m_curModel.getConfig() ?? {}).map(([key, row]) => {
      const type = Number(key);
      const status = features[type] && g.GlobalCtrl.serverStatus?.[features[type].status];
      return {
        ...row, type, cond1: Number(row.cond1), role_cond: Number(row.role_cond ?? 0), cond1_txt: row.cond1_txt ?? '', cond2_txt: row.cond2_txt ?? '',
        world_lev: g.GlobalCtrl.worldLev ?? 0, role_lev: role.lev, isOpen: status === 1,
      };
    });
  }

  /** Each contest looks by itself who may enter. */
  clickItem({ type, fin, isOpen }: Contest): void {
    if (!fin) g.ViewMgr.showTips('敬请期待！');
    else if (!isOpen || !features[type]) g.ViewMgr.showTips('暂未开启！');
    else openFeature(...features[type].way);
  }

  // ---- badges

  /** Of 乾坤大会. */
  updateRp(isLit: boolean): void {
    this.light(IFightType.zhulu, isLit);
  }

  /** Of 天道大比. */
  updateDwRp(isLit: boolean): void {
    this.light(IFightType.duanwei, isLit);
  }

  /** Of 诸天论道. */
  upSwdRed(isLit: boolean): void {
    this.light(IFightType.swd, isLit);
  }

  /** Of 群英会. */
  udDzrRed(isLit: boolean): void {
    this.light(IFightType.dzr, isLit);
  }

  private light(type: number, isLit: boolean) {
    if (isLit) this.lit.add(type);
    else this.lit.delete(type);
    this.sendEvent(CROSS_SERVER_BADGES_EVT);
  }

  getRed(type: number): boolean {
    return this.lit.has(type);
  }

  /** What a contest says of its times; "" for an unknown one. */
  getOpenTips(type: number): string {
    return this.m_curModel.getConfigByKey(type)?.down_txt ?? '';
  }
}
