/** The rooms that come after the first ones, and the screens that stay behind their doors until somebody asks for them. */
import { openRooms, setRoomsCome } from './g.ts';

/** The classes that come with the screens of a room, by name, and how they come. */
export type Door = readonly [classes: readonly string[], load: () => Promise<object>];

let openLaterRooms = (): Promise<Door[]> => Promise.resolve([]);
let laterRooms: Promise<void> | undefined;
let openFeatures = (): Promise<void> => Promise.resolve();
let features: Promise<void> | undefined;
let openEvents = (): Promise<void> => Promise.resolve();
let events: Promise<void> | undefined;
/** Those that nobody has opened yet. */
let doors: Door[] = [];
const underWay = new Map<Door, Promise<void>>();

/** Whoever starts the game says how the later rooms open, which answer the doors of all rooms, and how features and events do. */
export function setLaterRooms(open: () => Promise<Door[]>, openAllFeatures?: () => Promise<void>, openAllEvents = openEvents): void {
  openLaterRooms = open;
  laterRooms = undefined;
  doors = [];
  if (!openAllFeatures) return;
  openFeatures = openAllFeatures;
  openEvents = openAllEvents;
  features = events = undefined;
  setRoomsCome('city');
}

/** To be waited for before any but the first screens open. Loads once, whoever asks; after a failure the next one tries again. */
export function loadLaterRooms(): Promise<void> {
  return laterRooms ??= openLaterRooms().then(all => void (doors = all), (error: Error) => {
    laterRooms = undefined;
    throw error;
  });
}

/** To be waited for before play itself begins, and before screens open: the city may show by then. They come after the later rooms. */
export function loadFeatures(): Promise<void> {
  return features ??= loadLaterRooms().then(openFeatures).then(() => setRoomsCome('features'), (error: Error) => {
    features = undefined;
    throw error;
  });
}

/** To be waited for before a contest or an event opens: they come behind the features. */
export function loadEvents(): Promise<void> {
  return events ??= loadFeatures().then(openEvents).then(() => setRoomsCome('all'), (error: Error) => {
    events = undefined;
    throw error;
  });
}

/** The closed door that a class is behind. */
export function doorOf(className: string): Door | undefined {
  return doors.find(([classes]) => classes.includes(className));
}

/** Fetches the screens behind a door. After a failure it is still closed. */
export function openDoor(door: Door): Promise<void> {
  let way = underWay.get(door);
  if (!way) {
    way = door[1]().then(room => {
      openRooms(room);
      doors = doors.filter(one => one !== door);
    }).finally(() => underWay.delete(door));
    underWay.set(door, way);
  }
  return way;
}

/** Goes on as soon as a class is there: at once, unless it is behind a closed door. */
export function whenThere(className: string, then: () => void, failed: () => void): void {
  const door = doorOf(className);
  if (door) openDoor(door).then(then, failed);
  else then();
}

/** The same for several. */
export function whenAllThere([first, ...others]: readonly string[], then: () => void, failed: () => void): void {
  if (first) whenThere(first, () => whenAllThere(others, then, failed), failed);
  else then();
}

/** Opens all doors, one after another, while the player looks at something else. What can't be had now comes when it's asked for. */
export async function openAllDoors(): Promise<void> {
  for (const door of doors) await openDoor(door).catch(() => {});
}
