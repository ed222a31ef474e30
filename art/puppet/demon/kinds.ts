/** What demons are made of: they wear heroes' clothes where nothing else is drawn for them. */
import type { Look } from '../hero/look.ts';
import type { Joint } from '../rig.ts';

/** The colours in which a kind shows: each land has its own. */
export type Coat = Pick<Look, 'robe' | 'under' | 'trim' | 'gem' | 'hair' | 'skin'>;

export interface Kind {
  look: Pick<Look, 'woman' | 'weapon' | 'stature'> & Partial<Look>;
  /** Joints that sit or hang otherwise than a hero's. */
  joints?: Record<string, Partial<Joint>>;
  /** The parts that no hero wears, by their names; one without a drawing is left out. */
  draw: (look: Look) => Record<string, string>;
  /** The faces that it makes, in the order of a hero's. */
  faces: (look: Look) => string[];
}

/** Strands that begin higher up than a hero's, below a cap without temples. */
export const locks: Kind['joints'] = { lockBack: { rest: [-37, -50] }, lockFront: { rest: [43.5, -54] } };
