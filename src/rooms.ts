/** The rooms of the house: what each exports becomes known to the game by name. */
import * as scenery from './scenery/index.ts';
import * as showroom from './showroom/index.ts';

export const rooms = [scenery, showroom];
export type Rooms = typeof scenery & typeof showroom;
