import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { EVT2, IFightType, type FightType } from './CFConst.ts';
import { CFModel } from './CFModel.ts';

/** The list of all contests between servers: what they ask for, and their badges, which each contest reports. */
export class CFightCtrl extends CtrlBase<CFModel> {
  override m_curModel = new CFModel();
  /** The contests with something to do, by `IFightType`. */
  private readonly lit = new Set<FightType>();

  override clearCtrlState(): void {
    this.lit.clear();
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

  private light(type: FightType, isLit: boolean) {
    if (isLit) this.lit.add(type);
    else this.lit.delete(type);
    this.sendEvent(EVT2);
  }

  getRed(type: FightType): boolean {
    return this.lit.has(type);
  }

  /** What a contest says of its times; "" for an unknown one. */
  getOpenTips(type: FightType): string {
    return this.m_curModel.getConfigByKey(type)?.down_txt ?? '';
  }
}
