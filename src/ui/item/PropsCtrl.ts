import { CtrlBase } from '../../core/mvc/CtrlBase.ts';
import * as lookups from './lookups.ts';
import * as owned from './owned.ts';
import * as pictures from './pictures.ts';
import { PropsModel } from './PropsModel.ts';
import * as rewards from './rewards.ts';

export type { AssetRow, ItemRow } from './PropsModel.ts';
export type { RewardSource, RewardVo } from './rewards.ts';

/** What these files export are the operations of the controller. */
const features = { ...lookups, ...owned, ...pictures, ...rewards };
type Features = typeof features;

// oxlint-disable-next-line typescript/no-unsafe-declaration-merging -- the last line of this file assigns them
export interface PropsCtrl extends Features {}

/** All about an item or currency, by its base id: what it is, what it looks like, and how many the player has. */
// oxlint-disable-next-line typescript/no-unsafe-declaration-merging
export class PropsCtrl extends CtrlBase<PropsModel> {
  override m_curModel = new PropsModel();
}

Object.assign(PropsCtrl.prototype, features);
