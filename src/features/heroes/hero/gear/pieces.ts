/** What all gear has in common. */
import type { ExAttrVo } from '../../../items/bag/BackpackCtrl.ts';
import { g } from '../../../../core/g.ts';
import { toRewardList } from '../../../../core/global/ComCt.ts';
import { equipTypeList } from '../../../../core/lists/HeroConst.ts';
import type { ItemRow } from '../../../../ui/item/PropsCtrl.ts';
import type { HeroVo } from '../roster/HeroVo.ts';

/** The places for weapon, clothes, hat and shoes. */
export const equipmentPlaces = [equipTypeList.wuqi, equipTypeList.yifu, equipTypeList.maozi, equipTypeList.xiezi] as const;

/** A piece of gear with levels of its own, in the bag or worn. */
export interface Piece {
  base_id: number;
  /** Its levels; none of one that is only known by its kind. */
  exattr?: Pick<ExAttrVo, 'type' | 'value'>[];
}

/** One that a hero wears, and where. */
export interface WornPiece extends Piece {
  id: number;
  hero_id: number;
  pos: number;
}

export const itemOf = ({ base_id }: Piece): ItemRow | undefined => g.PropsCtrl.getItemDataConfigByBaseId(base_id);
export const colorOf = (piece: Piece): number => itemOf(piece)?.color ?? 0;

/** One of its levels, by `IEquipAttrType`. */
export const levelOf = (piece: Piece, kind: number): number => g.BackpackCtrl.getExattrVByK(piece.exattr, kind);

/** The items and currencies that a column names. */
export const goodsIn = (row: object, column: string): { base_id: number; quantity: number }[] =>
  (toRewardList(row, column) ?? []).flatMap(one => one?.base_id ? { base_id: one.base_id, quantity: one.quantity } : []);

/** Whether the player owns all that a column of costs names. */
export const canPay = (row: object, column: string): boolean => g.PropsCtrl.checkReachRewardVoList(toRewardList(row, column));

/** The hero whose gear is on the screen; without one the player reads that he has to choose. */
export function wearer(): HeroVo | null {
  const hero = g.HeroCtrl.gCurHeroDt();
  if (!hero) g.ViewMgr.showTips('请选择需要穿戴装备的修士');
  return hero;
}
