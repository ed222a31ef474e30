/** All rooms of the house: what each exports becomes known to the game by name. Tests open all of them at once. */
import { type FirstRooms, firstRooms } from './firstRooms.ts';
import { type LaterRooms, laterRooms } from './laterRooms.ts';

export const rooms = [...firstRooms, ...laterRooms];
export type Rooms = FirstRooms & LaterRooms;
