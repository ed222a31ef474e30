import { showLockEmbattleTypeArr } from '../../../../core/lists/EmbattleConst.ts';

interface Held {
  /** The kinds of line-up in which the hero stands. */
  field_list?: readonly number[];
  lock_status?: number;
  replace_status?: number;
  arena_status?: number;
  isDgn?: boolean;
}

/** Whether a hero can't be given away: the player has locked it, it fights for him in such a line-up, or somebody else holds it. */
export function gLock({ field_list = [], lock_status, replace_status, arena_status, isDgn }: Held, lineUps = showLockEmbattleTypeArr): boolean {
  return field_list.some(kind => lineUps.includes(kind)) || [lock_status, replace_status, arena_status].includes(1) || !!isDgn;
}
