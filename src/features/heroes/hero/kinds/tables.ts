import { g } from '../../../../core/g.ts';
import type { HeroModel } from '../HeroModel.ts';

/** The tables of heroes, for operations of their controller. */
export const tables = (): HeroModel => g.HeroCtrl.getCurlModel();
