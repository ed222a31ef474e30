import type { int64 } from '../../../src/net/int64.ts';

/** Somebody whom the role knows: a friend, or on its black list, by `friendRelationType`. */
export interface Relation {
  id: int64;
  type: number;
}

export const relations = () => ({ relations: [] as Relation[] });
