/** Base ids, qualities, and what they are called and drawn with. */
import { g } from '../core/g.ts';

// ---- currencies

export const BASE_ID_EXP = 1;
export const BASE_ID_GOLD = 2;
export const BASE_ID_ICON = 4;
export const BASE_ID_CONTRIBUTION = 9;
export const BASE_ID_GUILD_EXP = 15;

/** The base id of a currency's label ("coin"); 0 if there is none. */
export function TO_ID(label: string): number {
  return g.PropsCtrl.getAssetDataVoByKey(label)?.item_id ?? 0;
}

// ---- qualities

export const qualityColor = {
  noHero: -1, color0: 0, color1: 1, color2: 2, color3: 3, color4: 4, color5: 5, color6: 6, color7: 7, color8: 8,
  spec888: 888, lowest: 999,
} as const;
