import { CtrlBase } from '../../core/mvc/CtrlBase.ts';
import { joined } from '../../core/utils/join.ts';
import * as lookups from './lookups.ts';
import * as owned from './owned.ts';
import * as pictures from './pictures.ts';
import { PropsModel } from './PropsModel.ts';
import * as rewards from './rewards.ts';

export type { AssetRow, ItemRow } from './PropsModel.ts';
export type { RewardSource, RewardVo } from './rewards.ts';

/** All about an item or currency, by its base id: what it is, what it looks like, and how many the player has. */
export class PropsCtrl extends joined(CtrlBase<PropsModel>, lookups, owned, pictures, rewards) {
  override m_curModel = new PropsModel();
}
