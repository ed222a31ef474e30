import ranks from '../../resource/config/game/vip_data.json' with { type: 'json' };
import table from '../../resource/config/game/exp_data.json' with { type: 'json' };
import type { LevelRow } from '../../src/features/home/guide/GuideModel.ts';
import type { RankRow } from '../../src/features/shops/recharge/VipModel.ts';

/** The role's levels; there is none above the last. */
export const levels: Record<number, LevelRow | undefined> = table[1];

/** The same for VIP ranks. */
export const vipRanks: Record<number, RankRow | undefined> = ranks[4];
