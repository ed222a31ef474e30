import table from '../resource/config/game/exp_data.json' with { type: 'json' };
import type { LevelRow } from '../src/guide/GuideModel.ts';

/** The role's levels; there is none above the last. */
export const levels: Record<number, LevelRow | undefined> = table[1];
