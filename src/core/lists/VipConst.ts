import type { RealmInfo } from '../../features/shops/recharge/VipCtrl.ts';
import type { Answer } from '../../net/schema/index.ts';
import { eventNamed } from '../mvc/event.ts';

export const REALM_CHANGED_EVT = eventNamed<[info: RealmInfo]>('VIP_EVT1');
/** The rank, its gifts or its daily sign-in. */
export const VIP_CHANGED_EVT = eventNamed<[change?: Answer<12407> | Answer<12408>]>('SCMD_12407_EVT');

/** Privileges of VIP ranks, by which their table names them. */
export const VipTeCofType = {
  add_travel_val: 'add_travel_val', onhook_hero_exp_pro: 'onhook_hero_exp_pro', onhook_coin_pro: 'onhook_coin_pro',
} as const;
