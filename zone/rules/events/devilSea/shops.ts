/** What the devil sea sells beside its packs. */
import { DEVIL_STONE_EXP_SHOP_ID, shopType } from '../../../../src/core/lists/ShopConst.ts';
import { daySeconds } from '../../../../src/core/utils/serverDay.ts';
import type { Role } from '../../../role.ts';
import type { Zone } from '../../../zone.ts';
import type { GoodsRow } from '../../shops/shops.ts';
import { lastStep } from './run.ts';
import { isBoardOpen, isSeaOn, timesFrom } from './times.ts';

/** Why a player can't buy so many of some goods now. Crystals buy as long as the board is open; points are sold on the last day, as far as rewards go. */
export function seaObstacle(role: Readonly<Role>, { id, shop_type, num: pieces = 1 }: GoodsRow, count: number, zone: Zone): string | undefined {
  const over = '活动已结束';
  if (shop_type === shopType.devilsea_treasure) return isBoardOpen(role, zone) ? undefined : over;
  if (id !== DEVIL_STONE_EXP_SHOP_ID) return undefined;
  if (!isSeaOn(role, zone)) return over;
  const { start, points } = role.devil_sea;
  if (timesFrom(start).end_time - zone.seconds > daySeconds) return '活动最后一天才可购买魔雾石';
  return points + (count - 1) * pieces >= lastStep ? '积分已满，无需购买' : undefined;
}
