import { FunOpenType } from '../../../../src/core/role/FunOpenConst.ts';
import { levelFor } from '../../functions.ts';
import { zoneOfPerson } from '../../../people/people.ts';
import type { Role } from '../../../role.ts';
import { lastStage } from './tables.ts';

/** The level that the first stage is made for, and how many stages come for each one. */
const [firstLevel, stagesOfLevel] = [20, 3];

/** The highest stage that somebody has ever passed. The zone's people come as far as their level leads. */
export function bestStageOf({ rid, lev, trial }: Readonly<Role>): number {
  if (zoneOfPerson(rid) === undefined) return trial.best;
  return lev < levelFor(FunOpenType.ET_LV) ? 0 : Math.min(lastStage, (lev - firstLevel) * stagesOfLevel);
}
