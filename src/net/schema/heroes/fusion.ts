/** The conversion of heroes. */
import { i32 } from '../kinds.ts';
import { result } from '../shapes.ts';

export const requests = {
  /** Converts a hero into another kind. */
  20048: { id: i32, obj_base_id: i32, consume_list: [{ id: i32 }] },
};

export const answers = {
  20048: result,
};
