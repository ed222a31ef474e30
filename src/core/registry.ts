/** The classes of the game by name: what is an object, and which class does a name stand for? */
import { pixi, type DisplayObject } from '../engine/display/DisplayObject.ts';
import type { Rooms } from '../rooms.ts';

/** A class may say which interfaces it offers: `static interfaces = ['IMapRoad']`. */
type Class = (abstract new (...values: any[]) => object) & { interfaces?: readonly string[] };

/** The name that everything answers to that can stand in a skin. */
export const UIComponentClass = 'UIComponent';

const byName = new Map<string, Class>();
const names = new Map<unknown, string>();

/** The classes of all rooms: for who stands below the room of one. `new classes.FloatTips()` */
export const classes = new Proxy({}, {
  get(_, name: string) {
    const Class = byName.get(name);
    if (!Class) throw new Error(`There is no class ${name}: its room isn't open`);
    return Class;
  },
}) as Rooms;

export function register(name: string, Class: unknown): void {
  if (typeof Class !== 'function' || !Class.prototype) return;
  byName.set(name, Class as Class);
  names.set(Class, name);
}

/** The class of a name; none while its room isn't open. */
export function classOf(name: string): (new () => object) | undefined {
  return byName.get(name) as (new () => object) | undefined;
}

/** The name of an object's class, or of the nearest one above it that has a name. */
export function nameOf(object: object): string {
  return names.get(family(object).find(Class => names.has(Class))) ?? '';
}

/** Whether an object's class, or one above it, has that name or offers the interface of that name. */
export function is(object: unknown, typeName: string): boolean {
  if (!object || typeof object !== 'object') return false;
  if (typeName === UIComponentClass) return !!pixi(object as DisplayObject).isDisplayObject;
  return family(object).some(Class => names.get(Class) === typeName || Object.hasOwn(Class, 'interfaces') && Class.interfaces!.includes(typeName));
}

/** An object's class and those that it extends, itself first. */
function family(object: object): Class[] {
  const all: Class[] = [];
  for (let one = Object.getPrototypeOf(object); one; one = Object.getPrototypeOf(one)) all.push(one.constructor);
  return all;
}
