/** What the tables say of items, currencies and suits. */
import { g } from '../../core/g.ts';
import { EItmGp } from '../../core/lists/BackpackConst.ts';
import type { AssetRow, ItemRow, SuitAttributesRow } from './PropsModel.ts';

const tables = () => g.PropsCtrl.getCurlModel();

/** The row itself, which all share. */
export function getItemDataConfigByBaseId(baseId: number): ItemRow | undefined {
  return tables().getItemDataConfigByBaseId(baseId);
}

export function getItemNameByBaseId(baseId: number): string {
  return getItemDataConfigByBaseId(baseId)?.name ?? '';
}

/** What a magic weapon is for; 0 for other items. */
export function getMagicWeaponSubType(baseId: number): number {
  return getItemDataConfigByBaseId(baseId)?.magic_weapon_type ?? 0;
}

/** Whether the player chooses what comes out of it. */
export function getIsChoiceGift(baseId: number): boolean {
  const row = getItemDataConfigByBaseId(baseId);
  return !!row && (row.group === EItmGp.gp2 && row.type === 3 || row.type === 4);
}

export function getIsHongbao(baseId: number): boolean {
  return getItemDataConfigByBaseId(baseId)?.group === EItmGp.gp27;
}

/** Writes to each record what its item is. */
export function getItemList<Item extends { base_id: number; base_data?: ItemRow }>(items: Item[]): Item[] {
  for (const item of items) item.base_data = getItemDataConfigByBaseId(item.base_id);
  return items;
}

/** All kinds of items in a group, or of one type in it. */
export function findConfigGoodsByGroupAndType(group: number, type?: number): ItemRow[] {
  return Object.keys(tables().getItemDataConfig() ?? {}).map(id => getItemDataConfigByBaseId(Number(id))!)
    .filter(row => row.group === group && (type === undefined || row.type === type));
}

export function getAssetDataVo(assetId: number): AssetRow | undefined {
  return tables().getAssetsDataConfig()?.[assetId];
}

export function getAssetDataVoByKey(label: string): AssetRow | undefined {
  return tables().m_assetsDataConfigLabelDic?.get(label);
}

// ---- suits of equipment

export function getEquipSuitMapDataByBaseId(baseId: number): { suit_id: number } | null | undefined {
  const rows = tables().getEquipSuitMapData();
  return rows ? rows[baseId] : null;
}

export function getEquipSuitBaseDataBySuitId(suitId: number): { name: string } | null | undefined {
  const rows = tables().getEquipSuitBaseData();
  return rows ? rows[suitId] : null;
}

/** By the number of pieces that they take. */
export function getEquipSuitAttrDataBySuitId(suitId: number): SuitAttributesRow[] {
  return Object.values(tables().getEquipSuitAttrData() ?? {}).filter(row => row.suit_id === suitId).sort((a, b) => a.num - b.num);
}
