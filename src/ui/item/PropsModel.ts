import type { AttributeMap } from '../../core/role/AttrNameConst.ts';
import { ModelBase } from '../../core/mvc/ModelBase.ts';
import type { RewardSource } from './rewards.ts';

/** A kind of item, as its table describes it. */
export interface ItemRow {
  /** Its key, written here when the row is handed out. */
  base_id: number;
  name: string;
  /** Its quality. */
  color: number;
  /** What it is, and which kind of that. */
  group: number;
  type: number;
  icon: string | number;
  desc: string;
  /** The faction that it belongs to; 0: none. */
  realm?: number;
  star?: number;
  /** Above 0: it can be had for a limited time. */
  limit?: number;
  magic_weapon_type?: number;
  /** An effect on its cells. */
  treasure_effect?: number;
  /** What equipment, seals and divine weapons add by themselves. */
  attr: AttributeMap;
  /** Of a skin: the look of the hero in it. */
  extra?: number;

  // ---- what the bag lets the player do with it

  /** Where it can be had: ways with commas. */
  link?: string;
  /** 1: it can be sold, for this. */
  can_sell?: number;
  sell_prize?: RewardSource[] | '';
  /** 1: it is used one by one, or many at once. */
  use_type?: number;
  isuseall?: number;
  /** The way to the feature that uses it. */
  openview?: number;
  /** 1: the bag marks it. */
  isredpoint?: number;
  /** What a gift lets one choose from. */
  select_items?: { item_id: number; bind: number; num: number }[];
}

/** A currency. */
export interface AssetRow {
  item_id: number;
  /** The field of the role that counts it. */
  label: string;
  desc: string;
}

/** What a suit grants once so many of its pieces are worn. */
export interface SuitAttributesRow {
  suit_id: number;
  num: number;
  attr: AttributeMap;
}

type Rows<Row> = Record<string, Row>;

/** The tables of items, currencies and suits. */
export class PropsModel extends ModelBase {
  private byLabel?: Map<string, AssetRow>;

  getItemDataConfig(): Rows<ItemRow> | undefined {
    return this.gConfData('item_data_json', 'get_data');
  }

  getItemDataConfigByBaseId(baseId: number): ItemRow | undefined {
    const row = this.getItemDataConfig()?.[baseId];
    if (row) row.base_id = Number(baseId);
    return row;
  }

  getAssetsDataConfig(): Rows<AssetRow> | undefined {
    return this.gConfData('assets_data_json', 'assets_data');
  }

  /** Currencies by their labels; none until the table has loaded. */
  get m_assetsDataConfigLabelDic(): Map<string, AssetRow> | undefined {
    const rows = this.getAssetsDataConfig();
    if (rows) this.byLabel ??= new Map(Object.values(rows).map(row => [row.label, row]));
    return this.byLabel;
  }

  /** The suits of equipment: by item, by suit, and what they grant. */
  getEquipSuitMapData(): Rows<{ suit_id: number }> | undefined {
    return this.gConfData('hero_eqm_data_json', 'suitMap');
  }
  getEquipSuitBaseData(): Rows<{ name: string }> | undefined {
    return this.gConfData('hero_eqm_data_json', 'suitBase');
  }
  getEquipSuitAttrData(): Rows<SuitAttributesRow> | undefined {
    return this.gConfData('hero_eqm_data_json', 'suitAttr');
  }
}
