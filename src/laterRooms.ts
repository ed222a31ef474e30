/** The rooms that come while the player logs in, with all their skins. */
import * as bag from './bag/index.ts';
import * as city from './city/index.ts';
import * as devtools from './devtools/index.ts';
import * as dungeon from './dungeon/index.ts';
import * as fight from './fight/index.ts';
import * as hangup from './hangup/index.ts';
import * as hero from './hero/index.ts';
import * as office from './office/index.ts';
import * as pets from './pets/index.ts';
import * as recharge from './recharge/index.ts';
import * as recruitEvents from './recruitEvents/index.ts';
import * as scene from './scene/index.ts';
import * as social from './social/index.ts';
import * as heads from './ui/heads/index.ts';
import * as item from './ui/item/index.ts';
import * as parts from './ui/parts/index.ts';
import * as red from './ui/red/index.ts';
import * as tabs from './ui/tabs/index.ts';
import * as tips from './ui/tips/index.ts';
import * as weixin from './weixin/index.ts';
// Their messages become known.
import './net/schema/index.ts';

export const laterRooms = [
  heads, item, parts, red, tabs, tips, city, hero, fight, scene, hangup, bag, recharge, recruitEvents, pets, office, dungeon, social, weixin,
  devtools,
];
export type LaterRooms = typeof heads & typeof item & typeof parts & typeof red & typeof tabs & typeof tips & typeof city & typeof hero
  & typeof fight & typeof scene & typeof hangup & typeof bag & typeof recharge & typeof recruitEvents & typeof pets & typeof office
  & typeof dungeon & typeof social & typeof weixin & typeof devtools;
