import { CtrlBase } from '../core/mvc/CtrlBase.ts';
import { ModelBase } from '../core/mvc/ModelBase.ts';

/** An extra attribute of an item: its kind is one of `IEquipAttrType`. */
export interface ExAttrVo {
  type: number;
  target: number;
  value: number;
  desc: string;
}

/** An entry of a storage. */
export interface BagItemVo {
  id: number;
  old_id: number;
  pos: number;
  base_id: number;
  bind: number;
  quantity: number;
  lev: number;
  color: number;
  exattr: ExAttrVo[];
  /** Of equipment, and of seals that were compared: their combat power. */
  power?: number;
}

/** What the player carries. */
export class BackpackCtrl extends CtrlBase<ModelBase> {
  override m_curModel = new ModelBase();
  private readonly itemDic: BagItemVo[] = [];
  private readonly godAnimalDic: BagItemVo[] = [];

  /** The bag, and the storage of god animals: the lists themselves. */
  gBagData(): BagItemVo[] {
    return this.itemDic;
  }
  gGodData(): BagItemVo[] {
    return this.godAnimalDic;
  }

  /** The value of the last extra attribute of a kind; 0 without one. */
  getExattrVByK(attributes: Pick<ExAttrVo, 'type' | 'value'>[] | undefined, type: number): number {
    return attributes?.findLast(one => one.type === type)?.value ?? 0;
  }
}
