import { expect, test } from 'vitest';
import { Group } from '../engine/display/Group.ts';
import { openRooms } from './g.ts';
import { classOf, is, nameOf, UIComponentClass } from './registry.ts';

class Road {
  static interfaces = ['IMapRoad'];
}
class HoneyRoad extends Road {}
class UnnamedRoad extends HoneyRoad {}
class Screen extends Group {}

test('an object answers to the names of its class, of those above it, and of what these offer', () => {
  openRooms({ Road, HoneyRoad, Screen });
  const road = new HoneyRoad();
  expect(['HoneyRoad', 'Road', 'IMapRoad', 'Screen', 'Array', UIComponentClass].filter(name => is(road, name)))
    .toEqual(['HoneyRoad', 'Road', 'IMapRoad']);
  expect(is(new Screen(), UIComponentClass)).toBe(true);
  expect([undefined, null, [], 'Road'].some(one => is(one, 'Array') || is(one, 'Road'))).toBe(false);
  expect([nameOf(road), nameOf(new UnnamedRoad()), nameOf({})]).toEqual(['HoneyRoad', 'HoneyRoad', '']);
  expect(classOf('Road')).toBe(Road);
  expect(classOf('road')).toBeUndefined();
});
