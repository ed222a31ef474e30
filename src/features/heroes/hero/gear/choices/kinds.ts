import { ICType } from '../../../../../core/lists/HeroConst.ts';
import { jade } from './jade.ts';
import type { GearChoice } from './records.ts';
import { silkBags } from './silkBags.ts';
import { swords } from './swords.ts';

/** What can be chosen, by `ICType`. */
export const gearChoices: Record<number, GearChoice> = { [ICType.silk]: silkBags, [ICType.ys]: jade, [ICType.hrs]: swords };
