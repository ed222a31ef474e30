import { expect, test } from 'vitest';
import { openRooms } from '../core/g.ts';
import { rooms } from '../rooms.ts';
import * as StorageUtils from '../registry/StorageUtils.ts';
import { type ServerZoneVo, usualZone } from './servers.ts';

const zone = (zone_id: number, zone_name: string) => ({ zone_id, zone_name }) as ServerZoneVo;

test.each([
  [2, '听雨', '听雨'],
  // It was given another name since.
  [2, '观潮', '望月'],
  [9, '听雨', '推荐'],
])('who was in zone %i, %s, finds %s', (id, name, found) => {
  openRooms(...rooms);
  StorageUtils.setItem(StorageUtils.SAVE_ZONE_ID, id);
  StorageUtils.setItem(StorageUtils.SAVE_ZONE_NAME, name);
  const server_list = [zone(1, '听雨'), zone(2, '望月'), zone(2, '听雨')];
  expect(usualZone({ is_white: 0, default_zone: zone(3, '推荐'), server_list }).zone_name).toBe(found);
});
