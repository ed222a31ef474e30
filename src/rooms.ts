/** The rooms of the house: what each exports becomes known to the game by name. */
import * as bag from './bag/index.ts';
import * as city from './city/index.ts';
import * as core from './core/index.ts';
import * as devtools from './devtools/index.ts';
import * as dungeon from './dungeon/index.ts';
import * as fight from './fight/index.ts';
import * as hangup from './hangup/index.ts';
import * as hero from './hero/index.ts';
import * as login from './login/index.ts';
import * as net from './net/index.ts';
import * as office from './office/index.ts';
import * as pets from './pets/index.ts';
import * as platform from './platform/index.ts';
import * as recharge from './recharge/index.ts';
import * as recruitEvents from './recruitEvents/index.ts';
import * as res from './res/index.ts';
import * as scene from './scene/index.ts';
import * as scenery from './scenery/index.ts';
import * as social from './social/index.ts';
import * as ui from './ui/index.ts';
import * as update from './update/index.ts';
import * as weixin from './weixin/index.ts';

export const rooms = [
  core, net, res, ui, platform, login, update, city, hero, fight, scene, hangup, bag, recharge, recruitEvents, pets, office, dungeon,
  social, scenery, weixin, devtools,
];
export type Rooms = typeof core & typeof net & typeof res & typeof ui & typeof platform & typeof login & typeof update
  & typeof city & typeof hero & typeof fight & typeof scene & typeof hangup & typeof bag & typeof recharge & typeof recruitEvents & typeof pets
  & typeof office & typeof dungeon & typeof social & typeof scenery & typeof weixin & typeof devtools;
