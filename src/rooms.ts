/** The rooms of the house: what each exports becomes known to the game by name. */
import * as showroom from './showroom/index.ts';

export const rooms = [showroom];
export type Rooms = typeof showroom;
