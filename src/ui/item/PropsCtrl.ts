import { CtrlBase } from '../../core/mvc/CtrlBase.ts';
import { ModelBase } from '../../core/mvc/ModelBase.ts';
import { BASE_ID_CONTRIBUTION, BASE_ID_EXP, BASE_ID_GUILD_EXP, BASE_ID_ICON, qualityColor, TO_ID } from './PropsConst.ts';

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
}

/** A currency. */
export interface AssetRow {
  item_id: number;
  /** The field of the role that counts it. */
  label: string;
  desc: string;
}

/** Something to be gained, as cells show it. */
export interface RewardVo {
  base_id: number;
  quantity: number;
  bind: number;
  /** The source's word for it, if that had one. */
  label?: string;
}

/** Tables write rewards as records too. */
export interface RewardSource {
  /** A currency, or "item". */
  label?: string;
  num?: number;
  base_id?: number;
  icon?: number;
  bind?: number;
}

/** The tables of items and currencies. */
export class PropsModel extends ModelBase {
  private byLabel?: Map<string, AssetRow>;

  getItemDataConfig(): Record<string, ItemRow> | undefined {
    return this.gConfData('item_data_json', 'get_data');
  }

  getItemDataConfigByBaseId(baseId: number): ItemRow | undefined {
    const row = this.getItemDataConfig()?.[baseId];
    if (row) row.base_id = Number(baseId);
    return row;
  }

  getAssetsDataConfig(): Record<string, AssetRow> | undefined {
    return this.gConfData('assets_data_json', 'assets_data');
  }

  /** Currencies by their labels; none until the table has loaded. */
  get m_assetsDataConfigLabelDic(): Map<string, AssetRow> | undefined {
    const rows = this.getAssetsDataConfig();
    if (rows) this.byLabel ??= new Map(Object.values(rows).map(row => [row.label, row]));
    return this.byLabel;
  }
}

/** What an item or currency is, by its base id, and what rewards are made of. */
export class PropsCtrl extends CtrlBase<PropsModel> {
  override m_curModel = new PropsModel();

  getItemDataConfigByBaseId(baseId: number): ItemRow | undefined {
    return this.m_curModel.getItemDataConfigByBaseId(baseId);
  }

  getItemNameByBaseId(baseId: number): string {
    return this.getItemDataConfigByBaseId(baseId)?.name ?? '';
  }

  getAssetDataVo(assetId: number): AssetRow | undefined {
    return this.m_curModel.getAssetsDataConfig()?.[assetId];
  }

  getAssetDataVoByKey(label: string): AssetRow | undefined {
    return this.m_curModel.m_assetsDataConfigLabelDic?.get(label);
  }

  /** The picture behind an item of a quality. */
  getQualityByColor(color: number): string {
    if (color === qualityColor.spec888) return 'sys_icon_djbg6';
    return `sys_icon_djbg${color >= 0 && color <= 6 ? color : 1}`;
  }

  // ---- rewards

  /** From "1000160,1,2" (base id, bound, count), "coin,500", or a record; null where there is nothing to gain. */
  getRewardVo(source: string | RewardSource | null | undefined): RewardVo | null {
    if (!source) return null;
    if (typeof source === 'string') return rewardOfText(source);
    const { label, num = 0 } = source;
    if (!label) return null;
    if (label === 'item') return { base_id: source.base_id || source.icon || 0, bind: source.bind!, quantity: num, label };
    const id = TO_ID(label);
    return { base_id: id, bind: neverBound.includes(id) ? 0 : 1, quantity: num, label };
  }

  getRewardVoList(sources: (string | RewardSource)[] | null | undefined): (RewardVo | null)[] {
    return (sources ?? []).map(one => this.getRewardVo(one));
  }

  /** From "[{72,1,50},{1000160,1,2}]". */
  getRewardListByReward(text: string | null | undefined): (RewardVo | null)[] {
    return this.getRewardVoList([...(text ?? '').matchAll(/{(.*?)}/g)].map(one => one[1]));
  }
}

const neverBound = [BASE_ID_EXP, BASE_ID_GUILD_EXP, BASE_ID_CONTRIBUTION, BASE_ID_ICON];

function rewardOfText(text: string): RewardVo {
  const [first, second, third] = text.split(',');
  const id = TO_ID(first);
  if (id) return { base_id: id, bind: neverBound.includes(id) ? 0 : 1, quantity: parseInt(second) };
  return { base_id: parseInt(first), bind: parseInt(second), quantity: parseInt(third) };
}
