/** What can be made of equipment and seals, and whether there is enough for it. */
import { g } from '../../../core/g.ts';
import { BASE_ID_ICON } from '../../../ui/item/PropsConst.ts';
import { cbType, type FactionMarks } from './CombConst.ts';
import type { RecipeRow } from './CombModel.ts';

/** What one piece takes, and how many of the material there are. */
export interface CombineCost {
  /** The recipe. */
  hecheng_id: number;
  base_id: number;
  num: number;
  hasNum: number;
  needMoney: number;
}

/** Something that can be made. */
export interface CombineTarget {
  base_id: number;
  cost_data?: CombineCost;
  is_select: boolean;
  is_red: boolean;
}

/** In the order of their numbers. */
const recipes = (): [id: string, row: RecipeRow][] => Object.entries(g.CombCtrl.getCurlModel().gEqCbCfgData ?? {});

function costOf([id, { loss: [{ base_id, num }], currency_loss: [coins] }]: [string, RecipeRow]): CombineCost {
  return { hecheng_id: Number(id), base_id, num, hasNum: g.PropsCtrl.findSealGoodsNum(base_id), needMoney: coins.num };
}

/** What can be made of a slot's equipment, or of a faction's seals. */
export function gcbDataList(page: number, type: number): CombineTarget[] {
  return recipes().filter(([, row]) => row.type1 === page && row.type2 === type)
    .map(recipe => ({ base_id: recipe[1].gain[0].base_id, cost_data: costOf(recipe), is_select: false, is_red: false }));
}

export function gCbEqCost(baseId: number): CombineCost | undefined {
  const recipe = recipes().find(([, row]) => row.gain[0].base_id === baseId);
  return recipe && costOf(recipe);
}

/** Whether it is made of seals. */
export function gCbType(baseId: number): boolean {
  return recipes().some(([, row]) => row.type2 === cbType.seal && row.gain[0].base_id === baseId);
}

/** Whether both the material and the coins suffice for one. */
export function isAffordable({ num, hasNum, needMoney }: CombineCost): boolean {
  return num <= hasNum && needMoney <= g.PropsCtrl.getNumVlaueByMoneyBaseId(BASE_ID_ICON);
}

/** Whether something can be made on a page. */
export function gBarRed(page: number, type: number): boolean {
  return gcbDataList(page, type).some(({ cost_data }) => isAffordable(cost_data!));
}

export function checkEquipCbRed(): boolean {
  return [1, 2, 3, 4].some(slot => gBarRed(slot, cbType.equip));
}

export function marksOf(type: number): FactionMarks {
  return { red1: gBarRed(1, type), red2: gBarRed(2, type), red3: gBarRed(3, type), red4: gBarRed(4, type) };
}
