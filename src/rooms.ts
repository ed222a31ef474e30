/** All rooms of the house: what each exports becomes known to the game by name. Tests open all of them at once. */
import * as eventRooms from './eventRooms.ts';
import * as featureRooms from './featureRooms.ts';
import * as firstRooms from './firstRooms.ts';
import * as laterRooms from './laterRooms.ts';

export const rooms = [...Object.values(firstRooms), ...Object.values(laterRooms), ...Object.values(featureRooms), ...Object.values(eventRooms)];

type Taking<Room> = Room extends unknown ? (room: Room) => void : never;
type Together<Room> = Taking<Room> extends (all: infer All) => void ? All : never;

/** What all rooms export, together; the show of battles, which comes later, has managers too, and the land its walkers; and so have developers. */
export type Rooms = Together<(typeof rooms)[number]> & typeof import('./features/battles/fight/screens.ts') & typeof import('./features/land/scene/screens.ts')
  & typeof import('./features/devtools/monitors/monitors.ts');
