/** The till. Each row of the charge table has one seller; nobody pays here, but all goes as if somebody had. */
import table from '../../../resource/config/game/charge_data.json' with { type: 'json' };
import { chcargeCofShopType } from '../../../src/core/lists/RechargeConst.ts';
import type { Role } from '../../role.ts';
import type { Zone } from '../../zone.ts';

/** A row of the charge table: its price in yuan, 0 for what is free; packs of jade say how much, and what the first one adds, or a later one. */
export const products: Record<number, { name: string; price: number; type: number; gold?: number; first?: number; gift?: number } | undefined> =
  table.product;

/** What a feature sells under a charge id. */
export interface Sale {
  /** Why it can't be bought now; then nothing is taken. */
  obstacle?(role: Readonly<Role>, zone: Zone): string | undefined;
  /** Hands it out, counts it, and tells the client how things stand by now. */
  deliver(role: Role, zone: Zone): void;
}

/** How a player pays: with money that a channel has taken, or with 仙元; what is free costs neither. */
export type Means = 'money' | 'crystals';

/** By this word our own edition pays through the testers' console. */
export const simulatedPayment = '模拟后台充值';

/** So much experience of the VIP rank a yuan brings. */
const experience = 10;

/** Buys a row of the charge table; answers why that can't be, or "" when it is done. */
export function pay(role: Role, id: number, means: Means, zone: Zone): string {
  const row = products[id];
  const sale = zone.sales[id];
  if (!row) return '没有这件商品';
  if (!sale) return '暂未开放';
  const obstacle = sale.obstacle?.(role, zone);
  if (obstacle) return obstacle;
  if (means === 'crystals') {
    if (row.price && row.type === chcargeCofShopType.yuanJing) return '仙元不能购买仙元';
    if (role.crystal < row.price) return '仙元不足';
    role.crystal -= row.price;
  }
  sale.deliver(role, zone);
  if (means === 'money') charge(role, row.price, zone);
  return '';
}

/** Yuan have come in: they raise the VIP rank, and count for whoever counts them. */
export function charge(role: Role, yuan: number, zone: Zone): void {
  if (!yuan) return;
  role.money += yuan;
  role.every_day_charge += yuan;
  role.vip_exp += yuan * experience;
  role.rise();
  for (const feature of zone.features) feature.charged?.(role, yuan, zone);
}
